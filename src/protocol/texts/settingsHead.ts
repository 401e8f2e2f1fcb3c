import { flag, secret, text } from '../codecs';

/** What the settings of every system begin with. */
export const settingsHead = {
  uid: [0, text],
  sub: [1, text],
  idx: [2, text],
  proto: [3, text],
  versionLink: [4, text], // version|link: "10", "11", "12" local, "01" remote, "02" open connection
  visible: [5, flag], // shown in the app
  name: [7, text],
  passwords: [9, secret], // "|one|two|"; an empty one opens
} as const;

/** Whether one of a system's passwords is this. Whole ones count, and none holds their separator. */
export const isPassword = (passwords: string, typed: string): boolean =>
  !typed.includes('|') && passwords.includes(`|${typed}|`);
