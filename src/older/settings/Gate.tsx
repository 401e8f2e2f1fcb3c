import { type Row, settingsSystem } from '../../protocol';
import { isPassword } from '../../protocol/texts/settingsHead';
import { openHub } from '../../state/events';
import { PasswordCard } from './PasswordCard';
import { isShown, show, systemOf } from './systems';

interface Props {
  row: Row;
  onEnter: (hub: string) => void;
  onClose: () => void;
  /** The rows have changed. */
  onChange: () => void;
}

/** Whoever is let in sets up the system, or hides it from the home. */
export function Gate({ row, onEnter, onClose, onChange }: Props) {
  const { uid, name, passwords } = settingsSystem.read(row);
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
        ...(systemOf(row)?.refresh && {
          'Open Settings'({ systems }) {
            openHub(uid, systems);
            onEnter(uid);
          },
        }),
        [isShown(row) ? 'Hide' : 'Unhide']: hide,
      }}
      onClose={onClose}
    />
  );
}
