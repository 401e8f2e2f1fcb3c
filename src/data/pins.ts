/** Components and scenes that are pinned to the home screen of a site, or to a room. */
import { useEffect, useState } from 'react';

import type { Call, Row } from '../native';
import { keyOf } from '../protocol';
import { navigation } from '../state/navigation';
import { send } from './library';
import { loadCompRow, useLoadComponents } from './loaders';

const NO_LOCATION = '90';

/** `togglePinToHome` runs `needLocation` instead while no location has been chosen. */
export function usePinDev(siteid: string, component: Row) {
  const [rows, , loadPinned] = useLoadComponents(['PinnedComps', siteid]);
  const [wanted, setWanted] = useState<boolean>();
  const pinned = wanted ?? rows.some((row) => keyOf(row) === keyOf(component));

  const togglePinToHome = async (needLocation?: () => void) => {
    if (siteid === NO_LOCATION) return needLocation?.();
    const [uid = '', sub = '', idx = ''] = component;
    setWanted(!pinned);
    await send(['manageSite', 'X', 'Modify', pinned ? 'RemovePinDev' : 'AddPinDev', siteid, uid, sub, idx]);
    await loadPinned(['PinnedComps', siteid]);
    setWanted(undefined);
  };
  return [pinned, togglePinToHome] as const;
}

/** A place is a site id (two digits) or a room id (four); anything else is none. */
function pinCommand(operation: 'AddPinScene' | 'RemovePinScene', place: string, scene: Row): Call | undefined {
  const command = { 2: 'manageSite', 4: 'manageRoom' }[place.length];
  return command === undefined ? undefined : [command, 'X', 'Modify', operation, place, ...scene.slice(0, 3)];
}

/** The scenes pinned to a site, and the place where one scene is pinned. */
export function usePinScene(siteid: string, scene: Row) {
  const [rows, , loadPinned] = useLoadComponents(['PinnedScenes', siteid]);
  const [place, setPlace] = useState('');

  // biome-ignore lint/correctness/useExhaustiveDependencies: other pins may mean another place
  useEffect(() => {
    let current = true;
    void loadCompRow(scene.slice(0, 4)).then((row) => {
      if (current && row) setPlace(row[5] ?? '');
    });
    return () => {
      current = false;
    };
  }, [rows, keyOf(scene)]);

  const setScenePin = async (next: string) => {
    if (siteid === NO_LOCATION && navigation.isReady()) {
      navigation.navigate('LifeSite', { entrypage: 'Create Location', neednondefaultsite: true });
    }
    if (next === place) return;
    setPlace(next);
    // One after the other: the scene's row keeps the place that was set last.
    for (const command of [pinCommand('RemovePinScene', place, scene), pinCommand('AddPinScene', next, scene)]) {
      if (command) await send(command);
    }
    await loadPinned(['PinnedScenes', siteid]);
  };
  return [rows, place, setScenePin] as const;
}
