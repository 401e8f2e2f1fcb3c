/** AC systems, their zones and split units. */
import { acModeName, acModes, choice } from '../options';
import { type ActionOption, percent, setpoint, switchWords } from './option';

/**
 * Both spellings of a speed lead to one name: "2" and "medium" each read as "Medium". A value with
 * neither spelling reads as "Auto" in the sentence below.
 */
const fanNames: Readonly<Record<string, string>> = {
  1: 'Low',
  2: 'Medium',
  3: 'High',
  low: 'Low',
  medium: 'Medium',
  high: 'High',
};
/**
 * The place in this list is the value that the action holds, so "3" is "Level 1". The empty name
 * at 0 keeps the others in their places. Inserting or reordering names would change what existing
 * recipes mean.
 */
const splitFanNames = ['', 'Auto', 'Quiet', 'Level 1', 'Level 2', 'Level 3', 'Level 4', 'Level 5'];

const sleepTimes = [
  ['30 Minutes', '30'],
  ['1 Hour', '60'],
  ['2 Hours', '120'],
  ['4 Hours', '240'],
] as const;
/**
 * Under an hour it counts in minutes, from there in hours: "30" gives "30 mins", "60" gives "1 hr"
 * and "120" gives "2 hrs". A missing value counts as 0 and gives "0 mins".
 */
function sleepText(value = ''): string {
  const minutes = Number(value);
  if (minutes < 60) return `${minutes} mins`;
  return minutes > 60 ? `${minutes / 60} hrs` : '1 hr';
}

export const climateActions = [
  {
    category: 'Aircon',
    title: 'Power',
    field: 'power',
    kinds: ['systemsettings', 'units', 'fcus'],
    ...switchWords('AC unit'),
  },
  {
    category: 'Aircon',
    title: 'Mode',
    field: 'mode',
    starts: ['1'],
    picker: { choices: acModes.map((mode, i) => choice(mode, String(i + 1))) },
    // The picker counts from 1, so "Auto" is "5". acModeName has no entry for that and reaches
    // "Auto" through its fallback.
    says: ([mode = '']) => ['Set AC unit to $', acModeName(mode)],
  },
  {
    category: 'Aircon',
    title: 'Fan Speed',
    field: 'fanspeed',
    starts: ['2'],
    picker: { page: 'fanSpeed' },
    says: ([speed = '']) => ['Set fan speed to $', fanNames[speed] ?? 'Auto'],
  },
  {
    category: 'Aircon',
    title: 'Split Fan Speed',
    field: 'daikinsplitfanspeed',
    starts: ['1'],
    picker: { choices: splitFanNames.flatMap((name, i) => (name ? choice(name, String(i)) : [])) },
    // The operator has to be || here, because value 0 finds the empty name, which ?? would let
    // through.
    says: ([speed = '']) => ['Set fan speed to $', splitFanNames[Number(speed)] || 'Auto'],
  },
  { category: 'Aircon', field: 'setpoint', ...setpoint },
  {
    category: 'Aircon',
    title: 'Sleep Timer',
    field: 'sleeptimer',
    starts: ['60'],
    picker: { choices: sleepTimes.map(([label, minutes]) => choice(label, minutes)) },
    says: ([minutes]) => ['Turn off AC unit after $', sleepText(minutes)],
  },
  { category: 'Aircon', title: 'Wendex', field: 'wendexon', ...switchWords('Wendex') },
  { category: 'Aircon', title: 'Air Purifier', field: 'airpureon', ...switchWords('purifier') },
  {
    category: 'Aircon',
    title: 'Swing',
    field: 'swing',
    starts: ['1'],
    picker: { choices: ['No swing', 'Horizontal', 'Vertical', 'Both'].map((way, i) => choice(way, String(i))) },
    // These words must stay in the order of the picker's choices, as both go by index: "2" is
    // "Vertical" there and "vertical" here.
    says: ([way = '']) => ['Set swing to $', ['none', 'horizontal', 'vertical', 'both'][Number(way)] ?? 'none'],
  },
  {
    category: 'Aircon',
    title: 'Zone Mode',
    field: 'zoneMode',
    starts: ['1'],
    picker: { choices: [choice('Open', '1'), choice('Close', '2'), choice('Climate', '3')] },
    // Whatever is neither "1" nor "2" reads as climate mode, a missing value too.
    says: ([mode]) => ['Set zone to $', mode === '1' ? 'open' : mode === '2' ? 'close' : 'climate mode'],
  },
  {
    category: 'Aircon',
    title: 'Zone max airflow%',
    field: 'maxAir',
    starts: ['100'],
    picker: percent(['turquoise', 'lightcyan']),
    says: ([value]) => ['Set airflow up to $%', value],
  },
] as const satisfies readonly ActionOption[];
