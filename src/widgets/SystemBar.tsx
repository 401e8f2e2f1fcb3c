import { useIsFocused } from '@react-navigation/native';
import { StatusBar } from 'react-native';

import { useLife } from '../theme/LifeTheme';

/** The system's clock and signs at the top edge, readable on the app's ground. The one that came last counts. */
export function SystemBar() {
  const { isDark } = useLife().constants;
  return <StatusBar barStyle={isDark ? 'light-content' : 'dark-content'} />;
}

/** The system's bar on a picture, while its screen is in front. */
export const SystemBarOnPicture = () => useIsFocused() && <StatusBar barStyle="light-content" />;
