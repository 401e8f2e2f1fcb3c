import { type ActionList, loadCompRow } from '../data';
import { type Call, globalScene, localScene, type Row } from '../protocol';
import { familyOfScene } from './families';
import { partsOf } from './parts';
import { differencesOf } from './sceneDifferences';

export const isSceneRunning = (row: Row): boolean => familyOfScene(row)?.lasts?.isRunning(row) ?? false;

/** What a scene runs is run one by one, and then what it sets itself. */
async function runsOf(scene: Row): Promise<Call[]> {
  const runsOthers = scene[1] === localScene.group || scene[1] === globalScene.group;
  const parts = runsOthers ? partsOf(scene) : [];
  const runs = await Promise.all(
    parts.map(async (part) =>
      runsOf(part[1] === localScene.group ? ((await loadCompRow(part.slice(0, 3))) ?? part) : part),
    ),
  );
  const own = familyOfScene(scene)?.run(scene);
  return [...runs.flat(), ...(own ? [own] : [])];
}

/**
 * Runs a scene, whatever its kind, or stops what goes on for a while: for `useActionCheckReload`, which waits for the
 * difference that it makes.
 */
export async function getActivateSceneActionMap(row: Row): Promise<ActionList> {
  const { lasts } = familyOfScene(row) ?? {};
  if (lasts?.isRunning(row)) return { Target: [row, lasts.startedField, '=', '0'], Actions: [lasts.stop(row)] };
  const [differences, Actions] = await Promise.all([differencesOf(row), runsOf(row)]);
  return { ...differences, Actions };
}
