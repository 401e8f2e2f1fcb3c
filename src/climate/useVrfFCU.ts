/*
 * Builds the same ClimateUnit shape for a VRF fan-coil unit, so that a panel can treat it like
 * other units. One read of the row feeds the temperature, the sleep timer and the mode and fan
 * rules; the setpoint takes the whole panel instead.
 */
import { usePanel } from '../control/panel';
import { useSettings } from '../control/useSettings';
import { vrfUnit } from '../protocol';
import { nextOf } from '../values/lists';
import { fanChoices, modeChoices } from './brandRules';
import type { ClimateUnit } from './climateUnit';
import { isSleepTimerOn, nextSleepTimer } from './labels';
import { vrfUnitSetpoint } from './setpoints';
import { vrfSwings } from './vrfUnit';

/** The fan-coil unit of this panel. */
export function useVrfFCU(): ClimateUnit {
  const panel = usePanel();
  const { row, inScene } = panel;
  const setting = useSettings(vrfUnit);
  const unit = vrfUnit.read(row);
  // A scene offers no swing. Otherwise swingModes decides: 2 gives the choices 0 and 2, and a
  // missing or unlisted value gives an empty list.
  const swings = inScene ? [] : vrfSwings(row);
  return {
    temperature: unit.temperature,
    power: setting('toggleVrfUnitPower'),
    setpoint: vrfUnitSetpoint(panel),
    mode: { ...setting('toggleVrfUnitMode'), ...modeChoices(unit) },
    fanSpeed: { ...setting('toggleVrfUnitFanspeed'), ...fanChoices(unit) },
    sleepTimer: {
      ...setting('toggleVrfUnitSleepTimer'),
      isActive: isSleepTimerOn(unit.sleepTimer),
      next: nextSleepTimer(unit.sleepTimer),
    },
    swing: { ...setting('setVrfUnitSwing'), choices: swings, next: nextOf(swings, unit.swing) },
  };
}
