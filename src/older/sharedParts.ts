/** Large parts that the usual pages have too. They are fetched once they are shown: nobody waits for them before the home. */
import { fetchedPage } from '../life/screens';

export const CallSettings = fetchedPage('CallSettings');
export const EffectsPage = fetchedPage('EffectsPage');
export const LightPanel = fetchedPage('LightPanel');
export const Members = fetchedPage('Members');
export const SettingsPage = fetchedPage('SettingsPage');
