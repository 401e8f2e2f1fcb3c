/*
 * Draws an icon at one and a half times the large size, centred, in the active ink colour and
 * hidden from screen readers.
 */
import { View } from 'react-native';

import { type Icon, styled } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';

/** The picture over the title of a step. */
export function StepIcon({ icon }: { icon: Icon }) {
  const { styles, constants } = useLife();
  const side = 1.5 * constants.icon.large;
  return (
    <View aria-hidden style={styles.centred}>
      {styled(icon, { width: side, height: side, color: constants.activeInkColor })}
    </View>
  );
}
