import { useEachRead, useLoadWhenShown } from '../data';
import type { Row } from '../protocol';
import { useApp } from '../state/app';

/** All components of the chosen location, for one that is joined to others or served by them. They are as fresh as itself. */
export function useHouse(row: Row): readonly Row[] {
  const siteid = useApp((app) => app.selectedsiteid);
  const query = ['CategoryDevices', siteid, 'globaldevices'] as const;
  const [rows, , loadComponents] = useLoadWhenShown(query);
  useEachRead(row, () => loadComponents(query));
  return rows;
}
