import { int, text } from '../codecs';
import { family } from '../family';

/** The FM radio of the wall tablet that the app runs on. */
export const fmRadio = family({
  group: '37',
  types: ['PELLARFM'],
  refresh: { own: (uid) => [['ControllerTablets', uid]] },
  inRooms: true,
  fields: {
    Name: [9, text],
    FavFreq: [11, int(760, 1080)], // tenths of MHz
  },
});
