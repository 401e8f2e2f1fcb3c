import { entertainmentSystem, type Row, securitySystem, settingsSystem } from '../../protocol';
import { isPassword } from '../../protocol/texts/settingsHead';
import { openHub } from '../../state/events';
import { PasswordCard } from './PasswordCard';
import { isShown, show } from './systems';

interface Props {
  row: Row;
  /** Begins with this system. */
  onEnter: (system: Row) => void;
  onClose: () => void;
  /** The rows have changed. */
  onChange: () => void;
}

/** Whoever is let in sets up the system, or hides it from the home: that is the home of this phone alone, unless it switches a guard off. */
export function Gate({ row, onEnter, onClose, onChange }: Props) {
  const { uid, sub, name, passwords } = settingsSystem.read(row);
  const hiding = isShown(row) ? 'Hide' : 'Unhide';
  const hide = async () => {
    await show(row, !isShown(row));
    onChange();
  };
  return (
    <PasswordCard
      row={row}
      title={name}
      isFree={isPassword(passwords, '')}
      ways={{
        ...(sub !== entertainmentSystem.group && {
          'Open Settings'({ systems }) {
            openHub(uid, systems);
            onEnter(row);
          },
        }),
        [hiding]: hide,
      }}
      forGuests={sub === securitySystem.group ? undefined : hiding}
      onClose={onClose}
    />
  );
}
