/** Air conditioners, their zones, and the air indoors. */
import { acSystem, splitUnit, vrfUnit, zone } from '../../protocol';
import { acunitModeIntMap } from '../../protocol/words/acNames';
import { acModeName, acModes, pictured, zoneModes } from '../option';
import {
  always,
  badness,
  becomes,
  dampness,
  either,
  fault,
  flatBattery,
  humidity,
  hundredths,
  switched,
  type TriggerOption,
  temperature,
  temperatureIs,
} from './option';

/**
 * Turns a mode's name into its number, as modes are compared by code. A missing name, or one that
 * the map doesn't have, gives 0, which is none of the codes 1 to 5 that the picker for modes
 * offers.
 */
const modeCode = (mode: string | undefined) => Number(acunitModeIntMap[mode as keyof typeof acunitModeIntMap] ?? 0);

/**
 * What is shown beside what is stored, from best to worst. The stored words have to be among the
 * names that badness ranks, where these four run from 0 for great to 3 for poor.
 */
const airLevels = [
  ['Great', 'great'],
  ['Good', 'good'],
  ['Fair', 'fair'],
  ['Poor', 'poor'],
] as const;
/**
 * Limits for the eCO2 reading. badness counts how many the reading is above, so three limits make
 * the four ranks of the levels: 600 passes none and is great (0), 601 is good (1), 900 is fair (2)
 * and 1001 is poor (3).
 */
const indoorAir = [600, 800, 1000];

/**
 * Under "of", a kind word leads to the field that ends the member key and to the reader for the
 * simulated home. All options here share one category and none has "owns", so triggerOptionOf
 * tells them apart by kind and field alone: a pair used twice would hide the later option.
 * Temperatures are read in hundredths, as the triggers store them: 23.5 becomes 2350. Options
 * marked old stay in the list because stored triggers still find their words and readings through
 * it.
 */
export const climateTriggers = [
  {
    category: 'Aircon',
    key: 'Power',
    of: {
      systemsettings: ['SysOn', (row) => acSystem.read(row).power],
      units: ['On', (row) => splitUnit.read(row).On],
      fcus: ['On', (row) => vrfUnit.read(row).On],
    },
    ...switched('[Unit power]'),
  },
  {
    category: 'Aircon',
    key: 'Mode',
    of: {
      systemsettings: ['SysMode', (row) => modeCode(acSystem.read(row).mode)],
      units: ['Mode', (row) => modeCode(splitUnit.read(row).Mode)],
      fcus: ['Mode', (row) => modeCode(vrfUnit.read(row).mode)],
    },
    ...either('=', '1'),
    picker: { choices: acModes.map((mode, i) => pictured(mode, mode, '', '', String(i + 1))) },
    // The mode choices leave condition and operator empty, so changeTrigger keeps what the trigger
    // had, and the condition alone decides the wording. "3" reads "turns to Vent mode" after "%2i"
    // and "in Vent mode" after "%i". acModeName also takes stored words such as "cool", and gives
    // Auto for what it doesn't know.
    says: (mode, _operator, condition) => [`[Unit] ${becomes(condition) ? 'turns to' : 'in'} $ mode`, acModeName(mode)],
  },
  {
    category: 'Aircon',
    key: 'Temp',
    of: {
      systemsettings: ['Temp', (row) => hundredths(acSystem.read(row).returnAirTemp)],
      zones: ['Temp', (row) => hundredths(zone.read(row).temperature)],
      units: ['Temp', (row) => hundredths(splitUnit.read(row).Temp)],
      fcus: ['Temp', (row) => hundredths(vrfUnit.read(row).temperature)],
    },
    ...either('>=', '2300'),
    picker: temperature(-1500, 4500, [
      ['Above', '>='],
      ['Equals', '=', true],
      ['Below', '<='],
    ]),
    says: temperatureIs('temp[| of ~]'),
  },
  {
    category: 'Aircon',
    key: 'Supply Temp',
    of: { systemsettings: ['Supply', (row) => hundredths(acSystem.read(row).supplyAirTemp)] },
    ...either('>=', '2300'),
    picker: temperature(-1500, 4500, [
      ['Above', '>='],
      ['Equals', '=', true],
      ['Below', '<='],
    ]),
    says: temperatureIs('supply air temp[| of ~]'),
    isOld: true,
  },
  {
    category: 'Aircon',
    key: 'Setpoint',
    of: {
      systemsettings: ['Setpoint', (row) => hundredths(acSystem.read(row).setpoint)],
      zones: ['Setpoint', (row) => hundredths(zone.read(row).setpoint)],
      units: ['Setpoint', (row) => hundredths(splitUnit.read(row).Setpoint)],
      fcus: ['Setpoint', (row) => hundredths(vrfUnit.read(row).FCUSetpoint)],
    },
    ...either('=', '2300'),
    picker: temperature(1500, 3000, [
      ['Above', '>='],
      ['Equals', '='],
      ['Below', '<='],
    ]),
    says: temperatureIs('setpoint[| of ~]'),
  },
  {
    category: 'Aircon',
    key: 'Error Code',
    of: {
      systemsettings: ['ACError', (row) => acSystem.read(row).status],
      fcus: ['Er', (row) => vrfUnit.read(row).status],
    },
    ...always('%s', '!', ' OK'),
    ...fault('Error code[| of ~] detected'),
  },
  {
    category: 'Aircon',
    key: 'Filter Clean',
    of: { systemsettings: ['Warnings', (row) => acSystem.read(row).filterReminder] },
    ...always('%s', '=', 'filter'),
    ...fault('Filter[| of ~] wants to be cleaned'),
  },
  {
    category: 'Aircon',
    key: 'Zone Mode',
    of: { zones: ['Mode', (row) => zoneModes.findIndex(([mode]) => mode === zone.read(row).Mode) + 1] },
    ...either('=', '2'),
    picker: { choices: zoneModes.map(([mode, picture], i) => pictured(mode, picture, '', '', String(i + 1))) },
    // The codes are places in zoneModes counted from 1, as in the reader and the picker above. "2"
    // reads "closes" when it is an event and "is closed" when it is a state. Whatever is neither 1
    // nor 2 is told as climate mode.
    says: (mode, _operator, condition) =>
      becomes(condition)
        ? ['[Zone] $', { 1: 'opens', 2: 'closes' }[mode] ?? 'turns to climate mode']
        : ['[Zone] is $', { 1: 'open', 2: 'closed' }[mode] ?? 'in climate mode'],
  },
  {
    category: 'Aircon',
    key: 'Humidity',
    of: { zones: ['Rh', (row) => dampness(zone.read(row).humidity)] },
    ...humidity('humidity[| of ~]', true),
  },
  {
    category: 'Aircon',
    key: 'Indoor Air Quality',
    of: { systemsettings: ['IndoorAQ', (row) => badness(acSystem.read(row).eco2 ?? 0, indoorAir)] },
    event: ['%2aql', '<', 'fair'],
    state: ['%aql', '<', 'fair'],
    picker: {
      levels: airLevels,
      comparisons: [
        ['Worse', '<'],
        ['Equals', '=', true],
        ['Not', '!', true],
        ['Better', '>'],
      ],
    },
    // Builds the sentence from the operator and the condition, while the level fills "$". What a
    // new event starts with, "%2aql", "<" and "fair", reads "air quality gets worse to fair".
    says(level, operator, condition) {
      // The order matters: the names on the left take the words by position, so both lists have to
      // run better, worse, same.
      const [better, worse, same] = becomes(condition)
        ? ['gets better to', 'gets worse to', 'gets']
        : ['is better than', 'is worse than', 'is'];
      // "isn't" has no form for an event, which fits the picker: it marks "Not" and "Equals" as
      // ways that only last. "=" has no entry and falls through to the plain "gets" or "is".
      const how = { '>': better, '<': worse, '!': "isn't" }[operator] ?? same;
      // A stored value may be "AQI" in place of a level, which compares with the air outside: with
      // "%aql" and "<" it reads "is worse than outdoor". The picker's own levels don't include it.
      return [`air quality[| of ~] ${how} $`, level === 'AQI' ? 'outdoor' : level];
    },
  },
  {
    category: 'Aircon',
    key: 'Indoor Humidity',
    of: { systemsettings: ['InRh', (row) => dampness(acSystem.read(row).humidity)] },
    ...humidity('indoor humidity[| of ~]', true),
  },
  {
    category: 'Aircon',
    key: 'Damper Fault',
    of: { zones: ['DmpFlt', (row) => zone.read(row).damperFault] },
    ...either('!', '0'),
    ...fault('Damper fault[| of ~] detected'),
  },
  {
    category: 'Aircon',
    key: 'Sensor Battery',
    of: { zones: ['BattVolt', (row) => zone.read(row).battery] },
    ...either('=', '2'),
    ...flatBattery,
  },
  {
    category: 'Aircon',
    key: 'Sensor Fault',
    of: { zones: ['SensorFault', (row) => zone.read(row).sensorFault] },
    ...either('!', '0'),
    ...fault('Sensor fault[| of ~] detected'),
  },
  {
    category: 'Aircon',
    key: 'Wendex',
    of: { systemsettings: ['WendexOn', (row) => acSystem.read(row).wendex === 'WendexOn'] },
    ...switched('Wendex[| of ~]'),
  },
  {
    category: 'Aircon',
    key: 'Free Air',
    of: { systemsettings: ['FreeAir', (row) => acSystem.read(row).wendex === 'WendexOn'] },
    ...switched('Free air[| of ~]'),
    isOld: true,
  },
] as const satisfies readonly TriggerOption[];
