/*
 * Shows the app's pages in the modern look by handing its own screens and panels to the shared
 * `LifeNavigator`. `MainStack` provides the panels and the theme, and `Pages` reads its sizes from
 * that theme, so it has to be rendered inside. A phone gets the navigator alone; a tablet gets the
 * home in a column beside it and the tab line above.
 */
import { useWindowDimensions, View } from 'react-native';

import { IconRecipeBlock } from '../icons/modern';
import { IconDevice } from '../icons/modern/devices';
import { OwnPanelsContext } from '../life/panels/ownPanels';
import { ScreenMain } from '../modern/home/ScreenMain';
import { OwnLightPanel } from '../modern/panels/OwnLightPanel';
import { UnitPanel } from '../modern/panels/UnitPanel';
import { ZonePanel } from '../modern/panels/ZonePanel';
import { ScreenMessages } from '../modern/ScreenMessages';
import { ScreenWeather, Weather } from '../modern/ScreenWeather';
import { ScreenSettings } from '../modern/settings/ScreenSettings';
import { Tabline } from '../modern/Tabline';
import { isMobile } from '../platform/device';
import { LifeThemeProvider } from '../theme/LifeTheme';
import { ModernThemeProvider, useModern } from '../theme/modern';
import { LifeNavigator } from './LifeNavigator';

/** What looks otherwise than in the usual interface. */
const phoneScreens = {
  LifeHome: ScreenMain,
  LifeWeather: ScreenWeather,
  LifeMessages: ScreenMessages,
  LifeDevices: ScreenSettings,
};
/**
 * The home already stands in the side column of a tablet, so its route shows the weather;
 * otherwise `ScreenMain` would be there twice.
 */
const tabletScreens = { ...phoneScreens, LifeHome: Weather };

const own = {
  unit: UnitPanel,
  zone: ZonePanel,
  light: OwnLightPanel,
  device: IconDevice,
  recipeBlock: IconRecipeBlock,
};

/** On a tablet the home stays beside all other pages. */
function Pages() {
  // Both hooks stand before the return for phones, since React needs the same hooks in each
  // render.
  const { height } = useWindowDimensions();
  const { styles, constants } = useModern();
  const { homeWidth, pageWidth } = constants;
  if (isMobile()) return <LifeNavigator screens={phoneScreens} />;
  const beside = (
    <LifeThemeProvider look="modern" width={homeWidth}>
      <View style={{ width: homeWidth }}>
        <ScreenMain />
      </View>
    </LifeThemeProvider>
  );
  // The tab line takes its height from the pages: a window of 800 with a row of 60 leaves them
  // 740.
  return (
    <LifeThemeProvider look="modern" width={pageWidth} height={height - styles.sub_tabline_row.minHeight}>
      <LifeNavigator screens={tabletScreens} beside={beside} above={<Tabline />} />
    </LifeThemeProvider>
  );
}

/** The older interface: its own home, and behind it all other pages in its colours. */
export const MainStack = () => (
  <OwnPanelsContext value={own}>
    <ModernThemeProvider>
      <Pages />
    </ModernThemeProvider>
  </OwnPanelsContext>
);
