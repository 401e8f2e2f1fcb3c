import { oneOf, secret, text } from '../codecs';
import { record } from '../family';

/** A garage door of another maker with what its maker's cloud says of it; the modern theme makes these rows. */
export const vendorDoorList = record({
  uid: [0, text],
  sub: [1, text],
  idx: [2, text],
  proto: [3, text],
  Type: [6, text],
  name: [7, text],
  vendorUserId: [8, secret],
  userToken: [9, secret],
  vendor: [10, text],
  DoorID: [11, text],
  net: [12, text], // "online", …
  state: [13, oneOf('Opened', 'Closed', 'Opening', 'Closing', 'Stop')],
  stateWord2: [14, text],
  statusTime: [15, text],
  lamp: [16, text],
  holiday: [17, text],
  camera: [18, text],
});
