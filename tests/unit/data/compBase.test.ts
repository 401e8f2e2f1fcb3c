import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { getCompBaseByGrNo, getCompBaseByIdx, setToRoom } from '../../../src/data/compBase';
import { fakeHome, rowOf } from './fakeHome';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.restoreAllMocks();
});

test('readers find components by group number and by index, and have them refreshed', async () => {
  const zone = rowOf('compbase3', '1', '2', 'ZONE');
  const lamp = rowOf('compbase3', '4', '9', 'CL5');
  const incomplete = ['compbase3', '0', '0', '2'];
  const home = fakeHome(zone, lamp, incomplete);
  home.lists = { GetGrCompKV: [lamp] };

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
