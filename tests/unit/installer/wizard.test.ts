/*
 * Takes the setup wizard of an AC system through its whole path: read the system from a hub, build
 * a plan by hand or from a job code, commit it as a row of jobs, and read the rows again. The
 * simulated home records the commands and can lose, delay or refuse them, which is how repeats and
 * failures are tested. Fake timers drive the waits, so long restarts take no real time. System and
 * plan are separate values, and several tests change the home between reading and committing to
 * see which of them wins.
 */
import { act, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';

import { findLocalServices } from '../../../src/data';
import { hubWorld } from '../../../src/installer/wizard/hubWorld';
import { readJobCode } from '../../../src/installer/wizard/jobCode';
import { commit, type Result, type World } from '../../../src/installer/wizard/jobs';
import {
  askSystem,
  CONSTANT_WITH_SENSOR,
  noPlan,
  type Plan,
  readSystem,
  type System,
  unitsOf,
  zonesOf,
} from '../../../src/installer/wizard/plan';
import { wordsFor } from '../../../src/installer/wizard/summary';
import { useWizard } from '../../../src/installer/wizard/useWizard';
import { warningsOf } from '../../../src/installer/wizard/warnings';
import { library } from '../../../src/native';
import { acSystem, vrfUnit, zone } from '../../../src/protocol';
import { later } from './later';

const NEW_HUB = 'e5a7702bc';
const POOL_HOUSE = 'c30fa58b1';

beforeEach(() => {
  vi.useFakeTimers();
  simulatedHome.reset('installer');
});
afterEach(() => {
  // Several tests replace functions of the shared library object, so the spies have to go before
  // the next test.
  vi.restoreAllMocks();
  simulatedHome.behave('*', {});
  simulatedHome.reset('family');
});

/**
 * Changes come last and overrule the defaults. A value of undefined is left out by JSON.stringify,
 * so it tests a missing key.
 */
const code = (changes: object = {}) =>
  JSON.stringify({
    ...{ id: 12, n: 'Hill St', b: 3, cs: 1, noz: 3, ct: 1, uc: 12, fa: 1, o: 'A1B18C26' },
    z: [
      ['Living', 1, 30],
      ['Bedroom', 0, 16],
      ['Hall', 3, 40],
    ],
    ...changes,
  });

async function systemAt(uid: string): Promise<System> {
  // Rows are asked for first and read afterwards; a system that still can't be read stops the test
  // here.
  await later(askSystem(uid));
  const system = await later(readSystem(uid));
  if (!system) throw new Error('The system can’t be read');
  return system;
}

/** Runs all jobs; the clock tells how long that has taken. */
async function run(plan: Plan, system: System, isAwaited = () => true) {
  let results: readonly Result[] = [];
  const since = Date.now();
  const isDone = await later(
    commit(plan, system, hubWorld({ isAwaited, report: () => {} }), (told) => {
      // Each report replaces the one before, so after the run this is the last state that was
      // told.
      results = told;
    }),
  );
  // The fake clock also drives Date.now, so these are simulated seconds.
  return { isDone, results, seconds: (Date.now() - since) / 1000 };
}

/**
 * Turns calls into short texts such as 'renameAirconSys 0/0 Hill St', leaving out the hub. The
 * default pattern keeps commands that change settings and skips the rest. The trim removes the
 * blank left when a command has no values, as in 'resetCPUAndBridge 3/0'.
 */
const sent = (pattern = /^(set|rename|hide|conf|reset)/) =>
  simulatedHome
    .calls()
    .flatMap(([name = '', , group, idx, , ...values]) =>
      pattern.test(name) ? [`${name} ${group}/${idx} ${values.join(' ')}`.trim()] : [],
    );
const done = ['Check Devices', 'Set AC System', 'Set Zones', 'Finalising Settings'].map((title) => ({
  title,
  failure: '',
}));

describe('a new system is set up', () => {
  test('by the code of its job, in one go', async () => {
    const system = await systemAt(NEW_HUB);
    const { plan, problem } = readJobCode(code(), noPlan, system);
    expect(problem).toBeUndefined();
    // Reading the system makes calls of its own, so the record is emptied just before the run.
    simulatedHome.clearCalls();
    expect(await run(plan, system)).toMatchObject({ isDone: true, results: done });

    const row = simulatedHome.row(NEW_HUB, '0');
    const { name, controlSensor, NoOfZones, NoOfConstants, cnstCtrlAreaEn, UnitCapacity } = acSystem.read(row);
    expect([name, controlSensor, NoOfZones, NoOfConstants, cnstCtrlAreaEn, UnitCapacity]).toEqual([
      ...['Hill St', 'zones', 3, 1, true, 12],
    ]);
    const { brandSet, CnstCtrlArea, EcoMin, EcoMax, ecoLock } = acSystem.read(row);
    // These come from different parts of the code: brand 3 from b, limits 18 and 26 from B18 and
    // C26 in the options, and the constant area 40 from the zone Hall.
    expect([brandSet, CnstCtrlArea, EcoMin, EcoMax, ecoLock]).toEqual([3, 40, 18, 26, true]);
    const zones = [0, 1, 2].map((idx) => zone.read(simulatedHome.row(NEW_HUB, '1', String(idx))));
    // Types 1, 0 and 3 of the code arrive as auto, opcl and const. For the constant zone any area
    // will do, since its 40 is checked in the system row above.
    expect(zones.map(({ name, ZoneType, Bypass, Area }) => [name, ZoneType, Bypass, Area])).toEqual([
      ['Living', 'auto', false, 30],
      ['Bedroom', 'opcl', false, 16],
      ['Hall', 'const', true, expect.anything()],
    ]);

    // Confirmed again, nothing is left to be sent but the restart.
    simulatedHome.clearCalls();
    const now = await systemAt(NEW_HUB);
    await run({ ...plan, wanted: { ...plan.wanted, constants: undefined } }, now);
    // The eco lock goes out again along with the restart, although it is on already.
    expect(sent()).toEqual(['setEcoLock 0/0 1', 'resetCPUAndBridge 3/0']);
  });

  test('by code, though its controller sleeps between any two commands, and takes 35 seconds to wake', async () => {
    const { sendCommand } = library;
    // Infinity stands for asleep with no wake-up under way.
    let awakeAt = Number.POSITIVE_INFINITY;
    vi.spyOn(library, 'sendCommand').mockImplementation(async (command) => {
      const [name = '', target] = command;
      // Other targets and the info commands bypass the sleeping controller.
      if (target !== NEW_HUB || name.startsWith('info')) return sendCommand(command);
      const isAwake = performance.now() >= awakeAt;
      if (['dismissFilterAlert', 'changePageName'].includes(name)) {
        // The first of these calls sets the wake-up time. Math.min keeps it, so asking again does
        // not push it further away.
        awakeAt = Math.min(awakeAt, performance.now() + 35_000);
        return isAwake ? '{OK}' : '';
      }
      // Any other command sends the controller back to sleep, so it has to be woken before the
      // next one.
      awakeAt = Number.POSITIVE_INFINITY;
      // Asleep, it answers OK but drops the command. The reply alone therefore doesn't prove that
      // a setting has been taken in.
      return isAwake ? sendCommand(command) : 'OK'; // and forgets it
    });
    await later(findLocalServices());
    const system = await systemAt(NEW_HUB);
    const { plan } = readJobCode(code(), noPlan, system);
    simulatedHome.clearCalls();
    expect(await run(plan, system)).toMatchObject({ isDone: true, results: done });
    const orders = sent();
    // Forgotten commands never reach the simulator, so this list holds what got through. Comparing
    // it with its own set shows that no order was carried out twice.
    expect(orders).toEqual([...new Set(orders)]);
    expect(orders).toEqual(expect.arrayContaining(['setEcoLock 0/0 1', 'resetCPUAndBridge 3/0']));
    const now = await systemAt(NEW_HUB);
    expect(now.now).toMatchObject({ name: 'Hill St', zones: 3, capacity: 12, brand: 3, lowest: 18, highest: 26 });
  });

  test('by hand: a zone that becomes constant is counted', async () => {
    const system = await systemAt(NEW_HUB);
    // The key is the index of the zone, so this is the second one. The number of constant zones is
    // not given and has to be derived.
    const plan: Plan = { ...noPlan, zones: { 1: { type: CONSTANT_WITH_SENSOR } } };
    expect(wordsFor('constants', noPlan, system)).toBe('No Constant Zones');
    expect(wordsFor('constants', plan, system)).toBe('Constant Zones');
    simulatedHome.clearCalls();
    expect(await run(plan, system)).toMatchObject({ isDone: true });
    // One constant zone is counted although the plan never asks for a number, and the count is
    // sent before the zone itself.
    expect(sent(/^set/)).toEqual(['setNoOfConstants 0/0 1', 'setZoneType 1/1 255 2 0', 'setConstClimate 1/1 1']);
    expect(warningsOf(plan, system)).not.toContainEqual(expect.stringContaining('number of constant'));
  });

  test.each([
    ['on, without a bypass', '1', 'opcl', 1, ['constant control requires setting zone areas']],
    ['off, with a bypass', '0', 'const', 0, ['enable advanced constant control']],
  ])('constant control by area is %s: that is what the installer reads', async (_, on, ZoneType, constants, told) => {
    const hasOne = { NoOfZones: '1', NoOfConstants: '1', fanType: 'disabled' };
    // NoOfConstants is 1 in both cases, yet the system with control by area switched off is read
    // as having none.
    simulatedHome.patch(NEW_HUB, '0', '0', { ...hasOne, cnstCtrlAreaEn: on });
    simulatedHome.patch(NEW_HUB, '1', '0', { ZoneType, Bypass: '1', Const: '0', Area: '' });
    const system = await systemAt(NEW_HUB);
    expect(system.now.constants).toBe(constants);
    const warnings = warningsOf(noPlan, system).filter((text) => text.includes('constant control'));
    expect(warnings).toEqual(told.map((text) => expect.stringContaining(text)));
  });

  // Gives back a function, so the system is read when a test calls it and not while the tests are
  // laid out. Calls are cleared after reading, which leaves just those of the run.
  const wanted = (wanted: Plan['wanted']) => async () => {
    const system = await systemAt(NEW_HUB);
    simulatedHome.clearCalls();
    return { system, plan: { ...noPlan, wanted } };
  };

  test('a lost command is sent again; three of them end the job', async () => {
    const { system, plan } = await wanted({ name: 'Hill St ', capacity: 5 })();
    // One rename gets lost. Lost commands are recorded too, so the lost one and its repeat make
    // two.
    simulatedHome.behave(NEW_HUB, { lag: 2000, loses: ['renameAirconSys'] });
    expect(await run(plan, system)).toMatchObject({ isDone: true, results: done });
    expect(sent(/^rename/)).toHaveLength(2);

    simulatedHome.behave(NEW_HUB, { loses: Array(3).fill('setFanUnitCapacity') });
    const now = await systemAt(NEW_HUB);
    // The name was wanted with a blank at its end and is stored without it.
    expect(now.now.name).toBe('Hill St');
    // Nobody waits for what its hub doesn't tell.
    vi.spyOn(library, 'refreshDevices').mockReturnValue(new Promise(() => {}));
    const { isDone, results, seconds } = await run({ ...plan, wanted: { capacity: 8 } }, now);
    // Simulated time: with a refresh that never ends, the job still has to give up within 160
    // seconds.
    expect(seconds).toBeLessThan(160);
    expect([isDone, results.at(-1)]).toEqual([false, { title: 'Set AC System', failure: 'Set Unit Capacity Failed' }]);
    // The job stops at the step that failed, so this one is not reached.
    expect(simulatedHome.calls().map(([name]) => name)).not.toContain('setCnstCtrlArea');
  });

  // The first object changes the row before the system is read, the second how the hub behaves
  // afterwards. An answer that takes 2.5 seconds counts as a lost connection, just like silence.
  test.each([
    [{ linkState: '2' }, {}, 'Local communication between CPU and Halvio hub interrupted.'],
    [{ cpuLinkCtrl: '0' }, {}, "CPU hasn't been paired or has communication issue."],
    [{}, { answer: 'reject' }, 'Local communication with Halvio hub is lost.'],
    [{}, { answer: 'silent' }, 'Local communication with Halvio hub is lost.'],
    [{}, { delay: 2500 }, 'Local communication with Halvio hub is lost.'],
  ] as const)('nothing is sent when %j, %j', async (fields, behaviour, failure) => {
    simulatedHome.patch(NEW_HUB, '0', '0', fields);
    const { system, plan } = await wanted({ name: 'Hill St' })();
    // Set after the system has been read, since reading needs a hub that answers.
    simulatedHome.behave(NEW_HUB, behaviour);
    expect(await run(plan, system)).toMatchObject({
      isDone: false,
      results: [{ title: 'Check Devices', failure }],
    });
    expect(sent()).toEqual([]);
  });

  test('a link that has just been mended lets it go on, though the row still tells of the fault', async () => {
    simulatedHome.patch(NEW_HUB, '0', '0', { linkState: '2' });
    const { system, plan } = await wanted({ name: 'Hill St' })();
    // The system read above still holds linkState 2. The run has to look at the hub again to find
    // that the link is back.
    simulatedHome.patch(NEW_HUB, '0', '0', { linkState: '1' });
    expect(await run(plan, system)).toMatchObject({ isDone: true });
  });

  test('a run ends with its page', async () => {
    const { system, plan } = await wanted({ name: 'Hill St', capacity: 5 })();
    // True until the first rename has been recorded. The page is thus gone after one command, and
    // the capacity is not sent any more.
    const isNamed = () => sent(/^rename/).length === 0;
    expect(await run(plan, system, isNamed)).toMatchObject({ isDone: false });
    expect(sent()).toEqual(['renameAirconSys 0/0 Hill St']);
  });

  // The numbers are the looks at which the restart shows, and the look that ends the job. From 1
  // to 3 it ends at 4. From 2 to 60 the first look shows no restart yet and must not count as its
  // end, so it ends at 61. If none is ever seen, the job still succeeds after 128 looks.
  test.each([
    ['short', 1, 3, 4],
    ['long', 2, 60, 61],
    ['never seen', 0, 0, 128],
  ])('the restart is %s: the last job ends with it', async (_, from, to, looks) => {
    const { system, plan } = await wanted({})();
    let count = 0;
    const world: World = {
      ...hubWorld({ isAwaited: () => true, report: () => {} }),
      async read([, , idx]) {
        const hasBegun = sent(/^reset/).length > 0;
        // Reads before the reset command belong to earlier jobs and are not counted.
        if (hasBegun) count++;
        const controllerState = hasBegun && count >= from && count <= to ? 210 : 320;
        // Just the row with index 0 carries the made-up state, and only once the restart has been
        // ordered; otherwise the row stays as it was read.
        return idx === '0' && hasBegun ? acSystem.write({ controllerState }, system.row) : system.row;
      },
    };
    expect(await later(commit(plan, { ...system, now: { zones: 0 } }, world, () => {}))).toBe(true);
    expect(count).toBe(looks);
  });

  test('of a system with fan-coil units, each of them', async () => {
    const system = await systemAt(POOL_HOUSE);
    // Plans are keyed by the index of a unit, while the name and swing come from its position in
    // the list.
    const units = Object.fromEntries(
      system.units.map(({ idx }, place) => [idx, { name: `Unit ${place}`, sensor: 1, swing: place }]),
    );
    simulatedHome.clearCalls();
    const { isDone, results } = await run({ ...noPlan, units }, system);
    expect([isDone, results.map(({ title }) => title)]).toEqual([true, expect.arrayContaining(['Set FCUs'])]);
    const read = (idx: string) => vrfUnit.read(simulatedHome.row(POOL_HOUSE, '43', idx));
    expect(
      ['0', '1', '2'].map(read).map(({ name, controlSensor, swingModes }) => [name, controlSensor, swingModes]),
    ).toEqual([
      ['Pool House Air', 'returnAir', 0],
      ['Unit 1', 'wireless', 1],
      ['Unit 2', 'wireless', 2],
    ]);
  });
});

/** A hub that tells its rows some seconds after it has been asked. */
test('what others have set up meanwhile is shown, and stays', async () => {
  const { refreshDevices } = library;
  vi.spyOn(library, 'refreshDevices').mockImplementation(async (request) => {
    // The promise ends at once while the rows follow 2.5 seconds later, so a finished refresh does
    // not mean that the rows are there.
    setTimeout(() => void refreshDevices(request), 2500);
  });
  const { result } = renderHook(() => useWizard(['e5a7702bc', '0', '0', '2']));
  const { current: wizard } = result;
  simulatedHome.patch(NEW_HUB, '1', '0', { name: 'Old Den', ZoneType: 'auto', Area: '31' });
  simulatedHome.patch(NEW_HUB, '1', '1', { name: 'Attic', ZoneType: 'auto', Area: '33' });
  // Still before the late rows arrive, so the edits below are made on a system that isn't up to
  // date.
  await act(() => vi.advanceTimersByTimeAsync(1500));
  act(() => {
    wizard.setZone(0, { name: 'Den' });
    wizard.want({ capacity: 9 });
  });
  await act(() => vi.advanceTimersByTimeAsync(10_000));
  const { plan = noPlan, system } = result.current;
  if (!system) throw new Error('The system can’t be read');
  // Edits win field by field: zone 0 keeps the typed name and takes area 31 from the hub. Zone 1
  // was not touched and shows what the hub tells.
  expect(zonesOf(plan, system).slice(0, 2)).toMatchObject([
    { name: 'Den', area: 31 },
    { name: 'Attic', area: 33 },
  ]);
  // Renamed once more after the plan was made. The run must leave this zone alone, so a single
  // rename for zone 0 is expected.
  simulatedHome.patch(NEW_HUB, '1', '1', { name: 'Loft' });
  simulatedHome.clearCalls();
  expect(await run(plan, system)).toMatchObject({ isDone: true });
  expect(sent(/^(rename|setZone|setNo)/)).toEqual(['renameAirconZone 1/0 Den']);
});

describe('the code of a job', () => {
  // Each code breaks one rule, and the problem names the field. A name of 16 characters is too
  // long, and noz has to match the number of zones listed. The last row passes: a number may come
  // as text, and the brand may be missing.
  test.each([
    ['not JSON', 'QR Code'],
    [code({ id: 0 }), 'Source'],
    [code({ n: 'A name of 16 let' }), 'AC Name'],
    [code({ b: 77 }), 'Aircon Brand'],
    [code({ cs: 4 }), 'Control Sensor Type'],
    [code({ noz: 15 }), 'Num of Zones'],
    [code({ uc: 2.5 }), 'Unit Capacity'],
    [code({ fa: 2 }), 'Fan Auto'],
    [code({ noz: 2 }), 'Zones data'],
    [code({ noz: 1, z: [['', 1, 3]] }), 'Zone Name'],
    [code({ noz: 1, z: [['Den', 5, 3]] }), 'Zone Type'],
    [code({ noz: 1, z: [['Den', 1, 0]] }), 'Zone Area'],
    [
      code({
        f: [
          ['A', 0, 0, 2],
          ['B', 0, 0, 2],
        ],
      }),
      'FCU Duplicate Host Module ID',
    ],
    [code({ f: [['A', 0, 4, 2]] }), 'FCU Swing Type'],
    [code({ uc: '12', noz: 0, z: [], b: undefined }), undefined],
  ])('%s: %s', async (text, problem) => {
    const system = await systemAt(POOL_HOUSE);
    expect(readJobCode(text, noPlan, system).problem).toBe(problem);
  });

  // Limits are taken as a pair that makes sense: B18C26 gives 18 and 26, while B26C18, with the
  // lowest above the highest, gives neither. Malformed options are left out without a problem
  // being raised.
  test.each([
    ['A1B18C26D0', {}],
    ['B18C26', { lowest: 18, highest: 26 }],
    ['B26C18', {}],
    ['A7B12D1', { hideInduct: 1 }],
    ['B180C2x', {}],
  ])('options %s', async (o, wanted) => {
    const system = await systemAt(NEW_HUB);
    const { inductEnergy, lowest, highest, hideInduct } = readJobCode(code({ o }), noPlan, system).plan.wanted;
    expect({ inductEnergy, lowest, highest, hideInduct }).toEqual({
      ...{ inductEnergy: undefined, lowest: undefined, highest: undefined, hideInduct: undefined },
      ...wanted,
    });
  });

  test('names the units that it knows; others take the first that is free', async () => {
    const system = await systemAt(POOL_HOUSE);
    // The last number names the unit. Sauna finds its own with 2, but 99 fits none, so Lost goes
    // to the first free place.
    const f = [
      ['Sauna', 1, 2, 2],
      ['Lost', 0, 1, 99],
    ];
    const { plan } = readJobCode(code({ noz: 0, z: [], f }), noPlan, system);
    expect(unitsOf(plan, system).map(({ name }) => name)).toEqual(['Lost', 'Sauna', 'Guest Room']);
    // The first unit shares its name and sensor with the whole system, so Lost becomes the
    // system's name as well.
    expect(plan.wanted).toMatchObject({ name: 'Lost', sensor: 0 });
  });
});

test('how much has been done only grows', async () => {
  const system = await systemAt(NEW_HUB);
  const told: (readonly [label: string, percent?: number])[] = [];
  const world = hubWorld({ isAwaited: () => true, report: (...progress) => told.push(progress) });
  await later(commit(readJobCode(code(), noPlan, system).plan, system, world, () => {}));
  // Reports without a percentage are dropped, while a 0 would stay in the list.
  const percents = told.flatMap(([, percent]) => percent ?? []);
  // Compared with a sorted copy: equal neighbours are allowed, a step back is not.
  expect(percents).toEqual([...percents].sort((a, b) => a - b));
  expect(told).toContainEqual(['Set Zone 3: Hall', 34]);
});
