import { int, text } from '../codecs';
import { record } from '../family';

/** Playlist entry. */
export const playlistEntry = record({
  Type: [6, text], // "PLAYLIST"
  trackId: [8, text], // phone track id; "Sonos||…" for a speaker favourite
  title: [9, text],
  artist: [10, text],
  length: [13, int()], // seconds; "0" speaker favourite; "" none
  speakerFields: [14, int()], // 14..20: fields 8..14 of the speaker row, or ""
  speakerId: [21, text], // speaker key or ""
});
