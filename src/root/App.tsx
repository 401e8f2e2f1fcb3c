import { type PropsWithChildren, useEffect } from 'react';
import { Dimensions, View } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';

import { markFocus } from '../platform/focus';
import { GestureRoot } from '../platform/GestureRoot';
import { useApp } from '../state/app';
import { LifeThemeProvider, useLife } from '../theme/LifeTheme';
import { noInsets } from '../theme/lifeConstants';
import { later } from '../widgets/later';
import { AlertHost } from '../widgets/root/AlertHost';
import { CallScreen } from '../widgets/root/CallScreen';
import { Messages } from '../widgets/root/Messages';
import { Notices } from '../widgets/root/Notices';
import { SheetHost } from '../widgets/root/SheetHost';
import { SystemBar } from '../widgets/SystemBar';
import { LifeNavigator } from './LifeNavigator';
import { startUp } from './startUp';

/** `/?kit` shows all widgets and icons. The bundler leaves the page out of other builds. */
const Kit =
  (__DEV__ || process.env.EXPO_PUBLIC_KIT === '1') && globalThis.location?.search.includes('kit')
    ? later(() => import('../widgets/KitPage'), 'KitPage')
    : undefined;

/** What stands under the older interface until it is fetched, and where it can't be. */
function Ground({ children }: PropsWithChildren) {
  const { styles, constants } = useLife();
  return <View style={[styles.fill, { backgroundColor: constants.appBgColor }]}>{children}</View>;
}

const MainStack = later(() => import('./OlderNavigator'), 'MainStack', Ground);

/** A browser tells its insets only once the page is there, which needn't wait for them. */
const metrics = initialWindowMetrics ?? { frame: { x: 0, y: 0, ...Dimensions.get('window') }, insets: noInsets };

function Home() {
  const theme = useApp((app) => app.theme);
  const { activeInkColor } = useLife().constants;
  useEffect(startUp, []);
  useEffect(() => markFocus(activeInkColor), [activeInkColor]);
  return theme === 'older' ? <MainStack /> : <LifeNavigator />;
}

export function App() {
  const look = useApp((app) => (app.theme === 'older' ? 'older' : undefined));
  return (
    <GestureRoot>
      <SafeAreaProvider initialMetrics={metrics}>
        <LifeThemeProvider look={look}>
          <SystemBar />
          {Kit ? <Kit /> : <Home />}
          <Messages>
            <Notices />
          </Messages>
          <SheetHost />
          <AlertHost />
          <CallScreen />
        </LifeThemeProvider>
      </SafeAreaProvider>
    </GestureRoot>
  );
}
