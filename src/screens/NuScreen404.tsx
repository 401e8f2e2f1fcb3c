import { useRoute } from '@react-navigation/native';
import { Text, View } from 'react-native';

import { useLifeNavigation } from '../state/navigation';
import { useLife } from '../theme/LifeTheme';
import { Button } from '../widgets/Touch';
import { routeTitles } from './routeTitles';
import { ScreenFrame } from './ScreenFrame';

/** For an address that leads nowhere, and for a screen that this build doesn't have. */
export function NuScreen404() {
  const { styles, constants } = useLife();
  const { navigate } = useLifeNavigation();
  const title = routeTitles[useRoute().name as keyof typeof routeTitles] ?? 'Not Found';
  return (
    <ScreenFrame title={title}>
      <View style={[styles.main_centered, { gap: constants.space.l, padding: constants.space.xl }]}>
        <Text style={[styles.value, { textAlign: 'center' }]}>This page is not available.</Text>
        <Button title="Go Home" onPress={() => navigate('LifeHome')} />
      </View>
    </ScreenFrame>
  );
}
