/** Every kind of component that the app knows, by type code. A type code that none of them has doesn't compile. */
import { acUnitKind } from '../climate/acUnit';
import {
  airQualityKind,
  fcuSensorKind,
  humidityKind,
  splitSensorKind,
  unitSensorKind,
  zoneSensorKind,
} from '../climate/sensor';
import { splitSystemKind } from '../climate/splitSystem';
import { splitUnitKind } from '../climate/splitUnit';
import { vrfUnitKind } from '../climate/vrfUnit';
import { wendexKind } from '../climate/wendex';
import { zoneKind } from '../climate/zoneRecord';
import type { Kind } from '../control/kind';
import { blindKind } from '../devices/blind';
import { doorLockKind } from '../devices/doorLock';
import { doorStrikeKind } from '../devices/doorStrike';
import { fmRadioKind } from '../devices/fmRadio';
import { garageDoorKind } from '../devices/garageDoor';
import { hotWaterKind } from '../devices/hotWater';
import { hubKind } from '../devices/hub';
import { irrigationKind, stationKind } from '../devices/irrigation';
import { fireplaceKind, lightKind } from '../devices/light';
import { lightingSystemKind } from '../devices/lightingSystem';
import { coolerControlKind, heaterControlKind, plugKind } from '../devices/plug';
import { tabletKind } from '../devices/tablet';
import { switchSensorKind, wallSwitchKind } from '../devices/wallSwitch';
import { powerChannelKind, powerMonitorKind } from '../energy/powerMonitor';
import { speakerKind } from '../music/speaker';
import { component, type Row, type TypeCode } from '../protocol';
import { sceneKind } from '../scenes/kind';
import { accessoryKind, cameraKind, faceKind, reedSensorKind, wallCameraKind } from '../security/cameras';
import { securitySystemKind } from '../security/securitySystem';

const known = [
  acUnitKind,
  zoneKind,
  wendexKind,
  vrfUnitKind,
  splitSystemKind,
  splitUnitKind,
  unitSensorKind,
  airQualityKind,
  humidityKind,
  zoneSensorKind,
  fcuSensorKind,
  splitSensorKind,
  lightingSystemKind,
  lightKind,
  plugKind,
  heaterControlKind,
  coolerControlKind,
  fireplaceKind,
  blindKind,
  garageDoorKind,
  doorStrikeKind,
  doorLockKind,
  hotWaterKind,
  irrigationKind,
  stationKind,
  securitySystemKind,
  cameraKind,
  wallCameraKind,
  accessoryKind,
  reedSensorKind,
  faceKind,
  powerMonitorKind,
  powerChannelKind,
  wallSwitchKind,
  switchSensorKind,
  sceneKind,
  hubKind,
  tabletKind,
  fmRadioKind,
  speakerKind,
] as const;

/** Rows that stand for no component that people know: they only name a system, or what it has to tell. */
const unseen = ['HotWater', 'Vrf', 'Entertainment', 'AQI', 'SECEVENTS'] as const satisfies readonly TypeCode[];
/** The weather's rows aren't even components. */
const WEATHER = 'WX';
export const isUnseen = ([, , , , , , type]: Row): boolean => [...unseen, WEATHER].some((each) => each === type);

/** The type codes of all kinds. */
export type KnownType = (typeof known)[number]['types'][number];
type Forgotten = Exclude<TypeCode, KnownType | (typeof unseen)[number]>;
({}) satisfies Record<Forgotten, Kind>; // a type code that is missing here has no kind above
const everyKind: readonly Kind[] = known;

export const kinds: readonly Kind[] = everyKind;

const byType = new Map(kinds.flatMap((each) => each.types.map((type) => [type, each] as const)));

export const kindOf = (row: Row = []): Kind | undefined => byType.get(row[6] ?? '');

const told = (text: string | ((row: Row) => string), row: Row) => (typeof text === 'function' ? text(row) : text);

/** The title of the component's page. */
export function titleOf(row: Row): string {
  const { title = 'Unknown' } = kindOf(row) ?? {};
  return typeof title === 'object' ? (title[row[6] ?? ''] ?? 'Unknown') : told(title, row);
}

/** What stands under that title: for most components their name. */
export const subtitleOf = (row: Row): string => told(kindOf(row)?.subtitle ?? component.read(row).name, row);
