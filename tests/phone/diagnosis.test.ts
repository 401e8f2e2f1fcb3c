/** The diagnosis on a phone, where people look at something else meanwhile. */
import { expect, test } from 'vitest';

import { startPhone } from './phone';

test('who puts the app away leaves the page of a hub with its own name, and finds the diagnosis going on', async () => {
  const phone = startPhone('android');
  await phone.wait(3000);
  phone.load<typeof import('../../src/state/navigation')>('./state/navigation.ts').openDiagnosis();
  await phone.wait(8000);
  await phone.press('Home');
  // The page's name is the sixth argument of `changePageName`, after five that don't matter here.
  const names = () => phone.home.calls().flatMap(([name, , , , , , page]) => (name === 'changePageName' ? [page] : []));
  // Waits a second at a time, for a minute at most, and stops at the first change of name.
  for (let second = 0; second < 60 && names().length === 0; second++) await phone.wait(1000);
  expect(names()).toEqual(['page 10']);

  // From here Android holds the app's timers, so the old name can't wait for one to be sent.
  phone.putAway();
  await phone.wait(1000);
  expect(names()).toEqual(['page 10', 'Page 10']);

  phone.bringBack();
  await phone.wait(20_000);
  // Only the last name counts: the diagnosis may change it again while it goes on.
  expect(names().at(-1)).toBe('Page 10');
  expect(phone.texts().join()).toMatch(/The data synchronization .* takes/);
});
