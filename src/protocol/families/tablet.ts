import { flag, text } from '../codecs';
import { family } from '../family';

/** A wall tablet. */
export const tablet = family({
  group: '37',
  types: ['Tablet'],
  refresh: { own: (uid) => [['ControllerTablets', uid]] },
  size: 11,
  fields: {
    active: [4, flag],
    TabletName: [7, text],
    deviceIdentity: [9, text], // contains "_pellarmini_" or "_pellar_"
  },
});
