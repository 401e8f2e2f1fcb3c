/** Rows that are read once, when asked for. For what a page shows there is `useRows`. */
import { isFree, type Row, room, splitRoomId } from '../protocol';
import { sameTexts } from '../values/lists';
import { TOLD_AFTER } from './calls';
import { componentQuery } from './components';
import { load } from './load';
import { type Poll, pollUntil } from './pollUntil';
import { refreshCompGroup } from './refreshCompGroup';

type Words = readonly (string | number | undefined)[];

/** None of its words is still to come. */
export const isWhole = (words: Words): boolean => words.length > 0 && !words.includes(undefined);

const loadComp = async (address: Words): Promise<readonly Row[] | undefined> =>
  isWhole(address) ? load(componentQuery(address.map(String))) : undefined;

/** The row of the component [uid, group, index, further word]; undefined when there is none. */
export const loadCompRow = async (address: Words): Promise<Row | undefined> => (await loadComp(address))?.[0];

type Waiting = Pick<Poll<unknown>, 'signal' | 'clock'>;

/** What `read` finds once `ask` has had hubs read anew, and they have had the time that some take to tell it. */
export async function readOnceTold<Answer>(
  ask: () => Promise<unknown>,
  read: () => Promise<Answer | undefined>,
  isSame: (now: Answer, before: Answer) => boolean,
  waiting: Waiting = {},
): Promise<Answer | undefined> {
  const before = await read();
  await ask();
  const news = await pollUntil({
    every: 500,
    timeout: TOLD_AFTER,
    ...waiting,
    async probe() {
      const now = await read();
      return now !== undefined && !(before !== undefined && isSame(now, before)) ? now : undefined;
    },
  });
  return news ?? before;
}

/** As `loadCompRow`, for what is decided once for all: its hub is asked first. */
export const loadCompRowNow = (address: readonly string[]): Promise<Row | undefined> =>
  readOnceTold(
    () => refreshCompGroup(address),
    () => loadCompRow(address),
    sameTexts,
  );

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
