import { usePanel } from '../control/panel';
import { useSettings } from '../control/useSettings';
import { splitUnit } from '../protocol';
import type { ClimateUnit } from './climateUnit';
import { isSleepTimerOn } from './labels';
import {
  getSplitUnitFanArrayWithUnitBrand,
  getSplitUnitModeWithUnitBrand,
  getSplitUnitSwingArrayWithUnitBrand,
  hasSplitFanSpeeds,
  hasSplitSetpoint,
  splitBrandMinSetpointMap,
  splitTemperature,
} from './splitUnit';

/** The split unit of this panel. */
export function useSplitUnit(): ClimateUnit {
  const { row } = usePanel();
  const setting = useSettings(splitUnit);
  const { brand, Mode, On, SleepTimer } = splitUnit.read(row);
  return {
    temperature: splitTemperature(row),
    power: setting('toggleSplitUnitPower'),
    setpoint: {
      ...setting('setSplitUnitSetpoint'),
      min: splitBrandMinSetpointMap[brand ?? 0] ?? 15,
      max: 30,
      precision: brand === 2 ? 0.5 : 1,
      isFixed: !hasSplitSetpoint(brand, Mode),
    },
    mode: { ...setting('toggleSplitUnitMode'), choices: getSplitUnitModeWithUnitBrand() },
    fanSpeed: {
      ...setting('toggleSplitUnitFanspeed'),
      choices: getSplitUnitFanArrayWithUnitBrand(brand),
      hasAuto: true,
      isFixed: !hasSplitFanSpeeds(brand, Mode),
    },
    sleepTimer: { ...setting('toggleSplitUnitSleepTimer'), isActive: On && isSleepTimerOn(SleepTimer) },
    swing: { ...setting('setSplitUnitSwing'), choices: getSplitUnitSwingArrayWithUnitBrand(brand) },
  };
}
