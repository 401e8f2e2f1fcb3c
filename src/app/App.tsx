import { Text, View } from 'react-native';

import { LifeThemeProvider, useLife } from '../theme/LifeTheme';

function Home() {
  const { styles, constants } = useLife();
  return (
    <View style={[styles.main_centered, { flex: 1, backgroundColor: constants.appBgColor }]}>
      <Text style={styles.main_plainheader_title}>{constants.brandName}</Text>
    </View>
  );
}

export function App() {
  return (
    <LifeThemeProvider>
      <Home />
    </LifeThemeProvider>
  );
}
