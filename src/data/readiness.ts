/** Makes sure that a hub on the local network answers at once before a command goes to it. */
import { sendProbe } from '../native';
import { acSystem, appCommand, type Call, deviceSystem, type Row, vrfUnit, zone } from '../protocol';
import { isFound } from '../protocol/texts/discovery';
import { appState } from '../state/app';
import { send } from './calls';
import { componentQuery, heldAt, withPending } from './components';
import { life } from './constants';
import { load } from './load';
import { isPutAway, sleepInFront } from './timers';

let localServices = '';
let askedAt = Number.NEGATIVE_INFINITY;

/** Searching the network takes the library a while, so screens that open one after the other share the answer. */
export async function findLocalServices() {
  if (Math.abs(Date.now() - askedAt) < 10_000) return;
  askedAt = Date.now();
  const reply = await send(appCommand('localServices'));
  if (reply !== 'ERR') localServices = reply;
}

/**
 * Whether the hub answers in the house itself: many settings can't be changed through the cloud. The hubs of the location are
 * followed all the time; of others the last search tells.
 */
export function isNear(uid: string): boolean {
  const { hubs = {}, nearHubs } = appState();
  return uid in hubs ? nearHubs.includes(uid) : isFound(localServices, uid);
}

interface Probe {
  command: Call;
  isReady(reply: string): boolean;
}

const ping = (address: Row): Probe => ({
  command: deviceSystem.command('infoPing', address),
  isReady: (reply) => reply !== '',
});
const probe = (command: Call): Probe => ({ command, isReady: (reply) => reply === '{OK}' });

/** A row as it stands now, with what the user has just asked for. */
async function rowNow(uid: string, sub: string): Promise<Row | undefined> {
  const row = (await load(componentQuery([uid, sub, '0'])))?.[0];
  return row && withPending(row, heldAt(`${uid}_${sub}_0`).pending);
}

/** Zones are asked through their system. */
const isOfAir = (sub: string) => sub === acSystem.group || sub === zone.group;

/** Commands that leave everything as it is. Undefined: there is none that surely does. */
async function probeFor(address: Row): Promise<Probe | undefined> {
  const [uid = '', sub = ''] = address;
  if (isOfAir(sub)) {
    const row = await rowNow(uid, acSystem.group);
    // Dismissing would clear a reminder that is due.
    if (!row || acSystem.read(row).filterReminder !== '') return ping(address);
    return probe(acSystem.command('dismissFilterAlert', address));
  }
  const row = await rowNow(uid, sub);
  if (sub === deviceSystem.group) {
    if (!row) return ping(address);
    return probe(deviceSystem.command('changePageName', row, 9, deviceSystem.read(row).pageNames[9] || 'Page 10'));
  }
  const { FCUSetpoint } = vrfUnit.read(row);
  return row && FCUSetpoint ? probe(vrfUnit.command('setVrfUnitSetpoint', row, FCUSetpoint)) : undefined;
}

/** How long a hub rests between the probes and the command. Other groups, and old AC controllers, get no probe. */
function restFor([, sub = '', , proto]: readonly string[]): number | undefined {
  if (proto === undefined) return undefined;
  if (isOfAir(sub)) return Number(proto) > 1 ? 500 : undefined;
  return { [deviceSystem.group]: 500, [vrfUnit.group]: 1000 }[sub];
}

/** A hub that says "ERR" so often in a row is awake, and refuses: so it will the command. */
const REFUSALS = 3;

async function wake(address: readonly string[], rest: number, patience: number): Promise<boolean> {
  const since = performance.now();
  let isAwake = false;
  let refusals = 0;
  for (;;) {
    const next = await probeFor(address);
    if (!next) return true;
    const reply = await sendProbe(next.command);
    refusals = reply === 'ERR' ? refusals + 1 : 0;
    isAwake = next.isReady(reply) || refusals === REFUSALS;
    if (isAwake || isPutAway() || performance.now() - since > patience) break;
    await sleepInFront(1500);
  }
  await sleepInFront(rest);
  return isAwake;
}

/** Hubs that are being woken. */
const wakes = new Map<string, Promise<boolean>>();

/**
 * Resolves once the hub of `address` answers, or when it has been asked for long enough: the command will tell. For a hub
 * that is reached through the cloud, at once. Whoever waits for the same hub goes on in the order of asking. False: it has
 * not said that it is awake, and may be all the same.
 */
export function untilReady(address: readonly string[], patience: number = life.timeoutMsecShort): Promise<boolean> {
  const [uid = '', sub = ''] = address;
  const rest = restFor(address);
  if (rest === undefined || !isFound(localServices, uid)) return Promise.resolve(true);
  const hub = `${uid} ${isOfAir(sub) ? acSystem.group : sub}`;
  const waking =
    wakes.get(hub) ??
    wake(address, rest, patience)
      .catch(() => false) // broken off on the way: so will the command be
      .finally(() => wakes.delete(hub));
  wakes.set(hub, waking);
  return waking;
}
