/** The older interface on React Native's own renderer. */
import { expect, test } from 'vitest';

import { systems } from './bundle';
import { startPhone } from './phone';

test.each(systems)('on %s a pull searches the network for hubs', async (system) => {
  const phone = startPhone(system);
  await phone.wait(3000);
  phone.home.emit('onSwitchingTheme', 'modern');
  await phone.wait(3000);
  expect(phone.texts()).toContain('Ducted Air');
  // Compared with the count before the pull, since the app may have searched on its own while
  // starting.
  const searches = () => phone.home.calls().filter(([name]) => name === 'AllLocal').length;
  const before = searches();
  phone.pull();
  await phone.wait(1000);
  expect(searches()).toBe(before + 1);
});

test('a list goes with the button that closes it', async () => {
  const phone = startPhone('android');
  await phone.wait(3000);
  phone.home.emit('onSwitchingTheme', 'modern');
  await phone.wait(3000);
  // The list has to be open before the hubs go out of reach, or its absence at the end would prove
  // nothing.
  await phone.press('Pair');
  expect(phone.texts()).toContain('Pair Sensors');
  phone.home.behave('*', { reach: 'cloud' }); // pairing needs somebody in the house
  await phone.wait(10_000);
  // The button and the list are checked apart: a list left open without its button could not be
  // closed.
  expect(phone.names()).not.toContain('Pair');
  expect(phone.texts()).not.toContain('Pair Sensors');
});

test('on Android names are typed above the keyboard, which is counted from below the status bar', async () => {
  const phone = startPhone('android');
  await phone.wait(3000);
  phone.home.emit('onSwitchingTheme', 'modern');
  await phone.wait(3000);
  phone.emit('keyboardDidShow', { duration: 0, endCoordinates: { screenX: 0, screenY: 510, width: 390, height: 334 } });
  await phone.wait(1000);
  // The native side gives the status bar a height of 24, so a keyboard of 334 needs a padding of
  // 358 here.
  expect(phone.each('paddingBottom')).toContain(334 + 24);
});
