import { useState } from 'react';

import { acUnitOf, acUnitRefusal } from '../climate/systemLock';
import { tell } from '../control/infoMessage';
import { useBusy } from '../control/useBusy';
import { type ActionList, loadCompRow, useActionCheckReload } from '../data';
import { acFavourite, type Row } from '../protocol';
import { familyOfScene } from './families';
import { getActivateSceneActionMap, isSceneRunning } from './runScene';

/** Nothing, and people are told why, where it's about an AC system that is locked. */
async function actionsOf(row: Row): Promise<ActionList> {
  const refusal = row[1] === acFavourite.group && acUnitRefusal(await loadCompRow(acUnitOf(row)));
  if (!refusal) return getActivateSceneActionMap(row);
  tell(refusal);
  return {};
}

/**
 * Runs a scene, and only once at a time: who presses twice doesn't want its doors to open and shut again. What goes on for a
 * while stops with another press.
 */
export function useSceneRun(row: Row, options?: { polls?: boolean }) {
  const { loading, finished, actionCheckReload } = useActionCheckReload(row, options);
  const [isPressed, during] = useBusy();
  const isBusy = loading || isPressed;
  const isOn = isSceneRunning(row);
  const [wasOn, setWasOn] = useState(isOn);
  const run = async (onDone?: () => void) => {
    if (isBusy) return;
    setWasOn(isOn);
    actionCheckReload(await during(actionsOf(row)), onDone);
  };
  return {
    isBusy,
    isOn,
    hasRun: finished,
    /** What has come of the last press. */
    outcome: wasOn ? 'has stopped' : familyOfScene(row)?.lasts ? 'is running' : 'has run',
    run: (onDone?: () => void) => void run(onDone),
  };
}
