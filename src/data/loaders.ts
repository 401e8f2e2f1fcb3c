/** Rows that are read once, when asked for. For what a page shows there is `useRows`. */
import { isFree, type Row, room, splitRoomId } from '../protocol';
import { sameTexts } from '../values/lists';
import { TOLD_AFTER } from './calls';
import { componentQuery } from './components';
import { load } from './load';
import { pollUntil } from './pollUntil';
import { refreshCompGroup } from './refreshCompGroup';

type Words = readonly (string | number | undefined)[];

/** None of its words is still to come. */
export const isWhole = (words: Words): boolean => words.length > 0 && !words.includes(undefined);

const loadComp = async (address: Words): Promise<readonly Row[] | undefined> =>
  isWhole(address) ? load(componentQuery(address.map(String))) : undefined;

/** The row of the component [uid, group, index, further word]; undefined when there is none. */
export const loadCompRow = async (address: Words): Promise<Row | undefined> => (await loadComp(address))?.[0];

/** As `loadCompRow`, for what is decided once for all: its hub is asked, and gets the time that some take to tell it. */
export async function loadCompRowNow(address: readonly string[]): Promise<Row | undefined> {
  const before = await loadCompRow(address);
  await refreshCompGroup(address);
  const news = await pollUntil({
    every: 500,
    timeout: TOLD_AFTER,
    async probe() {
      const row = await loadCompRow(address);
      return row && !(before && sameTexts(row, before)) ? row : undefined;
    },
  });
  return news ?? before;
}

/** Whether nothing stands at this address any more. */
export async function isGone(address: Row): Promise<boolean> {
  await refreshCompGroup(address);
  const rows = await loadComp(address.slice(0, 3));
  return rows?.every(isFree) ?? false;
}

/** One field: `loadCompField([uid, '42', '0', vrfSystem.at.NoOfFCUs])`. */
export const loadCompField = async (address: Words): Promise<string | undefined> =>
  (await loadCompRow(address))?.[Number(address[3])];

/** Finds the name of a room among the rooms of its site; "" for none. */
export const roomNames = (rooms: readonly Row[]) => (id: string) => {
  const [siteid, roomNo] = splitRoomId(id);
  const { at } = room;
  return rooms.findLast((row) => row[at.siteId] === siteid && row[at.roomNo] === roomNo)?.[at.name] ?? '';
};
