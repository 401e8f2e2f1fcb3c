import { bounded, flag, int, onOff } from '../codecs';
import { family } from '../family';

/** The split units of a hub. */
export const splitSystem = family({
  group: '28',
  types: ['Split'],
  refresh: { system: 'SplitSys' },
  only: ['0', '625'],
  fields: {
    MaxZones: [8, bounded(int(0, 255))], // split units
    MaxFavs: [9, int()],
  },
  commands: {
    rfpair: {},
    splitAllOnOff: { args: [onOff] },
    toggleSplitSysBeep: { args: [flag] },
  },
});
