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
import type { Effect, Home, Service } from '../home';
import { acSystemEffects, vrfSystemEffects, vrfUnitEffects } from './acSystem';
import { appServices } from './app';
import { cameraServices } from './cameras';
import { deviceEffects, resumeBlinds } from './device';
import { favouriteEffects } from './favourites';
import { hotWaterEffects, resumeBaths } from './hotWater';
import { deviceSystemEffects, resumeControllers } from './hub';
import { irrigationSystemEffects, programEffects, resumeWatering, stationEffects } from './irrigation';
import { musicServices } from './music';
import { placeServices } from './places';
import { followSun, powerMonitorEffects, solarDiverterEffects } from './power';
import { startReadings } from './readings';
import { followRecipes } from './recipes';
import { sceneServices } from './scenes';
import { everyMinute, runSchedules } from './schedules';
import { accessoryEffects, resumeDoors, securitySystemEffects, vendorDoorEffects, vendorLockEffects } from './security';
import { resumeSleepTimers } from './sleepTimer';
import { speakerEffects } from './speaker';
import { splitSystemEffects, splitUnitEffects } from './splitSystem';
import { zoneEffects } from './zone';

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

/** Takes up what rows say is under way, and lets readings live. */
export function resume(home: Home): void {
  resumeBlinds(home);
  resumeBaths(home);
  resumeDoors(home);
  resumeWatering(home);
  resumeControllers(home);
  resumeSleepTimers(home);
  startReadings(home);
  const lookAtRecipes = followRecipes(home);
  everyMinute(home, (time) => {
    runSchedules(home, time);
    followSun(home, time);
    lookAtRecipes();
  });
}
