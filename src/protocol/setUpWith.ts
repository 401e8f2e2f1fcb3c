import { validatorUID } from '../values/validators';
import {
  accessory,
  acFavourite,
  acSystem,
  camera,
  device,
  deviceFavourite,
  deviceSystem,
  entertainmentSystem,
  face,
  irrigationSystem,
  powerChannel,
  powerMonitor,
  program,
  securitySystem,
  solarDiverter,
  speaker,
  splitFavourite,
  splitSystem,
  splitUnit,
  station,
  tablet,
  vendorDoor,
  vendorLock,
  vrfFavourite,
  vrfSystem,
  vrfUnit,
  wallSwitch,
  wallTabletCamera,
  zone,
} from './families';
import type { Row } from './family';
import { byGroup } from './familyOf';
import { ACCOUNT, DEMO_HUB } from './places';
import { holderGroup, SENSORS } from './sensors';

/** The systems whose settings are kept behind passwords, each with what belongs to it. */
const systems = [
  [acSystem, zone, acFavourite, vrfSystem, vrfUnit, vrfFavourite],
  [deviceSystem, device, deviceFavourite, wallSwitch],
  [irrigationSystem, station, program],
  [powerMonitor, powerChannel, solarDiverter],
  [securitySystem, accessory, camera, face, vendorDoor, vendorLock],
  [splitSystem, splitUnit, splitFavourite],
];

/** The group of the system that a component is set up with. Undefined: the hub itself is. */
export function setUpWith(row: Row): string | undefined {
  const [, sub = '', , , , , Type = ''] = row;
  // By the group: an address can name any type.
  const group = sub === SENSORS ? holderGroup(Type) : byGroup(sub)?.group;
  return systems.find((all) => all.some((family) => family.group === group))?.[0]?.group;
}

const withoutHub = [entertainmentSystem, speaker, tablet].map(({ group }) => group);

/** Whether it hangs on a hub. The rest belongs to the account, as scenes and recipes do, to a wall tablet, to the network or to the demo. */
export const isOfHub = ([uid = '', sub = '', , , , , Type]: Row): boolean =>
  validatorUID(uid) &&
  uid !== ACCOUNT &&
  uid !== DEMO_HUB &&
  !withoutHub.includes(sub) &&
  !(sub === wallTabletCamera.group && Type === 'PELLARCAMS');
