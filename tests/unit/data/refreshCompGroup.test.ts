import { beforeEach, expect, test, vi } from 'vitest';

import { refreshCompGroup, requestsFor } from '../../../src/data/refreshCompGroup';
import { createLater } from '../../../src/data/timers';
import { requestsForList } from '../../../src/protocol/memberQueries';
import { fakeHome, rowOf } from './fakeHome';

const uid = 'a1b2c3d4e';

beforeEach(() => {
  vi.useFakeTimers();
});

test.each([
  [['1', '3'], ['AirconZone a1b2c3d4e 3'], ['AirconSys a1b2c3d4e 0']],
  [['4', '7'], ['DeviceX a1b2c3d4e 7'], ['DevicesSys a1b2c3d4e 0']],
  [['8', '2'], ['StationX a1b2c3d4e 2', 'ReticPrograms a1b2c3d4e 0 1 2 3 4 5 6 7 8'], ['ReticSys a1b2c3d4e 0']],
  [['9', '7'], ['ReticPrograms a1b2c3d4e 7'], ['ReticSys a1b2c3d4e 0']],
  [['33', '5'], ['GlobauxScenes'], []],
  [['36', '305'], ['SecurityLocks a1b2c3d4e 3'], []],
  [['36', '3'], ['SecurityLocks a1b2c3d4e 3'], []],
  [['36', ''], [], []],
  [['34', '0'], [], []],
  [['4'], [], []],
])('group and index %j', (address, atOnce, later) => {
  const home = fakeHome();
  void refreshCompGroup([uid, ...address]);
  expect(home.refreshes.map((request) => request.join(' '))).toEqual(atOnce);
  vi.advanceTimersByTime(499);
  expect(home.refreshes).toHaveLength(atOnce.length);
  vi.advanceTimersByTime(1);
  expect(home.refreshes.slice(atOnce.length).map((request) => request.join(' '))).toEqual(later);
});

test('several components of a hub are asked for together where it can tell them so', () => {
  const rows = ['0 0', '1 0', '1 3', '4 2', '4 5', '5 0', '5 1', '15 0', '15 1'].map((place) => [
    uid,
    ...place.split(' '),
  ]);
  expect(requestsFor([...rows, ['b7c9d0e1f', '1', '1']]).map((request) => request.join(' '))).toEqual([
    'AirconSys a1b2c3d4e 0',
    'AirconZones a1b2c3d4e 0 3',
    'DevicesSummaries a1b2c3d4e 2 5',
    'SwitchX a1b2c3d4e 0',
    'SwitchX a1b2c3d4e 1',
    'PowerSys a1b2c3d4e 0',
    'AirconZones b7c9d0e1f 1',
  ]);
});

test.each([
  [['DevicesSummaries', uid, '3'], 'DevicesSummaries a1b2c3d4e 0 1 2 3'],
  [['ReticStations', uid, '3', '100', '0', '0'], 'ReticStations a1b2c3d4e 0 1 2'],
  [['DevicesFavs', uid, '25'], 'DevicesFavs a1b2c3d4e 0 1 2 3 4 5 6 7 8 25'],
  [['Cameras', uid, '245'], 'Cameras a1b2c3d4e 245'],
  [['Recipes'], 'Recipes'],
  [['AirconZones', uid, '0'], ''],
  [['SwitchX', uid, '255'], ''],
])('for the list %j hubs are asked for all places', (query, asked) => {
  expect(requestsForList(query).join().replaceAll(',', ' ')).toBe(asked);
});

test('a system that claims more members than there can be is asked for these', () => {
  const tooMany = '99999999999';
  const rows = [
    rowOf(uid, '0', '0', 'Aircon', { NoOfZones: tooMany }),
    rowOf(uid, '7', '0', 'Irrigation', { NoOfStations: tooMany }),
    rowOf(uid, '3', '0', 'Devices', { LiLast: tooMany, lastSwitch: tooMany }),
    rowOf(uid, '28', '0', 'Split', { MaxZones: tooMany }),
  ];
  const asked = requestsForList(['CategoryDevices', '91', 'globaldevices'], rows);
  expect(asked.map(([name, , ...places]) => `${name} ${places.length}`)).toEqual([
    ...['AirconZones 14', 'ReticStations 24', 'DevicesSummaries 256', 'SplitSummary 255'],
  ]);
});

test('of the systems that one holder refreshes within half a second, only the last is asked', () => {
  const home = fakeHome();
  const later = createLater();
  void refreshCompGroup([uid, '1', '3'], later);
  vi.advanceTimersByTime(400);
  void refreshCompGroup([uid, '4', '7'], later);
  vi.advanceTimersByTime(1000);
  expect(home.refreshes.map(([name]) => name)).toEqual(['AirconZone', 'DeviceX', 'DevicesSys']);
});
