import { useState } from 'react';

import { acSystem, keyOf, type Refresh, type RefreshName, type Row } from '../protocol';
import { askTogether } from './askTogether';
import { life } from './constants';
import { useRows } from './useRows';
import { useIntervalWhileShown } from './useWhileShown';

/** A hub has a row for each of its systems. */
const isSame = (a: Row, b: Row) => keyOf(a) === keyOf(b);

function requestsFor(row: Row): Refresh[] {
  const uid = row[0] ?? '';
  const isAircon = row[acSystem.at.Type] === 'Aircon';
  const requests: RefreshName[] = isAircon ? ['AirconSys', 'AirconZone'] : ['DevicesSys', 'AirconSys'];
  if (isAircon && row[acSystem.at.hasVrf] !== '') requests.push('VrfSys');
  return requests.map((request) => [request, uid, '0']);
}

/** The systems of a site for the home's header, read while its screen is in front, and which of them is shown. */
export function useHeaderSystems(siteid: string) {
  const [selected, select] = useState<Row>();
  // The first rows are awaited; later ones only bring news.
  const period = life.updtMilliSecs / (selected ? 3 : 7);
  const { rows = [], read } = useRows(siteid ? ['HeaderSystems', siteid] : []);
  const index = rows.findIndex((row) => selected && isSame(row, selected));
  const [first] = rows;
  // The shown system stays, wherever it stands now; when it has gone, the first takes its place.
  if (index < 0 && first) select(first);

  const shown = rows[index];
  const renew = async () => {
    if (shown) await askTogether(requestsFor(shown));
    await read();
  };
  useIntervalWhileShown(renew, period, shown && keyOf(shown));

  return {
    rows,
    /** -1 while there is none. */
    index,
    setIndex: (next: number) => select(rows[next] ?? selected),
  };
}
