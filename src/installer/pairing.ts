/** The ways in which a new device gets into a system. Each tells honestly what has become of it. */
import { isLost } from '../control/contact';
import { NO_ANSWER } from '../control/infoMessage';
import { componentKey, load, loadCompRow, pollUntil, refresh, refreshCompGroup, send, sleep } from '../data';
import { asKnown } from '../devices/groups';
import { type Call, device, irrigationSystem, powerChannel, type Row, splitUnit, wallSwitch } from '../protocol';
import { componentPaired, isAccessoryPaired } from '../protocol/texts/pairing';
import { appState } from '../state/app';
import { placeOf } from '../state/site';

export type Outcome =
  /** With the new component, where it is one of its own; `but`: what went wrong after that. */
  | { is: 'paired'; row?: Row; but?: string }
  /** Something else has answered, and has joined the system. */
  | { is: 'another' }
  /** Nothing new has come; these had been linked before. */
  | { is: 'known'; rows: readonly Row[] }
  | { is: 'failed'; why?: string };

/** Brings a device to its place. Nobody asks the hub again once `isAwaited` says that the page has gone. */
export type Run = (place: Row, isAwaited: () => boolean) => Promise<Outcome>;

const ATTEMPTS = 3;
/** The pause before the first attempt, for hubs that must first wake their radio; in milliseconds. */
const REST = 2000;

async function attempt<Found>(isAwaited: () => boolean, ask: () => Promise<Found | undefined>) {
  for (let count = 0; count < ATTEMPTS && isAwaited(); count++) {
    const found = await ask();
    if (found) return found;
  }
  return undefined;
}

const failed: Outcome = { is: 'failed' };
const NO_HUB = 'The hub does not answer. See that it has power and is connected, and try again.';
const unanswered: Outcome = { is: 'failed', why: NO_HUB };

/** A hub that has found nothing says so within a minute, in milliseconds. */
const HUNG = 90_000;

/** Has a hub look for what waits to be paired. Undefined: it doesn't answer, and won't the next time. */
async function search(command: Call): Promise<string | undefined> {
  const since = performance.now();
  const reply = await send(command);
  const isSilent = performance.now() - since > HUNG || isLost(command.slice(1, 2))(appState());
  return reply === 'ERR' && isSilent ? undefined : reply;
}

/** The new component as its hub tells it; it may need a moment. */
function readNew(address: readonly [uid: string, group: string, idx: string]): Promise<Row | undefined> {
  const [uid, group, idx] = address;
  return pollUntil({
    every: 1000,
    times: 3,
    async probe() {
      // Switches are asked for only when something is known to be new.
      if (group === wallSwitch.group) await refresh(['SwitchX', uid, idx]);
      else await refreshCompGroup(address);
      const row = await loadCompRow(address);
      return row?.[6] ? row : undefined;
    },
  });
}

/** Whether a wall switch has answered. Its hub tells of it only when asked. */
export function isSwitchPaired(uid: string, reply: string): boolean {
  const found = componentPaired(reply);
  if (typeof found !== 'object' || found.group !== wallSwitch.group) return false;
  void refresh(['SwitchX', uid, found.idx]);
  return true;
}

interface Radio {
  command(place: Row): Call;
  rests?: true;
}

interface Joining extends Radio {
  /** The group that it joins. */
  group: string;
  /** Why this hub can't take it. */
  refuses?(place: Row): Promise<string | undefined>;
  /** Gives it the role that it is paired for. Resolves to the row as it is then, or tells why it couldn't. */
  followUp?(row: Row): Promise<Row | string>;
}

const NOT_READ = 'It has been paired, but the hub does not tell anything of it yet. Look for it in your devices later.';

/** For what becomes a component of its own. */
export const joins =
  ({ command, rests, group, refuses, followUp }: Joining): Run =>
  async (place, isAwaited) => {
    const why = await refuses?.(place);
    if (why) return { is: 'failed', why };
    if (rests) await sleep(REST);
    const outcome = await attempt<Outcome>(isAwaited, async () => {
      const reply = await search(command(place));
      if (reply === undefined) return unanswered;
      const found = componentPaired(reply);
      if (!found || found === 'nothing') return undefined;
      if (found.group !== group) return { is: found.group ? 'another' : 'failed' };
      const row = await readNew([place[0] ?? '', group, found.idx]);
      if (!row) return { is: 'paired', but: NOT_READ };
      const now = (await followUp?.(row)) ?? row;
      return typeof now === 'string' ? { is: 'paired', row, but: now } : { is: 'paired', row: asKnown(now) };
    });
    return outcome ?? failed;
  };

/** What a hub may find, as people are told of it. */
const finds: Readonly<Record<string, string>> = {
  [device.group]: 'Device',
  [wallSwitch.group]: 'Switch',
  [irrigationSystem.group]: 'Irrigation controller',
  [powerChannel.group]: 'Power monitor device',
  [splitUnit.group]: 'Split unit',
};

/** Has a hub take in whatever waits to be paired. Resolves to what people are told of it; undefined when nothing came. */
export const takeIn = (command: Call): Promise<string | undefined> =>
  attempt(
    () => true,
    async () => {
      const reply = await search(command);
      if (reply === undefined) return NO_HUB;
      const found = componentPaired(reply);
      if (!found || found === 'nothing') return undefined;
      const { type, group, idx, number } = found;
      if (!group) return `Pair return code ${type}`;
      void readNew([command[1] ?? '', group, idx]); // lists show it from then on
      return `${finds[group]} ${number} paired`;
    },
  );

interface Fitting extends Radio {
  isPaired?(reply: string, place: Row): boolean;
  /** Why this place can't take it. */
  refuses?(place: Row): string | undefined;
  /** What its place must know of it; tells why it couldn't. */
  followUp?(place: Row): Promise<string | undefined>;
}

/** For what becomes a part of its place. */
export const fits =
  ({ command, isPaired = isAccessoryPaired, refuses, followUp }: Fitting): Run =>
  async (place, isAwaited) => {
    const why = refuses?.(place);
    if (why) return { is: 'failed', why };
    await sleep(REST);
    const outcome = await attempt<Outcome>(isAwaited, async () => {
      const reply = await search(command(place));
      if (reply === undefined) return unanswered;
      return isPaired(reply, place) ? { is: 'paired', but: await followUp?.(place) } : undefined;
    });
    return outcome ?? failed;
  };

export interface Appearing {
  /** What there is of its kind. */
  list(place: Row): Promise<readonly Row[] | undefined>;
  /** Sets the search off. Gives back what ends it, or why there can be none. */
  begin?(place: Row): Promise<(() => void) | string | undefined>;
  /** It may have been linked before anybody looks for it here. "only": a place takes one. */
  mayBeKnown?: 'only' | 'amongOthers';
}

const PATIENCE = 60_000;
const LOOK_AGAIN = 2000;
/** How long hubs take to tell what they were asked for. */
const TOLD = 3000;

/** For what is linked elsewhere, in the maker's own app or by a camera: the hub tells of it some time later. */
export const appears =
  ({ list, begin, mayBeKnown }: Appearing): Run =>
  async (place, isAwaited) => {
    // What is known so far may be old: its hub has a moment to tell what there is.
    const asked = await list(place);
    if (asked) await sleep(TOLD);
    const before = asked && (await list(place));
    if (!before) return { is: 'failed', why: NO_ANSWER.replace('warning|', '') };
    const linked: Outcome | undefined = mayBeKnown && before.length > 0 ? { is: 'known', rows: before } : undefined;
    if (linked && mayBeKnown === 'only') return linked;
    const known = new Set(before.map(componentKey));
    const end = await begin?.(place);
    if (typeof end === 'string') return { is: 'failed', why: end };
    const outcome = await pollUntil<Outcome>({
      every: LOOK_AGAIN,
      timeout: PATIENCE,
      async probe() {
        if (!isAwaited()) return failed;
        const row = (await list(place))?.find((each) => !known.has(componentKey(each)));
        return row && { is: 'paired', row };
      },
    }).finally(end);
    return outcome ?? linked ?? failed;
  };

/** The hub's members of a group. */
export const membersOf = (group: string) => async (place: Row) => {
  const rows = await load(['CategoryDevices', placeOf(place)(appState()), 'globaldevices']);
  return rows?.filter((row) => row[0] === place[0] && row[1] === group);
};
