/** Scenes and recipes of the cloud account. */
import { globalScene, type Row, recipe } from '../../protocol';
import { texts } from '../../protocol/codecs';
import { isObject, parseJson, readNumber } from '../../values/parse';
import { CLOUD, type Home, type Service } from '../home';
import { startAlone } from './runs';

const sceneAt = (home: Home, slot = '') => home.rows.find(CLOUD, globalScene.group, slot);

/**
 * One above the highest index in use: 0, 1 and 4 give 5, so gaps are not filled. Without rows, -1
 * + 1 gives 0.
 */
const nextIndex = (rows: readonly Row[]) => String(Math.max(-1, ...rows.map((row) => Number(row[2]))) + 1);

/** [name, { hub: { member key: value } }] */
function readRecord(record: string): { name: string; members: string[] } | undefined {
  // Text that isn't a JSON array gives undefined, which adding and updating turn into 'ERR'.
  const parsed = parseJson(record);
  if (!Array.isArray(parsed)) return undefined;
  const [name, hubs] = parsed as readonly unknown[];
  // The names of the hubs are dropped and the members of all hubs end up in one list. Hubs that
  // aren't objects add nothing.
  const members = isObject(hubs)
    ? Object.values(hubs).flatMap((hub) => (isObject(hub) ? Object.entries(hub) : []))
    : [];
  // The record ["Night",{"h1":{"k":[0,["0"]]}}] gives the name Night and the member k|||[0,["0"]],
  // the form that settingsOf in runs takes apart.
  return { name: String(name ?? ''), members: members.map(([key, value]) => `${key}|||${JSON.stringify(value)}`) };
}

/**
 * Members fill the row from here to its end, in any number, so cutting here removes all of them.
 */
const FIRST_MEMBER = globalScene.at.member1;

export function addScene(home: Home, record: string): Row | undefined {
  const scene = readRecord(record);
  if (!scene) return undefined;
  const idx = nextIndex(home.rows.list(globalScene.group));
  // A new scene starts with its schedule off and empty, and its members are appended to the head
  // that is written here.
  const row = globalScene.write(
    { Type: globalScene.types[0], name: scene.name, schedule: { enabled: false, times: {}, days: 0 } },
    [CLOUD, globalScene.group, idx, '0', '12'],
  );
  return home.rows.add([...row.slice(0, FIRST_MEMBER), ...scene.members]);
}

function updateScene(home: Home, slot: string, record: string) {
  const [row, scene] = [sceneAt(home, slot), readRecord(record)];
  if (!row || !scene) return 'ERR';
  // The head keeps its slot and schedule, and the old members are replaced as a whole, so a
  // shorter list leaves none behind. The name is part of the head and has to be patched
  // separately.
  home.rows.patch(home.rows.add([...row.slice(0, FIRST_MEMBER), ...scene.members]), { name: scene.name });
}

function renameScene(home: Home, slot: string, record: string) {
  const row = sceneAt(home, slot);
  if (!row) return 'ERR';
  // The name may come as a whole record or just in quotes. In the second case the first and last
  // characters are cut, and "Night" in quotes gives Night.
  home.rows.patch(row, { name: readRecord(record)?.name ?? record.slice(1, -1) });
}

function removeRow(home: Home, row: Row | undefined) {
  if (!row) return 'ERR';
  home.rows.remove(row);
}

/**
 * Builds a service that rewrites the schedule of one scene. The change gets the current schedule,
 * so that it can spread it and keep what it doesn't set.
 */
const changeSchedule =
  (change: (schedule: ReturnType<typeof globalScene.read>['schedule'], args: readonly string[]) => string): Service =>
  (home, _uid, slot, _operation, args) => {
    const row = sceneAt(home, slot);
    if (!row) return 'ERR';
    home.rows.patch(row, { schedule: change(globalScene.read(row).schedule, texts.read(args)) });
  };

/**
 * The schedule's own codec, so that a changed schedule is stored in the same form in which the row
 * is read.
 */
const scheduleText = globalScene.fields.schedule[1];

/** hour × 100 + minute */
const readClock = (text?: string) => {
  // 730 gives 7:30. Without a readable number 3163 is used, whose hour 31 fails the check below,
  // so a missing time becomes undefined and not midnight.
  const number = readNumber(text) ?? 3163;
  const time = { hour: Math.floor(number / 100), minute: number % 100 };
  return time.hour < 24 ? time : undefined;
};

const recipeAt = (home: Home, index = '') => home.rows.find(CLOUD, 'recipe', index);

/**
 * Each answers undefined when done and 'ERR' when there is no recipe at the index.
 */
const recipeOperations: Readonly<Record<string, (home: Home, index: string, record: Row) => string | undefined>> = {
  Add(home, _, record) {
    const index = nextIndex(home.rows.list('recipe', CLOUD));
    // The id comes from the clock and not from the index, because an index can be given again
    // after its recipe is deleted.
    home.rows.add(recipe.write({ id: `r${home.clock.now()}`, index, Type: 'Recipe' }, record));
    return undefined;
  },
  Updt(home, index, record) {
    const row = recipeAt(home, index);
    if (!row) return 'ERR';
    // The id is kept: followRecipes remembers by id whether a recipe was met, and a new one would
    // make it forget that.
    home.rows.add(recipe.write({ id: recipe.read(row).id, index, Type: 'Recipe' }, record));
    return undefined;
  },
  // Without a value the recipe is disabled.
  En(home, index, [on = '0']) {
    const row = recipeAt(home, index);
    if (!row) return 'ERR';
    home.rows.patch(row, { enabled: on });
    return undefined;
  },
  Del: (home, index) => removeRow(home, recipeAt(home, index)),
};

export const sceneServices: Readonly<Record<string, Service>> = {
  manageScene(home, _cloud, slot = '', operation, record = '') {
    // addScene returns the row, but a service answers with nothing when it succeeds, hence the
    // turn.
    if (operation === 'Add') return addScene(home, record) ? undefined : 'ERR';
    if (operation === 'Updt') return updateScene(home, slot, record);
    if (operation === 'Rename') return renameScene(home, slot, record);
    const scene = sceneAt(home, slot);
    // Running a scene that doesn't exist falls through to the last line and answers 'ERR'.
    if (operation === 'Run' && scene) return startAlone(home, scene);
    return operation === 'Del' ? removeRow(home, scene) : 'ERR';
  },
  toggleGlobalSceneSchedule: changeSchedule((schedule, [on]) =>
    scheduleText.write({ ...schedule, enabled: on === '1' }),
  ),
  setGlobalSceneScheduleTimeSettings: changeSchedule((schedule, [start, stop, days]) =>
    scheduleText.write({
      ...schedule,
      times: { start: readClock(start), stop: readClock(stop) },
      days: readNumber(days) ?? 0,
    }),
  ),

  manageRecipe: (home, _cloud, index = '', operation = '', record) =>
    recipeOperations[operation] ? recipeOperations[operation](home, index, texts.read(record)) : 'ERR',

  // The recipes module is loaded at the first call, so this one doesn't import it up front.
  exeAxNotif: async (home, action = '') => (await import('./recipes')).runAsked(home, action),
};
