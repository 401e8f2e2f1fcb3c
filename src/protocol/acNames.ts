/** Modes, fan speeds and sleep timers of AC systems and units: their names, and the codes that favourites, scenes and recipes store. */
import { oneOf } from './codecs';

export const acMode = oneOf('NotSet', 'Cool', 'Heat', 'Vent', 'Dry', 'Auto', 'Exhaust', 'Pump');
export const acFanSpeed = oneOf('NotSet', 'Low', 'Medium', 'High', 'Auto', 'Boost', 'Quiet', 'Turbo', 'NonGasHeat');
/** "Sleep" is no timer. */
export const acSleepTimer = oneOf('Sleep', '0.5 h', '1 h', '2 h', '4 h', '6 h', '8 h', '12 h');
export const acFanType = oneOf('2-speed', '3-speed', 'var-speed', '4-speed', 'disabled');
