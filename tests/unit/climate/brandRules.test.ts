/*
 * Pins down which modes and fan speeds a unit offers, by brand, type of unit and settings. One set
 * of tables checks the lists offered, another walks through repeated taps, since tapping follows
 * an order of its own. The expected lists are joined to strings, so order counts as well as
 * content.
 */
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
/**
 * A cpuType of '2' makes a cooler, whatever the brand. The brand given here has its own rule
 * without Auto, so the tests show that the cooler's rule wins.
 */
const cooler = (more: Partial<Unit> = {}) => unit('Fujitsu', { cpuType: '2', ...more });

/**
 * The gasHeatType decides what this brand offers, so the rows name its number.
 */
const universal = (gasHeatType: number | undefined, more: Partial<Unit> = {}) =>
  unit('Gas Heat', { gasHeatType, ...more });
const ALL = 'Cool Heat Vent Dry Auto';

// Brand names are compared with their capitals: written small, the same brand loses its special
// rule and gets all five modes. A ConfigMode of 1 wins over a gasHeatType of 0. For the universal
// controller a missing type counts as 0.
test.each([
  ['any brand', unit('Daikin'), ALL],
  ['a brand of other letters', unit('fujitsu'), ALL],
  ['Fujitsu', unit('Fujitsu'), 'Cool Heat Vent Dry'],
  ['a cooler of any brand', cooler(), 'Cool Vent Auto Pump'],
  ['a cooler with an exhaust fan', cooler({ Extra: { ExhEn: true } }), 'Cool Vent Auto Exhaust Pump'],
  ['Brivis of no type', unit('Brivis'), ALL],
  ['Brivis 0', unit('Brivis', { gasHeatType: 0 }), ALL],
  ['Brivis 1', unit('Brivis', { gasHeatType: 1 }), 'Heat Vent'],
  ['Brivis 1 by its newer setting', unit('Brivis', { gasHeatType: 0, Extra: { ConfigMode: 1 } }), 'Heat Vent'],
  ['Brivis 2', unit('Brivis', { gasHeatType: 2 }), 'Cool Vent Dry Auto Exhaust Pump'],
  ['universal controller of no type', universal(undefined), 'Heat Vent'],
  ['universal controller 0', universal(0), 'Heat Vent'],
  ['universal controller 1', universal(1), 'Cool Vent'],
  ['universal controller 2', universal(2), 'Cool Heat Vent'],
  ['universal controller 3', universal(3), 'Cool Heat Vent Auto'],
  ['universal controller 5', universal(5), ALL],
  ['universal controller 8', universal(8), 'Heat'],
  ['universal controller 10', universal(10), 'Vent'],
  ['universal controller 12', universal(12), ALL],
  ['universal controller 13', universal(13), 'Cool Heat Vent Auto'],
])('modes: %s', (_, given, modes) => {
  expect(getACUnitModeWithUnitBrand(given).join(' ')).toBe(modes);
});

const SIX = 'Quiet Low Medium High Boost Turbo';

/** In any mode, while it only ventilates, and with a fan of two speeds. */
test.each([
  ['any brand', unit('Daikin'), 'Low Medium High', 'Low Medium High', 'Low High'],
  ['a cooler', cooler(), 'Quiet Low Medium High', 'Quiet Low Medium High', 'Quiet Low Medium High'],
  ['Braemer', unit('Braemer'), SIX, 'Quiet Low Medium High Boost', 'Low High'],
  ['Brivis', unit('Brivis'), SIX, SIX, SIX],
  ['Gree', unit('Gree'), SIX, 'Quiet Low Medium High', 'Low High'],
  ['Gree3', unit('Gree3'), 'Quiet Low Medium High Turbo', 'Quiet Low Medium High Turbo', 'Quiet Low Medium High Turbo'],
  ['Haier2', unit('Haier2'), 'Quiet Low Medium High Turbo', 'Quiet Low Medium High', 'Low High'],
  ['Mitsubishi Electric', unit('Mitsubishi Electric'), 'Low Medium High', 'Low Medium High', 'Low High'],
  [
    'Mitsubishi Electric with a fourth speed',
    unit('Mitsubishi Electric', { gasHeatType: 0, Extra: { Fan4Speeds: true } }),
    'Quiet Low Medium High',
    'Quiet Low Medium High',
    'Quiet Low Medium High',
  ],
  [
    'Mitsubishi Heavy Industries',
    unit('Mitsubishi Heavy Industries'),
    'Low Medium High Boost',
    'Low Medium High Boost',
    'Low High',
  ],
  ['universal controller 0', universal(0), 'Low', 'Low', 'Low'],
  ['universal controller 5', universal(5), 'Low Medium High', 'Low Medium High', 'Low Medium High'],
  ['universal controller 11', universal(11), 'Low Medium High', 'Low Medium High', 'Low Medium High'],
  ['universal controller 12', universal(12), 'Low Medium High', 'Low Medium High', 'Low Medium High'],
])('fan speeds: %s', (_, given, ...speeds) => {
  // The same unit three times: without a mode, ventilating, and ventilating with a two-speed fan.
  // Brands differ in what the last two change: some drop Boost or Turbo when ventilating, many
  // fall back to Low High, and some ignore both.
  const units = [given, { ...given, mode: 'Vent' }, { ...given, mode: 'Vent', fanType: '2-speed' }];
  expect(units.map((each) => getACUnitFanArrayWithUnitBrand(each).join(' '))).toEqual(speeds);
});

/** What taps lead to, until one comes round again. */
function taps<Name extends string>(first: Name, next: (name: Name) => Name): string {
  const names = [first];
  // Stops at any name seen before, not just at the first, so a step that stays where it is ends
  // the walk too. A cooler goes Cool, Auto, Pump, Vent, and the next tap would give Cool again.
  for (let name = next(first); !names.includes(name); name = next(name)) names.push(name);
  return names.join(' ');
}

// The cycle isn't the offered list: Quiet comes last, and Auto joins the speeds unless fanType is
// 'disabled', though the cooler and the heater have none. The heater doesn't offer Cool; it is in
// the result as the start of the walk, and the first tap leads to Heat, which then stays.
test.each([
  ['any brand', unit('Daikin'), 'Cool Heat Vent Dry Auto', 'Low Medium High Auto'],
  ['two speeds', unit('Daikin', { fanType: '2-speed' }), 'Cool Heat Vent Dry Auto', 'Low High Auto'],
  ['no automatic fan', unit('Daikin', { fanType: 'disabled' }), 'Cool Heat Vent Dry Auto', 'Low Medium High'],
  ['Fujitsu', unit('Fujitsu'), 'Cool Heat Vent Dry', 'Low Medium High Auto'],
  ['a cooler', cooler(), 'Cool Auto Pump Vent', 'Low Medium High Quiet'],
  ['Braemer', unit('Braemer'), 'Cool Heat Vent Dry Auto', 'Low Medium High Boost Turbo Auto Quiet'],
  [
    'Braemer without automatic fan',
    unit('Braemer', { fanType: 'disabled' }),
    'Cool Heat Vent Dry Auto',
    'Low Medium High Boost Turbo Quiet',
  ],
  ['Brivis 2', unit('Brivis', { gasHeatType: 2 }), 'Cool Vent Dry Auto Exhaust Pump', 'Low Medium High Auto'],
  [
    'Mitsubishi Heavy Industries',
    unit('Mitsubishi Heavy Industries'),
    'Cool Heat Vent Dry Auto',
    'Low Medium High Boost Auto',
  ],
  ['a heater', unit('Gas Heat', { gasHeatType: 8 }), 'Cool Heat', 'Low'],
])('taps step through what the unit offers: %s', (_, given, modes, speeds) => {
  // The current mode is part of the unit, while the current fan speed is passed as a second
  // argument.
  const nextMode = (mode: string): string => toggleACUnitModeWithUnitBrandAndCurrentMode({ ...given, mode });
  const nextFan = (speed: string): string => toggleACUnitFanWithUnitBrandAndCurrentFan(given, speed);
  expect(taps('Cool', nextMode)).toBe(modes);
  expect(taps('Low', nextFan)).toBe(speeds);
});

// The code '8' cuts the name at the slash. Another code leaves the name whole, and a name without
// a slash stays as it is even with '8'.
test('a brand that is sold under a shorter name', () => {
  expect(displayUnitBrandWithOEM('Fennow/Midea', '8')).toBe('Fennow');
  expect(displayUnitBrandWithOEM('Fennow/Midea', '7')).toBe('Fennow/Midea');
  expect(displayUnitBrandWithOEM('Gree', '8')).toBe('Gree');
});
