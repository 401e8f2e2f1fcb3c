/*
 * Fills the panel's place with a centred sentence and a large loading icon; it takes no props and
 * reads only the theme, so it says the same of whichever component is open.
 */
import { Text, View } from 'react-native';

import { IconLoading } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';

/** The panel of components whose type code no other one serves. */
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
