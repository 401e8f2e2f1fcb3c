/*
 * Puts together the root of the app: `App` wraps gestures and theme around either the widget page
 * or `Home`, with the hosts for notices, sheets and alerts beside it. `Home` starts the app and
 * picks the navigator by the theme in the shared state.
 */
import { useEffect } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

import { useApp } from '../state/app';
import { LifeThemeProvider } from '../theme/LifeTheme';
import { AlertHost } from '../widgets/alert';
import { SheetHost } from '../widgets/messageSheet';
import { Notices } from '../widgets/Notices';
import { LifeNavigator } from './LifeNavigator';
import { MainStack } from './ModernNavigator';
import { startUp } from './startUp';

/** `/?kit` shows all widgets and icons. The bundler leaves the page out of other builds. */
const Kit =
  (__DEV__ || process.env.EXPO_PUBLIC_KIT === '1') && globalThis.location?.search.includes('kit')
    ? (require('../widgets/KitPage') as typeof import('../widgets/KitPage')).KitPage
    : undefined;

/**
 * startUp runs once per mount, so a change of theme swaps the navigator without a second start,
 * and the widget page shows without it.
 */
function Home() {
  const theme = useApp((app) => app.theme);
  useEffect(startUp, []);
  return theme === 'modern' ? <MainStack /> : <LifeNavigator />;
}

export function App() {
  return (
    <GestureHandlerRootView>
      <LifeThemeProvider>
        {Kit ? <Kit /> : <Home />}
        <Notices />
        <SheetHost />
        <AlertHost />
      </LifeThemeProvider>
    </GestureHandlerRootView>
  );
}
