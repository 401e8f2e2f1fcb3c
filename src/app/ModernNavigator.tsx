import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { useEffect } from 'react';

import { modernScreens } from '../modern';
import { ScreenUnavailable } from '../modern/ScreenUnavailable';
import { isMobile } from '../platform/device';
import { useNavigationTheme } from './useNavigationTheme';

const phoneRoutes = [
  'Home',
  'AirconSys',
  'AirconZone',
  'AirconAirflow',
  'AirconSchedule',
  'SplitSys',
  'SplitFave',
  'RGBLight',
  'DimmerLight',
  'RollerBlind',
  'Outlet',
  'Lock',
  'GarageDoor',
  'TempControl',
  'DeviceFav',
  'ReticRatio',
  'ReticStation',
  'ReticProgram',
  'PowerChannel',
  'PowerChart',
  'SolarDiverter',
  'Farreach',
  'Weather',
  'AirQuality',
  'Music',
  'DevsLayout',
  'SecurityCamera',
  'SecurityGarageDoor',
] as const;
/** On a tablet the home shows all other screens inside itself. */
const tabletRoutes = ['Home', 'PowerChart'] as const;

const Stack = createStackNavigator();

/** The older interface: a stack of screens that draw their own headers. */
export function MainStack() {
  useEffect(() => {
    if (globalThis.document) globalThis.history.replaceState(null, '', `/${globalThis.location.search}`);
  }, []);
  return (
    <NavigationContainer theme={useNavigationTheme()}>
      <Stack.Navigator initialRouteName="Home" screenOptions={{ headerShown: false, title: '' }}>
        {(isMobile() ? phoneRoutes : tabletRoutes).map((name) => (
          <Stack.Screen key={name} name={name} getComponent={() => modernScreens[name]?.() ?? ScreenUnavailable} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>
  );
}
