/** What icons look like in each of their states, for the page that shows them side by side. */

export interface IconSample {
  /** What the icon stands on. */
  ground?: string;
  /** Instead of a square in the size that the page shows. */
  style?: object;
  /** The properties of each state. */
  states?: Readonly<Record<string, object>>;
}

type States = Record<string, object>;

/** A state for each value that a property can have. */
const each = (name: string, ...values: readonly (string | number | boolean)[]): States =>
  Object.fromEntries(values.map((value) => [String(value), { [name]: value }]));

const words = (name: string, list: string) => each(name, ...list.split(', '));

const device = (states: Record<string, readonly string[]>): States =>
  Object.fromEntries(Object.entries(states).map(([state, devArgs]) => [state, { devArgs }]));

const offOn = { states: device({ off: ['0'], on: ['1'] }) };
const running = { states: device({ off: ['Off'], on: ['On'], faulty: ['Off', 'true'], 'on, faulty': ['On', 'true'] }) };
const _faulty = { states: device({ sound: ['false'], faulty: ['true'] }) };
const onButton = { ground: 'steelblue', states: { plain: {}, selected: { selected: true } } };

const long = { width: 150, height: 32 };
const bar = { width: 90, height: 8 };

const recipeOptions =
  'Wendex, Error Code, Device Battery, Notification, Email, Weather, Humidity, UV Index, Temp, Tide, Precipitation, ' +
  'Ring, Camera, Powermonitor, Garage, Blind, Sunrise, Sunset, Time, Duror, Arrive at a place, Leave a place, Light, ' +
  'Plug, Retic, AC Unit, Zone, Device, Scene, Daily Power, Other';

const recipeTitles =
  'Sunrise, Sunset, Clock, Arrive at a place, Leave a place, Repeat, Condition, Power, Mode, Temp, Setpoint, Min Temp, ' +
  'Precipitation, Outdoor Air Quality, Humidity, UV Index, Tide, Warning, Filter Clean, Zone Mode, Battery, Blind, ' +
  'Garage, Airflow, Notification, Email, Doorbell, Camera, Powermonitor, Light, Retic, Aircon, Device, Plug, Scene, ' +
  'Ring, Detect Human, Detect Sound, Brightness, Color, Holiday Mode, Immediate, Always Ask, Arm, Alarm, Chime, ' +
  'Daily Power, Activate, Schedule, Sleep Timer, Other';

/** Icons without an entry always look the same. */
export const lifeIconSamples: Readonly<Record<string, IconSample>> = {
  CircleIconText: { style: { color: 'black' }, states: words('value', '2, 12') },
  IconACMode: {
    states: {
      ...words('mode', 'Cool, Heat, Elec Heat, Vent, Dry, Auto, Exhaust, Pump, Other'),
      loading: { loading: true },
    },
  },
  IconAccelerator: { states: words('acce', '0, 1, 2, 3') },
  IconAirQuality: offOn,
  IconAircon: { states: device({ off: ['Off'], on: ['On'] }) },
  IconBatt: { states: words('lv', 'flat, low, half, normal') },
  IconBlind: { states: words('status', '100, 0') },
  IconCandle: onButton,
  IconCircadian: onButton,
  IconCircle: { states: each('solid', false, true) },
  IconCircleTick: { states: { running: {}, done: { success: true } } },
  IconCoffee: offOn,
  IconConstantActive: { style: long },
  IconCouch: onButton,
  IconFaucet: offOn,
  IconFireplace: offOn,
  IconGame: onButton,
  IconGarageDoor: {
    states: { ...device({ open: ['Open'], closed: ['Closed'] }), moving: { devArgs: ['Open'], loading: true } },
  },
  IconHoliday: onButton,
  IconHotWaterMode: { states: each('mode', 0, 1) },
  IconHumidity: offOn,
  IconInitsCircle: {
    states: { jd: { inits: 'jd' }, 'jd, solid': { inits: 'jd', isSolid: true }, MW: { inits: 'MW', isSolid: true } },
  },
  IconLight: offOn,
  IconLike: { states: each('solid', false, true) },
  IconLock: { states: { locked: {}, released: { unlocked: 1 } } },
  IconLockGainsborough: { states: words('status', 'LOCKED_DEADLOCK, LOCKED_PRIVACY, UNLOCKED') },
  IconMusic: onButton,
  IconMusicEqualizer: onButton,
  IconPendant: offOn,
  IconPlug: offOn,
  IconPump: offOn,
  IconRadio: offOn,
  IconReading: onButton,
  IconRecipeSetting: { states: words('opt', recipeOptions) },
  IconRecipeTitle: { states: words('title', recipeTitles) },
  IconRollerBlind: {
    states: { ...device({ open: ['100'], closed: ['0'] }), moving: { devArgs: ['100', '0'], loading: true } },
  },
  IconSandTimer: { ground: 'dimgrey' },
  IconSensor: onButton,
  IconSiren: { states: { silent: {}, sounds: { siren: true } } },
  IconSprinkler: { states: { automatic: { status: '0' }, soaks: { status: '1' }, waters: { status: '2' } } },
  IconSwing: { states: { still: { swingmode: '0' }, swings: { swingmode: '1' } } },
  IconSync: onButton,
  IconThermometer: offOn,
  IconThermometerWithTemp: { style: long, states: words('temp', '22.5°C') },
  IconTub: offOn,
  IconWendex: { states: { plain: {}, 'with air': { aircolor: 'lightskyblue' } } },
  IconXmasTree: offOn,
  IconZoneAirWithRedDot: running,
  IconZoneMode: {
    states: { ...words('status', 'Open, Closed, Climate'), constant: { status: 'Open', isconst: true } },
  },
  LoadingBar: { style: bar },
};

export const olderIconSamples: Readonly<Record<string, IconSample>> = {
  IconScheduleAlarm: { states: each('enabled', false, true) },
  IconSprinkler: {
    states: words('dispicon', 'autoidle, autorun, autosoak, manualrun, manualsoak, pause, fault, other'),
  },
  LogoHalvio: { style: { width: 87, color: 'white' } },
};
