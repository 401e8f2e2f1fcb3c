import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { device, globalScene, type Row } from '../../../src/protocol';
import { familyOfScene } from '../../../src/scenes/families';
import { houseOf } from '../../../src/scenes/house';
import { getActivateSceneActionMap } from '../../../src/scenes/runScene';
import { givenBack, ownParts } from '../../../src/scenes/slots';
import * as part from '../../../src/simulator/households/parts';
import { fakeHome } from '../data/fakeHome';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => vi.restoreAllMocks());

/** Hubs are asked first. */
async function actionsOf(scene: Row) {
  const actions = getActivateSceneActionMap(scene);
  await vi.advanceTimersByTimeAsync(1000);
  return actions;
}

let count = 0;
/** What was read stays held: each test has a hub of its own. */
const newHub = () => `scenes${String(++count).padStart(3, '0')}`;
const only = (rows: readonly Row[]): Row => rows[0] ?? [];
const account = (values = {}) =>
  globalScene.write({ Type: 'SCENEGLOBAUX', name: 'Away', ...values }, ['999999999', '33', '4', '0']);

const SUNDAY = 1;
const times = part.span('7:05', '21:30');

test.each<[what: string, scene: Row, command: string]>([
  ['AC favourite', only(part.acFavourites('a', {})), 'setAirconScheduleTimeSettings a,2,0,2 7,5,21,30 1,0,0,0,0,0,0'],
  ['device favourite', only(part.deviceFavourites('a', {})), 'setDevsFavTimeSettings a,6,0,5 7,5,21,30 0,0,0,0,0,0,1'],
  [
    'program, which ends by itself',
    only(part.programs('a', {})),
    'setReticProgTimeSettings a,9,0,25 7,5 0,0,0,0,0,0,1',
  ],
  [
    'solar diverter',
    only(part.solarDiverters('a', {})),
    'setSolarDiverterScheduleTimeSettings a,11,0,125 7,5,21,30 0,0,0,0,0,0,1',
  ],
  [
    'scene of the account',
    account(),
    'setGlobalSceneScheduleTimeSettings X,999999999,4 SetGlobalSceneScheduleTimeSettings ["705","2130","1"]',
  ],
])('a %s runs on Sundays', (_, scene, command) => {
  expect(familyOfScene(scene)?.setSchedule(scene, times, SUNDAY).join()).toBe(command.replaceAll(' ', ','));
});

const keptLamp = {
  on: true,
  brightness: 40,
  colourTemp: 90,
  effect: 0,
  colourMode: false,
  effectSpeed: 2,
  member: true,
};
const white = { Brig: 40, colourTemp: 90, Fx: 0, Acce: 2, colourMode: false };

test.each<[what: string, device: Parameters<typeof part.device>[1], kept: object, target: unknown[] | undefined]>([
  ['a lamp that is off', { Type: 'CL5', ...white, On: false }, {}, [8, '=', '1']],
  ['a lamp one percent too bright', { Type: 'CL5', ...white, On: true, Brig: 41 }, {}, undefined],
  ['a lamp of another colour', { Type: 'CL5', ...white, On: true }, { colourMode: true, red: 9 }, [12, '=', 9]],
  ['a lamp without power', { Type: 'CL5', On: false, link: false }, {}, undefined],
  ['a plug, which has no brightness', { Type: 'CGPO', On: true, Brig: 0 }, {}, undefined],
  ['a blind, which never says that it is on', { Type: 'CACRB', Pos: 10 }, { colourTemp: 90 }, [24, '!=', '10']],
  [
    'a blind that is there, of a hub that counts from one',
    { Type: 'CACRB', Pos: 50 },
    { colourTemp: 0, red: 51 },
    undefined,
  ],
  ['a garage door, which no favourite moves', { Type: 'CGDO' }, {}, undefined],
])('what confirms a favourite: %s', async (_, values, kept, target) => {
  const uid = newHub();
  const device = only(part.device(uid, values));
  fakeHome(device);
  const scene = only(
    part.deviceFavourites(uid, { deviceSettings: [{ red: 0, green: 0, blue: 0, ...keptLamp, ...kept }] }),
  );
  const { Target, Actions } = await actionsOf(scene);
  expect(Target).toEqual(target && [device, ...target]);
  expect(Actions).toEqual([['activateDevsFav', uid, '3', '0', '5', '0']]);
});

test('zones beyond those of the system are no sign; a local scene shows what its members do', async () => {
  const uid = newHub();
  const [scene = []] = part.localScenes(uid, { name: 'Night', members: [0] });
  const zones = part.zone(uid, { Mode: 'Open' }, { Mode: 'Climate', setpoint: 22 }, { Mode: 'Open' });
  const settings = [{ mode: 1 }, { mode: 3, setpoint: 22 }, { mode: 2 }] as never;
  const favourite = only(part.acFavourites(uid, { name: 'Cool', zoneSettings: settings }));
  const system = (NoOfZones: number) => only(part.acSystem(uid, { NoOfZones }));
  const home = fakeHome(system(2), favourite, ...zones);
  expect((await actionsOf(scene)).Target).toBeUndefined();
  home.set(system(3));
  expect((await actionsOf(scene)).Target).toEqual([zones[2], 8, '=mode', 'Closed']);
});

test('a scene runs its parts first and then what it sets itself; each hub has to show something', async () => {
  const [one, two] = [newHub(), newHub()];
  const [lamp = [], lit = []] = part.device(one, { Type: 'CL5', On: true }, { Type: 'CL5', On: true });
  const [blind = []] = part.device(two, { Type: 'CACRB', Pos: 100 });
  const kept = [{ red: 0, green: 0, blue: 0, ...keptLamp, on: false }];
  const [night = []] = part.deviceFavourites(one, { name: 'Night', deviceSettings: kept });
  const [local = []] = part.localScenes(one, { name: 'Night', members: [15, 15, 15, 15, 15, 0] });
  const home = fakeHome(lamp, lit, blind, night, local);
  const record = [
    `${two}_lumbrel_blinds_0_openClose_%0|||["%0",["0"]]`,
    `${one}_lumbrel_lamps_1_power_%0|||["%0",["0"]]`,
    `${one}_scene_locaux_0_favActivate_%0|||["%0",["1"]]`,
  ];
  const { Target, Actions, isAllDone } = await actionsOf([...account().slice(0, 10), ...record]);
  expect(Target).toEqual([lamp, 8, '=', '0']);
  const ending = vi.fn();
  void isAllDone?.().then(ending);
  for (const row of [lamp, lit]) home.set(device.write({ On: false }, row));
  await vi.advanceTimersByTimeAsync(20_000);
  expect(ending).not.toHaveBeenCalled();
  home.set(device.write({ Pos: 99 }, blind)); // it leaves its place
  await vi.advanceTimersByTimeAsync(2000);
  expect(ending).toHaveBeenCalledWith(true);
  expect(Actions).toEqual([
    ['activateDevsFav', one, '3', '0', '5', '0'],
    ['manageScene', 'X', '999999999', '4', 'Run', '[]'],
  ]);
  // What only runs others needs no order of its own.
  const { Actions: alone } = await actionsOf([...account().slice(0, 10), ...record.slice(2)]);
  expect(alone).toEqual([['activateDevsFav', one, '3', '0', '5', '0']]);
});

test('a phone that has slept while a scene ran gives hubs their time to tell', async () => {
  const uid = newHub();
  const [lamp = []] = part.device(uid, { Type: 'CL5', On: true });
  const home = fakeHome(lamp);
  const record = [`${uid}_lumbrel_lamps_0_power_%0|||["%0",["0"]]`];
  const { isAllDone } = await actionsOf([...account().slice(0, 10), ...record]);
  const now = performance.now.bind(performance);
  vi.spyOn(performance, 'now').mockImplementation(() => now() + 180_000);
  const ending = vi.fn();
  void isAllDone?.().then(ending);
  await vi.advanceTimersByTimeAsync(2000);
  home.set(device.write({ On: false }, lamp));
  await vi.advanceTimersByTimeAsync(3000);
  expect(ending).toHaveBeenCalledWith(true);
});

test.each([
  ['what a hub tells late is still missing', false],
  ['what looks as it was to be may be an old row, until hubs have had their time', true],
])('%s', async (_, isSo) => {
  const uid = newHub();
  const [lamp = []] = part.device(uid, { Type: 'CL5', On: false });
  const home = fakeHome(lamp);
  const record = [`${uid}_lumbrel_lamps_0_power_%0|||["%0",["0"]]`];
  const { Target, isAllDone } = await actionsOf([...account().slice(0, 10), ...record]);
  expect(Target).toBeUndefined();
  const ending = vi.fn();
  void isAllDone?.().then(ending);
  await vi.advanceTimersByTimeAsync(2000);
  if (!isSo) home.set(device.write({ On: true }, lamp));
  expect(ending).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(isSo ? 3500 : 30_000);
  expect(ending).toHaveBeenCalledWith(isSo);
});

/** What is sent to delete the first of the rows. */
function commandsOf(...scenes: [Row, ...Row[]]) {
  const known = { scenes, house: houseOf([]) };
  return givenBack(ownParts(scenes[0], known), known).map(([name, , ...rest]) => [name, ...rest].join(' '));
}

test('deleting gives the slots back to the hub, but for those that something else runs', () => {
  const [dinner = [], free = []] = part.deviceFavourites('a', { name: 'Dinner' });
  expect(commandsOf(dinner)).toEqual(['renameDevsFav 6 0 5 Favourite 1', 'cleanPinned  a 6 0']);
  expect(commandsOf(free)).toEqual([]);
  const emptied = part.localScenes('a', { members: [9, 9, 9, 9, 9, 9, 9, 9] }); // as other hubs write it
  expect(commandsOf(only(emptied))).toEqual([]);

  const night = only(part.localScenes('a', { name: 'Night', enabled: true, members: [15, 15, 15, 15, 15, 0] }));
  const fifteens = Array(10).fill('15').join(' ');
  const gone = [
    'toggleSceneLocalSchedule 13 0 0 0',
    `setSceneLocalSettings 13 0 0 ${fifteens}`,
    'renameSceneLocal 13 0 0 Scene 1',
    'cleanPinned  a 13 0',
  ];
  expect(commandsOf(night, dinner)).toEqual(gone); // a favourite with a name of its own stays
  const nightLights = dinner.with(7, 'Night');
  expect(commandsOf(night, nightLights)).toEqual([...gone, 'renameDevsFav 6 0 5 Favourite 1', 'cleanPinned  a 6 0']);
  const diverter = only(part.solarDiverters('a', { name: 'Pool', loads: [15, 15, 15, 15, 15, 0] }));
  expect(commandsOf(night, nightLights, diverter)).toEqual(gone);
  expect(commandsOf(diverter, dinner)).toEqual([
    `setSolarDiverterLoadSettings 11 0 125 ${fifteens}`,
    'renameSolarDiverter 11 0 125 Diverter 1',
  ]);
});
