import { useRef, useState } from 'react';

import { forgetMessage, tell } from '../control/infoMessage';
import { useBusy } from '../control/useBusy';
import { useDraft } from '../control/useDraft';
import { keyOf, type Row, solarDiverter } from '../protocol';
import { savedName } from './nameProblem';
import { sceneAt } from './readScene';
import { type DiverterValues, newDiverter, readDiverter, saveDiverter, saveDiverterValue } from './saveDiverter';
import { useKnownScenes } from './sceneStore';
import { sortScenes } from './sortScenes';
import { useSceneRemoval } from './useSceneRemoval';
import { useFreshScenes } from './useScenes';

/** All that a page holds while it edits a solar diverter. `args` is its row, or that of the power monitor for a new one. */
export function useDiverterEditor(siteid: string, args: Row) {
  const [uid = '', group] = args;
  const known = useKnownScenes(siteid);
  const isNew = group !== solarDiverter.group;
  const [place, setPlace] = useState(isNew ? undefined : args);
  const row = known && place && sceneAt(known, keyOf(place));
  const stored = row ? readDiverter(row) : newDiverter;
  const { draft, before, isChanged, change } = useDraft(stored);
  const [isSaving, during] = useBusy();
  const removal = useSceneRemoval(siteid, 'Diverter');
  const [refusals, setRefusals] = useState(0);
  const newest = useRef<Partial<DiverterValues>>({});
  const hasOwnValues = !row || draft.values !== stored.values;
  useFreshScenes(siteid);

  return {
    row,
    known,
    draft,
    isSaving,
    isGoing: removal.isGoing,
    isChanged,
    /** What it can run: the hub has one place for each kind. */
    offered: known ? sortScenes(known.scenes).favourites.filter((each) => each[0] === uid) : [],
    change,
    toggleLoad(load: Row): void {
      const key = keyOf(load);
      forgetMessage(); // it may have asked for this
      change(({ loads }) => {
        const others = loads.filter((each) => !each.startsWith(`${uid}_${load[1]}_`));
        return { loads: loads.includes(key) ? others : [...others, key] };
      });
    },
    /** Changes when a value was refused: what the hub has is shown again. */
    refusals,
    /** A stored diverter gets it at once; one that is being made, with the rest. */
    async setValue(name: keyof DiverterValues, value: number): Promise<void> {
      if (hasOwnValues) return change({ values: { ...draft.values, [name]: value } });
      newest.current[name] = value;
      const isWanted = () => newest.current[name] === value;
      if (await saveDiverterValue(siteid, row, name, value, isWanted)) return;
      tell('warning|The hub did not take the value.');
      setRefusals((count) => count + 1);
    },
    /** Resolves to whether it's stored. */
    async save(): Promise<boolean> {
      const isEmpty = draft.loads.length === 0 && 'warning|Please choose what it shall run';
      const { name, problem = isEmpty || undefined } = savedName(draft.name, row);
      if (problem) {
        tell(problem);
        return false;
      }
      if (isNew) change(draft); // the place that it gets may still have what another one had
      const saved = await during(
        saveDiverter(siteid, uid, row, { before: isNew ? undefined : before, draft: { ...draft, name } }),
      );
      if (saved.row) setPlace(saved.row);
      if (saved.problem) tell(saved.problem);
      return !saved.problem;
    },
    /** Asks first. Resolves to whether it's gone. */
    remove: () => removal.remove(row),
  };
}
