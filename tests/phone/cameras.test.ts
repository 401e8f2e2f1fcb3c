import { expect, test } from 'vitest';

import { systems } from './bundle';
import { startPhone } from './phone';

test.each(systems)('a doorbell that rings a phone with %s is answered, seen and hung up', async (system) => {
  const phone = startPhone(system);
  await phone.wait(3000);
  phone.home.ring();
  await phone.wait(500);
  await phone.press('Answer');
  await phone.wait(4000);
  expect(phone.texts()).toEqual(expect.arrayContaining(['Video Doorbell', 'Front Door', 'Live', 'Hang Up']));
  await phone.press('Hang Up');
  await phone.wait(1000);
  expect(phone.texts()).toContain('Pinned Devices');
});
