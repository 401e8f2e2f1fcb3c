import { act, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { forgetMessage, NOT_CONFIRMED, useMessage } from '../../../src/control/infoMessage';
import { useSettingsRow, useSettingsRows } from '../../../src/control/useSettingsRow';
import { device, settingsDevice, settingsSystem, splitSystem } from '../../../src/protocol';
import { fakeHome, rowOf } from '../data/fakeHome';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  forgetMessage();
  vi.restoreAllMocks();
});

const system = rowOf('a1b2c3d4e', splitSystem.group, '0', 'Split');
const beeps = (own: readonly string[] = []) => settingsSystem.read(own).rfChOrBeep === 1;

test.each<[what: string, shownAfter: number, isSaved: boolean]>([
  ['the rows follow their hub late', 4000, true],
  ['the hub has forgotten it', Number.POSITIVE_INFINITY, false],
])('a setting waits until the rows show it: %s', async (_, shownAfter, isSaved) => {
  const home = fakeHome();
  const since = performance.now();
  const isSet = () => performance.now() - since > shownAfter;
  home.answers.Settings = () => [settingsSystem.write({ rfChOrBeep: isSet() ? 1 : 0 }, system)];
  const { result } = renderHook(() => useSettingsRow(system));
  const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
  await pass(100);

  const command = splitSystem.command('toggleSplitSysBeep', system, true);
  const saving = result.current.order(command, beeps);
  await pass(2000);
  expect(result.current.waitsFor(command)).toBe(true);
  await pass(28_000);
  expect(await saving).toBe(isSaved);
  expect([beeps(result.current.own), result.current.waitsFor(command)]).toEqual([isSaved, false]);
  expect(useMessage.getState().message).toBe(isSaved ? '' : NOT_CONFIRMED);
});

test('a hub reads its settings of a device anew only when it is asked for them', async () => {
  const lamp = rowOf('a1b2c3d4e', device.group, '3', 'CL5');
  const home = fakeHome();
  const isSynced = () => home.refreshes.some(([name, , idx]) => name === 'Device' && idx === '3');
  home.answers.DevicesSettings = () => [settingsDevice.write({ appleSync: isSynced() }, lamp)];
  const { result } = renderHook(() => useSettingsRows(['DevicesSettings', 'a1b2c3d4e']));
  const command = device.command('setDevSyncToExt', lamp, 'Apple', true);
  const saving = result.current.order(command, ([row]) => settingsDevice.read(row).appleSync);
  await act(() => vi.advanceTimersByTimeAsync(30_000));
  expect(await saving).toBe(true);
});
