/** What recipes can do: every option with what it starts from, how it is chosen and how it reads. */
import { type Rule, valuesOf, withoutSeparators } from '../protocol/texts/rule';
import { getColorNameByRGB } from '../values/colour';
import { acModeName, acModes, choice, type Picker, type Told, withinSentence } from './options';
import { type Category, placeOf } from './words';

/**
 * Category, field and kind together tell which option an action was made from, so two options that
 * share category and field need different `kinds`. `starts` and `says` must agree on the order of
 * the values.
 */
export interface ActionOption {
  category: Category;
  title: string;
  /** The last word of its member key. Some kinds of component have another one for the same. */
  field: string;
  /**
   * Looked up by the third part of the member key; a kind without an entry uses `field`.
   */
  fieldOf?: Readonly<Record<string, string>>;
  /** For these kinds only, by their word. */
  kinds?: readonly string[];
  /** What a new action sets. */
  starts: readonly string[];
  picker: Picker;
  /**
   * Gives a template and the text for its "$". A template without "$" comes alone.
   */
  says(values: readonly string[]): Told;
  /** Behind what it sets stands the component's name. */
  isNamed?: true;
  /** Doors move at once or not at all. */
  hasNoDelay?: true;
}

/**
 * The parts that all on/off options share, to be spread into an option that brings its own
 * category, title and field.
 */
const switchWords = (what: string) => ({
  starts: ['1'],
  picker: { choices: [choice('On', '1'), choice('Off', '0')] },
  // Only "0" reads as off; a missing or unknown value reads as on.
  says: ([value]: readonly string[]): Told => ['Turn $', `${value === '0' ? 'off' : 'on'} ${what}`],
});

/**
 * For actions with nothing to choose: the picker is empty and the sentence fixed. An option that
 * must start with something other than "1" has to set `starts` after spreading this, as Holiday
 * Mode does with "4".
 */
const done = (text: string) => ({ starts: ['1'], picker: { choices: [] } as const, says: (): Told => [text] });

/**
 * Has no `starts`, so each option that spreads this sets its own: All Lights begins with "0",
 * Schedule with "1".
 */
const either = (yes: string, no: string) => ({
  picker: { choices: [choice(yes, '1'), choice(no, '0')] },
  // The chosen text is the whole sentence, without a "$".
  says: ([value]: readonly string[]): Told => [value === '0' ? no : yes],
});

/**
 * A speed may be written as a number or as a word, and both read alike.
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
 * The place of a name is its code. Codes count from 1, so the empty first entry keeps the others
 * in place: "Quiet" is 2 and "Level 1" is 3.
 */
const splitFanNames = ['', 'Auto', 'Quiet', 'Level 1', 'Level 2', 'Level 3', 'Level 4', 'Level 5'];

const sleepTimes = [
  ['30 Minutes', '30'],
  ['1 Hour', '60'],
  ['2 Hours', '120'],
  ['4 Hours', '240'],
] as const;
/**
 * "30" gives "30 mins", "60" gives "1 hr" and "120" gives "2 hrs". Minutes that don't fill an hour
 * show as a fraction: "90" gives "1.5 hrs".
 */
function sleepText(value = ''): string {
  const minutes = Number(value);
  if (minutes < 60) return `${minutes} mins`;
  return minutes > 60 ? `${minutes / 60} hrs` : '1 hr';
}

/**
 * The place of a word is its code, from 0 to 3, for the picker as well as for the sentence.
 */
const effectSpeeds = ['wake', 'slow', 'medium', 'fast'];
/**
 * Each key is a pair of numbers in one text and must match exactly, without a space after the
 * comma.
 */
const colourTones: Readonly<Record<string, string>> = { '0,0': 'cold', '50,0': 'neutral', '100,0': 'warm' };
/**
 * The sign is only for the picker's display; the templates of these options bring a "%" of their
 * own.
 */
const percent = (colours: readonly string[], max = 100): Picker => ({
  range: { min: 0, max, step: 1, colours, shows: (value) => `${value}%` },
});

/**
 * The keys are the same signs that `comparisons` offers and `firstSetpoints` starts from; a new
 * way of setting needs an entry in all three.
 */
const setpointTexts: Readonly<Record<string, string>> = { '=': 'to', '+': 'up by', '-': 'down by' };
/** What a setpoint begins with, by how it's set. */
export const firstSetpoints: Readonly<Record<string, string>> = { '=': '23', '+': '3', '-': '3' };
/**
 * The value is one text, a sign and the degrees with a comma between. Aircon and Temp Control
 * Switch both spread this and add only category and field.
 */
const setpoint = {
  title: 'Setpoint',
  starts: ['=,23'],
  // The limits come from the component.
  picker: {
    range: {
      min: 15,
      max: 30,
      step: 1,
      comparisons: [
        ['Up by', '+'],
        ['To', '='],
        ['Down by', '-'],
      ] as const,
      colours: ['tomato', 'gainsboro', 'dodgerblue'],
      // The picker shows one decimal, 23 as "23.0°C", while the sentence repeats the degrees as
      // they are written.
      shows: (degrees: number) => `${degrees.toFixed(1)}°C`,
    },
  },
  says([value = '']: readonly string[]): Told {
    // "+,3" gives "Set temperature up by $°C" with "3". A value without a comma is taken as the
    // degrees themselves, so "23" reads as "to 23".
    const [way = '=', degrees = value] = value.includes(',') ? value.split(',') : [];
    return [`Set temperature ${setpointTexts[way] ?? 'to'} $°C`, degrees];
  },
};

/** Speakers are found by their name, which stands behind the volume. */
const speakerAction = (title: string, text: string): ActionOption => ({
  category: 'Entertainment',
  title,
  field: title.toLowerCase(),
  ...done(text),
  starts: ['30'],
  isNamed: true,
});

/** In the order in which they are offered. */
export const actionOptions: readonly ActionOption[] = [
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
    says: ([mode = '']) => ['Set AC unit to $', acModeName(mode)],
  },
  {
    category: 'Aircon',
    title: 'Fan Speed',
    field: 'fanspeed',
    starts: ['2'],
    picker: { page: 'fanSpeed' },
    // A speed outside the table, "4" for example, reads as Auto.
    says: ([speed = '']) => ['Set fan speed to $', fanNames[speed] ?? 'Auto'],
  },
  {
    category: 'Aircon',
    title: 'Split Fan Speed',
    field: 'daikinsplitfanspeed',
    starts: ['1'],
    picker: { choices: splitFanNames.flatMap((name, i) => (name ? choice(name, String(i)) : [])) },
    // `||` and not `??`, because code 0 finds the empty first entry, which must read as Auto too.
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
    // The order must be that of the picker's choices, since both count from 0.
    says: ([way = '']) => ['Set swing to $', ['none', 'horizontal', 'vertical', 'both'][Number(way)] ?? 'none'],
  },
  {
    category: 'Aircon',
    title: 'Zone Mode',
    field: 'zoneMode',
    starts: ['1'],
    picker: { choices: [choice('Open', '1'), choice('Close', '2'), choice('Climate', '3')] },
    // Whatever is neither "1" nor "2" reads as climate mode, a missing value included.
    says: ([mode]) => ['Set zone to $', mode === '1' ? 'open' : mode === '2' ? 'close' : 'climate mode'],
  },
  {
    category: 'Aircon',
    title: 'Zone max airflow%',
    field: 'maxAir',
    starts: ['100'],
    picker: percent(['turquoise', 'lightcyan']),
    // "$%" is the placeholder followed by a real percent sign, so the value goes in bare: "80"
    // reads as "80%".
    says: ([value]) => ['Set airflow up to $%', value],
  },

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
    // The colour may come as four values or as one with commas; splitting each value makes both
    // the same. The fourth number isn't used for the name.
    says(values) {
      const [red, green, blue] = values.flatMap((value) => value.split(',')).map(Number);
      // With fewer than three numbers there is no colour to look up, and the sentence says
      // "unknown". An empty name from the lookup ends there as well.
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
    // Joining makes "50,0" of one value or of two, so either form finds "neutral". A pair outside
    // the table is shown as its numbers.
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
    // The value opens the sentence, so it's capitalised here; `actionTexts` adapts it when the
    // sentence becomes a question.
    says: ([value]) => ['$ garage door', value === '0' ? 'Close' : 'Open'],
  },
  {
    category: 'Blind',
    title: 'Open-Close',
    field: 'openClose',
    starts: ['100'],
    picker: { choices: [choice('Open', '100'), choice('Half open', '50'), choice('Close', '0')] },
    // Three positions have words of their own; others show their number, "30" as "30% open". An
    // empty value counts as 0 and reads as "Close".
    says: ([value = '']) => [
      '$ blind',
      { 0: 'Close', 50: 'Half open', 100: 'Fully open' }[Number(value)] ?? `${value}% open`,
    ],
  },

  { category: 'Irrigation', title: 'Power', field: 'power', kinds: ['system'], ...switchWords('irrigation system') },
  {
    category: 'Irrigation',
    title: 'Rain Wait',
    field: 'rainWait',
    starts: ['1'],
    picker: {
      choices: Array.from({ length: 8 }, (_, days) =>
        choice(days === 0 ? 'No Hold' : days === 1 ? '1 day' : `${days} days`, String(days)),
      ),
    },
    // Day 0 needs a sentence of its own, as there is no number to put into it.
    says: ([days = '']) =>
      days === '0' ? ["Don't hold irrigation"] : ['stop irrigation for $', days === '1' ? '1 day' : `${days} days`],
  },
  {
    category: 'Irrigation',
    title: 'Water Ratio',
    field: 'ratio',
    starts: ['100'],
    picker: {
      range: {
        min: 0,
        max: 200,
        step: 1,
        colours: ['turquoise', 'lightcyan'],
        // The stored value is the share of the usual water, but people see the difference: 120
        // shows as "+20%", 100 as "0%" and 80 as "-20%".
        shows: (value) => `${value > 100 ? '+' : ''}${value - 100}%`,
      },
    },
    says([value = '']) {
      // The template already says which way it goes, so the amount loses its sign: "70" gives -30
      // and reads "decrease irrigation $" with "30%".
      const more = Number(value) - 100;
      if (more === 0) return ['water as usual'];
      return [more > 0 ? 'increase irrigation $' : 'decrease irrigation $', `${Math.abs(more)}%`];
    },
  },
  {
    category: 'Irrigation',
    title: 'Station Mode',
    field: 'mode',
    starts: ['0'],
    picker: { choices: ['Auto mode', 'Manual mode', 'Pause'].map((mode, i) => choice(mode, String(i))) },
    says: ([mode]) => ['Set station to $', mode === '0' ? 'Auto mode' : mode === '1' ? 'Manual mode' : 'pause'],
  },

  {
    category: 'Security',
    title: 'Arm',
    field: 'confArmMode',
    starts: ['1'],
    picker: { choices: [choice('Arm', '1'), choice('Disarm', '0')] },
    says: ([value]) => ['$ security system', value === '0' ? 'Disarm' : 'Arm'],
  },
  { category: 'Security', title: 'Alarm All', field: 'alarmAll', ...done('Sound all alarms') },
  { category: 'Security', title: 'Alarm', field: 'alarm', ...done('Sound the alarm') },
  { category: 'Security', title: 'Chime', field: 'dingdong', ...done('Ring the chime') },
  { category: 'Security', title: 'Light', field: 'camLED', ...switchWords("the camera's light") },

  { category: 'Schedule', title: 'Activate', field: 'favActivate', ...done('Run this scene') },
  {
    category: 'Schedule',
    title: 'Schedule',
    field: 'scheduleEn',
    starts: ['1'],
    ...either('Turn on its schedule', 'Turn off its schedule'),
  },

  speakerAction('Play', 'Play music'),
  speakerAction('Pause', 'Pause music'),
  {
    ...speakerAction('Volume', 'Set volume to $%'),
    picker: percent(['turquoise', 'lightcyan']),
    // The speaker's name follows as a second value, which the sentence leaves out. Volume "0"
    // reads as muting.
    says: ([volume]) => (volume === '0' ? ['Mute music'] : ['Set volume to $%', volume]),
  },

  {
    category: 'Farreach',
    title: 'Notification',
    field: 'notification',
    starts: [''],
    picker: { page: 'message' },
    // A new notification has an empty message; then the sentence ends without the colon.
    says: ([message]) => (message ? ['Notify me: $', message] : ['Notify me']),
  },
  {
    category: 'Farreach',
    title: 'Email',
    field: 'email',
    starts: ['', ''],
    picker: { page: 'message' },
    // The message is the second value, so `starts` needs two empty texts to keep its place. The
    // first one isn't shown.
    says: ([, message]) => (message ? ['Email me: $', message] : ['Email me']),
  },
];

/**
 * Making an action and finding its option again both go through this, so that a key written with a
 * kind's own field is recognised later.
 */
const fieldFor = ({ field, fieldOf = {} }: ActionOption, kind: string) => fieldOf[kind] ?? field;

/** The option that an action has been made from; undefined for one that nobody knows. */
export function actionOptionOf({ key }: Rule): ActionOption | undefined {
  // The kind is the third part of the key and the field the fifth. A sixth part, the delay that
  // `withDelay` adds, doesn't matter here.
  const [, , kind = '', , field] = key;
  const category = placeOf(key)?.category;
  // The first match wins. Lighting has two options with the field "power": kind "lamps" finds
  // Power and "system" finds All Lights. An option without `kinds` fits every kind of its
  // category.
  return actionOptions.find(
    (option) =>
      option.category === category && fieldFor(option, kind) === field && (option.kinds?.includes(kind) ?? true),
  );
}

/**
 * The first field of an action is its delay behind a "%". It also stands in for a delay that is
 * missing.
 */
const AT_ONCE = '%0';

/** A new action for a member key without a field, and the component's name. */
export const newAction = (option: ActionOption, member: readonly string[], name = ''): Rule => ({
  key: [...member.slice(0, 4), fieldFor(option, member[2] ?? '')],
  fields: [AT_ONCE, [...option.starts, ...(option.isNamed ? [withoutSeparators(name)] : [])].join('|')],
});

/** The action with other values. What a person has typed can't end it early. */
export const changeAction = ({ key, fields: [delay = AT_ONCE] }: Rule, values: readonly string[]): Rule => ({
  key,
  fields: [delay, values.map(withoutSeparators).join('|')],
});

/** "?" asks first, "0" is at once, else seconds. */
export const delayOf = ({ fields: [delay = AT_ONCE] }: Rule): string => delay.replace('%', '');

/** The key repeats the delay, so that one device may do the same twice, at different times. */
export const withDelay = ({ key, fields: [, ...rest] }: Rule, delay: string): Rule => ({
  key: [...key.slice(0, 5), `%${delay}`],
  fields: [`%${delay}`, ...rest],
});

/**
 * In seconds, from half a minute to ten minutes, and as texts, because `delayOf` and `withDelay`
 * handle delays as texts.
 */
export const delays = ['30', '60', '120', '180', '300', '600'] as const;

/** What an action says, as a sentence with "$" and what stands there. */
export function actionTexts(rule: Rule): Told {
  // An action whose option isn't found still gets a sentence, with no value.
  const [template, value] = actionOptionOf(rule)?.says(valuesOf(rule)) ?? ['Do something'];
  if (delayOf(rule) !== '?') return [template, value];
  // When the template starts with "$", the value is the first word after "Ask me to" and has to
  // fit there as well. Elsewhere it stays as it is, so that a typed message isn't changed. `value
  // &&` passes over a missing one.
  return [`Ask me to ${withinSentence(template)}`, template.startsWith('$') ? value && withinSentence(value) : value];
}
