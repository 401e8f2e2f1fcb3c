import { act, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { setToRoom, useCompBase } from '../../../src/data/useCompBase';
import { fakeHome, rowOf } from './fakeHome';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.restoreAllMocks();
});

const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));

test('a host reads once, then polls at the speed it chooses', async () => {
  const row = rowOf('compbase1', '4', '1', 'CL5', { 5: '9103' });
  const home = fakeHome(row);
  const { result, unmount } = renderHook(() => useCompBase(row));
  const readsIn = async (ms: number) => {
    home.queries = [];
    await pass(ms);
    return home.queries.length;
  };
  expect(result.current.roomId).toBe('');
  expect(home.queries).toHaveLength(1);
  expect(await readsIn(60_000)).toBe(0);
  expect(result.current.roomId).toBe('9103');

  home.queries = [];
  act(() => result.current.setAutoReloadCompBase(true));
  expect(home.queries).toHaveLength(1);
  expect(await readsIn(2 * 2730)).toBe(2);
  home.queries = [];
  act(() => result.current.speedUpRefreshSpeed());
  expect(home.queries).toHaveLength(1);
  expect(await readsIn(3 * 1170)).toBe(3);
  unmount();
  expect(await readsIn(60_000)).toBe(0);
});

test('a scene’s copy of a row isn’t read over until polling is on', async () => {
  const live = rowOf('compbase2', '4', '1', 'CL5', { 8: '0' });
  const home = fakeHome(live);
  const copy = [...rowOf('compbase2', '4', '1', 'CL5', { 8: '1' }), 'FromSetting'];
  const { result } = renderHook(() => useCompBase(copy));
  await pass(10_000);
  expect(home.queries).toEqual([]);
  expect(result.current.row).toBe(copy);
  act(() => result.current.setAutoReloadCompBase(true));
  await pass(0);
  expect(result.current.row).toEqual(live);
});

test('readers find components by group number and by index, and have them refreshed', async () => {
  const zone = rowOf('compbase3', '1', '2', 'ZONE');
  const lamp = rowOf('compbase3', '4', '9', 'CL5');
  const incomplete = ['compbase3', '0', '0', '2'];
  const home = fakeHome(zone, lamp, incomplete);
  home.lists = { GetGrCompKV: [lamp] };
  const { result } = renderHook(() => useCompBase([]));
  const { getCompBaseByGrNo, getCompBaseByIdx, loadCompBaseByGrNo } = result.current;

  expect(await getCompBaseByGrNo('compbase3', '4', '12')).toEqual(lamp);
  expect(await getCompBaseByGrNo('compbase3', '4', '')).toEqual([]);
  expect(await getCompBaseByIdx('compbase3', '1', '2')).toEqual(zone);
  expect(await getCompBaseByIdx('compbase3', '0', '0')).toEqual(incomplete);
  expect(await getCompBaseByIdx('compbase3', '1', '13')).toEqual([]);
  expect(home.refreshes.map((request) => request.join(' '))).toEqual([
    'DeviceX compbase3 9',
    'AirconZone compbase3 2',
    'AirconSys compbase3 0',
  ]);

  await act(() => loadCompBaseByGrNo('compbase3', '4', '12'));
  expect(result.current.row).toEqual(lamp);
});

test.each([
  ['3', '0', [['RemoveFromRoom', '9103']]],
  ['0', '12', [['AddToRoom', '9112']]],
  [
    '3',
    '12',
    [
      ['RemoveFromRoom', '9103'],
      ['AddToRoom', '9112'],
    ],
  ],
  ['3', '3', []],
])('from room %s to room %s', async (from, to, moves) => {
  const home = fakeHome();
  await setToRoom(rowOf('compbase4', '4', '1', 'CL5'), '91', from, to);
  expect(home.commands).toEqual(moves.map((move) => ['manageRoom', 'X', 'Modify', ...move, 'compbase4', '4', '1']));
});
