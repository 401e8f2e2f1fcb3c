/**
 * What an installer can set AC systems, zones and fan-coil units to, in the words that people read: for the pages and
 * wheels that offer it, and for the lines that tell what is set.
 */
import { brand } from '../brand/brand';
import { loadFirmware } from '../devices/firmware';
import { acSystem, type Row, type ValuesOf } from '../protocol';
import { acBrands } from '../protocol/words/acBrands';
import { type Choice, choice, named, numbered, type Options } from '../state/selection';
import { sensesConstants, takesSensors, zoneCtrlTypeMap } from './zoneKinds';

/**
 * Taken once, when the module loads, and built into the titles and labels below: a brand changed
 * afterwards would not show in them.
 */
const { brandName } = brand;

/**
 * The reason shown on an option that stays in its list but can't be picked; both AC control
 * sensors and zone types use it.
 */
const NOT_SUPPORTED = 'This option is not supported by your version of system.';

/**
 * Taken from the protocol's own field without its empty case, so a misspelt value in the list
 * below fails the type check.
 */
type ControlSensor = NonNullable<ValuesOf<typeof acSystem>['controlSensor']>;

/** What controls an AC unit. */
export const controlSensors: Options<ControlSensor> = [
  {
    value: 'RAS',
    label: 'Return Air Sensor',
    hint: 'Use this option when you don’t install temperature sensors.',
  },
  { value: 'zones', label: 'Zones', hint: 'Use this option when you install temperature sensors per room.' },
  { value: 'master', label: 'Master (Advanced)', brief: 'Master', hint: 'Not commonly used. See link below.' },
  {
    value: 'rfsensor',
    label: 'RF Sensor (Advanced)',
    brief: 'RF Sensor',
    hint: 'Use when single master sensor is installed.',
  },
];

/**
 * A function because the answer depends on the unit's brand. A Brivis unit still sees Return Air
 * Sensor in its place, but refused; the option is copied for that, since the list is shared by all
 * systems.
 */
export function controlSensor(system: Row): Choice<ControlSensor> {
  const hasReturnAir = acSystem.read(system).unitBrand !== 'Brivis';
  return {
    intro: 'Select AC unit control sensor type',
    options: controlSensors.map((option) =>
      option.value === 'RAS' && !hasReturnAir ? { ...option, refused: NOT_SUPPORTED } : option,
    ),
    start: 'RAS',
    help: { title: `How ${brandName} AC Unit controlling sensor work...`, topic: 'control-sensor' },
  };
}

/**
 * The code 'disabled' stands under `names` rather than `options`, so it can be read but is not
 * among the speeds offered.
 */
export const fanType = choice({
  intro: 'Select AC unit fan speed type',
  options: named({
    '2-speed': '2-Speed Fan',
    '3-speed': '3-Speed Fan',
    '4-speed': '4-Speed Fan',
    'var-speed': 'Variable Speed Fan',
  }),
  names: [{ value: 'disabled', label: 'Disabled' }], // without an automatic fan
  help: { title: `How ${brandName} fan auto work...`, topic: 'fan-speed' },
});

/**
 * Object keys are strings, hence the conversion to a number for the value, while the test for
 * brand 0 compares with the text '0'. Whole-number keys come in ascending order, however the table
 * is written.
 */
export const unitBrand = choice({
  intro: 'Select AC unit brand identify setting',
  options: Object.entries(acBrands).map(([key, { name }]) => ({
    value: Number(key),
    label: name,
    ...(key === '0' && { repeats: true as const }), // looks for the unit anew
  })),
  start: 0,
});

/**
 * The keys must match the brand's text exactly as the system's row reads it. Counting starts from
 * 1 here: Low is 1 and Top is 4.
 */
const pressuresByBrand: Readonly<Record<string, Options<number> | undefined>> = {
  'Fennow/Midea': numbered(['Low', 'Medium', 'High', 'Top'], 1),
};

/**
 * A brand without an entry in the table gets an empty list, not an error.
 */
export const staticPressure = (system: Row): Choice<number> => ({
  intro: 'Select AC unit static pressure',
  options: pressuresByBrand[acSystem.read(system).unitBrand] ?? [],
  start: 1,
});

/**
 * The place in the list is the value: Heat Only is 0, Heat Pump 4, Brivis Heat & Cool 13. Add new
 * types at the end, as one put in between would shift the meaning of all that follow.
 */
export const universalController = choice({
  intro: 'Select Universal Unit Controller type',
  options: numbered([
    'Heat Only',
    'Cool Only',
    'Heat & Cool',
    '2 Stage Heat & 1 Stage Cool',
    'Heat Pump',
    'Heat Pump 3 Stage Fanspeed',
    'Heat Pump & Heat',
    '2 Stage Heat Pump & 1 Stage Heat',
    'Gas Heat',
    '2 Stage Gas Heat & 2 Stage Cool',
    'Remote Switch',
    'Ventilation',
    'AA Gen III',
    'Brivis Heat & Cool',
  ]),
  start: 0,
});

/**
 * The values are the months themselves, with gaps between them, so they are written out instead of
 * numbered by place.
 */
export const filterReminder = choice({
  intro: 'Select filter inspection reminder for your system',
  options: [
    { value: 0, label: 'Disabled' },
    { value: 3, label: '3 Months' },
    { value: 6, label: '6 Months' },
    { value: 12, label: '12 Months' },
  ],
  otherwise: 'Disabled',
  start: 0,
  help: { title: `How ${brandName} filter inspect work...`, topic: 'options' },
});

/** Which controllers may change the unit: the system's own, another one, or both. */
export const masterController = choice({
  intro: 'Select master controller for your system',
  options: [
    { value: '10', label: `${brandName} only` },
    { value: '11', label: `${brandName} & other controller` },
    { value: '01', label: 'Other controller only' },
  ],
  names: [{ value: '00', label: 'No controller' }],
  start: '10',
  answers: 'each',
  help: { title: `How ${brandName} master slave work...`, topic: 'master-slave' },
});

/**
 * Keys of an object are text even when written as numbers, which is why `start` is '0' and not 0.
 */
export const radioSource = choice({
  intro: 'Select use which RF channel for the system',
  options: named({ 0: `Use ${brandName} Hub RF`, 1: 'Use CPU RF' }),
  start: '0',
});

/**
 * The fallback text is that of value 1, while the wheel starts at 0, Add-On Cooler.
 */
export const brivisMode = choice({
  intro: 'Select mode option for your system',
  options: numbered(['Add-On Cooler', 'Gas Heater Only', 'Add-On Cooler with Smart Sense']),
  otherwise: 'Gas Heater Only',
  start: 0,
});

export const temperzoneFan = choice({
  intro: 'Select fanspeed type of Temperzone',
  options: numbered(['Variable speed', 'Fixed speed']),
  start: 0,
});

export const temperzoneValve = choice({
  intro: 'Select expansion device type of Temperzone',
  options: numbered(['No expansion valve', 'Single expansion valve', 'Series expansion valve', 'Dry mode']),
  start: 0,
});

export const coolerSensor = choice({
  intro: 'Select control sensor for your system',
  options: named({ screen: 'Screen', remote: 'Remote' }),
  start: 'screen',
});

export const coolerControl = choice({
  intro: 'Select control parameter for your system',
  options: named({ temperature: 'Temperature', humidity: 'Humidity' }),
  start: 'temperature',
});

/**
 * The lowest `proto` from which a hub is asked for its versions.
 */
const NEW_PROTO = 2;

/**
 * A zone's kind, a key of `zoneCtrlTypeMap`. Whether constant zones can have a sensor only the hub's versions tell: that
 * entry keeps its place meanwhile, so that no line moves under a finger.
 */
export function zoneTypeChoice(system: Row): Choice<string> {
  const { cpuType, proto } = acSystem.read(system);
  // Without sensor support, the kinds whose key starts with 'auto' are left out altogether, unlike
  // 'const,10', which is only refused.
  const canSense = takesSensors(cpuType);
  // The unfiltered list also goes into `names` below, so a zone that already has a kind no longer
  // offered can still be told by its label.
  const known = Object.entries(zoneCtrlTypeMap).map(([value, { label }]) => ({ value, label }));
  const kinds = known.filter(({ value }) => canSense || !value.startsWith('auto'));
  // Builds the same list in the same order each time; only the refusal on 'const,10' differs, and
  // undefined lifts it.
  const offered = (refused?: string) => kinds.map((kind) => (kind.value === 'const,10' ? { ...kind, refused } : kind));
  return {
    intro: 'Select zone type and sensor type for your zone',
    options: offered(
      Number(proto) >= NEW_PROTO ? 'The hub has not told yet whether it knows this type.' : NOT_SUPPORTED,
    ),
    ...(Number(proto) >= NEW_PROTO && {
      // With `proto` 3 the list first shows 'const,10' as not yet known, then this answer replaces
      // it. With `proto` 1, or none (NaN fails the comparison), there is no `load` and the refusal
      // is final. A failed firmware request is not caught here.
      load: async () => offered(sensesConstants(await loadFirmware(system)) ? undefined : NOT_SUPPORTED),
    }),
    names: [...known, { value: 'auto,1', label: 'Wired or wireless sensor' }],
    otherwise: 'Unknown type',
    help: { title: 'How controlling air in a zone works...', topic: 'zone-temperature' },
  };
}

/**
 * A key missing from the map gives an empty label, so the types after it in the list below keep
 * their numbers.
 */
const kindLabel = (key: string) => zoneCtrlTypeMap[key]?.label ?? '';

/** While a system is set up, all zones with a sensor are of one type. */
export const zoneTypes = numbered([
  kindLabel('opcl,255'),
  'Temperature sensor',
  kindLabel('const,0'),
  kindLabel('const,1'),
  kindLabel('const,10'),
]);

/**
 * Numbered by place from 0, in the same order as `readableConstantCtrl`; change both together.
 */
export const constantControls = numbered(['Constant Zones', 'Advanced Constant Control', 'No Constant Zones']);

/** The swings that a fan-coil unit offers. */
export const unitSwing = choice({
  intro: 'Select available swing mode for your fan coil unit',
  options: numbered(['No Swing', 'Horizontal', 'Vertical', 'Horizontal and Vertical']),
});

/**
 * The values are words here, while `fCUxRsIdxToReadableMap` tells the same two sensors by
 * position.
 */
export const unitSensor = choice({
  intro: 'Select the controlling sensor type for your fan coil unit',
  options: named({ returnAir: 'Return Air Sensor', wireless: 'Wireless Sensor' }),
});
