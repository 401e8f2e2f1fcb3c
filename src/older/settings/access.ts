/** What may be set, and by whom. The settings, a device's gear, the hub's own page and an address all ask here. */
import {
  load,
  older,
  pollUntil,
  refresh,
  sleep,
  systemRequests,
  TOLD_AFTER,
  unlockSettings,
  usePolled,
  useWhileShown,
} from '../../data';
import { accessibleSystem, acSystem, isOfHub, type Row, settingsAc, settingsSystem, setUpWith } from '../../protocol';
import { isPassword } from '../../protocol/texts/settingsHead';
import { maySetUp, useApp } from '../../state/app';

/** What keeps people out: a password, that they are guests, a locked air conditioner, or that nobody can tell. */
export type Access = 'open' | 'password' | 'guest' | 'locked' | 'unknown';

/** What a hub and the account have just told. */
export interface Told {
  /** The settings of the hub's systems. */
  systems: readonly Row[];
  /** Somebody else shares the hub with this account. Whoever isn't signed in stands in the house itself. */
  isGuest: boolean;
}

const needsPassword = (system: Row) => !isPassword(settingsSystem.read(system).passwords, '');

/** A component asks for the password of its system, the hub itself for that of any. Who `knows` one gets everywhere. */
export function accessTo(row: Row, { systems, isGuest }: Told, knows = false): Access {
  if (systems.length === 0) return 'unknown';
  const own = systems.filter(([, group]) => group === setUpWith(row));
  if (!knows && (own.length > 0 ? own : systems).some(needsPassword)) return 'password';
  if (!knows && isGuest) return 'guest';
  const aircon = systems.find(([, group]) => group === acSystem.group);
  return settingsAc.read(aircon).locked ? 'locked' : 'open';
}

const LINKED = 1;
/** Some hubs tell their rows a moment after they were asked. */
const MOMENT = 600;

const settingsOf = async (uid: string) => (await load(['Settings']))?.filter((row) => row[0] === uid) ?? [];

async function readHub(uid: string): Promise<Told> {
  const [systems, accessible] = await Promise.all([settingsOf(uid), load(['AccessibleDevices'])]);
  const own = accessible?.map(accessibleSystem.read).find((system) => system.uid === uid);
  return { systems: accessible ? systems : [], isGuest: own?.access === LINKED && !own.owned };
}

/** Has a hub tell its passwords anew: they may have been set on another phone. Only of one that stays silent the known ones count. */
async function askHub(uid: string): Promise<void> {
  const requests = systemRequests(await settingsOf(uid)).map((request) => refresh(request));
  await Promise.all([...requests, sleep(MOMENT)]);
}

export interface Answer {
  access: Access;
  isGuest?: boolean;
  /** What else is open now: of the hub's systems only these, or everything. */
  systems?: readonly string[];
}

async function answerTo(row: Row, typed: string, told: Told): Promise<Answer> {
  const closed = told.systems.filter(needsPassword);
  const answers = await Promise.all(typed ? closed.map((system) => unlockSettings(system, typed)) : []);
  const knows = answers.some(Array.isArray);
  const open = told.systems.filter((system) => accessTo(system, told, knows) === 'open');
  return {
    access: accessTo(row, told, knows),
    isGuest: told.isGuest,
    systems: open.length < told.systems.length ? open.map(([, group = '']) => group) : undefined,
  };
}

/** Who knocks at a component's settings, and may have typed one of the hub's passwords. */
export async function knock(row: Row, typed = ''): Promise<Answer> {
  // Nobody has a password for the rest.
  if (!isOfHub(row)) return { access: 'open', systems: [] };
  const [uid = ''] = row;
  await askHub(uid);
  const look = async () => answerTo(row, typed, await readHub(uid));
  const answer = await look();
  if (!typed || answer.access !== 'password') return answer;
  // It may be a new one: some hubs tell it seconds after they were asked.
  const probe = async () => {
    const next = await look();
    return next.access === 'password' ? undefined : next;
  };
  return (await pollUntil({ every: 500, timeout: TOLD_AFTER, probe })) ?? answer;
}

const PERIOD = older.updtMilliSecs / 2;
/** After how many milliseconds people are told that nobody answers. */
const PATIENCE = 8000;

/** What was open stays so while its hub is away: nothing reaches it then. */
const newer = (next: Answer) => (before?: Answer) => {
  const isKept = next.access === 'unknown' ? before?.access === 'open' : next.access === before?.access;
  return isKept ? before : next;
};

/** Undefined until it is known. */
export function useAccess(row: Row): Answer | undefined {
  const isLetIn = useApp(maySetUp(row));
  const [answer, change] = usePolled<Answer | undefined>(undefined);
  const follow = () => {
    let isOver = isLetIn;
    const ask = async () => {
      while (!isOver) {
        const late = setTimeout(() => change((before) => before ?? { access: 'unknown' }), PATIENCE);
        const next = await knock(row);
        clearTimeout(late);
        if (isOver) return;
        change(newer(next));
        await sleep(PERIOD);
      }
    };
    void ask();
    return () => {
      isOver = true;
    };
  };
  useWhileShown(follow, `${row.slice(0, 3)} ${isLetIn}`);
  return isLetIn ? { access: 'open' } : answer;
}
