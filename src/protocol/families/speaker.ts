import { int, oneOf, text } from '../codecs';
import { family } from '../family';

/** Speaker. */
export const speaker = family({
  group: '19',
  types: ['SPEAKER'],
  fields: {
    speakerKey: [5, text], // stays the same when the name changes (no room here)
    maker: [7, text], // "Sonos"
    name: [8, text], // shown name
    address: [9, text], // network address; album art at its port 1400
    playState: [12, oneOf('PLAYING', 'PAUSED', 'STOPPED')],
    volume: [13, int()], // 0..100
    favourites: [14, text], // entries joined by "||||", fields by "|||": id, address, title, artist
  },
  commands: {
    play: { args: [text] }, // "sonos", target text (the speaker's address)
  },
});
