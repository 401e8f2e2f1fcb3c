import { act, renderHook } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';

import { loadCompField, useLoadComponents, useLoadRoom } from '../../../src/data/loaders';
import { usePinDev } from '../../../src/data/pins';
import { useHeaderSystems } from '../../../src/data/useHeaderSystems';
import { usePolledRows } from '../../../src/data/usePolledRows';
import { library } from '../../../src/native';
import type { Row } from '../../../src/protocol';
import { fakeHome, rowOf } from './fakeHome';

afterEach(() => {
  vi.restoreAllMocks();
});

const settle = () => act(async () => {});

test.each([
  ['once', (site: string | undefined) => useLoadComponents(['Scenes', site])[0]],
  ['again and again', (site: string | undefined) => usePolledRows(['Scenes', site ?? '']).rows],
])('a late answer doesn’t replace that of a newer question, asked %s', async (_, useRows) => {
  const answers: Record<string, (rows: Row[]) => void> = {};
  vi.spyOn(library, 'loadDevices').mockImplementation(
    ([, site = '']) =>
      new Promise((resolve) => {
        answers[site] = resolve;
      }),
  );
  const { result, rerender } = renderHook(({ site }) => useRows(site), {
    initialProps: { site: '91' as string | undefined },
  });
  rerender({ site: undefined });
  rerender({ site: '92' });
  expect(Object.keys(answers)).toEqual(expect.arrayContaining(['91', '92']));
  await act(async () => answers['92']?.([['second']]));
  await act(async () => answers['91']?.([['first']]));
  expect(result.current).toEqual([['second']]);
});

test('a word that becomes known is asked for, also when it is empty', async () => {
  const read = vi.spyOn(library, 'loadDevices').mockResolvedValue([]);
  const { result, rerender } = renderHook(({ devices }) => useLoadComponents(['RoomComps', '91', '8', devices]), {
    initialProps: { devices: undefined as string | undefined },
  });
  expect(read).not.toHaveBeenCalled();
  rerender({ devices: '' });
  await settle();
  expect(result.current[1]).toBe(true);
});

test('a failed read leaves the rows as they are, an empty answer empties them', async () => {
  const home = fakeHome();
  home.lists = { Recipes: [['recipe']] };
  const { result } = renderHook(() => useLoadComponents(['Recipes']));
  await settle();
  const read = vi.spyOn(library, 'loadDevices').mockRejectedValueOnce(new Error('away'));
  await act(() => result.current[2](['Recipes']));
  expect(result.current[0]).toEqual([['recipe']]);
  read.mockResolvedValueOnce([]);
  await act(() => result.current[2](['Recipes']));
  expect(result.current[0]).toEqual([]);
});

test('one field of a component', async () => {
  fakeHome(rowOf('loaders01', '42', '0', 'Vrf', { 7: '3' }));
  expect(await loadCompField(['loaders01', '42', '0', 7])).toBe('3');
  expect(await loadCompField(['loaders01', '42', '0', 70])).toBeUndefined();
  expect(await loadCompField(['loaders01', '42', undefined, 7])).toBeUndefined();
});

const rooms = [
  ['90', '0', '0', '0', 'Elsewhere', '', 'a_4_1', ''],
  ['90', '12', '0', '0', 'Kitchen', '1', 'a_4_2', 'a_6_0'],
];

test.each([
  { id: '9012', room: { roomNo: '12', roomName: 'Kitchen', photo: '1', devices: 'a_4_2', scenes: 'a_6_0' } },
  { id: '90', room: { roomNo: '0', roomName: 'No Room', devices: 'a_4_1' } },
])('the room of $id', async ({ id, room }) => {
  const home = fakeHome();
  home.lists = { PinnedRooms: rooms };
  const { result } = renderHook(() => useLoadRoom(id));
  expect(result.current.roomName).toBe('No Room');
  await settle();
  expect(result.current).toMatchObject(room);
  expect(home.queries).toContainEqual(['PinnedRooms', '90']);
});

test('the header stays with the system it shows, and takes the first when that has gone', async () => {
  vi.useFakeTimers();
  const home = fakeHome();
  const system = (uid: string) => rowOf(uid, '0', '0', 'Aircon', { 69: '' });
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
