/** Orders that came to nothing, for whoever tells people. */
import { create } from 'zustand';

import { component, type Row, securitySystem, vendorDoor, vendorLock } from '../protocol';
import { deviceKind } from '../protocol/words/deviceKinds';
import { rowKey } from './components';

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

/** Those that people can't have read yet. */
const fresh = new Set<Row>();
/** In milliseconds: what it takes to see it at all, and to read it. */
const SEEN = 1000;
const READ = 3000;

/** People are told wherever in the app they are by then. Each time it's a row of its own: it's news again. */
export function reportFailure(about: Row) {
  forgetFailure(about);
  const news = [...about];
  fresh.add(news);
  setTimeout(() => fresh.delete(news), SEEN);
  useFailures.setState([...useFailures.getState(), news], true);
}

/** It's tried again: what came of it before doesn't matter any more. */
export const forgetFailure = (about: Row) => keep((each) => rowKey(each) !== rowKey(about));

export const forgetFailures = () => keep(() => false);

/**
 * People have been told, and go on to another page. What is about the house stays until they put it away, and what came just
 * as they went until they have read it.
 */
export function leaveFailures() {
  const unread = new Set(fresh);
  keep((about) => guardsHouse(about) || unread.has(about));
  if (unread.size > 0) setTimeout(() => keep((about) => guardsHouse(about) || !unread.has(about)), READ);
}
