import { flag, int, text } from '../codecs';
import { family } from '../family';

/** A power monitor. */
export const powerMonitor = family({
  group: '10',
  types: ['Monitor'],
  refresh: { system: 'PowerSys' },
  size: 14,
  only: ['0', '125'],
  fields: {
    Tag2: [7, text], // name
    Voltage: [8, int(1, 1000)],
    PwrFactor: [9, int(1, 100)], // hundredths
    CostOfPower: [10, int(1, 65530)], // hundredths of a cent a kWh: 2500 is $0.25
    Emissions: [11, int(1, 65530)], // grams of CO2e a kWh
  },
  commands: {
    deleteDevice: { args: [int(), '0'] }, // number of the device
    pair: {},
    renamePowerSys: { args: [text], sets: 'Tag2' },
    setPowerChannelEnable: { args: [int(), int(0, 2), flag] }, // device, channel
    setPowerFactor: { args: [int(1, 100)], sets: 'PwrFactor' },
    setPowerUnitCost: { args: [int(1, 65530)], sets: 'CostOfPower' },
    setPowerUnitEmission: { args: [int(1, 65530)], sets: 'Emissions' },
    setPowerVoltage: { args: [int(1, 1000)], sets: 'Voltage' },
  },
});
