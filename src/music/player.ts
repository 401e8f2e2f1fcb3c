/**
 * What this device does with music: it plays a track of the playlist, or listens to the sound in the room. Both go on while
 * people look at other pages, and the lamps whose effect is "music" dance to it.
 */
import { create } from 'zustand';

import { sendOrTell } from '../control/sendOrTell';
import { life, load, reportFailure, send, succeeds } from '../data';
import { canFollowMusic } from '../devices/light';
import { isLoud, LEVEL_ONLY, musicColour, trackColour } from '../devices/musicLights';
import { onNativeEvent } from '../native';
import { ACCOUNT, appCommand, deviceSystem, playlistEntry, type Row } from '../protocol';
import type { EventValue } from '../protocol/events';
import { notePlayedLast, readPlayedLast, withTrack } from './playedLast';
import { neighbour, trackPlace } from './playlist';

interface Player {
  does?: 'plays' | 'listens';
  /** It has yet to begin. */
  isStarting: boolean;
  /** What was chosen last; undefined until then. The playlist may have lost it since. */
  track?: Row;
  /** In seconds. */
  position: number;
}

const resting = { does: undefined, isStarting: false, position: 0 };
export const usePlayer = create<Player>(() => resting);

/** One row of each hub with lamps that dance: a command reaches all of them. */
let dancers: readonly Row[] = [];
let lookedAt = Number.NEGATIVE_INFINITY;
/** The loudness before; undefined at first, when there is nothing to compare with. */
let before: number | undefined;

async function findDancers() {
  if (performance.now() - lookedAt < life.updtMilliSecs) return;
  lookedAt = performance.now();
  const lamps = (await load(['MusicLights', ACCOUNT])) ?? dancers;
  dancers = [...new Map(lamps.filter(canFollowMusic).map((lamp) => [lamp[0], lamp])).values()];
}

function dance(level: number, colourAt: typeof musicColour) {
  void findDancers();
  const colour = before === undefined ? undefined : colourAt(level, before);
  before = level;
  if (!colour) return;
  for (const lamp of dancers) void send(deviceSystem.command('playMusicLights', lamp, ...colour));
}

let endHearing: (() => void) | undefined;

/** How long there may still be reports of what the player did before. */
const ECHO = 1000;
let begunAt = Number.NEGATIVE_INFINITY;
/** How long the track is, in seconds; 0 while nobody knows it. */
let length = 0;

function hear({ position = 0, level = 0 }: EventValue<'onMusicPosAndDB'>) {
  const { does, isStarting } = usePlayer.getState();
  const listens = position === LEVEL_ONLY;
  const isEarly = isStarting || performance.now() - begunAt < ECHO;
  if (isEarly && (listens !== (does === 'listens') || position > 1)) return;
  // Another page has taken the player.
  if (listens !== (does === 'listens')) return rest();
  // The next level is compared with the last loud one.
  if (listens) return isLoud(level) ? dance(level, musicColour) : undefined;
  if (length > 0 && position >= length) return void goOn();
  if (position !== usePlayer.getState().position) usePlayer.setState({ position });
  dance(level, trackColour);
}

/** The playlist may have changed since the track began. */
async function goOn() {
  const { track } = usePlayer.getState();
  usePlayer.setState({ isStarting: true });
  const mine = asked;
  const tracks = (await load(['Playlist', ACCOUNT, '0', '0'])) ?? [];
  if (mine !== asked) return;
  const next = neighbour(tracks, trackPlace(tracks, track), 1);
  if (next === undefined) rest();
  else void playTrack(tracks, next);
}

function rest() {
  endHearing?.();
  endHearing = undefined;
  before = undefined;
  usePlayer.setState(resting);
}

/** Counts what was asked for: an answer that comes late is about something else. */
let asked = 0;

async function begin(does: 'plays' | 'listens', order: string, played?: Row): Promise<boolean> {
  const mine = ++asked;
  before = undefined;
  lookedAt = Number.NEGATIVE_INFINITY;
  usePlayer.setState({ does, isStarting: true, position: 0, ...(played && { track: played }) });
  length = playlistEntry.read(played).length ?? 0;
  endHearing ??= onNativeEvent('onMusicPosAndDB', hear);
  const isTaken = await succeeds(appCommand('playLocalMusic', order));
  if (mine !== asked) return false;
  if (!isTaken) {
    rest();
    reportFailure();
    return false;
  }
  begunAt = performance.now();
  usePlayer.setState({ isStarting: false });
  return true;
}

/** Plays a track, and after it those that follow. */
export async function playTrack(tracks: readonly Row[], place: number): Promise<void> {
  const row = tracks[place];
  if (!row || !(await begin('plays', playlistEntry.read(row).trackId, row))) return;
  const played = await readPlayedLast();
  if (played) await send(notePlayedLast(withTrack(played, place)));
}

/** Has the lamps dance to whatever sounds in the room. */
export const listen = () => void begin('listens', 'EffectStart');

/** Ends both. */
export async function stopPlayer(): Promise<void> {
  if (!usePlayer.getState().does) return;
  asked++;
  rest();
  await sendOrTell(appCommand('playLocalMusic', 'EffectPause'));
}

/** Silent while people talk; the result begins the track anew, unless something else was chosen meanwhile. */
export function holdPlayer(): () => void {
  const { does, track } = usePlayer.getState();
  if (!does) return () => {};
  void stopPlayer();
  const held = asked;
  return async () => {
    if (held !== asked) return;
    if (does === 'listens') return listen();
    const tracks = (await load(['Playlist', ACCOUNT, '0', '0'])) ?? [];
    if (held === asked) void playTrack(tracks, trackPlace(tracks, track));
  };
}
