/**
 * Addresses of the pages in a browser: a reload opens the same page again, and the back button works.
 * Pages without one open the home in their place.
 */
import { findFocusedRoute, getPathFromState, getStateFromPath, type LinkingOptions } from '@react-navigation/native';
import { isUnseen } from '../kinds';
import { routes } from '../life/screens/routes';
import { pageOf } from '../looks';
import type { Row } from '../protocol';
import type { LifeRoute, LifeRoutes } from '../state/navigation';

const TYPE = 6;

/** What pages are about: the form of its address, and the fields of its row that stand there. They are enough to read it anew. */
const marks: Readonly<Record<string, readonly [form: string, fields: readonly number[]]>> = {
  // System id, group, index, protocol and type. The rest of the row may hold secrets.
  component: ['[a-zA-Z\\d]{9}_\\d+_[^_]*_\\d*_[A-Z].*', [0, 1, 2, 3, TYPE]],
  room: ['\\d+_\\d+', [0, 1]],
  recipe: ['[^_/]+_\\d*_\\d+', [0, 1, 2]],
};

function pathOf(address: string) {
  const [before = '', name = '', after = ''] = address.split(/:(\w+)/);
  const mark = marks[name];
  if (!mark) return address;
  const [form, fields] = mark;
  const parse = (text: string): Row => {
    const words = text.split('_');
    return Array.from({ length: Math.max(...fields) + 1 }, (_, field) => words[fields.indexOf(field)] ?? '');
  };
  return {
    path: `${before}:args(${form})${after}`,
    parse: { args: parse },
    stringify: { args: (row: Row) => fields.map((field) => row[field]).join('_') },
  };
}

const screens = Object.fromEntries(
  Object.entries(routes).flatMap(([name, { address }]) => (address === false ? [] : [[name, pathOf(address)]])),
);
type Addresses = LinkingOptions<LifeRoutes>['config'];
const config = { screens: { Life: { initialRouteName: 'LifeHome', screens } } } as unknown as Addresses;
/** Asked for the first route, the library compares names as people sort them: browsers take long to get ready for that. */
const addresses = { screens: { Life: { screens } } } as unknown as Addresses;

type Route = ReturnType<typeof findFocusedRoute>;

/** What is about something can't be found again without it, as a scene that is only being made. */
function hasAddress(shown: Route): boolean {
  const { address } = routes[shown?.name as LifeRoute] ?? {};
  const { args, draft } = (shown?.params ?? {}) as { args?: Row; draft?: string };
  return typeof address === 'string' && !draft && (!!args?.length || typeof pathOf(address) === 'string');
}

/** Which simulated home answers, and how its hubs and its cloud do, stands in the address of every page. */
const simulated = [...new URLSearchParams(globalThis.location?.search ?? '')].filter(([name]) =>
  ['home', 'cloud', 'hubs'].includes(name),
);

/** What else an address may say. No link from outside can begin a call. */
const words = ['ctx', 'siteid', 'entrypage', 'extra', 'category', 'uid', 'speaker'];

/** The address with these words alone, and with what is given besides. */
function tidied(address: string, besides: Readonly<Record<string, string>> = {}): string {
  // Some servers name the file that all pages come in.
  const [place = '', query] = address.replace(/^\/index\.html\b/, '/').split('?');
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

type State = NonNullable<ReturnType<typeof getStateFromPath>>;

interface Page {
  name: LifeRoute;
  params?: object;
  path?: string;
}

/** Not every kind of component has a control panel, or settings: then the one leads to the other, as its line does. */
function otherPage(shown: Route): Page | undefined {
  const { args } = (shown?.params ?? {}) as { args?: Row };
  const isSettings = shown?.name === 'LifeSetting';
  if (!args || !(isSettings || shown?.name === 'LifeComponent')) return undefined;
  const name = pageOf(args, isSettings);
  return name && name !== shown.name ? { name, params: { args } } : undefined;
}

/** The page with the home behind it. */
const above = (page: Page): State => {
  const pages = page.name === 'LifeHome' ? [page] : [{ name: 'LifeHome' }, page];
  return { routes: [{ name: 'Life', state: { index: pages.length - 1, routes: pages } }] };
};

const home: State = { routes: [{ name: 'LifeHome' }] };

export const linking: LinkingOptions<LifeRoutes> = {
  prefixes: ['halviohome://'],
  config,

  getStateFromPath(address) {
    const place = tidied(address);
    const state = place === '/' ? home : getStateFromPath(place, addresses);
    const found = state && findFocusedRoute(state);
    const { args = [] } = (found?.params ?? {}) as { args?: Row };
    const shown = found && !isUnseen(args) ? found : { name: 'Life404' };
    // The library puts this address back while the route is shown.
    return above(otherPage(shown) ?? { ...(shown as Page), path: inHome(address) });
  },

  getPathFromState(state, options) {
    const shown = findFocusedRoute(state);
    return inHome(hasAddress(shown) ? getPathFromState(state, options) : '/');
  },
};
