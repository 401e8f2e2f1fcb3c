/*
 * Builds the ClimateUnit for a split unit from three sources: the panel's row, the fields read
 * from it, and the control that setting returns for each command name. The brand decides which fan
 * speeds and swings are offered, while the modes are the same for every unit. Each part spreads
 * its control first and then adds choices, the next step and flags.
 */
import { usePanel } from '../control/panel';
import { useSettings } from '../control/useSettings';
import { splitUnit } from '../protocol';
import { nextOf } from '../values/lists';
import type { ClimateUnit } from './climateUnit';
import { isSleepTimerOn, nextSleepTimer } from './labels';
import { splitSetpoint } from './setpoints';
import {
  getSplitUnitFanArrayWithUnitBrand,
  getSplitUnitModeWithUnitBrand,
  getSplitUnitSwingArrayWithUnitBrand,
  hasSplitFanSpeeds,
  splitTemperature,
} from './splitUnit';

/** The split unit of this panel. */
export function useSplitUnit(): ClimateUnit {
  const panel = usePanel();
  const { row } = panel;
  const setting = useSettings(splitUnit);
  const { brand, Mode, Fan, On, SleepTimer, Swing } = splitUnit.read(row);
  const modes = getSplitUnitModeWithUnitBrand();
  // These become the choices as they are; the list behind next gets 'Auto' appended, so stepping
  // includes it while hasAuto announces it separately.
  const speeds = getSplitUnitFanArrayWithUnitBrand(brand);
  const swings = getSplitUnitSwingArrayWithUnitBrand(brand);
  return {
    temperature: splitTemperature(row),
    power: setting('toggleSplitUnitPower'),
    setpoint: splitSetpoint(panel),
    mode: { ...setting('toggleSplitUnitMode'), choices: modes, next: nextOf(modes, Mode) },
    fanSpeed: {
      ...setting('toggleSplitUnitFanspeed'),
      choices: speeds,
      next: nextOf([...speeds, 'Auto'], Fan),
      hasAuto: true,
      isFixed: !hasSplitFanSpeeds(brand, Mode),
    },
    sleepTimer: {
      ...setting('toggleSplitUnitSleepTimer'),
      isActive: On && isSleepTimerOn(SleepTimer),
      next: nextSleepTimer(SleepTimer),
    },
    swing: { ...setting('setSplitUnitSwing'), choices: swings, next: nextOf(swings, Swing) },
  };
}
