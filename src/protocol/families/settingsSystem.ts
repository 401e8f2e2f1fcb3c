import { int, text } from '../codecs';
import { record } from '../family';

/** Other systems, settings layout. */
export const settingsSystem = record({
  rfChOrBeep: [10, int()], // groups "3", "7": radio channel; "28": beep "1", "0"
  stationsOrVoltage: [11, text], // "7": number of stations; "10": volts
  soakPauseOrFactor: [12, text], // "7": soak pause minutes; "10": power factor × 100
  soakRepeatsOrCost: [13, text], // "7": soak repeats; "10": unit cost × 100 (cents)
  testRunOrEmission: [14, text], // "7": test run minutes; "10": kg per kWh × 1000
  manualRunOrEnabled: [15, text], // "7": manual run minutes; "20": enabled "1", "0" (shown only when 5 and 15 are "1")
  ignoreLowCurrent: [16, text], // "7": "1", "0"
});
