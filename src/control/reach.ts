/** Follows whether the home can be reached. What it finds stands in the app's state, for both interfaces. */
import { createLater, every, extraScanDevices, forgetWhatShows, life, load, onPutAway, refresh, sleep } from '../data';
import { announce } from '../platform/announce';
import { entertainmentSystem, hardware, headerSystem, type Row } from '../protocol';
import { type AppState, appState, isHomeLost, useApp } from '../state/app';
import { knowHubs } from '../state/events';

export const HOME_LOST = "Your home can't be reached. What you see may be old.";
export const STILL_LOST = "Your home still can't be reached. What you see may be old.";
const HOME_FOUND = 'Your home can be reached again.';

/** Hubs are out of reach for a moment when the phone wakes, or goes from the home's network to another. */
const BELIEVED_AFTER = 8000;

/** Since when they are, by uid. */
let lostSince: Readonly<Record<string, number>> = {};
const later = createLater();

interface Found {
  uid: string;
  name: string;
  isReached: boolean;
  /** In the house itself. */
  isNear: boolean;
}

function atLocation(row: Row): Found {
  const { uid, name, statusJson } = headerSystem.read(row);
  const { local = 0, online = 0 } = statusJson;
  return { uid, name: statusJson.name || name || uid, isReached: local + online > 0, isNear: local > 0 };
}

/** A hub has a row for each of its systems, and is reached if any of them says so. */
function byHub(rows: readonly Found[]): Found[] {
  const hubs = new Map<string, Found>();
  for (const row of rows) {
    const { name, isReached, isNear } = hubs.get(row.uid) ?? row;
    hubs.set(row.uid, { uid: row.uid, name, isReached: isReached || row.isReached, isNear: isNear || row.isNear });
  }
  return [...hubs.values()];
}

const IN_THE_HOUSE = 'nearby';

/** Whose hubs count: the location's. Whoever isn't signed in may use those in the house, in the older interface. */
const placeOf = ({ selectedsiteid, signedIn, theme }: AppState) =>
  signedIn === false && theme === 'older' ? IN_THE_HOUSE : selectedsiteid;

/** The hubs in the house. One that isn't reached is listed no more. */
function nearby(rows: readonly Row[]): Found[] {
  const found = rows.map(hardware.read).filter(({ sub }) => sub !== entertainmentSystem.group);
  const names = { ...appState().hubs, ...Object.fromEntries(found.map(({ uid, name }) => [uid, name])) };
  return Object.entries(names).map(([uid, name]) => {
    const own = found.filter((each) => each.uid === uid);
    return { uid, name, isReached: own.length > 0, isNear: own.some(({ islocal }) => islocal) };
  });
}

const isSame = (a: unknown, b: unknown) => JSON.stringify(a) === JSON.stringify(b);

function take(found: readonly Found[] | undefined): void {
  const now = performance.now();
  const silent = (found ?? []).filter(({ isReached }) => !isReached).map(({ uid }) => uid);
  lostSince = Object.fromEntries(silent.map((uid) => [uid, lostSince[uid] ?? now]));
  const isNew = silent.some((uid) => lostSince[uid] === now);
  if (isNew) later('believe', BELIEVED_AFTER, () => void lookForHubs());

  const before = appState();
  const hubs = found && Object.fromEntries(found.map(({ uid, name }) => [uid, name]));
  const lostHubs = silent.filter((uid) => now - (lostSince[uid] ?? now) >= BELIEVED_AFTER);
  const nearHubs = (found ?? []).filter(({ isNear }) => isNear).map(({ uid }) => uid);
  if (!isSame([hubs, lostHubs, nearHubs], [before.hubs, before.lostHubs, before.nearHubs]))
    knowHubs({ hubs, lostHubs, nearHubs });
}

/** Asks once more which hubs can be reached: those of the chosen location, or those in the house. */
export async function lookForHubs(): Promise<void> {
  const place = placeOf(appState());
  if (!place) return take(undefined);
  const isNearby = place === IN_THE_HOUSE;
  const rows = await load(isNearby ? [''] : ['HeaderSystems', place]);
  if (rows && place === placeOf(appState())) take(isNearby ? nearby(rows) : byHub(rows.map(atLocation)));
}

/** What hubs need to answer a search. */
const SEARCH = 4000;

/** Looks for the home everywhere. Resolves to whether it has been found. */
export async function seekHome(): Promise<boolean> {
  await Promise.all([extraScanDevices(), refresh(['AllLocal']), sleep(SEARCH)]);
  await lookForHubs();
  return !isHomeLost(appState());
}

/** Follows how hubs are reached until the result is called. */
export function followReach(): () => void {
  const endPolling = every(life.updtMilliSecs, lookForHubs);
  const endChanges = useApp.subscribe((state, before) => {
    if (placeOf(state) !== placeOf(before)) {
      take(undefined);
      void lookForHubs();
    }
    if (isHomeLost(state) === isHomeLost(before)) return;
    if (isHomeLost(state)) return announce(HOME_LOST);
    forgetWhatShows();
    if (appState().hubs) announce(HOME_FOUND); // else it's another home, of which nothing is known yet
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
    later.drop('believe');
  };
}
