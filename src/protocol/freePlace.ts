import { splitUnit, wallSwitch } from './families';
import type { Row } from './family';
import { familyOf } from './familyOf';

/** Hubs may keep the row of a free place: it has no type, or says that nothing is there. */
export function isFree(row: Row): boolean {
  const family = familyOf(row);
  if (family === wallSwitch) return !wallSwitch.read(row).Att;
  return family === splitUnit ? !splitUnit.read(row).present : !row[6];
}
