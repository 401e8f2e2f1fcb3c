import { oneOf, secret, text } from '../codecs';
import { record } from '../family';

/** Vendor garage door, list layouts. */
export const vendorDoorList = record({
  name: [7, text],
  vendorUserId: [8, secret], // setting centurionUserID, secret
  userToken: [9, secret], // secret
  vendor: [10, text], // "Centurion"
  DoorID: [11, text], // vendor's door id
  net: [12, text], // "online", …
  state: [13, oneOf('Opened', 'Closed', 'Opening', 'Closing', 'Stop')],
  stateWord2: [14, text], // second word of the status, may be missing
  statusTime: [15, text], // time stamp
  lamp: [16, text], // as the cloud sends it
  holiday: [17, text], // as the cloud sends it
  camera: [18, text], // as the cloud sends it
});
