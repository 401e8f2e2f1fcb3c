import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { getCompBaseByGrNo, getCompBaseByIdx } from '../../../src/data/compBase';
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
