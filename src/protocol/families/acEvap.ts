import { flag, hundredths, int, setpoint, tenths, text } from '../codecs';
import { record } from '../family';
import { acFanSpeed, acMode } from '../words/acNames';
import { acSystem } from './acSystem';

const { power, sleepTimer, NoOfZones, returnAirTemp, unitBrand, locked, cpuType } = acSystem.fields;

/** An evaporative cooler as the older interface reads it. The first 39 fields are those of any AC system. */
export const acEvap = record({
  uid: [0, text],
  sub: [1, text],
  idx: [2, text],
  proto: [3, text],
  name: [7, text],
  power,
  mode: [9, acMode],
  fanName: [10, acFanSpeed],
  sleepTimer,
  NoOfZones, // always 13: the cooler's own two zones are the rows 11 and 12
  returnAirTemp,
  setpoint: [15, setpoint],
  unitBrand,
  locked,
  cpuType,
  fanSpeed: [39, int(0, 100)],
  state: [40, text],
  rhSetpoint: [41, int(0, 100)],
  rhReading: [42, int(0, 100)],
  fanRunHours: [43, int()],
  pumpRunHours: [44, int()],
  prewashEn: [45, flag],
  prewashTime: [46, int(1, 60)], // minutes
  drainAfterPrewash: [47, flag],
  drainCycleTime: [48, int(1, 3000)], // minutes
  postwashEn: [49, flag],
  postWashTime: [50, int(5, 30)], // minutes
  drainBeforePostwash: [51, flag],
  inverter: [52, flag],
  resumeLast: [53, flag],
  fanMaxAuto: [54, int(0, 100)],
  fanMax: [55, int(0, 100)],
  exhaustMax: [56, int(1, 100)],
  exhaustEn: [57, flag], // an exhaust fan is fitted
  ctrlSensor: [58, int(0, 1)], // 0 screen, 1 remote
  calibTemp: [59, tenths(-5, 5)],
  deadTemp: [60, hundredths(1, 5)],
  autoFanMaxTime: [61, int(0, 60)],
  drainCycleEn: [62, flag],
  exhaustSpeed: [63, int(0, 100)],
  ctrlParam: [64, int(0, 1)], // 0 temperature, 1 humidity
  rhCtrlEnable: [65, flag],
  calibRh: [66, int(-20, 20)],
  deadRh: [67, int(5, 25)],
  displayRh: [68, flag],
  displayTemp: [69, flag],
});
