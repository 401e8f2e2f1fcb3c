import { flag, int, json, text } from '../codecs';
import { record } from '../family';

/** Accessible systems. */
export const accessibleSystem = record({
  uid: [0, text], // system id
  status: [1, int()], // 0 offline, 1 online, 2 online with HomeKit
  name: [2, text], // may be ""
  infoJson: [3, json], // {"HomeKitCode": text (secret), "Owner": 0/1, "HasWaitinglist": n (0 not shared, 1 somebody waits, above 1 shared)}
  owned: [4, flag],
  access: [5, int()], // 0 found locally, not linked; 1 linked; 2 installer access
  clockCount: [6, flag], // "1" found locally, "0". Above 0: scene list sets its clock. The remote-access screen lists a system only when 5 or 6 is "1"
});
