/** Follows whether the home can be reached. What it finds stands in the app's state, for both interfaces. */
import { createLater, every, extraScanDevices, leaveFailures, life, load, onPutAway, refresh, sleep } from '../data';
import { announce } from '../platform/announce';
import { headerSystem, type Row } from '../protocol';
import { appState, isHomeLost, useApp } from '../state/app';
import { knowHubs } from '../state/events';

export const HOME_LOST = "Your home can't be reached. What you see may be old.";
export const STILL_LOST = "Your home still can't be reached. What you see may be old.";

/** Hubs are out of reach for a moment when the phone wakes, or goes from the home's network to another. */
const BELIEVED_AFTER = 8000;

/** Since when they are, by uid. */
let lostSince: Readonly<Record<string, number>> = {};
const later = createLater();

const isReached = (row: Row) => {
  const { local = 0, online = 0 } = headerSystem.read(row).statusJson;
  return local + online > 0;
};
const namedHub = (row: Row) => {
  const { uid, name, statusJson } = headerSystem.read(row);
  return [uid, statusJson.name || name || uid] as const;
};
const isSame = (a: unknown, b: unknown) => JSON.stringify(a) === JSON.stringify(b);

function take(rows: readonly Row[] | undefined): void {
  const now = performance.now();
  const silent = (rows ?? []).filter((row) => !isReached(row)).map((row) => headerSystem.read(row).uid);
  lostSince = Object.fromEntries(silent.map((uid) => [uid, lostSince[uid] ?? now]));
  const isNew = silent.some((uid) => lostSince[uid] === now);
  if (isNew) later('believe', BELIEVED_AFTER, () => void lookForHubs());

  const before = appState();
  const hubs = rows && Object.fromEntries(rows.map(namedHub));
  const lostHubs = silent.filter((uid) => now - (lostSince[uid] ?? now) >= BELIEVED_AFTER);
  if (!isSame([hubs, lostHubs], [before.hubs, before.lostHubs])) knowHubs(hubs, lostHubs);
}

/** Asks once more which hubs of the chosen location can be reached. */
export async function lookForHubs(): Promise<void> {
  const { selectedsiteid: siteid } = appState();
  const rows = siteid ? await load(['HeaderSystems', siteid]) : undefined;
  if (siteid === appState().selectedsiteid && (rows || !siteid)) take(rows);
}

/** What hubs need to answer a search. */
const SEARCH = 4000;

/** Looks for the home everywhere. Resolves to whether it has been found. */
export async function seekHome(): Promise<boolean> {
  await Promise.all([extraScanDevices(), refresh(['AllLocal']), sleep(SEARCH)]);
  await lookForHubs();
  return !isHomeLost(appState());
}

/** From now on, until the result is called. */
export function followReach(): () => void {
  const endPolling = every(life.updtMilliSecs, lookForHubs);
  const endChanges = useApp.subscribe((state, before) => {
    if (state.selectedsiteid !== before.selectedsiteid) void lookForHubs();
    if (isHomeLost(state) === isHomeLost(before)) return;
    if (isHomeLost(state)) announce(HOME_LOST);
    else leaveFailures(); // people know why
  });
  // What was known before the phone slept says nothing.
  const endWaking = onPutAway(
    () => take(undefined),
    () => void lookForHubs(),
  );
  return () => {
    endPolling();
    endChanges();
    endWaking();
    later('believe', 0, () => {});
  };
}
