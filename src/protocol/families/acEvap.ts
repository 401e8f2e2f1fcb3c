import { hundredths, int, tenths, text } from '../codecs';
import { record } from '../family';

/** AC system, evaporative layout. */
export const acEvap = record({
  fanSpeed: [39, int()], // percent → FanSpeed
  state: [40, text], // → State
  rhSetpoint: [41, int()], // percent → RhSet
  rhReading: [42, int()], // percent → RhRead
  fanRunHours: [43, text], // → FanRunH
  pumpRunHours: [44, text], // → PumpRunH
  prewashEn: [45, text], // → PrewEn
  prewashTime: [46, int()], // minutes → PrewTime
  drainAfterPrewash: [47, text], // → DrAfPrewEn
  drainCycleTime: [48, int()], // minutes → DrCycPer
  postwashEn: [49, text], // → PostwEn
  postWashTime: [50, int()], // minutes → PostwT
  drainBeforePostwash: [51, text], // → DrBfPostwEn
  inverter: [52, text], // → Inverter
  resumeLast: [53, text], // → ResumeLast
  fanMaxAuto: [54, int()], // percent → FanMaxAuto
  fanMax: [55, int()], // percent → FanMax
  exhaustMax: [56, int()], // percent → ExhMax
  exhaustEn: [57, text], // → ExhEn
  ctrlSensor: [58, text], // → CtrlSens
  calibTemp: [59, tenths()], // tenths → CalibTemp
  deadTemp: [60, hundredths()], // hundredths → DeadTemp
  autoFanMaxTime: [61, text], // → AutoFanMaxTime
  drainCycleEn: [62, text], // → DrCycEn
  exhaustSpeed: [63, int()], // percent → ExhSpeed
  ctrlParam: [64, text], // → CtrlParam
  rhCtrlEnable: [65, text], // → RhCtrlEnable
  calibRh: [66, text], // → RhCalibration
  deadRh: [67, text], // → RhDeadband
  displayRh: [68, text], // → DisplayRhReading
  displayTemp: [69, text], // → DisplayTempReading
});
