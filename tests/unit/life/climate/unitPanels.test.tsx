/*
 * Opens the climate panel for rows of ducted, split and fan-coil units and zones, and checks what
 * it shows, which limits its dial has and what it sends. The small builders make a row from a few
 * values, openPanel renders it together with any related rows, and the tests then read labels by
 * role or press buttons. Without a callback a change is looked for among the sent commands; with
 * one, as in a scene, the changed row is handed to the callback and nothing is sent.
 */
import { screen } from '@testing-library/react';
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';

import { acSystem, type Row, splitUnit, vrfUnit, zone } from '../../../../src/protocol';
import * as part from '../../../../src/simulator/households/parts';
import { newHub, only } from '../../frames/lists/showComponent';
import { openPanel } from '../../frames/panels/openPanel';
import { phone, press, resizeWindow, settle } from '../../widgets/show';

beforeAll(() => resizeWindow(phone));
afterAll(() => resizeWindow());
afterEach(() => vi.restoreAllMocks());

/**
 * Labels of one role in document order, split by aria-disabled: by default those that can be used,
 * with isShut those that can only be read. An element without the attribute counts as usable.
 */
const labels = (role: string, isShut = false) =>
  screen
    .queryAllByRole(role)
    .filter((element) => (element.getAttribute('aria-disabled') === 'true') === isShut)
    .map((element) => element.getAttribute('aria-label'));

const ducted = (values: Parameters<typeof part.acSystem>[1]) =>
  only(part.acSystem(newHub(), { name: 'Air', ...values }));
const split = (values: Parameters<typeof part.splitUnit>[1]) => only(part.splitUnit(newHub(), { On: true, ...values }));
const fanCoil = (values: Parameters<typeof part.vrfUnit>[1]) => only(part.vrfUnit(newHub(), { On: true, ...values }));
/**
 * The two speeds differ on purpose, so that a test can tell which one the panel took: 60% in
 * "Cool", 40% in "Exhaust".
 */
const cooler = (values: Parameters<typeof part.acSystem>[1]) =>
  ducted({
    cpuType: '2',
    Extra: part.extra({ FanSpeed: 60, ExhSpeed: 40, RhRead: 48, State: 'Cooling', DisplayTempReading: false }),
    ...values,
  });

// The first list holds the tabs that can be opened, the second those that are shown but shut. The
// same value can move between them: a cooler's humidity is a mere reading in "Cool" but can be
// opened in "Auto".
test.each([
  ['a ducted unit', ducted({}), ['Setpoint 23.5°C', 'Fan Speed Auto', 'Mode Cool'], []],
  [
    'a gas heater: no fan speeds',
    ducted({ unitBrand: 'Gas Heat', gasHeatType: 0, mode: 'Heat' }),
    ['Setpoint 23.5°C', 'Mode Heat'],
    [],
  ],
  ['ventilation: nothing else', ducted({ unitBrand: 'Gas Heat', gasHeatType: 11 }), ['Fan Speed Auto'], []],
  [
    'Brivis: its names for modes',
    ducted({ unitBrand: 'Brivis', mode: 'Exhaust' }),
    ['Setpoint 23.5°C', 'Fan Speed Auto', 'Mode Gas Heat'],
    [],
  ],
  ['a cooler in "Cool"', cooler({}), ['Fan Speed 60%', 'Mode Cool'], ['Humidity 48%']],
  ['a cooler in "Exhaust"', cooler({ mode: 'Exhaust' }), ['Fan Speed 40%', 'Mode Exhaust'], ['Humidity 48%']],
  ['a cooler in "Auto"', cooler({ mode: 'Auto' }), ['Setpoint 23.5°C', 'Humidity 48%', 'Mode Auto'], []],
  ['a cooler in "Pump"', cooler({ mode: 'Pump' }), ['Mode Pump'], ['Setpoint 23.5°C', 'Humidity 48%']],
  ['a split unit that dries', split({ Mode: 'Dry', Fan: 'Low' }), ['Setpoint 23°C', 'Mode Dry'], ['Fan Speed Auto']],
  ['a split unit that ventilates', split({ Mode: 'Vent', brand: 3 }), ['Fan Speed Auto', 'Mode Vent'], ['Setpoint -']],
] as const)('%s', async (_, row, tabs, readings) => {
  await openPanel(row);
  expect(labels('tab')).toEqual(tabs);
  expect(labels('tab', true)).toEqual(readings);
});

// Limits of a fan-coil unit are given highest first, so [28, 16] means 16 to 28. An economy lock's
// upper limit of 26.5 comes out as 26, and missing limits leave 15 to 30.
test.each([
  ['brand 1', split({ brand: 1 }), 17, 30],
  ['brand 2', split({ brand: 2 }), 10, 30],
  ['brand 3', split({ brand: 3 }), 16, 30],
  ['an unknown brand', split({ brand: 7 }), 15, 30],
  ['a fan-coil unit', fanCoil({}), 15, 30],
  ['a fan-coil unit with limits', fanCoil({ setpointLimits: [28, 16] }), 16, 28],
  ['a fan-coil unit with wide limits', fanCoil({ setpointLimits: [35, 10] }), 10, 35],
  ['an economy lock', ducted({ ecoLock: true, EcoMin: 18, EcoMax: 26.5 }), 18, 26],
  ['an economy lock without limits', ducted({ ecoLock: true, EcoMin: undefined, EcoMax: undefined }), 15, 30],
])('the setpoint of %s goes from %i to %i', async (_, row, min, max) => {
  await openPanel(row);
  const dial = screen.getByRole('slider', { name: 'Setpoint' });
  expect([dial.getAttribute('aria-valuemin'), dial.getAttribute('aria-valuemax')]).toEqual([`${min}`, `${max}`]);
});

test.each([
  [ducted({}), undefined],
  [fanCoil({ swingModes: 0 }), undefined],
  [fanCoil({ swingModes: 1, swing: 1 }), 'Horizontal'],
])('swing %#', async (row, caption) => {
  await openPanel(row);
  expect(screen.queryByRole('button', { name: /^Swing/ })?.textContent).toBe(caption);
});

// Swing is offered only in the first case: two zones take it away, and so does a unit whose
// swingModes is 0.
test.each([
  [0, { swing: 2 }, 'Vertical'],
  [0, { swing: 2, swingModes: 0 }, undefined],
  [2, { swing: 2 }, undefined],
])('a virtual VRF system with %i zones has the swing of its first unit: %j', async (NoOfZones, first, caption) => {
  const system = ducted({ cpuType: '873', NoOfZones, CnstCtrlArea: 3 });
  // The unit is built on the system's own uid, which ties the two rows together.
  const { sent } = await openPanel(system, undefined, ...part.vrfUnit(system[0] ?? '', first));
  const swing = screen.queryByRole('button', { name: /^Swing/ });
  expect(swing?.textContent).toBe(caption);
  if (!swing) return;
  press('Swing, Vertical');
  press('Horizontal');
  await settle();
  // The command carries the code of the chosen swing, 1 for "Horizontal", and not its name.
  expect(sent()).toEqual(['setVrfUnitSwing 1']);
});

test('a system that follows a zone shows its setpoint, and nobody sets it there', async () => {
  // The two setpoints differ so that the label proves its source: 25 is the zone's, 22 the
  // system's own.
  const system = ducted({ controlSensor: 'zones', masterZone: 0, setpoint: 22 });
  await openPanel(system, undefined, ...part.zone(system[0] ?? '', { name: 'Den', setpoint: 25 }));
  expect(labels('tab')[0]).toBe('Setpoint 25°C');
  expect(labels('button')).toContain('Set by Den');
  expect(labels('button')).not.toContain('Increase setpoint');
});

const NOT_SET = 'Not Set';

/** As a list hands a component to a scene's editor: nothing is chosen yet. */
const unset = (row: Row, fields: readonly number[], setpoint: number) =>
  row.map((text, index) => (fields.includes(index) ? NOT_SET : index === setpoint ? '0' : text));
const ac = acSystem.at;
const acMember = () => unset(ducted({}), [ac.power, ac.mode, ac.fanSpeed, ac.sleepTimer], ac.setpoint);

// Choices end up in the row given to onDone, which is read after the panel is unmounted. Fields
// that nobody touched must still say "Not Set", or the scene would change them too.
test('a scene gets what was set on the panel, and the unit nothing', async () => {
  const onDone = vi.fn();
  const { sent, unmount } = await openPanel(acMember(), onDone);
  press('Increase setpoint');
  press('Increase setpoint');
  press(`Mode ${NOT_SET}`, 'tab');
  press('Heat', 'radio');
  press('Power');
  unmount();
  const [kept] = onDone.mock.calls[0] ?? [];
  // The slice relies on power, mode, fan speed and sleep timer being neighbouring columns in this
  // order.
  expect(kept.slice(ac.power, ac.sleepTimer + 1)).toEqual(['On', 'Heat', NOT_SET, NOT_SET]);
  // Two steps up from the stored '0' come to '1600', so the steps are not simply added to zero.
  expect(kept[ac.setpoint]).toBe('1600');
  expect(sent()).toEqual([]);
});

// The second press on "Heat" takes the first one back, so the field returns to "Not Set" and does
// not keep the mode.
test('a mode that is chosen once more is left alone by the scene', async () => {
  const onDone = vi.fn();
  const { unmount } = await openPanel(acMember(), onDone);
  press(`Mode ${NOT_SET}`, 'tab');
  press('Heat', 'radio');
  press('Heat', 'radio');
  unmount();
  expect(onDone.mock.calls[0]?.[0][ac.mode]).toBe(NOT_SET);
});

test('a fan-coil unit has no swing in a scene', async () => {
  const { at } = vrfUnit;
  // Power is not among the unset fields, so its button still says "On". The pattern below also
  // matches "Swing", so a swing button would turn up as an extra entry and fail the test.
  const row = unset(fanCoil({}), [at.mode, at.fanSpeed, at.sleepTimer], at.FCUSetpoint);
  await openPanel(row, vi.fn());
  expect(labels('button').filter((name) => /Swing|Sleep|Power/.test(name ?? ''))).toEqual([
    'Sleep timer, Not Set',
    'Power, On',
  ]);
});

/**
 * Spoils the columns after index 7 with the text "undefined", except those listed in known; the
 * columns up to 7 keep what identifies the row.
 */
const junk = (row: Row, known: Readonly<Record<number, string>>) =>
  row.map((text, index) => known[index] ?? (index > 7 ? 'undefined' : text));
const climateZone = only(part.zone(newHub(), { name: 'Attic' }));

// Known holds just the state that the panel needs to offer the control. A step down from an
// unreadable setpoint sends 15.0, and one from an unreadable airflow sends 95, so no NaN gets into
// a command.
test.each([
  ['a ducted unit', junk(ducted({}), { [ac.power]: 'On' }), 'setAirconSetpoint 15.0'],
  ['a split unit', junk(split({}), { [splitUnit.at.On]: 'On' }), 'setSplitUnitSetpoint 15.0'],
  ['a fan-coil unit', junk(fanCoil({}), { [vrfUnit.at.On]: 'On' }), 'setVrfUnitSetpoint 15.0'],
  [
    'a zone',
    junk(climateZone, { [zone.at.Mode]: 'Climate', [zone.at.ZoneType]: 'auto' }),
    'setAirconZoneSetpoint 15.0',
  ],
  ['an open zone', junk(climateZone, { [zone.at.Mode]: 'Open' }), 'setAirconZoneMaxAir 95'],
])('a step from a value that %s doesn’t tell leads to one that makes sense', async (_, row, command) => {
  // Time is faked before the panel opens, so that timers started by it or by the press run only
  // when the test advances them.
  vi.useFakeTimers();
  const { sent } = await openPanel([newHub(), ...row.slice(1)]);
  // The expected command also picks the button: setAirconZoneMaxAir has no "Setpoint" in it, so
  // the airflow is lowered there.
  press(command.includes('Setpoint') ? 'Decrease setpoint' : 'Decrease airflow');
  await vi.advanceTimersByTimeAsync(5000);
  expect(sent()).toEqual([command]);
});
