/** Lights, switches, doors and blinds. */
import { getColorNameByRGB } from '../../values/colour';
import { choice } from '../options';
import { type ActionOption, done, either, percent, setpoint, switchWords } from './option';

/**
 * The index is the value, so a new action with "2" reads as "medium". Anything beyond the list, or
 * no value at all, reads as "fast".
 */
const effectSpeeds = ['wake', 'slow', 'medium', 'fast'];
const colourTones: Readonly<Record<string, string>> = { '0,0': 'cold', '50,0': 'neutral', '100,0': 'warm' };

/**
 * Several options share the field "power". Category tells most of them apart; within Lighting it
 * takes kinds, so that a key with "lamps" finds "Power" and one with "system" finds "All Lights".
 */
export const deviceActions = [
  {
    category: 'Lighting',
    title: 'Power',
    field: 'power',
    kinds: ['lamps'],
    ...switchWords('light'),
  },
  {
    category: 'Lighting',
    title: 'All Lights',
    field: 'power',
    kinds: ['system'],
    starts: ['0'],
    ...either('All On', 'All Off'),
  },
  {
    category: 'Lighting',
    title: 'Brightness',
    field: 'brightness',
    starts: ['50'],
    picker: percent(['orange', 'rgba(251,224,184,1)']),
    says: ([value]) => ['Set brightness to $%', value],
  },
  {
    category: 'Lighting',
    title: 'Color',
    field: 'color',
    starts: ['255', '0', '0', '1'],
    picker: { page: 'colour' },
    // The colour may come as separate values or as one text with commas; splitting each makes both
    // alike. Of "255", "0", "0", "1" the first three are used and the fourth is ignored. The check
    // is against undefined because 0 is a valid part of a colour. With fewer than three parts, or
    // no name found, it says "unknown".
    says(values) {
      const [red, green, blue] = values.flatMap((value) => value.split(',')).map(Number);
      const isColour = red !== undefined && green !== undefined && blue !== undefined;
      return ['Set color to $', (isColour && getColorNameByRGB(red, green, blue)) || 'unknown'];
    },
  },
  {
    category: 'Lighting',
    title: 'Color Temperature',
    field: 'colorTemperature',
    starts: ['50,0'],
    picker: { choices: Object.entries(colourTones).map(([value, name]) => choice(name, value)) },
    // Joining makes "50" and "0" the same as "50,0", which is "neutral". A pair without a name is
    // shown as its numbers.
    says: (values) => ['Set color temp to $', colourTones[values.join(',')] ?? values.join(',')],
  },
  {
    category: 'Lighting',
    title: 'Holiday Mode',
    field: 'fx',
    ...done('Set light to holiday mode'),
    starts: ['4'],
  },
  {
    category: 'Lighting',
    title: 'Effect Speed',
    field: 'acceleration',
    starts: ['2'],
    picker: { choices: effectSpeeds.map((speed, i) => choice(speed, String(i))) },
    says: ([speed]) => ['Set effect speed to $', effectSpeeds[Number(speed)] ?? 'fast'],
  },
  { category: 'Smart Power', title: 'Power', field: 'power', ...switchWords('switch') },
  { category: 'Temp Control Switch', title: 'Power', field: 'power', ...switchWords('switch') },
  { category: 'Temp Control Switch', field: 'tempctrlSetpoint', ...setpoint },
  {
    category: 'Garage Door',
    title: 'Open/Close',
    field: 'openClose',
    starts: ['0'],
    hasNoDelay: true,
    picker: { choices: [choice('Open', '1'), choice('Close', '0')] },
    // Only "0" reads as "Close"; a missing value reads as "Open".
    says: ([value]) => ['$ garage door', value === '0' ? 'Close' : 'Open'],
  },
  {
    category: 'Blind',
    title: 'Open-Close',
    field: 'openClose',
    starts: ['100'],
    picker: { choices: [choice('Open', '100'), choice('Half open', '50'), choice('Close', '0')] },
    // Positions without a name show their number, so "30" becomes "30% open". An empty or missing
    // value counts as 0 and reads as "Close".
    says: ([value = '']) => [
      '$ blind',
      { 0: 'Close', 50: 'Half open', 100: 'Fully open' }[Number(value)] ?? `${value}% open`,
    ],
  },
] as const satisfies readonly ActionOption[];
