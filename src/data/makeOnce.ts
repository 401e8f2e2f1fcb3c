/** What the account makes gets its number there, and people see it only once the account's list is read anew. */
import type { Call } from '../protocol';
import { succeeds } from './calls';
import { pollUntil } from './pollUntil';

/** Looks for what was ordered; undefined: it isn't shown yet. */
export type Search<Made> = () => Promise<Made | undefined>;

export const untilMade = <Made>(look: Search<Made>): Promise<Made | undefined> =>
  pollUntil({ every: 1000, times: 10, probe: look });

/** `awaited` is what an attempt before has ordered. */
export const either =
  <Made>(awaited: Search<Made> | undefined, look: Search<Made>): Search<Made> =>
  async () =>
    (await awaited?.()) ?? look();

interface Making<Made> {
  made?: Made;
  /** It was ordered, and may still come: the next attempt must know of it. */
  awaited?: Search<Made>;
}

/**
 * `begin` reads what is there already, and gives the look for what isn't. Only when what was ordered before goes on not to be
 * shown it's ordered again, or people would have it twice.
 */
export async function makeOnce<Made>(
  order: Call,
  begin: () => Promise<Search<Made> | undefined>,
  awaited?: Search<Made>,
): Promise<Making<Made>> {
  const late = awaited && (await untilMade(awaited));
  if (late) return { made: late };
  const look = await begin();
  if (!look || !(await succeeds(order))) return { awaited };
  const all = either(awaited, look);
  const made = await untilMade(all);
  return made ? { made } : { awaited: all };
}
