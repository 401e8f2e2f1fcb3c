/** AC systems, their zones and units. */
import { isACUnitOn, toggleACUnit } from '../../climate/acUnit';
import { isSplitUnitOn, splitTemperature, toggleSplitUnit } from '../../climate/splitUnit';
import { isVrfUnitHealthy, isVrfUnitOn, toggleVrfUnit } from '../../climate/vrfUnit';
import { isWendexOn, toggleWendex } from '../../climate/wendex';
import { hasClimate, isBypass, isConstantActive, isZoneOpen, toggleZone, zoneTemperature } from '../../climate/zone';
import {
  IconAircon,
  IconConstantActive,
  IconConstantZone,
  IconWarning,
  IconWendex,
  IconZone,
  IconZoneAirWithRedDot,
} from '../../icons/life';
import type { Row } from '../../native';
import { acSystem, splitUnit, vrfUnit, zone } from '../../protocol';
import { listCell, NOT_CONFIGURED } from '../cell';
import { degrees, measured, percent } from './readings';

const NOT_SET = 'Not Set';

/** For scenes: nothing chosen yet in these fields. */
const unset = (row: Row, texts: Readonly<Record<number, string>>): Row => [
  ...row.map((text, index) => texts[index] ?? text),
  NOT_CONFIGURED,
];

export const CategoryCellACUnit = listCell({
  icon: (_, style) => <IconAircon style={style} />,
  name: (row, { isGrouped }) => (isGrouped ? 'System' : acSystem.read(row).name),
  aside(row, style) {
    const { returnAirTemp, hideActTemp } = acSystem.read(row);
    return hideActTemp ? undefined : measured(returnAirTemp, style);
  },
  reading: (row) => degrees(acSystem.read(row).setpoint),
  isOn: isACUnitOn,
  toggle: toggleACUnit,
  keepsIcon: true,
});

export const CategoryCellWendex = listCell({
  icon: (_, style) => <IconWendex style={style} />,
  name: () => 'Wendex',
  isOn: isWendexOn,
  toggle: toggleWendex,
  keepsIcon: true,
});

export const CategoryCellZone = listCell({
  icon: (row, style) =>
    zone.read(row).ZoneType === 'const' ? <IconConstantZone style={style} /> : <IconZone style={style} />,
  aside(row, style) {
    if (hasClimate(row)) return measured(zoneTemperature(row), style);
    return isConstantActive(row) && (zone.read(row).damperPosition ?? 0) > 0 && <IconConstantActive style={style} />;
  },
  reading(row) {
    const { Mode, setpoint, maxAir, damperFault, damperPosition } = zone.read(row);
    if (hasClimate(row) && Mode !== 'Open') return degrees(setpoint);
    if (!isBypass(row)) return percent(maxAir);
    return damperFault ? <IconWarning /> : percent(damperPosition);
  },
  isOn: isZoneOpen,
  toggle: toggleZone,
  hasSwitch: (row) => !isBypass(row),
  keepsIcon: true,
  opensSettings: isBypass,
  picked: (row) =>
    unset(row, { [zone.at.Mode]: NOT_SET, [zone.at.maxAir]: String(-(zone.read(row).maxAir ?? 0) || 0) }),
});

export const CategoryCellSplitUnit = listCell({
  icon: (_, style) => <IconAircon style={style} />,
  aside: (row, style) => measured(splitTemperature(row), style),
  reading: (row) => degrees(splitUnit.read(row).Setpoint),
  isOn: isSplitUnitOn,
  toggle: toggleSplitUnit,
  keepsIcon: true,
  picked: (row) => row,
});

export const CategoryCellVrfFCU = listCell({
  icon: (row, style) => <IconZoneAirWithRedDot style={style} devArgs={['', String(!isVrfUnitHealthy(row))]} />,
  aside: (row, style) => measured(vrfUnit.read(row).temperature, style),
  reading: (row) => degrees(vrfUnit.read(row).FCUSetpoint),
  isOn: isVrfUnitOn,
  toggle: toggleVrfUnit,
  keepsIcon: true,
  picked: (row) =>
    unset(row, {
      [vrfUnit.at.mode]: NOT_SET,
      [vrfUnit.at.fanSpeed]: NOT_SET,
      [vrfUnit.at.FCUSetpoint]: '0',
      [vrfUnit.at.sleepTimer]: NOT_SET,
    }),
});
