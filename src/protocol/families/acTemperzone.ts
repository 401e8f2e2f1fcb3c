import { flag, int, setpoint, text } from '../codecs';
import { record } from '../family';

/** AC system, Temperzone and ventilation settings. */
export const acTemperzone = record({
  heatSetpoint: [57, setpoint], // hundredths → HeatSetpoint of Extra
  coolSetpoint: [58, setpoint], // hundredths → CoolSetpoint
  fanType: [59, text], // → FanType
  modeType: [60, text], // → ModeType
  quiet: [61, flag], // "1", "0" → Quiet
  capStep: [62, int()], // seconds → CapStep
});
