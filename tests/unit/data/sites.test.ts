import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { getSiteList } from '../../../src/data/sites';
import { appState, initialAppState, useApp } from '../../../src/state/app';
import {
  resetSiteList,
  setInstallSiteList,
  setNetworkUsable,
  setSelectedSiteId,
  showWelcomeScreen,
} from '../../../src/state/events';
import { fakeHome } from './fakeHome';

const site = (digit: string) => ['9', digit, '0', '0', `Home ${digit}`, '', '{}'];
const noSite = (reason: string) => ['9', '0', '0', '0', reason, '', '{}'];
const shown = () => {
  const { standing, sitelist, selectedsiteid } = appState();
  return [standing, sitelist.map((row) => row[4]).join(), selectedsiteid];
};

beforeEach(() => useApp.setState(initialAppState, true));
afterEach(() => {
  useApp.setState(initialAppState, true);
  vi.restoreAllMocks();
});

test('without a usable network nothing is read, and the locations stay known', async () => {
  const home = fakeHome();
  home.lists = { Sites: [site('1')] };
  await getSiteList();
  expect(shown()).toEqual(['home', 'Home 1', '91']);
  const answer = getSiteList();
  setNetworkUsable(false);
  await answer;
  expect(shown()).toEqual(['offline', 'Home 1', '']);
  home.queries = [];
  await getSiteList();
  expect(home.queries).toEqual([]);
  setNetworkUsable(true);
  expect(shown()).toEqual(['loading', 'Home 1', '']);
});

test.each([
  { before: '92', rows: [site('1'), site('2')], after: ['home', 'Home 1,Home 2', '92'] },
  { before: '95', rows: [site('1'), site('2')], after: ['home', 'Home 1,Home 2', '91'] },
  { before: '', rows: [noSite('Installer')], after: ['home', 'Installer', '90'] },
  { before: '', rows: [noSite('Unverified')], after: ['installHub', '', '90'] },
  { before: '91', rows: [noSite('NoneDeviceLinked')], after: ['noHub', '', '90'] },
])('at $before before, the account’s answer leads to $after', async ({ before, rows, after }) => {
  fakeHome().lists = { Sites: rows };
  setSelectedSiteId(before);
  await getSiteList();
  expect(shown()).toEqual(after);
});

test('the welcome page stays until it is replaced', async () => {
  fakeHome().lists = { Sites: [site('1')] };
  showWelcomeScreen();
  await getSiteList();
  expect(shown()).toEqual(['welcome', '', '80']);
  resetSiteList();
  expect(shown()).toEqual(['signedOut', '', '80']);
});

test('who signs in next begins at the first location, and not where another person was', async () => {
  fakeHome().lists = { Sites: [site('1'), site('2')] };
  setSelectedSiteId('92');
  resetSiteList();
  await getSiteList();
  expect(shown()).toEqual(['home', 'Home 1,Home 2', '91']);
});

test('the installer’s own site stands there once', () => {
  useApp.setState({ sitelist: [site('1')] });
  setInstallSiteList();
  setInstallSiteList();
  expect(shown()).toEqual(['home', 'Home 1,Installer', '']);
});
