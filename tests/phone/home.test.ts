/*
 * Runs the usual interface on phones that differ in system, size of letters, contrast, network and
 * keyboard. Each test starts a phone, waits on fake timers until the home is drawn, and then
 * presses by name or emits what the native side would tell. Results are read from the texts and
 * properties of the views that can be seen, or from the calls that reached the simulated home.
 */
import { expect, test } from 'vitest';

import { systems } from './bundle';
import { startPhone } from './phone';

test.each(systems)('a plain build for %s draws the home, a list and a panel', async (system) => {
  const phone = startPhone(system);
  await phone.wait(3000);
  expect(phone.texts()).toContain('Pinned Devices');
  expect(phone.state('Living Lamp')).toMatchObject({ selected: true }); // it is on
  await phone.press('CATEGORY');
  await phone.press('Smart Power');
  expect(phone.texts()).toContain('Xmas Tree');
  await phone.press('Coffee Machine');
  expect(phone.texts()).toContain('Smart Plug');
});

test('rows grow with the letters as far as texts do', async () => {
  const heights = async (letters: number) => {
    const phone = startPhone('ios', { letters });
    await phone.wait(3000);
    for (const name of ['CATEGORY', 'Smart Power']) await phone.press(name);
    // Sorted, so that two phones compare by which heights they have and how often, not by the
    // order of their views.
    return phone.each('height').sort();
  };
  // Letters may grow to 1.3 times their size: at 2 the rows must be as high as at 1.3, while at 1
  // they must differ, or the test would also pass if rows never grew.
  const largest = await heights(1.3);
  expect(await heights(2)).toEqual(largest);
  expect(await heights(1)).not.toEqual(largest);
});

test.each([
  ['android', 'highTextContrastDidChange'],
  ['ios', 'darkerSystemColorsChanged'],
] as const)('who asks %s for more contrast gets it, and at once', async (system, change) => {
  // Each colour once and in order, so that only the choice of colours counts, not how many views
  // use them.
  const colors = (phone: ReturnType<typeof startPhone>) => [...new Set(phone.each('color'))].sort();
  const phone = startPhone(system);
  await phone.wait(3000);
  const usual = colors(phone);
  phone.emit(change, true);
  await phone.wait(1000);
  const clear = colors(phone);
  expect(clear).not.toEqual(usual);
  // A phone that has the wish from the start must look like the one that was told of it while
  // running.
  const other = startPhone(system, { isClear: true });
  await other.wait(3000);
  expect(colors(other)).toEqual(clear);
});

test('what was just chosen goes out before the phone is put away, and not when it is taken up again', async () => {
  const phone = startPhone('android', { hasLibrary: true });
  await phone.wait(3000);
  for (const name of ['CATEGORY', 'Airconditioning', 'Living']) await phone.press(name);
  phone.home.clearCalls();
  // Waits 100 ms instead of the usual second, so that the choice is still held back when the phone
  // is put away.
  await phone.press('Increase setpoint', 100);
  const sent = () => phone.home.calls().filter(([name]) => name === 'setAirconZoneSetpoint').length;
  expect(sent()).toBe(0);
  // `putAway` tells the app first and stops its timers right after. The setpoint therefore has to
  // go out in answer to that event; a timer would be held until the phone is brought back.
  phone.putAway();
  await phone.wait(1000);
  expect(sent()).toBe(1);
  // Long enough for a timer left from the choice to come due. It would be held, and run in
  // `bringBack`, where it would send the setpoint a second time.
  await phone.wait(60_000);
  phone.bringBack();
  await phone.wait(3000);
  expect(sent()).toBe(1);
});

test('on iOS a message closes the keyboard, which would lie over it', async () => {
  const phone = startPhone('ios');
  await phone.wait(3000);
  for (const name of ['CATEGORY', 'Smart Power']) await phone.press(name);
  phone.focus('Search');
  const { ask } = phone.load<typeof import('../../src/control/questions')>('./control/questions.ts');
  void ask('Your account is locked.');
  await phone.wait(1000);
  expect(phone.texts()).toContain('Your account is locked.');
  expect(phone.commands.at(-1)).toBe('blur');
});

test.each([
  ['android', 'keyboardDidShow'],
  ['ios', 'keyboardWillShow'],
] as const)('on %s a card rises above the keyboard', async (system, event) => {
  const phone = startPhone(system);
  await phone.wait(3000);
  const { ask } = phone.load<typeof import('../../src/control/questions')>('./control/questions.ts');
  // Not awaited, since nobody answers the message in this test.
  void ask('Your account is locked.');
  await phone.wait(1000);
  // The keyboard is 334 high, and the same number is looked for as padding below the card.
  phone.emit(event, { duration: 0, endCoordinates: { screenX: 0, screenY: 510, width: 390, height: 334 } });
  await phone.wait(1000);
  expect(phone.each('paddingBottom')).toContain(334);
});

test('on Android who registers sees what is typed', async () => {
  const phone = startPhone('android');
  await phone.wait(3000);
  phone.home.reset('new');
  // The home was emptied behind the app's back; this event is what makes the app leave the pages
  // of the former account.
  phone.home.emit('onLogout', '');
  await phone.wait(3000);
  await phone.press('Register an account');
  phone.emit('keyboardDidShow', { duration: 0, endCoordinates: { screenX: 0, screenY: 510, width: 390, height: 334 } });
  await phone.wait(1000);
  expect(phone.texts()).toContain('Password');
  expect(phone.each('paddingBottom')).toContain(334);
});

test('the maker’s view is told of each change that there may have been to its picture, and of none twice', async () => {
  const phone = startPhone('android', { hasLibrary: true });
  await phone.wait(3000);
  const told: string[] = [];
  // Looks every 20 ms and notes a value only when it differs from the last one noted. A view
  // without the property counts as an empty text, so the state before the first event isn't noted.
  const follow = async (ms: number) => {
    for (let passed = 0; passed < ms; passed += 20) {
      await phone.wait(20);
      const [now = ''] = phone.each('needrefresh').map(String);
      if (now !== (told.at(-1) ?? '')) told.push(now);
    }
  };
  phone.home.emit('onSiteConfigured', '91');
  await follow(150);
  // Comes 150 ms after the first event and needs a signal of its own: the value has to go back to
  // empty in between, as setting `true` over `true` would be no change for the view.
  phone.home.emit('onSiteConfigured', '91');
  await follow(1000);
  expect(told).toEqual(['true', '', 'true', '']);
});

test('of a long list under a card only the lines near the screen are made', async () => {
  const phone = startPhone('ios');
  await phone.wait(3000);
  phone.home.reset('large');
  phone.home.emit('onSwitchingTheme', 'modern');
  await phone.wait(3000);
  await phone.press('Summary', 5000);
  // Counts only lines with a number and one of these three names, so that headings and the page
  // under the card don't matter.
  const lines = phone.texts().filter((text) => /^\d+ (Ceiling|Kettle|Blind)$/.test(text));
  expect(lines).toContain('1 Ceiling');
  expect(lines.length).toBeLessThan(15); // of 45
});

test('a phone changes its network while a room of another location is open: the room stays in its own', async () => {
  const phone = startPhone('android');
  const joins = (type: string, details: object) =>
    phone.emit('netInfo.networkStatusDidChange', { type, isConnected: true, isInternetReachable: true, details });
  await phone.wait(3000);
  joins('wifi', { ipAddress: '192.168.1.23', subnet: '255.255.255.0' });
  phone.home.emit('onSwitchToSite', '92');
  await phone.wait(3000);
  for (const name of ['ROOM', 'Downstairs', 'Room settings', 'Pin to home screen']) await phone.press(name);
  joins('cellular', { carrier: 'Telco', ipAddress: null, cellularGeneration: '4g' });
  await phone.wait(5000);
  const { appState } = phone.load<typeof import('../../src/state/app')>('./state/app.ts');
  // The app as a whole has location 91 selected by now, while the open room belongs to 92. A page
  // that took its location from this state when saving would send 91.
  expect(appState().selectedsiteid).toBe('91');
  phone.home.clearCalls();
  await phone.press('Save Room', 5000);
  // The calls were cleared just before saving, so this also shows that nothing else was managed
  // along with the room.
  expect(phone.home.calls().filter(([name]) => name?.startsWith('manage'))).toEqual([
    ['manageSite', 'X', 'Modify', 'AddPinRoom', '92', '9201'],
  ]);
});

test('a finger that goes up or down over a chart is for the page, one that goes sideways for the chart', async () => {
  const phone = startPhone('android');
  await phone.wait(3000);
  const { about, resetTo } = phone.load<typeof import('../../src/state/navigation')>('./state/navigation.ts');
  const monitor = phone.home.row('a1b2c3d4e', '10', '0') ?? [];
  resetTo({ name: 'LifeHome' }, { name: 'LifeChart', params: about(monitor) });
  await phone.wait(3000);
  // The numbers are the way to the right and the way down: 5 and 80 is a finger going down, which
  // the chart must leave to the page.
  expect(await phone.draw('Energy by hour', 5, 80)).toBe(false);
  expect(await phone.draw('Energy by hour', 80, 5)).toBe(true);
});

test('of a line that is unfolded only the arrow turns, not what is drawn in it', async () => {
  const phone = startPhone('android');
  await phone.wait(3000);
  const { about, resetTo } = phone.load<typeof import('../../src/state/navigation')>('./state/navigation.ts');
  const system = phone.home.row('a1b2c3d4e', '1', '0') ?? [];
  resetTo({ name: 'LifeHome' }, { name: 'LifeSetting', params: about(system) });
  await phone.wait(3000);
  await phone.press('Advanced Settings');
  expect(phone.state('Advanced Settings')).toMatchObject({ expanded: true });
  // `each` gathers the property from all views that can be seen, so an empty list means that none
  // of them has a `matrix`.
  expect(phone.each('matrix')).toEqual([]);
});
