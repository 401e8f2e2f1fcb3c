import { flag, text } from '../codecs';
import { record } from '../family';
import { ids } from '../texts/ids';

/** A location of the account. Its id is the first two fields joined. */
export const site = record({
  digit1: [0, text],
  digit2: [1, text],
  name: [4, text], // or a state: "Unverified", "NoneDeviceLinked", "Welcome" …
  welcomeType: [5, text], // of "Welcome" rows
  systems: [6, ids],
  pinnedRooms: [8, ids], // room ids
  hideScenes: [11, flag],
  onlySelected: [12, flag], // the home shows only what is pinned of the selected system
});
