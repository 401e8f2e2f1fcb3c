/** Compiled-in periods, time-outs and limits. Times are milliseconds unless said otherwise. */
import { Platform } from 'react-native';

import { version } from '../../package.json';

export const life = {
  ver: version,
  /** For plain web requests. */
  ua: 'Mozilla/5.0 (Macintosh; Intel Mac OS X 10_13_4) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/65.0.3325.181 Safari/537.36',
  /** An account whose name contains "@" and this belongs to a wall controller. */
  wallcontrollerAccountSuffix: 'HWC',
  updtMilliSecs: 8192,
  updtMusicMilliSecs: 300,
  maxNumOfRooms: 30,
  timeoutMsecShort: 30_000,
  timeoutMsecLong: 70_000,
  /** Firmware version. */
  fwvSupportDoorStrikeSwitchEvent: 4.13,
} as const;

/** What differs in the older interface: on Android it asks less often. */
export const older = { ver: '2.5.5', updtMilliSecs: Platform.OS === 'android' ? 12_580 : 8192 } as const;
