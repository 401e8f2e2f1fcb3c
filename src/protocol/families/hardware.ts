import { flag, oneOf, text } from '../codecs';
import { record } from '../family';

/** A system in the older interface's main list. From field 7 on it is the system's own row. */
export const hardware = record({
  uid: [0, text],
  sub: [1, text],
  islocal: [4, flag],
  remoteLink: [5, text], // "0" none, "1" older link, "2" cloud, with a "?" not sure
  kind: [6, oneOf('Aircon', 'Split', 'Devices', 'Irrigation', 'Monitor', 'Security', 'Entertainment')],
  name: [7, text],
});
