/** The family comes home after a year away: everything that can warn does. */
import {
  acSystem,
  device,
  hub,
  powerChannel,
  type Row,
  splitUnit,
  station,
  vendorLock,
  wallSwitch,
  zone,
} from '../../protocol';
import type { Household } from '../household';
import { family } from './family';
import { FLAT } from './otherHubs';
import * as part from './parts';

type Change = (row: Row) => Row;

interface Layout<Values> {
  readonly group: string;
  write(values: Values, row: Row): string[];
}

/** What has come to pass with the component of this name, or index. */
const now =
  <Values>(family: Layout<Values>, name: string, values: Values): Change =>
  (row) =>
    row[1] === family.group && row[/^\d+$/.test(name) ? 2 : 7] === name ? family.write(values, row) : row;

const troubles: readonly Change[] = [
  now(acSystem, 'Ducted Air', { status: 'F3', filterReminder: 'filter' }),
  now(hub, 'Home', { firmware: 'QMVT 4.27 2f5,Q418 3.70 a1' }),
  now(acSystem, 'Flat Air', { CpuComm: '0' }),
  now(zone, 'Kitchen', { damperFault: true }),
  now(zone, 'Main Bedroom', { battery: 3, rfSignal: 2 }),
  now(zone, "Nora's Room", { sensorFault: true, temperature: 0 }),
  now(device, 'Reading Corner', { link: false }),
  now(wallSwitch, '1', { Batt: 2 }),
  now(station, 'Rose Bed', { Error: 2 }),
  now(station, 'Hedge', { Error: 1 }),
  now(splitUnit, 'Games Room', { tempValid: false }),
  now(vendorLock, 'Front Door Lock', { Status: 'ERROR_JAMMED' }),
  // One device has three circuits.
  ...['3', '4', '5'].map((circuit) => now(powerChannel, circuit, { battery: 0 })),
];

export function neglected(): Household {
  const { rows, keys, ...others } = family();
  return {
    ...others,
    // Summer time has ended meanwhile, and nobody has told the hub.
    keys: { ...keys, [`clock_${FLAT}`]: '3600000' },
    rows: [
      ...rows.map((row) => troubles.reduce((changed, trouble) => trouble(changed), row)),
      // Nobody looks at the stations of a controller with a fault: this one stands alone.
      ...part.irrigationSystem(FLAT, { name: 'Herb Garden', NoOfStations: 1, fault: '4' }),
      ...part.station(FLAT, { name: 'Herbs', roomId: '9110' }),
      ...part.programs(FLAT),
    ],
  };
}
