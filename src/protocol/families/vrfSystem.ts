import { int } from '../codecs';
import { family } from '../family';
import { ids } from '../texts/ids';

/** The VRF fan-coil units of a hub. With more than one, the AC system's row stands for a virtual VRF system. */
export const vrfSystem = family({
  group: '42',
  types: ['Vrf'],
  refresh: { system: 'VrfSys' },
  only: ['0', '3125'],
  fields: {
    NoOfFCUs: [7, int()],
    FCUIdxs: [8, ids], // indexes of the units; a single one: no units
  },
  commands: {
    rfpair: { args: [int(0, 15)] }, // the unit that gets a sensor
  },
});
