import { int, setpoint, text } from '../codecs';
import { family } from '../family';

/** Power monitor. */
export const powerMonitor = family({
  group: '10',
  types: ['Monitor'],
  fields: {
    Tag2: [7, text],
    Voltage: [8, int()], // volts 1..1000
    PwrFactor: [9, setpoint], // hundredths 1..100
    CostOfPower: [10, int()], // hundredths of a cent per kWh, 1..65530 (2500 = $0.25)
    Emissions: [11, int()], // grams CO2e per kWh, 1..65530
  },
  commands: {
    deleteDevice: { args: [text] }, // device number, "0"
    pair: {},
    renamePowerSys: { args: [text], sets: 'Tag2' },
    setPowerChannelEnable: { args: [text] }, // device number, channel 0..2, "1"/"0"
    setPowerFactor: { args: [int(1, 100)], sets: 'PwrFactor' },
    setPowerUnitCost: { args: [int(1, 65530)], sets: 'CostOfPower' },
    setPowerUnitEmission: { args: [int(1, 65530)], sets: 'Emissions' },
    setPowerVoltage: { args: [int(1, 1000)], sets: 'Voltage' },
  },
});
