import { type ActionList, TAKEN } from '../data';
import type { Row } from '../protocol';
import { expectationOf } from '../protocol/outcome';
import { familyOfScene } from './families';
import { firstDifference } from './firstDifference';

export const isRunning = (row: Row): boolean => familyOfScene(row)?.isRunning?.(row) ?? false;

/**
 * Runs a scene, whatever its kind, or stops what goes on for a while: for `useActionCheckReload`, which waits for the
 * difference that it makes.
 */
export async function getActivateSceneActionMapFn(row: Row): Promise<ActionList> {
  const family = familyOfScene(row);
  if (isRunning(row) && family?.stop) {
    const stop = family.stop(row);
    const { field, operator, value } = expectationOf(stop) ?? TAKEN;
    return { Target: [row, field, operator, value], Actions: [stop] };
  }
  return family ? { Target: await firstDifference(row), Actions: [family.run(row)] } : {};
}
