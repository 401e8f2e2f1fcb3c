import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { saveAll, sendInTurn } from '../../../src/data/several';
import { type Call, localScene, type Row } from '../../../src/protocol';
import { fakeHome, rowOf } from './fakeHome';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => vi.restoreAllMocks());

let hub = 0;
const newRow = (): Row => rowOf(`several${++hub}`, localScene.group, '0', 'SCENELOCAL');
const rename = (row: Row, name: string) => localScene.command('renameSceneLocal', row, name);

test('a hub rests as long as each command needs; another hub isn’t kept waiting', async () => {
  const [row, other] = [newRow(), newRow()];
  const home = fakeHome();
  void sendInTurn([localScene.command('setSceneLocalSettings', row, []), rename(row, 'Night'), rename(other, 'Day')]);
  const after = async (ms: number) => {
    await vi.advanceTimersByTimeAsync(ms);
    return home.commands.length;
  };
  expect([await after(2999), await after(1)]).toEqual([1, 3]);
});

test('after a refusal nothing more is sent, unless the others don’t depend on it', async () => {
  const calls = ['One', 'Two'].map((name) => rename(newRow(), name));
  const home = fakeHome();
  home.reply = () => 'ERR';
  const refused = [sendInTurn(calls), sendInTurn(calls, { goesOn: true })];
  await vi.advanceTimersByTimeAsync(5000);
  expect(await Promise.all(refused)).toEqual([calls.slice(0, 1), calls]);
});

type Left = (order: Call, sent: number, seconds: number) => Call[] | undefined;

test.each<[what: string, reply: string, left: Left, isSaved: boolean, sent: number]>([
  ['the rows show it after four seconds', 'OK', (order, _, seconds) => (seconds < 4 ? [order] : []), true, 1],
  ['the hub has forgotten it once', 'OK', (order, sent) => (sent < 2 ? [order] : []), true, 2],
  ['the hub forgets it always', 'OK', (order) => [order], false, 2],
  ['nobody tells what is stored', 'OK', () => undefined, false, 2],
  ['the hub refuses', 'ERR', (order) => [order], false, 1],
])('what is saved is shown by the rows: %s', async (_, reply, left, isSaved, sent) => {
  const home = fakeHome();
  home.reply = () => reply;
  const order = rename(newRow(), 'Dinner');
  const since = performance.now();
  const saving = saveAll([order], async () => left(order, home.commands.length, (performance.now() - since) / 1000));
  await vi.advanceTimersByTimeAsync(30_000);
  expect([await saving, home.commands.length]).toEqual([isSaved ? [] : [order], sent]);
});
