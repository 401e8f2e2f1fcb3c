import { tell } from '../control/infoMessage';
import { agreesToDelete } from '../control/questions';
import { useBusy } from '../control/useBusy';
import { component, type Row } from '../protocol';
import { deleteScene } from './saveScene';

/** Deletes scenes, or what else people call it, for who agrees. */
export function useSceneRemoval(siteid: string, what = 'Scene') {
  const [isGoing, during] = useBusy();
  return {
    isGoing,
    /** Resolves to whether it's gone. */
    async remove(scene: Row | undefined): Promise<boolean> {
      if (!scene || isGoing || !(await agreesToDelete(what, component.read(scene).name))) return false;
      const problem = await during(deleteScene(siteid, scene));
      if (problem) tell(problem);
      return !problem;
    },
  };
}
