import { device, type Query, type Refresh, type Row, zone } from '../protocol';
import { refreshTogether } from './askTogether';
import { isComplete, keepRows } from './components';
import { load } from './load';
import { refreshCompGroup } from './refreshCompGroup';

/**
 * What is known of one component. Its hub is asked for it as well, by a request of its own, or, when it's incomplete, by its
 * group; nobody waits for that, because the hub may be silent.
 */
async function readAndRefresh(query: Query, request: (row: Row) => Refresh | undefined): Promise<Row> {
  const askedAt = performance.now();
  const rows = await load(query);
  const [row = []] = keepRows(rows?.slice(0, 1) ?? [], askedAt);
  const own = request(row);
  if (own) void refreshTogether(own);
  else if (!isComplete(row)) void refreshCompGroup(row, undefined, refreshTogether);
  return row;
}

/** The component that stands for a group number; an empty row when there is none. */
export async function getCompBaseByGrNo(uid: string, sub: string, groupNo: string): Promise<Row> {
  if (!uid || !sub || !groupNo) return [];
  const request = ([, , idx]: Row): Refresh | undefined =>
    sub === device.group && idx ? ['DeviceX', uid, idx] : undefined;
  return readAndRefresh(['GetGrCompKV', uid, sub, groupNo], request);
}

/** A component by its index; an empty row when there is none. */
export async function getCompBaseByIdx(uid: string, sub: string, idx: string): Promise<Row> {
  const request = (row: Row): Refresh | undefined =>
    sub === zone.group && row.length > 0 ? ['AirconZone', uid, idx] : undefined;
  return readAndRefresh(['GetCompKV', uid, sub, idx], request);
}
