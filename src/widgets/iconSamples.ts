/** What icons look like in each of their states, for the page that shows them side by side. */

export interface IconSample {
  /** What the icon stands on, perhaps only in some states. */
  ground?: string | Readonly<Record<string, string>>;
  /** Instead of a square in the size that the page shows. */
  style?: object;
  /** The properties of each state. */
  states?: Readonly<Record<string, object>>;
}

/**
 * From a state's name to the props the icon gets in it. Names that look like whole numbers come
 * first and ascending, whatever order they are written in: '100, 0' is listed as 0, then 100. A
 * name given twice keeps only its last props.
 */
type States = Record<string, object>;

/** A state for each value that a property can have. */
const each = (name: string, ...values: readonly (string | number | boolean)[]): States =>
  Object.fromEntries(values.map((value) => [String(value), { [name]: value }]));

/**
 * Splits at a comma followed by exactly one space, and each piece becomes both the state's name
 * and the prop's value. The values stay strings: `words('acce', '0, 1')` gives `{ 0: { acce: '0'
 * }, 1: { acce: '1' } }`. Where an icon takes numbers or booleans, call `each` directly.
 */
const words = (name: string, list: string) => each(name, ...list.split(', '));

/**
 * Wraps each list as the one prop `devArgs`: `{ off: ['0'] }` becomes `{ off: { devArgs: ['0'] }
 * }`. The icon gets its arguments by position, so the order within a list matters.
 */
const device = (states: Record<string, readonly string[]>): States =>
  Object.fromEntries(Object.entries(states).map(([state, devArgs]) => [state, { devArgs }]));

/**
 * One object shared by many entries below: a change here changes all of them. An icon that expects
 * the words 'On' and 'Off' needs `running` or its own `device` call instead.
 */
const offOn = { states: device({ off: ['0'], on: ['1'] }) };
/**
 * The first argument is the power, the second the fault. Where there is no fault the second is
 * left out, not given as 'false'.
 */
const running = { states: device({ off: ['Off'], on: ['On'], faulty: ['Off', 'true'], 'on, faulty': ['On', 'true'] }) };
/**
 * Here the fault is the first argument, not the second as in `running`, so the two samples can't
 * stand in for each other.
 */
const faulty = { states: device({ sound: ['false'], faulty: ['true'] }) };
/**
 * The key in `ground` has to be spelled like the state it belongs to. `plain` has no ground of its
 * own and passes no props.
 */
const onButton = { ground: { selected: 'steelblue' }, states: { plain: {}, selected: { selected: true } } };

/**
 * For icons that are wider than high, which a square would not suit.
 */
const long = { width: 150, height: 32 };
const bar = { width: 90, height: 8 };

/**
 * Every piece but the last must end with a comma and a space, since `words` splits the joined
 * text: without that space 'Precipitation' and 'Ring' would become one value. Each name is passed
 * on as `opt` exactly as it is written here, capitals included.
 */
const recipeOptions =
  'Wendex, Error Code, Device Battery, Notification, Email, Weather, Humidity, UV Index, Temp, Tide, Precipitation, ' +
  'Ring, Camera, Powermonitor, Garage, Blind, Sunrise, Sunset, Time, Duror, Arrive at a place, Leave a place, Light, ' +
  'Plug, Retic, AC Unit, Zone, Device, Scene, Daily Power, Other';

/**
 * Passed on as `title`. Much of it is also in `recipeOptions`, but the lists are not
 * interchangeable: 'Clock' and 'Aircon' stand here, 'Time' and 'AC Unit' there.
 */
const recipeTitles =
  'Sunrise, Sunset, Clock, Arrive at a place, Leave a place, Repeat, Condition, Power, Mode, Temp, Setpoint, Min Temp, ' +
  'Precipitation, Outdoor Air Quality, Humidity, UV Index, Tide, Warning, Filter Clean, Zone Mode, Battery, Blind, ' +
  'Garage, Airflow, Notification, Email, Doorbell, Camera, Powermonitor, Light, Retic, Aircon, Device, Plug, Scene, ' +
  'Ring, Detect Human, Detect Sound, Brightness, Color, Holiday Mode, Immediate, Always Ask, Arm, Alarm, Chime, ' +
  'Daily Power, Activate, Schedule, Sleep Timer, Other';

/**
 * `IconQuickControl` below goes through these rows twice, plain and then faded, so 13 rows make 26
 * states. A state is named by its value, or by its kind if it has none: `['Mode', 'Cool']` gives
 * 'Cool' and 'Cool, faded', the latter with `opt` `['Mode', true, 'Cool']`, while `['Fanspeed']`
 * gives 'Fanspeed' with an empty value. The kind is not in the name when there is a value, so two
 * kinds with the same value would overwrite each other.
 */
const quickControls: readonly (readonly [kind: string, value?: string])[] = [
  ['Power', 'On'],
  ['Power', 'Off'],
  ['Mode', 'Cool'],
  ['Mode', 'Heat'],
  ['Mode', 'Vent'],
  ['Mode', 'Dry'],
  ['Fanspeed'],
  ['Plus'],
  ['Minus'],
  ['ZoneMode', 'Climate'],
  ['ZoneMode', 'Closed'],
  ['ZoneMode', 'Open'],
  ['Other'],
];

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
  IconAirconWithRedDot: running,
  IconBatt: { states: words('lv', 'flat, low, half, normal') },
  IconBlind: { states: words('status', '100, 0') },
  IconCandle: onButton,
  IconCircadian: onButton,
  IconCircle: { states: each('solid', false, true) },
  IconCircleTick: { states: { running: {}, done: { success: true } } },
  IconClear: { ground: 'dimgrey' },
  IconCoffee: offOn,
  IconConstantActive: { style: long },
  IconConstantZoneWithRedDot: faulty,
  IconCouch: onButton,
  IconFanspeedWithLv: { states: device({ Low: ['Low'], Medium: ['Medium'], High: ['High'] }) },
  IconFaucet: offOn,
  IconFireplace: offOn,
  IconFlashLight: { states: words('flashcolor', 'orange') },
  IconGame: onButton,
  IconGarage: { states: { open: { status: '0' }, closed: { status: '1' } } },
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
  IconQuickControl: {
    ground: 'dimgrey',
    states: Object.fromEntries(
      [false, true].flatMap((faded) =>
        quickControls.map(([kind, value = '']) => [
          `${value || kind}${faded ? ', faded' : ''}`,
          { opt: [kind, faded, value] },
        ]),
      ),
    ),
  },
  IconRadio: offOn,
  IconReading: onButton,
  IconRecipeSetting: { states: words('opt', recipeOptions) },
  IconRecipeTitle: { states: words('title', recipeTitles) },
  IconRollerBlind: {
    states: { ...device({ open: ['100'], closed: ['0'] }), moving: { devArgs: ['100', '0'], loading: true } },
  },
  IconSandTimer: { ground: 'dimgrey' },
  IconSensor: onButton,
  IconShuffle: { style: { width: 90, height: 90 } },
  IconSiren: { states: { silent: {}, sounds: { siren: true } } },
  IconSprinkler: { states: { automatic: { status: '0' }, soaks: { status: '1' }, waters: { status: '2' } } },
  IconStopWatchWithNum: { states: each('num', 5, 30) },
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
  IconZoneWithRedDot: faulty,
  LoadingBar: { style: bar },
  NetworkDisconnectedBar: { style: bar },
};

/**
 * While the door moves, `status` still holds the position it leaves: closing is 'Open' with
 * `running`, opening is 'Closed' with `running`.
 */
const doors: States = {
  ...words('status', 'Open, Closed, Stop'),
  closing: { status: 'Open', running: true },
  opening: { status: 'Closed', running: true },
};
/**
 * Used as it is by some entries and as the base of `tracks` and `turns`, so a state added here
 * appears in all of them.
 */
const loads: IconSample = { states: { ready: {}, loading: { status: 'loading' } } };
const tracks: IconSample = { ...loads, ground: 'white' };
/**
 * Spreading `loads` and then giving `states` would replace its states as a whole; they are
 * therefore spread one level deeper, and `dummy` joins `ready` and `loading`.
 */
const turns: IconSample = { ground: 'white', states: { ...loads.states, dummy: { status: 'dummy' } } };
/** The sun over a meadow. */
const photo =
  'iVBORw0KGgoAAAANSUhEUgAAAAYAAAAFCAMAAABRhm3UAAAADFBMVEWHzus8s3H/1wCLRRP8yX9uAAAAFklEQVR42mNgAAImBjTACAZAihlIAQAAuwARLTH5lQAAAABJRU5ErkJggg==';

/**
 * Kept apart from `lifeIconSamples` because names such as `IconLight`, `IconLock` and `IconPump`
 * occur in both with different samples: `IconLight` takes `devArgs` there and `status` here. A
 * name has to be looked up in the table of its own set. The same picture serves both clipboards,
 * once as a data URI and once as bare base64.
 */
export const olderIconSamples: Readonly<Record<string, IconSample>> = {
  IconAirflow: { ground: 'white' },
  IconBattery: { ground: 'white', states: { full: { battlv: '0' }, half: { battlv: '1' }, empty: { battlv: '2' } } },
  IconCall: { states: words('status', 'incall, notincall, other') },
  IconClipboard: { states: { empty: {}, snapshot: { imgurl: `data:image/png;base64,${photo}` } } },
  IconClipboardB64: { states: { empty: {}, face: { strb64: photo } } },
  IconCloseFullScreen: loads,
  IconExhaust: { ground: 'white' },
  IconFacenet: { ground: 'white', states: { plain: {}, coloured: { color: 'steelblue' } } },
  IconGarageDoor: { ground: 'white', states: doors },
  IconGarageDoorAction: { ground: 'white', states: doors },
  IconInfrared: { ground: 'white' },
  IconLight: { states: { off: { status: '0' }, on: { status: '1' } } },
  IconLoading: { style: { width: 290 } },
  IconLock: { ground: 'white', states: { unlocked: { status: '0' }, locked: { status: '1' } } },
  IconMode: {
    ground: 'white',
    states: {
      ...words('mode', 'Cool, Heat, Vent, Dry, Auto'),
      'Vent of a cooler': { mode: 'Vent', cputype: '2' },
    },
  },
  IconMsgsRed: { ground: 'white', style: { color: 'crimson' } },
  IconMusicEqualizer: { states: each('on', false, true) },
  IconNextTrack: tracks,
  IconPlay: loads,
  IconPlayLoading: { style: { width: 50, height: 50 } },
  IconPlaylist: { ground: 'white' },
  IconReticRatio: { ground: 'white' },
  IconPower: { ground: 'white', states: words('status', 'On, Off') },
  IconPreviousTrack: tracks,
  IconPump: { ground: 'white' },
  IconPwdEye: { style: { width: 25, height: 25 }, states: { hidden: {}, clear: { isClear: true } } },
  IconRFSignal: { ground: 'white', states: words('rfsignal', '0, 1, 2, 3') },
  IconSave: loads,
  IconScheduleAlarm: { ground: 'white', states: each('enabled', false, true) },
  IconSiren: { states: words('status', 'on, off, loading') },
  IconSnapshot: loads,
  IconSpeaker: { ground: 'white' },
  IconSprinkler: {
    states: words('dispicon', 'autoidle, autorun, autosoak, manualrun, manualsoak, pause, fault, other'),
  },
  IconTempControl: {
    ground: 'white',
    states: {
      heater: { typ: 0, status: '0' },
      'heater, on': { typ: 0, status: '1' },
      cooler: { typ: 1, status: '0' },
      'cooler, on': { typ: 1, status: '1' },
    },
  },
  IconTurnDown: turns,
  IconTurnUp: turns,
  IconVideoRec: {
    states: {
      plays: { status: 'playing', name: 'Front Door' },
      ready: { status: 'ok', name: 'Garden' },
      'not there': { name: 'Unavailable' },
    },
  },
  LogoHalvio: { style: { width: 87, color: 'white' } },
};

/** What the faces of the older interface's buttons show in each state; those without an entry have none. */
export const faceStates: Readonly<Record<string, string>> = {
  economy: 'WendexOn, WendexOff',
  events: ', new',
  garageDoor: 'Open, Closed, Opening, Closing, Stop',
  homeAway: 'Home, Armed',
  lock: 'Locked, Unlocked',
  media: 'Play, Pause, Vol Up, Vol Down',
  mode: 'Cool, Heat, Vent, Dry, Auto, Evap',
  power: 'On, Off',
  purifier: '0, 1',
  rainWait: 'Fine, Rain',
  report: 'Ready, Bill',
  sleepTimer: 'Sleep, 0.5 h',
  test: 'Test, Testing',
  windoor: 'Closed, Open',
};
