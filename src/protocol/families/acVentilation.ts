import { flag, int } from '../codecs';
import { record } from '../family';

/** Query `VentilationSettings`. */
export const acVentilation = record({
  rhSetpoint: [39, int()], // percent → RhSetpoint of Extra
  vocsSetpoint: [40, int()], // ppb → VocsSetpoint
  co2Setpoint: [41, int()], // ppm → Eco2Setpoint
  fanStageDelay: [42, int()], // minutes → FanStageDelay
  cycleFanOff: [43, flag], // "1", "0" → CycleFanOff
  useRh: [44, flag], // "1", "0" → UseRhControl
  useVocs: [45, flag], // "1", "0" → UseVcosControl
  useCo2: [46, flag], // "1", "0" → UseEco2Control
});
