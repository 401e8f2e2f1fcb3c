import type { Message } from '../control/infoMessage';
import { saveAll } from '../data';
import { type Call, keyOf, type Row, solarDiverter } from '../protocol';
import type { SceneSchedule } from '../protocol/texts/sceneSchedule';
import { withChanges } from '../values/withChanges';
import { afterOthers } from './afterOthers';
import { familyOfScene } from './families';
import { needed } from './favourites/favourite';
import { partsOf } from './parts';
import { type Known, sceneAt } from './readScene';
import { refreshScenes } from './refreshScenes';
import { readScenes } from './sceneStore';
import { freeSlot, NEVER, rename, setParts, setSchedule } from './slots';

/** Kilowatts, and minutes. */
export interface DiverterValues {
  load: number;
  startMargin: number;
  stopMargin: number;
  startDelay: number;
  stopDelay: number;
}

interface DiverterDraft {
  name: string;
  /** Keys of the favourites and programs that it runs: one of each kind. */
  loads: readonly string[];
  schedule: SceneSchedule;
  values: DiverterValues;
}

interface Edited {
  /** The diverter to which the changes were made; undefined for a new one, which is whole. */
  before?: DiverterDraft;
  draft: DiverterDraft;
}

export const newDiverter: DiverterDraft = {
  name: '',
  loads: [],
  schedule: NEVER,
  values: { load: 1, startMargin: 1, stopMargin: 1, startDelay: 5, stopDelay: 5 },
};

export function readDiverter(row: Row): DiverterDraft {
  const { Name, LoadPower = 1, Margins, Delays } = solarDiverter.read(row);
  const [startMargin = 0, stopMargin = 0] = Margins;
  const [startDelay = 0, stopDelay = 0] = Delays;
  return {
    name: Name,
    loads: partsOf(row).map(keyOf),
    schedule: familyOfScene(row)?.schedule(row) ?? NEVER,
    values: { load: LoadPower, startMargin, stopMargin, startDelay, stopDelay },
  };
}

const commands = {
  load: 'setSolarDiverterLoadPower',
  startMargin: 'setSolarDiverterStartMargin',
  stopMargin: 'setSolarDiverterStopMargin',
  startDelay: 'setSolarDiverterStartDelay',
  stopDelay: 'setSolarDiverterStopDelay',
} as const;

const setValue = (row: Row, name: keyof DiverterValues, value: number): Call =>
  solarDiverter.command(commands[name], row, value);

/** What must be sent so that what has been changed of it is so in this slot, too. */
function diverterChanges(row: Row, { before, draft }: Edited, known: Known): Call[] {
  const { name, loads, schedule, values } = before ? withChanges(readDiverter(row), before, draft) : draft;
  const parts = loads.flatMap((key) => {
    const part = sceneAt(known, key);
    return part ? [part] : [];
  });
  const names = Object.keys(commands) as (keyof DiverterValues)[];
  return [
    ...rename(row, name),
    ...needed(row, ...names.map((each) => setValue(row, each, values[each]))),
    ...setParts(row, parts),
    ...setSchedule(row, schedule),
  ];
}

async function readAnew(siteid: string, slot: Row): Promise<[row: Row, known: Known] | undefined> {
  await refreshScenes([slot]);
  const now = await readScenes(siteid);
  const row = now && sceneAt(now, keyOf(slot));
  return row && [row, now];
}

/** Resolves to whether the stored diverter shows the value, or another has been chosen meanwhile. */
export async function saveDiverterValue(
  siteid: string,
  row: Row,
  name: keyof DiverterValues,
  value: number,
  isWanted: () => boolean,
): Promise<boolean> {
  const missing = await saveAll([setValue(row, name, value)], async () => {
    if (!isWanted()) return [];
    const [stored] = (await readAnew(siteid, row)) ?? [];
    return stored && needed(stored, setValue(stored, name, value));
  });
  return missing.length === 0 || !isWanted();
}

/**
 * `row` is the stored one; without it the hub gives a free place. The result is that place, if there is one, and the message
 * to show when not all is stored.
 */
export const saveDiverter = (siteid: string, uid: string, row: Row | undefined, edited: Edited) =>
  afterOthers(async (): Promise<{ row?: Row; problem?: Message }> => {
    if (row) await refreshScenes([row]);
    const known = await readScenes(siteid);
    if (!known) return { row, problem: "warning|The diverters can't be read at the moment. Nothing was changed." };
    const slot = row ? sceneAt(known, keyOf(row)) : freeSlot(uid, solarDiverter.group, known);
    if (!slot) return { problem: 'warning|Can not add more diverter.' };
    const missing = await saveAll(diverterChanges(slot, edited, known), async () => {
      const now = await readAnew(siteid, slot);
      return now && diverterChanges(now[0], edited, now[1]);
    });
    const problem: Message = `warning|The hub did not take all of “${edited.draft.name}”.`;
    return missing.length > 0 ? { row: slot, problem } : { row: slot };
  });
