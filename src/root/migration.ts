import { getSiteList, load, succeeds, untilMade } from '../data';
import { IsWallController } from '../platform/device';
import { isLocation, manageSite, siteIdOf } from '../protocol';
import { appState } from '../state/app';
import { resetTo } from '../state/navigation';

const firstLocation = () => appState().sitelist.find(isLocation);

/**
 * The older interface needs no locations. Whoever comes from there with hubs that stand in none gets one made for them, and
 * names it; where none comes, they make it themselves.
 */
export async function placeHubs(): Promise<void> {
  if (IsWallController || appState().standing !== 'noHub') return;
  const hubs = await load(['SiteUsableSys', '']);
  if (!hubs?.length || !(await succeeds(manageSite.migrate()))) return;
  const made = await untilMade(async () => {
    await getSiteList();
    return firstLocation();
  });
  if (appState().signedIn)
    resetTo({ name: 'LifeHome' }, { name: 'LifeSite', params: made && { siteid: siteIdOf(made) } });
}
