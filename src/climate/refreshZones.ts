import { refresh } from '../data';
import type { Row } from '../protocol';
import { zoneCount } from '../protocol/memberQueries';

/** Has the hub of an AC system tell anew how its zones are. */
export const refreshZones = (row: Row): Promise<void> =>
  refresh(['AirconZones', row[0] ?? '', ...Array.from({ length: zoneCount(row) }, (_, idx) => String(idx))]);
