import { Text, View } from 'react-native';

import { send } from '../data';
import { appCommand } from '../protocol';
import { useLife } from '../theme/LifeTheme';
import { Button } from '../widgets/Touch';

/** For a route whose screen this build doesn't have: says so, and leads back to the other interface. */
export function ScreenUnavailable() {
  const { styles, constants } = useLife();
  return (
    <View style={[styles.main, styles.main_centered, { gap: constants.space.l, padding: constants.space.xl }]}>
      <Text role="heading" style={styles.title}>
        Old UI
      </Text>
      <Text style={[styles.value, { textAlign: 'center' }]}>This page is not available.</Text>
      <Button title="Switch to New UI" onPress={() => void send(appCommand('switchTheme', 'life'))} />
    </View>
  );
}
