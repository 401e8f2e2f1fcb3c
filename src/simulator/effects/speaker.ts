import { speaker } from '../../protocol';
import type { Effect } from '../home';

export const speakerEffects = {
  /** The row may be a playlist's, with another index: the address tells the speaker. */
  play(home, [uid], _, address) {
    const row = home.rows.list(speaker.group, uid).find((part) => speaker.read(part).address === address);
    if (!row) return 'ERR';
    home.rows.patch(row, { playState: 'PLAYING' });
  },
} satisfies Record<string, Effect>;
