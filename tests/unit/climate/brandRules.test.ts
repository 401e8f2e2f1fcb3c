import { expect, test } from 'vitest';

import {
  displayUnitBrandWithOEM,
  getACUnitFanArrayWithUnitBrand,
  getACUnitModeWithUnitBrand,
  toggleACUnitFanWithUnitBrandAndCurrentFan,
  toggleACUnitModeWithUnitBrandAndCurrentMode,
  type Unit,
} from '../../../src/climate/brandRules';

const unit = (unitBrand: string, more: Partial<Unit> = {}): Unit => ({ unitBrand, cpuType: '0', ...more });
const cooler = (more: Partial<Unit> = {}) => unit('Fujitsu', { cpuType: '2', ...more });

test.each([
  ['any brand', unit('Daikin'), 'Cool Heat Vent Dry Auto'],
  ['Fujitsu', unit('Fujitsu'), 'Cool Heat Vent Dry'],
  ['a cooler of any brand', cooler(), 'Cool Vent Auto Pump'],
  ['a cooler with an exhaust fan', cooler({ Extra: { ExhEn: true } }), 'Cool Vent Auto Exhaust Pump'],
  ['Brivis of no type', unit('Brivis'), 'Cool Heat Vent Dry Auto'],
  ['Brivis heater', unit('Brivis', { gasHeatType: 1 }), 'Heat Vent'],
  ['universal controller of no type', unit('Gas Heat'), 'Heat Vent'],
  ['universal controller of another type', unit('Gas Heat', { gasHeatType: 7 }), 'Cool Heat Vent Auto'],
])('modes: %s', (_, given, modes) => {
  expect(getACUnitModeWithUnitBrand(given).join(' ')).toBe(modes);
  expect(getACUnitModeWithUnitBrand(given, true).join(' ')).toBe(`NotSet ${modes}`);
});

test.each([
  ['any brand', unit('Daikin'), 'Low Medium High'],
  ['two speeds', unit('Daikin', { fanType: '2-speed' }), 'Low High'],
  ['a cooler', cooler({ fanType: '2-speed' }), 'Quiet Low Medium High'],
  ['Braemer', unit('Braemer'), 'Quiet Low Medium High Boost Turbo'],
  ['Braemer, ventilating', unit('Braemer', { mode: 'Vent' }), 'Quiet Low Medium High Boost'],
  ['a fourth speed', unit('Mitsubishi Electric', { gasHeatType: 1, fanType: '2-speed' }), 'Quiet Low Medium High'],
  ['a universal controller', unit('Gas Heat', { gasHeatType: 5, fanType: '2-speed' }), 'Low Medium High'],
])('fan speeds: %s', (_, given, speeds) => {
  expect(getACUnitFanArrayWithUnitBrand(given).join(' ')).toBe(speeds);
});

/** What taps lead to, until one comes round again. */
function taps<Name extends string>(first: Name, next: (name: Name) => Name): string {
  const names = [first];
  for (let name = next(first); !names.includes(name); name = next(name)) names.push(name);
  return names.join(' ');
}

test.each([
  ['any brand', unit('Daikin'), 'Cool Heat Vent Dry Auto', 'Low Medium High Auto'],
  ['two speeds', unit('Daikin', { fanType: '2-speed' }), 'Cool Heat Vent Dry Auto', 'Low High Auto'],
  ['no automatic fan', unit('Daikin', { fanType: 'disabled' }), 'Cool Heat Vent Dry Auto', 'Low Medium High'],
  ['Fujitsu', unit('Fujitsu'), 'Cool Heat Vent Dry', 'Low Medium High Auto'],
  ['a cooler', cooler(), 'Cool Auto Pump Vent', 'Low Medium High Quiet'],
  ['Braemer', unit('Braemer'), 'Cool Heat Vent Dry Auto', 'Low Medium High Boost Turbo Auto Quiet'],
  ['a heater', unit('Gas Heat', { gasHeatType: 8 }), 'Cool Heat', 'Low'],
])('taps step through what the unit offers: %s', (_, given, modes, speeds) => {
  const nextMode = (mode: string): string => toggleACUnitModeWithUnitBrandAndCurrentMode({ ...given, mode });
  const nextFan = (speed: string): string => toggleACUnitFanWithUnitBrandAndCurrentFan(given, speed);
  expect(taps('Cool', nextMode)).toBe(modes);
  expect(taps('Low', nextFan)).toBe(speeds);
});

test('a scene can leave mode and fan as they are', () => {
  const scene = (mode: string) => toggleACUnitModeWithUnitBrandAndCurrentMode(unit('Daikin', { mode }), true);
  expect([scene('Dry'), scene('NotSet')]).toEqual(['NotSet', 'Auto']);
  const fan = (speed: string) => toggleACUnitFanWithUnitBrandAndCurrentFan(unit('Daikin'), speed, true);
  expect([fan('Auto'), fan('NotSet')]).toEqual(['NotSet', 'Low']);
});

test('a brand that is sold under a shorter name', () => {
  expect(displayUnitBrandWithOEM('Fennow/Midea', '8')).toBe('Fennow');
  expect(displayUnitBrandWithOEM('Fennow/Midea', '7')).toBe('Fennow/Midea');
  expect(displayUnitBrandWithOEM('Gree', '8')).toBe('Gree');
});
