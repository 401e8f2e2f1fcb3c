import { useRef } from 'react';

import { loadCompRow } from '../data';
import { zone } from '../protocol';
import { useOpenComponent } from '../state/navigation';

/** Opens a zone's panel, unless there is no such zone. */
export function useOpenZone(): (uid: string, idx: number) => void {
  const openComponent = useOpenComponent();
  const isOpening = useRef(false);

  const open = async (uid: string, idx: number) => {
    if (isOpening.current) return;
    isOpening.current = true;
    const found = await loadCompRow([uid, zone.group, idx]);
    isOpening.current = false;
    if (found) openComponent(found);
  };
  return (uid, idx) => void open(uid, idx);
}
