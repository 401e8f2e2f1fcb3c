/** Orders that came to nothing, for whoever tells people. */
import { create } from 'zustand';

import { component, type Row, securitySystem, vendorDoor, vendorLock } from '../protocol';
import { deviceKind } from '../protocol/words/deviceKinds';
import { isWatched, rowKey } from './components';

/** What they were about, until somebody has seen it: a lamp's must not hide that of a door. */
export const useFailures = create<readonly Row[]>(() => []);

const keep = (isKept: (about: Row) => boolean) => {
  const before = useFailures.getState();
  const kept = before.filter(isKept);
  if (kept.length < before.length) useFailures.setState(kept, true);
};

const guards: readonly string[] = [securitySystem.group, vendorDoor.group, vendorLock.group];

/** Who has locked the door or set the alarm, and put the phone away, must hear that nothing has come of it. */
function guardsHouse(row: Row): boolean {
  const kind = deviceKind(component.read(row).Type) ?? '';
  return ['garageDoor', 'doorStrike'].includes(kind) || guards.includes(row[1] ?? '');
}

/** Of anything else only a page that shows it tells, unless it has changed things all over the house. */
export function reportFailure(about: Row, { everywhere = guardsHouse(about) } = {}) {
  if (!everywhere && !isWatched(rowKey(about))) return;
  forgetFailure(about);
  useFailures.setState([...useFailures.getState(), about], true);
}

/** It's tried again: what came of it before doesn't matter any more. */
export const forgetFailure = (about: Row) => keep((each) => rowKey(each) !== rowKey(about));

export const forgetFailures = () => keep(() => false);

/** People go on to another page: there it's no longer told, unless it's about the house. */
export const leaveFailures = () => keep(guardsHouse);
