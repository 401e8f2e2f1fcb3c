/** What the component screen calls each kind of component. */
import { brand } from '../../brand/brand';
import { acSystem, camera, type Row, vrfUnit } from '../../protocol';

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

const typeOf = (row: Row) => row[6] ?? '';

const cameraModels: Readonly<Record<string, string>> = { CAMBX1Q: 'Indoor Camera', DBLBOSP: 'Video Doorbell' };
const accessoryModels: Readonly<Record<string, string>> = {
  SENWD: 'Window / Door Sensor',
  BTNDB: 'Doorbell Button',
};
const VENTILATION = '11';

/** More exact than the table, where the model or the brand tells. */
export function getCameraType(row: Row): string | undefined {
  const model = row[7] ?? '';
  if (typeOf(row) === 'SECCAMS') return cameraModels[model] ?? 'Security Camera';
  if (typeOf(row) === 'SECSENSORS') return accessoryModels[model] ?? 'Unknown Accessory';
  if (typeOf(row) === 'Aircon') {
    const { cpuType, unitBrand, gasHeatType } = acSystem.read(row);
    if (String(cpuType) === '2') return 'Evaporation AC';
    if (unitBrand === 'Gas Heat') return String(gasHeatType) === VENTILATION ? 'Ventilation' : 'Universal Controller';
  }
  return typTitleMap[typeOf(row)];
}

export const titleOf = (row: Row): string => (typTitleMap[typeOf(row)] && getCameraType(row)) || 'Unknown';

const heater = 'Heater Temperature Controller';
const cooler = 'Cooler Temperature Controller';
const subtitles: Readonly<Record<string, string | ((row: Row) => string)>> = {
  SECCAMS: (row) => camera.read(row).name || 'Camera',
  PELLARCAMS: (row) => row[9] || 'Camera',
  PELLARFM: (row) => row[9] || 'FM Radio',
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
  VRFFCUTemp: (row) => (Number(vrfUnit.read(row).controlSensor) === 0 ? 'Return Air Temperature' : 'Wireless Sensor'),
  'CGPOTC H': heater,
  'CACRTC H': heater,
  'CVFCTC H': heater,
  'CGPOTC C': cooler,
  'CACRTC C': cooler,
  'CVFCTC C': cooler,
};

/** Most components have their name there. */
export function subtitleOf(row: Row): string {
  const own = subtitles[typeOf(row)];
  return typeof own === 'function' ? own(row) : (own ?? row[7] ?? '');
}
