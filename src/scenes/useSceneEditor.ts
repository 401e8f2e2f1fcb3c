import { useState } from 'react';

import { tell } from '../control/infoMessage';
import { agrees } from '../control/questions';
import { useWhileShown } from '../data';
import { component, type Row } from '../protocol';
import { nameProblem } from './nameProblem';
import type { SceneDraft } from './planScene';
import { deleteScene, saveScene } from './saveScene';
import { readScenes, useKnownScenes } from './sceneStore';
import { useSceneDraft } from './useSceneDraft';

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
  const [busy, setBusy] = useState<'saving' | 'deleting'>();
  useWhileShown(() => void readScenes(siteid), siteid);

  return {
    ...editor,
    known,
    unreachable,
    busy,
    /** Resolves to whether all of it is stored. What isn't is told. */
    async save(): Promise<boolean> {
      const problem = problemOf(draft);
      if (problem) {
        tell(problem);
        return false;
      }
      setBusy('saving');
      const outcome = await saveScene(siteid, { ...draft, name: draft.name.trim() }, scene, claimed);
      setBusy(undefined);
      setClaimed(outcome.claimed);
      setUnreachable(outcome.unreachable);
      if (outcome.scene) setStored(outcome.scene);
      if (outcome.problem) tell(outcome.problem);
      else forget();
      return !outcome.problem;
    },
    /** Asks first. Resolves to whether it's gone. */
    async remove(): Promise<boolean> {
      if (!scene || !(await agrees('Delete Scene', `Are you sure to delete "${component.read(scene).name}"?`)))
        return false;
      setBusy('deleting');
      const problem = await deleteScene(siteid, scene);
      setBusy(undefined);
      if (problem) tell(problem);
      return !problem;
    },
  };
}
