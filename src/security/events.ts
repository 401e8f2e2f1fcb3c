/** What cameras, doors and locks have noticed, in words, and which of them it was. */
import { type Changeable, load, loadCompRow, useLoadWhenShown, usePolledRows } from '../data';
import { camera, component, type Row, securityEvent, securitySystem } from '../protocol';
import { linkedTo } from './choices';

export function eventText(row: Row): string {
  const { kind, info } = securityEvent.read(row);
  if (kind === 'human') return `Detected ${info}`;
  if (kind === 'message') return 'Voice Message';
  return kind === 'windoor' ? `${info} in use` : info;
}

/** The component that has noticed it; undefined when it's gone. */
export async function eventSource(row: Row): Promise<Row | undefined> {
  const { uid, sourceKey } = securityEvent.read(row);
  const door = linkedTo(uid, sourceKey);
  if (door) return loadCompRow(door.slice(0, 3));
  const all = await load(['CategoryDevices', '', 'globaldevices']);
  return all?.find((each) => component.read(each).Type === 'SECCAMS' && camera.read(each).camKey === sourceKey);
}

/** The event of a hub that is known by its time; undefined until it is found. */
export function useSecurityEvent([uid = '']: Row, time: string): readonly [row: Row | undefined, isLoaded: boolean] {
  const [rows, isLoaded] = useLoadWhenShown(['SecurityEvents', uid]);
  return [rows.find(([, , idx]) => idx === time), isLoaded];
}

/** Whether the security system has noticed something since somebody last looked. */
export function useHasNewEvents(row: Row): boolean {
  const { uid, eventsSeen = 0 } = securitySystem.read(row);
  const { rows = [] } = usePolledRows(['SecurityEvents', uid]);
  return rows.some((event) => (securityEvent.read(event).time ?? 0) > eventsSeen);
}

export const markEventsSeen = ({ row, change }: Changeable) =>
  change(securitySystem.command('setLastChkTimestamp', row, Math.round(Date.now() / 1000)));
