import { flag, int } from '../codecs';
import { record } from '../family';
import { settingsHead } from '../texts/settingsHead';

/** Any system but the AC as the older interface's settings read it. Fields mean different things in different groups. */
export const settingsSystem = record({
  ...settingsHead,
  rfChOrBeep: [10, int()], // device and irrigation system: radio channel; split system: beep
  stationsOrVoltage: [11, int()], // irrigation; power monitor
  soakPauseOrFactor: [12, int()], // irrigation: minutes; power monitor: hundredths
  soakRepeatsOrCost: [13, int()], // irrigation; power monitor: hundredths of a cent
  testRunOrEmission: [14, int()], // irrigation: minutes; power monitor: grams
  manualRunOrEnabled: [15, int()], // irrigation: minutes; security: 1 enabled
  ignoreLowCurrent: [16, flag], // irrigation
});
