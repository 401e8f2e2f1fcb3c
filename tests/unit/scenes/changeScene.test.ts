/*
 * Checks what the scene functions send and which change in a row they wait for. A scene row built
 * with `part` goes in, and the returned `Target` and `Actions` are compared with literal values.
 * Where other rows matter, a `fakeHome` has to be filled first, and its `commands` show what a
 * rename or a delete sent. Timers are faked before each test, so a change that waits between its
 * steps must be run through `finished`.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { globalScene, type Row } from '../../../src/protocol';
import {
  deleteSceneFn,
  getActivateSceneActionMapFn,
  getScheduleSceneActionMapFn,
  getScheduleSettingActionMapFn,
  renameSceneFn,
} from '../../../src/scenes/changeScene';
import * as part from '../../../src/simulator/households/parts';
import { fakeHome } from '../data/fakeHome';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => vi.restoreAllMocks());

/**
 * Raised by each `newHub` call, so the ids run `scenes001`, `scenes002` and so on; the padding
 * keeps them nine characters long up to 999.
 */
let count = 0;
/** What was read stays held: each test has a hub of its own. */
const newHub = () => `scenes${String(++count).padStart(3, '0')}`;
/**
 * An empty list gives an empty row, which spares the callers a check for undefined.
 */
const only = (rows: readonly Row[]): Row => rows[0] ?? [];
/** Waits as long as the steps of a change take. */
const finished = async <T>(change: Promise<T>) => {
  // The change is already running when it arrives here as a promise. Moving the fake clock on lets
  // its waits end; without this step, awaiting it would hang on a timer that nobody fires.
  await vi.advanceTimersByTimeAsync(60_000);
  return change;
};

const account = (values = {}) =>
  globalScene.write({ Type: 'SCENEGLOBAUX', name: 'Away', ...values }, ['999999999', '33', '4', '0']);

/**
 * Bit 0 of the day mask. The AC command has this flag as the first of its seven, the other hub
 * commands below as the last; the account and the targets carry the mask as the number 1.
 */
const SUNDAY = 1;
const times = part.span('7:05', '21:30');

// After the row itself, a target lists a position, a comparison and the awaited value. A program
// sends its start alone (`7,5`), and its target has `31|63` where the others have the stop time.
test.each<[what: string, scene: Row, command: string, target: unknown[]]>([
  [
    'AC favourite',
    only(part.acFavourites('a', {})),
    'setAirconScheduleTimeSettings a,2,0,2 7,5,21,30 1,0,0,0,0,0,0',
    [9, '=hmd', '7|5|21|30,1'],
  ],
  [
    'device favourite',
    only(part.deviceFavourites('a', {})),
    'setDevsFavTimeSettings a,6,0,5 7,5,21,30 0,0,0,0,0,0,1',
    [9, '=hmd', '7|5|21|30,1'],
  ],
  [
    'program, which ends by itself',
    only(part.programs('a', {})),
    'setReticProgTimeSettings a,9,0,25 7,5 0,0,0,0,0,0,1',
    [9, '=hmd', '7|5|31|63,1'],
  ],
  [
    'solar diverter',
    only(part.solarDiverters('a', {})),
    'setSolarDiverterScheduleTimeSettings a,11,0,125 7,5,21,30 0,0,0,0,0,0,1',
    [15, '=hmd', '7|5|21|30,1'],
  ],
  [
    'scene of the account',
    account(),
    'setGlobalSceneScheduleTimeSettings X,999999999,4 SetGlobalSceneScheduleTimeSettings ["705","2130","1"]',
    [9, '=globsched.hmd', '7|5|21|30,1'],
  ],
])('a %s runs on Sundays', async (_, scene, command, target) => {
  const { Target, Actions = [] } = await getScheduleSettingActionMapFn(scene, times, SUNDAY);
  // `join` also flattens nested arrays, so this pins the order of the values, not whether
  // `7,5,21,30` is one argument or four.
  expect(Actions[0]?.join()).toBe(command.replaceAll(' ', ','));
  expect(Target).toEqual([scene, ...target]);
});

test('a schedule is switched off and on', async () => {
  const favourite = only(part.acFavourites('a', { enabled: true }));
  // States 1 and 2 both count as switched on and lead to 0; state 0 leads to 1. `with` copies the
  // row, so each round starts from the same favourite.
  for (const [state, next] of [
    ['1', '0'],
    ['2', '0'],
    ['0', '1'],
  ] as const) {
    const { Actions } = await getScheduleSceneActionMapFn(favourite.with(8, state));
    expect(Actions).toEqual([['toggleAirconSchedule', 'a', '2', '0', '2', next]]);
  }
  const away = account({ schedule: { enabled: false, times, days: 62 } });
  expect(await getScheduleSceneActionMapFn(away)).toEqual({
    Target: [away, 9, '=globsched.en', '1'],
    Actions: [['toggleGlobalSceneSchedule', 'X', '999999999', '4', 'ToggleGlobalSceneSchedule', '["1"]']],
  });
});

const lamp = { on: true, brightness: 40, colourTemp: 90, effect: 0, colourMode: false, effectSpeed: 2, member: true };
/**
 * The same values as in `lamp`, under the field names of a device row, so a case differs from the
 * favourite just by what it adds.
 */
const white = { Brig: 40, colourTemp: 90, Fx: 0, Acce: 2, colourMode: false };

// An undefined target means that there is nothing to wait for: 41 percent passes for 40, and a
// blind is compared with a tolerance of 1.
test.each<[what: string, device: Parameters<typeof part.device>[1], kept: object, target: unknown[] | undefined]>([
  ['a lamp that is off', { Type: 'CL5', ...white, On: false }, {}, [8, '=', '1']],
  ['a lamp one percent too bright', { Type: 'CL5', ...white, On: true, Brig: 41 }, {}, undefined],
  ['a lamp of another colour', { Type: 'CL5', ...white, On: true }, { colourMode: true, red: 9 }, [12, '=', 9]],
  ['a lamp without power', { Type: 'CL5', On: false, link: false }, {}, undefined],
  ['a plug, which has no brightness', { Type: 'CGPO', On: true, Brig: 0 }, {}, undefined],
  ['a blind, which never says that it is on', { Type: 'CACRB', Pos: 10 }, { colourTemp: 90 }, [24, '=±1', 90]],
  ['a garage door, which no favourite moves', { Type: 'CGDO' }, {}, undefined],
])('what confirms a favourite: %s', async (_, values, kept, target) => {
  const uid = newHub();
  const device = only(part.device(uid, values));
  fakeHome(device);
  // The spread order matters: zeros for the colour first, then the lamp, then what the case
  // overrides.
  const scene = only(part.deviceFavourites(uid, { deviceSettings: [{ red: 0, green: 0, blue: 0, ...lamp, ...kept }] }));
  const { Target, Actions } = await getActivateSceneActionMapFn(scene);
  expect(Target).toEqual(target && [device, ...target]);
  // The command is the same in each case, even where no target can confirm it.
  expect(Actions).toEqual([['activateDevsFav', uid, '3', '0', '5', '0']]);
});

// The first two zones already match the favourite; the third is open but should be closed. With
// `NoOfZones` 2 it is ignored and no target is left, with 3 it becomes the target.
test('zones beyond those of the system are no sign; a local scene shows what its members do', async () => {
  const uid = newHub();
  const [scene = []] = part.localScenes(uid, { name: 'Night', members: [0] });
  const zones = part.zone(uid, { Mode: 'Open' }, { Mode: 'Climate', setpoint: 22 }, { Mode: 'Open' });
  const settings = [{ mode: 1 }, { mode: 3, setpoint: 22 }, { mode: 2 }] as never;
  const favourite = only(part.acFavourites(uid, { name: 'Cool', zoneSettings: settings }));
  const system = (NoOfZones: number) => only(part.acSystem(uid, { NoOfZones }));
  const home = fakeHome(system(2), favourite, ...zones);
  expect((await getActivateSceneActionMapFn(scene)).Target).toBeUndefined();
  home.set(system(3));
  expect((await getActivateSceneActionMapFn(scene)).Target).toEqual([zones[2], 8, '=', 'Closed']);
});

// Names are trimmed before they are compared, so ` Lawn ` is no change. The comma is dropped and
// the rest cut to 15 characters, which takes the last letter of `garden`.
test('a scene gets a new name only when it is another one', async () => {
  const uid = newHub();
  const scene = only(part.programs(uid, { name: 'Lawn' }));
  const home = fakeHome(scene);
  expect(await finished(renameSceneFn(scene, ' Lawn '))).toEqual({});
  expect(home.commands).toEqual([]);
  expect(await finished(renameSceneFn(scene, 'Lawn, back garden'))).toEqual({
    Target: [scene, 7, '=', 'Lawn back garde'],
  });
  expect(home.commands).toEqual([['renameReticProg', uid, '9', '0', '25', 'Lawn back garde']]);
});

const commandsOf = async (scene: Row, ...others: Row[]) => {
  const home = fakeHome(scene, ...others);
  await finished(deleteSceneFn(scene));
  // Drops the `localServices` calls and each command's second entry. An empty argument remains
  // visible as a double space.
  return home.commands
    .filter(([name]) => name !== 'localServices')
    .map(([name, , ...rest]) => [name, ...rest].join(' '));
};

test('deleting gives the slots back to the hub', async () => {
  const uid = newHub();
  const favourite = only(part.deviceFavourites(uid, { name: 'Dinner' }));
  // Slot 0 gets back its numbered name, `Favourite 1`; a favourite without a name of its own needs
  // no rename.
  expect(await commandsOf(favourite)).toEqual(['renameDevsFav 6 0 5 Favourite 1', `cleanPinned  ${uid} 6 0`]);
  expect(await commandsOf(only(part.deviceFavourites(uid, {})))).toEqual([`cleanPinned  ${uid} 6 0`]);

  // The sixth member is the favourite in slot 0, which is cleared along with the scene. The
  // commands are sorted because their order isn't part of the check.
  const scene = only(part.localScenes(uid, { name: 'Night', enabled: true, members: [15, 15, 15, 15, 15, 0] }));
  const fifteens = Array(10).fill('15').join(' ');
  expect((await commandsOf(scene, favourite)).toSorted()).toEqual([
    `cleanPinned  ${uid} 13 0`,
    `cleanPinned  ${uid} 6 0`,
    'renameDevsFav 6 0 5 Favourite 1',
    'renameSceneLocal 13 0 0 Scene 1',
    `setSceneLocalSettings 13 0 0 ${fifteens}`,
    'toggleSceneLocalSchedule 13 0 0 0',
  ]);

  // A diverter holds the same favourite as a load, yet deleting it leaves the favourite alone.
  const diverter = only(part.solarDiverters(uid, { name: 'Pool', loads: [15, 15, 15, 15, 15, 0] }));
  expect(await commandsOf(diverter, favourite)).toEqual([
    `setSolarDiverterLoadSettings 11 0 125 ${fifteens}`,
    'renameSolarDiverter 11 0 125 Diverter 1',
  ]);
});
