/** Components and scenes that are pinned to the home screen of a site, or to a room. */
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { component, INSTALLER_SITE, keyOf, manageRoom, manageSite, type Row } from '../protocol';
import { reloadLists } from '../state/app';
import { navigation } from '../state/navigation';
import { reportFailure } from './failures';
import { send } from './library';
import { loadCompRow, useLoadComponents } from './loaders';

/** `togglePinToHome` runs `needLocation` instead while no location has been chosen. */
export function usePinDev(siteid: string, component: Row) {
  const [rows, , loadPinned] = useLoadComponents(['PinnedComps', siteid]);
  const [wanted, setWanted] = useState<{ pinned: boolean }>();
  const pinned = wanted?.pinned ?? rows.some((row) => keyOf(row) === keyOf(component));

  const toggle = async () => {
    const next = { pinned: !pinned };
    setWanted(next);
    const { pinDevice, unpinDevice } = manageSite;
    const reply = await send((pinned ? unpinDevice : pinDevice)(siteid, component));
    await loadPinned(['PinnedComps', siteid]);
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

/** A place is a site id (two digits) or a room id (four); anything else is none. */
const managerOf = (place: string) => ({ 2: manageSite, 4: manageRoom })[place.length];

/** The scenes pinned to a site, and the place where one scene is pinned. */
export function usePinScene(siteid: string, scene: Row) {
  const [rows, , loadPinned] = useLoadComponents(['PinnedScenes', siteid]);
  const [place, setPlace] = useState('');
  const newest = useRef<Row>(scene);

  const readPlace = async () => {
    newest.current = scene;
    const row = await loadCompRow(scene.slice(0, 4));
    if (row && newest.current === scene) setPlace(component.read(row).roomId);
  };
  const readAgain = useEffectEvent(readPlace);
  // biome-ignore lint/correctness/useExhaustiveDependencies: other pins may mean another place
  useEffect(() => void readAgain(), [rows, keyOf(scene)]);

  const move = async (next: string) => {
    setPlace(next);
    const unpin = managerOf(place)?.unpinScene(place, scene);
    const pin = managerOf(next)?.pinScene(next, scene);
    // One after the other: the scene's row keeps the place that was set last.
    const replies = [unpin && (await send(unpin)), pin && (await send(pin))];
    await loadPinned(['PinnedScenes', siteid]);
    reloadLists();
    if (!replies.includes('ERR')) return;
    await readPlace();
    reportFailure(scene);
  };
  const setScenePin = (next: string): void => {
    if (siteid === INSTALLER_SITE && navigation.isReady()) {
      navigation.navigate('LifeSite', { entrypage: 'Create Location', neednondefaultsite: true });
    }
    if (next !== place) void move(next);
  };
  return [rows, place, setScenePin] as const;
}
