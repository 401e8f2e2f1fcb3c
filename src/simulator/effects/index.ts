/** What commands do that the vocabulary doesn't say: by the group code of the address, then by name. */
import {
  accessory,
  acSystem,
  device,
  deviceSystem,
  hotWater,
  irrigationSystem,
  powerMonitor,
  program,
  securitySystem,
  solarDiverter,
  speaker,
  splitSystem,
  splitUnit,
  station,
  vendorDoor,
  vendorLock,
  vrfSystem,
  vrfUnit,
  zone,
} from '../../protocol';
import type { Effect, Service } from '../home';
import { acSystemEffects, vrfSystemEffects, vrfUnitEffects } from './acSystem';
import { appServices } from './app';
import { cameraServices } from './cameras';
import { deviceEffects } from './device';
import { favouriteEffects } from './favourites';
import { hotWaterEffects } from './hotWater';
import { deviceSystemEffects } from './hub';
import { irrigationSystemEffects, programEffects, stationEffects } from './irrigation';
import { musicServices } from './music';
import { placeServices } from './places';
import { powerMonitorEffects, solarDiverterEffects } from './power';
import { sceneServices } from './scenes';
import { accessoryEffects, securitySystemEffects, vendorDoorEffects, vendorLockEffects } from './security';
import { speakerEffects } from './speaker';
import { splitSystemEffects, splitUnitEffects } from './splitSystem';
import { zoneEffects } from './zone';

/**
 * A command is looked up in two steps: the group code of its address picks a table and its name an
 * effect, so "calibrateRollerBlind" to a device is found under device.group. The same name may
 * therefore do different things for different groups. A name without an entry gives undefined. The
 * favourites are spread in first, and a later entry with the same group code would replace a whole
 * table, not merge with it: further effects for a group belong in that group's own table. The
 * services below are spread into one flat table, where the last of two equal names wins.
 */
export const effects: Readonly<Record<string, Readonly<Record<string, Effect>>>> = {
  ...favouriteEffects,
  [acSystem.group]: acSystemEffects,
  [zone.group]: zoneEffects,
  [deviceSystem.group]: deviceSystemEffects,
  [device.group]: deviceEffects,
  [irrigationSystem.group]: irrigationSystemEffects,
  [station.group]: stationEffects,
  [program.group]: programEffects,
  [powerMonitor.group]: powerMonitorEffects,
  [solarDiverter.group]: solarDiverterEffects,
  [speaker.group]: speakerEffects,
  [securitySystem.group]: securitySystemEffects,
  [accessory.group]: accessoryEffects,
  [splitSystem.group]: splitSystemEffects,
  [splitUnit.group]: splitUnitEffects,
  [vendorDoor.group]: vendorDoorEffects,
  [vendorLock.group]: vendorLockEffects,
  [hotWater.group]: hotWaterEffects,
  [vrfSystem.group]: vrfSystemEffects,
  [vrfUnit.group]: vrfUnitEffects,
};

/** Commands to no single component ("X"), but for those of the account. */
export const services: Readonly<Record<string, Service>> = {
  ...appServices,
  ...placeServices,
  ...sceneServices,
  ...cameraServices,
  ...musicServices,
};
