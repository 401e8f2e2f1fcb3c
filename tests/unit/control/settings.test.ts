/*
 * Checks the settings pages of air conditioners and lights: which lines a device gets, where a
 * press on a stepper leads, and which command a line sends. A page is data whose sections and
 * lines carry their own conditions and setters, so the tests pick a line by its title and call it
 * with a mock panel. The options passed with a command tell how the change will be recognized in
 * the row, and several tests compare them too.
 */
import { expect, test, vi } from 'vitest';

import { acUnitSettings } from '../../../src/climate/acUnitSettings';
import { type SettingsPage, valueAfter } from '../../../src/control/settings';
import { lightSettings } from '../../../src/devices/lightSettings';
import { acSystem, device, type Row } from '../../../src/protocol';
import { rowAfter } from '../../../src/protocol/outcome';
import * as part from '../../../src/simulator/households/parts';

const facts = { firmware: '', kept: {}, zones: [], coolerZones: [] };
/**
 * A section or line without a condition is shown. A section that is hidden takes its lines with
 * it, whatever their own conditions say.
 */
const linesOf = (page: SettingsPage, row: Row) =>
  (page.sections ?? [])
    .filter((section) => section.if?.(row, facts) ?? true)
    .flatMap(({ lines }) => lines.filter((line) => line.if?.(row, facts) ?? true));

const unit = (values: object): Row => part.acSystem('settings1', { name: 'Air', ...values })[0] ?? [];

// Just a few telling titles are checked for each unit: those that must be there and those that
// must not. Some hang on a single value, such as the prewash time, which is missing while PrewEn
// is false.
test.each([
  ['a ducted unit', {}, ['Number of Zones', 'Control Sensor'], ['CO2 Setpoint', 'Prewash', 'Mode Option']],
  ['an old controller', { proto: '1' }, ['Lock Temperatures', 'Manufacturer'], ['Scrooge', 'Control Sensor']],
  ['a cooler', { cpuType: '2', Extra: part.extra({ PrewEn: false }) }, ['Prewash'], ['Prewash time', 'Damper Timing']],
  [
    'fresh air alone',
    { unitBrand: 'Gas Heat', gasHeatType: 11, Extra: part.extra({ UseEco2Control: true, Eco2Setpoint: 800 }) },
    ['CO2 Setpoint'],
    ['Stage Delay', 'Number of Zones', 'Lock Temperatures'],
  ],
])('%s has settings of its own', (_, values, there, missing) => {
  const titles = linesOf(acUnitSettings, unit(values)).map(({ title }) => title);
  expect(titles).toEqual(expect.arrayContaining(there));
  for (const title of missing) expect(titles).not.toContain(title);
});

const lampPage: SettingsPage = lightSettings;
const lamp: Row = part.device('settings1', { Type: 'CACD', name: 'Lamp', qelsor: true })[0] ?? [];
/** The stepper of a stage, pressed on a row that shows what was asked before. */
function step(stage: string, title: string, value: number, row: Row) {
  // The stage has to be found first, since the title of a line alone needn't tell one stage from
  // another.
  const { lines = [] } = lampPage.sections?.find((section) => section.title === stage) ?? {};
  const line = lines.find((each) => each.title === title);
  const panel = { row, change: vi.fn(), tell: vi.fn() };
  // If no stepper is found nothing is called, and a test that expects a command then fails for
  // lack of one.
  if (line?.kind === 'stepper') line.set(panel as never, value, {});
  return panel;
}

test('a value that shares its command with others takes them along as they are shown', () => {
  const [first] = step('Stage 1', 'Silent time', 15, lamp).change.mock.lastCall ?? [];
  // The row already includes the first command, so its 15 goes along with the new 5. Built from
  // the plain lamp, the second command would put the silent time back.
  const [second, options] = step('Stage 2', 'Dim to', 5, rowAfter(lamp, first)).change.mock.lastCall ?? [];
  expect(second.slice(5)).toEqual(['15', '50', '20', '5', '0']);
  expect(options).toMatchObject({ field: device.at.occLevel2, value: '5' });
});

test('nothing goes out while the hub has not told all that goes along', () => {
  // The missing delay belongs to stage 2, yet it stops a change to stage 1 because one command
  // carries the values of both. The user is told instead.
  const { change, tell } = step('Stage 1', 'Dim to', 5, device.write({ occDelay2: undefined }, lamp));
  expect(change).not.toHaveBeenCalled();
  expect(tell).toHaveBeenCalledWith(expect.stringContaining('has not told'));
});

// Setpoints go out in hundredths, heating first: 20 and 13 become 2000 and 1300. The heating value
// isn't moved to its limits, as people didn't ask for that change.
test('a Temperzone unit gets both setpoints in one command, and keeps the other one even beyond its limits', () => {
  const row = unit({ unitBrand: 'Temperzone', Extra: part.extra({ HeatSetpoint: 20, CoolSetpoint: 12 }) });
  const line = linesOf(acUnitSettings, row).find(({ title }) => title === 'Cool Mode Setpoint');
  const change = vi.fn();
  if (line?.kind === 'stepper') line.set({ row, change } as never, 13, facts);
  expect(change.mock.lastCall?.[0].slice(5)).toEqual(['2000', '1300']);
  // Applying the command to the row must give degrees again, so 1300 reads as 13.
  expect(acSystem.read(rowAfter(row, change.mock.lastCall?.[0])).Extra).toMatchObject({ CoolSetpoint: 13 });
  expect(change.mock.lastCall?.[1]).toMatchObject({ field: acSystem.at.Extra, member: 'CoolSetpoint', value: '1300' });
});

// The new type is sent together with six further values. The second unit starts from a type
// without them, and its command must still be complete.
test.each([
  ['of stages', 3, ['0', '3', '5', '1', '10', '1', '0']],
  ['of ventilation, which has none of the other values', 11, ['0', '68', '67', '65', '64', '1', '1']],
])('the type of a universal controller %s can be changed', (_, gasHeatType, sent) => {
  const row = unit({ unitBrand: 'Gas Heat', gasHeatType });
  const line = linesOf(acUnitSettings, row).find(({ title }) => title === 'Universal Controller Type');
  const change = vi.fn();
  if (line?.kind === 'picker') line.set({ row, change } as never, 0, facts);
  expect(change.mock.lastCall?.[0].slice(5)).toEqual(sent);
});

// Switching off is confirmed by the type becoming "disabled". Switching on is confirmed by any
// other type, so the check doesn't depend on which one the unit then reports.
test.each([
  ['3-speed', true, '0', '='],
  ['disabled', false, '1', '!='],
] as const)('a fan of type "%s": automatic is %s, and the type confirms the other', (fanType, is, sent, operator) => {
  const row = unit({ fanType });
  const line = linesOf(acUnitSettings, row).find(({ title }) => title === 'Automatic Fan');
  const change = vi.fn();
  // Throwing here makes a missing switch fail clearly, and lets the compiler treat the line as a
  // switch below.
  if (line?.kind !== 'switch') throw new Error('There is no such switch');
  line.set({ row, change } as never, !is, facts);
  expect([line.value(row, facts), change.mock.lastCall?.[0].at(-1)]).toEqual([is, sent]);
  expect(change.mock.lastCall?.[1]).toMatchObject({ field: acSystem.at.fanType, operator, value: 'disabled' });
});

// One step from 7 to 8 sends two commands: the capacity goes first, in after, and the airflow of
// 540 that belongs to it is the main command.
test('a unit of another capacity gets the airflow that it needs', () => {
  const row = unit({ UnitCapacity: 7, FanCapacity: 380 });
  const line = linesOf(acUnitSettings, row).find(({ title }) => title === 'Unit Capacity');
  const change = vi.fn();
  if (line?.kind === 'stepper') line.set({ row, change } as never, 8, facts);
  const [command, { after }] = change.mock.lastCall ?? [];
  // Skips the four address items and keeps the name and the first value.
  expect([...after, command].map(([name, , , , , value]) => [name, value])).toEqual([
    ['setFanUnitCapacity', '8'],
    ['setFanCapacity', '540'],
  ]);
});

// The steps grow with the value: 15 minutes from 30 to 45, 30 from 60 to 90, and 60 just below the
// top. A value between steps goes to the neighboring one, so 100 leads to 90 or 120. At 1 and at
// 3000 a press outward changes nothing.
test.each([
  [30, 20, 45],
  [50, 45, 60],
  [60, 45, 90],
  [100, 90, 120],
  [1, 1, 5],
  [3000, 2940, 3000],
])('a drain cycle of %i minutes: "-" leads to %i, "+" to %i', (minutes, less, more) => {
  const row = unit({ cpuType: '2', Extra: part.extra({ DrCycEn: true, DrCycPer: minutes }) });
  const line = linesOf(acUnitSettings, row).find(({ title }) => title === 'Drain cycle time');
  if (line?.kind !== 'stepper') throw new Error('There is no such stepper');
  const range = line.range(row, facts);
  expect([-1, 1].map((change) => valueAfter(line, range, minutes, change))).toEqual([less, more]);
});

// A heating setpoint of 20 lies below the lower limit of 30. "+" jumps straight to 30, while "-"
// stays at 20, because clamping it would raise the value on a press meant to lower it.
test('a setpoint beyond its limits is led back to them, and never the other way', () => {
  const row = unit({ unitBrand: 'Temperzone', Extra: part.extra({ HeatSetpoint: 20 }) });
  const line = linesOf(acUnitSettings, row).find(({ title }) => title === 'Heat Mode Setpoint');
  if (line?.kind !== 'stepper') throw new Error('There is no such stepper');
  expect([-1, 1].map((change) => valueAfter(line, line.range(row, facts), 20, change))).toEqual([20, 30]);
});
