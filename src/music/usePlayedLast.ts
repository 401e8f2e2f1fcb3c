import { useFreshRows } from '../data';
import { ACCOUNT, entertainmentSystem } from '../protocol';
import type { PlayedLast } from './playedLast';

/** How often it is read anew: only somebody else's speakers change it unseen. */
const SELDOM = 10_000;

/** Undefined until it is known; `read` asks anew. */
export function usePlayedLast(): { played?: PlayedLast; read: () => Promise<void> } {
  const { rows, read } = useFreshRows(['EntertainmentSys', ACCOUNT, '0', '0'], { period: SELDOM });
  return { played: rows && entertainmentSystem.read(rows[0]).lastSpkPl, read };
}
