/** What cameras can be set to, in the words that people read. */
import { component, device, type Row, vendorDoor, vendorLock } from '../protocol';
import { type DeviceKind, deviceKind } from '../protocol/words/deviceKinds';
import { type Choice, choice, numbered } from '../state/selection';

const LOW = 2;
const NORMAL = 5;
const HIGH = 8;

/** Cameras tell any level. */
export const sensitivityOf = (level: number): number => (level >= HIGH ? HIGH : level > LOW ? NORMAL : LOW);

export const cameraSensitivity = choice({
  intro: 'Select camera sensitivity',
  options: [
    { value: LOW, label: 'Low' },
    { value: NORMAL, label: 'Normal' },
    { value: HIGH, label: 'High' },
  ],
});

export const cameraOrientation = choice({
  intro: 'Select camera orientation',
  options: numbered(['Original', 'Flip Vertical', 'Flip Horizontal', 'Rotate']),
});

export const recordMode = choice({
  intro: 'Select what the camera records',
  options: numbered(['Nothing', 'Events', 'Always']),
});

const words: Readonly<Partial<Record<DeviceKind, string>>> = {
  colourLight: 'lumbrel_lamps',
  dimmer: 'lumbrel_lamps',
  switched: 'lumbrel_plugs',
  heaterControl: 'lumbrel_plugs',
  coolerControl: 'lumbrel_plugs',
  blind: 'lumbrel_blinds',
  garageDoor: 'lumbrel_doors',
  doorStrike: 'lumbrel_locks',
};

/** How a camera names what its extra button works: `linkedDevice`. */
function linkOf(row: Row): string | undefined {
  const { sub, idx, Type } = component.read(row);
  if (sub === vendorLock.group) return `security_locks_${idx}`;
  const kind = sub === device.group ? deviceKind(Type) : undefined;
  const word = kind && words[kind];
  return word && `${word}_${idx}`;
}

const groups: Readonly<Record<string, string>> = {
  lumbrel: device.group,
  security_garagedoors: vendorDoor.group,
  security_locks: vendorLock.group,
};
const LINK = /^(?:(lumbrel)_[a-z]+|(security_[a-z]+))_(\d+)$/;

/** The address of what a link names: a component of the same hub. */
export function linkedTo(uid: string, link: string): Row | undefined {
  const [, own = '', other = '', idx = ''] = LINK.exec(link) ?? [];
  const group = groups[own || other];
  return group ? [uid, group, idx, group === device.group ? '5' : '0'] : undefined;
}

/** What a button on the camera's picture works, of the devices and locks among `rows`. */
export const cameraButton = (rows: readonly Row[]): Choice<string> => ({
  intro: 'Select the device you would control from camera',
  options: [
    { value: '', label: 'Not Set' },
    ...rows.flatMap((row) => {
      const value = linkOf(row);
      return value ? { value, label: component.read(row).name, row } : [];
    }),
  ],
  otherwise: rows.length > 0 ? 'Removed device' : '', // nothing is known yet
  start: '',
});
