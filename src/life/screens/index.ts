/** The screen behind each route of the life theme. */
import { type ComponentType, Fragment } from 'react';

import type { LifeRoute } from '../../state/navigation';
import { later } from '../../widgets/later';
import { NuScreenHome } from '../home/NuScreenHome';
import { NuScreen404 } from './NuScreen404';
import { RouteFrame } from './RouteFrame';
import { routes } from './routes';

/**
 * The module is asked for when this is called, not at start-up, and repeated calls share one copy.
 */
export const pages = () => import('./pages');

export const routeNames = Object.keys(routes) as LifeRoute[];

const screenOf = (name: LifeRoute): ComponentType => {
  const { screen, isBare } = routes[name];
  // Home is imported directly, so it needs no wait and is not among `pages`.
  if (screen === 'NuScreenHome') return NuScreenHome;
  return screen ? later(pages, screen, isBare ? Fragment : RouteFrame) : NuScreen404;
};

/**
 * Built once as the module loads: a component made anew on each render would remount its page and
 * lose its state.
 */
export const lifeScreens = Object.fromEntries(routeNames.map((name) => [name, screenOf(name)])) as Readonly<
  Record<LifeRoute, ComponentType>
>;
