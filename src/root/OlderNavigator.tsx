/*
 * Puts the older interface around the same navigator that the usual one uses, by handing it other
 * screens, other panels and a frame. The frame takes the insets off the window, then gives the
 * pages the whole rest on a phone, or a column beside the permanent home on a tablet. Each part
 * gets a theme of its own measured size, so screens lay themselves out for their part and not for
 * the window.
 */
import type { PropsWithChildren } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { PageTopContext } from '../frames/AboveKeyboard';
import { OwnPanelsContext } from '../frames/panels/ownPanels';
import { IconRecipeBlock } from '../icons/older';
import { IconDevice } from '../icons/older/devices';
import { ScreenMain } from '../older/home/ScreenMain';
import { OwnLightPanel } from '../older/panels/OwnLightPanel';
import { UnitPanel } from '../older/panels/UnitPanel';
import { ZonePanel } from '../older/panels/ZonePanel';
import { RecipesHead } from '../older/RecipesHead';
import { ScreenMessages } from '../older/ScreenMessages';
import { ScreenWeather, Weather } from '../older/ScreenWeather';
import { HubGate, HubGuard } from '../older/settings/HubGate';
import { ScreenSettings } from '../older/settings/ScreenSettings';
import { Tabline } from '../older/Tabline';
import { isMobile } from '../platform/device';
import { LifeThemeProvider, useLife, useScreenInsets } from '../theme/LifeTheme';
import { noInsets } from '../theme/lifeConstants';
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
 * The home already stands at the side of a tablet, so the start page of the stack shows the
 * weather instead. Routes named in neither set fall back to the usual screens.
 */
const tabletScreens = { ...phoneScreens, LifeHome: Weather };

/**
 * Kept outside the component so that the context value stays the same object, and a new render of
 * MainStack alone doesn't make its readers render again.
 */
const own = {
  unit: UnitPanel,
  zone: ZonePanel,
  light: OwnLightPanel,
  device: IconDevice,
  recipeBlock: IconRecipeBlock,
  recipesHead: RecipesHead,
  hubGate: HubGate,
  hubGuard: HubGuard,
};

/** What the system's bars and the camera leave of the screen; on a tablet the home stays there beside all other pages. */
function Surroundings({ children }: PropsWithChildren) {
  const window = useWindowDimensions();
  const { top, right, bottom, left } = useScreenInsets();
  // Must match the padding below. A window of 1280 by 800 with 24 at the top and nothing elsewhere
  // leaves 1280 by 776.
  const size = { width: window.width - left - right, height: window.height - top - bottom };
  const { backgroundColor } = useLife().styles.main;
  return (
    <View
      style={{
        flex: 1,
        backgroundColor,
        paddingTop: top,
        paddingRight: right,
        paddingBottom: bottom,
        paddingLeft: left,
      }}
    >
      <OlderThemeProvider {...size}>
        {isMobile() ? (
          <Part {...size} top={top}>
            {children}
          </Part>
        ) : (
          <HomeAndPages height={size.height} top={top}>
            {children}
          </HomeAndPages>
        )}
      </OlderThemeProvider>
    </View>
  );
}

/**
 * The size is what the part's content may fill, with insets and tabs already taken off.
 */
interface PartProps extends PropsWithChildren {
  width: number;
  height: number;
  /** From the upper edge of the screen. */
  top: number;
}

/** A part of the screen: no bar lies over it. */
const Part = ({ top, children, ...size }: PartProps) => (
  <PageTopContext value={top}>
    <LifeThemeProvider look="older" insets={noInsets} {...size}>
      {children}
    </LifeThemeProvider>
  </PageTopContext>
);

/**
 * Rendered inside OlderThemeProvider, whose constants give the widths of both columns.
 */
function HomeAndPages({ height, top, children }: Omit<PartProps, 'width'>) {
  const { styles, constants } = useOlder();
  const { homeWidth, pageWidth } = constants;
  // The tab line's height is taken from the pages' height and added to their top. With 776 left, a
  // top of 24 and tabs of 50, the pages get 726, starting at 74. The home has no tabs above it and
  // keeps the full height.
  const tabs = styles.sub_tabline_row.minHeight;
  return (
    <View style={[styles.fill, { flexDirection: 'row' }]}>
      <Part width={homeWidth} height={height} top={top}>
        <View style={{ width: homeWidth }}>
          <ScreenMain />
        </View>
      </Part>
      <Part width={pageWidth} height={height - tabs} top={top + tabs}>
        <View style={styles.fill}>
          <Tabline />
          {children}
        </View>
      </Part>
    </View>
  );
}

/** The older interface: its own home, and behind it all other pages in its colours. */
export const MainStack = () => (
  <OwnPanelsContext value={own}>
    <LifeNavigator screens={isMobile() ? phoneScreens : tabletScreens} Surroundings={Surroundings} />
  </OwnPanelsContext>
);
