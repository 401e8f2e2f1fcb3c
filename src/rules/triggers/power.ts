/** What the house uses. */
import { powerChannel } from '../../protocol';
import { type Comparisons, choice, type Picker } from '../option';
import { always, EVENT, either, flatBattery, type Reads, STATE, type TriggerOption } from './option';

/**
 * Thousandths of the unit that is shown, with one decimal: "10000" gives "10.0" and "12345" gives
 * "12.3".
 */
const kilowatts = (value: string) => (Number(value) / 1000).toFixed(1);
/**
 * Values are stored in thousandths of the unit, so a step of 1000 moves the dial by one and 50000
 * shows as "50 kWh". Without comparisons the operator that the trigger started with stays.
 */
const power = (max: number, unit: string, comparisons?: Comparisons): Picker => ({
  range: {
    min: 0,
    max,
    step: 1000,
    isRing: true,
    comparisons,
    colours: ['orangered', 'gold', 'gainsboro'],
    shows: (value) => `${value / 1000} ${unit}`,
  },
});

/** Against the day before. */
const isChange = (operator: string) => operator === '+>' || operator === '->';
/** Whole days are compared: the last one with the one before it. In percent. */
const change: Reads = (row, home) => {
  // Today is left out, as it isn't over yet. With 12000 for yesterday and 8000 for the day before,
  // the change is 50; a fall from 8000 to 6000 gives -25.
  const [last, before] = [home.wattHours(row, 1), home.wattHours(row, 2)];
  return (100 * (last - before)) / before;
};

export const powerTriggers = [
  {
    category: 'Power Monitor',
    key: 'Device Battery',
    of: { system: ['PwrDevBatt', (row, home) => home.battery(row)] },
    ...either('=', '0'),
    ...flatBattery,
  },
  {
    category: 'Power Monitor',
    key: 'Daily Power',
    of: { channels: ['DailyPower', (row, home) => home.wattHours(row, 0)] },
    ...always(STATE, '<', '10000'),
    picker: power(50_000, 'kWh', [
      ['More than', '>'],
      ['Less than', '<'],
    ]),
    says: (value, operator) => [
      `daily energy[| of ~] ${operator === '<' ? 'less' : 'more'} than $kWh`,
      kilowatts(value),
    ],
    // This option and the next read the same field of a channel. The operators "+>" and "->"
    // belong to the change and all others to the plain amount, so that exactly one of the two owns
    // a trigger.
    owns: (_condition, operator) => !isChange(operator),
  },
  {
    category: 'Power Monitor',
    key: 'Daily Power Change',
    of: { channels: ['DailyPower', change] },
    event: [EVENT, '+>', '50%'],
    picker: {
      choices: [
        ...['50%', '70%', '100%', '200%', '300%'].map((share) => choice(`+${share}`, EVENT, '+>', share)),
        ...['50%', '60%', '70%', '80%', '90%'].map((share) => choice(`−${share}`, EVENT, '->', share)),
      ],
    },
    // The value brings its own percent sign, so "+>" with "50%" reads "increases over 50%" without
    // a unit in the template.
    says: (value, operator) => [`daily energy[| of ~] ${operator === '->' ? 'decreases' : 'increases'} over $`, value],
    owns: (_condition, operator) => isChange(operator),
  },
  {
    category: 'Power Monitor',
    key: 'Instant Power',
    of: { channels: ['InstantPower', (row) => powerChannel.read(row).Pwr] },
    ...either('>', '5000'),
    picker: power(10_000, 'kW'),
    // The operator isn't looked at: a new trigger starts with ">", and this picker offers no
    // other. "5000" reads "more than 5.0kW".
    says: (value) => ['power[| of ~] more than $kW', kilowatts(value)],
  },
] as const satisfies readonly TriggerOption[];
