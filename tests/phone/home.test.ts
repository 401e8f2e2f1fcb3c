import { expect, test } from 'vitest';

import { systems } from './bundle';
import { startPhone } from './phone';

test.each(systems)('a plain build for %s draws the home, a list and a panel', async (system) => {
  const phone = startPhone(system);
  await phone.wait(3000);
  expect(phone.texts()).toContain('Pinned Devices');
  await phone.press('CATEGORY');
  await phone.press('Smart Power');
  expect(phone.texts()).toContain('Xmas Tree');
  await phone.press('Coffee Machine');
  expect(phone.texts()).toContain('Smart Plug');
});
