import { type Row, speaker } from '../../protocol';
import type { Effect } from '../home';

/** Speakers have words of their own for what they do. */
const dialects = [
  ['PLAYING', 'PAUSED'],
  ['PLAY', 'HOLD'],
] as const;

export const playStateOf = (row: Row, plays: boolean): string => {
  const [playing, paused] = dialects[Number(speaker.read(row).speakerKey.at(-1)) % 2 === 0 ? 1 : 0];
  return plays ? playing : paused;
};

/** The row may be a playlist's, with another index: the address tells the speaker. */
const toSpeaker =
  (fields: (value: string, row: Row) => Readonly<Record<string, string>>): Effect =>
  (home, [uid = ''], _, address, value = '') => {
    const row = home.rows.list(speaker.group, uid).find((part) => speaker.read(part).address === address);
    if (!row) return 'ERR';
    home.rows.patch(row, fields(value, row));
  };

export const speakerEffects = {
  play: toSpeaker((_, row) => ({ playState: playStateOf(row, true) })),
  pause: toSpeaker((_, row) => ({ playState: playStateOf(row, false) })),
  setVolume: toSpeaker((volume) => ({ volume })),
} satisfies Record<string, Effect>;
