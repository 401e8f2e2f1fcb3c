import { flag, int, list, text } from '../codecs';
import { family } from '../family';
import { memberSlots } from '../texts/memberSlots';
import { daysFromMonday, times } from '../texts/schedule';

/** Runs loads on surplus solar power. Unused slots have a row too, named "Diverter n". */
export const solarDiverter = family({
  group: '11',
  types: ['SOLARDIV'],
  refresh: { own: 'PowerSolarDiverters' },
  size: 21,
  fields: {
    pinPlace: [5, text], // site id, room id or ""
    Name: [7, text],
    Enabled: [8, flag], // the schedule
    LoadPower: [9, int(0, 255)],
    AutoOn: [10, flag], // runs while any of these three is on
    LoadOn: [11, flag],
    ManualOn: [12, flag],
    Margins: [13, list(':', int(0, 255))], // to start, to stop
    Delays: [14, list(':', int(0, 30))], // to start, to stop; minutes
    times: [15, times],
    days: [16, int()], // mask
    loads: [17, memberSlots],
  },
  commands: {
    renameSolarDiverter: { args: [text], sets: 'Name', rests: 1000 },
    setSolarDiverterLoadPower: { args: [int(0, 255)], sets: 'LoadPower' },
    setSolarDiverterLoadSettings: { args: [memberSlots], sets: 'loads', rests: 3000 },
    setSolarDiverterScheduleTimeSettings: { args: [times, daysFromMonday], sets: ['times', 'days'] },
    setSolarDiverterStartDelay: { args: [int(0, 30)], sets: 'Delays.0' },
    setSolarDiverterStartMargin: { args: [int(0, 255)], sets: 'Margins.0' },
    setSolarDiverterStopDelay: { args: [int(0, 30)], sets: 'Delays.1' },
    setSolarDiverterStopMargin: { args: [int(0, 255)], sets: 'Margins.1' },
    toggleSolarDiverter: { args: [flag], sets: 'ManualOn' },
    toggleSolarDiverterSchedule: { args: [flag], sets: 'Enabled', rests: 500 },
  },
});
