import { flag, int, text, unlessZero } from '../codecs';
import { family } from '../family';

/** A circuit that a power monitor measures; each of its devices has three. */
export const powerChannel = family({
  group: '15',
  types: ['PWRCH'],
  refresh: { system: 'PowerSys' },
  inRooms: true,
  lasting: ['AddToTotal'],
  fields: {
    Name: [7, text],
    GrNo: [8, int(0, 255)], // 255: none
    Generate: [9, flag], // generation; else consumption
    Pwr: [10, int()], // watts; undefined: no reading yet
    Enabled: [11, flag],
    AddToTotal: [12, unlessZero], // at first it does
    Calibration: [13, int(-100, 100)],
    battery: [14, int(0, 3)], // 0 flat, 3 normal: the other way round than zones and switches
  },
  commands: {
    renamePowerChannel: { args: [text], sets: 'Name' },
    setPowerChannelCalibration: { args: [int(-100, 100)], sets: 'Calibration' },
    setPowerChannelGroup: { args: [int(0, 255)], sets: 'GrNo' },
    togglePowerChannelAddToTotal: { args: [flag], sets: 'AddToTotal' },
    togglePowerChannelEnable: { args: [flag], sets: 'Enabled' },
    togglePowerChannelGenerate: { args: [flag], sets: 'Generate' },
  },
});
