import { flag, int, text } from '../codecs';
import { family } from '../family';

/** Wall switch. */
export const wallSwitch = family({
  group: '5',
  types: ['SWITCH'],
  fields: {
    sensors: [4, int()], // bits: 16 light sensor, 8 occupancy sensor, 1..7 number of buttons
    Att: [7, flag], // "1" = paired, else free index (no name field)
    NoBut: [8, text], // buttons "0".."3"; "0" = reed contact
    But1No: [9, int()], // target of button 1: device group number, zone index; "0" for kinds 2, 4, 5; "255" = none
    But1Sys: [10, text], // kind: 0 none, 1 device group, 2 AC system, 3 zone, 4 all off, 5 all on
    But2No: [11, text], // as button 1
    But2Sys: [12, text], // as button 1
    But3No: [13, text], // as button 1
    But3Sys: [14, text], // as button 1
    LiNo: [15, text], // device group that the light sensor serves; "255" = none
    OccNo: [16, text], // device group or zone of the occupancy sensor; "255" = none
    OccSys: [17, flag], // "1" device group, "3" zone, "0" none
    Batt: [18, int()], // 0 normal, 1 low (warning), 2 critical (warning), 3 flat
  },
  commands: {
    deleteSwitch: { also: { Att: '0' } },
    setSwConfig: { args: [text] }, // LiNo, OccSys, OccNo, But1Sys, But1No, But2Sys, But2No, But3Sys, But3No
  },
});
