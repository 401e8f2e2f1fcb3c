/** What recipes can react to: every option with what it starts from, how it is chosen and how it reads. */
import type { Rule } from '../protocol/texts/rule';
import { intToTime } from '../values/dates';
import {
  acModeName,
  acModes,
  type Comparisons,
  choice,
  degreesOf,
  onOff,
  type Picker,
  type Told,
  zoneModeName,
} from './options';
import { type Category, placeOf } from './words';

/** Condition, operator, value; of times also days and two further fields. */
type Fields = readonly string[];

export interface TriggerOption {
  category: Category;
  title: string;
  /** The last word of its member key. Some kinds of component have another one for the same. */
  field: string;
  fieldOf?: Readonly<Record<string, string>>;
  /** What a new trigger starts with; at most one trigger of a recipe may be an event. */
  event?: Fields;
  state?: Fields;
  picker: Picker;
  says(value: string, operator: string, condition: string): Told;
  /** Whether these fields are of this option, where the member key says the same for two. */
  owns?(condition: string): boolean;
}

const EVENT = '%2i';
const STATE = '%i';
const becomes = (condition: string) => condition.startsWith('%2');

/** The value may become so, which is an event, or be so. */
const either = (operator: string, value: string) => ({
  event: [EVENT, operator, value],
  state: [STATE, operator, value],
});
const always = (...fields: Fields) => ({ event: fields, state: fields });

const powerChoices = {
  choices: [
    choice('turned on', EVENT, '=', '1'),
    choice('turned off', EVENT, '=', '0'),
    choice('is on', STATE, '=', '1'),
    choice('is off', STATE, '=', '0'),
  ],
};

/** "Light turned on", "Light is on". */
const switched = (name: string) => ({
  picker: powerChoices,
  says: (value: string, _operator: string, condition: string): Told => [
    becomes(condition) ? `${name} turned $` : `${name} is $`,
    onOff(value),
  ],
});

const words: Readonly<Record<string, string>> = {
  '>=': 'at least',
  '>': 'above',
  '<=': 'at most',
  '<': 'below',
  '!': 'not',
  '=': 'is',
};

/** "Temperature above 23.5°C". */
const measured =
  (name: string, unit: string, shown: (value: string) => string = degreesOf) =>
  (value: string, operator: string): Told => [
    [name, words[operator], `$${unit}`].filter(Boolean).join(' '),
    shown(value),
  ];

const warm = ['rgba(255,37,37,1)', 'yellowgreen', 'rgba(103,215,226,1)'];
const temperature = (min: number, max: number, comparisons: Comparisons): Picker => ({
  range: { min, max, step: 100, perDegree: 100, comparisons, colours: warm, shows: (value) => `${degreesOf(value)}°C` },
});
const ABOVE_BELOW = [
  ['Above', '>='],
  ['Below', '<='],
] as const;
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

const humidityLevels = [
  ['Dry', 'dry'],
  ['Comfy', 'comfortable'],
  ['Humid', 'humid'],
] as const;
const humidity = (name: string) => ({
  picker: {
    choices: humidityLevels.flatMap(([label, level]) => [
      choice(label, '', '=', level),
      choice(`Not ${label.toLowerCase()}`, '', '!', level),
    ]),
  },
  says: (level: string, operator: string): Told => [operator === '!' ? `${name} isn't $` : `${name} is $`, level],
});

const airLevels = [
  ['Great', 'great'],
  ['Good', 'good'],
  ['Fair', 'fair'],
  ['Unhealthy', 'unhealthy'],
  ['Hazadous', 'hazadous'],
] as const;

const sun = (what: string) => ({
  category: 'Time' as const,
  event: ['%2t', '=', '2', '127', '0', '0'],
  picker: { page: 'sun' as const },
  says(minutes: string): Told {
    const offset = Math.round(Number(minutes)) || 0;
    const when = offset === 0 ? 'At' : `${Math.abs(offset)} mins ${offset > 0 ? 'after' : 'before'}`;
    return [`$ ${what}`, when];
  },
});

const geo = { category: 'Duror' as const, event: ['%2geo', '=', '-300,-300'], picker: { page: 'place' as const } };

/** A fault or an event without a value. */
const happening = (text: string) => ({ picker: { choices: [] } as const, says: (): Told => [text] });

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

/** In the order in which they are offered. */
export const triggerOptions: readonly TriggerOption[] = [
  {
    category: 'Time',
    title: 'Time',
    field: 'time',
    event: ['%2t', '=', '1025', '127', '0', '0'],
    state: ['%t', '>', '1025', '127', '0', '0'],
    picker: { page: 'time' },
    says(value, operator, condition) {
      const time = `${intToTime(Math.floor(Number(value) / 100))}:${intToTime(Number(value) % 100)}`;
      return [becomes(condition) ? 'At $' : operator === '<' ? 'Before $' : 'After $', time];
    },
  },
  { ...sun('sunrise'), title: 'Sunrise', field: 'sunrise' },
  { ...sun('sunset'), title: 'Sunset', field: 'sunset' },

  { ...geo, title: 'Arrive at a place', field: 'enter', says: () => ['Somebody arrives at a place'] },
  { ...geo, title: 'Leave a place', field: 'exit', says: () => ['Somebody leaves a place'] },

  { category: 'Weather', title: 'Condition', field: 'Icon', ...always(STATE, '=', '0'), ...weather('weather') },
  {
    category: 'Weather',
    title: 'Current Temp',
    field: 'Temp',
    ...always(STATE, '=', '2000'),
    picker: outdoors,
    says: measured('outdoor temp', '°C'),
  },
  {
    category: 'Weather',
    title: 'Max Temp',
    field: 'MaxTemp',
    ...always(STATE, '>', '3500'),
    picker: outdoors,
    says: measured("today's highest temp", '°C'),
  },
  {
    category: 'Weather',
    title: 'Min Temp',
    field: 'MinTemp',
    ...always(STATE, '<', '1000'),
    picker: outdoors,
    says: measured("today's lowest temp", '°C'),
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
    says: measured("tomorrow's highest temp", '°C'),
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
        comparisons: ABOVE_BELOW,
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
    says: (mode) => ['Unit in $ mode', acModeName(mode)],
  },
  {
    category: 'Aircon',
    title: 'Temp',
    field: 'Temp',
    ...either('>=', '2300'),
    picker: temperature(-1500, 4500, ABOVE_BELOW),
    says: measured('temp', '°C'),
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
    says: measured('setpoint', '°C'),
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
    says(level, operator, condition) {
      const [better, worse, same] = becomes(condition)
        ? ['gets better to', 'gets worse to', 'gets']
        : ['is better than', 'is worse than', 'is'];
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

  { category: 'Lighting', title: 'On/Off', field: 'On', ...either('=', '1'), ...switched('Light') },
  { category: 'Smart Power', title: 'On-Off', field: 'On', ...either('=', '1'), ...switched('Power') },
  {
    category: 'Garage Door',
    title: 'Open/Close',
    field: 'Reed',
    ...either('=', '0'),
    picker: {
      choices: [
        choice('opened', EVENT, '=', '0'),
        choice('closed', EVENT, '=', '1'),
        choice('is open', STATE, '=', '0'),
        choice('is closed', STATE, '=', '1'),
      ],
    },
    says: (value, _operator, condition) =>
      becomes(condition)
        ? ['Garage door $', value === '1' ? 'closed' : 'opened']
        : ['Garage door is $', value === '1' ? 'closed' : 'open'],
    owns: (condition) => !condition.startsWith('%gdi'),
  },
  {
    category: 'Garage Door',
    title: 'Left Unclosed',
    field: 'Reed',
    event: ['%gdi5', '=', '0'],
    picker: { choices: [choice('5 Minutes', '%gdi5', '=', '0'), choice('15 Minutes', '%gdi', '=', '0')] },
    says: (_value, _operator, condition) => [`Garage door left open ${condition === '%gdi5' ? 5 : 15} mins`],
    owns: (condition) => condition.startsWith('%gdi'),
  },
  {
    category: 'Blind',
    title: 'Open-Close',
    field: 'BldPos',
    ...either('>', '50'),
    picker: {
      choices: [
        choice('opened', EVENT, '>', '50'),
        choice('closed', EVENT, '<', '10'),
        choice('is open', STATE, '>', '50'),
        choice('is closed', STATE, '<', '10'),
      ],
    },
    says: (_value, operator, condition) =>
      becomes(condition)
        ? ['Blind $', operator === '>' ? 'opened' : 'closed']
        : ['Blind is $', operator === '>' ? 'open' : 'closed'],
  },

  {
    category: 'Irrigation',
    title: 'Program Running',
    field: 'CurrentProgram',
    ...either('!', '9'),
    picker: { choices: [choice('start running', EVENT, '!', '9'), choice('is running', STATE, '!', '9')] },
    says: (_value, _operator, condition) => ['Program $', becomes(condition) ? 'starts running' : 'is running'],
  },
  {
    category: 'Irrigation',
    title: 'Controller Error',
    field: 'CtrlErr',
    ...either('=', '1'),
    ...happening('Controller error detected'),
  },
  {
    category: 'Irrigation',
    title: 'Station State',
    field: 'State',
    ...either('!', '0'),
    picker: {
      choices: [
        choice('starts running', EVENT, '!', '0'),
        choice('finish running', EVENT, '=', '0'),
        choice('is running', STATE, '!', '0'),
        choice("isn't running", STATE, '=', '0'),
      ],
    },
    says(_value, operator, condition) {
      const [starts, ends] = becomes(condition)
        ? ['starts running', 'finishes running']
        : ['is running', "isn't running"];
      return ['Station $', operator === '=' ? ends : starts];
    },
  },
  {
    category: 'Irrigation',
    title: 'Error Code',
    field: 'Error',
    ...either('!', '0'),
    ...happening('Station error detected'),
  },

  {
    category: 'Security',
    title: 'Armed',
    field: 'ArmMode',
    ...either('=', '0'),
    picker: {
      choices: [
        choice('armed', EVENT, '=', '1'),
        choice('disarmed', EVENT, '=', '0'),
        choice('in arm', STATE, '=', '1'),
        choice('in disarm', STATE, '=', '0'),
      ],
    },
    says: (value, _operator, condition) => [
      becomes(condition) ? 'System $' : 'System is $',
      value === '1' ? 'armed' : 'disarmed',
    ],
  },
  { category: 'Security', title: 'Ring', field: 'Ring', event: ['%2v', '', ''], ...happening('Doorbell rings') },
  {
    category: 'Security',
    title: 'Detect Human',
    field: 'Human',
    event: ['%2v', '', ''],
    ...happening('Human detected'),
  },
  {
    category: 'Security',
    title: 'Detect Motion',
    field: 'Motion',
    event: ['%2v', '', ''],
    ...happening('Motion detected'),
  },
  {
    category: 'Security',
    title: 'Detect Sound',
    field: 'Sound',
    event: ['%2v', '', ''],
    ...happening('Sound detected'),
  },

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
    says(value, operator) {
      if (value.endsWith('%')) return [`daily energy ${operator === '->' ? 'decreases' : 'increases'} over $`, value];
      return [`daily energy ${operator === '<' ? 'less' : 'more'} than $kWh`, kilowatts(value)];
    },
  },
  {
    category: 'Power Monitor',
    title: 'Instant Power',
    field: 'InstantPower',
    event: [EVENT, '>', '5000'],
    picker: power(10_000, 'kW'),
    says: (value) => ['power more than $kW', kilowatts(value)],
  },
];

const fieldFor = ({ field, fieldOf = {} }: TriggerOption, kind: string) => fieldOf[kind] ?? field;

/** The option that a trigger has been made from; undefined for one that nobody knows. */
export function triggerOptionOf({ key, fields: [condition = ''] }: Rule): TriggerOption | undefined {
  const [, , kind = '', , field = ''] = key;
  const category = placeOf(key)?.category;
  return triggerOptions.find((option) => {
    if (option.category !== category || !(option.owns?.(condition) ?? true)) return false;
    // A clock's key has the field among its words, a lock's contact has a name of its own.
    if (category === 'Time' || category === 'Duror') return option.field === kind;
    return fieldFor(option, kind) === field || (field === 'LocX' && option.field === 'Reed');
  });
}

/** A new trigger for a member key without a field. While the recipe has its event already, it starts as a state if it can. */
export function newTrigger(option: TriggerOption, member: readonly string[], hasEvent: boolean): Rule {
  const fields = (hasEvent ? option.state : undefined) ?? option.event ?? option.state ?? [];
  const { category, field } = option;
  const [uid = '', system = '', kind = '', idx = ''] = member;
  if (category === 'Time') return withTime({ key: [uid, system, field, idx, '0'], fields });
  if (category === 'Duror') return { key: [uid, system, field, idx, '0'], fields };
  return { key: [uid, system, kind, idx, fieldFor(option, kind)], fields };
}

const NO_TIME = '2570';

/** The key of a time repeats when it is; a span has no single time. */
function withTime({ key, fields }: Rule): Rule {
  if (key[2] !== 'time') return { key, fields };
  const [condition, , value = ''] = fields;
  return { key: [...key.slice(0, 4), condition === '%2t' ? value : NO_TIME], fields };
}

/** The trigger with other fields: condition, operator, value, days. "" and what is left out stay. */
export function changeTrigger(rule: Rule, ...sets: readonly (string | undefined)[]): Rule {
  const length = Math.max(rule.fields.length, sets.length);
  const fields = Array.from({ length }, (_, i) => sets[i] || (rule.fields[i] ?? ''));
  const key = rule.key.map((part) => (part === 'LocX' ? 'Reed' : part));
  return withTime({ key, fields });
}

/** What a trigger says, as a sentence with "$" and what stands there. */
export function triggerTexts(rule: Rule): Told {
  const [condition = '', operator = '', value = ''] = rule.fields;
  return triggerOptionOf(rule)?.says(value, operator, condition) ?? ['Something happens'];
}

/** Reports of a fault: a message about it is repeated once a week, not each minute. */
export const reportsFault = ({ key }: Rule): boolean => {
  const field = key[4] ?? '';
  return /ACError|Warnings|DmpFlt|SensorFault|Batt|CtrlErr|Error/.test(field) || field === 'Er';
};
