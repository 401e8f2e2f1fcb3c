import { flag, int, onOff } from '../codecs';
import { family } from '../family';

/** Split system. */
export const splitSystem = family({
  group: '28',
  types: ['Split'],
  fields: {
    MaxZones: [8, int()], // number of split units
    MaxFavs: [9, int()], // number of split favourites (9)
  },
  commands: {
    rfpair: {},
    splitAllOnOff: { args: [onOff] },
    toggleSplitSysBeep: { args: [flag] },
  },
});
