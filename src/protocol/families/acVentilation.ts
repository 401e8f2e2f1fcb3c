import { flag, int } from '../codecs';
import { record } from '../family';

/** Settings of a ventilation controller, as the older interface reads them. */
export const acVentilation = record({
  rhSetpoint: [39, int(5, 95)],
  vocsSetpoint: [40, int(50, 2500)], // ppb
  co2Setpoint: [41, int(500, 1500)], // ppm
  fanStageDelay: [42, int(3, 240)], // minutes
  cycleFanOff: [43, flag],
  useRh: [44, flag],
  useVocs: [45, flag],
  useCo2: [46, flag],
});
