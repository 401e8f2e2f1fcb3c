import { View } from 'react-native';

import { useLife } from '../../theme/LifeTheme';
import { LeftNaviPanel, NaviPanel } from '../../widgets/NaviPanel';
import { StartCover } from './StartCover';

/** The home of the life theme, under its cover until the app knows which home it is. */
export function NuScreenHome() {
  const { styles } = useLife();
  return (
    <View style={[styles.main, { flexDirection: 'row' }]}>
      <LeftNaviPanel />
      <View style={styles.fill}>
        <View role="main" style={styles.fill} />
        <NaviPanel />
      </View>
      <StartCover />
    </View>
  );
}
