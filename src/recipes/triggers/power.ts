/** What the house uses. */
import { type Comparisons, choice, type Picker } from '../options';
import { always, EVENT, either, happening, STATE, type TriggerOption } from './option';

const kilowatts = (value: string) => (Number(value) / 1000).toFixed(1);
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

export const powerTriggers = [
  {
    category: 'Power Monitor',
    title: 'Device Battery',
    field: 'PwrDevBatt',
    ...either('=', '0'),
    ...happening('Battery level is critical'),
  },
  {
    category: 'Power Monitor',
    title: 'Daily Power',
    field: 'DailyPower',
    ...always(STATE, '<', '10000'),
    picker: power(50_000, 'kWh', [
      ['More than', '>'],
      ['Less than', '<'],
    ]),
    says: (value, operator) => [`daily energy ${operator === '<' ? 'less' : 'more'} than $kWh`, kilowatts(value)],
    owns: (_condition, operator) => !isChange(operator),
  },
  {
    category: 'Power Monitor',
    title: 'Daily Power Change',
    field: 'DailyPower',
    event: [EVENT, '+>', '50%'],
    picker: {
      choices: [
        ...['50%', '70%', '100%', '200%', '300%'].map((share) => choice(`+${share}`, EVENT, '+>', share)),
        ...['50%', '60%', '70%', '80%', '90%'].map((share) => choice(`−${share}`, EVENT, '->', share)),
      ],
    },
    says: (value, operator) => [`daily energy ${operator === '->' ? 'decreases' : 'increases'} over $`, value],
    owns: (_condition, operator) => isChange(operator),
  },
  {
    category: 'Power Monitor',
    title: 'Instant Power',
    field: 'InstantPower',
    event: [EVENT, '>', '5000'],
    picker: power(10_000, 'kW'),
    says: (value) => ['power more than $kW', kilowatts(value)],
  },
] as const satisfies readonly TriggerOption[];
