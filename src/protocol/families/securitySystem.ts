import { flag, int, text } from '../codecs';
import { family } from '../family';

/** Security system. */
export const securitySystem = family({
  group: '20',
  types: ['Security'],
  fields: {
    Tag2: [7, text],
    ArmMode: [8, flag], // "1" armed, "0" home
    CamNext: [9, int()], // number of camera indexes in use
    eventsSeen: [10, text], // events seen up to, Unix seconds
    accessoryKey: [13, text], // passed on when an accessory is stored; never empty, "0"
    garageSummary: [14, text], // as device system 8
    strikeSummary: [15, text], // as device system 12, "None" when there is none
  },
  commands: {
    renameSecuritySys: { args: [text], sets: 'Tag2' },
    setArmMode: { args: [flag], sets: 'ArmMode' },
    setEnabled: { args: [flag] },
    setLastChkTimestamp: { args: [int()], sets: 'eventsSeen' },
  },
});
