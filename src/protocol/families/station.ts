import { flag, int, text } from '../codecs';
import { family } from '../family';

/** An irrigation station. */
export const station = family({
  group: '8',
  types: ['STATION'],
  refresh: {
    own: (uid, idx) => [
      ['StationX', uid, idx],
      ['ReticPrograms', uid, '0', '1', '2', '3', '4', '5', '6', '7', '8'],
    ],
    several: 'ReticStations',
    system: 'ReticSys',
  },
  inRooms: true,
  last: 'running',
  fields: {
    Name: [7, text],
    Mode: [8, int(0, 3)], // 0 auto, 1 manual run, 2 disabled, 3 off
    State: [9, int(0, 2)], // 0 idle, 1 soaking, 2 watering
    Error: [10, int(0, 2)], // 0 none, 1 open circuit, 2 short circuit
    Soak: [11, flag],
    daysSinceRun: [12, int(0, 7)], // 7: seven or more
    weeklyMinutes: [13, int()],
    nextRun: [14, int()], // Unix seconds; 2147483000 and above: none
    runMinutes: [15, int()], // above 240: not set
    sceneMinutes: [16, int(0, 240)], // in a program or scene
    systemStations: [25, int(0, 24)], // number of stations of the system
    running: [26, int()], // -1 - program while a program runs, else 0
  },
  commands: {
    renameReticStation: { args: [text], sets: 'Name' },
    setReticStationMode: { args: [int(0, 2)], sets: 'Mode' },
    setReticStationSoak: { args: [flag], sets: 'Soak' },
  },
});
