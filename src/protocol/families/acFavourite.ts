import { flag, int, list, setpoint, text } from '../codecs';
import { family } from '../family';
import { keptCooler, keptZone } from '../texts/favouriteSettings';
import { daysFromSunday, times } from '../texts/schedule';

/** 0 leaves the setpoint alone. */
const wantedSetpoint = { ...setpoint, write: (degrees: number) => (degrees ? setpoint.write(degrees) : '') };

/** An AC favourite with its schedule. Unused slots have a row too, named "Favourite n". */
export const acFavourite = family({
  group: '2',
  types: ['SCHEDULE'],
  refresh: { own: 'AirconSchedules' },
  fields: {
    pinPlace: [5, text], // site id, room id or ""
    enabled: [8, flag],
    times: [9, times],
    days: [10, int()], // mask
    zoneSettings: [11, list('|', keptZone)], // by zone index
    modeCode: [12, int(0, 7)], // see `acunitModeMap`
    fanCode: [13, int(0, 99)], // see `acunitFanMap`
    evapSettings: [14, keptCooler],
    setpoint: [15, wantedSetpoint], // undefined: leave alone
  },
  commands: {
    activateAirconFav: {},
    renameAirconSchedule: { args: [text], sets: 'name' },
    setAirconScheduleFan: { args: [int(0, 99)], sets: 'fanCode' },
    setAirconScheduleMode: { args: [int(0, 7)], sets: 'modeCode' },
    setAirconScheduleSetpoint: {
      args: [{ ...wantedSetpoint, read: (value?: string) => setpoint.read(value) ?? 0 }],
      sets: 'setpoint',
    },
    setAirconScheduleTimeSettings: { args: [times, daysFromSunday], sets: ['times', 'days'] },
    setAirconScheduleYlmrSettings: { args: [keptCooler], sets: 'evapSettings' },
    setAirconScheduleZoneSettings: { args: [list('|', keptZone)], sets: 'zoneSettings' },
    toggleAirconSchedule: { args: [flag], sets: 'enabled' },
  },
});
