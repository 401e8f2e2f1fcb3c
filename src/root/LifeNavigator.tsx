import { createDrawerNavigator, useDrawerStatus } from '@react-navigation/drawer';
import { getFocusedRouteNameFromRoute, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { type ComponentProps, type ComponentType, Fragment, type PropsWithChildren, useEffect } from 'react';

import { brand } from '../brand/brand';
import { forgetOtherPages } from '../control/infoMessage';
import { leaveFailures } from '../data';
import { BrokenPage } from '../frames/BrokenPage';
import { lifeScreens, pages, routeNames } from '../life/screens';
import { routes } from '../life/screens/routes';
import { DEVICE_TYPE } from '../platform/device';
import { Inert } from '../platform/Inert';
import { useLessMotion } from '../platform/useLessMotion';
import { useApp } from '../state/app';
import { isMenuOpen, type LifeRoute, type LifeRoutes, navigation } from '../state/navigation';
import { useLife } from '../theme/LifeTheme';
import { Boundary } from '../widgets/Boundary';
import { fetchEarly } from '../widgets/later';
import { leadToSignIn } from './followSignIn';
import { linking } from './linking';
import { MenuDrawer } from './MenuDrawer';
import { useNavigationTheme } from './useNavigationTheme';

const Drawer = createDrawerNavigator();
const Stack = createStackNavigator<LifeRoutes>();

/** After how many milliseconds the other pages are fetched: they open at once, and without a connection too. */
const HOME_FIRST = 1000;

type RouterChange = NonNullable<ComponentProps<typeof Stack.Navigator>['UNSTABLE_router']>;

/**
 * Navigating to a page that is open goes back to it, in place of opening it a second time. Going back first closes the
 * menu: what the stack leaves, the drawer around it does.
 */
const goBackInOrder: RouterChange = ({ getStateForAction }) => ({
  getStateForAction(state, action, options) {
    if (action.type === 'GO_BACK' && isMenuOpen()) return null;
    const isWayBack = action.type === 'NAVIGATE';
    return getStateForAction(
      state,
      isWayBack ? { ...action, payload: { ...action.payload, pop: true } } : action,
      options,
    );
  },
});

/** One category may lead to another: those are two pages. */
const categoryOf = ({ params = {} }: { params: object | undefined }) =>
  'category' in params ? String(params.category) : undefined;

/** What was told on a page goes with it. */
function onPageChange() {
  leadToSignIn();
  forgetOtherPages();
  leaveFailures();
}

interface Props {
  /** In place of the theme's own ones. */
  screens?: Readonly<Partial<Record<LifeRoute, ComponentType>>>;
  /** Stays around all screens, beneath the menu. */
  Surroundings?: ComponentType<PropsWithChildren>;
}

function LifeStack({ screens, Surroundings = Fragment }: Props) {
  const isBehindMenu = useDrawerStatus() === 'open';
  const isStill = useLessMotion() && DEVICE_TYPE !== 'web'; // there pages change at once
  return (
    <Inert isInert={isBehindMenu}>
      <Surroundings>
        <Stack.Navigator
          initialRouteName="LifeHome"
          // In a browser a card is else as high as its content, and nothing in it scrolls.
          // On iOS a drag from the edge leads back: by default it takes those of a dial's lower end, too.
          screenOptions={{
            headerShown: false,
            cardStyle: { flex: 1 },
            gestureResponseDistance: 20,
            animation: isStill ? 'fade' : undefined,
          }}
          UNSTABLE_router={goBackInOrder}
          screenLayout={({ children }) => <Boundary instead={<BrokenPage />}>{children}</Boundary>}
        >
          {routeNames.map((name) => (
            <Stack.Screen
              key={name}
              name={name}
              component={screens?.[name] ?? lifeScreens[name]}
              getId={name === 'LifeCategory' ? categoryOf : undefined}
              options={{ title: `${routes[name].title} – ${brand.brandName}` }}
            />
          ))}
        </Stack.Navigator>
      </Surroundings>
    </Inert>
  );
}

/** A stack of screens beside the menu. */
export function LifeNavigator(around: Props) {
  const { constants } = useLife();
  const homeIsOpen = useApp((app) => app.homeIsOpen);
  const isSignedOut = useApp((app) => app.signedIn === false);
  useEffect(() => {
    if (isSignedOut) leadToSignIn();
  }, [isSignedOut]);
  useEffect(() => {
    if (!homeIsOpen) return;
    const timer = setTimeout(() => void fetchEarly(pages).catch(() => {}), HOME_FIRST); // a page that is opened asks again
    return () => clearTimeout(timer);
  }, [homeIsOpen]);
  return (
    <NavigationContainer
      ref={navigation}
      linking={linking}
      theme={useNavigationTheme()}
      onReady={leadToSignIn}
      onStateChange={onPageChange}
    >
      <Drawer.Navigator
        drawerContent={(props) => <MenuDrawer {...props} />}
        screenOptions={({ route }) => ({
          headerShown: false,
          header: () => null, // the library makes its own one also where none is shown
          drawerType: 'front',
          // Nobody needs the menu beneath the start cover; from other pages a swipe from the edge leads back.
          swipeEnabled: homeIsOpen && (getFocusedRouteNameFromRoute(route) ?? 'LifeHome') === 'LifeHome',
          swipeEdgeWidth: 24,
          drawerStyle: { width: Math.round(Math.min(320 * constants.zoomfactor, constants.devRealWidth * 0.85)) },
        })}
      >
        <Drawer.Screen name="Life" options={{ drawerItemStyle: { display: 'none' } }}>
          {() => <LifeStack {...around} />}
        </Drawer.Screen>
      </Drawer.Navigator>
    </NavigationContainer>
  );
}
