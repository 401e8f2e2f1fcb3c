/** Large parts that the usual pages have too. They come with those: people would else wait for them before the home. */
import { pages } from '../life/screens';
import { later } from '../widgets/later';

export const CallSettings = later(pages, 'CallSettings');
export const EffectsPage = later(pages, 'EffectsPage');
export const LightPanel = later(pages, 'LightPanel');
export const Members = later(pages, 'Members');
export const SettingsPage = later(pages, 'SettingsPage');
