import { IconLockGainsborough, IconWarning } from '../icons/life';
import { ActionButton } from '../panels/ActionButton';
import { PanelFrame } from '../panels/PanelFrame';
import { usePanel } from '../panels/panel';
import { StateDisc } from '../panels/StateDisc';
import { vendorLock } from '../protocol';
import { toPrettyDate } from '../protocol/dates';
import { useLife } from '../theme/LifeTheme';
import { isLockInTrouble, lockActivity, lockStatus, setLockStatus } from './doorLock';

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
  const waits = waitsFor(vendorLock.at.Status);
  const [day, , time] = toPrettyDate(vendorLock.read(row).LastActionTime || '');

  return (
    <PanelFrame
      actions={orders.map(([name, order]) => (
        <ActionButton
          key={order}
          caption={name}
          icon={({ style }) => (
            <IconLockGainsborough
              style={style}
              status={order}
              forceColor={status === order ? 'white' : constants.secondaryTextColor}
            />
          )}
          on={status === order}
          loading={waits && status === order}
          onPress={() => setLockStatus(panel, order)}
        />
      ))}
    >
      <StateDisc
        icon={(style) =>
          isLockInTrouble(reported) ? (
            <IconWarning style={style} />
          ) : (
            <IconLockGainsborough style={style} status={lockStatus(reported)} />
          )
        }
        title={lockActivity(panel)}
        note={day && `${day} ${time}`}
      />
    </PanelFrame>
  );
}
