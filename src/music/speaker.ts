/** Speakers in the home's network. They have favourites, and are found by their own addresses. */
import { kind } from '../control/kind';
import { type Changeable, type ChangeOptions, load, TAKEN } from '../data';
import { type Row, speaker } from '../protocol';
import { favouriteOf, notePlayedLast, type PlayedLast, readPlayedLast, withFavourite } from './playedLast';
import { type Track, trackFrom } from './playlist';

const { playState, volume } = speaker.at;

/** The app's own words in a speaker's row. Those of hubs differ. */
const PLAYS = 'plays';
const RESTS = 'rests';

/** Speakers tell it by numbers or by words. Undefined: by one that nobody knows. */
function playsBy(state: string): boolean | undefined {
  if (/^(0$|stop|paus|rest)/i.test(state)) return false;
  return /^([12]$|start|play)/i.test(state) || undefined;
}

export const isPlaying = (row: Row): boolean => !!playsBy(speaker.read(row).playState);
export const hasStopped = (row: Row): boolean => speaker.read(row).playState === 'STOPPED';

/** The row with what the speaker itself says, unless it has just been asked for something else. */
export function withPlayState(row: Row, plays: boolean | undefined): Row {
  const state = speaker.read(row).playState;
  if (plays === undefined || state === PLAYS || state === RESTS) return row;
  return speaker.write({ playState: plays ? PLAYS : RESTS }, row);
}

/** Milliseconds until whoever shows a speaker has surely asked it anew. */
const TOLD = 2000;

const addressOf = (row: Row) => speaker.read(row).address;
const playCommand = (row: Row) => speaker.command('play', row, addressOf(row));

/** What a speaker answers when it is asked whether it plays; undefined: it doesn't say. */
export const saysThatItPlays = ([state = '']: Row): boolean | undefined => playsBy(state);
export const saysThatItStarts = ([state = '']: Row): boolean => /^(1$|start)/i.test(state);

/** An order to play or to stop. It is done once the speaker itself says so; one that says nothing has taken it. */
function asked(row: Row, plays: boolean): ChangeOptions {
  const shown = { [playState]: plays ? PLAYS : RESTS };
  const until = async () => {
    const [answer = []] = (await load(['SpeakerPlayState', addressOf(row)])) ?? [];
    return (saysThatItPlays(answer) ?? plays) === plays;
  };
  return { ...TAKEN, field: playState, shown, until, effect: { lasts: TOLD, shown } };
}

/** Goes on where it was. */
export const playSpeaker = ({ row, change }: Changeable) => change(playCommand(row), asked(row, true));

export const pauseSpeaker = ({ row, change }: Changeable) =>
  change(speaker.command('pause', row, addressOf(row)), asked(row, false));

export const toggleSpeaker = (control: Changeable) =>
  isPlaying(control.row) ? pauseSpeaker(control) : playSpeaker(control);

export const setVolume = ({ row, change }: Changeable, percent: number) =>
  change(speaker.command('setVolume', row, addressOf(row), percent), { field: volume, value: String(percent) });

/** Has a speaker play one of its favourites. Which one it is the account tells. */
export function playFavourite({ row, change }: Changeable, place: number, played: PlayedLast, onDone: () => unknown) {
  const order = asked(row, true);
  const isNoted = async () => {
    const list = await readPlayedLast();
    return !list || favouriteOf(list, row) === place;
  };
  change(notePlayedLast(withFavourite(played, row, place)), {
    ...order,
    after: [playCommand(row)],
    until: async () => !!(await order.until?.()) && isNoted(),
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
