import { usePanel } from '../control/panel';
import { useSettings } from '../control/useSettings';
import { vrfUnit } from '../protocol';
import { getACUnitFanArrayWithUnitBrand, getACUnitModeWithUnitBrand, hasAutoFan } from './brandRules';
import type { ClimateUnit } from './climateUnit';
import { isSleepTimerOn } from './labels';
import { vrfSetpointRange, vrfSwings } from './vrfUnit';

/** The fan-coil unit of this panel. */
export function useVrfFCU(): ClimateUnit {
  const { row, inScene } = usePanel();
  const setting = useSettings(vrfUnit);
  const unit = vrfUnit.read(row);
  return {
    temperature: unit.temperature,
    power: setting('On', 'toggleVrfUnitPower'),
    setpoint: { ...setting('FCUSetpoint', 'setVrfUnitSetpoint'), ...vrfSetpointRange(row), step: 1 },
    mode: { ...setting('mode', 'toggleVrfUnitMode'), choices: getACUnitModeWithUnitBrand(unit) },
    fanSpeed: {
      ...setting('fanSpeed', 'toggleVrfUnitFanspeed'),
      choices: getACUnitFanArrayWithUnitBrand(unit),
      hasAuto: hasAutoFan(unit),
    },
    sleepTimer: { ...setting('sleepTimer', 'toggleVrfUnitSleepTimer'), isActive: isSleepTimerOn(unit.sleepTimer) },
    swing: { ...setting('swing', 'setVrfUnitSwing'), choices: inScene ? [] : vrfSwings(row) },
  };
}
