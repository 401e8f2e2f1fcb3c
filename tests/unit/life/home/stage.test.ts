/*
 * Runs nextStage through its cases: from the stage before, the id of the chosen site and the first
 * row of the site list, it works out what the home shows next.
 */
import { expect, test } from 'vitest';

import { nextStage, type Stage } from '../../../../src/life/home/stage';

/**
 * The deciding word sits in field 4, where a location has its name; the type follows in 5 and the
 * systems in 6.
 */
const row = (word: string, type = '', systems = '{}') => ['9', '0', '0', '0', word, type, systems];

test.each<[name: string, siteid: string, first: string[] | undefined, stage: Stage]>([
  ['a location, whatever the list says', '91', row('NotLogin'), 'home'],
  ['a list that begins with a location', '', row('Beach House'), 'home'],
  ['the installer’s own site', '90', row('Installer'), 'home'],
  ['signed out', '80', row('NotLogin'), 'notLoggedIn'],
  ['signed out, another site chosen', '90', row('NotLogin'), 'loading'],
  ['the welcome of this version', '80', row('Welcome', 'UpdtToV3'), 'welcome'],
  ['the welcome of another version', '80', row('Welcome', 'Other'), 'loading'],
  ['offline', '', row('NoNetwork'), 'offline'],
  ['a new account', '', row('Unverified'), 'installHub'],
  ['a new account with a hub', '90', row('Unverified', '', 'a1b2c3d4e'), 'loading'],
  ['an account without hubs', '90', row('NoneDeviceLinked'), 'noHub'],
  ['nothing known', '', undefined, 'loading'],
])('%s', (_, siteid, first, stage) => {
  expect(nextStage('loading', siteid, first)).toBe(stage);
});

// Here the stage before decides: NoneDeviceLinked keeps an open home, while from 'loading' the
// same row gives 'noHub' in the table above.
test('an open home stays open when its last hub is unlinked, and closes when the network goes', () => {
  expect(nextStage('home', '90', row('NoneDeviceLinked'))).toBe('home');
  expect(nextStage('home', '', row('NoNetwork'))).toBe('offline');
});
