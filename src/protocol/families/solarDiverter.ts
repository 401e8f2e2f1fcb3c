import { flag, int, text } from '../codecs';
import { family } from '../family';
import { scheduleArgs } from '../schedule';

/** Solar diverter. */
export const solarDiverter = family({
  group: '11',
  types: ['SOLARDIV'],
  fields: {
    pinPlace: [5, text],
    Name: [7, int()], // "Diverter n" (n = slot + 1) = free slot; readers take "" as free too
    Enabled: [8, flag],
    LoadPower: [9, int()], // 0..255
    AutoOn: [10, flag],
    LoadOn: [11, flag],
    ManualOn: [12, flag], // "1", "0"; running = any of 10..12 is not "0"
    Margins: [13, int()], // start:stop, 0..255 each
    Delays: [14, int()], // start:stop, 0..30 each
    times: [15, text], // start hour|start minute|stop hour|stop minute; never set: "31|63|31|63"
    days: [16, int()], // day mask
    loads: [17, text], // 8 slots joined by "|": slot 0 AC favourite, 5 device favourite, 6 program, 7 split favourite; "15" or "9" = empty
  },
  commands: {
    renameSolarDiverter: { args: [text], sets: 'Name' },
    setSolarDiverterLoadPower: { args: [int(0, 255)], sets: 'LoadPower' },
    setSolarDiverterLoadSettings: { args: [text] }, // 8 or 10 slots, one argument each
    setSolarDiverterScheduleTimeSettings: { args: [...scheduleArgs] },
    setSolarDiverterStartDelay: { args: [int(0, 30)] },
    setSolarDiverterStartMargin: { args: [int(0, 255)] },
    setSolarDiverterStopDelay: { args: [int(0, 30)] },
    setSolarDiverterStopMargin: { args: [int(0, 255)] },
    toggleSolarDiverter: { args: [flag], sets: 'ManualOn' },
    toggleSolarDiverterSchedule: { args: [flag], sets: 'Enabled' },
  },
});
