import { useRows } from '../data';
import { acSystem, type Row, vrfUnit } from '../protocol';
import { VirtualVRFCpuTyp } from '../protocol/words/acNames';

/** A virtual VRF system goes by the name of its first unit. Undefined for all other components. */
export function useVirtualVrfName(row: Row): string | undefined {
  const { uid, sub, cpuType } = acSystem.read(row);
  const isVirtual = sub === acSystem.group && cpuType === VirtualVRFCpuTyp;
  const { rows: [unit] = [] } = useRows(['GetCompKV', isVirtual ? uid : undefined, vrfUnit.group, '0']);
  return isVirtual ? vrfUnit.read(unit).name : undefined;
}
