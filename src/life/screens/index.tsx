/** The screen behind each route of the life theme. */
import { useRoute } from '@react-navigation/native';
import type { ComponentType, PropsWithChildren } from 'react';

import { useApp } from '../../state/app';
import type { LifeRoute } from '../../state/navigation';
import { later, Waiting } from '../../widgets/later';
import { NuScreenHome } from '../home/NuScreenHome';
import { alone } from './alone';
import { isClosed } from './isClosed';
import { NuScreen404 } from './NuScreen404';
import { RouteFrame } from './RouteFrame';
import { routes } from './routes';

export const pages = () => import('./pages');

/** A page that browsers fetch when it is opened, unless all are there already. */
export const fetchedPage = <Name extends keyof typeof alone>(name: Name, Frame?: ComponentType<PropsWithChildren>) =>
  later(pages, name, Frame, alone[name]);

export const routeNames = Object.keys(routes) as LifeRoute[];

/** Opened by its address, a page may be there sooner than it's known who is, and where. The last one's pages go with them. */
const forWhoIsHere = (Page: ComponentType): ComponentType =>
  function Guarded() {
    const route = useRoute();
    if (useApp((app) => app.isPlaced && !isClosed(route, app))) return <Page />;
    return (
      <RouteFrame>
        <Waiting />
      </RouteFrame>
    );
  };

const screenOf = (name: LifeRoute): ComponentType => {
  const { screen, isBare, isFor, openPages } = routes[name];
  if (screen === 'NuScreenHome') return NuScreenHome;
  if (!screen) return NuScreen404;
  const page = fetchedPage(screen, isBare ? undefined : RouteFrame);
  return isFor === 'everybody' && !openPages ? page : forWhoIsHere(page);
};

export const lifeScreens = Object.fromEntries(routeNames.map((name) => [name, screenOf(name)])) as Readonly<
  Record<LifeRoute, ComponentType>
>;
