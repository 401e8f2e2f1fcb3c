import { byGroup, holderGroup, type Refresh, type Row, SENSORS } from '../protocol';
import { refresh } from './calls';
import { createLater, type Later } from './timers';

const systemRequest = (uid: string, group: string): readonly Refresh[] => {
  const { system } = byGroup(group)?.refresh || {};
  return system ? [[system, uid, '0']] : [];
};

/** What has a component alone read anew; for some that takes their system. */
export function ownRequests([uid = '', group = '', idx]: readonly (string | undefined)[]): readonly Refresh[] {
  const { own } = byGroup(group)?.refresh || {};
  if (idx === undefined) return [];
  const requests = typeof own === 'function' ? own(uid, idx) : own ? [[own, uid, idx] as const] : undefined;
  return (requests ?? systemRequest(uid, group)).filter((request) => !request.some((word) => word === ''));
}

/** What has all these components read anew, in as few requests as there are. */
export function requestsFor(rows: readonly Row[]): readonly Refresh[] {
  const requests = new Map<string, Refresh>();
  for (const row of rows) {
    const [uid = '', group = '', idx = ''] = row;
    const { several } = byGroup(group)?.refresh || {};
    const together = `${uid} ${group}`;
    if (several) requests.set(together, [...(requests.get(together) ?? ([several, uid] as const)), idx]);
    else for (const request of ownRequests(row)) requests.set(request.join(), request);
  }
  return [...requests.values()];
}

/** What has the systems read anew that these belong to. */
export const systemRequests = (rows: readonly Row[]): readonly Refresh[] => {
  const requests = rows.flatMap(([uid = '', group = '']) => systemRequest(uid, group));
  return [...new Map(requests.map((request) => [request.join(), request])).values()];
};

/**
 * Has the rows of a component's group read anew from its hub: for a sensor's row those of what it is built into. Callers
 * that refresh several components hand in one `later`: of the systems to follow only the last is asked then.
 */
export async function refreshCompGroup(
  address: readonly string[],
  later: Later = createLater(),
  ask: (request: Refresh) => Promise<void> = refresh,
): Promise<void> {
  const [uid = '', sub = '', idx, , , , Type = ''] = address;
  const group = sub === SENSORS ? holderGroup(Type) : sub;
  const { own } = byGroup(group)?.refresh || {};
  if (own && idx !== undefined) {
    for (const request of systemRequest(uid, group)) later('system', 500, () => void ask(request));
  }
  await Promise.all(ownRequests([uid, group, idx]).map((request) => ask(request)));
}
