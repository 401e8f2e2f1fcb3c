import { flag, secret, text } from '../codecs';
import { record } from '../family';

/** Wall-tablet camera. */
export const wallTabletCamera = record({
  Name: [9, text],
  deviceId: [10, text], // live-view account is made of it
  credential: [11, secret], // secret
  NotifEn: [15, flag],
  ExtraDev: [20, text], // linked device or ""
  snapshotTag: [21, text], // last field, as camera
});
