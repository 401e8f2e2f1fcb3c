import { flag, int, setpoint, text } from '../codecs';
import { family } from '../family';
import { scheduleArgs } from '../schedule';

/** AC favourite and schedule. */
export const acFavourite = family({
  group: '2',
  types: ['SCHEDULE'],
  fields: {
    pinPlace: [5, text],
    enabled: [8, flag],
    times: [9, text], // start hour|start minute|stop hour|stop minute; never set: "255|255|255|255"
    days: [10, int()], // day mask
    zoneSettings: [11, setpoint], // 14 entries joined by "|", one per zone index: mode:setpoint, mode 1 Open, 2 Closed, 3 Climate, 4 and 5 constant; setpoint in hundredths ("2300" for Open and Closed)
    modeCode: [12, int()], // 0 NotSet, 1 Cool, 2 Heat, 3 Vent, 4 Dry, 5 Auto, 6 Exhaust, 7 Pump
    fanCode: [13, int()], // 0 NotSet, 1 Low, 2 Medium, 3 High, 4 Auto, 5 Boost, 6 Quiet, 7 Turbo, 99 NonGasHeat
    evapSettings: [14, setpoint], // evaporative cooler: Auto setpoint in hundredths:fan level 0..100:kept value, e.g. "2400:50:0"; else ""
    setpoint: [15, setpoint], // hundredths; "" = leave alone
  },
  commands: {
    activateAirconFav: {},
    renameAirconSchedule: { args: [text], sets: 'name' },
    setAirconScheduleFan: { args: [text] }, // fan code 0..4, 99
    setAirconScheduleMode: { args: [int(0, 7)], sets: 'modeCode' },
    setAirconScheduleSetpoint: { args: [setpoint], sets: 'setpoint' },
    setAirconScheduleTimeSettings: { args: [...scheduleArgs], sets: 'times' },
    setAirconScheduleYlmrSettings: { args: [text] }, // setpoint hundredths:fan level:kept value
    setAirconScheduleZoneSettings: { args: [text] }, // 14 entries mode:setpoint joined by "|"
    toggleAirconSchedule: { args: [flag], sets: 'enabled' },
  },
});
