/** How much of what is shown of a component holds. Lists, tiles and panels of both interfaces ask here. */
import {
  camera,
  device,
  entertainmentSystem,
  familyOf,
  fmRadio,
  type Row,
  speaker,
  tablet,
  wallTabletCamera,
} from '../protocol';
import { type DeviceKind, deviceKind } from '../protocol/words/deviceKinds';
import { type AppState, isHomeLost, useApp } from '../state/app';
import type { Kind } from './kind';

/** Lamps tell how their hub is reached; others keep something else in that place. */
const lamps: readonly unknown[] = ['colourLight', 'dimmer'] satisfies DeviceKind[];
const saysUnreached = (row: Row) => lamps.includes(deviceKind(row[6] ?? '')) && device.read(row).linkCode === '0';

/** Components that are reached without a hub, and tell it themselves when they aren't. */
const withoutHub: readonly unknown[] = [camera, entertainmentSystem, fmRadio, speaker, tablet, wallTabletCamera];

/** Whether a component's hub can't be reached: what is shown of it may be old. */
export const isLost =
  (row: Row) =>
  (app: AppState): boolean => {
    const [uid = ''] = row;
    if (isHomeLost(app) || app.lostHubs.includes(uid)) return !withoutHub.includes(familyOf(row));
    // Only rows tell how other locations are reached. Here they lose their link for a moment whenever the way to the hub changes.
    return !!app.hubs && !(uid in app.hubs) && saysUnreached(row);
  };

/** What a warning's picture and colour tell, for who can't see them. */
export const TROUBLE = 'needs attention';

/** Lost: nobody knows how it is. Trouble: its hub knows that something is wrong. */
export type Contact = 'good' | 'trouble' | 'lost';

export function useContact(row: Row, known?: Pick<Kind, 'answers'>): Contact {
  const isOutOfReach = useApp(isLost(row));
  if (isOutOfReach) return 'lost';
  return (known?.answers?.(row) ?? true) ? 'good' : 'trouble';
}

/** Whether only the component's own hub is out of reach: it says so itself. Where all are, the page does. */
export const useIsLostAlone = (contact: Contact): boolean => useApp((app) => contact === 'lost' && !isHomeLost(app));
