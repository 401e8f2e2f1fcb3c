import { Image } from 'react-native';

import { buildSettings } from '../../platform/settings';
import { goHome } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { Touch } from '../../widgets/Touch';

/** What a wall controller in a shop shows until somebody touches it. The home lies beneath. */
export function NuScreenDemoHome() {
  const { styles } = useLife();
  return (
    <Touch label="Show the home" onPress={goHome} style={styles.fill}>
      <Image
        source={{ uri: buildSettings.demoPictureURL }}
        resizeMode="cover"
        onError={goHome}
        style={{ width: '100%', height: '100%' }}
      />
    </Touch>
  );
}
