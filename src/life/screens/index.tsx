/** The screen behind each route of the life theme. */
import { type ComponentType, Fragment } from 'react';

import { useApp } from '../../state/app';
import type { LifeRoute } from '../../state/navigation';
import { later, Waiting } from '../../widgets/later';
import { NuScreenHome } from '../home/NuScreenHome';
import { NuScreen404 } from './NuScreen404';
import { RouteFrame } from './RouteFrame';
import { routes } from './routes';

export const pages = () => import('./pages');

export const routeNames = Object.keys(routes) as LifeRoute[];

/** Opened by its address, a page may be there sooner than the account's locations. */
const onceIsPlaced = (Page: ComponentType): ComponentType =>
  function Placed() {
    if (useApp((app) => app.isPlaced)) return <Page />;
    return (
      <RouteFrame>
        <Waiting />
      </RouteFrame>
    );
  };

const screenOf = (name: LifeRoute): ComponentType => {
  const { screen, isBare, isFor } = routes[name];
  if (screen === 'NuScreenHome') return NuScreenHome;
  if (!screen) return NuScreen404;
  const page = later(pages, screen, isBare ? Fragment : RouteFrame);
  return isFor === 'everybody' ? page : onceIsPlaced(page);
};

export const lifeScreens = Object.fromEntries(routeNames.map((name) => [name, screenOf(name)])) as Readonly<
  Record<LifeRoute, ComponentType>
>;
