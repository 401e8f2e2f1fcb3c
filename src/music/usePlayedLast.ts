import { usePolledRows } from '../data';
import { entertainmentSystem } from '../protocol';
import { ACCOUNT, type PlayedLast } from './playedLast';

/** Undefined until it is known; `read` asks anew. */
export function usePlayedLast(): { played?: PlayedLast; read: () => Promise<void> } {
  const { rows, read } = usePolledRows(['EntertainmentSys', ACCOUNT, '0', '0']);
  return { played: rows && entertainmentSystem.read(rows[0]).lastSpkPl, read };
}
