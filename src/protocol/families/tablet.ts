import { flag, text } from '../codecs';
import { family } from '../family';

/** Wall tablet. */
export const tablet = family({
  group: '37',
  types: ['Tablet'],
  fields: {
    active: [4, flag],
    TabletName: [7, text], // name, may be ""
    deviceIdentity: [9, text], // contains "_pellarmini_" or "_pellar_"
  },
});
