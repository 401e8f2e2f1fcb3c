import { View } from 'react-native';

import { IconLoading } from '../icons/life';
import { useLife } from '../theme/LifeTheme';

/** Stands in the middle of a page until there is something to show. */
export function LoadingPage() {
  const { styles } = useLife();
  return (
    <View accessible role="progressbar" aria-label="Loading" style={styles.main_centered}>
      <IconLoading style={styles.icon_large} />
    </View>
  );
}
