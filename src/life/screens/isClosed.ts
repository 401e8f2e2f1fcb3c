import { IsWallController } from '../../platform/device';
import { isOfHub } from '../../protocol';
import { type AppState, isShutOut } from '../../state/app';
import type { LifeRoute, LifeRoutes } from '../../state/navigation';
import { routes } from './routes';

/** Whether whoever is at the app now must sign in for this page. A wall controller does so by itself. */
export function isClosed({ name, params = {} }: { name: string; params?: object }, app: AppState): boolean {
  const { isFor, openPages, exceptOfHubs } = routes[name as LifeRoute];
  const { entrypage, args } = params as LifeRoutes['LifeAccount'] & LifeRoutes['LifeScene'];
  const isOfAccount =
    (isFor === 'account' && !(exceptOfHubs && args && isOfHub(args))) ||
    (!!openPages && !!entrypage && !openPages.includes(entrypage));
  if (IsWallController) return false;
  return isOfAccount ? app.signedIn === false : isFor !== 'everybody' && isShutOut(app);
}
