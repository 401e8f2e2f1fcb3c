import { useRef } from 'react';

import { useEachRead, useFreshRows, useShownRows } from '../data';
import type { Row } from '../protocol';
import { usePlaceOf } from '../state/site';

/** All components of its location, for one that is joined to others or served by them. */
export function useHouse(row: Row): readonly Row[] {
  const place = usePlaceOf(row);
  const { rows = [], read } = useFreshRows(['CategoryDevices', place, 'globaldevices']);
  const isReading = useRef(false);
  useEachRead(row, async () => {
    // The list brings the component itself, too: that must not ask for the next list.
    if (isReading.current) return;
    isReading.current = true;
    await read();
    isReading.current = false;
  });
  return useShownRows(rows);
}
