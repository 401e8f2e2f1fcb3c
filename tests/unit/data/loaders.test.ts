import { act, renderHook } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';

import { load } from '../../../src/data/load';
import { loadCompField } from '../../../src/data/loaders';
import { usePinDev } from '../../../src/data/pins';
import { useHeaderSystems } from '../../../src/data/useHeaderSystems';
import { useFreshRows, useRows } from '../../../src/data/useRows';
import { library } from '../../../src/native';
import { acSystem, type Row, settingsAc } from '../../../src/protocol';
import { fakeHome, rowOf } from './fakeHome';

afterEach(() => {
  vi.restoreAllMocks();
});

const settle = () => act(async () => {});

test('rows belong to their question: another one begins without them, and late answers change nothing', async () => {
  const answers: Record<string, (rows: Row[]) => void> = {};
  vi.spyOn(library, 'loadDevices').mockImplementation(
    ([, site = '']) =>
      new Promise((resolve) => {
        answers[site] = resolve;
      }),
  );
  const { result, rerender } = renderHook(({ site }) => useRows(['Scenes', site]), {
    initialProps: { site: '91' as string | undefined },
  });
  await act(async () => answers['91']?.([['first']]));
  expect(result.current.rows).toEqual([['first']]);
  void result.current.read();
  for (const site of [undefined, '92']) {
    rerender({ site });
    expect(result.current).toMatchObject({ rows: undefined, isRead: false });
  }
  await act(async () => answers['92']?.([['second']]));
  await act(async () => answers['91']?.([['late']]));
  expect(result.current.rows).toEqual([['second']]);
});

test('of two answers to the same question the one that was asked for later counts', async () => {
  const answers: ((rows: Row[]) => void)[] = [];
  vi.spyOn(library, 'loadDevices').mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
  const { result } = renderHook(() => useRows(['Recipes']));
  void result.current.read();
  await act(async () => answers[1]?.([['saved']]));
  await act(async () => answers[0]?.([['before']]));
  expect(result.current.rows).toEqual([['saved']]);
});

test('an AC system is listed as it is and with its settings; its first fan-coil unit stands in no list', async () => {
  const system = Object.assign(rowOf('places001', '0', '0', 'Aircon'), { 27: '0', 28: '0' });
  const own = settingsAc.write({ scrooge: true, lockZoneNames: true, ownFan: false, extFan: true, damperTiming: 90 }, [
    'places001',
    '0',
  ]);
  const units = ['0', '1'].map((idx) => rowOf('places001', '43', idx, 'VRFFCU'));
  fakeHome().lists = { CategoryDevices: [system, ...units], Settings: [['b7c9d0e1f', '0'], own] };
  const [first, ...others] = (await load(['CategoryDevices', '91', 'globaldevices'])) ?? [];
  const { scrooge, lockZoneNames, permFan, DamperTiming } = acSystem.read(first);
  expect([scrooge, lockZoneNames, permFan, DamperTiming]).toEqual([true, true, [false, true], 90]);
  expect(others).toEqual([units[1]]);
});

test.each([
  { query: ['DevicesSummaries', 'places001', '2'] as const, there: rowOf('places001', '4', '2', 'CL5'), type: '' },
  { query: ['Speakers', 'places001'] as const, there: rowOf('places001', '19', '1', 'SPEAKER'), type: 'BOOST' },
])('of what $query.0 answers, rows of type "$type" stand for nothing', async ({ query, there, type }) => {
  const [uid = '', group = ''] = there;
  fakeHome().lists = { [query[0]]: [rowOf(uid, group, '1', type), there] };
  const { result } = renderHook(() => useRows(query));
  await settle();
  expect(result.current.rows).toEqual([there]);
});

test('a word that becomes known is asked for, also when it is empty', async () => {
  const read = vi.spyOn(library, 'loadDevices').mockResolvedValue([]);
  const { result, rerender } = renderHook(({ devices }) => useRows(['RoomComps', '91', '8', devices]), {
    initialProps: { devices: undefined as string | undefined },
  });
  expect(read).not.toHaveBeenCalled();
  rerender({ devices: '' });
  await settle();
  expect(result.current.isRead).toBe(true);
});

test('silence is told while nothing is known; a failed read leaves the rows, an empty answer empties them', async () => {
  fakeHome();
  const read = vi.spyOn(library, 'loadDevices').mockRejectedValueOnce(new Error('away'));
  const { result } = renderHook(() => useRows(['Recipes']));
  await settle();
  expect(result.current).toMatchObject({ isRead: false, isSilent: true });
  read.mockResolvedValueOnce([['recipe']]);
  await act(result.current.read);
  read.mockRejectedValueOnce(new Error('away'));
  await act(result.current.read);
  expect(result.current).toMatchObject({ rows: [['recipe']], isSilent: false });
  read.mockResolvedValueOnce([]);
  read.mockResolvedValueOnce([['recipe']]); // it was only being read anew
  await act(result.current.read);
  expect(result.current.rows).toEqual([['recipe']]);
  read.mockResolvedValue([]);
  await act(result.current.read);
  expect(result.current.rows).toEqual([]);
});

test.each([0, 1500, 7000])('a list shows what is told %i ms after it was asked for', async (late) => {
  vi.useFakeTimers();
  const home = fakeHome();
  home.lists = { Recipes: [['before']] };
  vi.spyOn(library, 'refreshDevices').mockImplementation(async () => {
    setTimeout(() => {
      home.lists = { Recipes: [['since']] };
    }, late);
  });
  const { result } = renderHook(() => useFreshRows(['Recipes']));
  await act(() => vi.advanceTimersByTimeAsync(10));
  await act(() => vi.advanceTimersByTimeAsync(late + 2500));
  expect(result.current.rows).toEqual([['since']]);
});

test('one field of a component', async () => {
  fakeHome(rowOf('loaders01', '42', '0', 'Vrf', { name: '3' }));
  expect(await loadCompField(['loaders01', '42', '0', 7])).toBe('3');
  expect(await loadCompField(['loaders01', '42', '0', 70])).toBeUndefined();
  expect(await loadCompField(['loaders01', '42', undefined, 7])).toBeUndefined();
});

test('the header stays with the system it shows, and takes the first when that has gone', async () => {
  vi.useFakeTimers();
  const home = fakeHome();
  const system = (uid: string) => rowOf(uid, '0', '0', 'Aircon', { hasVrf: '' });
  const read = async (...uids: string[]) => {
    home.lists = { HeaderSystems: uids.map(system) };
    home.refreshes = [];
    await act(() => vi.advanceTimersByTimeAsync(2730));
  };
  const { result } = renderHook(() => useHeaderSystems('91'));
  expect(result.current.index).toBe(-1);
  await read('header001', 'header002');
  expect(result.current.index).toBe(0);
  act(() => result.current.setIndex(1));
  await read('header002', 'header001');
  expect(result.current.index).toBe(0);
  expect(home.refreshes).toEqual([
    ['AirconSys', 'header002', '0'],
    ['AirconZone', 'header002', '0'],
  ]);
  await read('header003', 'header001');
  expect(result.current.index).toBe(0);
  await read('header002', 'header003');
  expect(result.current.index).toBe(1);
});

test('each system of a hub can be chosen for the header', async () => {
  vi.useFakeTimers();
  fakeHome().lists = {
    HeaderSystems: [rowOf('header001', '0', '0', 'Aircon', { hasVrf: '' }), rowOf('header001', '3', '0', 'Devices')],
  };
  const { result } = renderHook(() => useHeaderSystems('91'));
  await act(() => vi.advanceTimersByTimeAsync(2730));
  act(() => result.current.setIndex(1));
  expect(result.current.index).toBe(1);
});

test('a component is pinned and taken off again, but not while there is no location', async () => {
  const lamp = rowOf('pins00001', '4', '1', 'CL5');
  const home = fakeHome();
  const { result, rerender } = renderHook(({ site }) => usePinDev(site, lamp), { initialProps: { site: '90' } });
  const needLocation = vi.fn();
  act(() => result.current[1](needLocation));
  expect(needLocation).toHaveBeenCalled();
  expect(home.commands).toEqual([]);

  rerender({ site: '91' });
  home.reply = ([, , , operation]) => {
    home.lists = { PinnedComps: operation === 'AddPinDev' ? [lamp] : [] };
    return 'OK';
  };
  act(() => result.current[1]());
  expect(result.current[0]).toBe(true);
  await settle();
  expect(result.current[0]).toBe(true);
  act(() => result.current[1]());
  await settle();
  expect(result.current[0]).toBe(false);
  expect(home.commands.map((command) => command.slice(3))).toEqual([
    ['AddPinDev', '91', 'pins00001', '4', '1'],
    ['RemovePinDev', '91', 'pins00001', '4', '1'],
  ]);
});

test('of two quick presses of a pin only the second counts, whenever the cloud answers', async () => {
  const lamp = rowOf('pins00002', '4', '1', 'CL5');
  const home = fakeHome();
  const answers: (() => void)[] = [];
  home.reply = ([, , , operation]) =>
    new Promise((resolve) =>
      answers.push(() => {
        home.lists = { PinnedComps: operation === 'AddPinDev' ? [lamp] : [] };
        resolve('OK');
      }),
    );
  const { result } = renderHook(() => usePinDev('91', lamp));
  act(() => result.current[1]());
  act(() => result.current[1]());
  for (const answer of answers) {
    answer();
    await settle();
    expect(result.current[0]).toBe(false);
  }
});
