/**
 * Addresses of the pages in a browser: a reload opens the same page again, and the back button works.
 * Pages that hold something half done have none: a reload opens the home in their place.
 */
import { findFocusedRoute, getPathFromState, getStateFromPath, type LinkingOptions } from '@react-navigation/native';

import type { Row } from '../protocol';
import type { LifeRoutes } from '../state/navigation';

const TYPE = 6;

/** System id, group, index, protocol and type. They are enough to read a component again; the rest of its row may hold secrets. */
const component = ':args([a-zA-Z\\d]{9}_\\d+_[^_]*_\\d*_[A-Z].*)';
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
      LifeCategory: 'category/:category([A-Z]\\w*)',
      LifeDevices: 'devices',
      LifeComponent: { path: `device/${component}`, ...aboutRow },
      LifeComponentExtra: { path: `device/${component}/more`, ...aboutRow },
      LifeSetting: { path: `settings/${component}`, ...aboutRow },
      LifeWizard: { path: `setup/${component}`, ...aboutRow },
      LifePairSensors: { path: `sensors/${component}`, ...aboutRow },
      LifeChart: { path: `charts/${component}`, ...aboutRow },
      LifeDash: { path: `dashboard/${component}`, ...aboutRow },
      LifeSites: 'locations',
      LifeRooms: 'rooms',
      LifeAirQuality: { path: `air/${component}`, ...aboutRow },
      LifeWeather: 'weather',
      LifeMusic: 'music',
      LifeScenes: 'scenes',
      LifeDiverters: { path: `diverters/${component}`, ...aboutRow },
      LifeRecipes: 'recipes',
      LifeMessages: 'notifications',
      LifeAdds: 'add',
      LifeAdd: 'add/:topic([A-Z]\\w*)',
      LifeAccount: 'account',
    },
  },
};

type Route = ReturnType<typeof findFocusedRoute>;
const hasAddress = (shown: Route) =>
  !!shown && shown.name in screens.Life.screens && !(shown.params && 'draft' in shown.params);

/** Which simulated home answers, and how its cloud does, stands in the address of every page. */
const simulated = [...new URLSearchParams(globalThis.location?.search ?? '')].filter(([name]) =>
  ['home', 'cloud'].includes(name),
);

/** What else an address may say. No link from outside can begin a call. */
const words = ['ctx', 'siteid', 'entrypage', 'extra', 'category', 'uid', 'speaker'];

/** The address with these words alone, and with what is given besides. */
function tidied(address: string, besides: Readonly<Record<string, string>> = {}): string {
  const [place = '', query] = address.split('?');
  const said = new URLSearchParams(query);
  const kept = new URLSearchParams();
  for (const word of words) {
    const value = said.get(word);
    // Pages look these up in their tables, where every object has a "constructor".
    if (value && !(value in {})) kept.set(word, value);
  }
  for (const [name, value] of Object.entries(besides)) kept.set(name, value);
  return kept.size > 0 ? `${place}?${kept}` : place;
}

const inHome = (address: string) => tidied(address, Object.fromEntries(simulated));

export const linking: LinkingOptions<LifeRoutes> = {
  prefixes: ['halviohome://'],
  config: { screens } as unknown as LinkingOptions<LifeRoutes>['config'],

  getStateFromPath(address, options) {
    const state = getStateFromPath(tidied(address), options);
    const shown = state && findFocusedRoute(state);
    // The library puts this address back while the route is shown.
    if (shown) Object.assign(shown, { path: inHome(address) });
    return state;
  },

  getPathFromState(state, options) {
    const shown = findFocusedRoute(state);
    return inHome(hasAddress(shown) ? getPathFromState(state, options) : '/');
  },
};
