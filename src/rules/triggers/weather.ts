/** The weather outside, now and tomorrow. */
import { weather } from '../../protocol';
import { type Comparisons, pictured, type Told } from '../option';
import {
  always,
  badness,
  dampness,
  humidity,
  hundredths,
  type Reads,
  STATE,
  type TriggerOption,
  temperature,
  temperatureIs,
} from './option';

const outdoors = temperature(-1500, 4500, [
  ['Above', '>'],
  ['Equals', '='],
  ['Below', '<'],
]);

const of = (field: string, reads: Reads) => ({ wx: [field, reads] as const });

const skies = ['fine', 'cloudy', 'rain', 'storm', 'windy', 'snow', 'hail', 'hurricane'];
/** "+2" is rain and everything worse. */
const sky = (name: string) => ({
  category: 'Weather' as const,
  picker: {
    choices: [
      pictured('Fine', 'Fine', '', '=', '0'),
      pictured('Rain', 'Rain', '', '=', '+2'),
      pictured('Not fine', 'Rain', '', '!', '0'),
      pictured('No rain', 'Fine', '', '!', '+2'),
    ],
  },
  says: (code: string, operator: string): Told => [
    `${name}[| in ~] ${operator === '!' ? "isn't" : 'is'} $`,
    skies[Number(code)] ?? 'unknown',
  ],
});

const heat = (name: string) => ({
  category: 'Weather' as const,
  picker: outdoors,
  says: temperatureIs(name),
});

const airLevels = [
  ['Great', 'great'],
  ['Good', 'good'],
  ['Fair', 'fair'],
  ['Unhealthy', 'unhealthy'],
  ['Hazardous', 'hazadous'],
] as const;
const outdoorAir = [33, 66, 99, 149];

const strength = {
  category: 'Weather' as const,
  picker: {
    range: {
      min: 1,
      max: 10,
      step: 1,
      comparisons: [
        ['Above', '>='],
        ['Below', '<='],
      ] satisfies Comparisons,
      colours: ['rgba(255,37,37,1)', 'orange', 'yellowgreen'],
      shows: String,
    },
  },
};
const water = ['rgba(255,37,37,1)', 'darkturquoise', 'navy'];
/** The rain in half millimetres, as much as the sky looks like. */
const rainfall = [0, 0, 12, 30, 0, 8, 16, 60];

export const weatherTriggers = [
  {
    ...sky('weather'),
    key: 'Condition',
    of: of('Icon', (row) => weather.read(row).Icon),
    ...always(STATE, '=', '0'),
  },
  {
    ...heat('outdoor temp[| in ~]'),
    key: 'Current Temp',
    of: of('Temp', (row) => hundredths(weather.read(row).Temp)),
    ...always(STATE, '=', '2000'),
  },
  {
    ...heat("today's highest temp[| in ~]"),
    key: 'Max Temp',
    of: of('MaxTemp', (row) => hundredths(weather.read(row).MaxTemp)),
    ...always(STATE, '>', '3500'),
  },
  {
    ...heat("today's lowest temp[| in ~]"),
    key: 'Min Temp',
    of: of('MinTemp', (row) => hundredths(weather.read(row).MinTemp)),
    ...always(STATE, '<', '1000'),
  },
  {
    ...sky('weather forecast'),
    key: 'Forecast Weather',
    of: of('F1Icon', (row) => weather.read(row).F1Icon),
    ...always(STATE, '=', '+2'),
  },
  {
    ...heat("tomorrow's highest temp[| in ~]"),
    key: 'Forecast Max Temp',
    of: of('F1MaxTemp', (row) => hundredths(weather.read(row).F1MaxTemp)),
    ...always(STATE, '>', '3500'),
  },
  {
    ...heat("tomorrow's lowest temp[| in ~]"),
    key: 'Forecast Min Temp',
    of: of('F1MinTemp', (row) => hundredths(weather.read(row).F1MinTemp)),
    ...always(STATE, '<', '1000'),
    isOld: true,
  },
  {
    category: 'Weather',
    key: 'Outdoor Air Quality',
    of: of('AQI', (row) => badness(weather.read(row).AQI ?? 0, outdoorAir)),
    ...always('%aqi', '>', 'fair'),
    picker: {
      levels: airLevels,
      comparisons: [
        ['Worse', '<'],
        ['Equals', '='],
        ['Not', '!'],
        ['Better', '>'],
      ],
    },
    says: (level, operator) => [
      `outdoor air quality[| in ~] is ${{ '<': 'worse than ', '>': 'better than ', '!': 'not ' }[operator] ?? ''}$`,
      airLevels.find(([, value]) => value === level)?.[0].toLowerCase() ?? level,
    ],
  },
  {
    category: 'Weather',
    key: 'Outdoor Humidity',
    of: of('RH', (row) => dampness(weather.read(row).RH)),
    ...humidity('outdoor humidity[| in ~]', false),
  },
  {
    ...strength,
    key: 'UV Index',
    of: of('UV', (row) => weather.read(row).UV),
    ...always(STATE, '>=', '7'),
    says: (value, operator) => [`UV index[| in ~] ${operator.startsWith('<') ? 'lower' : 'higher'} than $`, value],
  },
  {
    ...strength,
    key: 'Max UV Index',
    of: of('MaxUV', (row) => weather.read(row).UV),
    ...always(STATE, '>=', '7'),
    says: (value, operator) => [
      `today's highest UV index[| in ~] ${operator.startsWith('<') ? 'lower' : 'higher'} than $`,
      value,
    ],
    isOld: true,
  },
  {
    category: 'Weather',
    key: 'Tide',
    of: of('Tide', (_, home) => home.tide()),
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
        colours: water,
        shows: (value) => `${value / 100} m`,
      },
    },
    says: (value, operator) => [
      `Tide[| in ~] ${operator === '<' ? 'lower' : 'higher'} than $m`,
      String(Number(value) / 100),
    ],
  },
  {
    category: 'Weather',
    key: 'Precipitation',
    of: of('PPT2', (row) => rainfall[weather.read(row).Icon ?? 0]),
    ...always(STATE, '>', '50'),
    picker: {
      range: {
        min: 0,
        max: 60,
        step: 1,
        comparisons: [
          ['More than', '>'],
          ['Less than', '<'],
        ],
        colours: water,
        shows: (value) => `${value / 2} mm`,
      },
    },
    says: (value, operator) => [
      `${operator === '<' ? 'less' : 'more'} than $mm of rain[| in ~]`,
      String(Number(value) / 2),
    ],
  },
] as const satisfies readonly TriggerOption[];
