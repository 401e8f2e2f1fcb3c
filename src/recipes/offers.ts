/** Which options a component or a service offers to recipes, by its type code. */
import { controlZone, hasPurifier, setpointRange } from '../climate/acUnit';
import { getACUnitFanArrayWithUnitBrand } from '../climate/brandRules';
import { vrfSetpointRange } from '../climate/vrfUnit';
import { zoneSetpointRange } from '../climate/zone';
import { lowestBrightness } from '../devices/light';
import { acSystem, camera, component, type Row, splitUnit, vrfUnit, wallSwitch, zone } from '../protocol';
import type { Rule } from '../protocol/texts/rule';
import { type AcFanSpeed, isCooler, isVentilation } from '../protocol/words/acNames';
import { deviceKind, deviceTypes } from '../protocol/words/deviceKinds';
import { type ActionOption, type ActionTitle, actionOptions } from './actions';
import type { Range } from './options';
import { type TriggerOption, type TriggerTitle, triggerOptions } from './triggers';
import { type Category, isAbout, keyOfComponent, placeOf } from './words';

type Title = TriggerTitle | ActionTitle;
type Titles = readonly (Title | false)[];
type Offer = (row: Row, event: Rule | undefined) => Titles;

const WIRELESS = 3;

const hasModes = (row: Row) => !isVentilation(acSystem.read(row));
const hasSetpoint = (row: Row) => controlZone(row) === undefined;

const always =
  (...titles: Title[]): Offer =>
  () =>
    titles;
const light = always('On/Off');
const plug = always('On-Off');
/** Only one trigger of a recipe can be an event, and some are nothing else. */
const hasRoom = (row: Row, event: Rule | undefined) => !event || isAbout(event.key, row);
const garageDoor: Offer = (row, event) => ['Open/Close', hasRoom(row, event) && 'Left Unclosed'];

/** The air is measured by the panels of some systems only. */
const NO_AIR = 399;

const triggersOf: Readonly<Record<string, Offer>> = {
  Aircon: (row, event) => [
    'Power',
    event !== undefined && hasModes(row) && 'Mode',
    acSystem.read(row).controlSensor !== 'zones' && 'Temp',
    hasSetpoint(row) && 'Setpoint',
    'Error Code',
    'Filter Clean',
    ...((acSystem.read(row).eco2 ?? 0) > NO_AIR ? (['Indoor Air Quality', 'Indoor Humidity'] as const) : []),
  ],
  ZONE(row) {
    const { ZoneType, SensType, humidity = 0 } = zone.read(row);
    return [
      'Zone Mode',
      'Temp',
      ZoneType === 'auto' && 'Setpoint',
      humidity > 0 && 'Humidity',
      'Damper Fault',
      SensType === WIRELESS && 'Sensor Battery',
      SensType === WIRELESS && 'Sensor Fault',
    ];
  },
  VRFFCU: (_row, event) => ['Power', event !== undefined && 'Mode', 'Temp', 'Setpoint', 'Error Code'],
  Wendex: always('Wendex'),
  SPLITUNIT: (_row, event) => ['Power', event !== undefined && 'Mode', 'Temp', 'Setpoint'],
  CL5: light,
  CACD: light,
  CACDSW: light,
  CGPO: plug,
  CACR: plug,
  CACRSW: plug,
  CVFC: plug,
  CACRB: always('Open-Close'),
  CGDO: garageDoor,
  CACRGD: garageDoor,
  CVFCGD: garageDoor,
  Irrigation: always('Program Running', 'Controller Error'),
  STATION: always('Station State', 'Error Code'),
  Security: always('Armed'),
  SECCAMS: always('Ring', 'Detect Human', 'Detect Motion', 'Detect Sound'),
  Monitor: always('Device Battery'),
  PWRCH: (row, event) => ['Daily Power', hasRoom(row, event) && 'Daily Power Change', 'Instant Power'],
  SWITCH: (row, event) =>
    hasRoom(row, event) ? (['Button 1', 'Button 2', 'Button 3'] as const).slice(0, wallSwitch.read(row).NoBut) : [],
};

const dimmer = always('Power', 'Brightness');
const power = always('Power');
const door = always('Open/Close');
const scene = always('Activate', 'Schedule');
const unit = always('Power', 'Mode', 'Setpoint', 'Fan Speed', 'Sleep Timer');
const heater = always('Power', 'Setpoint');
const thermostats = deviceTypes.filter((type) => /^(heater|cooler)Control$/.test(deviceKind(type) ?? ''));

const actionsOf: Readonly<Record<string, Offer>> = {
  Aircon: (row) => [
    'Power',
    hasModes(row) && 'Mode',
    hasSetpoint(row) && 'Setpoint',
    acSystem.read(row).fanSpeed !== 'Auto' && 'Fan Speed',
    'Sleep Timer',
    hasPurifier(row) && 'Air Purifier',
  ],
  ZONE: (row) => ['Zone Mode', zone.read(row).ZoneType === 'auto' && 'Setpoint', 'Zone max airflow%'],
  VRFFCU: unit,
  Wendex: always('Wendex'),
  SPLITUNIT: (row) => [
    'Power',
    'Mode',
    'Setpoint',
    splitUnit.read(row).brand === 1 ? 'Fan Speed' : 'Split Fan Speed',
    'Sleep Timer',
    'Swing',
  ],
  CL5: always('Power', 'Brightness', 'Color', 'Color Temperature', 'Holiday Mode', 'Effect Speed'),
  CACD: dimmer,
  CACDSW: dimmer,
  CGPO: power,
  CACR: power,
  CACRSW: power,
  CVFC: power,
  ...Object.fromEntries(thermostats.map((type) => [type, heater])),
  CACRB: always('Open-Close'),
  CGDO: door,
  CACRGD: door,
  CVFCGD: door,
  Irrigation: always('Power', 'Rain Wait', 'Water Ratio'),
  STATION: always('Station Mode'),
  Security: always('Arm', 'Alarm All'),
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

const named = <Option extends { category: Category; title: string }>(
  options: readonly Option[],
  category: Category | undefined,
  titles: Titles,
): readonly Option[] =>
  titles.flatMap((title) => options.find((option) => option.category === category && option.title === title) ?? []);

const categoryOf = (row: Row) => placeOf(keyOfComponent(row) ?? [])?.category;

/** What of this component can start a recipe that has `event` already. */
export const getTriggerSelection = (row: Row, event?: Rule): readonly TriggerOption[] =>
  named(triggerOptions, categoryOf(row), triggersOf[component.read(row).Type]?.(row, event) ?? []);

export const getActionSelection = (row: Row): readonly ActionOption[] =>
  named(actionOptions, categoryOf(row), actionsOf[component.read(row).Type]?.(row, undefined) ?? []);

/** What a service offers besides: clock, weather, places. Sunrise is an event, and a recipe has only one. */
export const serviceTriggers = (category: Category, event?: Rule): readonly TriggerOption[] =>
  triggerOptions.filter(
    (option) =>
      option.category === category &&
      (option.state !== undefined || !event || placeOf(event.key)?.category === category),
  );

/** An account of the wall can't read e-mails. */
export const serviceActions = (canEmail: boolean): readonly ActionOption[] =>
  actionOptions.filter(({ category, title }) => category === 'Farreach' && (canEmail || title !== 'Email'));

/** Of the choices that there are, those that this component has: a cooler can't heat. */
export function hasChoice(row: Row | undefined, title: string, label: string): boolean {
  if (!row) return true;
  if (title === 'Mode') return !isCooler(acSystem.read(row)) || !['Heat', 'Dry'].includes(label);
  return title !== 'Zone Mode' || label !== 'Climate' || zone.read(row).ZoneType === 'auto';
}

interface Ends {
  min: number;
  max: number;
}
/** In degrees. */
const setpointRanges: Readonly<Record<string, (row: Row) => Ends>> = {
  Aircon: setpointRange,
  ZONE: zoneSetpointRange,
  VRFFCU: vrfSetpointRange,
};

/** The ends of a dial; some components have their own. Up or down it goes by a few degrees. */
export function limitsOf(
  row: Row | undefined,
  title: string,
  { min, max, perDegree = 1 }: Range,
  operator?: string,
): Ends {
  if (operator === '+' || operator === '-') return { min: 1, max: 5 };
  if (row && title === 'Brightness') return { min: lowestBrightness(row), max };
  const own = row && title === 'Setpoint' && setpointRanges[component.read(row).Type]?.(row);
  return own ? { min: own.min * perDegree, max: own.max * perDegree } : { min, max };
}

/** The fan speeds of a unit, slowest first. */
export function speedsOf(row: Row | undefined): readonly AcFanSpeed[] {
  const { Type } = component.read(row);
  if (Type === 'SPLITUNIT') return ['Low', 'Medium', 'High'];
  return getACUnitFanArrayWithUnitBrand(Type === 'VRFFCU' ? vrfUnit.read(row) : acSystem.read(row));
}
