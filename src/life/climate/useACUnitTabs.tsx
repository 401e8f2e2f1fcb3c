/*
 * Decides which tiles an AC unit's panel has, and their order. The common tabs are made first, and
 * setpoint and mode of these are reused for evaporative coolers, whose tiles depend on power, mode
 * and whether a scene is being set. Other units get setpoint, fan speed and mode, less what they
 * can't set.
 */
import { isOnlyFan } from '../../climate/acUnit';
import { percentSteps } from '../../climate/climateUnit';
import { canSetCoolerFan } from '../../climate/coolerFan';
import type { ACUnit } from '../../climate/useACUnit';
import { usePanel } from '../../control/panel';
import type { Tab } from '../../frames/panels/SelectTile';
import { IconFanspeed, IconHumidity } from '../../icons/life';
import { acSystem } from '../../protocol';
import { useUnitTabs } from './ClimatePanel';
import { PercentPage } from './unitPages';

/** What an evaporative cooler lets a person set depends on its mode. */
function useEvaporativeTabs(unit: ACUnit, { setpoint, mode }: Record<'setpoint' | 'mode', Tab>): readonly Tab[] {
  const { airflow, humidity, power } = unit;
  const { row, inScene } = usePanel();
  const { RhRead, DisplayTempReading } = acSystem.read(row).Extra;
  // Without a page and a step the tile still shows its value, but offers no way to change it.
  const shown = (tab: Tab): Tab => ({ ...tab, page: undefined, onStep: undefined });
  // The tile shows the measured RhRead, while its page and steps change the humidity setting, so
  // the two numbers may differ.
  const damp: Tab = {
    name: 'Humidity',
    value: RhRead === undefined ? '--' : `${RhRead}%`,
    icon: <IconHumidity />,
    page: <PercentPage title="Humidity" setting={humidity} />,
    onStep: percentSteps(humidity),
    isNumber: true,
    waits: humidity.waits,
  };
  const fan: Tab = {
    name: 'Fan Speed',
    value: airflow.value === undefined ? '-' : `${airflow.value}%`,
    icon: <IconFanspeed />,
    page: <PercentPage title="Fan Speed" setting={airflow} />,
    onStep: percentSteps(airflow),
    isNumber: true,
    waits: airflow.waits,
  };
  const isExhaust = unit.mode.value === 'Exhaust';
  // A scene offers no humidity: the setpoint only in Auto, the fan only where the row allows it,
  // and the mode in any case.
  if (inScene) {
    return [...(unit.mode.value === 'Auto' ? [setpoint] : []), ...(canSetCoolerFan(row) ? [fan] : []), mode];
  }
  // While off, setpoint and humidity can be set in any mode, but the fan only in Exhaust.
  if (!power.value) return [setpoint, ...(isExhaust ? [fan] : []), damp, mode];
  switch (unit.mode.value) {
    case 'Auto':
      return [setpoint, damp, mode];
    case 'Cool':
    case 'Vent':
    case 'Exhaust':
      // Here the fan is what a person sets. The first tile only informs, with the setpoint or the
      // humidity, depending on DisplayTempReading.
      return [shown(DisplayTempReading ? setpoint : damp), fan, mode];
    default:
      return [shown(setpoint), shown(damp), mode];
  }
}

/** What can be set of the AC unit of this panel, in the order of the tiles. */
export function useACUnitTabs(unit: ACUnit): readonly Tab[] {
  const { row } = usePanel();
  const tabs = useUnitTabs(unit);
  // Runs for other units too, because it calls a hook and hooks can't depend on a condition. Its
  // result is then dropped.
  const evaporative = useEvaporativeTabs(unit, tabs);
  if (unit.isEvaporative) return evaporative;
  const { setpoint, fanSpeed, mode } = tabs;
  // A single speed leaves nothing to choose, so it gets no tile.
  const hasSpeeds = unit.fanSpeed.choices.length > 1;
  const fan = hasSpeeds ? [fanSpeed] : [];
  return isOnlyFan(row) ? fan : [setpoint, ...fan, mode];
}
