import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { tell } from '../control/infoMessage';
import { useBusy } from '../control/useBusy';
import { useWhileShown } from '../data';
import type { Row } from '../protocol';
import { familyOfScene } from './families';
import { savedName } from './nameProblem';
import type { SceneDraft } from './planScene';
import { giveUp, saveFavourite, saveScene } from './saveScene';
import { readScenes, useKnownScenes } from './sceneStore';
import { useSceneDraft } from './useSceneDraft';
import { useSceneRemoval } from './useSceneRemoval';

/** What keeps a scene from being saved. */
function problemOf({ settings, others }: SceneDraft): string | undefined {
  const all = Object.values(settings);
  if (all.length + others.length === 0) return 'warning|Please choose at least one device';
  if (all.some((each) => Object.keys(each).length === 0)) return 'warning|Please set what each device does';
  return undefined;
}

interface Options {
  /** Only this favourite or program of a hub is changed, and not what else belongs to a scene of its name. */
  isAlone?: boolean;
}

/** All that a page holds while it edits a scene. `args` names the stored one; without it a new one begins. */
export function useSceneEditor(siteid: string, args: Row | undefined, { isAlone }: Options = {}) {
  const known = useKnownScenes(siteid);
  const [stored, setStored] = useState(args);
  const editor = useSceneDraft(stored, known);
  const { draft, scene, forget } = editor;
  const claimed = useRef<readonly string[]>([]);
  const [unreachable, setUnreachable] = useState<readonly string[]>();
  const [isSaving, during] = useBusy();
  const removal = useSceneRemoval(siteid, isAlone && args ? familyOfScene(args)?.freeName : undefined);
  useWhileShown(() => void readScenes(siteid), siteid);

  const isLeft = useRef(false);
  const giveBack = () => {
    if (claimed.current.length > 0) void giveUp(siteid, claimed.current, args);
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
      const wanted = { ...draft, name };
      const saving =
        isAlone && scene ? saveFavourite(siteid, wanted, scene) : saveScene(siteid, wanted, scene, claimed.current);
      const outcome = await during(saving);
      claimed.current = outcome.claimed ?? [];
      if (isLeft.current) giveBack();
      setUnreachable(outcome.unreachable);
      if (outcome.scene) setStored(outcome.scene);
      if (outcome.problem) tell(outcome.problem);
      else forget();
      return !outcome.problem;
    },
    /** Asks first. Resolves to whether it's gone. */
    remove: () => removal.remove(scene),
  };
}
