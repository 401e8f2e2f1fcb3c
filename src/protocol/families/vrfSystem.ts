import { int, list } from '../codecs';
import { family } from '../family';

/** VRF system. */
export const vrfSystem = family({
  group: '42',
  types: ['Vrf'],
  fields: {
    NoOfFCUs: [7, int()], // number of fan-coil units (in place of a name); above 1 = the AC system row stands for a virtual VRF system
    FCUIdxs: [8, list()], // indexes of the units joined by ","; one character = no fan-coil units
  },
  commands: {
    rfpair: { args: [int(0, 15)] },
  },
});
