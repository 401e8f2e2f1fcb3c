/*
 * Lists that belong to music: each pairs a query, built from the system's uid, with the cell that
 * draws its rows.
 */
import { PlaylistCell } from '../../life/music/PlaylistPage';
import { ComponentLine } from './ComponentLine';
import type { CardList } from './list';

export const speakers: CardList = {
  title: 'Speakers',
  query: ([uid = '']) => ['Speakers', uid],
  empty: 'No speaker has been linked.',
  Line: ComponentLine,
};
/**
 * Its rows are songs and not components, hence a cell of its own and isLoose.
 */
export const playlist: CardList = {
  title: 'Playlist',
  query: ([uid = '']) => ['Playlist', uid, '0', '0'],
  empty: 'The playlist is empty.',
  Line: PlaylistCell,
  isLoose: true,
};
export const musicLights: CardList = {
  title: 'Lights that dance',
  query: ([uid = '']) => ['MusicLights', uid],
  empty: 'No light follows the music.',
  Line: ComponentLine,
};
