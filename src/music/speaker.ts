/** Speakers in the home's network. They have favourites, and are found by their own addresses. */
import { kind } from '../control/kind';
import { type Changeable, type ChangeOptions, TAKEN } from '../data';
import { type Row, speaker } from '../protocol';
import { notePlayedLast, type PlayedLast, withFavourite } from './playedLast';
import { type Track, trackFrom } from './playlist';

const { playState, volume } = speaker.at;

/** The app's own words in a speaker's row. Those of hubs differ, and say for sure only that it has stopped. */
const PLAYS = 'plays';
const RESTS = 'rests';

export const isPlaying = (row: Row): boolean => speaker.read(row).playState === PLAYS;
export const hasStopped = (row: Row): boolean => speaker.read(row).playState === 'STOPPED';

/** The row with what the speaker itself says, unless it has just been asked for something else. */
export function withPlayState(row: Row, plays: boolean | undefined): Row {
  const state = speaker.read(row).playState;
  if (plays === undefined || state === PLAYS || state === RESTS) return row;
  return speaker.write({ playState: plays ? PLAYS : RESTS }, row);
}

/** Milliseconds until a speaker has surely told what it does now. */
const TOLD = 2000;

/** It is done once the speaker has taken it. */
const asked = (state: string): ChangeOptions => {
  const shown = { [playState]: state };
  return { ...TAKEN, shown, effect: { lasts: TOLD, shown } };
};

const addressOf = (row: Row) => speaker.read(row).address;
const playCommand = (row: Row) => speaker.command('play', row, addressOf(row));

/** Goes on where it was. */
export const playSpeaker = ({ row, change }: Changeable) => change(playCommand(row), asked(PLAYS));

export const pauseSpeaker = ({ row, change }: Changeable) =>
  change(speaker.command('pause', row, addressOf(row)), asked(RESTS));

export const toggleSpeaker = (control: Changeable) =>
  isPlaying(control.row) ? pauseSpeaker(control) : playSpeaker(control);

export const setVolume = ({ row, change }: Changeable, percent: number) =>
  change(speaker.command('setVolume', row, addressOf(row), percent), { field: volume, value: String(percent) });

/** Has a speaker play one of its favourites. Which one is noted only when it has taken the order. */
export function playFavourite({ row, change }: Changeable, place: number, played: PlayedLast, onDone: () => unknown) {
  change(notePlayedLast(withFavourite(played, row, place)), {
    ...asked(PLAYS),
    after: [playCommand(row)],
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
});
