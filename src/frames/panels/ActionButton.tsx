import { Text } from 'react-native';

import { type Icon, IconLoading, styled } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';
import { Touch } from '../../widgets/Touch';
import { spoken } from '../lists/spoken';

interface Props {
  /** What a person would call it, where the caption only says how it is. */
  label?: string;
  caption: string;
  icon: Icon;
  /** Shown in the active colour. */
  on?: boolean;
  /** In place of the active colour: of what shouldn't be left on. */
  onColor?: string;
  /** Its command waits for the confirmation. */
  loading?: boolean;
  disabled?: boolean;
  /** The only one of its panel. */
  isAlone?: boolean;
  onPress: () => void;
}

/** One of the buttons under a control panel. */
export function ActionButton({ label, caption, icon, on = false, onColor, ...props }: Props) {
  const { loading, disabled, isAlone, onPress } = props;
  const { styles, constants } = useLife();
  const ink = on && { color: onColor ? 'white' : constants.onActiveColor };
  const button = [styles.option, isAlone && { width: styles.option.width * 1.8 }];
  const larger = isAlone ? 1.2 : 1;
  const side = styles.option_icon.width * larger;
  const iconStyle = [styles.option_icon, { width: side, height: side }, ink];
  return (
    <Touch
      label={label?.includes(caption) ? label : spoken(label ?? caption, label && caption)}
      aria-pressed={on}
      aria-busy={loading}
      disabled={disabled}
      onPress={onPress}
      style={[
        button,
        on && { backgroundColor: onColor ?? constants.btnActiveBgColor },
        disabled && !loading && { opacity: 0.5 },
      ]}
    >
      {styled(loading ? <IconLoading /> : icon, iconStyle)}
      <Text numberOfLines={2} style={[styles.option_text, { fontSize: styles.option_text.fontSize * larger }, ink]}>
        {caption}
      </Text>
    </Touch>
  );
}
