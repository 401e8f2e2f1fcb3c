/** Speakers in the home's network. They have favourites, and are found by their own addresses. */
import { kind } from '../control/kind';
import { type Changeable, TAKEN } from '../data';
import { type Row, speaker } from '../protocol';
import { notePlayedLast, type PlayedLast, withFavourite } from './playedLast';
import { type Track, trackFrom } from './playlist';

const { playState, volume } = speaker.at;

export const isPlaying = (row: Row): boolean => speaker.read(row).playState === 'PLAYING';

const addressOf = (row: Row) => speaker.read(row).address;
const playCommand = (row: Row) => speaker.command('play', row, addressOf(row));

/** Goes on where it was. */
export const playSpeaker = ({ row, change }: Changeable) =>
  change(playCommand(row), { field: playState, value: 'PLAYING' });

export const pauseSpeaker = ({ row, change }: Changeable) =>
  change(speaker.command('pause', row, addressOf(row)), { field: playState, value: 'PAUSED' });

export const setVolume = ({ row, change }: Changeable, percent: number) =>
  change(speaker.command('setVolume', row, addressOf(row), percent), { field: volume, value: String(percent) });

/** Has a speaker play one of its favourites. Which one is noted only when it has taken the order. */
export function playFavourite({ row, change }: Changeable, place: number, played: PlayedLast, onDone: () => unknown) {
  change(notePlayedLast(withFavourite(played, row, place)), {
    ...TAKEN,
    after: [playCommand(row)],
    shown: { [playState]: 'PLAYING' },
    onDone: () => void onDone(),
  });
}

export const favouritesOf = (row: Row): readonly (Track & { id: string })[] =>
  speaker.read(row).favourites.map((favourite) => ({ id: favourite.id, ...trackFrom(favourite) }));

export const speakerKind = kind({
  types: ['SPEAKER'],
  category: false,
  title: 'Speaker',
  name: (row) => speaker.read(row).name,
  isOn: isPlaying,
  says: (row) => (isPlaying(row) ? 'playing' : 'silent'),
  toggle: (control) => (isPlaying(control.row) ? pauseSpeaker(control) : playSpeaker(control)),
});
