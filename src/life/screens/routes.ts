/** One record a page. Its address, its title, its screen and who may open it are all read from here. */
import type { AccountPage, LifeRoute } from '../../state/navigation';
import type * as pages from './pages';

interface RouteRecord {
  /** What stands behind it, by its name: browsers fetch it when it is opened. Only the older interface has a page without one. */
  screen: (keyof typeof pages & `NuScreen${string}`) | 'NuScreenHome' | undefined;
  /** In the browser's title, and on the page while it has none of its own. */
  title: string;
  /**
   * Where a browser finds it again, with a mark such as `:component` for what it is about. False for what can't begin anew: there a
   * reload opens the home.
   */
  address: string | false;
  /** By default everybody who has a hub in reach, signed in or not. */
  isFor?: 'everybody' | 'account';
  /** Scenes that a hub keeps need no account. */
  exceptOfHubs?: true;
  /** Only these of its entry pages are for everybody: the others are for who is signed in. */
  openPages?: readonly AccountPage[];
  /** It draws its own frame, also while it is being fetched. */
  isBare?: true;
  /** Whoever works on it changes networks on the way: neither a lost one nor a new sign-in closes it. */
  isWork?: true;
}

export const routes: Readonly<Record<LifeRoute, RouteRecord>> = {
  LifeHome: { screen: 'NuScreenHome', title: 'Home', address: '', isFor: 'everybody' },
  LifeDemoHome: { screen: 'NuScreenDemoHome', title: 'Home', address: false, isFor: 'everybody', isBare: true },
  LifeCategories: { screen: 'NuScreenCategories', title: 'Categories', address: 'categories' },
  LifeCategory: { screen: 'NuScreenCategory', title: 'Category', address: 'category/:category([A-Z]\\w*)' },
  LifeDevices: { screen: 'NuScreenDevices', title: 'Devices', address: 'devices' },
  LifeComponent: { screen: 'NuScreenComponent', title: 'Device', address: 'device/:component' },
  LifeComponentExtra: { screen: 'NuScreenComponentExtra', title: 'Device', address: 'device/:component/more' },
  LifeSetting: { screen: 'NuScreenSetting', title: 'Settings', address: 'settings/:component' },
  LifeSelection: { screen: 'NuScreenSelection', title: 'Selection', address: false },
  LifeUpdates: { screen: 'NuScreenUpdates', title: 'Updates', address: 'updates/:component' },
  LifeSites: { screen: 'NuScreenSites', title: 'Locations', address: 'locations', isFor: 'account' },
  LifeSite: { screen: 'NuScreenSite', title: 'Location', address: false, isFor: 'account' },
  LifeRooms: { screen: 'NuScreenRooms', title: 'Rooms', address: 'rooms', isFor: 'account' },
  LifeRoom: { screen: 'NuScreenRoom', title: 'Room', address: 'room/:room', isFor: 'account' },
  LifeScenes: { screen: 'NuScreenScenes', title: 'Scenes', address: 'scenes', isFor: 'account' },
  LifeScene: {
    screen: 'NuScreenScene',
    title: 'Scene',
    address: 'scene/:component',
    isFor: 'account',
    exceptOfHubs: true,
  },
  LifeDiverters: { screen: 'NuScreenDiverters', title: 'Solar Diverters', address: 'diverters/:component' },
  LifeDiverter: { screen: 'NuScreenDiverter', title: 'Solar Diverter', address: 'diverter/:component' },
  LifeRecipes: { screen: 'NuScreenRecipes', title: 'Recipes', address: 'recipes', isFor: 'account' },
  LifeRecipe: { screen: 'NuScreenRecipe', title: 'Recipe', address: 'recipe/:recipe', isFor: 'account' },
  LifeMessages: { screen: 'NuScreenNotifications', title: 'Notifications', address: 'notifications' },
  LifeAdds: { screen: 'NuScreenAdds', title: 'Add Device', address: 'add', isWork: true },
  LifeAdd: { screen: 'NuScreenAdd', title: 'Add Device', address: 'add/:topic([A-Z]\\w*)', isWork: true },
  LifeWizard: { screen: 'NuScreenSetupWizard', title: 'Setup Wizard', address: 'setup/:component', isWork: true },
  LifePairSensors: { screen: 'NuScreenBatchPairs', title: 'Pair Sensors', address: 'sensors/:component', isWork: true },
  LifeChart: { screen: 'NuScreenChart', title: 'Chart', address: 'charts/:component' },
  LifeDash: { screen: 'NuScreenDash', title: 'Dashboard', address: 'dashboard/:component' },
  LifeAirQuality: { screen: 'NuScreenAirQuality', title: 'Air Quality', address: 'air/:component' },
  LifeWeather: { screen: undefined, title: 'Weather', address: 'weather' },
  LifeMusic: { screen: 'NuScreenMusic', title: 'Music', address: 'music' },
  LifeFun: { screen: 'NuScreenGame', title: 'Game', address: false },
  Life404: { screen: undefined, title: 'Info', address: false },
  LifeAccount: {
    screen: 'NuScreenAccount',
    title: 'Account',
    address: 'account',
    isFor: 'everybody',
    openPages: ['AccountTerms', 'Diagnosis'],
  },
  LifeRegister: {
    screen: 'NuScreenRegister',
    title: 'Register',
    address: false,
    isFor: 'everybody',
    isBare: true,
    isWork: true,
  },
};
