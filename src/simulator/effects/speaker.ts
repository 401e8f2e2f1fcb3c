import { speaker } from '../../protocol';
import type { Effect } from '../home';

/** The row may be a playlist's, with another index: the address tells the speaker. */
const toSpeaker =
  (fields: (value: string) => Readonly<Record<string, string>>): Effect =>
  (home, [uid = ''], _, address, value = '') => {
    const row = home.rows.list(speaker.group, uid).find((part) => speaker.read(part).address === address);
    if (!row) return 'ERR';
    home.rows.patch(row, fields(value));
  };

export const speakerEffects = {
  play: toSpeaker(() => ({ playState: 'PLAYING' })),
  pause: toSpeaker(() => ({ playState: 'PAUSED' })),
  setVolume: toSpeaker((volume) => ({ volume })),
} satisfies Record<string, Effect>;
