/** Lights, switches, doors and blinds. */
import { getColorNameByRGB } from '../../values/colour';
import { choice, degreesOf } from '../option';
import { type ActionOption, done, either, percent, setpoint, setpointText, switchWords } from './option';

/** A setpoint in hundredths of a degree; some apps write it as other setpoints are written. */
const controllerSetpoint = {
  key: 'Setpoint' as const,
  starts: ['2300'],
  picker: {
    range: {
      min: 1500,
      max: 3000,
      step: 100,
      perDegree: 100,
      isRing: true as const,
      colours: ['tomato', 'gainsboro', 'dodgerblue'],
      // 2350 shows as '23.5°C'.
      shows: (value: number) => `${(value / 100).toFixed(1)}°C`,
    },
  },
  form: {
    // The picker counts in hundredths, so '=,23' becomes '2300'. A value that doesn't begin with
    // '=,' is passed on as it stands.
    read: ([value = '']: readonly string[]) => (value.startsWith('=,') ? String(100 * Number(value.slice(2))) : value),
    // The value is stored in hundredths whichever way it was written before, so changing '=,23' to
    // 24 degrees leaves '2400'.
    write: (value: string) => [value],
  },
  // The comma tells the two notations apart: '=,23' is worded by the common setpoint, '2300' is
  // turned into degrees first.
  says: ([value = '']: readonly string[]) =>
    value.includes(',') ? setpoint.says([value]) : setpointText(degreesOf(value)),
};

/**
 * The place in the list is the stored code, from '0' for 'wake' to '3' for 'fast', so the order
 * must stay.
 */
const effectSpeeds = ['wake', 'slow', 'medium', 'fast'];
/**
 * Each key is a whole value with its comma, both in the picker and when an action is read.
 */
const colourTones: Readonly<Record<string, string>> = { '0,0': 'cold', '50,0': 'neutral', '100,0': 'warm' };

/**
 * 'Power' and 'All Lights' share category and field, so only `kinds` tells them apart: 'lamps' or
 * 'system'. Without it the first would be found for both.
 */
export const deviceActions = [
  {
    category: 'Lighting',
    key: 'Power',
    field: 'power',
    kinds: ['lamps'],
    ...switchWords('[light]'),
  },
  {
    category: 'Lighting',
    key: 'All Lights',
    field: 'power',
    kinds: ['system'],
    starts: ['0'],
    ...either('All On', 'All Off'),
    isOld: true,
  },
  {
    category: 'Lighting',
    key: 'Brightness',
    field: 'brightness',
    starts: ['50'],
    picker: percent(['orange', 'rgba(251,224,184,1)']),
    says: ([value]) => ['Set brightness[| of ~] to $%', value],
  },
  {
    category: 'Lighting',
    key: 'Color',
    field: 'color',
    starts: ['255', '0', '0', '1'],
    picker: { page: 'colour' },
    // Splitting at commas lets one joined value read like separate ones: '255,0,0,1' and '255',
    // '0', '0', '1' both give red 255, green 0, blue 0. The fourth number isn't used for the name.
    says(values) {
      const [red, green, blue] = values.flatMap((value) => value.split(',')).map(Number);
      // Compared with undefined because 0 is a proper part of a colour. With fewer than three
      // numbers the text says 'unknown'.
      const isColour = red !== undefined && green !== undefined && blue !== undefined;
      return ['Set color[| of ~] to $', (isColour && getColorNameByRGB(red, green, blue)) || 'unknown'];
    },
  },
  {
    category: 'Lighting',
    key: 'Color Temperature',
    field: 'colorTemperature',
    starts: ['50,0'],
    picker: { choices: Object.entries(colourTones).map(([value, name]) => choice(name, value)) },
    // Joined again before the lookup, so '50,0' in one piece or in two reads 'neutral'. A pair
    // without a name is shown as its numbers.
    says: (values) => ['Set color temp[| of ~] to $', colourTones[values.join(',')] ?? values.join(',')],
  },
  {
    category: 'Lighting',
    key: 'Holiday Mode',
    field: 'fx',
    ...done('Set [light] to holiday mode'),
    starts: ['4'],
  },
  {
    category: 'Lighting',
    key: 'Effect Speed',
    field: 'acceleration',
    starts: ['2'],
    picker: { choices: effectSpeeds.map((speed, i) => choice(speed, String(i))) },
    // A missing or unknown code reads 'fast'.
    says: ([speed]) => ['Set effect speed[| of ~] to $', effectSpeeds[Number(speed)] ?? 'fast'],
  },
  { category: 'Smart Power', key: 'Power', field: 'power', ...switchWords('[switch]') },
  { category: 'Temp Control Switch', key: 'Power', field: 'power', ...switchWords('[switch]') },
  { category: 'Temp Control Switch', field: 'tempctrlSetpoint', ...controllerSetpoint },
  {
    category: 'Garage Door',
    key: 'Open/Close',
    field: 'openClose',
    starts: ['0'],
    hasNoDelay: true,
    picker: { choices: [choice('Open', '1'), choice('Close', '0')] },
    // Only '0' reads 'Close'; a missing value reads 'Open'.
    says: ([value]) => ['$ [garage door]', value === '0' ? 'Close' : 'Open'],
  },
  {
    category: 'Blind',
    key: 'Open-Close',
    field: 'openClose',
    starts: ['100'],
    picker: { choices: [choice('Open', '100'), choice('Half open', '50'), choice('Close', '0')] },
    // Three positions have words of their own, others show their number: '30' reads '30% open'. An
    // empty value counts as 0 and reads 'Close'.
    says: ([value = '']) => [
      '$ [blind]',
      { 0: 'Close', 50: 'Half open', 100: 'Fully open' }[Number(value)] ?? `${value}% open`,
    ],
  },
] as const satisfies readonly ActionOption[];
