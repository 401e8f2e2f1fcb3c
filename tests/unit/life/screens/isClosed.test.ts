/*
 * Checks which routes are closed to somebody who has signed out, in both themes. Each row names a
 * route and its expected answer per theme, and the same route must be open in either theme once
 * signedIn is true.
 */
import { expect, test } from 'vitest';

import { isClosed } from '../../../../src/life/screens/isClosed';
import { initialAppState } from '../../../../src/state/app';

// Under 'older' a scene is closed without args and with 999999999 as the first one, but open with
// a1b2c3d4e; under 'life' all three are closed. An entrypage that isn't known counts as closed.
test.each([
  // In the older interface everybody may use the hubs in reach.
  ['LifeHome', {}, { life: false, older: false }],
  ['LifeDevices', {}, { life: true, older: false }],
  ['LifeRooms', {}, { life: true, older: true }],
  ['LifeScene', {}, { life: true, older: true }],
  ['LifeScene', { args: ['999999999', '33', '0'] }, { life: true, older: true }],
  ['LifeScene', { args: ['a1b2c3d4e', '2', '0'] }, { life: true, older: false }],
  ['LifeAccount', {}, { life: false, older: false }],
  ['LifeAccount', { entrypage: 'Diagnosis' }, { life: false, older: false }],
  ['LifeAccount', { entrypage: 'AccountInfo' }, { life: true, older: true }],
  ['LifeAccount', { entrypage: 'System' }, { life: true, older: true }],
  ['LifeAccount', { entrypage: 'APageThatIsNew' }, { life: true, older: true }],
])('whether %s %j is closed to who has signed out: %j', (name, params, closed) => {
  const route = { name, params };
  for (const theme of ['life', 'older'] as const) {
    const app = { ...initialAppState, theme };
    expect(isClosed(route, { ...app, signedIn: false })).toBe(closed[theme]);
    expect(isClosed(route, { ...app, signedIn: true })).toBe(false);
  }
});
