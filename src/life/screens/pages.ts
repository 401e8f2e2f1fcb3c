/**
 * All screens but the home, with their control panels. Browsers fetch them together once the home is at rest; who opens
 * one before that waits for no other: `alone.ts`. The table of screens takes them by their names.
 */

// What the older interface's own pages are made of.
export { CallSettings } from '../account/CallSettings';
export { NuScreenAccount } from '../account/NuScreenAccount';
export { NuScreenRegister } from '../account/register/NuScreenRegister';
export { NuScreenAirQuality } from '../climate/NuScreenAirQuality';
export { NuScreenComponent } from '../component/NuScreenComponent';
export { NuScreenComponentExtra } from '../component/NuScreenComponentExtra';
export { NuScreenSetting } from '../component/NuScreenSetting';
export { EffectsPage } from '../devices/EffectsPage';
export { LightPanel } from '../devices/LightPanel';
export { NuScreenGame } from '../devices/NuScreenGame';
export { NuScreenUpdates } from '../devices/NuScreenUpdates';
export { NuScreenChart } from '../energy/NuScreenChart';
export { NuScreenDash } from '../energy/NuScreenDash';
export { NuScreenDemoHome } from '../home/NuScreenDemoHome';
export { NuScreenAdd } from '../installer/NuScreenAdd';
export { NuScreenAdds } from '../installer/NuScreenAdds';
export { NuScreenBatchPairs } from '../installer/NuScreenBatchPairs';
export { NuScreenSetupWizard } from '../installer/NuScreenSetupWizard';
export { NuScreenCategories } from '../lists/NuScreenCategories';
export { NuScreenCategory } from '../lists/NuScreenCategory';
export { NuScreenDevices } from '../lists/NuScreenDevices';
export { NuScreenMusic } from '../music/NuScreenMusic';
export { NuScreenNotifications } from '../notices/NuScreenNotifications';
export { NuScreenRecipe } from '../recipes/NuScreenRecipe';
export { NuScreenRecipes } from '../recipes/NuScreenRecipes';
export { NuScreenDiverter } from '../scenes/NuScreenDiverter';
export { NuScreenDiverters } from '../scenes/NuScreenDiverters';
export { NuScreenScene } from '../scenes/NuScreenScene';
export { NuScreenScenes } from '../scenes/NuScreenScenes';
export { NuScreenSelection } from '../selections/NuScreenSelection';
export { Members } from '../settings/MembersPage';
export { SettingsPage } from '../settings/SettingsPage';
export { NuScreenRoom } from '../sites/NuScreenRoom';
export { NuScreenRooms } from '../sites/NuScreenRooms';
export { NuScreenSite } from '../sites/NuScreenSite';
export { NuScreenSites } from '../sites/NuScreenSites';
