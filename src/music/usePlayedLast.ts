import { usePolledRows } from '../data';
import { ACCOUNT, entertainmentSystem } from '../protocol';
import type { PlayedLast } from './playedLast';

/** Undefined until it is known; `read` asks anew. */
export function usePlayedLast(): { played?: PlayedLast; read: () => Promise<void> } {
  const { rows, read } = usePolledRows(['EntertainmentSys', ACCOUNT, '0', '0']);
  return { played: rows && entertainmentSystem.read(rows[0]).lastSpkPl, read };
}
