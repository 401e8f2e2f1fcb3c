import { flag, int } from '../codecs';
import { family } from '../family';

const target = int(0, 255); // device group or zone; 0 for the kinds 2, 4 and 5; 255: none
const kind = int(0, 5); // 0 none, 1 device group, 2 AC system, 3 zone, 4 all off, 5 all on

/** A wireless wall switch, with buttons, sensors or a door contact. */
export const wallSwitch = family({
  group: '5',
  types: ['SWITCH'],
  refresh: { own: 'SwitchX' },
  inRooms: true,
  copies: ['Reed', 'LiWS', 'OccWS'],
  fields: {
    sensors: [4, int()], // 16 light sensor + 8 occupancy sensor + number of buttons
    Att: [7, flag], // paired; else a free index
    NoBut: [8, int(0, 3)], // 0: a door contact
    But1No: [9, target],
    But1Sys: [10, kind],
    But2No: [11, target],
    But2Sys: [12, kind],
    But3No: [13, target],
    But3Sys: [14, kind],
    LiNo: [15, target], // device group that the light sensor serves
    OccNo: [16, target], // device group or zone of the occupancy sensor
    OccSys: [17, kind],
    Batt: [18, int(0, 3)], // 0 normal, 1 low, 2 critical, 3 flat
  },
  commands: {
    deleteSwitch: { also: { Att: '0' } },
    setSwConfig: {
      args: [target, kind, target, kind, target, kind, target, kind, target],
      sets: ['LiNo', 'OccSys', 'OccNo', 'But1Sys', 'But1No', 'But2Sys', 'But2No', 'But3Sys', 'But3No'],
    },
  },
});
