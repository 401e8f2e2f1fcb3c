import { flag, int, object, secret, text } from '../codecs';
import { record } from '../family';

/** A system that the account may reach, or that was found on the local network. */
export const accessibleSystem = record({
  uid: [0, text],
  status: [1, int()], // 0 offline, 1 online, 2 online with HomeKit
  name: [2, text],
  infoJson: [
    3,
    object({
      HomeKitCode: secret,
      Owner: int(),
      HasWaitinglist: int(), // 0 not shared, 1 somebody waits, above 1 shared
    }),
  ],
  owned: [4, flag],
  access: [5, int()], // 0 found locally and not linked, 1 linked, 2 as installer
  clockCount: [6, int()], // above 0: the clock can be set from here
});
