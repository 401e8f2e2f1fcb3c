/** What cameras, doors and locks have noticed, in words, and which of them it was. */
import { tell } from '../control/infoMessage';
import {
  type Changeable,
  life,
  load,
  loadCompRow,
  refresh,
  useIntervalWhileShown,
  usePolledRows,
  useRows,
} from '../data';
import { camera, component, type Row, securityEvent, securitySystem } from '../protocol';
import { memberQueries } from '../protocol/memberQueries';
import { doorRecordings } from '../protocol/texts/doorRecordings';
import { about, useLifeNavigation, useOpenComponent } from '../state/navigation';
import { linkedTo } from './choices';

export function eventText(row: Row): string {
  const { kind, info } = securityEvent.read(row);
  if (kind === 'human') return `Detected ${info}`;
  if (kind === 'message') return 'Voice Message';
  return kind === 'windoor' ? `${info} in use` : info;
}

/** Over what was recorded of it. */
export function eventTitle(row: Row): string {
  const { kind, source, info } = securityEvent.read(row);
  if (kind === 'message') return `From: ${info}`;
  return kind === 'reed' || kind === 'lock' ? `${source}: ${info}` : eventText(row);
}

/** Finds a camera of a hub by its key. */
async function cameraFinder(uid: string): Promise<(camKey: string) => Row | undefined> {
  const cameras = (await load(memberQueries.cameras([uid]))) ?? [];
  return (camKey) => cameras.find((each) => camera.read(each).camKey === camKey);
}

/** The component that has noticed it; undefined when it's gone. */
export async function eventSource(row: Row): Promise<Row | undefined> {
  const { uid, sourceKey } = securityEvent.read(row);
  const door = linkedTo(uid, sourceKey);
  return door ? loadCompRow(door.slice(0, 3)) : (await cameraFinder(uid))(sourceKey);
}

/** What cameras have recorded of a door's event; of other events there is only the recording of their own camera. */
export function recordingsOf(row: Row | undefined) {
  const { kind, image } = securityEvent.read(row);
  return kind === 'reed' || kind === 'lock' ? doorRecordings.read(image).filter(({ time }) => time !== undefined) : [];
}

/** The first camera that has recorded an event; where none has, what has noticed it. */
export async function eventRecorder(row: Row): Promise<Row | undefined> {
  const recordings = recordingsOf(row);
  const cameraOf = recordings.length > 0 ? await cameraFinder(row[0] ?? '') : undefined;
  return recordings.map(({ camKey }) => cameraOf?.(camKey)).find(Boolean) ?? eventSource(row);
}

/** Opens what a camera has recorded of an event, or the door that it was about. */
export function useOpenEvent(sourceOf = eventSource) {
  const { navigate } = useLifeNavigation();
  const open = useOpenComponent();
  return async (row: Row) => {
    const found = await sourceOf(row);
    if (found && component.read(found).Type === 'SECCAMS') {
      navigate('LifeComponentExtra', { ...about(found), extra: 'CameraExtraRecord', entrypage: row[2] });
    } else if (found) open(found);
    else tell('info|What has noticed this is no longer there.');
  };
}

/** The event of a hub that is known by its time; undefined until it is found. */
export function useSecurityEvent([uid = '']: Row, time: string): readonly [row: Row | undefined, isLoaded: boolean] {
  const { rows = [], isRead: isLoaded } = useRows(['SecurityEvents', uid]);
  return [rows.find(([, , idx]) => idx === time), isLoaded];
}

/** Whether the security system has noticed something since somebody last looked. */
export function useHasNewEvents(row: Row): boolean {
  const { uid, eventsSeen = 0 } = securitySystem.read(row);
  const { rows = [] } = usePolledRows(['SecurityEvents', uid]);
  const newest = Math.max(0, ...rows.map((event) => securityEvent.read(event).time ?? 0));
  useIntervalWhileShown(() => refresh(['SecurityEvents', uid, String(newest)]), life.updtMilliSecs, uid);
  return newest > eventsSeen;
}

export const markEventsSeen = ({ row, change }: Changeable) =>
  change(securitySystem.command('setLastChkTimestamp', row, Math.floor(Date.now() / 1000)));
