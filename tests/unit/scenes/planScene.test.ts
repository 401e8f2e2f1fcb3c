/*
 * Runs scene drafts through `planScene`, carries out the planned commands on a simulated household
 * and reads the stored rows back. The shared `home` is replaced before each test, and `known`
 * takes the snapshot of scenes and house that planning and reading work on, so it has to be called
 * again after commands were sent. `carryOut` keeps the order that a plan needs: hubs, account,
 * then `finish` with the resulting row. The tests then look at what surrounds a save: other scenes
 * that share favourites, full or half-written slots, deletion, and the coding of single
 * favourites.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { library } from '../../../src/native';
import {
  acSystem,
  type Call,
  component,
  device,
  keyOf,
  program,
  type Row,
  splitFavourite,
  splitSystem,
  splitUnit,
  zone,
} from '../../../src/protocol';
import { familyOfScene, looksFree } from '../../../src/scenes/families';
import { favourites } from '../../../src/scenes/favourites';
import { airFavourite } from '../../../src/scenes/favourites/air';
import { houseOf, type Settings } from '../../../src/scenes/house';
import { partsOf } from '../../../src/scenes/parts';
import { type Plan, planScene, problemOf, type SceneDraft } from '../../../src/scenes/planScene';
import { type Known, readScene, sceneAt } from '../../../src/scenes/readScene';
import { onlyChosen, readScenes } from '../../../src/scenes/sceneStore';
import { givenBack, isFreeSlot, ownParts } from '../../../src/scenes/slots';
import { sortScenes } from '../../../src/scenes/sortScenes';
import { startingAir } from '../../../src/scenes/startingAir';
import { households } from '../../../src/simulator/households';
import * as part from '../../../src/simulator/households/parts';
import { SimulatedHome } from '../../../src/simulator/simulatedHome';

/**
 * The helpers below look at this variable when they are called. After `moveIn`, rows and snapshots
 * taken earlier describe the former household.
 */
let home: SimulatedHome;

const moveIn = () => {
  home = new SimulatedHome(households.family());
};

beforeEach(() => {
  vi.useFakeTimers();
  moveIn();
});
afterEach(() => {
  vi.useRealTimers();
  localStorage.clear();
});

const known = (): Known => ({
  scenes: onlyChosen(home.query(['Scenes', '91'])),
  house: houseOf(home.query(['CategoryDevices', '91', 'globaldevices'])),
});
/**
 * Gives an empty row when no scene has the name, which is also how a test sees that a scene is
 * gone.
 */
const sceneNamed = (name: string): Row => known().scenes.find((row) => component.read(row).name === name) ?? [];
/**
 * Looks up a device by its name, entry 7 of the row, and gives its key: hub, group and index, as
 * in `a1b2c3d4e_30_0`.
 */
const keyNamed = (name: string) => keyOf([...known().house.values()].find((row) => row[7] === name) ?? []);

const never = { enabled: false, times: {}, days: 0 };
/**
 * `more` is spread last, so a test can replace any part of the draft, such as its schedule or
 * place.
 */
const draftOf = (name: string, settings: Settings, more: Partial<SceneDraft> = {}): SceneDraft => ({
  name,
  settings,
  others: [],
  schedule: never,
  place: '',
  ...more,
});

/**
 * Compares each command together with its answer, so that a failure shows which command the home
 * refused.
 */
const send = (commands: readonly Call[]) => {
  for (const command of commands)
    expect([command, home.execute([...command])]).toEqual([command, expect.stringMatching(/OK/)]);
  return commands.length;
};

/** Carries out the plan, and gives the scene's row. */
function carryOut({ hubs, account, scene, finish }: Plan): Row {
  // A new scene of the account has no key until the account has stored it. The keys from before
  // are kept so that the row which has appeared since can be recognised.
  const before = new Set(known().scenes.map(keyOf));
  send([...hubs.flat(), ...account]);
  const place = scene ?? known().scenes.find((row) => !before.has(keyOf(row))) ?? [];
  // `finish` needs the row of the scene and therefore comes last. The row is looked up again
  // afterwards, since these commands may have changed it.
  send(finish(place));
  return known().scenes.find((row) => keyOf(row) === keyOf(place)) ?? [];
}

/** Planned once more, nothing is left to send. */
function save(draft: SceneDraft, before?: Row): Row {
  const plan = planScene(draft, before, known());
  const row = carryOut(plan);
  // The first plan is passed on as the fourth argument, which tells the second one what was
  // claimed. An empty result here shows that saving an unchanged scene again causes no traffic.
  const { hubs, account, finish } = planScene(draft, row, known(), plan);
  expect([...hubs.flat(), ...account, ...finish(row), ...plan.leave(row, known())]).toEqual([]);
  return row;
}

/**
 * Sets all zones of the ducted system. Alone, these settings fit a favourite of group 2; with
 * settings for `Ducted Air` itself, the scenes below end up in group 33.
 */
const zonesSet = {
  Living: { mode: 3, setpoint: 21 },
  Kitchen: { mode: 2 },
  'Main Bedroom': { mode: 1 },
  "Nora's Room": { mode: 2 },
  "Theo's Room": { mode: 2 },
  Study: { mode: 2 },
};

// An empty object is a member that was chosen but not yet set. An entry in `others` counts as
// content, even when there are no settings.
test.each<[what: string, settings: Settings, others: string[], problem: string | undefined]>([
  ['nothing', {}, [], 'Please choose at least one device'],
  ['only one of two members is set', { lamp: { on: true }, fan: {} }, [], 'Please set what each device does'],
  ['all members are set', { lamp: { on: true }, fan: { on: false } }, [], undefined],
  ['only what nobody here can read', {}, ['?'], undefined],
])('what keeps a scene from being saved: %s', (_, settings, others, problem) => {
  expect(problemOf(draftOf('Movie', settings, { others }))).toBe(problem && `warning|${problem}`);
});

// The second column is the group in which the scene must be stored. Lights alone fit a favourite
// of group 6, lights and the garden on one hub need a scene of group 13, and two hubs need the
// account, group 33. A sleep timer also moves a split unit from group 29 to the account.
test.each<[what: string, group: string, settings: Record<string, Settings[string]>]>([
  ['lights', '6', { 'Living Lamp': { on: true, brightness: 40, colourTemp: 90 }, 'Reading Corner': { on: false } }],
  [
    'a colour and an effect',
    '6',
    { 'TV Backlight': { on: true, brightness: 80, colour: [1, 2, 3], effect: 4, effectSpeed: 1 } },
  ],
  ['a closed blind and a plug', '6', { 'Living Blinds': { position: 0 }, 'Coffee Machine': { on: true } }],
  ['a half-open blind', '6', { 'Bedroom Blind': { position: 50 } }],
  ['all zones', '2', zonesSet],
  ['the air of the whole house', '33', { 'Ducted Air': { on: true, mode: 1, fan: 4, setpoint: 22.5 }, ...zonesSet }],
  ['a fan speed that favourites have no code for', '33', { 'Ducted Air': { on: true, fan: 7 }, ...zonesSet }],
  [
    'the air of some rooms',
    '33',
    {
      'Ducted Air': { on: true, mode: 1, fan: 4, setpoint: 22.5 },
      Living: { mode: 3, setpoint: 21 },
      Kitchen: { mode: 2 },
    },
  ],
  ['the garden', '9', { 'Front Lawn': { minutes: 12 }, Pots: { minutes: 3 } }],
  [
    'split units',
    '29',
    { Sunroom: { on: true, mode: 1, fan: 3, setpoint: 22, swing: 1 }, 'Games Room': { on: false } },
  ],
  ['lights and the garden', '13', { 'Living Lamp': { on: false }, 'Front Lawn': { minutes: 5 } }],
  ['an air conditioner that is switched off', '33', { 'Ducted Air': { on: false } }],
  ['a sleep timer', '33', { Sunroom: { on: true, mode: 1, fan: 3, setpoint: 22, swing: 1, sleep: 60 } }],
  ['two hubs', '33', { 'Living Lamp': { on: false }, 'Flat Lights': { on: true, brightness: 30 } }],
  ['fan-coil units', '33', { 'Pool House Air': { on: false }, Gym: { on: true, mode: 1, fan: 3, setpoint: 20 } }],
])('%s are read back as they were written', (_, group, named) => {
  const settings = Object.fromEntries(Object.entries(named).map(([name, each]) => [keyNamed(name), each]));
  const scene = save(draftOf('Test', settings));
  expect(scene[1]).toBe(group);
  expect(readScene(scene, known())).toEqual({ settings, others: [] });
  // Saved again there is nothing to send, and deleted nothing of it remains.
  const again = planScene(draftOf('Test', settings), scene, known());
  // Unlike in `save`, no earlier plan is passed, so the stored rows alone must show that nothing
  // has changed.
  expect([...again.hubs.flat(), ...again.account, ...again.finish(scene)]).toEqual([]);
  // Must be collected before anything is given back, while the scene still refers to its parts.
  // The second `givenBack` gets the same rows with a new snapshot and finds nothing left to do.
  const own = ownParts(scene, known());
  send(givenBack(own, known()));
  expect(givenBack(own, known())).toEqual([]);
  expect(known().scenes.filter((row) => component.read(row).name === 'Test')).toEqual([]);
});

const lamp = { on: true, brightness: 35, colourTemp: 60 };
/**
 * These are functions because `keyNamed` needs a `home`, and `test.each` takes the names of the
 * edits before there is one. An edit may leave a scene as it was: without a setpoint, another
 * temperature changes nothing.
 */
const edits: Readonly<Record<string, (settings: Settings) => Settings>> = {
  'another lamp': (settings) => ({ ...settings, [keyNamed('Bedside Kim')]: lamp }),
  'the garden too': (settings) => ({ ...settings, [keyNamed('Front Lawn')]: { minutes: 7 } }),
  'another hub too': (settings) => ({ ...settings, [keyNamed('Warm Blanket')]: { on: true } }),
  'another temperature': (settings) =>
    Object.fromEntries(
      Object.entries(settings).map(([key, each]) => [key, each.setpoint ? { ...each, setpoint: 25 } : each]),
    ),
  'only its first device': (settings) => Object.fromEntries(Object.entries(settings).slice(0, 1)),
  'something else altogether': () => ({ [keyNamed('Pots')]: { minutes: 2 } }),
};

/** What every other scene is, and what it does, unless it runs the edited one. */
const others = (own: readonly string[]) =>
  known()
    .scenes.filter((row) => !looksFree(row) && !own.includes(keyOf(row)))
    .map((row) => ({ row, does: partsOf(row).some((part) => own.includes(keyOf(part))) || readScene(row, known()) }));

/**
 * Scenes of the family household. The tests call `moveIn` for each of them, so that the changes to
 * one don't reach the next.
 */
const scenes = [
  ...['Good Night', 'School Morning', 'Movie Night', 'Evening Lights', 'Lights Out', 'Lawns', 'Sunroom Cool'],
  ...['Leaving Home', 'Bed Time', 'All Off', 'Pool Party', 'Workout', 'Warm Evening'],
];

test.each(Object.keys(edits))('all other scenes stay as they are when one gets %s', (edit) => {
  for (const name of scenes) {
    moveIn();
    const scene = sceneNamed(name);
    // Keys are kept rather than rows, since the rows will have changed by the time they are
    // compared.
    const own = ownParts(scene, known()).map(keyOf);
    const before = others(own);
    const { settings, others: further } = readScene(scene, known());
    // Only favourites know how the air of fan-coil units swings.
    if (name === 'Workout') for (const each of Object.values(settings)) delete each.swing;
    const next = edits[edit]?.(settings) ?? {};
    const schedule = familyOfScene(scene)?.schedule(scene) ?? never;
    const place = component.read(scene).roomId;
    const saved = save(draftOf(name, next, { others: further, schedule, place }), scene);
    expect([name, readScene(saved, known()).settings]).toEqual([name, next]);
    // Compares whether the schedule is on and its days; the times aren't part of this check.
    expect(familyOfScene(saved)?.schedule(saved)).toMatchObject({ enabled: schedule.enabled, days: schedule.days });
    expect(component.read(saved).roomId).toBe(place);
    // The saved scene may lie in other slots than before, so the old and the new keys are both
    // left out. A slot taken from another scene would still be in `before` and missing here, which
    // fails the test.
    expect(others([...own, ...ownParts(saved, known()).map(keyOf)])).toEqual(before);
  }
});

test('all other scenes stay as they are when one is deleted', () => {
  for (const name of scenes) {
    moveIn();
    const own = ownParts(sceneNamed(name), known()).map(keyOf);
    const before = others(own);
    // Deleting gives back the scene and the parts that belong to it alone. A favourite that
    // another scene runs must survive, or that scene would do something else afterwards.
    send(givenBack(ownParts(sceneNamed(name), known()), known()));
    expect(others(own)).toEqual(before);
  }
});

test('wherever a save breaks off, other scenes stay as they are, and the next attempt ends it', () => {
  const settings = {
    [keyNamed('Bedside Kim')]: lamp,
    [keyNamed('Pots')]: { minutes: 4 },
    [keyNamed('Flat Lights')]: { on: true, brightness: 30 },
    [keyNamed('Warm Blanket')]: { on: true },
  };
  const draft = draftOf('Guests', settings);
  const before = others([]);
  // `claimed` holds the keys of the slots that the plan takes, including those it has not written
  // yet.
  const { hubs, account, claimed } = planScene(draft, undefined, known());
  const commands = [...hubs.flat(), ...account];
  // Sends the first 0, 1, 2 and so on up to all but the last command, each time to a new
  // household. `commands` and `before` stay valid because `moveIn` builds the same household
  // again.
  for (const [sent] of commands.entries()) {
    moveIn();
    send(commands.slice(0, sent));
    expect(others(claimed)).toEqual(before);
    // Nobody may ever complete it: what it has got is in sight, or free.
    const { usable, members } = sortScenes(known().scenes);
    // A slot is in sight when it is a usable scene or a member of one. The claimed slots that are
    // neither must still pass for free, or they would be lost to the user.
    const seen = [...usable.map(keyOf), ...members];
    const places = known().scenes.filter((row) => claimed.includes(keyOf(row)) && !seen.includes(keyOf(row)));
    expect(places.filter((row) => !isFreeSlot(row, known()))).toEqual([]);
    // The next attempt gets the same draft and the claimed keys, so that it can go on with slots
    // that are already half written.
    const saved = carryOut(planScene(draft, undefined, known(), { claimed }));
    expect(readScene(saved, known()).settings).toEqual(settings);
    expect(others([keyOf(saved), ...claimed])).toEqual(before);
  }
});

test('what finds no free slot is named or goes to the account; a slot without a name that does something is not free', () => {
  for (const row of home.query(['Scenes', '91'])) {
    // Occupies the programs, and the device favourites on the hub of `Dinner`, without touching
    // their names. A schedule or a runtime must be enough to keep such a slot from being taken.
    if (row[1] === '9' || (row[1] === '6' && row[0] === component.read(sceneNamed('Dinner')).uid)) {
      home.rows.patch(
        row,
        row[1] === '9'
          ? { runtimes: '0|5', enabled: '1', times: '7|0|31|63', days: '1' }
          : { enabled: '1', times: '7|0|31|63', days: '1' },
      );
    }
  }
  const [bench, pots] = [keyNamed('Kitchen Bench'), keyNamed('Pots')];
  const plan = planScene(draftOf('Full', { [bench]: lamp, [pots]: { minutes: 4 } }), undefined, known());
  // Watering finds no program and stays homeless, while the lamp can go to the account in a single
  // command. With `isLocalOnly` that way is closed too, and the lamp becomes homeless as well.
  expect(plan.homeless).toEqual([pots]);
  expect(plan.hubs.flat()).toEqual([]);
  expect(plan.account).toHaveLength(1);
  const alone = planScene(draftOf('Full', { [bench]: lamp }), undefined, known(), { isLocalOnly: true });
  expect(alone).toMatchObject({ account: [], homeless: [bench], scene: undefined });
});

// Where the hub has places for scenes, one of them can hold the favourites together. On the other
// hub the lamp and the zones each find a slot but nothing joins them, so `isDivided` is true
// unless the account may be used.
test.each([
  ['a hub that has places for scenes', ['Kitchen Bench', 'Pots'], false],
  ['a hub without any', ['Flat Lights', 'Flat Living', 'Flat Bedroom'], true],
])('without an account %s holds lights and other things together, or nobody does', (_hub, names, isDivided) => {
  // The name decides the settings: minutes for `Pots`, `lamp` for the two lights, and a mode with
  // a setpoint for the remaining names, which are zones.
  const settings = (name: string) =>
    name === 'Pots' ? { minutes: 4 } : /Lights|Bench/.test(name) ? lamp : { mode: 3, setpoint: 22 };
  const draft = draftOf('All', Object.fromEntries(names.map((name) => [keyNamed(name), settings(name)])));
  expect(planScene(draft, undefined, known(), { isLocalOnly: true })).toMatchObject({ homeless: [], isDivided });
  expect(planScene(draft, undefined, known())).toMatchObject({ homeless: [], isDivided: false });
});

test('places that were given back with all that they did are taken when there is no empty one', () => {
  // `slice(1)` and the leading gap skip two rows, so `warm` is the third favourite and `cool` the
  // fourth.
  const [, warm = [], cool = []] = home.query(['AirconSchedules', 'a1b2c3d4e']).slice(1);
  // Gives each favourite a mode, so that none of them is empty any more. `warm` also gets a
  // setpoint and must be passed over, which leaves `cool` for the new scene.
  for (const row of home.query(['AirconSchedules', 'a1b2c3d4e'])) home.rows.patch(row, { modeCode: '2' });
  home.rows.patch(warm, { setpoint: '2200' }); // no command takes it away
  const settings = Object.fromEntries(Object.entries(zonesSet).map(([name, each]) => [keyNamed(name), each]));
  const scene = save(draftOf('Rooms', settings));
  expect(keyOf(scene)).toBe(keyOf(cool));
  expect(readScene(scene, known()).settings).toEqual(settings);
  send(givenBack([scene], known()));
  expect(sceneNamed('Rooms')).toEqual([]);
});

test('what a favourite holds in a code that nobody can send stays, whatever else is changed', () => {
  // `zoneSettings.9` is the tenth zone, and its `2:0` has to return unchanged in the list below.
  // The wanted change is the sixth entry, `1:2300`, for `Study`. No fan command may appear, as
  // code 99 can't be sent.
  home.rows.patch(sceneNamed('Good Night'), { fanCode: '99', 'zoneSettings.9': '2:0' });
  const scene = sceneNamed('Good Night');
  const settings = { ...readScene(scene, known()).settings, [keyNamed('Study')]: { mode: 1 } };
  const { hubs, account } = planScene(draftOf('Good Night', settings), scene, known());
  const zones = '2:2300|2:2300|3:2150|3:2250|3:2250|1:2300|4:2300|2:2300|2:2300|2:0|2:2300|2:2300|2:2300|2:2300';
  expect([...hubs.flat(), ...account].map((call) => [call[0], call[5]])).toEqual([
    ['setAirconScheduleZoneSettings', zones],
  ]);
});

// The last column is what `startingAir` gives for `Ducted Air`: true where the settings now have
// to switch it on themselves, undefined where it adds nothing.
test.each<[name: string, what: string, zone: string, settings: Settings[string] | undefined, on: true | undefined]>([
  ['School Morning', 'another mode for a zone', 'Living', { mode: 1 }, undefined],
  ['School Morning', 'one zone less', 'Study', undefined, true],
  ['Bed Time', 'other zones than the favourite that it shares', 'Living', { mode: 1 }, true],
])('%s, with %s, still starts the air', (name, _, zoneName, changed, on) => {
  // Takes the zone out of the settings, so that it can be left out or put back with another value.
  // Within this test `others` is an object and hides the function of that name.
  const { [keyNamed(zoneName)]: __, ...others } = readScene(sceneNamed(name), known()).settings;
  const settings = changed ? { ...others, [keyNamed(zoneName)]: changed } : others;
  expect(startingAir(settings, sceneNamed(name), known())[keyNamed('Ducted Air')]?.on).toBe(on);
});

test('a scene starts the air also where a favourite only sets its mode and its zones', () => {
  const [air, living, bedroom] = ['Flat Air', 'Flat Living', 'Flat Bedroom'].map(keyNamed);
  const settings = {
    [air ?? '']: { on: true, mode: 1, setpoint: 19 },
    [living ?? '']: { mode: 1 },
    [bedroom ?? '']: { mode: 2 },
  };
  const scene = save(draftOf('Cool Flat', settings));
  // Runs the parts first and the scene itself last. Two runs mean that there is one part, and
  // together they must leave the system on, in `Cool` and at 19.
  const runs = [...partsOf(scene), scene].map((row) => familyOfScene(row)?.run(row) ?? []);
  expect(runs).toHaveLength(2);
  send(runs);
  expect(acSystem.read(known().house.get(air ?? ''))).toMatchObject({ power: true, mode: 'Cool', setpoint: 19 });
});

test('of a record in words of its own the account takes a new name; what it does stays, and counts as stored', () => {
  const settings = { [keyNamed('Ducted Air')]: { on: false }, [keyNamed('Flat Air')]: { on: false } };
  save(draftOf('Dark', settings));
  const before = sceneNamed('Dark');
  // From entry 10 on, the text after the first `|||` is replaced by wording that the planner
  // doesn't write itself.
  const scene = before.map((text, place) => (place < 10 ? text : text.replace(/\|\|\|.*/, '|||%0||0')));
  // The row is exchanged by identity, so `before` must be the very array that `known` returns
  // again; an equal copy would leave the old row in place.
  const told = { ...known(), scenes: known().scenes.map((row) => (row === before ? scene : row)) };
  const { others } = readScene(scene, told);
  const plan = (name: string, more: Settings, further = others) =>
    planScene(draftOf(name, more, { others: further }), scene, told);

  // Three outcomes: the same name and settings send nothing, another name sends a `Rename` alone,
  // and other settings send nothing either but set `isSealed`, which tells that the change can't
  // be stored.
  expect(plan('Dark', settings, [])).toMatchObject({ account: [], isSealed: false });
  expect(plan('Darker', {}).account.map((call) => call.slice(4))).toEqual([['Rename', '[Darker]']]);
  expect(plan('Dark', { [keyNamed('Pots')]: { minutes: 2 } })).toMatchObject({ account: [], isSealed: true });
});

// 91 is the site and 9103 a room in it, which decides between `manageSite` and `manageRoom`. The
// old place is left before the new one is taken; an empty place and `0` both mean that there is
// none.
test.each([
  { from: '9103', to: '91', commands: ['manageRoom RemovePinScene 9103', 'manageSite AddPinScene 91'] },
  { from: '91', to: '9103', commands: ['manageSite RemovePinScene 91', 'manageRoom AddPinScene 9103'] },
  { from: '', to: '91', commands: ['manageSite AddPinScene 91'] },
  { from: '9103', to: '0', commands: ['manageRoom RemovePinScene 9103'] },
  { from: '91', to: '91', commands: [] },
])('the button of a scene moves from "$from" to "$to"', ({ from, to, commands }) => {
  // Changes the place in a copy of the row; the household itself isn't told, so the moves depend
  // on this row alone.
  const scene = component.write({ roomId: from }, sceneNamed('Dinner'));
  const { settings } = readScene(scene, known());
  const moves = planScene(draftOf('Dinner', settings, { place: to }), scene, known()).finish(scene);
  const pins = moves.filter(([name = '']) => name.startsWith('manage'));
  expect(pins.map(([name, , , operation, place]) => `${name} ${operation} ${place}`)).toEqual(commands);
});

// The last column starts with the setpoint in hundredths and the fan speed. It was `2400:50:0`
// before, so 26 degrees in mode 5 gives `2600:50:0`, and 80 percent in mode 1 gives `2400:80:0`.
// Mode 7 changes neither.
test.each<[what: string, settings: Settings[string], mode: string, kept: string]>([
  ['Auto takes the setpoint', { on: true, mode: 5, setpoint: 26, fanPercent: 80 }, '5', '2600:50:0'],
  ['Cool takes the fan speed', { on: true, mode: 1, setpoint: 26, fanPercent: 80 }, '1', '2400:80:0'],
  ['Pump takes neither', { on: true, mode: 7, setpoint: 26, fanPercent: 80 }, '7', '2400:50:0'],
])('a favourite of an evaporative cooler: %s', (_, settings, mode, kept) => {
  const house = houseOf(home.query(['CategoryDevices', '92', 'globaldevices']));
  const arrival = () => home.query(['AirconSchedules', 'd94b6e2a7'])[0] ?? [];
  const before = arrival();
  // Writing back just what was read must not send anything; otherwise the changes below couldn't
  // be told from noise.
  expect(airFavourite.write(before, airFavourite.read(before, house), house)).toEqual([]);
  send(airFavourite.write(before, { d94b6e2a7_0_0: settings }, house));
  expect(arrival().slice(11)).toEqual([before[11], mode, '0', kept, '']);
});

test.each([
  ['Movie Night', 'TV Backlight'],
  ['Good Night', undefined], // it sets all zones
  ['Sunroom Cool', 'Sunroom'],
  ['Lawns', 'Hedge'],
])('%s keeps what it has stored, whatever the house does now, and %s can leave it for good', (name, leaving) => {
  // The group of the scene, entry 1, picks the kind of favourite. A scene of another kind throws,
  // so that a wrong name in the table doesn't pass unnoticed.
  const favourite = favourites[sceneNamed(name)[1] ?? ''];
  if (!favourite) throw new Error(`${name} is no favourite`);
  const stored = favourite.read(sceneNamed(name), known().house);
  // Changes blinds, zones and split units on the hub after `stored` was read. If writing took
  // missing values from the house, these changes would show up as commands.
  for (const row of [...known().house.values()].filter((each) => each[0] === 'a1b2c3d4e')) {
    if (row[1] === device.group) send([device.command('setRollerBlindPos', row, 77)]);
    if (row[1] === zone.group) send([zone.command('setZoneMode', row, 'Open')]);
    if (row[1] === splitUnit.group) send([splitUnit.command('toggleSplitUnitPower', row, false)]);
  }
  expect(favourite.write(sceneNamed(name), stored, known().house)).toEqual([]);

  if (!leaving) return;
  const { [keyNamed(leaving)]: left, ...others } = stored;
  // Makes sure that the device was in the favourite at all, as removing an absent one would prove
  // nothing.
  expect(left).toBeDefined();
  send(favourite.write(sceneNamed(name), others, known().house));
  expect(favourite.read(sceneNamed(name), known().house)).toEqual(others);
});

// The first number of each unit doesn't count. Units 1 and 2 have zeros after it and are left out,
// though it is 1 and -1; unit 3 has a single 1 among its zeros and is read.
test('a split unit with nothing but zeros isn’t in a favourite, whatever its index', () => {
  const row = [
    'a1b2c3d4e',
    '29',
    '0',
    '625',
    '',
    '',
    '',
    '',
    '',
    '',
    '',
    '0:1:1:2:2300:0|1:0:0:0:0:0|-1:0:0:0:0:0|3:0:1:0:0:0',
  ];
  const read = favourites[splitFavourite.group]?.read(row, known().house);
  expect(Object.keys(read ?? {})).toEqual(['a1b2c3d4e_30_0', 'a1b2c3d4e_30_3']);
});

// The house holds the system but no rows for its units, so the length comes from `MaxZones`: four
// entries, with the one unit that was set switched on.
test('a hub of old is told of each split unit that it could have', () => {
  const row = splitFavourite.write({ name: 'Attic' }, ['a1b2c3d4e', '29', '0', '625']);
  const system = splitSystem.write({ MaxZones: 4 }, ['a1b2c3d4e', '28', '0', '625']);
  const calls = favourites[splitFavourite.group]?.write(row, { a1b2c3d4e_30_0: { on: true } }, houseOf([system]));
  expect(calls?.map((call) => call.at(-1))).toEqual(['1|0|0|0']);
});

// The favourite has the same settings for all three zones, so what is read depends on the zones
// alone. `Bypass` outweighs the sensor.
test('a constant zone with a sensor is set like any other, the bypass and those without one aren’t', () => {
  const zones = part.zone(
    'hub',
    { ZoneType: 'const', ConstClimate: true },
    { ZoneType: 'const' },
    { ZoneType: 'const', ConstClimate: true, Bypass: true },
  );
  const [favourite = []] = part.acFavourites('hub', {
    zoneSettings: [1, 2, 3].map(() => ({ mode: 3, setpoint: 21 })),
  });
  expect(airFavourite.read(favourite, houseOf(zones))).toEqual({ hub_1_0: { mode: 3, setpoint: 21 } });
});

test('places whose setpoint nobody has chosen are free, and the favourites in them have none', async () => {
  // `readScenes` loads through the library, so its answers are taken from the simulated household
  // here.
  vi.spyOn(library, 'loadDevices').mockImplementation(async (query) => home.query([...query]));
  const free = home.query(['AirconSchedules', 'a1b2c3d4e']).filter(looksFree);
  // The first free place gets 1900 and the others 2300. Neither value may stop a place from being
  // free, nor turn up as a setting in the scene that is stored there.
  for (const [place, row] of free.entries()) home.rows.patch(row, { setpoint: place === 0 ? '1900' : '2300' });
  const settings = Object.fromEntries(Object.entries(zonesSet).map(([name, each]) => [keyNamed(name), each]));
  const draft = draftOf('Rooms', settings);
  const read = async () => (await readScenes('91')) ?? known();
  const scene = carryOut(planScene(draft, undefined, await read()));
  // Group 2 shows that a place on the hub was found and the account wasn't needed.
  expect(scene[1]).toBe('2');
  const now = await read();
  expect(readScene(sceneAt(now, keyOf(scene)) ?? [], now).settings).toEqual(settings);
  // The `afterEach` of this file resets timers and storage but not mocks, so the spy is removed
  // here.
  vi.restoreAllMocks();
});

// Of the three runtimes, 255 stands for a time never set and 0 for no watering, so the second
// station alone is read, with its 240 minutes.
test('a station whose time was never set isn’t watered', () => {
  const row = program.write({ runtimes: [255, 240, 0] }, ['hub', program.group, '0', '25']);
  expect(favourites[program.group]?.read(row, known().house)).toEqual({ hub_8_1: { minutes: 240 } });
});
