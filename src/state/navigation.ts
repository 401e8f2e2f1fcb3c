/** The routes of both interfaces, and the way to them. Parameters are keys and plain values, so that a route survives a reload. */
import {
  CommonActions,
  createNavigationContainerRef,
  DrawerActions,
  type DrawerNavigationState,
  type ParamListBase,
  StackActions,
  useNavigation,
} from '@react-navigation/native';

import type { Row } from '../protocol';
import type { FoundHubs } from '../protocol/events';
import { appState } from './app';
import { type Draft, handOver, type NameOf } from './handovers';
import type { Selection } from './selection';

/** A page that opens on one of several entry pages. */
interface Entry<Page extends string = string> {
  entrypage?: Page;
}
/** A page about one component, which `about(row)` names. */
interface About {
  args?: Row;
}

/** About one hub. */
export type HubPage = 'System' | 'InviteUser';
export type AccountPage = HubPage | 'AccountInfo' | 'AccountTerms' | 'Diagnosis' | 'Installer';
export type RegisterStep =
  | `Account${'Basic' | 'Type' | 'Info' | 'Terms' | 'Verify'}`
  | `Hub${'Install' | 'Connect' | 'Check' | 'Scan' | 'Link' | 'LinkLater' | 'Invitation'}`;
export type MusicPage = 'Speaker' | 'Play' | 'Effects' | 'Connect' | 'Library';
/** Further pages of components. */
export type ExtraPageName =
  | 'CameraExtraRecord'
  | 'CameraPosition'
  | 'ConfigPassword'
  | 'DeviceGroup'
  | 'DeviceLayout'
  | 'FaceCapture'
  | 'FaultHistory'
  | 'HubNetwork'
  | 'LampDiagnosis'
  | 'LightAlarm'
  | 'Members'
  | 'SkipZonePortsSetting'
  | 'SystemLock'
  | 'VoiceAssistants'
  | 'WaterRatio'
  | 'ZoneDamperStatus'
  | 'ZonesAreaSetting';

export type LifeRoutes = {
  LifeHome: undefined;
  /** The picture over the home of a wall controller in a shop. */
  LifeDemoHome: undefined;
  LifeCategories: { ctx?: string } | undefined;
  LifeCategory: { category: string };
  LifeDevices: (Entry & { ctx?: string }) | undefined;
  LifeComponent: About &
    Entry & {
      /** Edited for a scene, and not the component itself. */
      draft?: NameOf<Draft>;
      /** A doorbell call was answered: the camera starts with talk on. */
      call?: 1;
    };
  LifeComponentExtra: About & Entry & { extra?: ExtraPageName };
  LifeSetting: About;
  LifeSelection: { name: NameOf<Selection<unknown>> };
  LifeSites: undefined;
  /** Without an id a new location. */
  LifeSite: { siteid?: string } | undefined;
  LifeRooms: undefined;
  /** Without `args` a new room of the location. */
  LifeRoom: About & Entry<'Room'> & { siteid: string };
  LifeScenes: { ctx?: string } | undefined;
  LifeScene: About & Entry<'View Only' | 'Members' | 'Schedule'>;
  LifeDiverters: About;
  LifeDiverter: About & Entry<'Add Diverter' | 'Members' | 'Schedule' | 'Values'>;
  LifeRecipes: undefined;
  LifeRecipe: About;
  /** `entrypage` is the kind of notification to begin with. */
  LifeMessages: Entry | undefined;
  /** `args`: what is added belongs to its hub. */
  LifeAdds: (About & { category?: string }) | undefined;
  LifeAdd: About & {
    /** Which kind of device: a key of `topics`. */
    topic: string;
  };
  /** Sets up an AC system. */
  LifeWizard: About;
  /** Pairs all wireless sensors of an AC system. */
  LifePairSensors: About;
  LifeChart: About & Entry;
  LifeDash: About;
  /** `entrypage` is what of the air is explained first. */
  LifeAirQuality: About & Entry;
  LifeWeather: undefined;
  /** `speaker` is the key of the one to begin with. */
  LifeMusic: (Entry<MusicPage> & { speaker?: string }) | undefined;
  LifeFun: (About & { hardlevel?: number }) | undefined;
  LifeUpdates: About | undefined;
  Life404: undefined;
  LifeAccount: (Entry<AccountPage> & { uid?: string }) | undefined;
  LifeRegister:
    | (Entry<RegisterStep> & { invitation?: readonly [uid: string, name: string]; found?: NameOf<FoundHubs> })
    | undefined;
};
export type LifeRoute = keyof LifeRoutes;
type RouteOf = { [N in LifeRoute]: { name: N; params?: LifeRoutes[N] } }[LifeRoute];

export const navigation = createNavigationContainerRef<LifeRoutes>();

/** The pages of components. Few kinds have all of them; scenes have an editor in place of both others. */
const componentPages = ['LifeComponent', 'LifeSetting', 'LifeScene'] as const;
type ComponentPage = (typeof componentPages)[number];

/** The pages that each type of component has: "LifeSetting/CACD". The table of looks names those that are there. */
const pages = new Set<string>();
export function addPages(page: ComponentPage, types: readonly string[]): void {
  for (const type of types) pages.add(`${page}/${type}`);
}

/**
 * Which page a component has: for whoever presses its line, and for whoever opens its address. Its control panel or its
 * settings, as is wanted; else the other one. Undefined where there is none.
 */
export function pageOf(row: Row, isSettings = false): ComponentPage | undefined {
  const wanted: ComponentPage = isSettings ? 'LifeSetting' : 'LifeComponent';
  return [wanted, ...componentPages].find((page) => pages.has(`${page}/${row[6]}`));
}

/** The stack of open pages, beneath the drawer. */
const openPages = () => (navigation.isReady() ? navigation.getRootState()?.routes[0]?.state : undefined);

/** The menu is a drawer around all pages. */
export function isMenuOpen(): boolean {
  if (!navigation.isReady()) return false;
  const { history } = (navigation.getRootState() ?? {}) as Partial<DrawerNavigationState<ParamListBase>>;
  return !!history?.some(({ type }) => type === 'drawer');
}

export function toggleMenu(): void {
  if (navigation.isReady()) navigation.dispatch(DrawerActions.toggleDrawer());
}

/** Closes the menu and then goes on, at once when it is closed. A browser's history can follow only one change at a time. */
export function closeMenu(goOn: () => unknown = () => {}): void {
  if (isMenuOpen()) {
    const end = navigation.addListener('state', () => {
      end();
      setTimeout(goOn);
    });
    navigation.dispatch(DrawerActions.closeDrawer());
  } else goOn();
}

/** Replaces all that is open, the menu too; the last route is shown. An open home stays as it is. */
export function resetTo(...routes: readonly [RouteOf, ...RouteOf[]]): void {
  if (!navigation.isReady()) return;
  closeMenu(() => {
    const open = openPages();
    const home = open?.routes.find(({ name }) => name === 'LifeHome');
    const kept = routes.map((route) => (route.name === 'LifeHome' && home ? { ...route, key: home.key } : route));
    // As a change of the open stack, and not a new one, it moves a browser's history along.
    navigation.dispatch(CommonActions.reset({ ...open, index: routes.length - 1, routes: kept }));
  });
}

export const goHome = (): void => resetTo({ name: 'LifeHome' });

/** Where all devices are found: in the older interface its home lists them. */
const overview = (): RouteOf => ({ name: appState().theme === 'older' ? 'LifeHome' : 'LifeCategories' });
export const goToOverview = (): void => resetTo(overview());

/** Closes the pages about components that are gone, and shows what lies beneath them. */
export function closePages(isGone: (row: Row) => boolean): void {
  const routes = (openPages()?.routes ?? []) as RouteOf[];
  const isLeft = ({ params = {} }: RouteOf) => !('args' in params && params.args && isGone(params.args));
  const [first = overview(), ...others] = routes.filter(isLeft);
  resetTo(first, ...others);
}

/** The page that people are on, by its key. While they choose something, it is the one that they choose it for. */
export const pageInFront = (): string | undefined =>
  openPages()?.routes.findLast(({ name }) => name !== 'LifeSelection')?.key;

export const currentRoute = (): LifeRoute | undefined =>
  navigation.isReady() ? navigation.getCurrentRoute()?.name : undefined;

export const isOnDiagnosis = (): boolean => {
  const { name, params } = (navigation.isReady() && navigation.getCurrentRoute()) || {};
  return name === 'LifeAccount' && (params as Entry | undefined)?.entrypage === 'Diagnosis';
};

/** The page that finds out why a home can't be reached. Back leads to where people were, also on the account's own pages. */
export function openDiagnosis(): void {
  if (navigation.isReady() && !isOnDiagnosis()) {
    navigation.dispatch(StackActions.push('LifeAccount', { entrypage: 'Diagnosis' }));
  }
}

interface LifeNavigation {
  navigate<N extends LifeRoute>(name: N, params?: LifeRoutes[N]): void;
  push<N extends LifeRoute>(name: N, params?: LifeRoutes[N]): void;
  goBack(): void;
  canGoBack(): boolean;
  openDrawer(): void;
  closeDrawer(): void;
}

/** From beside the pages, as from a tablet's home: what is opened takes the place of what was open. */
const fromBeside: LifeNavigation = {
  navigate: (name, params) => resetTo({ name: 'LifeHome' }, { name, params } as RouteOf),
  push: (name, params) => resetTo({ name: 'LifeHome' }, { name, params } as RouteOf),
  goBack: goHome,
  canGoBack: () => false,
  openDrawer: toggleMenu,
  closeDrawer: () => closeMenu(),
};

/** Navigation from a screen, or from what stays beside all screens. */
export function useLifeNavigation(): LifeNavigation {
  const own = useNavigation<LifeNavigation & { isFocused(): boolean }>();
  const isBeside = 'toggleDrawer' in own && !('push' in own);
  if (isBeside) return fromBeside;
  return {
    ...own,
    /** Closes this screen and no other: by the time something is done, people may have gone on. */
    goBack() {
      if (own.isFocused()) own.goBack();
    },
  };
}

/** Names a component in a route: `push('LifeChart', about(row))`. Later fields of its row may hold secrets and stay out. */
export const about = (row: Row): { args: Row } => ({ args: row.slice(0, 8) });

/** Opens a component's control panel, or its settings. */
export function useOpenComponent() {
  const { push } = useLifeNavigation();
  return (row: Row, isSettings = false) =>
    push(pageOf(row, isSettings) ?? (isSettings ? 'LifeSetting' : 'LifeComponent'), about(row));
}

/** As `useOpenComponent`, for a row at a time: undefined where there is no page to open. */
export function useWayTo() {
  const open = useOpenComponent();
  return (row: Row, isSettings = false): (() => void) | undefined =>
    pageOf(row, isSettings) && (() => open(row, isSettings));
}

/** Opens another component's control panel on top of all pages. */
export function openComponent(row: Row): void {
  if (navigation.isReady()) navigation.dispatch(StackActions.push('LifeComponent', about(row)));
}

/** Brings an answered call to the screen, over whatever people are at: they find it as it was when they hang up. */
export function openCall(row: Row): void {
  if (!navigation.isReady()) return;
  closeMenu(() => {
    const { params } = navigation.getCurrentRoute() ?? {};
    const isInCall = !!params && 'call' in params;
    const { push, replace } = StackActions;
    navigation.dispatch((isInCall ? replace : push)('LifeComponent', { ...about(row), call: 1 }));
  });
}

/** Opens a component's settings. */
export function openSettings(row: Row): void {
  if (navigation.isReady()) navigation.dispatch(StackActions.push('LifeSetting', about(row)));
}

/** Opens a further page of a component on top of all pages: one may lead to another. */
export function openExtra(row: Row, extra: ExtraPageName, entrypage?: string): void {
  const params = { ...about(row), extra, entrypage };
  if (navigation.isReady()) navigation.dispatch(StackActions.push('LifeComponentExtra', params));
}

/** Opens the wizard that sets up an AC system. */
export function openWizard(row: Row): void {
  if (navigation.isReady()) navigation.navigate('LifeWizard', about(row));
}

/** Opens the music page, or one of those behind it. */
export function openMusic(entrypage: MusicPage, speaker?: string): void {
  if (navigation.isReady()) navigation.navigate('LifeMusic', { entrypage, speaker });
}

/** Opens a page on which one value is chosen: `openSelection({ title: 'Manufacturer', choice: unitBrand, value, onChoose })`. */
export function openSelection<Value>(selection: Selection<Value>): void {
  if (navigation.isReady()) navigation.navigate('LifeSelection', { name: handOver(selection) });
}
