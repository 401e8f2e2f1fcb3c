import { int, joined, list, text } from '../codecs';
import { family } from '../family';

const favourite = joined('|||', { id: text, address: text, title: text, artist: text });

/** A speaker on the local network. */
export const speaker = family({
  group: '19',
  types: ['SPEAKER'],
  refresh: { own: 'Speakers' },
  fields: {
    speakerKey: [5, text], // stays when the name changes
    maker: [7, text],
    name: [8, text],
    address: [9, text], // album art comes from its port 1400
    playState: [12, text], // "STOPPED"; other words differ, and `SpeakerPlayState` tells whether it plays
    volume: [13, int(0, 100)],
    favourites: [14, list('||||', favourite)],
  },
  commands: {
    // The speaker's address tells which one is meant.
    play: { args: ['sonos', text] },
    pause: { args: ['sonos', text] },
    setVolume: { args: ['sonos', text, int(0, 100)] },
  },
});
