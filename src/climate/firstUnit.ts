/** A virtual VRF system stands for several fan-coil units. What it has no fields for is told by the first of them. */
import { type Control, useControl } from '../data';
import { acSystem, type Row, vrfUnit } from '../protocol';
import { VirtualVRFCpuTyp } from '../protocol/words/acNames';

/** Undefined for all other components. */
export function useFirstUnit(row: Row): Control | undefined {
  const { uid, sub, cpuType } = acSystem.read(row);
  const isVirtual = sub === acSystem.group && cpuType === VirtualVRFCpuTyp;
  const unit = useControl(isVirtual ? [uid, vrfUnit.group, '0', '3125'] : row, { polls: isVirtual });
  return isVirtual ? unit : undefined;
}

/** The system goes by its name. */
export function useVirtualVrfName(row: Row): string | undefined {
  const unit = useFirstUnit(row);
  return unit && (vrfUnit.read(unit.row).name || undefined);
}
