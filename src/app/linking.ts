/**
 * Addresses of the life theme's pages in a browser: a reload opens the same page again, and the back button works.
 * Pages that hold something half done have none: a reload opens the home in their place.
 */
import { findFocusedRoute, getPathFromState, getStateFromPath, type LinkingOptions } from '@react-navigation/native';

import type { Row } from '../protocol/family';
import type { LifeRoutes } from '../state/navigation';

const TYPE = 6;

/** A component's address and type are enough to read it again; the rest of its row may hold secrets. */
const aboutRow = {
  parse: {
    args(text: string): Row {
      const [uid = '', sub = '', idx = '', proto = '', type = ''] = text.split('_');
      return [uid, sub, idx, proto, '', '', type];
    },
  },
  stringify: { args: (row: Row) => [...row.slice(0, 4), row[TYPE]].join('_') },
};

const screens = {
  Life: {
    initialRouteName: 'LifeHome' as const,
    screens: {
      LifeHome: '',
      LifeCategories: 'categories',
      LifeCategory: 'category/:category',
      LifeDevices: 'devices',
      LifeComponent: { path: 'device/:args', ...aboutRow },
      LifeComponentExtra: { path: 'device/:args/more', ...aboutRow },
      LifeSetting: { path: 'settings/:args', ...aboutRow },
      LifeSites: 'locations',
      LifeRooms: 'rooms',
      LifeScenes: 'scenes',
      LifeRecipes: 'recipes',
      LifeMessages: 'notifications',
      LifeAccount: 'account',
    },
  },
};

const hasAddress = (name: string) => name in screens.Life.screens;

/** Which simulated home answers stands in the address of every page. */
const home = new URLSearchParams(globalThis.location?.search ?? '').get('home');

/** The path with other parameters behind it. */
function withParameters(path: string, change: (parameters: URLSearchParams) => void): string {
  const [place = '', query] = path.split('?');
  const parameters = new URLSearchParams(query);
  change(parameters);
  return parameters.size > 0 ? `${place}?${parameters}` : place;
}

export const linking: LinkingOptions<LifeRoutes> = {
  prefixes: ['halviohome://'],
  config: { screens } as unknown as LinkingOptions<LifeRoutes>['config'],

  getStateFromPath(address, options) {
    const path = withParameters(address, (parameters) => parameters.delete('home'));
    // The home opens by itself, and so at once.
    const state = path === '/' ? undefined : getStateFromPath(path, options);
    const shown = state && findFocusedRoute(state);
    // The library puts this address back while the route is shown.
    if (shown) Object.assign(shown, { path: address });
    return state;
  },

  getPathFromState(state, options) {
    const shown = findFocusedRoute(state);
    return withParameters(shown && hasAddress(shown.name) ? getPathFromState(state, options) : '/', (parameters) => {
      parameters.delete('isfromnav');
      if (home) parameters.set('home', home);
    });
  },
};
