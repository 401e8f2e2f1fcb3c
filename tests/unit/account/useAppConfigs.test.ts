/*
 * Runs the settings hook against a fake native side. Settings are loaded from a list of name and
 * value pairs, then changed through commands whose reply decides whether the new value stays. The
 * fake records the commands, so both the state on screen and what was sent can be compared.
 */
import { act, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { useAppConfigs } from '../../../src/account/useAppConfigs';
import { fakeHome } from '../data/fakeHome';

test('settings of the app are read, and changed when the native side takes them', async () => {
  const native = fakeHome();
  const { result } = renderHook(useAppConfigs);
  native.lists = {
    AppConfigs: [
      ['homename', 'Hill House'],
      ['devtyp', 'web'],
    ],
  };
  await act(() => result.current.loadAppConfigs());
  // The list held no sync time and no foreground service, so these two show their defaults.
  expect(result.current).toMatchObject({ homeName: 'Hill House', syncTime: 'Never', foregroundService: '' });

  await act(() => result.current.toggleFgService());
  expect(result.current.foregroundService).toBe('yes');
  // Refuses just one of the two commands sent together: the home name goes back to the loaded one
  // while the sync time keeps its new value.
  native.reply = ([command]) => (command === 'setAppHomeName' ? 'ERR' : 'OK');
  await act(() => Promise.all([result.current.saveHomeName('Lake House'), result.current.toggleSyncTime()]));
  expect(result.current).toMatchObject({ homeName: 'Hill House', syncTime: 'Always' });
  expect(native.commands).toEqual([
    ['setFgService', 'X', 'fgservice', 'yes', ''],
    ['setAppHomeName', 'X', 'homename', 'Lake House', ''],
    ['setSyncTimeSetting', 'X', 'synctime', 'Always', ''],
  ]);
});

test('of two changes that are both refused none stays', async () => {
  const native = fakeHome();
  const { result } = renderHook(useAppConfigs);
  native.reply = () => 'ERR';
  // The first tap goes from Never to Always, the second back to Never. If each refusal restored
  // the value its own tap had found, the second would leave Always behind. Separate act calls let
  // the second tap see the state made by the first.
  const replies: Promise<unknown>[] = [];
  act(() => void replies.push(result.current.toggleSyncTime()));
  act(() => void replies.push(result.current.toggleSyncTime()));
  await act(() => Promise.all(replies));
  expect(result.current.syncTime).toBe('Never');
});

test('on a Sunday in January hubs are told so', async () => {
  vi.useFakeTimers({ now: new Date(2026, 0, 4, 9, 5, 7) });
  const native = fakeHome();
  const { result } = renderHook(useAppConfigs);
  await result.current.syncSystemTime();
  // Behind the first three numbers come the year without its century, the month counted from 1,
  // the day, 7 for Sunday where getDay gives 0, then hour, minute and second without leading
  // zeros.
  expect(native.commands).toEqual([['setSystemTime', 'X', '3', '0', '5', '26', '1', '4', '7', '9', '5', '7']]);
  vi.useRealTimers();
});
