import { useRef } from 'react';

import { refreshTogether, requestsFor, useEachRead, useRows, useShownRows, useWhileShown } from '../data';
import { device, type Row, wallSwitch } from '../protocol';
import { usePlaceOf } from '../state/site';

/** These tell what belongs together: each device its group, and switches the groups that they work on. */
const tellers: readonly string[] = [device.group, wallSwitch.group];

/** All components of its location, for one that is joined to others or served by them. Its hub is asked for them once. */
export function useHouse(row: Row): readonly Row[] {
  const place = usePlaceOf(row);
  const { rows = [], read } = useRows(['CategoryDevices', place, 'globaldevices']);
  const isReading = useRef(false);
  useEachRead(row, async () => {
    // The list brings the component itself, too: that must not ask for the next list.
    if (isReading.current) return;
    isReading.current = true;
    await read();
    isReading.current = false;
  });
  const requests = requestsFor(rows.filter(([uid, group = '']) => uid === row[0] && tellers.includes(group)));
  useWhileShown(() => {
    for (const request of requests) void refreshTogether(request);
  }, requests.join(' '));
  return useShownRows(rows);
}
