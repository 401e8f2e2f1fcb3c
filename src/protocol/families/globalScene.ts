import { text } from '../codecs';
import { family } from '../family';

/** Global scene (held by the cloud account). */
export const globalScene = family({
  group: '33',
  types: ['SCENEGLOBAUX'],
  fields: {
    pinPlace: [5, text],
    owner: [8, text], // "" = own; "First Last" = shared by another account: may only be looked at
    schedule: [9, text], // enabled:times:day mask, e.g. "0:31|63|31|63:0"
    member1: [10, text], // from 10 on one member a field: member key, "|||", value as JSON text, e.g. a1b2c3d4e_lumbrel_lamps_3_power_%0|||["%0",["1"]]
  },
});
