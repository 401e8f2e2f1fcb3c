import { renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { useDoWhenReady } from '../../../src/data/readiness';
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

const ac = (filterReminder: string) => rowOf(uid, '0', '0', 'Aircon', { 3: '2', 54: filterReminder });
const hub = (pageNames: string) => rowOf(uid, '3', '0', 'Devices', { 10: pageNames });
const fanCoil = (setpoint: string) => rowOf(uid, '43', '0', 'VRFFCU', { 3: '3125', 11: setpoint });

/** A home in which the hub answers the probes with `replies`, one after the other. */
function homeWithHub(rows: Row[], replies: string[]) {
  const home = fakeHome(...rows);
  home.reply = ([name]) =>
    name === 'localServices' ? `HUB_RESPONSE,Mac_${uid},192.168.1.40,X,||` : (replies.shift() ?? '');
  return home;
}

async function sendWhenReady(address: Row, budget = 30_000) {
  const { result } = renderHook(useDoWhenReady);
  await vi.advanceTimersByTimeAsync(0);
  const start = Date.now();
  let sentAfter: number | undefined;
  const done = result.current(() => (sentAfter = Date.now() - start), address, start, budget);
  await vi.advanceTimersByTimeAsync(60_000);
  await done;
  return sentAfter;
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
  expect(await sendWhenReady(address)).toBe(1500 + rest);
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
  expect(await sendWhenReady(address)).toBe(0);
  expect(home.commands).toHaveLength(1);
});

test('a hub that never answers gets the command when the budget is spent', async () => {
  homeWithHub([ac('')], []);
  expect(await sendWhenReady([uid, '1', '3', '2'])).toBe(31_500 + 500);
});

test('a probe that fails ends it without sending', async () => {
  const home = homeWithHub([ac('')], []);
  const { result } = renderHook(useDoWhenReady);
  await vi.advanceTimersByTimeAsync(0);
  home.reply = () => Promise.reject(new Error('away'));
  const send = vi.fn();
  await expect(result.current(send, [uid, '1', '3', '2'], Date.now(), 30_000)).rejects.toThrow('away');
  expect(send).not.toHaveBeenCalled();
});
