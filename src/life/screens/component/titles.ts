/** What the component screen calls each kind of component. */
import { brand } from '../../../brand/brand';
import {
  accessory,
  acSystem,
  camera,
  component,
  fmRadio,
  type Row,
  vrfUnit,
  wallTabletCamera,
} from '../../../protocol';
import { EvaporativeCpuTyp } from '../../../protocol/words/acNames';

/**
 * Written by title for reading and turned round below into a lookup by type: 'Relay: [CACR]'
 * becomes CACR → 'Relay'. A type should stand under one title only, because the later entry would
 * win.
 */
const titles: Readonly<Record<string, readonly string[]>> = {
  'AC Unit Control': ['Aircon', 'VRFFCU'],
  Wendex: ['Wendex'],
  Zone: ['ZONE'],
  'Split AC': ['SPLITUNIT'],
  Light: ['CL5', 'CACD', 'CACDSW'],
  'Smart Plug': ['CGPO'],
  Relay: ['CACR'],
  'Relay Switch Module': ['CACRSW'],
  'Voltage Free Contact Module': ['CVFC'],
  'Garage Door': ['CGDO', 'CACRGD', 'CVFCGD', 'SECGDS'],
  Blind: ['CACRB'],
  'Door Strike': ['CVFCDS'],
  'Temperature Controller': ['CGPOTC H', 'CACRTC H', 'CVFCTC H', 'CGPOTC C', 'CACRTC C', 'CVFCTC C'],
  Sprinkler: ['STATION'],
  'Irrigation Control': ['Irrigation'],
  'Security System': ['Security'],
  'Security Camera': ['SECCAMS'],
  'Power Monitor System': ['Monitor'],
  'Power Monitor Channel': ['PWRCH'],
  'AC Unit Sensor': ['SupplyTemp', 'RetAirTemp'],
  'Air Quality': ['AQTS'],
  'Relative Humidity': ['RHTS', 'ZoneRHCRFS'],
  'Temperature Sensor': ['ZoneTempTS', 'ZoneTempQelsor', 'ZoneTempCRFS', 'ZoneTempCS', 'SPLITUnitTemp', 'VRFFCUTemp'],
  [`${brand.brandName} Hub`]: ['Bridge'],
  'Pellar Camera': ['PELLARCAMS'],
  'FM Radio': ['PELLARFM'],
  'Door Lock': ['SECLOK'],
  'Gas Fire': ['CGFPR'],
  'Hot Water': ['HOTWATERHEATER'],
  Unknown: ['Unknown'],
};

/** Title by type code. */
export const typTitleMap: Readonly<Record<string, string | undefined>> = Object.fromEntries(
  Object.entries(titles).flatMap(([title, types]) => types.map((type) => [type, title])),
);

/**
 * By model. One that isn't listed gets the general title in `getCameraType`, so a new model works
 * before it is added here.
 */
const cameraModels: Readonly<Record<string, string>> = { CAMBX1Q: 'Indoor Camera', DBLBOSP: 'Video Doorbell' };
const accessoryModels: Readonly<Record<string, string>> = {
  SENWD: 'Window / Door Sensor',
  BTNDB: 'Doorbell Button',
};
const VENTILATION = 11;

/** More exact than the table, where the model or the brand tells. */
export function getCameraType(row: Row): string | undefined {
  // The special cases must come before the table at the end: SECCAMS and Aircon are in it too and
  // would get their general titles.
  const { Type } = component.read(row);
  if (Type === 'SECCAMS') return cameraModels[camera.read(row).model] ?? 'Security Camera';
  // SECSENSORS is not in the table, so `titleOf` answers 'Unknown' without coming here; this
  // serves those who call `getCameraType` directly.
  if (Type === 'SECSENSORS') return accessoryModels[accessory.read(row).model] ?? 'Unknown Accessory';
  if (Type === 'Aircon') {
    const { cpuType, unitBrand, gasHeatType } = acSystem.read(row);
    // Checked before the brand, so an evaporative unit keeps this title even if its brand is 'Gas
    // Heat'.
    if (cpuType === EvaporativeCpuTyp) return 'Evaporation AC';
    // With this brand, a `gasHeatType` of 11 gives 'Ventilation' and any other value 'Universal
    // Controller'. Other brands fall through to the table's 'AC Unit Control'.
    if (unitBrand === 'Gas Heat') return gasHeatType === VENTILATION ? 'Ventilation' : 'Universal Controller';
  }
  // Undefined for a type that the table lacks; `titleOf` turns that into 'Unknown'.
  return typTitleMap[Type];
}

/** Accessories have no page of their own, so that theirs is unknown here. */
export const titleOf = (row: Row): string => (typTitleMap[component.read(row).Type] && getCameraType(row)) || 'Unknown';

const heater = 'Heater Temperature Controller';
const cooler = 'Cooler Temperature Controller';
/**
 * A text is the same for every component of the type, while a function reads it from the row.
 * Types that aren't listed show the component's name.
 */
const subtitles: Readonly<Record<string, string | ((row: Row) => string)>> = {
  // An empty name falls back to 'Camera' too, because `||` passes over empty texts.
  SECCAMS: (row) => camera.read(row).name || 'Camera',
  PELLARCAMS: (row) => wallTabletCamera.read(row).Name || 'Camera',
  PELLARFM: (row) => fmRadio.read(row).Name || 'FM Radio',
  PWRCH: '',
  AQTS: '',
  RHTS: '',
  RetAirTemp: '',
  SupplyTemp: '',
  Bridge: '',
  ZoneTempTS: 'Touch Screen',
  ZoneTempQelsor: 'Qelsor Wall Switch',
  ZoneTempCRFS: 'Wireless Wall Switch',
  ZoneTempCS: 'Wired',
  ZoneRHCRFS: 'Wireless Sensor',
  SPLITUnitTemp: 'Return Air Temperature',
  // The raw field may be a number or a text: 0 and '0' both mean the return air. A field that is
  // absent becomes NaN, which is not 0, and so gives 'Wireless Sensor'.
  VRFFCUTemp: (row) => (Number(row[vrfUnit.at.controlSensor]) === 0 ? 'Return Air Temperature' : 'Wireless Sensor'),
  'CGPOTC H': heater,
  'CACRTC H': heater,
  'CVFCTC H': heater,
  'CGPOTC C': cooler,
  'CACRTC C': cooler,
  'CVFCTC C': cooler,
};

/** Most components have their name there. */
export function subtitleOf(row: Row): string {
  const { Type, name } = component.read(row);
  // `??` keeps an empty text, so PWRCH has no subtitle at all; with `||` its name would show.
  const own = subtitles[Type] ?? name;
  return typeof own === 'function' ? own(row) : own;
}
