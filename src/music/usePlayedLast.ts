import { entertainmentSystem } from '../protocol';
import { ACCOUNT, type PlayedLast } from './playedLast';
import { useMusicList } from './useMusicList';

/** Undefined until it is known; `read` asks anew. */
export function usePlayedLast(): { played?: PlayedLast; read: () => Promise<void> } {
  const { rows, read } = useMusicList(['EntertainmentSys', ACCOUNT, '0', '0']);
  return { played: rows && entertainmentSystem.read(rows[0]).lastSpkPl, read };
}
