import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import {
  getSiteListFn,
  resetSiteList,
  setInstallSiteList,
  setNetworkUsable,
  setSelectedSiteIDFn,
  showWelcomeScreen,
} from '../../../src/data/sites';
import { appState, initialAppState, setAppState } from '../../../src/state/app';
import { fakeHome } from './fakeHome';

const site = (digit: string) => ['9', digit, '0', '0', `Home ${digit}`, '', '{}'];
const shown = () => ({ names: appState().sitelist.map((row) => row[4]), selected: appState().selectedsiteid });

beforeEach(() => setAppState(initialAppState, true));
afterEach(() => {
  setAppState(initialAppState, true);
  vi.restoreAllMocks();
});

test('without a usable network nothing is read, also when it fails while the answer is on its way', async () => {
  const home = fakeHome();
  home.lists = { Sites: [site('1')] };
  const answer = getSiteListFn(true);
  setNetworkUsable(false);
  await answer;
  expect(shown()).toEqual({ names: ['NoNetwork'], selected: '' });
  home.queries = [];
  await getSiteListFn(true);
  expect(home.queries).toEqual([]);
});

test.each([
  { before: '92', after: '92' },
  { before: '95', after: '91' },
])('with $before selected before, $after is selected', async ({ before, after }) => {
  fakeHome().lists = { Sites: [site('1'), site('2')] };
  setNetworkUsable(true);
  expect(shown()).toEqual({ names: ['Loading'], selected: '' });
  setSelectedSiteIDFn(before);
  await getSiteListFn(false);
  expect(appState().selectedsiteid).toBe(before); // some row is held already
  await getSiteListFn(true);
  expect(shown()).toEqual({ names: ['Home 1', 'Home 2'], selected: after });
});

test('the welcome page stays until it is replaced', async () => {
  fakeHome().lists = { Sites: [site('1')] };
  showWelcomeScreen('UpdtToV3');
  await getSiteListFn(true);
  expect(shown()).toEqual({ names: ['Welcome'], selected: '80' });
  expect(appState().sitelist[0]?.[5]).toBe('UpdtToV3');
  resetSiteList();
  expect(shown()).toEqual({ names: ['NotLogin'], selected: '80' });
});

test('who signs in next begins at the first location, and not where another person was', async () => {
  fakeHome().lists = { Sites: [site('1'), site('2')] };
  setSelectedSiteIDFn('92');
  resetSiteList();
  await getSiteListFn(true);
  expect(shown().selected).toBe('91');
});

test('the installer’s site takes the place of a state row', () => {
  setAppState({ sitelist: [site('1'), ['9', '0', '0', '0', 'NotLogin', '', '{}']] });
  setInstallSiteList();
  expect(shown().names).toEqual(['Home 1', 'Installer']);
});
