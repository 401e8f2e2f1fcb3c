import { isLost } from '../../control/contact';
import type { Kind } from '../../control/kind';
import { unlessRefused } from '../../control/unlessRefused';
import type { Control } from '../../data';
import { useApp } from '../../state/app';
import { RichSwitch } from '../../widgets/RichSwitch';
import { contactWords, spoken } from './spoken';

interface Props {
  label: string;
  kind: Pick<Kind, 'isOn' | 'answers' | 'system' | 'refusal' | 'toggle'>;
  control: Control;
}

/** Switches a component in a list. */
export function ToggleSwitch({ label, kind, control }: Props) {
  const { row, loading } = control;
  const isOutOfReach = useApp(isLost(row));
  return (
    <RichSwitch
      label={spoken(label, isOutOfReach && contactWords.lost)}
      value={kind.isOn?.(row) ?? false}
      loading={loading}
      disabled={!(kind.answers?.(row) ?? true)}
      onChange={(undo) => {
        undo(); // it shows what the control says, which may ask before it changes anything
        unlessRefused(kind, row, () => kind.toggle?.(control));
      }}
    />
  );
}
