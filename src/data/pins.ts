/** Components that are pinned to the home screen of a site. */

import { useState } from 'react';
import { INSTALLER_SITE, keyOf, manageSite, type Row } from '../protocol';
import { reloadLists } from '../state/events';

import { reportFailure } from './failures';
import { send } from './library';
import { useRows } from './useRows';

/** `togglePinToHome` runs `needLocation` instead while no location has been chosen. */
export function usePinDev(siteid: string, component: Row) {
  const { rows = [], read } = useRows(['PinnedComps', siteid]);
  const [wanted, setWanted] = useState<{ pinned: boolean }>();
  const pinned = wanted?.pinned ?? rows.some((row) => keyOf(row) === keyOf(component));

  const toggle = async () => {
    const next = { pinned: !pinned };
    setWanted(next);
    const { pinDevice, unpinDevice } = manageSite;
    const reply = await send((pinned ? unpinDevice : pinDevice)(siteid, component));
    await read();
    reloadLists();
    setWanted((newest) => (newest === next ? undefined : newest));
    if (reply === 'ERR') reportFailure(component);
  };
  const togglePinToHome = (needLocation?: () => void): void => {
    if (siteid === INSTALLER_SITE) needLocation?.();
    else void toggle();
  };
  return [pinned, togglePinToHome] as const;
}
