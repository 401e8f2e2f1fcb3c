import { expect, test } from 'vitest';

import { globalScene, type Row } from '../../../src/protocol';
import { sortScenes } from '../../../src/scenes/sortScenes';
import * as part from '../../../src/simulator/households/parts';

const HUB = 'scene0001';
const times = part.span('7:00', '8:30');
const weekdays = part.SCHOOL_DAYS;

const names = (rows: readonly Row[]) => rows.map((row) => row[7]);
const keptZones = [{ mode: 1, setpoint: 23 }];

test.each<[what: string, rows: Row[], usable: string[], favourites?: string[]]>([
  ['free slots', part.acFavourites(HUB), []],
  [
    'a favourite without a name that runs by itself',
    part.acFavourites(HUB, {}, {}, { enabled: true, times, days: weekdays }),
    ['Favourite 3'],
  ],
  ['one that has no day to run', part.acFavourites(HUB, { enabled: true, times, days: 0 }), []],
  ['one that has no time', part.acFavourites(HUB, { enabled: true, times: {}, days: weekdays }), []],
  ['a named one without a schedule', part.deviceFavourites(HUB, { name: 'Dinner' }), ['Dinner']],
  ['a program with the short name of free slots', part.programs(HUB, {}, {}, {}, { name: 'Pr 4' }), []],
  ['a fan-coil favourite that sets nothing', part.vrfFavourites(HUB, { name: 'Gym' }), [], []],
  ['a local scene without members', part.localScenes(HUB, { name: 'Empty', members: [15, 9] }), []],
  [
    'a local scene, which hides what it runs',
    [
      ...part.acFavourites(HUB, { name: 'Cool', zoneSettings: keptZones }, { name: 'Night', zoneSettings: keptZones }),
      ...part.localScenes(HUB, { name: 'Bed Time', members: [1, 15, 15, 15, 15, 2, 15, 0] }),
      ...part.deviceFavourites(HUB, {}, {}, { name: 'Lights Out' }),
      ...part.splitFavourites(HUB, { name: 'Attic Off' }),
    ],
    ['Cool', 'Bed Time'],
    ['Cool', 'Night', 'Lights Out', 'Attic Off'],
  ],
])('%s', (_, rows, usable, favourites) => {
  const sorted = sortScenes(rows);
  expect(names(sorted.usable)).toEqual(usable);
  if (favourites) expect(names(sorted.favourites)).toEqual(favourites);
});

test.each([
  ['last', (rows: readonly Row[]) => rows],
  ['first', (rows: readonly Row[]) => rows.toReversed()],
])('a scene of the account that is listed %s hides all that it runs', (_, listed) => {
  const account = globalScene.write({ Type: 'SCENEGLOBAUX', name: 'Away' }, ['999999999', '33', '0', '0']);
  const members = [
    `${HUB}_scene_locaux_2_run|||[]`,
    `${HUB}_lumbrel_favs_0_run|||[]`,
    `${HUB}_halvio_schedules_1_run|||[]`, // of an older AC controller
    `${HUB}_lumbrel_lamps_0_power|||[]`,
  ];
  const rows = [
    ...part.deviceFavourites(HUB, { name: 'Dinner' }, {}, {}, { name: 'Leaving' }),
    ...part.localScenes(HUB, {}, {}, { name: 'Leaving', members: [15, 15, 15, 15, 15, 3] }),
    [...account.slice(0, 10), ...members],
  ];
  const { usable, members: parts } = sortScenes(listed(rows));
  expect(names(usable)).toEqual(['Away']);
  expect([...parts].sort()).toEqual([`${HUB}_13_2`, `${HUB}_2_1`, `${HUB}_6_0`, `${HUB}_6_3`]);
});

test('solar diverters that switch nothing are left out', () => {
  const { diverters } = sortScenes(
    part.solarDiverters(HUB, { name: 'Pool', loads: [15, 15, 15, 15, 15, 2] }, { name: 'None', loads: [9, 9, 9, 9] }),
  );
  expect(names(diverters)).toEqual(['Pool']);
});
