/** What commands do that the vocabulary doesn't say: by the group code of the address, then by name. */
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
  '0': acSystemEffects,
  '1': zoneEffects,
  '3': deviceSystemEffects,
  '4': deviceEffects,
  '7': irrigationSystemEffects,
  '8': stationEffects,
  '9': programEffects,
  '10': powerMonitorEffects,
  '11': solarDiverterEffects,
  '19': speakerEffects,
  '20': securitySystemEffects,
  '22': accessoryEffects,
  '28': splitSystemEffects,
  '30': splitUnitEffects,
  '31': vendorDoorEffects,
  '36': vendorLockEffects,
  '39': hotWaterEffects,
  '42': vrfSystemEffects,
  '43': vrfUnitEffects,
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
