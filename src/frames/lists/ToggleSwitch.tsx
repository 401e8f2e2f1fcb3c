/*
 * Connects a component's control to a RichSwitch. The kind's record tells whether the switch is
 * on, whether it can be used and what toggling does, while the control supplies the row and the
 * loading state. The switch keeps no change of its own: a press is undone at once, and the new
 * position comes from the row.
 */
import type { ComponentType } from 'react';

import { isLost } from '../../control/contact';
import type { Kind } from '../../control/kind';
import { unlessRefused } from '../../control/unlessRefused';
import type { Control } from '../../data';
import type { IconStyle } from '../../icons/life';
import { useApp } from '../../state/app';
import { useLife } from '../../theme/LifeTheme';
import { RichSwitch } from '../../widgets/RichSwitch';
import { contactWords, spoken } from './spoken';

/** For a switch whose two sides mean more than on and off. */
export interface SwitchLook {
  icons: Readonly<Record<'true' | 'false', ComponentType<{ style: IconStyle }>>>;
  colors: Readonly<Record<'true' | 'false', string>>;
}

interface Props {
  label: string;
  kind: Pick<Kind, 'isOn' | 'answers' | 'system' | 'refusal' | 'toggle'>;
  control: Control;
  look?: SwitchLook;
}

/** Switches a component in a list. */
export function ToggleSwitch({ label, kind, control, look }: Props) {
  const { styles } = useLife();
  // Without a look there is no icon for either side, and this gives undefined.
  const iconOf = (side: 'true' | 'false') => {
    const Icon = look?.icons[side];
    return Icon && <Icon style={styles.main_roomheader_pinswitch_thumb} />;
  };
  const { row, loading } = control;
  const isOutOfReach = useApp(isLost(row));
  // Kinds may leave these functions out: without isOn it shows off, and without answers it stays
  // enabled.
  return (
    <RichSwitch
      label={spoken(label, isOutOfReach && contactWords.lost)}
      trueIcon={iconOf('true')}
      falseIcon={iconOf('false')}
      thumbColor={look?.colors}
      value={kind.isOn?.(row) ?? false}
      loading={loading}
      disabled={!(kind.answers?.(row) ?? true)}
      onChange={(undo) => {
        undo(); // it shows what the control says, which may ask before it changes anything
        // The toggle is passed as a callback, so unlessRefused decides whether it runs.
        unlessRefused(kind, row, () => kind.toggle?.(control));
      }}
    />
  );
}
