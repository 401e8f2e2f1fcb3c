/** AC systems, their zones and split units. */
import { acunitFanMap } from '../../protocol/words/acNames';
import { acModeName, acModes, choice, pictured } from '../option';
import { type ActionOption, done, percent, setpoint, switchWords } from './option';

/**
 * Widened to plain strings, so that a code from a recipe can be looked up even if the map doesn't
 * know it.
 */
const fanNames: Readonly<Record<string, string>> = acunitFanMap;
/** Recipes of earlier times have words where newer ones have codes. */
const fanName = (code: string): string =>
  fanNames[code] ?? Object.values(fanNames).find((name) => name.toLowerCase() === code) ?? 'Auto';
/**
 * Codes count from 1 while the list counts from 0: '1' is 'Auto', '7' is 'Level 5'. A name put in
 * anywhere but at the end would change what the codes in existing recipes mean.
 */
const splitFanNames = ['Auto', 'Quiet', 'Level 1', 'Level 2', 'Level 3', 'Level 4', 'Level 5'];

/**
 * The label is what people choose, the minutes are what the action stores.
 */
const sleepTimes = [
  ['30 Minutes', '30'],
  ['1 Hour', '60'],
  ['2 Hours', '120'],
  ['4 Hours', '240'],
] as const;
/** Split units also know them by codes, which count from 1. */
const sleepCodes = [30, 60, 120, 240, 360, 480, 720];
/**
 * Tries the value as a code first, then as minutes: '3' finds 120 and gives '2 hrs', while '30'
 * finds no code and gives '30 mins'. This works because no time on offer is as short as 7 minutes,
 * the highest code. A missing value counts as 0 and gives '0 mins'.
 */
function sleepText(value = ''): string {
  const minutes = sleepCodes[Number(value) - 1] ?? Number(value);
  if (minutes < 60) return `${minutes} mins`;
  // Exactly 60 falls through to '1 hr'; 90 would give '1.5 hrs'.
  return minutes > 60 ? `${minutes / 60} hrs` : '1 hr';
}

/**
 * An action finds its option here by category, field and, where given, kinds; the first match
 * wins. `as const satisfies` checks the shape yet keeps each key literal, which ActionKey is made
 * from.
 */
export const climateActions = [
  {
    category: 'Aircon',
    key: 'Power',
    field: 'power',
    kinds: ['systemsettings', 'units', 'fcus'],
    ...switchWords('[AC unit]'),
  },
  {
    category: 'Aircon',
    key: 'Mode',
    field: 'mode',
    starts: ['1'],
    picker: { choices: acModes.map((mode, i) => pictured(mode, mode, String(i + 1))) },
    says: ([mode = '']) => ['Set [AC unit] to $', acModeName(mode)],
  },
  {
    category: 'Aircon',
    key: 'Fan Speed',
    field: 'fanspeed',
    starts: ['2'],
    picker: { page: 'fanSpeed' },
    says: ([speed = '']) => ['Set fan speed[| of ~] to $', fanName(speed)],
  },
  {
    category: 'Aircon',
    key: 'Split Fan Speed',
    title: 'Fan Speed',
    field: 'daikinsplitfanspeed',
    starts: ['1'],
    picker: { choices: splitFanNames.map((name, i) => choice(name, String(i + 1))) },
    // Takes off the 1 that the picker added: '3' reads 'Level 1'. A missing or unknown code reads
    // 'Auto'.
    says: ([speed = '']) => ['Set fan speed[| of ~] to $', splitFanNames[Number(speed) - 1] ?? 'Auto'],
  },
  { category: 'Aircon', field: 'setpoint', ...setpoint },
  {
    category: 'Aircon',
    key: 'Sleep Timer',
    field: 'sleeptimer',
    starts: ['60'],
    picker: { choices: sleepTimes.map(([label, minutes]) => pictured(label, 'Repeat', minutes)) },
    says: ([minutes]) => ['Turn off [AC unit] after $', sleepText(minutes)],
  },
  { category: 'Aircon', key: 'Wendex', field: 'wendexon', ...switchWords('Wendex[| of ~]') },
  { category: 'Aircon', key: 'Air Purifier', field: 'airpureon', ...switchWords('purifier[| of ~]') },
  {
    category: 'Aircon',
    key: 'Swing',
    field: 'swing',
    starts: ['1'],
    picker: { choices: ['No swing', 'Horizontal', 'Vertical', 'Both'].map((way, i) => choice(way, String(i))) },
    // These codes count from 0, unlike the fan speeds: '2' is 'vertical'. A missing value becomes
    // 0 and so reads 'none', as does a code past the end.
    says: ([way = '']) => ['Set swing[| of ~] to $', ['none', 'horizontal', 'vertical', 'both'][Number(way)] ?? 'none'],
  },
  {
    category: 'Aircon',
    key: 'Zone Mode',
    field: 'zoneMode',
    starts: ['1'],
    picker: {
      choices: [
        pictured('Open', 'Zone open', '1'),
        pictured('Close', 'Zone closed', '2'),
        pictured('Climate', 'Zone climate', '3'),
      ],
    },
    // Whatever is neither '1' nor '2', a missing value included, reads as climate mode.
    says: ([mode]) => ['Set [zone] to $', mode === '1' ? 'open' : mode === '2' ? 'close' : 'climate mode'],
  },
  {
    category: 'Aircon',
    key: 'Zone max airflow%',
    field: 'maxAir',
    starts: ['100'],
    picker: percent(['turquoise', 'lightcyan']),
    says: ([value]) => ['Set airflow[| of ~] up to $%', value],
  },
  { category: 'Aircon', key: 'All On', field: 'allon', ...done('Turn on all AC units'), isOld: true },
  {
    category: 'Aircon',
    key: 'All Off',
    field: 'alloff',
    ...done('Turn off all AC units'),
    isOld: true,
  },
] as const satisfies readonly ActionOption[];
