import { useRef } from 'react';

import { loadCompRow } from '../data';
import { type Row, zone } from '../protocol';
import { useOpenComponent } from '../state/navigation';
import { isBypass } from './zone';

/** The zone at this index, or the next one that people may change. */
async function zoneFrom(uid: string, idx: number): Promise<Row | undefined> {
  const found = await loadCompRow([uid, zone.group, idx]);
  return found && isBypass(found) ? zoneFrom(uid, idx + 1) : found;
}

/** Opens a zone's panel, unless there is no such zone. */
export function useOpenZone(): (uid: string, idx: number) => void {
  const openComponent = useOpenComponent();
  const isOpening = useRef(false);

  const open = async (uid: string, idx: number) => {
    if (isOpening.current) return;
    isOpening.current = true;
    const found = await zoneFrom(uid, idx);
    isOpening.current = false;
    if (found) openComponent(found);
  };
  return (uid, idx) => void open(uid, idx);
}
