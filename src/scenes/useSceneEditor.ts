import { useState } from 'react';

import { tell } from '../control/infoMessage';
import { useBusy } from '../control/useBusy';
import { useWhileShown } from '../data';
import type { Row } from '../protocol';
import { nameProblem } from './nameProblem';
import type { SceneDraft } from './planScene';
import { saveScene } from './saveScene';
import { readScenes, useKnownScenes } from './sceneStore';
import { useSceneDraft } from './useSceneDraft';
import { useSceneRemoval } from './useSceneRemoval';

/** What keeps a scene from being saved. */
function problemOf({ name, settings, others }: SceneDraft): string | undefined {
  const all = Object.values(settings);
  if (all.length + others.length === 0) return 'warning|Please choose at least one device';
  if (all.some((each) => Object.keys(each).length === 0)) return 'warning|Please set what each device does';
  return nameProblem(name.trim());
}

/** All that a page holds while it edits a scene. `args` names the stored one; without it a new one begins. */
export function useSceneEditor(siteid: string, args: Row | undefined) {
  const known = useKnownScenes(siteid);
  const [stored, setStored] = useState(args);
  const editor = useSceneDraft(stored, known);
  const { draft, scene, forget } = editor;
  const [claimed, setClaimed] = useState<readonly string[]>();
  const [unreachable, setUnreachable] = useState<readonly string[]>();
  const [isSaving, during] = useBusy();
  const removal = useSceneRemoval(siteid);
  useWhileShown(() => void readScenes(siteid), siteid);

  return {
    ...editor,
    known,
    unreachable,
    isSaving,
    isGoing: removal.isGoing,
    /** Resolves to whether all of it is stored. What isn't is told. */
    async save(): Promise<boolean> {
      const problem = problemOf(draft);
      if (problem) {
        tell(problem);
        return false;
      }
      const outcome = await during(saveScene(siteid, { ...draft, name: draft.name.trim() }, scene, claimed));
      setClaimed(outcome.claimed);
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
