/*
 * Offers a button for the device linked to a camera, found through the camera's uid and its link.
 * The device's row decides its kind, and the kind supplies the name, the state and the toggle.
 */
import { useContact } from '../../control/contact';
import { nameOf } from '../../control/kind';
import { usePanel } from '../../control/panel';
import { unlessRefused } from '../../control/unlessRefused';
import { useControl } from '../../data';
import { CategoryIcon } from '../../frames/lists/CategoryIcon';
import { ActionButton } from '../../frames/panels/ActionButton';
import { kindOf } from '../../kinds';
import { camera, type Row } from '../../protocol';
import { linkedTo } from '../../security/choices';

/** Works what belongs to the camera's picture: the light in it, or the door that it watches. */
export function LinkedDeviceButton() {
  const { uid, linkedDevice } = camera.read(usePanel().reported);
  const address = linkedTo(uid, linkedDevice);
  // A different link gets a new button, so no state of the former device stays with it.
  return address ? <DeviceButton key={linkedDevice} address={address} /> : null;
}

function DeviceButton({ address }: { address: Row }) {
  const control = useControl(address);
  const { row, isRead, loading } = control;
  const kind = kindOf(row);
  const contact = useContact(row, kind);
  // Must stay below the hooks, which have to run in the same order on every render. A kind without
  // a toggle or category gets no button.
  if (!isRead || !kind?.toggle || !kind.category) return null;
  const { category } = kind;
  const name = nameOf(row, kind);
  const state = kind.motion?.(control).state;
  return (
    <ActionButton
      label={[name, state].filter(Boolean).join(', ')}
      caption={name}
      icon={<CategoryIcon category={category} active />}
      on={kind.isOn?.(row)}
      loading={loading}
      disabled={contact !== 'good'}
      onPress={() => unlessRefused(kind, row, () => kind.toggle?.(control))}
    />
  );
}
