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
    power: setting('toggleVrfUnitPower'),
    setpoint: { ...setting('setVrfUnitSetpoint'), ...vrfSetpointRange(row), precision: 1 },
    mode: { ...setting('toggleVrfUnitMode'), choices: getACUnitModeWithUnitBrand(unit) },
    fanSpeed: {
      ...setting('toggleVrfUnitFanspeed'),
      choices: getACUnitFanArrayWithUnitBrand(unit),
      hasAuto: hasAutoFan(unit),
    },
    sleepTimer: { ...setting('toggleVrfUnitSleepTimer'), isActive: isSleepTimerOn(unit.sleepTimer) },
    swing: { ...setting('setVrfUnitSwing'), choices: inScene ? [] : vrfSwings(row) },
  };
}
