/*
 * Draws what the side drawer holds and carries out what its entries ask for. The drawer's status
 * decides whether the content is mounted and whether it takes input; the content itself is built
 * from the app's state: chosen site, installer code, sign-in and theme. Picking a location and
 * switching the installer mode both run through one path, which closes the menu, asks the open
 * pages, sets the site, goes home and only then does the caller's extra work. Page entries
 * likewise navigate from the callback given to the closing of the menu.
 */
import {
  type DrawerContentComponentProps,
  DrawerContentScrollView,
  DrawerItemList,
  useDrawerStatus,
} from '@react-navigation/drawer';
import { type ComponentType, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { brand } from '../brand/brand';
import { pagesMayClose } from '../control/useLeaveGuard';
import { send, useRows } from '../data';
import type { IconProps } from '../icons/life';
import {
  IconBell,
  IconDemoMode,
  IconGear,
  IconInfo,
  IconInstaller,
  IconMusic,
  IconNaviHome,
  IconRecipe,
  IconRouter,
  IconScene,
  IconTheme,
  IconUser,
  IconWeather,
  LogoMenu,
} from '../icons/life';
import { DEVICE_TYPE, IsWallController, isMobile } from '../platform/device';
import { Inert } from '../platform/Inert';
import { openLink } from '../platform/links';
import { buildSettings } from '../platform/settings';
import { ACCOUNT, appCommand, DEMO_SITE, INSTALLER_SITE, isLocation, siteIdOf } from '../protocol';
import { appState, isInstallerCode, themeWords, useApp } from '../state/app';
import { setInstallSiteList, setSelectedSiteId } from '../state/events';
import { closeMenu, goHome, navigation } from '../state/navigation';
import { useLife } from '../theme/LifeTheme';
import { SystemBar } from '../widgets/SystemBar';
import { Touch } from '../widgets/Touch';
import { ModalSites } from './ModalSites';
import { askLocalHubs, reloadSites } from './reloadAccount';

interface ItemProps {
  /**
   * Trailing characters that aren't letters, digits or underscores are shown but left out of the
   * accessible label.
   */
  label: string;
  icon: ComponentType<IconProps>;
  /**
   * Without it the icon takes the primary text colour and the text keeps its usual style.
   */
  color?: string;
  onPress: () => void;
}

function MenuItem({ label, icon: Icon, color, onPress }: ItemProps) {
  const { styles, constants } = useLife();
  // The pattern cuts the tail off the label for assistive use: "Location   ›" is read as
  // "Location", while "Switch to New UI" stays whole.
  return (
    <Touch
      label={label.replace(/\W+$/, '')}
      onPress={onPress}
      style={[
        styles.row,
        { minHeight: constants.touch, gap: constants.space.l, paddingHorizontal: constants.space.xl },
      ]}
    >
      <Icon style={[styles.icon, { color: color ?? constants.primaryTextColor }]} />
      <Text style={[styles.strong, !!color && { color }]}>{label}</Text>
    </Touch>
  );
}

function help(): void {
  void openLink(`${buildSettings.webHost}/faqs`);
  closeMenu();
}

/** Shows the home of another location, once the open pages have agreed to close. */
function changeSite(siteid: string, andThen: () => unknown = () => {}): void {
  closeMenu(async () => {
    // Choosing the site that is already selected ends here, so andThen doesn't run either. The
    // same happens when a page refuses to close: the selection stays as it was.
    if (siteid === appState().selectedsiteid || !(await pagesMayClose())) return;
    // The site is set before going home, and andThen comes last, so its work already finds the new
    // site selected.
    setSelectedSiteId(siteid);
    goHome();
    andThen();
  });
}

/** The demo home goes with its pages: the account has dropped it. */
async function endDemo(): Promise<void> {
  // The list is fetched again only after the command has been awaited; asked for sooner, it could
  // still hold the demo home.
  await send(appCommand('tidyDemo89Site'));
  await reloadSites();
}

/** Leads from a location to the installer's own site, from there back to a location, and out of the demo. */
function switchInstallerMode(): void {
  // Read once, at the press. The callback below runs after the selection has changed, yet its
  // selectedsiteid is still the site that was left, which is how it knows that the demo has ended.
  const { selectedsiteid, sitelist } = appState();
  if (selectedsiteid === INSTALLER_SITE) {
    // The demo home doesn't count as a place to return to. With only the installer's site and the
    // demo in the list, nothing is found and the LifeSite page opens instead.
    const location = sitelist.find((row) => isLocation(row) && siteIdOf(row) !== DEMO_SITE);
    if (location) changeSite(siteIdOf(location));
    else closeMenu(() => navigation.navigate('LifeSite'));
    return;
  }
  // From the demo this leads to the installer's site as well, so "Quit Demo Mode" and "Enter
  // Installer Mode" share this branch.
  changeSite(INSTALLER_SITE, () => {
    setInstallSiteList();
    if (selectedsiteid === DEMO_SITE) void endDemo();
    void askLocalHubs();
  });
}

/**
 * Keyed by site id, with "others" for all remaining sites. The colour is the name of a theme
 * constant, looked up when the entry is drawn, so it follows the theme.
 */
const modes = {
  [INSTALLER_SITE]: { label: 'Quit Installer Mode', icon: IconInstaller, color: 'dangerColor' },
  [DEMO_SITE]: { label: 'Quit Demo Mode', icon: IconDemoMode, color: 'dangerColor' },
  others: { label: 'Enter Installer Mode', icon: IconInstaller, color: 'elegantColor' },
} as const;

/** A finger can pull a closed menu out. In a browser none can, but the keys would still go through it. */
const isDrawnWhenClosed = DEVICE_TYPE !== 'web';
/** The app's start has more urgent things to draw than a menu that is closed, and one that closes is still seen. */
const LATER = 1500;

/** What the drawer at the side holds, in both interfaces. */
export function MenuDrawer(props: DrawerContentComponentProps) {
  const isOpen = useDrawerStatus() === 'open';
  const [isDrawn, setDrawn] = useState(false);
  // Opening sets isDrawn at once, so that the content is still there when the menu closes and
  // slides away. In a browser it is then unmounted after 1500 ms; elsewhere it stays, or is first
  // drawn that long after the start. Reopening sooner cancels the pending timer.
  useEffect(() => {
    const timer = setTimeout(() => setDrawn(isOpen || isDrawnWhenClosed), isOpen ? 0 : LATER);
    return () => clearTimeout(timer);
  }, [isOpen]);
  return (
    <>
      {isOpen && <SystemBar />}
      {(isDrawn || isOpen) && (
        <Inert isInert={!isOpen}>
          <Menu {...props} />
        </Inert>
      )}
    </>
  );
}

/** The keys go on in the menu when it opens, and where they were when it closes. */
function useKeys(isOpen: boolean) {
  // Focusable by code through its tabIndex of -1, without being a stop for the Tab key.
  const menu = useRef<View>(null);
  const before = useRef<Element>(null);
  // The focused element must be remembered before the focus moves into the menu. Outside a browser
  // this returns early, before touching the document, and nothing is remembered to go back to.
  useLayoutEffect(() => {
    if (!isOpen || isDrawnWhenClosed) return;
    before.current = globalThis.document.activeElement;
    menu.current?.focus();
  }, [isOpen]);
  // Not before the page beneath takes the focus again.
  useEffect(() => (isOpen ? () => (before.current as HTMLElement | null)?.focus() : undefined), [isOpen]);
  return menu;
}

type PageItem = readonly [
  page: 'LifeWeather' | 'LifeAccount' | 'LifeDevices' | 'LifeScenes' | 'LifeRecipes' | 'LifeMusic' | 'LifeMessages',
  label: string,
  icon: ComponentType<IconProps>,
];

/**
 * Shared by both lists below, so that page, label and icon stay the same in each.
 */
const scenes: PageItem = ['LifeScenes', 'Scenes', IconScene];
const recipes: PageItem = ['LifeRecipes', 'Recipes', IconRecipe];
const music: PageItem = ['LifeMusic', 'Music', IconMusic];
const account: PageItem = ['LifeAccount', 'Account', IconUser];

/**
 * A wall controller shows the same account page under another name and icon.
 */
const pageItems: readonly PageItem[] = [
  IsWallController ? ['LifeAccount', 'Settings', IconGear] : account,
  ['LifeDevices', 'Devices', IconRouter],
  scenes,
  recipes,
  music,
  ['LifeMessages', 'Notifications', IconBell],
];
/** The pages of the older interface, in the order of a tablet's tabs, which lead there, too. */
const oldPageItems: readonly PageItem[] = [
  ...(isMobile() ? [['LifeWeather', 'Weather', IconWeather] as const] : []),
  ['LifeMessages', 'Messages', IconBell],
  ['LifeDevices', 'Settings', IconGear],
  recipes,
  scenes,
  music,
  account,
];

function Menu(props: DrawerContentComponentProps) {
  const { constants } = useLife();
  const siteid = useApp((app) => app.selectedsiteid);
  const isInstaller = useApp((app) => isInstallerCode(app.installerCode)) && !IsWallController;
  // Only an explicit false counts as signed out; while the sign-in is undecided, the location
  // entry is shown.
  const isSignedIn = useApp((app) => app.signedIn !== false);
  const isOldUI = useApp((app) => app.theme === 'older');
  const [picksSite, setPicksSite] = useState(false);
  // On a wall controller this is false whatever site is selected, because isInstaller already
  // excludes it.
  const atInstallerSite = isInstaller && siteid === INSTALLER_SITE;
  const { space } = constants;

  const isOpen = useDrawerStatus() === 'open';
  // Set during rendering, so React renders again at once with the new value. Without it, a menu
  // that was closed with the picker showing would open with the picker again.
  if (picksSite && !isOpen) setPicksSite(false);
  const menu = useKeys(isOpen);
  // The speakers are asked for only while the menu is open. Until rows arrive the list counts as
  // empty, which hides Music.
  const { rows: speakers = [] } = useRows(isOpen ? ['Speakers', ACCOUNT] : []);

  // Holds page names or false, and false matches no page. At an ordinary location without speakers
  // this is [false, 'LifeMusic']: Recipes stays and Music goes. At the installer's site both go.
  const lacking = [atInstallerSite && recipes[0], (atInstallerSite || speakers.length === 0) && music[0]];
  const mode = modes[siteid as keyof typeof modes] ?? modes.others;

  return (
    <DrawerContentScrollView {...props} contentContainerStyle={{ paddingBottom: space.xl + constants.insets.bottom }}>
      <View ref={menu} tabIndex={-1} style={{ gap: space.xs, outlineWidth: 0 }}>
        <LogoMenu style={brand.brandStyles.menuLogo} />
        {!IsWallController && !atInstallerSite && isSignedIn && (
          <MenuItem label="Location   ›" icon={IconNaviHome} onPress={() => setPicksSite(true)} />
        )}
        <DrawerItemList {...props} />
        {(isOldUI ? oldPageItems : pageItems)
          .filter(([page]) => !lacking.includes(page))
          .map(([page, label, icon]) => (
            <MenuItem key={page} label={label} icon={icon} onPress={() => closeMenu(() => navigation.navigate(page))} />
          ))}
        <MenuItem label="Help" icon={IconInfo} onPress={help} />
        {isOldUI && (
          <MenuItem
            label="Switch to New UI"
            icon={IconTheme}
            onPress={() => void send(appCommand('switchTheme', themeWords.life))}
          />
        )}
        {isInstaller && (
          <>
            <View
              style={{
                height: 1,
                marginVertical: 15,
                marginHorizontal: 20,
                backgroundColor: constants.secondaryTextColorDim,
              }}
            />
            <MenuItem label={mode.label} icon={mode.icon} color={constants[mode.color]} onPress={switchInstallerMode} />
          </>
        )}
        <ModalSites
          visible={picksSite}
          setVisible={setPicksSite}
          onChangeSite={changeSite}
          onSettings={() => closeMenu(() => navigation.navigate('LifeSites'))}
        />
      </View>
    </DrawerContentScrollView>
  );
}
