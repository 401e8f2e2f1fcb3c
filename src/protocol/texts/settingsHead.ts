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
