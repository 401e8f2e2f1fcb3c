import { flag, int, text } from '../codecs';
import { family } from '../family';

/** Power channel. */
export const powerChannel = family({
  group: '15',
  types: ['PWRCH'],
  fields: {
    Name: [7, text],
    GrNo: [8, int()], // group number; "255" = none
    Generate: [9, flag], // "1" generation, "0" consumption
    Pwr: [10, int()], // watts; "" = no reading yet
    Enabled: [11, flag],
    AddToTotal: [12, flag], // "1", "0"; "" = unchanged
    Calibration: [13, int()], // −100..100
    battery: [14, text], // of the power device: 0 flat, 1 low, 2 half, 3 normal (the other way round than zones and switches)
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
