import { useRows } from '../data';
import { powerChannel, powerMonitor, type Row } from '../protocol';
import { useSiteOf } from '../state/site';

/** The monitor of a hub, and all circuits that it measures. */
export function usePowerMonitor(uid = ''): { monitor?: Row; channels: readonly Row[] } {
  const siteid = useSiteOf([uid]);
  const { rows: known = [] } = useRows(['CategoryDevices', siteid, 'power']);
  const own = known.filter((row) => row[0] === uid);
  return {
    monitor: own.find((row) => row[1] === powerMonitor.group),
    channels: own.filter((row) => row[1] === powerChannel.group),
  };
}
