/*
 * Shows the state of a door lock with the time of its last action, and a button for each order.
 * The buttons go by the panel's row and the disc's icon by the reported one, so the two may differ
 * for a while.
 */
import { usePanel } from '../../control/panel';
import { useToday } from '../../data';
import { isLockInTrouble, lockMotion, lockStatus, setLockStatus } from '../../devices/doorLock';
import { ActionButton } from '../../frames/panels/ActionButton';
import { PanelFrame } from '../../frames/panels/PanelFrame';
import { StateDisc } from '../../frames/panels/StateDisc';
import { IconLockGainsborough, IconWarning } from '../../icons/life';
import { vendorLock } from '../../protocol';
import { useLife } from '../../theme/LifeTheme';
import { toPrettyDate } from '../../values/dates';

/**
 * Each pair holds a caption and the status to send. The same status is compared with the lock's to
 * light the button, so it must be spelled as lockStatus gives it.
 */
const orders = [
  ['Unlock', 'UNLOCKED'],
  ['Lock', 'LOCKED_PRIVACY'],
  ['Deadlock', 'LOCKED_DEADLOCK'],
] as const;

export function ControlPanelDoorLock() {
  const { constants } = useLife();
  const panel = usePanel();
  const { row, reported, waitsFor } = panel;
  const status = lockStatus(row);
  // The wait is for the Status field, not for one button. The spinner is therefore tied to the
  // order that the row holds, and the other two buttons show none.
  const waits = waitsFor(vendorLock.at.Status);
  // The second item of the result isn't used. The note appears only if a day comes out.
  const [day, , time] = toPrettyDate(vendorLock.read(row).LastActionTime || '', useToday());

  return (
    <PanelFrame
      actions={orders.map(([name, order]) => (
        <ActionButton
          key={order}
          caption={name}
          icon={
            <IconLockGainsborough
              status={order}
              forceColor={status === order ? constants.onActiveColor : constants.secondaryTextColor}
            />
          }
          on={status === order}
          loading={waits && status === order}
          onPress={() => setLockStatus(panel, order)}
        />
      ))}
    >
      <StateDisc
        icon={isLockInTrouble(reported) ? <IconWarning /> : <IconLockGainsborough status={lockStatus(reported)} />}
        title={lockMotion(panel).state}
        note={day && `${day} ${time}`}
      />
    </PanelFrame>
  );
}
