/** Which options a component or a service offers to recipes, by its type code. */
import { hasPurifier, setpointRange } from '../climate/acUnit';
import { getACUnitFanArrayWithUnitBrand } from '../climate/brandRules';
import { controlZone } from '../climate/controlZone';
import { vrfSetpointRange } from '../climate/vrfUnit';
import { zoneSetpointRange } from '../climate/zone';
import { lowestBrightness } from '../devices/light';
import { acSystem, camera, component, type Row, splitUnit, vrfUnit, wallSwitch, zone } from '../protocol';
import type { Rule } from '../protocol/texts/rule';
import { hasFanLevels } from '../protocol/texts/splitFan';
import { type AcFanSpeed, isCooler, isVentilation } from '../protocol/words/acNames';
import { type DeviceKind, deviceKind, deviceTypes } from '../protocol/words/deviceKinds';
import { zoneSensor } from '../protocol/words/zoneSensors';
import { type ActionKey, type ActionOption, actionOptions } from '../rules/actions';
import { type Category, keyOfComponent, placeOfMember } from '../rules/members';
import type { Range, RuleChoice } from '../rules/option';
import { type TriggerKey, type TriggerOption, triggerOptions } from '../rules/triggers';

/**
 * Gives the option keys for one component, in the order in which they are to be shown. A false
 * stands for an option that this component lacks, which lets a condition be written as "test &&
 * key"; offered drops it.
 */
type Offer<Key> = (row: Row) => readonly (Key | false)[];

/**
 * A system that only ventilates has no modes to choose from.
 */
const hasModes = (row: Row) => !isVentilation(acSystem.read(row));
/**
 * While a control zone is found, the system itself offers no setpoint, neither as a trigger nor as
 * an action.
 */
const hasSetpoint = (row: Row) => controlZone(row) === undefined;

const always =
  <const Key>(...keys: Key[]): Offer<Key> =>
  () =>
    keys;

/**
 * For kinds that are known but offer nothing. As an offer of never it fits both the trigger and
 * the action table.
 */
const nothing: Offer<never> = () => [];
/** By type code, from what each kind of device offers. */
const devices = <Key>(offers: Readonly<Record<DeviceKind, Offer<Key>>>): Readonly<Record<string, Offer<Key>>> =>
  Object.fromEntries(deviceTypes.map((type) => [type, offers[deviceKind(type) ?? 'switched']]));

/** The air is measured by the panels of some systems only. */
const NO_AIR = 399;

/**
 * By type code. The spread of devices adds one entry for each device type, so a new DeviceKind has
 * to be given an offer here and in actionsOf before this compiles. A type without an entry offers
 * no triggers.
 */
const triggersOf: Readonly<Record<string, Offer<TriggerKey>>> = {
  // The temperature is left out when the zones' sensors control the system. Air quality and
  // humidity come together, and only above NO_AIR: a reading of 399 or none at all leaves both
  // out, 400 brings both.
  Aircon: (row) => [
    'Power',
    hasModes(row) && 'Mode',
    acSystem.read(row).controlSensor !== 'zones' && 'Temp',
    hasSetpoint(row) && 'Setpoint',
    'Error Code',
    'Filter Clean',
    ...((acSystem.read(row).eco2 ?? 0) > NO_AIR ? (['Indoor Air Quality', 'Indoor Humidity'] as const) : []),
  ],
  // Only a zone of type "auto" has a setpoint. Humidity needs a reading above 0, a missing one
  // counting as 0, and the sensor's battery and fault need a wireless sensor.
  ZONE(row) {
    const { ZoneType, SensType, humidity = 0 } = zone.read(row);
    return [
      'Zone Mode',
      'Temp',
      ZoneType === 'auto' && 'Setpoint',
      humidity > 0 && 'Humidity',
      'Damper Fault',
      SensType === zoneSensor.wireless && 'Sensor Battery',
      SensType === zoneSensor.wireless && 'Sensor Fault',
    ];
  },
  VRFFCU: always('Power', 'Mode', 'Temp', 'Setpoint', 'Error Code'),
  Wendex: always('Wendex'),
  SPLITUNIT: always('Power', 'Mode', 'Temp', 'Setpoint'),
  ...devices<TriggerKey>({
    colourLight: always('On/Off'),
    dimmer: always('On/Off'),
    switched: always('On-Off'),
    blind: always('Open-Close'),
    garageDoor: always('Open/Close', 'Left Unclosed'),
    doorStrike: nothing,
    heaterControl: nothing,
    coolerControl: nothing,
    fireplace: nothing,
  }),
  Irrigation: always('Program Running', 'Controller Error'),
  STATION: always('Station State', 'Error Code'),
  Security: always('Armed'),
  SECCAMS: always('Ring', 'Detect Human', 'Detect Motion', 'Detect Sound'),
  Monitor: always('Device Battery'),
  PWRCH: always('Daily Power', 'Daily Power Change', 'Instant Power'),
  // As many buttons as the switch has: with a NoBut of 2 it offers "Button 1" and "Button 2".
  // There are never more than three.
  SWITCH: (row) => (['Button 1', 'Button 2', 'Button 3'] as const).slice(0, wallSwitch.read(row).NoBut),
};

const scene = always('Activate', 'Schedule');
const unit = always('Power', 'Mode', 'Setpoint', 'Fan Speed', 'Sleep Timer');

/**
 * The counterpart of triggersOf. The keys must match those of the options in the component's
 * category, since offered silently leaves out a key that it can't find there.
 */
const actionsOf: Readonly<Record<string, Offer<ActionKey>>> = {
  Aircon: (row) => [
    'Power',
    hasModes(row) && 'Mode',
    hasSetpoint(row) && 'Setpoint',
    'Fan Speed',
    'Sleep Timer',
    hasPurifier(row) && 'Air Purifier',
  ],
  // The setpoint follows the same rule as among the triggers: only for zones of type "auto".
  ZONE: (row) => ['Zone Mode', zone.read(row).ZoneType === 'auto' && 'Setpoint', 'Zone max airflow%'],
  VRFFCU: unit,
  Wendex: always('Wendex'),
  // A unit gets one of the two fan options, by its brand, and never both. They have different
  // pickers: levels for some brands, plain speeds for the rest.
  SPLITUNIT: (row) => [
    'Power',
    'Mode',
    'Setpoint',
    hasFanLevels(splitUnit.read(row).brand) ? 'Split Fan Speed' : 'Fan Speed',
    'Sleep Timer',
    'Swing',
  ],
  ...devices<ActionKey>({
    colourLight: always('Power', 'Brightness', 'Color', 'Color Temperature', 'Holiday Mode', 'Effect Speed'),
    dimmer: always('Power', 'Brightness'),
    switched: always('Power'),
    blind: always('Open-Close'),
    garageDoor: always('Open/Close'),
    doorStrike: nothing,
    heaterControl: always('Power', 'Setpoint'),
    coolerControl: always('Power', 'Setpoint'),
    fireplace: nothing,
  }),
  Irrigation: always('Power', 'Rain Wait', 'Water Ratio'),
  STATION: always('Station Mode'),
  Security: always('Arm', 'Alarm All'),
  // Every camera can sound its alarm; the chime and the light are for this one model.
  SECCAMS: (row) => ['Alarm', ...(camera.read(row).model === 'CAMBX1Q' ? (['Chime', 'Light'] as const) : [])],
  SPEAKER: always('Play', 'Pause', 'Volume'),
  SCHEDULE: scene,
  VRFFAVOR: scene,
  FAV: scene,
  PROG: scene,
  SPLITFAV: scene,
  SCENELOCAL: scene,
  SCENEGLOBAUX: always('Activate'),
};

/**
 * Turns the keys for a row's type into full options. Triggers and actions share it, each with
 * their own options and table.
 */
const offered = <Option extends { category: Category; key: string }, Key extends string>(
  options: readonly Option[],
  offers: Readonly<Record<string, Offer<Key>>>,
  row: Row,
): readonly Option[] => {
  // A row without a key, or with one that has no place, leaves the category undefined. No option
  // matches that, so the result is empty.
  const category = placeOfMember(keyOfComponent(row) ?? [])?.category;
  const keys = offers[component.read(row).Type]?.(row) ?? [];
  // Keys such as "Power" occur in several categories, so both must match. The result keeps the
  // order of the offer and not that of the options. A false matches no option and becomes an empty
  // list, which flatMap removes.
  return keys.flatMap((key) => options.find((option) => option.category === category && option.key === key) ?? []);
};

/** Whether a recipe has room for a trigger: only one can be an event, and some are nothing else. */
const hasRoom = (event: Rule | undefined) => (option: TriggerOption) => option.state !== undefined || !event;

/** What of this component can start a recipe that has `event` already. */
export const getTriggerSelection = (row: Row, event?: Rule): readonly TriggerOption[] =>
  offered(triggerOptions, triggersOf, row).filter(hasRoom(event));

/**
 * Unlike the triggers it needs no check for room, as the limit of one event concerns triggers
 * only.
 */
export const getActionSelection = (row: Row): readonly ActionOption[] => offered(actionOptions, actionsOf, row);

/** What a service offers besides: clock, weather, places. */
export const serviceTriggers = (category: Category, event?: Rule): readonly TriggerOption[] =>
  triggerOptions.filter((option) => option.category === category && !option.isOld).filter(hasRoom(event));

/** An account of the wall can't read e-mails. */
export const serviceActions = (canEmail: boolean): readonly ActionOption[] =>
  actionOptions.filter(({ category, key }) => category === 'Farreach' && (canEmail || key !== 'Email'));

/** Whether this component has the choice: a cooler can't heat. */
export function hasChoice(row: Row | undefined, key: string, { picture }: RuleChoice): boolean {
  // Without a component there is nothing to rule a choice out, so all stay.
  if (!row) return true;
  // For "Mode" the answer is final here: a cooler loses "Heat" and "Dry", other systems keep
  // everything.
  if (key === 'Mode') return !isCooler(acSystem.read(row)) || (picture !== 'Heat' && picture !== 'Dry');
  return picture !== 'Zone climate' || zone.read(row).ZoneType === 'auto';
}

interface Ends {
  min: number;
  max: number;
}
/** How far setpoints go, in degrees. */
const setpointRanges: Readonly<Record<string, (row: Row) => Ends>> = {
  Aircon: setpointRange,
  ZONE: zoneSetpointRange,
  VRFFCU: vrfSetpointRange,
};

/**
 * Picks the limits by the first rule that fits: a relative change, the light's lowest brightness,
 * the component's own setpoints, else the range as it stands.
 */
function ownLimits(row: Row | undefined, key: string, { min, max, perDegree = 1 }: Range, operator = ''): Ends {
  // This comes first because a change by some degrees has nothing to do with the component's
  // absolute limits.
  if (operator === '+' || operator === '-') return { min: 1, max: 5 };
  if (row && key === 'Brightness') return { min: lowestBrightness(row), max };
  // The component's limits are in degrees, but a range may count in smaller steps. With a
  // perDegree of 100, own limits of 16 to 30 become 1600 to 3000. Types that aren't in
  // setpointRanges keep the limits of the range.
  const own = row && key === 'Setpoint' && setpointRanges[component.read(row).Type]?.(row);
  return own ? { min: own.min * perDegree, max: own.max * perDegree } : { min, max };
}

/**
 * The ends of a dial; some components have their own. Up or down it goes by a few degrees. What another app has set beyond
 * them is on the dial, too.
 */
export function limitsOf(row: Row | undefined, key: string, range: Range, value: number, operator?: string): Ends {
  // The limits are only widened, never narrowed: on a dial from 16 to 30 a value of 33 gives 16 to
  // 33.
  const { min, max } = ownLimits(row, key, range, operator);
  // NaN has to be caught first, since Math.min and Math.max would return NaN for both ends.
  return Number.isNaN(value) ? { min, max } : { min: Math.min(min, value), max: Math.max(max, value) };
}

/** The fan speeds of a unit, slowest first. All can be left to the unit as well. */
export function speedsOf(row: Row | undefined): readonly AcFanSpeed[] {
  // The type decides which reader fits the row. Split units have three fixed speeds, and the
  // others get theirs by brand, read as a VRF unit or, for any other type, as an AC system.
  const { Type } = component.read(row);
  if (Type === 'SPLITUNIT') return ['Low', 'Medium', 'High'];
  return getACUnitFanArrayWithUnitBrand(Type === 'VRFFCU' ? vrfUnit.read(row) : acSystem.read(row));
}
