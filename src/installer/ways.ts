/** The ways in which devices are added: where each goes, what people do at it, and how it is paired there. */
import { checkFeatureOnDevice } from '../devices/firmwareFeatures';
import { acSystem, device, deviceSystem, type Row, wallSwitch } from '../protocol';
import { findsAccessory, findsCamera } from './cameras';
import { type Appearing, appears, fits, joins, type Run } from './pairing';
import * as places from './places';
import { type roles, takesRole } from './roles';
import { fitsZoneSwitch } from './sensors';

/** One way to add a device. */
export interface Way {
  /** Where there are several: which device it is for. */
  label?: string;
  /** The topic that has its picture, where that is another device than the page is about. */
  pictured?: 'SWITCH_PairCRFL' | 'SWITCH_PairCSRF';
  /** What people do, in order, before the search begins. */
  steps: readonly string[];
  /** Its maker's advice, which has the last steps. */
  advice?: 'camera' | 'accessory';
  places: places.Places;
  /** Without it the hub is linked by the numbers of its controller. */
  run?: Run;
}

export const HOLD = 'Hold its pairing button until the light flashes.';
export const powered = ['Switch its power on.', HOLD];

const lacksStrikes = async ([uid = '']: Row) =>
  (await checkFeatureOnDevice(uid, 'DoorStrike')) === false
    ? 'This hub needs newer firmware before it can open doors.'
    : undefined;

/** What hangs off a hub's lighting system. */
export const outlet = (steps: readonly string[], role?: keyof typeof roles): readonly [Way] => [
  {
    steps,
    places: role ? places.hubs : places.lightingSystems,
    run: joins({
      command: (row) => deviceSystem.command('pair', row),
      group: device.group,
      refuses: role === 'doorStrike' ? lacksStrikes : undefined,
      followUp: role && takesRole(role),
    }),
  },
];

export const wiredSwitch = (steps: readonly string[]): readonly [Way] => [
  {
    steps,
    places: places.hubs,
    run: joins({ command: (row) => deviceSystem.command('pair', row), group: wallSwitch.group }),
  },
];

const OLD_CONTROLLER = 'The controller of this AC system is too old to take it.';

/** What hangs off an AC controller. */
export const climateAccessory = (steps: readonly string[]): readonly [Way] => [
  {
    steps,
    places: places.acSystems,
    run: fits({
      command: (row) => acSystem.command('pair', row, 0),
      refuses: (row) => (Number(row[3]) > 1 ? undefined : OLD_CONTROLLER),
    }),
  },
];

export const camera: readonly [Way] = [{ steps: [], advice: 'camera', places: places.securityHosts, run: findsCamera }];
export const accessory = (steps: readonly string[]): readonly [Way] => [
  { steps, advice: 'accessory', places: places.hostCameras, run: findsAccessory },
];

/** What its maker's own app gives to the hub. */
export const vendors = (steps: readonly string[], search: Omit<Appearing, 'mayBeKnown'>): readonly [Way] => [
  { steps, places: places.hubs, run: appears({ ...search, mayBeKnown: 'amongOthers' }) },
];

export const zoneSwitch: Way = {
  label: 'Zone Switch',
  pictured: 'SWITCH_PairCSRF',
  steps: ['Put the batteries into the zone switch.', 'Choose the zone that it hangs in.', 'Hold its "PAIR" button.'],
  places: places.zonesAndUnits,
  run: fitsZoneSwitch,
};
