/**
 * Addresses of the life theme's pages in a browser: a reload opens the same page again, and the back button works.
 * Pages that hold something half done have none: a reload opens the home in their place.
 */
import { getPathFromState, getStateFromPath, type LinkingOptions } from '@react-navigation/native';

import type { Row } from '../protocol/family';
import type { LifeRoutes } from '../state/navigation';

const aboutRow = {
  parse: { args: (text: string): Row => text.split('~') },
  stringify: { args: (row: Row) => row.join('~') },
};

const screens = {
  Life: {
    initialRouteName: 'LifeHome' as const,
    screens: {
      LifeHome: '',
      LifeCategories: 'categories',
      LifeCategory: 'category/:category',
      LifeDevices: 'devices',
      LifeComponent: { path: 'device', ...aboutRow },
      LifeComponentExtra: { path: 'device/more', ...aboutRow },
      LifeSetting: { path: 'settings', ...aboutRow },
      LifeSites: 'locations',
      LifeRooms: 'rooms',
      LifeScenes: 'scenes',
      LifeRecipes: 'recipes',
      LifeMessages: 'notifications',
      LifeAccount: 'account',
    },
  },
};

/** Which simulated home answers stands in the address too, and must survive. */
const home = new URLSearchParams(globalThis.location?.search ?? '').get('home');

function withHome(path: string): string {
  if (!home) return path;
  const [place, query = ''] = path.split('?');
  const parameters = new URLSearchParams(query);
  parameters.set('home', home);
  return `${place}?${parameters}`;
}

const hasAddress = (name: string) => name in screens.Life.screens;

export const linking: LinkingOptions<LifeRoutes> = {
  prefixes: ['halviohome://'],
  config: { screens } as unknown as LinkingOptions<LifeRoutes>['config'],
  getStateFromPath(path, options) {
    const state = getStateFromPath(path.replace(/([?&])home=[^&]*&?/, '$1'), options);
    return state ?? getStateFromPath('/', options);
  },
  getPathFromState(state, options) {
    const stack = state.routes[state.index ?? 0]?.state;
    const shown = stack?.routes[stack.index ?? stack.routes.length - 1];
    return withHome(shown && !hasAddress(shown.name) ? '/' : getPathFromState(state, options));
  },
};
