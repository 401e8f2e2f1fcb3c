import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { findLocalServices, untilReady } from '../../../src/data/readiness';
import type { Row } from '../../../src/protocol';
import { fakeHome, rowOf } from './fakeHome';

const uid = 'ready0001';
const elsewhere = 'cloud0001';
let now = Date.parse('2026-01-01');

beforeEach(() => {
  // Later than the last test, or its list of hubs on the local network would still hold.
  now += 3_600_000;
  vi.useFakeTimers({ now });
});
afterEach(() => {
  vi.restoreAllMocks();
});

const ac = (filterReminder: string) => rowOf(uid, '0', '0', 'Aircon', { proto: '2', filterReminder });
const hub = (pageNames: string) => rowOf(uid, '3', '0', 'Devices', { pageNames });
const fanCoil = (setpoint: string) => rowOf(uid, '43', '0', 'VRFFCU', { proto: '3125', FCUSetpoint: setpoint });

const AWAY = 'away';

/** A home in which the hub answers the probes with `replies`, one after the other. */
function homeWithHub(rows: Row[], replies: (string | Promise<string>)[]) {
  const home = fakeHome(...rows);
  home.reply = async ([name]) => {
    if (name === 'localServices') return `HUB_RESPONSE,Mac_${uid},192.168.1.40,X,||`;
    const reply = await (replies.shift() ?? '');
    if (reply === AWAY) throw new Error(reply);
    return reply;
  };
  return home;
}

/** Milliseconds until a command would go out. */
async function readyAfter(address: Row) {
  await findLocalServices();
  const start = Date.now();
  const ready = untilReady(address).then(() => Date.now() - start);
  await vi.advanceTimersByTimeAsync(60_000);
  return ready;
}

test.each([
  ['a zone', [uid, '1', '3', '2'], [ac('')], ['dismissFilterAlert', uid, '0', '0', '2'], 500],
  ['a zone while the filter is due', [uid, '1', '3', '2'], [ac('filter')], ['infoPing', uid, '3', '0', '5'], 500],
  [
    'lights',
    [uid, '3', '0', '5'],
    [hub('A|B|C|D|E|F|G|H|I|Pool')],
    ['changePageName', uid, '3', '0', '5', '9', 'Pool'],
    500,
  ],
  [
    'lights without page names',
    [uid, '3', '0', '5'],
    [hub('')],
    ['changePageName', uid, '3', '0', '5', '9', 'Page 10'],
    500,
  ],
  [
    'a fan-coil unit',
    [uid, '43', '2', '3125'],
    [fanCoil('2150')],
    ['setVrfUnitSetpoint', uid, '43', '0', '3125', '21.5'],
    1000,
  ],
])('the probe for %s changes nothing', async (_, address, rows, probe, rest) => {
  const home = homeWithHub(rows, ['', '{OK}']);
  expect(await readyAfter(address)).toBe(1500 + rest);
  expect(home.commands.slice(1)).toEqual([probe, probe]);
});

test.each([
  ['reached through the cloud', [elsewhere, '1', '3', '2']],
  ['with an old AC controller', [uid, '1', '3', '1']],
  ['without an address', [uid, '1', '3']],
  ['for which no group has a probe', [uid, '4', '3', '5']],
  ['whose setpoint isn’t known', [uid, '43', '2', '3125']],
])('a command to a hub %s goes out at once', async (_, address) => {
  const home = homeWithHub([], []);
  expect(await readyAfter(address)).toBe(0);
  expect(home.commands).toHaveLength(1);
});

test.each([
  { name: 'is asleep', replies: Array(30).fill(''), after: 31_500 + 500 },
  {
    name: 'leaves a probe without an answer',
    replies: [new Promise<string>(() => {}), '{OK}'],
    after: 7000 + 1500 + 500,
  },
  { name: 'refuses everything', replies: Array(30).fill('ERR'), after: 2 * 1500 + 500 },
  { name: 'can’t be reached', replies: [AWAY], after: 0 },
])('a hub that $name gets the command all the same', async ({ replies, after }) => {
  homeWithHub([ac('')], replies);
  expect(await readyAfter([uid, '1', '3', '2'])).toBe(after);
});

test('whoever waits for the same hub goes on in the order of asking', async () => {
  const home = homeWithHub([ac('')], ['', '{OK}']);
  await findLocalServices();
  const order: string[] = [];
  for (const idx of ['3', '1', '2']) {
    void untilReady([uid, '1', idx, '2']).then(() => order.push(idx));
    await vi.advanceTimersByTimeAsync(600);
  }
  await vi.advanceTimersByTimeAsync(10_000);
  expect(order).toEqual(['3', '1', '2']);
  expect(home.commands.slice(1)).toHaveLength(2);
});
