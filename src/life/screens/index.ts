/**
 * The screen behind each route of the life theme. A route without an entry shows that its page isn't there.
 * Functions, because files run when something in them is first used: a screen must not run before it is opened.
 */
import type { ComponentType } from 'react';

import { addPages, type LifeRoute } from '../../state/navigation';
import { later } from '../../widgets/later';
import { NuScreenNotifications } from '../notices/NuScreenNotifications';
import { NuScreenComponent } from './component/NuScreenComponent';
import { NuScreenComponentExtra } from './component/NuScreenComponentExtra';
import { NuScreenSetting } from './component/NuScreenSetting';
import { NuScreenDiverter } from './diverters/NuScreenDiverter';
import { NuScreenDiverters } from './diverters/NuScreenDiverters';
import { NuScreenHome } from './home/NuScreenHome';
import { NuScreenAccount } from './NuScreenAccount';
import { NuScreenCategories } from './NuScreenCategories';
import { NuScreenCategory } from './NuScreenCategory';
import { NuScreenDevices } from './NuScreenDevices';
import { NuScreenSelection } from './NuScreenSelection';
import { NuScreenUpdates } from './NuScreenUpdates';
import { RouteFrame } from './RouteFrame';
import { NuScreenRoom } from './rooms/NuScreenRoom';
import { NuScreenRooms } from './rooms/NuScreenRooms';
import { NuScreenScene } from './scenes/NuScreenScene';
import { NuScreenScenes } from './scenes/NuScreenScenes';
import { NuScreenSite } from './sites/NuScreenSite';
import { NuScreenSites } from './sites/NuScreenSites';

const NuScreenChart = later(() => import('../energy/NuScreenChart'), 'NuScreenChart', RouteFrame);
const NuScreenRegister = later(() => import('../account/register/NuScreenRegister'), 'NuScreenRegister');
const NuScreenDash = later(() => import('../energy/NuScreenDash'), 'NuScreenDash', RouteFrame);
const NuScreenRecipes = later(() => import('./recipes/NuScreenRecipes'), 'NuScreenRecipes', RouteFrame);
const NuScreenRecipe = later(() => import('./recipes/NuScreenRecipe'), 'NuScreenRecipe', RouteFrame);

export const lifeScreens: Readonly<Partial<Record<LifeRoute, () => ComponentType>>> = {
  LifeHome: () => NuScreenHome,
  LifeCategories: () => NuScreenCategories,
  LifeCategory: () => NuScreenCategory,
  LifeDevices: () => NuScreenDevices,
  LifeSelection: () => NuScreenSelection,
  LifeUpdates: () => NuScreenUpdates,
  LifeComponent: () => NuScreenComponent,
  LifeComponentExtra: () => NuScreenComponentExtra,
  LifeSetting: () => NuScreenSetting,
  LifeSites: () => NuScreenSites,
  LifeSite: () => NuScreenSite,
  LifeRooms: () => NuScreenRooms,
  LifeRoom: () => NuScreenRoom,
  LifeScenes: () => NuScreenScenes,
  LifeScene: () => NuScreenScene,
  LifeDiverters: () => NuScreenDiverters,
  LifeDiverter: () => NuScreenDiverter,
  LifeRecipes: () => NuScreenRecipes,
  LifeRecipe: () => NuScreenRecipe,
  LifeMessages: () => NuScreenNotifications,
  LifeAccount: () => NuScreenAccount,
  LifeRegister: () => NuScreenRegister,
  LifeChart: () => NuScreenChart,
  LifeDash: () => NuScreenDash,
};

addPages(Object.keys(lifeScreens) as LifeRoute[]);
