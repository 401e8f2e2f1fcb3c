/** Orders that came to nothing, for whoever tells people. */
import { create } from 'zustand';

import { component, type Row, vendorDoor, vendorLock } from '../protocol';
import { deviceKind } from '../protocol/words/deviceKinds';
import { isWatched, rowKey } from './components';

/** What the last of them was about, until somebody has seen it. */
export const useFailure = create<{ about?: Row }>(() => ({}));

/** Who has locked the door and put the phone away must hear that it stands open. */
function guardsHouse(row: Row): boolean {
  const kind = deviceKind(component.read(row).Type) ?? '';
  return ['garageDoor', 'doorStrike'].includes(kind) || [vendorDoor.group, vendorLock.group].includes(row[1] ?? '');
}

/** Of anything else only a page that shows it tells. */
export function reportFailure(about: Row) {
  if (isWatched(rowKey(about)) || guardsHouse(about)) useFailure.setState({ about });
}

export const forgetFailure = () => useFailure.setState({ about: undefined });

/** People go on to another page: there it's no longer told, unless it's about the house. */
export function leaveFailure() {
  const { about } = useFailure.getState();
  if (about && !guardsHouse(about)) forgetFailure();
}
