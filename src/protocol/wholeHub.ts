/** A hub's own row tells where it is; what it is called and set to stands in the row of its lighting system. */
import { deviceSystem, hub } from './families';
import type { Row } from './family';

const shared = ['RfCh', 'CpuDetected', 'cpuLinked', 'cpuId', 'hotspot', 'linkState', 'LiPwrOn'] as const;

export const isHub = (row: Row): boolean => row[1] === hub.group;

/** The rows of a hub and of its lighting system in one. `rows` has the second, if the hub has told it. */
export function wholeHub(row: Row, rows: readonly Row[]): Row {
  const system = rows.find(([uid, group]) => uid === row[0] && group === deviceSystem.group);
  if (!system?.[deviceSystem.at.RfCh]) return row;
  const whole = hub.write({ DeviceName: deviceSystem.read(system).name }, row);
  for (const name of shared) whole[hub.at[name]] = system[deviceSystem.at[name]] ?? '';
  return whole;
}
