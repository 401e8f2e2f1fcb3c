import { acSystem, type Row } from '../protocol';
import { isCooler } from '../protocol/words/acNames';

const COOLER_ZONES = 13;

/** How many zones to ask for. An evaporative cooler's two rooms are its zones 11 and 12, whatever its hub counts. */
export function zoneCount(row: Row): number {
  const unit = acSystem.read(row);
  return Math.max(unit.NoOfZones ?? 0, isCooler(unit) ? COOLER_ZONES : 0);
}
