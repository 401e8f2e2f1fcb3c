/*
 * Shows the app's pages in the older look by handing its own screens, panels and hub gates to the
 * shared `LifeNavigator`. `MainStack` puts the panels into a context and the theme around `Pages`,
 * which takes its widths from there. On a phone the navigator fills the window; on a tablet it
 * shares the window with the home column and the tab line.
 */
import { useWindowDimensions, View } from 'react-native';
import { OwnPanelsContext } from '../frames/panels/ownPanels';
import { IconRecipeBlock } from '../icons/older';
import { IconDevice } from '../icons/older/devices';
import { ScreenMain } from '../older/home/ScreenMain';
import { OwnLightPanel } from '../older/panels/OwnLightPanel';
import { UnitPanel } from '../older/panels/UnitPanel';
import { ZonePanel } from '../older/panels/ZonePanel';
import { ScreenMessages } from '../older/ScreenMessages';
import { ScreenWeather, Weather } from '../older/ScreenWeather';
import { HubGate, HubGuard } from '../older/settings/HubGate';
import { ScreenSettings } from '../older/settings/ScreenSettings';
import { Tabline } from '../older/Tabline';
import { isMobile } from '../platform/device';
import { LifeThemeProvider } from '../theme/LifeTheme';
import { OlderThemeProvider, useOlder } from '../theme/older';
import { LifeNavigator } from './LifeNavigator';

/** What looks otherwise than in the usual interface. */
const phoneScreens = {
  LifeHome: ScreenMain,
  LifeWeather: ScreenWeather,
  LifeMessages: ScreenMessages,
  LifeDevices: ScreenSettings,
};
/**
 * Spread first and then overridden: a tablet keeps the phone's weather, message and settings
 * screens, and only `LifeHome` differs, because the home is already in the column.
 */
const tabletScreens = { ...phoneScreens, LifeHome: Weather };

const own = {
  unit: UnitPanel,
  zone: ZonePanel,
  light: OwnLightPanel,
  device: IconDevice,
  recipeBlock: IconRecipeBlock,
  hubGate: HubGate,
  hubGuard: HubGuard,
};

/** On a tablet the home stays beside all other pages. */
function Pages() {
  // The window's height is read through a hook, so turning the tablet renders the pages with their
  // new height.
  const { height } = useWindowDimensions();
  const { styles, constants } = useOlder();
  const { homeWidth, pageWidth } = constants;
  if (isMobile()) return <LifeNavigator screens={phoneScreens} />;
  // The column has a theme provider of its own, because it is `homeWidth` wide while the pages are
  // told `pageWidth`.
  const beside = (
    <LifeThemeProvider look="older" width={homeWidth}>
      <View style={{ width: homeWidth }}>
        <ScreenMain />
      </View>
    </LifeThemeProvider>
  );
  return (
    <LifeThemeProvider look="older" width={pageWidth} height={height - styles.sub_tabline_row.minHeight}>
      <LifeNavigator screens={tabletScreens} beside={beside} above={<Tabline />} />
    </LifeThemeProvider>
  );
}

/** The older interface: its own home, and behind it all other pages in its colours. */
export const MainStack = () => (
  <OwnPanelsContext value={own}>
    <OlderThemeProvider>
      <Pages />
    </OlderThemeProvider>
  </OwnPanelsContext>
);
