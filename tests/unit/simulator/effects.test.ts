/*
 * Checks what the simulated home does after a command, a press of a button or the passing of time.
 * A test sends a command built by one of the protocol families, moves home.clock where the effect
 * takes a while, and reads the rows again, or looks at the events in heard. A new home of the
 * family household is made for each test, at a fixed time of day. What runs by plan needs resume
 * as well, which the groups about the clock and the recipes call themselves.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import type { Row } from '../../../src/protocol';
import * as families from '../../../src/protocol';
import { parseRule } from '../../../src/protocol/texts/rule';
import { ring } from '../../../src/simulator/effects/calls';
import { cameraSigns } from '../../../src/simulator/effects/cameraSigns';
import { WAITS_FOR_PAIRING } from '../../../src/simulator/effects/pairing';
import { holds } from '../../../src/simulator/effects/recipeTriggers';
import { resume } from '../../../src/simulator/effects/resume';
import { pressButton } from '../../../src/simulator/effects/wallSwitch';
import { households } from '../../../src/simulator/households';
import { SimulatedHome } from '../../../src/simulator/simulatedHome';

const {
  acSystem,
  camera,
  device,
  hotWater,
  irrigationSystem,
  program,
  splitUnit,
  station,
  vendorDoor,
  wallSwitch,
  zone,
} = families;
const { manageRecipe, manageRoom, manageScene, manageSite } = families;

const HOME = 'a1b2c3d4e';
const MINUTE = 60_000;

let home: SimulatedHome;
let heard: string[];

beforeEach(() => {
  // Emptied before the home is made, so that events sent during its construction would be kept.
  heard = [];
  // Wednesday noon: nothing is planned for the next hours.
  vi.useFakeTimers({ now: new Date(2027, 0, 6, 12), toFake: ['Date'] });
  // Made after the date has been set, so that it starts at that noon. Date alone is faked; real
  // timers and promises go on working.
  home = new SimulatedHome(households.family(), {
    deliver: (event, payload) => heard.push(`${event} ${payload}`),
  });
  // Vitest runs a function returned from beforeEach after the test, so no clock goes on from one
  // test into the next.
  return () => home.clock.stop();
});

/**
 * Looks the row up at each call, so it gives the present state; a row kept in a variable may be
 * out of date after a command. A row that does not exist comes back empty, which the pairing and
 * scene tests rely on.
 */
const rowOf = (family: { group: string }, idx = '0', uid = HOME): Row => home.rows.find(uid, family.group, idx) ?? [];
/**
 * Takes the first row with that name in field 7, without regard to the hub.
 */
const named = (family: { group: string }, name: string): Row =>
  home.rows.list(family.group).find((row) => row[7] === name) ?? [];
const send = (command: Row) => home.execute(command);

describe('climate', () => {
  const zones = () => home.rows.list(zone.group, HOME).map((row) => zone.read(row).Mode);

  test('zones close with the AC system and open as they were', async () => {
    const before = zones();
    await send(acSystem.command('toggleAirconPower', rowOf(acSystem), false));
    expect(new Set(zones())).toEqual(new Set(['Off']));

    // While the system is off a zone goes on showing Off, but the order is remembered: when the
    // power returns, zone 5 is Closed and the others are as they were before.
    await send(zone.command('setZoneMode', rowOf(zone, '5'), 'Closed'));
    expect(zones()[5]).toBe('Off');
    await send(acSystem.command('toggleAirconPower', rowOf(acSystem), true));
    expect(zones()).toEqual(before.with(5, 'Closed'));
  });

  test('a zone without a sensor refuses to run by temperature', async () => {
    // The refusal must also leave the zone alone, which is why its mode is read afterwards.
    expect(await send(zone.command('setZoneMode', rowOf(zone, '5'), 'Climate'))).toBe('ERR');
    expect(zones()[5]).toBe('Open');
  });

  test('a zone without its sensor stays open, and reads no temperature', async () => {
    expect(zones()[0]).toBe('Climate');
    // Climate cannot go on without a sensor. The mode to return to has to change as well, or
    // switching the system off and on would bring Climate back.
    await send(zone.command('setZoneType', rowOf(zone), 255, 'opcl', 255));
    expect(zone.read(rowOf(zone))).toMatchObject({ Mode: 'Open', resumeMode: 'Open', temperature: undefined });
  });

  test('another make brings settings of its own', async () => {
    const choose = async (brand: number) => {
      await send(acSystem.command('setACUnitBrandSet', rowOf(acSystem), brand));
      // A moment passes before reading, so that work the command has left to the clock is done.
      await home.clock.advance(1);
      const { unitBrand, gasHeatType, Extra } = acSystem.read(rowOf(acSystem));
      return [unitBrand, gasHeatType, Extra.CapStep, Extra.IceProtectionTemp];
    };
    // The order of the makes matters. Going from Temperzone to Brivis has to drop the CapStep of
    // 60, and going on to Fujitsu has to drop the gas heating and the ice protection, so leftovers
    // of an earlier make would be noticed.
    expect(await choose(11)).toEqual(['Temperzone', undefined, 60, undefined]);
    expect(await choose(27)).toEqual(['Brivis', 0, undefined, 3]);
    expect(await choose(3)).toEqual(['Fujitsu', undefined, undefined, undefined]);
  });

  test('the number of zones makes and removes zones', async () => {
    // Goes up before it goes down, so both the making and the removing of rows are covered,
    // whatever number the household starts with.
    await send(acSystem.command('setNoOfZones', rowOf(acSystem), 10));
    expect(zones()).toHaveLength(10);
    await send(acSystem.command('setNoOfZones', rowOf(acSystem), 3));
    expect(zones()).toHaveLength(3);
  });

  // The alarm of the whole system reaches the camera just as its own alarm does. After a minute
  // the siren and the chime are over, while the light stays on.
  test.each([
    ['system_0_alarmAll', 'siren'],
    ['cameras_3_alarm', 'siren'],
    ['cameras_3_dingdong', 'chime'],
    ['cameras_3_camLED', 'light'],
  ])('a recipe’s %s is heard or seen at the camera', async (what, sign) => {
    const { camKey } = camera.read(rowOf(camera, '3'));
    await send(['exeAxNotif', 'X', `${HOME}_security_${what}|||%0||1`]);
    expect(cameraSigns.getState()[camKey]).toEqual([sign]);
    await home.clock.advance(MINUTE);
    expect(cameraSigns.getState()[camKey]).toEqual(sign === 'light' ? [sign] : []);
  });

  // The commands are functions because the table is built before beforeEach has made a home to
  // read rows from. Half an hour is tested from both sides: still on after 29 minutes, off after
  // 31.
  test.each([
    ['acSystem', () => acSystem.command('toggleAirconSleepTimer', rowOf(acSystem), '0.5 h'), acSystem, 'power'],
    ['splitUnit', () => splitUnit.command('toggleSplitUnitSleepTimer', rowOf(splitUnit), '0.5 h'), splitUnit, 'On'],
  ] as const)('%s sleeps when its timer is over', async (_, command, family, field) => {
    // Reads the field as it stands in the row, hence the texts On and Off and not a boolean.
    const isOn = () => home.rows.get(rowOf(family), field);
    await send(command());
    await home.clock.advance(29 * MINUTE);
    expect(isOn()).toBe('On');
    await home.clock.advance(2 * MINUTE);
    expect(isOn()).toBe('Off');
  });

  test('a lock opens only with its code', async () => {
    const lock = (on: boolean, code: string) => send(acSystem.command('setACSysLock', rowOf(acSystem), on, code, 0));
    const isLocked = () => acSystem.read(rowOf(acSystem)).locked;
    await lock(true, '4711');
    await home.clock.advance(1);
    expect(isLocked()).toBe(true);
    // The elements of the list are evaluated in order, so the lock is read after the attempt has
    // been answered. A wrong code must leave it shut.
    expect([await lock(false, '1234'), isLocked()]).toEqual(['ERR', true]);
    expect([await lock(false, '4711'), isLocked()]).toEqual(['OK', false]);
  });
});

describe('what takes its time', () => {
  const reed = (name: string) => device.read(named(device, name)).Reed;

  test('a garage door turns round, a strike opens for its pulse, and both are noticed', async () => {
    // The garage door takes between 5 and 15 seconds to open and shows Closed until it gets there.
    // The strike opens at once and has shut again after 5.1 seconds.
    await send(device.command('toggleLightPower', named(device, 'Garage Door'), true));
    await send(device.command('toggleLightPower', named(device, 'Side Gate'), true));
    expect([reed('Garage Door'), reed('Side Gate')]).toEqual(['Closed', 'Open']);
    await home.clock.advance(5100);
    expect([reed('Garage Door'), reed('Side Gate')]).toEqual(['Closed', 'Closed']);
    await home.clock.advance(10_000);
    expect(reed('Garage Door')).toBe('Open');
    expect(heard).toContain(`onSecurityEventUpdated ${HOME}`);
  });

  test('a press stops a garage door on its way, and the next one shuts it', async () => {
    const press = () => send(device.command('toggleLightPower', named(device, 'Garage Door'), true));
    await press();
    await home.clock.advance(5000);
    // Halfway up the door no longer counts as shut, so its contact says Open. The press after that
    // reverses the direction and does not carry on upwards.
    await press();
    // Moves no time, but lets work that is due at this moment run.
    await home.clock.advance(0);
    expect(reed('Garage Door')).toBe('Open');
    await press();
    await home.clock.advance(16_000);
    expect(reed('Garage Door')).toBe('Closed');
  });

  test('a bath fills, and the heater closes the tap', async () => {
    const bath = () => hotWater.read(rowOf(hotWater));
    await send(hotWater.command('toggleHotWaterHeaterBathFill', rowOf(hotWater), true));
    await home.clock.advance(5 * MINUTE);
    // 60 after five minutes is 12 a minute. At that rate 150 is reached after twelve and a half
    // minutes, so at fifteen the tap must be closed, with 150 in the bath and not 180.
    expect(bath()).toMatchObject({ BthF: true, ActV: 60 });
    await home.clock.advance(10 * MINUTE);
    expect(bath()).toMatchObject({ BthF: false, ActV: 150 });
  });

  test('a program waters its stations in turn', async () => {
    // State 2 is a station that is watering; the others add nothing to the list.
    const watering = () =>
      home.rows
        .list(station.group, HOME)
        .flatMap((row) => (station.read(row).State === 2 ? station.read(row).Name : []));
    const running = () => irrigationSystem.read(rowOf(irrigationSystem)).CurrentProgram;
    await send(irrigationSystem.command('toggleReticProgram', rowOf(irrigationSystem), 0, true));
    expect([watering(), running(), program.read(rowOf(program)).running]).toEqual([['Front Lawn'], 0, true]);
    await home.clock.advance(17 * MINUTE);
    expect(watering()).toEqual(['Back Lawn']);
    await home.clock.advance(MINUTE * 60);
    // CurrentProgram is 9 when no program runs, since 0 is the first program and cannot mean none.
    expect([watering(), running(), program.read(rowOf(program)).running]).toEqual([[], 9, false]);
  });

  test('a hub is gone while it restarts', async () => {
    await send(families.deviceSystem.command('resetBridge', rowOf(acSystem)));
    // shown gives the row as pages get it: during the restart its link code reads 0, and
    // afterwards it is 12 again.
    const link = () => home.shown(rowOf(acSystem))[4];
    expect(link()).toBe('0');
    await home.clock.advance(11_000);
    expect(link()).toBe('12');
    expect(heard.filter((event) => event.startsWith('onUsableDevicesReady'))).toHaveLength(2);
  });

  // The slot decides what a CACRB becomes: without one it is a blind among the devices, with slot
  // 2 it is a wall switch. An empty text leads to a CACR, and the word nothing to type 0 with no
  // new row. Reading is left to functions, since the rows do not exist yet when the table is
  // built.
  test.each([
    ['', undefined, { Type: 1, Index: 26 }, () => device.read(rowOf(device, '26')).Type, 'CACR'],
    ['CACRB', undefined, { Type: 1, Index: 26 }, () => device.read(rowOf(device, '26')).Type, 'CACRB'],
    ['CACRB', 2, { Type: 2, Index: 4 }, () => families.wallSwitch.read(rowOf(families.wallSwitch, '4')).Att, true],
    ['split', undefined, { Type: 9, Index: 2 }, () => splitUnit.read(rowOf(splitUnit, '2')).present, true],
    ['nothing', undefined, { Type: 0 }, () => rowOf(device, '26'), []],
  ])('where "%s" waits to be paired, for the slot %s, a hub finds %j', async (waits, slot, found, read, expected) => {
    home.keys.set(WAITS_FOR_PAIRING, waits);
    // The hub answers when the search is over, so the promise is kept, the clock moved, and the
    // reply awaited after that.
    const reply = send(families.deviceSystem.command('pair', rowOf(acSystem), slot));
    await home.clock.advance(10_000);
    expect(JSON.parse(String(await reply)).LiPair).toEqual(found);
    expect(read()).toEqual(expected);
  });
});

describe('favourites and scenes', () => {
  const lamp = () => device.read(named(device, 'Living Lamp'));

  test('a favourite sets its members', async () => {
    await send(families.deviceSystem.command('activateDevsFav', rowOf(acSystem), 0));
    expect(lamp()).toMatchObject({ On: true, Brig: 15 });
    // The lamp obeys at once, but the blinds need time to travel.
    await home.clock.advance(MINUTE);
    expect(device.read(named(device, 'Living Blinds')).Pos).toBe(0);
  });

  test('a favourite keeps what its members do now', async () => {
    const favourite = rowOf(families.deviceFavourite, '4');
    // One digit for each of 245 members, and just the first is taken in. The favourite stores the
    // present state of that lamp, on at 65, so switching it off afterwards must not change what
    // the favourite brings back.
    await send(families.deviceFavourite.command('setDevsFavDevSettings', favourite, '1'.padEnd(245, '0')));
    await send(device.command('toggleLightPower', named(device, 'Living Lamp'), false));
    await send(families.deviceSystem.command('activateDevsFav', favourite, 4));
    expect(lamp()).toMatchObject({ On: true, Brig: 65 });
  });

  test('an AC favourite switches on and sets the zones', async () => {
    // Begins with the system off, so the favourite has to switch it on before its zones can take
    // their modes.
    await send(acSystem.command('toggleAirconPower', rowOf(acSystem), false));
    await send(families.acFavourite.command('activateAirconFav', rowOf(families.acFavourite)));
    expect(acSystem.read(rowOf(acSystem))).toMatchObject({ power: true, mode: 'Cool', fanSpeed: 'Low', setpoint: 22 });
    expect(zone.read(rowOf(zone, '2'))).toMatchObject({ Mode: 'Climate', setpoint: 21.5 });
    expect(zone.read(rowOf(zone, '0')).Mode).toBe('Closed');
  });

  test('a scene of the account is made, run, planned and removed', async () => {
    await send(manageScene.add('Dim', [`${HOME}_lumbrel_lamps_0_brightness_%0|||["%0",["33"]]`]));
    const scene = named(families.globalScene, 'Dim');
    // Field 2 is the id of the scene, by which it is run and removed.
    await send(manageScene.run(scene[2] ?? ''));
    expect(lamp().Brig).toBe(33);

    await send(manageScene.schedule(scene, { start: { hour: 7, minute: 5 } }, 62));
    await send(manageScene.enableSchedule(scene, true));
    // The text holds the start, 7 and 5, and ends with the 62 that was given for the days.
    expect(named(families.globalScene, 'Dim')[9]).toBe('1:7|5|31|63:62');
    await send(manageScene.remove(scene[2] ?? ''));
    expect(named(families.globalScene, 'Dim')).toEqual([]);
  });
});

describe('places', () => {
  const pins = () => home.query(['PinnedComps', '91']).map((row) => row[7]);
  const room = (name: string) => home.query(['PinnedRooms', '91']).find((row) => row[4] === name);

  test('a new room takes what is put in', async () => {
    await send(manageRoom.add('91', 'Attic', false));
    const [siteId = '', number] = room('Attic') ?? [];
    const lamp = named(device, 'Living Lamp');
    // The id of a room is that of its location times 100 plus its number, so room 3 of location 91
    // would be 9103.
    await send(manageRoom.putIn(String(Number(siteId) * 100 + Number(number)), lamp));
    // A room lists its devices as hub, group and index. A device is in one room at a time, so
    // Living has to lose the lamp.
    expect(room('Attic')?.[6]).toBe(`${HOME}_4_0`);
    expect(room('Living')?.[6]).not.toContain(`${HOME}_4_0,`);
  });

  test('pins come and go', async () => {
    const lamp = named(device, 'Bedside Kim');
    await send(manageSite.pinDevice('91', lamp));
    expect(pins()).toContain('Bedside Kim');
    // Names the pinned device by its group 4 and index 6, not by its row.
    await send(families.appCommand('cleanPinned', HOME, '4', '6'));
    expect(pins()).not.toContain('Bedside Kim');
  });

  test('a hub leaves its place with all that is pinned', async () => {
    await send(manageSite.unlinkHub(HOME));
    expect(home.query(['HeaderSystems', '91']).map(([uid]) => uid)).not.toContain(HOME);
    expect(pins()).toEqual([]);
  });
});

describe('by the clock', () => {
  const isOn = (name: string) => device.read(named(device, name)).On;
  const until = async (hour: number, minute: number, day = 6) => {
    // Jumps straight to the given time, then lets one second pass, so that whatever looks at the
    // time gets to run. Times in between are skipped.
    vi.setSystemTime(new Date(2027, 0, day, hour, minute));
    await home.clock.advance(1000);
  };
  // The outer beforeEach has made the home by now. resume sets its plans going; tests elsewhere
  // that do without it are not disturbed by them.
  beforeEach(() => resume(home));

  test('favourites begin and end on their days', async () => {
    // Patched directly, not sent as a command: the lights must be off for the start at a quarter
    // past six to be seen.
    home.rows.patch(named(device, 'Garden Lights'), { On: '0' });
    await until(18, 14);
    expect(isOn('Garden Lights')).toBe(false);
    await until(18, 16);
    expect(isOn('Garden Lights')).toBe(true);
    await until(23, 1);
    expect(isOn('Garden Lights')).toBe(false);
  });

  test('programs water unless the garden waits for the rain', async () => {
    const watering = () => irrigationSystem.read(rowOf(irrigationSystem)).CurrentProgram;
    await send(irrigationSystem.command('toggleReticRainwait', rowOf(irrigationSystem), 'Wait 2 Days'));
    await until(6, 46, 7);
    // The wait of two days has gone down to one on the first morning and still holds the program
    // back. On the second morning the same time starts program 1.
    expect([watering(), irrigationSystem.read(rowOf(irrigationSystem)).RainWait]).toEqual([9, 'Wait 1 Day']);
    await until(6, 46, 8);
    expect(watering()).toBe(1);
  });

  test('a diverter follows the sun', async () => {
    const diverter = () => families.solarDiverter.read(rowOf(families.solarDiverter));
    await send(device.command('toggleLightPower', named(device, 'Pool Pump'), false));
    // After three minutes there is not enough sun time behind it yet; after eight the diverter has
    // switched on, and the pump with it.
    await home.clock.advance(3 * MINUTE);
    expect(diverter().LoadOn).toBe(false);
    await home.clock.advance(5 * MINUTE);
    expect([diverter().AutoOn, diverter().LoadOn, isOn('Pool Pump')]).toEqual([true, true, true]);
    await until(15, 31);
    // Late in the afternoon it takes some minutes, too, before the diverter lets go of the pump.
    await home.clock.advance(6 * MINUTE);
    expect([diverter().AutoOn, diverter().LoadOn, isOn('Pool Pump')]).toEqual([false, false, false]);
  });

  test('at night the sun gives nothing, and what is off takes nothing', async () => {
    await send(acSystem.command('toggleAirconPower', rowOf(acSystem), false));
    await until(21, 0);
    // Keyed by the name of the channel, so the checks do not depend on the order of the rows.
    const watts = Object.fromEntries(
      home.rows.list('15', HOME).map((row) => [row[7], families.powerChannel.read(row).Pwr]),
    );
    expect(watts).toMatchObject({ Solar: 0, 'Air Conditioner': 0 });
    expect(watts.Grid).toBeGreaterThan(watts['Hot Water'] ?? 0);
  });
});

describe('recipes', () => {
  // Each rule is false at first and is made true by its last entry. The arrows may use garage and
  // setZone, which are declared further down, because they run in the tests; leaveOpen is a
  // hoisted function and can be named directly. Rules count temperature in hundredths, so 26.1
  // becomes 2610 and passes 2600. The clock starts at noon, so five minutes bring it to 1205.
  const rules: [when: string, rule: string, happen: () => unknown][] = [
    ['a door opens', `${HOME}_lumbrel_doors_21_Reed|||%2i||=||0`, () => home.rows.patch(garage(), { Reed: 'Open' })],
    ['it gets warm', `${HOME}_halvio2_zones_0_Temp|||%2i||>=||2600`, () => setZone({ temperature: '26.1' })],
    ['a zone has a fault', `${HOME}_halvio2_zones_0_DmpFlt|||%i||!||0`, () => setZone({ damperFault: '1' })],
    ['a room gets damp', `${HOME}_halvio2_zones_0_Rh|||%2rh||=||humid`, () => setZone({ humidity: '75' })],
    [
      'a station pauses',
      `${HOME}_sprell_stations_0_Mode|||%2i||=||2`,
      () => home.rows.patch(rowOf(station), { Mode: '2' }),
    ],
    ['it is five past', '999999999_clock_time_0_1205|||%2t||=||1205||127||0||0', () => home.clock.advance(5 * MINUTE)],
    [
      'the air gets worse to poor',
      `${HOME}_halvio2_systemsettings_0_IndoorAQ|||%2aql||<||poor`,
      () => home.rows.patch(rowOf(acSystem), { eco2: '1200' }),
    ],
    ['the doorbell rings', `${HOME}_security_cameras_0_Ring|||%2v||||`, () => ring(home)],
    ['a door was left open', `${HOME}_lumbrel_doors_21_Reed|||%gdi5||=||0`, leaveOpen],
  ];
  const garage = () => named(device, 'Garage Door');
  const setZone = (fields: Record<string, string>) => home.rows.patch(rowOf(zone), fields);
  async function leaveOpen() {
    await send(device.command('toggleLightPower', garage(), true));
    // The door needs some seconds to open before it can be left open, so the wait is longer than
    // five minutes.
    await home.clock.advance(5 * MINUTE + 46_000);
  }
  const lamp = () => device.read(named(device, 'Reading Corner'));

  test.each(rules)('when %s, a light goes on, once', async (_, when, happen) => {
    // The first action runs at once, the second 30 seconds later.
    const then = [`${HOME}_lumbrel_lamps_2_power|||%0||1`, `${HOME}_lumbrel_lamps_2_brightness|||%30||77`];
    await send(manageRecipe.add(['', '25', '0', '', '1', '2', 'Recipe', 'Test', '', '1', '0', '0', when, ...then]));
    // Comes after the recipe has been added, and the ten seconds that follow show that the recipe
    // stays quiet until something happens.
    resume(home);
    await home.clock.advance(10_000);
    expect(lamp()).toMatchObject({ On: false, Brig: 40 });
    await happen();
    await home.clock.advance(5000);
    expect(lamp()).toMatchObject({ On: true, Brig: 40 });
    // Switched off by hand within the 30 seconds. The delayed brightness still arrives, 77, but
    // the light stays off: the rule has not fired a second time, although what it asks for may
    // still be true.
    await send(device.command('toggleLightPower', named(device, 'Reading Corner'), false));
    await home.clock.advance(31_000);
    expect(lamp()).toMatchObject({ On: false, Brig: 77 });
  });
});

test.each([
  ['press', [true, false]],
  ['hold', [false, true]],
] as const)('a recipe knows a %s of a button on the wall', (way, known) => {
  // Both ways are used first and the one in question last, so the rule has to go by the latest
  // press and not by one that happened before.
  for (const each of ['press', 'hold', way] as const) pressButton(home, rowOf(wallSwitch), 1, each);
  // The rule compares with 1 for a press and 2 for a hold.
  const isSo = (how: number) => holds(home, parseRule(`${HOME}_lumbrel_switches_0_But1|||%2i||=||${how}`));
  expect([1, 2].map(isSo)).toEqual(known);
});

test('another maker’s door moves, can be stopped on its way, and stays where it is told to go already', async () => {
  const door = () => vendorDoor.read(rowOf(vendorDoor));
  // The door is shut already, so neither order may set it moving.
  for (const order of ['stop', 'close'] as const) await send(vendorDoor.command('setStatus', rowOf(vendorDoor), order));
  expect(door()).toMatchObject({ runCode: '0', Reed: 'Closed' });
  await send(vendorDoor.command('setStatus', rowOf(vendorDoor), 'open'));
  expect(door()).toMatchObject({ runCode: '1', Reed: 'Closed' });
  await send(vendorDoor.command('setStatus', rowOf(vendorDoor), 'stop'));
  await home.clock.advance(20_000);
  // Stopped on its way it counts as Open, and 20 seconds later it has not moved on to the end:
  // runCode is still 2.
  expect(door()).toMatchObject({ runCode: '2', Reed: 'Open' });
});
