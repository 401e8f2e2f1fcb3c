import { flag, int, joined, list, setpoint, text } from '../codecs';
import { family } from '../family';
import { daysFromSunday, times } from '../schedule';

/** 0 leaves the setpoint alone. */
const wantedSetpoint = { ...setpoint, write: (degrees: number) => (degrees ? setpoint.write(degrees) : '') };

/** One for each zone. Mode: 1 Open, 2 Closed, 3 Climate, 4 and 5 constant. */
const zoneSettings = list('|', joined(':', { mode: int(1, 5), setpoint }));

/** An AC favourite with its schedule. Unused slots have a row too, named "Favourite n". */
export const acFavourite = family({
  group: '2',
  types: ['SCHEDULE'],
  fields: {
    pinPlace: [5, text], // site id, room id or ""
    enabled: [8, flag],
    times: [9, times],
    days: [10, int()], // mask
    zoneSettings: [11, zoneSettings],
    modeCode: [12, int(0, 7)], // see `acunitModeMap`
    fanCode: [13, int(0, 99)], // see `acunitFanMap`
    evapSettings: [14, text], // evaporative cooler: Auto setpoint × 100:fan percent:kept value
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
    setAirconScheduleYlmrSettings: { args: [text], sets: 'evapSettings' },
    setAirconScheduleZoneSettings: { args: [zoneSettings], sets: 'zoneSettings' },
    toggleAirconSchedule: { args: [flag], sets: 'enabled' },
  },
});
