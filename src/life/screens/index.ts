/**
 * The screen behind each route of the life theme. A route without an entry shows that its page isn't there.
 */
import { type ComponentType, Fragment, type PropsWithChildren } from 'react';

import { addPages, type LifeRoute } from '../../state/navigation';
import { later } from '../../widgets/later';
import { NuScreenHome } from '../home/NuScreenHome';
import { RouteFrame } from './RouteFrame';

export const pages = () => import('./pages');
type Pages = Awaited<ReturnType<typeof pages>>;

/** `Frame` stands around what is shown while the pages are fetched. */
function page(name: `NuScreen${string}` & keyof Pages, Frame: ComponentType<PropsWithChildren> = RouteFrame) {
  const Page = later(pages, name, Frame);
  return () => Page;
}

export const lifeScreens: Readonly<Partial<Record<LifeRoute, () => ComponentType>>> = {
  LifeHome: () => NuScreenHome,
  LifeCategories: page('NuScreenCategories'),
  LifeCategory: page('NuScreenCategory'),
  LifeDevices: page('NuScreenDevices'),
  LifeSelection: page('NuScreenSelection'),
  LifeUpdates: page('NuScreenUpdates'),
  LifeComponent: page('NuScreenComponent'),
  LifeComponentExtra: page('NuScreenComponentExtra'),
  LifeSetting: page('NuScreenSetting'),
  LifeSites: page('NuScreenSites'),
  LifeSite: page('NuScreenSite'),
  LifeRooms: page('NuScreenRooms'),
  LifeRoom: page('NuScreenRoom'),
  LifeScenes: page('NuScreenScenes'),
  LifeScene: page('NuScreenScene'),
  LifeDiverters: page('NuScreenDiverters'),
  LifeDiverter: page('NuScreenDiverter'),
  LifeRecipes: page('NuScreenRecipes'),
  LifeRecipe: page('NuScreenRecipe'),
  LifeMessages: page('NuScreenNotifications'),
  LifeAccount: page('NuScreenAccount'),
  LifeRegister: page('NuScreenRegister', Fragment),
  LifeAdds: page('NuScreenAdds'),
  LifeAdd: page('NuScreenAdd'),
  LifeWizard: page('NuScreenSetupWizard'),
  LifePairSensors: page('NuScreenBatchPairs'),
  LifeChart: page('NuScreenChart'),
  LifeDash: page('NuScreenDash'),
  LifeFun: page('NuScreenGame'),
  LifeAirQuality: page('NuScreenAirQuality'),
  LifeMusic: page('NuScreenMusic'),
};

addPages(Object.keys(lifeScreens) as LifeRoute[]);
