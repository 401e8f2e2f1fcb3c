import { acSystem, type RefreshName, type Row } from '../protocol';
import { refreshTogether } from './components';
import { life } from './constants';
import { load } from './library';
import { sameRows, usePolled } from './usePolled';
import { useIntervalWhileShown } from './useWhileShown';

const isSame = (a: Row, b: Row) => a[0] === b[0] && a[2] === b[2];
const noSystem: Row = ['000000000', '', ''];

function refreshSystem(row: Row) {
  const uid = row[0] ?? '';
  const isAircon = row[acSystem.at.Type] === 'Aircon';
  const requests: RefreshName[] = isAircon ? ['AirconSys', 'AirconZone'] : ['DevicesSys', 'AirconSys'];
  if (isAircon && row[acSystem.at.hasVrf] !== '') requests.push('VrfSys');
  for (const request of requests) void refreshTogether([request, uid, '0']);
}

/** The systems of a site for the home's header, read while its screen is in front, and which of them is shown. */
export function useHeaderSystems(siteid: string) {
  const [{ rows, selected }, setHeld] = usePolled({ rows: [] as readonly Row[], selected: noSystem });
  const index = rows.findIndex((row) => isSame(row, selected));

  const reloadHeaderSystems = async () => {
    if (!siteid) return;
    const shown = rows[index];
    const read = await load(['HeaderSystems', siteid]);
    if (read) {
      // The shown system stays, wherever it stands now; when it has gone, the first takes its place.
      setHeld((held) => {
        const selected = read.find((row) => isSame(row, held.selected)) ?? read[0] ?? noSystem;
        return sameRows(held.rows, read) && isSame(selected, held.selected) ? held : { rows: read, selected };
      });
    }
    if (shown) refreshSystem(shown);
  };
  // The first rows are awaited; later ones only bring news.
  useIntervalWhileShown(reloadHeaderSystems, life.updtMilliSecs / (rows.length === 0 ? 7 : 3), siteid);

  return {
    rows,
    /** -1 while there is none. */
    index,
    setIndex: (next: number) => setHeld((held) => ({ ...held, selected: held.rows[next] ?? held.selected })),
    reloadHeaderSystems,
  };
}
