/** Compiled-in periods, time-outs and limits of both themes. Times are milliseconds unless said otherwise. */
import { IS_IOS_DEVICE } from '../platform/device';

const shared = {
  /** For plain web requests. */
  ua: 'Mozilla/5.0 (Macintosh; Intel Mac OS X 10_13_4) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/65.0.3325.181 Safari/537.36',
  updtMusicMilliSecs: 300,
  /** Firmware version. */
  fwvSupportDoorStrikeSwitchEvent: 4.13,
} as const;

export const life = {
  ...shared,
  ver: '3.0.20',
  /** An account whose name contains "@" and this belongs to a wall controller. */
  wallcontrollerAccountSuffix: 'HWC',
  /** A stepper's owner gets this in place of a step when the user has let go. */
  codeActionCommit: 20170921,
  updtMilliSecs: 8192,
  maxNumOfRooms: 30,
  timeoutMsecShort: 30_000,
  timeoutMsecLong: 70_000,
} as const;

export const older = {
  ...shared,
  ver: '2.5.5',
  updtMilliSecs: IS_IOS_DEVICE ? 8192 : 12580,
} as const;
