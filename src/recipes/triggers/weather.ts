/** The weather outside, now and tomorrow. */
import { choice, type Told } from '../options';
import { aboveOrBelow, always, humidity, STATE, type TriggerOption, temperature, temperatureIs } from './option';

const outdoors = temperature(-1500, 4500, [
  ['Above', '>'],
  ['Equals', '='],
  ['Below', '<'],
]);

const weatherWords = ['fine', 'cloudy', 'rain', 'storm', 'windy', 'snow', 'hail', 'hurricane'];
/** "+2" is rain and everything worse. */
const weatherWord = (code: string) => weatherWords[Number(code)] ?? 'unknown';
const weather = (name: string) => ({
  picker: { choices: [choice('Fine', '', '', '0'), choice('Rain', '', '', '+2')] },
  says: (code: string, operator: string): Told => [
    operator === '!' ? `${name} isn't $` : `${name} is $`,
    weatherWord(code),
  ],
});

const airLevels = [
  ['Great', 'great'],
  ['Good', 'good'],
  ['Fair', 'fair'],
  ['Unhealthy', 'unhealthy'],
  ['Hazadous', 'hazadous'],
] as const;

export const weatherTriggers = [
  { category: 'Weather', title: 'Condition', field: 'Icon', ...always(STATE, '=', '0'), ...weather('weather') },
  {
    category: 'Weather',
    title: 'Current Temp',
    field: 'Temp',
    ...always(STATE, '=', '2000'),
    picker: outdoors,
    says: temperatureIs('outdoor temp'),
  },
  {
    category: 'Weather',
    title: 'Max Temp',
    field: 'MaxTemp',
    ...always(STATE, '>', '3500'),
    picker: outdoors,
    says: temperatureIs("today's highest temp"),
  },
  {
    category: 'Weather',
    title: 'Min Temp',
    field: 'MinTemp',
    ...always(STATE, '<', '1000'),
    picker: outdoors,
    says: temperatureIs("today's lowest temp"),
  },
  {
    category: 'Weather',
    title: 'Forecast Weather',
    field: 'F1Icon',
    ...always(STATE, '=', '+2'),
    ...weather('weather forecast'),
  },
  {
    category: 'Weather',
    title: 'Forecast Max Temp',
    field: 'F1MaxTemp',
    ...always(STATE, '>', '3500'),
    picker: outdoors,
    says: temperatureIs("tomorrow's highest temp"),
  },
  {
    category: 'Weather',
    title: 'Outdoor Air Quality',
    field: 'AQI',
    ...always('%aqi', '>', 'fair'),
    picker: {
      levels: airLevels,
      comparisons: [
        ['Worse', '<'],
        ['Equals', '='],
        ['Better', '>'],
      ],
    },
    says: (level, operator) => [
      `outdoor air quality is ${{ '<': 'worse than ', '>': 'better than ', '!': 'not ' }[operator] ?? ''}$`,
      level,
    ],
  },
  {
    category: 'Weather',
    title: 'Outdoor Humidity',
    field: 'RH',
    ...always('%rh', '=', 'comfortable'),
    ...humidity('outdoor huminity'),
  },
  {
    category: 'Weather',
    title: 'UV Index',
    field: 'UV',
    ...always(STATE, '>=', '7'),
    picker: {
      range: {
        min: 1,
        max: 10,
        step: 1,
        comparisons: aboveOrBelow,
        colours: ['rgba(255,37,37,1)', 'orange', 'yellowgreen'],
        shows: String,
      },
    },
    says: (value, operator) => [`UV index ${operator.startsWith('<') ? 'lower' : 'higher'} than $`, value],
  },
  {
    category: 'Weather',
    title: 'Tide',
    field: 'Tide',
    ...always(STATE, '>', '100'),
    picker: {
      range: {
        min: 0,
        max: 300,
        step: 10,
        comparisons: [
          ['Above', '>'],
          ['Below', '<'],
        ],
        colours: ['rgba(255,37,37,1)', 'darkturquoise', 'navy'],
        shows: (value) => `${value / 100} m`,
      },
    },
    says: (value, operator) => [`Tide ${operator === '<' ? 'lower' : 'higher'} than $m`, String(Number(value) / 100)],
  },
  {
    category: 'Weather',
    title: 'Precipitation',
    field: 'PPT2',
    ...always(STATE, '>', '50'),
    picker: {
      range: {
        min: 0,
        max: 30,
        step: 1,
        comparisons: [
          ['More than', '>'],
          ['Less than', '<'],
        ],
        colours: ['rgba(255,37,37,1)', 'darkturquoise', 'navy'],
        shows: (value) => `${value / 2} mm`,
      },
    },
    says: (value, operator) => [`${operator === '<' ? 'less' : 'more'} than $mm of rain`, String(Number(value) / 2)],
  },
] as const satisfies readonly TriggerOption[];
