/** Orders that came to nothing, for whoever tells people. */
import { create } from 'zustand';

import {
  acFavourite,
  component,
  deviceFavourite,
  globalScene,
  localScene,
  program,
  type Row,
  securitySystem,
  solarDiverter,
  splitFavourite,
  vendorDoor,
  vendorLock,
  vrfFavourite,
} from '../protocol';
import { deviceKind } from '../protocol/words/deviceKinds';
import { componentKey } from './components';
import { createLater, isPutAway, onPutAway } from './timers';

/** What they were about, until somebody has seen it: a lamp's must not hide that of a door. */
export const useFailures = create<readonly Row[]>(() => []);

const keep = (isKept: (about: Row) => boolean) => {
  const before = useFailures.getState();
  const kept = before.filter(isKept);
  if (kept.length < before.length) useFailures.setState(kept, true);
};

const guards: readonly string[] = [securitySystem.group, vendorDoor.group, vendorLock.group];

/** Who has locked the door or set the alarm must hear that nothing has come of it, whatever they do meanwhile. */
function guardsHouse(row: Row): boolean {
  const kind = deviceKind(component.read(row).Type) ?? '';
  return ['garageDoor', 'doorStrike'].includes(kind) || guards.includes(row[1] ?? '');
}

/**
 * People are told wherever in the app they are by then. Each time it's a row of its own: it's news again. What belongs to the
 * account has none.
 */
export function reportFailure(about: Row = []) {
  forgetFailure(about);
  useFailures.setState([...useFailures.getState(), [...about]], true);
}

/** Nobody has put it away yet. */
export const isTold = (about: Row): boolean =>
  useFailures.getState().some((each) => componentKey(each) === componentKey(about));

/** It's tried again: what came of it before doesn't matter any more. */
export const forgetFailure = (about: Row) => keep((each) => componentKey(each) !== componentKey(about));

export const forgetFailures = () => keep(() => false);

/** What it takes to see it at all, and to read it; in milliseconds. */
const SEEN = 1000;
const READ = 3000;

const seen = new WeakSet<Row>();
/** People have gone on before they could see them. */
const leftBehind = new WeakSet<Row>();

/** Notes that failures of these rows can be read, until the result is called. Nobody reads while the app is put away. */
export function showFailures(shown: readonly Row[]): () => void {
  const later = createLater();
  const begin = () => {
    later('seen', SEEN, () => {
      for (const each of shown) seen.add(each);
    });
    later('read', READ, () => keep((each) => guardsHouse(each) || !shown.includes(each) || !leftBehind.has(each)));
  };
  const stop = () => {
    later.drop('seen');
    later.drop('read');
  };
  const endFollowing = onPutAway(stop, begin);
  if (!isPutAway()) begin();
  return () => {
    endFollowing();
    stop();
  };
}

/** No tile shows what has come of these. */
const scenes: readonly string[] = [
  ...[acFavourite, deviceFavourite, globalScene, localScene],
  ...[program, solarDiverter, splitFavourite, vrfFavourite],
].map(({ group }) => group);

/** The home is back: people know why, and see how each thing is now. A scene may have stopped halfway. */
export const forgetWhatShows = () =>
  keep((each) => guardsHouse(each) || !seen.has(each) || scenes.includes(each[1] ?? ''));

/**
 * People have been told, and go on to another page. What is about the house stays until they put it away, and what they
 * couldn't see yet until they have read it.
 */
export function leaveFailures() {
  keep((each) => guardsHouse(each) || !seen.has(each));
  for (const each of useFailures.getState()) leftBehind.add(each);
}
