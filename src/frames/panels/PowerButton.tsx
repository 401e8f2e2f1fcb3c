import type { Setting } from '../../control/useSettings';
import { type Icon, IconPower } from '../../icons/life';
import { ActionButton } from './ActionButton';

interface Props {
  power: Pick<Setting<boolean>, 'value' | 'waits' | 'set'>;
  icon?: Icon;
  /** It takes no other order while one waits for its confirmation. */
  rests?: boolean;
  isAlone?: boolean;
}

/** Switches the panel's component on and off. */
export function PowerButton({ power: { value, waits, set }, icon = <IconPower />, rests = false, isAlone }: Props) {
  return (
    <ActionButton
      label="Power"
      caption={value ? 'On' : 'Off'}
      icon={icon}
      on={value}
      loading={waits}
      disabled={rests && waits}
      isAlone={isAlone}
      onPress={() => set(!value)}
    />
  );
}
