/**
 * What was played last, as the account keeps it: one text for each hub with speakers, and one for this device's own music;
 * the newest stands at the end.
 */
import { load, refresh } from '../data';
import { ACCOUNT, appCommand, entertainmentSystem, type Row, speaker } from '../protocol';

const SIGN = '||';

export type PlayedLast = readonly string[];

/** Notes which of its favourites a speaker plays. */
export function withFavourite(list: PlayedLast, row: Row, place: number): PlayedLast {
  const { uid, speakerKey } = speaker.read(row);
  return [...list.filter((entry) => !entry.includes(uid)), [uid, speakerKey, place].join(SIGN)];
}

/** Notes which track of the playlist this device plays. */
export const withTrack = (list: PlayedLast, place: number): PlayedLast => [
  ...list.filter((entry) => entry.includes(SIGN)),
  String(place),
];

/** The place of the favourite that a speaker was given last; undefined: none that is known. */
export function favouriteOf(list: PlayedLast, row: Row): number | undefined {
  const { uid, speakerKey } = speaker.read(row);
  const place = list.find((entry) => entry.startsWith(`${uid}${SIGN}${speakerKey}${SIGN}`))?.split(SIGN)[2];
  return place === undefined ? undefined : Number(place);
}

/** The key of the speaker that was given something last. */
export const lastSpeaker = (list: PlayedLast): string | undefined =>
  list.findLast((entry) => entry.includes(SIGN))?.split(SIGN)[1];

/** The place of the track that this device played last. */
export const lastTrack = (list: PlayedLast): number =>
  Number(list.findLast((entry) => !entry.includes(SIGN)) ?? 0) || 0;

/** The account is asked for it. Undefined when it can't be read: then nothing may be written over it. */
export async function readPlayedLast(): Promise<PlayedLast | undefined> {
  await refresh(['EntertainmentSys', ACCOUNT, '0']);
  const rows = await load(['EntertainmentSys', ACCOUNT, '0', '0']);
  return rows && entertainmentSystem.read(rows[0]).lastSpkPl;
}

export const notePlayedLast = (list: PlayedLast) => appCommand('setLastSpkAndPl', list);
