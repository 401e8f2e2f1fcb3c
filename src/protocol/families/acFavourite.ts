import { flag, int, list, setpoint, text } from '../codecs';
import { family } from '../family';
import { keptCooler, keptZone } from '../texts/favouriteSettings';
import { daysFromSunday, times } from '../texts/schedule';

/**
 * An AC favourite with its schedule. Unused slots have a row too, named "Favourite n". Only newer hubs switch their system on
 * with it, and set what `setpoint` says; no command changes that.
 */
export const acFavourite = family({
  group: '2',
  types: ['SCHEDULE'],
  asleep: '0',
  refresh: { own: 'AirconSchedules' },
  fields: {
    pinPlace: [5, text], // site id, room id or ""
    enabled: [8, flag],
    times: [9, times],
    days: [10, int()], // mask
    zoneSettings: [11, list('|', keptZone)], // by zone index
    modeCode: [12, int(0, 7)], // see `acunitModeMap`
    fanCode: [13, int(0, 99)], // see `acunitFanMap`; 99 for all speeds above 4
    evapSettings: [14, keptCooler],
    setpoint: [15, setpoint], // undefined: leave alone
  },
  commands: {
    activateAirconFav: {},
    renameAirconSchedule: { args: [text], sets: 'name', rests: 1000 },
    setAirconScheduleFan: { args: [int(0, 4)], sets: 'fanCode', rests: 500 },
    setAirconScheduleMode: { args: [int(0, 7)], sets: 'modeCode', rests: 500 },
    setAirconScheduleTimeSettings: { args: [times, daysFromSunday], sets: ['times', 'days'], rests: 500 },
    setAirconScheduleYlmrSettings: { args: [keptCooler], sets: 'evapSettings', rests: 500 },
    setAirconScheduleZoneSettings: { args: [list('|', keptZone)], sets: 'zoneSettings', rests: 500 },
    toggleAirconSchedule: { args: [flag], sets: 'enabled', rests: 500 },
  },
});
