/** Air conditioners, their zones, and the air indoors. */
import { acModeName, acModes, choice, zoneModeName } from '../options';
import {
  aboveOrBelow,
  always,
  becomes,
  either,
  happening,
  humidity,
  switched,
  type TriggerOption,
  temperature,
  temperatureIs,
} from './option';

/**
 * Describes what can start a recipe in the climate category, one record for each reading or fault.
 * A record joins the field that is watched, with `fieldOf` naming it differently for some kinds,
 * to the condition for a moment and the one for a lasting state, to a picker, and to `says`, which
 * words a rule. Helpers such as `either` and `switched` are spread in to supply several of these
 * at once. `as const satisfies` checks the records against `TriggerOption` and still keeps their
 * literal types.
 */
export const climateTriggers = [
  {
    category: 'Aircon',
    title: 'Power',
    field: 'SysOn',
    fieldOf: { units: 'On', fcus: 'On' },
    ...either('=', '1'),
    ...switched('Unit power'),
  },
  {
    category: 'Aircon',
    title: 'Mode',
    field: 'SysMode',
    fieldOf: { units: 'Mode', fcus: 'Mode' },
    ...either('=', '1'),
    picker: { choices: acModes.map((mode, i) => choice(mode, '', '', String(i + 1))) },
    // A mode is stored as its place in `acModes` counted from 1, so `acModeName` has to count the
    // same way; another order there would change what stored rules mean.
    says: (mode) => ['Unit in $ mode', acModeName(mode)],
  },
  {
    category: 'Aircon',
    title: 'Temp',
    field: 'Temp',
    ...either('>=', '2300'),
    picker: temperature(-1500, 4500, aboveOrBelow),
    says: temperatureIs('temp'),
  },
  {
    category: 'Aircon',
    title: 'Setpoint',
    field: 'Setpoint',
    ...either('=', '2300'),
    picker: temperature(1500, 3000, [
      ['Above', '>='],
      ['Equals', '='],
      ['Below', '<='],
    ]),
    says: temperatureIs('setpoint'),
  },
  {
    category: 'Aircon',
    title: 'Error Code',
    field: 'ACError',
    fieldOf: { fcus: 'Er' },
    ...always('%s', '!', ' OK'),
    ...happening('Error code detected'),
  },
  {
    category: 'Aircon',
    title: 'Filter Clean',
    field: 'Warnings',
    ...always('%s', '=', 'filter'),
    ...happening('Filter wants to be cleaned'),
  },
  {
    category: 'Aircon',
    title: 'Zone Mode',
    field: 'Mode',
    ...either('=', '2'),
    picker: { choices: ['Open', 'Closed', 'Climate'].map((mode, i) => choice(mode, '', '', String(i + 1))) },
    // Open is '1', Closed '2' and Climate '3', so the '2' given to `either` above is Closed.
    says: (mode) => ['Zone is $', zoneModeName(mode)],
  },
  {
    category: 'Aircon',
    title: 'Humidity',
    field: 'Rh',
    event: ['%2rh', '=', 'comfortable'],
    state: ['%rh', '=', 'comfortable'],
    ...humidity('humidity'),
  },
  // Only samples and the older interface make these two.
  {
    category: 'Aircon',
    title: 'Indoor Air Quality',
    field: 'IndoorAQ',
    event: ['%2aql', '<', 'fair'],
    state: ['%aql', '<', 'fair'],
    picker: {
      choices: [
        choice('gets better to good', '%2aql', '>', 'good'),
        choice('gets worse to fair', '%2aql', '<', 'fair'),
        choice('gets worse to poor', '%2aql', '<', 'poor'),
        choice('is better than fair', '%aql', '>', 'fair'),
        choice('is worse than good', '%aql', '<', 'good'),
      ],
    },
    // The value comes first here, while `choice` takes condition, operator and value.
    says(level, operator, condition) {
      // One set of words tells of a change, the other of a lasting state; both keep the order
      // better, worse, same.
      const [better, worse, same] = becomes(condition)
        ? ['gets better to', 'gets worse to', 'gets']
        : ['is better than', 'is worse than', 'is'];
      // An operator without an entry, such as '=', falls back to `same`, while '!' reads "isn't"
      // in both sets. The last $ has no brace behind it, so it stays in the text as the mark for
      // `level`: '%aql', '<', 'good' gives "air quality is worse than $" with 'good'.
      return [`air quality ${{ '>': better, '<': worse, '!': "isn't" }[operator] ?? same} $`, level];
    },
  },
  {
    category: 'Aircon',
    title: 'Indoor Humidity',
    field: 'InRh',
    event: ['%2rh', '=', 'comfortable'],
    state: ['%rh', '=', 'comfortable'],
    ...humidity('indoor humidity'),
  },
  {
    category: 'Aircon',
    title: 'Damper Fault',
    field: 'DmpFlt',
    ...either('!', '0'),
    ...happening('Damper fault detected'),
  },
  {
    category: 'Aircon',
    title: 'Sensor Battery',
    field: 'BattVolt',
    ...either('=', '2'),
    ...happening('Battery level is critical'),
  },
  {
    category: 'Aircon',
    title: 'Sensor Fault',
    field: 'SensorFault',
    ...either('!', '0'),
    ...happening('Sensor fault detected'),
  },
  { category: 'Aircon', title: 'Wendex', field: 'WendexOn', ...either('=', '1'), ...switched('Wendex') },
] as const satisfies readonly TriggerOption[];
