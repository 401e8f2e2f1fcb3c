import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { tell, tellUntil } from '../control/infoMessage';
import { useBusy } from '../control/useBusy';
import { refresh, useWhileShown } from '../data';
import type { Row } from '../protocol';
import { useApp } from '../state/app';
import { familyOfScene } from './families';
import { savedName } from './nameProblem';
import { problemOf } from './planScene';
import { type Attempt, farHubs, giveUp, saveFavourite, saveScene } from './saveScene';
import { useKnownScenes } from './sceneStore';
import { startingAir } from './startingAir';
import { useSceneDraft } from './useSceneDraft';
import { useSceneRemoval } from './useSceneRemoval';
import { useFreshScenes } from './useScenes';

interface Options {
  /** Only this favourite or program of a hub is changed, and not what else belongs to a scene of its name. */
  isAlone?: boolean;
}

/** All that a page holds while it edits a scene. `args` names the stored one; without it a new one begins. */
export function useSceneEditor(siteid: string, args: Row | undefined, { isAlone }: Options = {}) {
  const known = useKnownScenes(siteid);
  const [stored, setStored] = useState(args);
  const editor = useSceneDraft(stored, known, isAlone);
  const { before, draft, scene, forget } = editor;
  const attempt = useRef<Attempt>({});
  const [unreachable, setUnreachable] = useState<readonly string[]>();
  const [isSaving, during] = useBusy();
  const removal = useSceneRemoval(siteid, isAlone && args ? familyOfScene(args)?.freeName : undefined);
  useFreshScenes(siteid);
  // What is chosen begins as it is now.
  useWhileShown(() => void refresh(['AllLocal']), siteid);

  const far = useApp(() => (known ? farHubs(known.house).join() : ''));

  const isLeft = useRef(false);
  const giveBack = () => {
    const { claimed = [], awaited } = attempt.current;
    if (claimed.length > 0 || awaited) void giveUp(siteid, attempt.current, args);
  };
  const leave = useEffectEvent(() => {
    isLeft.current = true;
    giveBack();
  });
  useEffect(() => {
    isLeft.current = false;
    return () => leave();
  }, []);

  return {
    ...editor,
    known,
    /** Hubs that aren't on this network. */
    far: far === '' ? [] : far.split(','),
    /** Hubs that weren't reached when the scene was to be saved. */
    unreachable,
    isSaving,
    isGoing: removal.isGoing,
    /** Resolves to whether all of it is stored. What isn't is told. */
    async save(): Promise<boolean> {
      const { name, problem = problemOf(draft) } = savedName(draft.name, scene);
      if (problem) {
        tell(problem);
        return false;
      }
      const settings = scene && known && !isAlone ? startingAir(draft.settings, scene, known) : draft.settings;
      editor.change({ settings }); // the next attempt may begin where the favourite is gone
      const edited = { before, draft: { ...draft, name, settings } };
      const saving =
        isAlone && scene ? saveFavourite(siteid, edited, scene) : saveScene(siteid, edited, scene, attempt.current);
      const outcome = await during(saving);
      const { claimed, awaited, isMoving, wanted } = outcome;
      attempt.current = { claimed, awaited, isMoving };
      if (wanted) editor.change(wanted);
      if (isLeft.current) giveBack();
      setUnreachable(outcome.unreachable);
      if (outcome.scene) setStored(outcome.scene);
      const { problem: unsaved, late } = outcome;
      if (unsaved && late) void tellUntil(unsaved, late);
      else if (unsaved) tell(unsaved);
      else forget();
      return !unsaved;
    },
    /** Asks first. Resolves to whether it's gone. */
    remove: () => removal.remove(scene),
  };
}
