import { afterEach, expect, test, vi } from 'vitest';

import { loadSystemLog } from '../../../src/data';
import { later } from '../installer/later';

afterEach(() => simulatedHome.reset('family'));

test.each([
  [20, true],
  [60, false],
])('a log that the cloud answers after %i seconds has come: %s', async (seconds, hasCome) => {
  vi.useFakeTimers();
  simulatedHome.behave('999999999', { delay: seconds * 1000 });
  const log = await later(loadSystemLog({ uid: 'a1b2c3d4e', type: 'usage' }));
  expect(log !== undefined).toBe(hasCome);
});
