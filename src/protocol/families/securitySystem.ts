import { bounded, flag, int, text } from '../codecs';
import { family } from '../family';
import { garageSummary, strikeSummary } from '../texts/doorSummary';

/** The security system of a hub. */
export const securitySystem = family({
  group: '20',
  types: ['Security'],
  refresh: { system: 'SecuritySys' },
  only: ['0', '0'],
  fields: {
    Tag2: [7, text], // name
    ArmMode: [8, flag], // armed; else at home
    CamNext: [9, bounded(int(0, 245))], // camera indexes in use
    eventsSeen: [10, int()], // up to this time, Unix seconds
    accessoryKey: [13, text], // goes along when a camera or accessory is stored
    garageSummary: [14, garageSummary],
    strikeSummary: [15, strikeSummary],
  },
  commands: {
    renameSecuritySys: { args: [text], sets: 'Tag2' },
    setArmMode: { args: [flag], sets: 'ArmMode' },
    setEnabled: { args: [flag] },
    setLastChkTimestamp: { args: [int()], sets: 'eventsSeen' },
  },
});
