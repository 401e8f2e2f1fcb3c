/**
 * All screens but the home. Browsers fetch them together, with their control panels, once the home is drawn: in files of
 * their own they would keep people waiting for all that they have in common. The table of screens takes them by their names.
 */
export { NuScreenRegister } from './account/register/NuScreenRegister';
export { NuScreenAirQuality } from './climate/NuScreenAirQuality';
export { NuScreenGame } from './devices/NuScreenGame';
export { NuScreenChart } from './energy/NuScreenChart';
export { NuScreenDash } from './energy/NuScreenDash';
export { NuScreenMusic } from './music/NuScreenMusic';
export { NuScreenNotifications } from './notices/NuScreenNotifications';
export { NuScreenComponent } from './screens/component/NuScreenComponent';
export { NuScreenComponentExtra } from './screens/component/NuScreenComponentExtra';
export { NuScreenSetting } from './screens/component/NuScreenSetting';
export { NuScreenDiverter } from './screens/diverters/NuScreenDiverter';
export { NuScreenDiverters } from './screens/diverters/NuScreenDiverters';
export { NuScreenAdd } from './screens/installer/NuScreenAdd';
export { NuScreenAdds } from './screens/installer/NuScreenAdds';
export { NuScreenBatchPairs } from './screens/installer/NuScreenBatchPairs';
export { NuScreenSetupWizard } from './screens/installer/NuScreenSetupWizard';
export { NuScreenAccount } from './screens/NuScreenAccount';
export { NuScreenCategories } from './screens/NuScreenCategories';
export { NuScreenCategory } from './screens/NuScreenCategory';
export { NuScreenDevices } from './screens/NuScreenDevices';
export { NuScreenSelection } from './screens/NuScreenSelection';
export { NuScreenUpdates } from './screens/NuScreenUpdates';
export { NuScreenRecipe } from './screens/recipes/NuScreenRecipe';
export { NuScreenRecipes } from './screens/recipes/NuScreenRecipes';
export { NuScreenRoom } from './screens/rooms/NuScreenRoom';
export { NuScreenRooms } from './screens/rooms/NuScreenRooms';
export { NuScreenScene } from './screens/scenes/NuScreenScene';
export { NuScreenScenes } from './screens/scenes/NuScreenScenes';
export { NuScreenSite } from './screens/sites/NuScreenSite';
export { NuScreenSites } from './screens/sites/NuScreenSites';
