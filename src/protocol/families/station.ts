import { flag, int, text } from '../codecs';
import { family } from '../family';

/** Irrigation station. */
export const station = family({
  group: '8',
  types: ['STATION'],
  fields: {
    Name: [7, text],
    Mode: [8, int()], // 0 auto, 1 manual run, 2 disabled; 3 off (shown, never set by the app)
    State: [9, int()], // 0 idle, 1 soaking, 2 watering
    Error: [10, int()], // 0 none, 1 open circuit, 2 short circuit
    Soak: [11, flag],
    daysSinceRun: [12, int()], // 0..7, 7 = seven or more
    weeklyMinutes: [13, int()], // minutes a week
    nextRun: [14, int()], // Unix seconds; 2147483000 and above = none
    runMinutes: [15, int()], // minutes; above 240 = not set
    sceneMinutes: [16, int()], // run minutes in a program or scene, 0..240
    systemStations: [25, flag], // copy of NoOfStations
    running: [26, int()], // always the last field: "0"; −9..−1 while program 0..8 runs (−1 − program)
  },
  commands: {
    renameReticStation: { args: [text], sets: 'Name' },
    setReticStationMode: { args: [text] }, // 0 auto, 1 manual run, 2 disabled
    setReticStationSoak: { args: [flag], sets: 'Soak' },
  },
});
