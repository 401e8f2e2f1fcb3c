import { type Kind, unlessRefused } from '../../control/kind';
import type { Control } from '../../data';
import { RichSwitch } from '../../widgets/RichSwitch';

interface Props {
  label: string;
  kind: Pick<Kind, 'isOn' | 'answers' | 'system' | 'refusal' | 'toggle'>;
  control: Control;
}

/** Switches a component in a list. */
export function ToggleSwitch({ label, kind, control }: Props) {
  const { row, loading } = control;
  return (
    <RichSwitch
      label={label}
      value={kind.isOn?.(row) ?? false}
      loading={loading}
      disabled={!(kind.answers?.(row) ?? true)}
      onChangeFn={(undo) => {
        undo(); // it shows what the control says, which may ask before it changes anything
        unlessRefused(kind, row, () => kind.toggle?.(control));
      }}
    />
  );
}
