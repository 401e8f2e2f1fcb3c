/** The tracks that this device plays. Favourites of speakers may stand among them. */
import { ACCOUNT, playlistEntry, type Row } from '../protocol';
import { prettifyPlaylistTitle, prettifySonosArtist } from '../values/musicTitles';

export interface Track {
  title: string;
  artist: string;
}

export const trackFrom = ({ title, artist }: Track): Track => ({
  title: prettifyPlaylistTitle(title),
  artist: prettifySonosArtist(artist),
});

export const trackOf = (row: Row | undefined): Track => trackFrom(playlistEntry.read(row));

/** A track of the library, which only has what stands behind the seventh field of a playlist's. */
export const fromLibrary = (track: Row, place: number): Row => [ACCOUNT, '', String(place), '', '', '', '', ...track];

export const isSpeakers = (row: Row): boolean => playlistEntry.read(row).trackId.includes('Sonos||');

/** 65 seconds are "1:05". */
export const lengthText = (seconds: number): string =>
  `${Math.floor(seconds / 60)}:${String(Math.floor(seconds % 60)).padStart(2, '0')}`;

export const idOf = (row: Row) => playlistEntry.read(row).trackId;

export const trackPlace = (tracks: readonly Row[], track: Row | undefined): number =>
  track ? tracks.findIndex((row) => idOf(row) === idOf(track)) : -1;

/** The place of the track of this device that comes before or behind another; undefined: there is none. */
export function neighbour(tracks: readonly Row[], place: number, step: 1 | -1): number | undefined {
  for (let next = place + step; tracks[next]; next += step) if (!isSpeakers(tracks[next] ?? [])) return next;
  return undefined;
}
