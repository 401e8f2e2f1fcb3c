import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { makeOnce } from '../../../src/data/makeOnce';
import { manageRoom } from '../../../src/protocol';
import { fakeHome } from './fakeHome';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => vi.restoreAllMocks());

const order = manageRoom.add('91', 'Cellar', false);

test.each<[what: string, seconds: number, loses: number, attempts: number, orders: number]>([
  ['at once', 0, 0, 1, 1],
  ['when people save it once more', 15, 0, 2, 1],
  ['long after it was ordered again', 48, 0, 3, 2],
  ['though the account has forgotten the first order', 4, 1, 2, 2],
])('what the account makes is found %s', async (_, seconds, loses, attempts, orders) => {
  const home = fakeHome();
  const made: { name: string; since: number }[] = [];
  home.reply = () => {
    if (home.commands.length > loses) made.push({ name: `Cellar ${made.length + 1}`, since: performance.now() });
    return 'OK';
  };
  const shown = () => made.filter(({ since }) => performance.now() - since >= seconds * 1000).map(({ name }) => name);
  const begin = async () => {
    const before = shown();
    return async () => shown().find((name) => !before.includes(name));
  };

  let count = 0;
  let outcome: Awaited<ReturnType<typeof makeOnce<string>>> = {};
  while (!outcome.made && count < 5) {
    const making = makeOnce(order, begin, outcome.awaited);
    await vi.advanceTimersByTimeAsync(25_000);
    outcome = await making;
    count++;
  }
  expect([outcome.made, count, home.commands.length]).toEqual(['Cellar 1', attempts, orders]);
});
