import type { ComponentType } from 'react';
import { View } from 'react-native';

import type { LifeIconProps } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';

/** Over the title of a step. */
export function StepIcon({ icon: Icon }: { icon: ComponentType<LifeIconProps> }) {
  const { styles, constants } = useLife();
  const side = 1.5 * constants.icon.large;
  return (
    <View aria-hidden style={styles.centred}>
      <Icon style={{ width: side, height: side, color: constants.activeInkColor }} />
    </View>
  );
}
