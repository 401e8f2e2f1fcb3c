import { expect, test } from 'vitest';

import { isClosed } from '../../../../src/life/screens/isClosed';
import { initialAppState } from '../../../../src/state/app';

test.each([
  // In the older interface everybody may use the hubs in reach.
  ['LifeHome', '', { life: false, older: false }],
  ['LifeDevices', '', { life: true, older: false }],
  ['LifeRooms', '', { life: true, older: true }],
  ['LifeAccount', '', { life: false, older: false }],
  ['LifeAccount', 'Diagnosis', { life: false, older: false }],
  ['LifeAccount', 'AccountInfo', { life: true, older: true }],
  ['LifeAccount', 'System', { life: true, older: true }],
  ['LifeAccount', 'APageThatIsNew', { life: true, older: true }],
])('whether %s %s is closed to who has signed out: %j', (name, entrypage, closed) => {
  const route = { name, params: entrypage ? { entrypage } : undefined };
  for (const theme of ['life', 'older'] as const) {
    const app = { ...initialAppState, theme };
    expect(isClosed(route, { ...app, signedIn: false })).toBe(closed[theme]);
    expect(isClosed(route, { ...app, signedIn: true })).toBe(false);
  }
});
