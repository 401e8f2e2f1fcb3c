import type { ComponentType } from 'react';
import { Text } from 'react-native';

import { IconLoading, type LifeIconProps } from '../icons/life';
import { useLife } from '../theme/LifeTheme';
import { Touch } from '../widgets/Touch';

interface Props {
  /** What a person would call it; by default the caption. */
  label?: string;
  caption: string;
  icon: ComponentType<LifeIconProps>;
  /** Shown in the active colour. */
  on?: boolean;
  /** Its command waits for the confirmation. */
  loading?: boolean;
  disabled?: boolean;
  /** Stands in the place of a dial, and grows with it. */
  isLarge?: boolean;
  onPress: () => void;
}

/** One of the buttons under a control panel. */
export function ActionButton({ label, caption, icon: Icon, on = false, loading, disabled, isLarge, onPress }: Props) {
  const { styles, constants } = useLife();
  const face = on && { backgroundColor: constants.btnActiveBgColor, borderColor: constants.btnActiveBgColor };
  const white = on && { color: 'white' };
  const button = isLarge ? styles.main_controlpanel_modebtn : styles.main_controlpanel_actionbtn_btn;
  const iconSize = { width: button.width * 0.3, height: button.width * 0.3 };
  const iconStyle = [styles.main_controlpanel_actionbtn_icon, iconSize, white];
  return (
    <Touch
      label={label ?? caption}
      aria-pressed={on}
      disabled={disabled}
      onPress={onPress}
      style={[button, face, disabled && !loading && { opacity: 0.5 }]}
    >
      {loading ? <IconLoading style={iconStyle} /> : <Icon style={iconStyle} />}
      <Text style={[styles.main_controlpanel_actionbtn_text, { fontSize: button.width * 0.11 }, white]}>{caption}</Text>
    </Touch>
  );
}
