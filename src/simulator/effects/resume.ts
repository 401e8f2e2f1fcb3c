/** What goes on in the house by itself. The page fetches it once the home has answered what is shown first. */
import type { Home } from '../home';
import { resumeBlinds } from './device';
import { resumeBaths } from './hotWater';
import { resumeControllers } from './hub';
import { resumeWatering } from './irrigation';
import { followSun } from './power';
import { startReadings } from './readings';
import { followRecipes } from './recipes';
import { everyMinute, runSchedules } from './schedules';
import { resumeDoors } from './security';
import { resumeSleepTimers } from './sleepTimer';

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
