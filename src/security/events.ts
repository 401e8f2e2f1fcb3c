/** What cameras, doors and locks have noticed, in words, and which of them it was. */
import { load } from '../data';
import { camera, component, device, type Row, securityEvent } from '../protocol';

export function eventText(row: Row): string {
  const { kind, info } = securityEvent.read(row);
  if (kind === 'human') return `Detected ${info}`;
  if (kind === 'message') return 'Voice Message';
  return kind === 'windoor' ? `${info} in use` : info;
}

/** "lumbrel_doors_3" names a device of the same hub; all else is the key of a camera. */
const DOOR = /^lumbrel_(?:doors|locks)_(\d+)$/;

/** The component that has noticed it; undefined when it's gone. */
export async function eventSource(row: Row): Promise<Row | undefined> {
  const { uid, sourceKey } = securityEvent.read(row);
  const [, door] = DOOR.exec(sourceKey) ?? [];
  if (door) return (await load(['GetCompKV', uid, device.group, door]))?.[0];
  const all = await load(['CategoryDevices', '', 'globaldevices']);
  return all?.find((each) => component.read(each).Type === 'SECCAMS' && camera.read(each).camKey === sourceKey);
}
