import { int, text } from '../codecs';
import { record } from '../family';

/** A track on this device, or a favourite of a speaker. */
export const playlistEntry = record({
  uid: [0, text],
  idx: [2, text], // place in the playlist
  Type: [6, text],
  trackId: [8, text], // "Sonos||…" for a speaker's favourite
  title: [9, text],
  artist: [10, text],
  length: [13, int()], // seconds; 0 for a speaker's favourite
  speakerFields: [14, text], // from here on seven fields of the speaker's row, from 8 on
  speakerId: [21, text],
});
