import { useControl, useRows } from '../data';
import { powerChannel, powerMonitor, type Row } from '../protocol';
import { usePlaceOf } from '../state/site';

/** The monitor of a hub, and all circuits that it measures. Only its own row tells what energy costs. */
export function usePowerMonitor(uid = ''): { monitor: Row; channels: readonly Row[] } {
  const { row: monitor } = useControl([uid, powerMonitor.group, '0']);
  const place = usePlaceOf([uid]);
  const { rows: known = [] } = useRows(['CategoryDevices', place, 'power']);
  return { monitor, channels: known.filter((row) => row[0] === uid && row[1] === powerChannel.group) };
}
