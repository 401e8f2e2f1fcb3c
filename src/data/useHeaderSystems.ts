import { useState } from 'react';

import type { Row } from '../native';
import { acSystem } from '../protocol';
import { refreshTogether } from './components';
import { life } from './constants';
import { load } from './library';
import { useIntervalWhileShown } from './useWhileShown';

const isSame = (a: Row, b: Row) => a[0] === b[0] && a[2] === b[2];
const noSystem: Row = ['000000000', '', ''];

function refreshSystem(row: Row) {
  const uid = row[0] ?? '';
  const isAircon = row[acSystem.at.Type] === 'Aircon';
  const requests = isAircon ? ['AirconSys', 'AirconZone'] : ['DevicesSys', 'AirconSys'];
  if (isAircon && row[acSystem.at.hasVrf] !== '') requests.push('VrfSys');
  for (const request of requests) void refreshTogether([request, uid, '0']);
}

/** The systems of a site for the home's header, read while its screen is in front, and which of them is shown. */
export function useHeaderSystems(siteid: string) {
  const [{ rows, selected }, setHeld] = useState({ rows: [] as readonly Row[], selected: noSystem });
  const [divisor, setDivisor] = useState(7);
  const index = rows.findIndex((row) => isSame(row, selected));

  const reloadHeaderSystems = async () => {
    if (!siteid) return;
    const shown = rows[index];
    const read = await load(['HeaderSystems', siteid]);
    if (read) {
      // The shown system stays, wherever it stands now; when it has gone, the first takes its place.
      setHeld((held) => ({
        rows: read,
        selected: read.some((row) => isSame(row, held.selected)) ? held.selected : (read[0] ?? noSystem),
      }));
    }
    if (shown) refreshSystem(shown);
  };
  useIntervalWhileShown(reloadHeaderSystems, life.updtMilliSecs / divisor, siteid);

  return {
    rows,
    /** -1 while there is none. */
    index,
    setIndex: (next: number) => setHeld((held) => ({ ...held, selected: held.rows[next] ?? held.selected })),
    reloadHeaderSystems,
    speedUpRefreshSpeed: () => setDivisor(7),
    slowDownRefreshSpeed: () => setDivisor(3),
  };
}
