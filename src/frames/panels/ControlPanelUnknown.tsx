import { Text, View } from 'react-native';

import { IconLoading } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';

/** For a type code that no panel serves. */
export function ControlPanelUnknown() {
  const { styles, constants } = useLife();
  return (
    <View style={[styles.main_centered, { gap: constants.space.l, padding: constants.space.xl }]}>
      <Text style={[styles.value, { textAlign: 'center' }]}>
        This is a new device type or something wrong with device settings
      </Text>
      <IconLoading style={styles.icon_large} />
    </View>
  );
}
