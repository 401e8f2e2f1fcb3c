import type { ActionList } from '../data';
import type { Row } from '../protocol';
import { familyOfScene } from './families';
import { firstDifference } from './firstDifference';

/** Runs a scene, whatever its kind: for `useActionCheckReload`, which waits for the difference that it makes. */
export async function getActivateSceneActionMapFn(row: Row): Promise<ActionList> {
  const family = familyOfScene(row);
  return family ? { Target: await firstDifference(row), Actions: [family.run(row)] } : {};
}
