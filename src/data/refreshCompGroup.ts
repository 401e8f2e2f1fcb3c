import { byGroup, type Refresh } from '../protocol';
import { refresh } from './library';
import { createLater, type Later } from './timers';

/**
 * Has the rows of a component's group read anew from its hub. Callers that refresh several components hand
 * in one `later`: of the systems to follow only the last is asked then.
 */
export async function refreshCompGroup(
  address: readonly string[],
  later: Later = createLater(),
  ask: (request: Refresh) => Promise<void> = refresh,
): Promise<void> {
  const [uid = '', sub = '', idx] = address;
  const refreshing = idx === undefined ? undefined : byGroup(sub)?.refresh;
  if (!refreshing) return;
  const { own, system } = refreshing;
  const whole: readonly Refresh[] = system ? [[system, uid, '0']] : [];
  const atOnce = typeof own === 'function' ? own(uid, idx ?? '') : own ? [[own, uid, idx ?? ''] as const] : whole;
  if (own) for (const request of whole) later('system', 500, () => void ask(request));
  await Promise.all(atOnce.filter((request) => !request.includes('')).map(ask));
}
