import { flag, int, setpoint } from '../codecs';
import { record } from '../family';

/** Settings of a Temperzone unit, as the older interface reads them. */
export const acTemperzone = record({
  heatSetpoint: [57, setpoint],
  coolSetpoint: [58, setpoint],
  fanType: [59, int(0, 1)], // 0 variable speed, 1 fixed speed
  modeType: [60, int(0, 3)], // 0 no expansion valve, 1 single, 2 series, 3 dry mode
  quiet: [61, flag],
  capStep: [62, int(5, 240)], // seconds
});
