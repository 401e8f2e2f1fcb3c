import { splitUnit, vrfUnit, wallSwitch } from './families';
import type { Row } from './family';
import { familyOf } from './familyOf';

/** The first fan-coil unit is what the AC system's own row stands for. */
export const isFirstUnit = ([, group, idx]: Row): boolean => group === vrfUnit.group && idx === '0';

/** Hubs may keep the row of a free place: it has no type, or says that nothing is there. */
export function isFree(row: Row): boolean {
  const family = familyOf(row);
  if (family === wallSwitch) return !wallSwitch.read(row).Att;
  return family === splitUnit ? !splitUnit.read(row).present : !row[6];
}
