/*
 * Follows a doorbell call on both systems from the ring to the hang-up, and checks on Android
 * which native camera view each interface draws.
 */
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

test.each([
  ['life', 'RNSecurityCamera'],
  ['modern', 'RNSecurityCamera1'],
])("where the maker's package is, the interface %s shows a camera in its own %s", async (theme, view) => {
  // With `hasLibrary` the phone also gives the app constants for native views, which are null on a
  // plain build.
  const phone = startPhone('android', { hasLibrary: true });
  await phone.wait(3000);
  phone.home.emit('onSwitchingTheme', theme);
  await phone.wait(3000);
  const { about, resetTo } = phone.load<typeof import('../../src/state/navigation')>('./state/navigation.ts');
  resetTo({ name: 'LifeHome' }, { name: 'LifeComponent', params: about(phone.home.row('a1b2c3d4e', '21', '1') ?? []) });
  await phone.wait(5000);
  // `draws` compares the whole kind, so `RNSecurityCamera1` doesn't pass for `RNSecurityCamera`.
  expect(phone.draws(view)).toBe(true);
});
