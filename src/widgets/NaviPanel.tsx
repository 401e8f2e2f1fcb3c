/*
 * Draws the four main buttons, in a bar at the bottom or in a column at the left, and decides what
 * a tap on each does. Both panels take their styles from `parts` and leave the buttons to
 * `Buttons`; the orientation decides which of the two gets them, so a screen that holds both shows
 * one set. Taps look up the current route through `isOn` and then move on with `open` or
 * `resetTo`. Within the wizard all four taps go to `leaveWizard` instead.
 */
import { BackHandler, Text, View } from 'react-native';
import { ask } from '../control/questions';
import { abandonWork } from '../control/useLeaveGuard';
import { useTimeout } from '../data';
import { IconNaviCategory, IconNaviHome, IconNaviMenu, IconNaviRoom } from '../icons/life';
import { DEMO_SITE } from '../protocol';
import { isDemo, useApp } from '../state/app';
import { isOnDiagnosis, type LifeRoute, navigation, resetTo, toggleMenu } from '../state/navigation';
import { type LifeTheme, useLife } from '../theme/LifeTheme';
import { useOwnStyles } from '../theme/useOwnStyles';
import { Touch } from './Touch';

interface NaviPanelProps {
  /** The screen is a step of the setup wizard: every button first asks whether to leave it. */
  fromwizardsys?: unknown;
  /** Reads the diagnosis page anew before HOME leaves it. */
  onRefresh?: () => void;
}

/**
 * In landscape the bar keeps its height but turns transparent, while in portrait the column
 * shrinks to a width of 0, apart from its inset.
 */
const parts = ({ styles, constants }: LifeTheme) => {
  const { naviBottomHeight, insets, isLandscape, cardBgColor, zoomfactor, space, font } = constants;
  // With a zoom factor of 1.5 this is 105, so a button in the column may grow to a height of 210.
  const side = Math.round(70 * zoomfactor);
  const button = { ...styles.centred, flex: 1, gap: space.xs / 2 } as const;
  return {
    bar: {
      ...styles.row,
      height: Math.round(naviBottomHeight) + insets.bottom,
      paddingBottom: insets.bottom,
      backgroundColor: isLandscape ? 'transparent' : cardBgColor,
    },
    button: { ...button, height: side },
    column: {
      width: isLandscape ? side + insets.left : 0,
      paddingLeft: insets.left,
      paddingTop: insets.top,
      paddingBottom: insets.bottom,
      backgroundColor: cardBgColor,
    },
    columnButton: { ...button, width: side, maxHeight: side * 2 },
    text: { ...styles.note, fontSize: Math.round(font.small * 0.8), textAlign: 'center' },
  } as const;
};

/**
 * Spread just onto the panel that holds the buttons; the empty one would otherwise be announced as
 * a second landmark.
 */
const landmark = { role: 'navigation', 'aria-label': 'Main' } as const;

/** HOME, ROOM, CATEGORY and MENU along the bottom edge, in portrait. */
export function NaviPanel(props: NaviPanelProps) {
  const { constants } = useLife();
  const own = useOwnStyles(parts);
  const hasPicture = useApp((app) => app.hasDemoPicture);
  // Stands after the hooks, which React needs to run in the same order at each drawing, even when
  // `hasNaviBar` changes.
  if (!constants.hasNaviBar) return null;
  return (
    <View {...(!constants.isLandscape && landmark)} style={own.bar}>
      {!constants.isLandscape && <Buttons style={own.button} hasPicture={hasPicture} {...props} />}
    </View>
  );
}

/** In landscape the buttons stand down the left edge. */
export function LeftNaviPanel(props: NaviPanelProps) {
  const { constants } = useLife();
  const own = useOwnStyles(parts);
  if (!constants.hasNaviBar) return null;
  return (
    <View {...(constants.isLandscape && landmark)} style={own.column}>
      {constants.isLandscape && <Buttons style={own.columnButton} {...props} />}
    </View>
  );
}

interface ButtonsProps extends NaviPanelProps {
  style: object;
  /** HOME leads to the one that stands over the home. */
  hasPicture?: boolean;
}

function Buttons({ style, hasPicture, fromwizardsys, onRefresh }: ButtonsProps) {
  const isInDemo = useApp(isDemo);
  // A missing id or one that isn't a number becomes NaN or 0, and neither is above 90, so ROOM is
  // then off unless the id is `DEMO_SITE`.
  const hasRooms = useApp(({ selectedsiteid: site }) => Number(site) > 90 || site === DEMO_SITE);
  const later = useTimeout();

  // With a demo picture `resetTo` gets `LifeHome` and `LifeDemoHome`, from `LifeSite` or
  // `LifeSelection` it gets `LifeHome` alone, and from any other route a plain navigate will do.
  const goHome = () => {
    if (hasPicture) resetTo({ name: 'LifeHome' }, { name: 'LifeDemoHome' });
    else if (isOn('LifeSite', 'LifeSelection')) resetTo({ name: 'LifeHome' });
    else open('LifeHome');
  };
  // On `LifeHome` itself HOME asks the system to exit the app, unless a picture stands over the
  // home. The order matters: this test comes before the one for the diagnosis page.
  const pressHome = () => {
    if (isOn('LifeHome') && !hasPicture) return BackHandler.exitApp();
    if (!onRefresh || !isOnDiagnosis()) return goHome();
    onRefresh();
    // The two seconds run from the call of `onRefresh`; its result isn't awaited.
    later('home', 2000, goHome);
  };
  // Any answer but "Leave" keeps the user in the wizard. "Leave" goes home directly, past the exit
  // and the refresh in `pressHome`, whichever button was tapped.
  const leaveWizard = async () => {
    const message = 'Would you like to leave without completing setup?';
    const answer = await ask('Exit Wizard', ['Leave', 'Stay'], { message, dismissable: true, destructive: 'Leave' });
    if (answer !== 'Leave') return;
    abandonWork();
    goHome();
  };

  const buttons: readonly NaviButtonProps[] = [
    { label: isInDemo ? 'DEMO MODE' : 'HOME', marked: isInDemo, icon: 'IconNaviHome', onPress: pressHome },
    // An account without a location has none.
    { label: 'ROOM', icon: 'IconNaviRoom', isOff: !hasRooms, onPress: () => !isOn('LifeRooms') && open('LifeRooms') },
    { label: 'CATEGORY', icon: 'IconNaviCategory', onPress: () => !isOn('LifeCategories') && open('LifeCategories') },
    { label: 'MENU', icon: 'IconNaviMenu', onPress: toggleMenu },
  ];
  // The wizard overrides the off state as well as the tap: even without rooms, ROOM must be able
  // to ask. The icon serves as key because HOME's label changes in demo mode.
  return buttons.map((button) => (
    <NaviButton
      key={button.icon}
      {...button}
      isOff={button.isOff && !fromwizardsys}
      style={style}
      onPress={fromwizardsys ? () => void leaveWizard() : button.onPress}
    />
  ));
}

const icons = { IconNaviHome, IconNaviRoom, IconNaviCategory, IconNaviMenu };

interface NaviButtonProps {
  label: string;
  icon: keyof typeof icons;
  marked?: boolean;
  isOff?: boolean;
  style?: object;
  /**
   * May yield anything: ROOM and CATEGORY give `false` when their page is already open.
   */
  onPress: () => unknown;
}

function NaviButton({ label, marked, isOff, icon, style, onPress }: NaviButtonProps) {
  const Icon = icons[icon];
  const { styles, constants } = useLife();
  const own = useOwnStyles(parts);
  return (
    <Touch label={label} disabled={isOff} onPress={onPress} style={[style, isOff && { opacity: 0.4 }]}>
      <Icon style={styles.icon} />
      <Text allowFontScaling={false} style={[own.text, marked && { color: constants.faultColor }]}>
        {label}
      </Text>
    </Touch>
  );
}

// The route is read at the tap: the same panel stands on every screen.
const route = () => (navigation.isReady() ? navigation.getCurrentRoute() : undefined);
/**
 * False for whatever names it gets until the navigation is ready, since `route()` is undefined
 * till then.
 */
const isOn = (...names: readonly LifeRoute[]) => names.some((name) => name === route()?.name);

/**
 * Does nothing before the navigation is ready, as React Navigation can't handle an action without
 * a mounted container.
 */
function open(name: 'LifeHome' | 'LifeRooms' | 'LifeCategories') {
  if (navigation.isReady()) navigation.navigate(name);
}
