import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { findLocalServices } from '../../../src/data/readiness';
import { saveAll, sendInTurn } from '../../../src/data/several';
import { type Call, localScene, type Row, zone } from '../../../src/protocol';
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

test.each([
  { does: 'never says that it is awake', answers: { probes: 'OK', orders: 'OK' }, refused: 0, sent: 3, seconds: 40 },
  { does: 'answers no probe', answers: { probes: '', orders: 'OK' }, refused: 0, sent: 3, seconds: 40 },
  { does: 'answers nothing', answers: {}, refused: 3, sent: 1, seconds: 75 },
])('a hub that $does is waited for once, and gets what it must do', async ({ answers, refused, sent, seconds }) => {
  const uid = `several${++hub}`;
  const home = fakeHome(rowOf(uid, '0', '0', 'Aircon', { proto: '2', filterReminder: '' }));
  const isOrder = ([name]: Call) => name === 'setAirconZoneSetpoint';
  home.reply = (command) => {
    if (command[0] === 'localServices') return `HUB_RESPONSE,Mac_${uid},192.168.1.40,X,||`;
    return answers[isOrder(command) ? 'orders' : 'probes'] ?? new Promise(() => {});
  };
  vi.setSystemTime(Date.now() + 3_600_000 * hub); // what was found on the network before isn't known any more
  await findLocalServices();
  const since = performance.now();
  const orders = ['0', '1', '2'].map((idx) => zone.command('setAirconZoneSetpoint', [uid, '1', idx, '2'], 22));
  const ended = sendInTurn(orders, { goesOn: true }).then((late) => [late.length, performance.now() - since] as const);
  await vi.advanceTimersByTimeAsync(300_000);
  const [count, ms] = await ended;
  expect([count, home.commands.filter(isOrder).length]).toEqual([refused, sent]);
  expect(ms / 1000).toBeLessThan(seconds);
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
