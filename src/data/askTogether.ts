/** Several may want the same of hubs at the same time: one request is enough for all. */
import type { Refresh } from '../protocol';
import { askHubs } from './calls';
import { sleep } from './timers';

interface Asked {
  readonly at: number;
  readonly told: Promise<void>;
  isTold?: boolean;
}
/** What hubs were asked for last, by request. */
const asked = new Map<string, Asked>();
/** How long ago, in milliseconds. */
export const sinceAsked = (request: Refresh) =>
  performance.now() - (asked.get(request.join())?.at ?? Number.NEGATIVE_INFINITY);
/** Who wants the same within that time shares the request. */
const SHARED = 700;

/** While a request has no answer, none follows. */
export function refreshTogether(request: Refresh): Promise<void> {
  const name = request.join();
  const last = asked.get(name);
  if (last && (!last.isTold || sinceAsked(request) < SHARED)) return last.told;
  const next: Asked = { at: performance.now(), told: askHubs(request) };
  asked.set(name, next);
  void next.told.then(() => {
    next.isTold = true;
  });
  return next.told;
}

/** A hub that takes longer to reply keeps nobody from what is known. */
export const PATIENCE = 1000;

/** Has hubs asked for what is followed. Resolves once they have told it, or after a second. */
export const askTogether = (requests: readonly Refresh[]): Promise<unknown> =>
  Promise.race([Promise.all(requests.map(refreshTogether)), sleep(PATIENCE)]);
