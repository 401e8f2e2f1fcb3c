import { flag, oneOf, text } from '../codecs';
import { record } from '../family';

/** Hardware rows (main list). */
export const hardware = record({
  islocal: [4, flag], // "1" reached locally, "0"
  remoteLink: [5, text], // "0" none, "1" older link, "2" cloud, a text with "?" not sure; Monitor rows: "0" = no cloud login (no report by e-mail)
  kind: [6, oneOf('Aircon', 'Split', 'Devices', 'Irrigation', 'Monitor', 'Security', 'Entertainment')],
});
