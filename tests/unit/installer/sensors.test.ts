/*
 * Checks the order of pairing commands sent for a sensor, and which replies end the search. Fake
 * timers let the waits between attempts pass at once.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { pairSensor } from '../../../src/installer/wizard/sensors';
import { fakeHome } from '../data/fakeHome';
import { later } from './later';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => vi.restoreAllMocks());

const system = ['home12345', '0', '0', '2'];
const place = (group: string, idx: number) => ({ key: '', group, idx, name: '', hint: '' });
/**
 * A reply of Type 2 ends the search as paired. The same reply with Type 1 does not, and the next
 * command follows.
 */
const aSwitch = '{"LiPair":{"Type":2,"Index":7}}';

/** Each make of sensor answers to a command of its own; each is asked for twice. */
test.each([
  ['1', ['{OK}'], true, 'csrf2pair 0'],
  ['1', ['{"RfPair":{"Type":0}}', '{"RfPair":{"Type":8}}'], true, 'csrf2pair 0,csrf2pair 0'],
  ['1', ['ERR', 'ERR', aSwitch], true, 'csrf2pair 0,csrf2pair 0,pair 3'],
  ['1', ['', '', '{"LiPair":{"Type":1,"Index":7}}', '?', 'OK'], true, 'csrf2pair 0,csrf2pair 0,pair 3,pair 3,pair 0'],
  ['1', [], false, 'csrf2pair 0,csrf2pair 0,pair 3,pair 3,pair 0,pair 0'],
  ['43', ['ERR', 'OK'], true, 'rfpair 42,rfpair 42'],
])('group %s, replies %j: %s', async (group, replies, isPaired, commands) => {
  const home = fakeHome();
  // The command being answered is already in the list, so the first one takes reply 0. Past the
  // end of the list the hub answers ERR.
  home.reply = () => replies[home.commands.length - 1] ?? 'ERR';
  expect(await later(pairSensor(place(group, 3), system, () => true))).toBe(isPaired);
  expect(home.commands.map(([name, , to]) => `${name} ${to}`).join()).toBe(commands);
});
