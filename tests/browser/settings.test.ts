/** What can be set of devices, line by line. */
import type { Page } from 'playwright-core';

import { type App, answer, answeredAgain, button, walk } from './walk';

const HUB = 'a1b2c3d4e';

/**
 * Leaves out the address, which is the four elements after the name. A call of setDevicePulse with
 * the hub, '4', '21', '5' and '3' becomes 'setDevicePulse 3'. Other hubs and calls that neither
 * set nor rename are dropped.
 */
const orders = async (home: App['home']) =>
  (await home.calls())
    .filter(([name = '', uid]) => /^(set|rename)/.test(name) && uid === HUB)
    .map(([name, , , , , ...values]) => [name, ...values].join(' '));

/**
 * Text may also stand in hidden parts or several times on a page. Taking the first visible match
 * keeps Playwright from refusing an ambiguous locator.
 */
const visible = (page: Page, text: string) => page.getByText(text, { exact: true }).filter({ visible: true }).first();
const toggle = (page: Page, name: string) => page.getByRole('switch', { name, exact: true }).filter({ visible: true });
const field = (page: Page) => page.getByRole('textbox', { name: 'Name', exact: true }).filter({ visible: true });

/**
 * The choice goes out when its page closes, so Back is part of choosing and not just a way home.
 */
async function choose(page: Page, line: string, value: string) {
  await button(page, line).click();
  await page.getByRole('radio', { name: value, exact: true }).click();
  await button(page, 'Back').click();
}
/**
 * Presses one key of the pad for each character: '30' is 3, then 0, then Set.
 */
async function type(page: Page, line: string, digits: string) {
  await button(page, line).click();
  for (const digit of digits) await button(page, digit).click();
  await button(page, 'Set').click();
}
async function rename(page: Page, name: string) {
  await field(page).fill(name);
  await page.keyboard.press('Enter');
}

/**
 * One line of a settings page as the shared walk below needs it: where it is, how it is worked,
 * how it looks before and after, and what its hub must be told. A further kind of control needs
 * only another entry in the list.
 */
interface Line {
  kind: string;
  path: string;
  change(page: Page): Promise<unknown>;
  /** Resolves once the line shows the old value, or the new one. */
  shows(page: Page, isNew: boolean): Promise<unknown>;
  /**
   * Written as orders() gives it: the name of the call and its values, without the address.
   */
  order: string;
}
const says =
  (before: string, after: string): Line['shows'] =>
  (page, isNew) =>
    visible(page, isNew ? after : before).waitFor();

/**
 * The old and new values belong to the simulated home: a line must start at the first one, or the
 * walk stops at its first check.
 */
const lines: readonly Line[] = [
  {
    kind: 'switch',
    path: '4_20_5_CACRB',
    change: (page) => toggle(page, 'Reverse').click(),
    // isNew becomes the text true or false in the selector, so this switch has to start unchecked.
    shows: (page, isNew) =>
      toggle(page, 'Reverse')
        .and(page.locator(`[aria-checked=${isNew}]`))
        .waitFor(),
    order: 'setRollerBlindReverse 1',
  },
  {
    kind: 'steps',
    path: '4_21_5_CGDO',
    // One press is one step, from 1.0 s to 1.5 s, and the order carries it as 3.
    change: (page) => button(page, 'Increase pulse').click(),
    shows: says('1.0 s', '1.5 s'),
    order: 'setDevicePulse 3',
  },
  {
    kind: 'choice',
    path: '4_9_5_CACDSW',
    change: (page) => choose(page, 'Power On', 'Turn on'),
    shows: says('Use global set', 'Turn on'),
    order: 'setWallSwitchPowerOn 2',
  },
  {
    kind: 'typed number',
    path: '1_0_2_ZONE',
    change: (page) => type(page, 'Zone Area', '30'),
    shows: says('42 m²', '30 m²'),
    order: 'setZoneArea 30',
  },
  {
    kind: 'name',
    path: '4_14_5_CGPO',
    change: (page) => rename(page, 'Espresso'),
    // The text of an input is not found by getByText, so the name is looked up in the value
    // attribute.
    shows: (page, isNew) => page.locator(`input[value="${isNew ? 'Espresso' : 'Coffee Machine'}"]`).waitFor(),
    order: 'renameLight Espresso',
  },
];

// Each kind of line goes through the same three rounds on one page. The first two must end on the
// old value, which is what lets the next round start from it; the third must keep the new one.
walk.for(lines)(
  '$kind: a hub that is silent, refuses, is late while one looks elsewhere',
  async (line, { openApp, expect }) => {
    const { page, home } = await openApp({ path: `settings/${HUB}_${line.path}` });
    // The zone area is folded away under this button, so it has to be opened before the line can
    // be seen.
    if (line.kind === 'typed number') await button(page, 'Advanced Settings').click();
    await line.shows(page, false);

    // With no answer coming, the new value shows at once and stays until the app gives up. Only
    // then does the old one return, with a message to dismiss. The page's clock is moved on, so
    // the 80 seconds are not really waited for.
    await home.behave(HUB, { answer: 'silent' });
    await line.change(page);
    await line.shows(page, true);
    await page.clock.runFor(80_000);
    await line.shows(page, false);
    await answer(page, 'Dismiss');

    // A refusal is an answer, so the old value is back within 3 seconds instead of after the long
    // wait.
    await home.behave(HUB, { answer: 'ERR' });
    await line.change(page);
    await page.clock.runFor(3000);
    await line.shows(page, false);
    await answer(page, 'Dismiss');

    await home.behave(HUB, { answer: 'ok', delay: 4000 });
    // Drops the orders of the two failed rounds, so that the comparison at the end sees this round
    // alone.
    await home.clearCalls();
    await line.change(page);
    await line.shows(page, true);
    await button(page, 'CATEGORY').click();
    // Only 1000 of the 4000 ms of delay are run before going back. The order is still open then,
    // and the page, shown anew, must give the new value and not the one that the hub last
    // reported.
    await page.clock.runFor(1000);
    await page.goBack();
    await line.shows(page, true);
    await page.clock.runFor(10_000);
    await line.shows(page, true);
    // Exactly one order: leaving the page and coming back must not send it again.
    await expect.poll(() => orders(home)).toEqual([line.order]);
    expect(await button(page, 'Dismiss').isVisible()).toBe(false);
  },
);

walk('a device goes once its hub has let it go', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: `settings/${HUB}_4_0_5_CL5` });
  const remove = async () => {
    await button(page, 'Delete Device').click();
    await answer(page, 'Yes');
  };
  // A refused deletion leaves the device and its settings page as they were, which the pin that is
  // still set shows.
  await home.behave(HUB, { answer: 'ERR' });
  await remove();
  await answer(page, 'Dismiss');
  await expect.poll(() => toggle(page, 'Pin to home screen').getAttribute('aria-checked')).toBe('true');
  // Here the order gets lost instead of being refused, so the failure can only be told after a
  // wait. 35 seconds are run for it.
  await home.behave(HUB, { loses: ['deleteDevice'] });
  await remove();
  await page.clock.runFor(35_000);
  await answer(page, 'Dismiss');
  await toggle(page, 'Pin to home screen').and(page.locator('[aria-checked=true]')).waitFor();

  await home.behave(HUB, { answer: 'ok' });
  await remove();
  await button(page, 'Kitchen Bench').waitFor();
  // count() does not wait, and a page that is not drawn yet would give 0, too. That is why Kitchen
  // Bench is awaited first.
  expect(await button(page, 'Living Lamp').count()).toBe(0);

  // A scene that had it says so, and lets go of it.
  await button(page, 'MENU').click();
  await button(page, 'Scenes').click();
  await button(page, 'Movie Night').click();
  await button(page, 'Remove Device that is gone').click();
  await button(page, 'Save Scene').click();
  await button(page, 'Run Movie Night').waitFor();
  // The scene is opened again to read what was saved, not what the editor still held. TV
  // Backlight, which stays in it, shows that the list is there before the missing entry is
  // counted.
  await button(page, 'Movie Night').click();
  await button(page, 'TV Backlight').waitFor();
  expect(await button(page, 'Remove Device that is gone').count()).toBe(0);
});

walk('what an outlet drives decides on its page', async ({ openApp }) => {
  const { page } = await openApp({ path: `settings/${HUB}_4_14_5_CGPO` });
  // The choice of type alone brings the pulse steps onto the page and takes them away again,
  // without a reload.
  await choose(page, 'Type', 'Garage Door Controller');
  await button(page, 'Increase pulse').waitFor();
  await choose(page, 'Type', 'Smart Plug');
  await button(page, 'Increase pulse').waitFor({ state: 'hidden' });
});

walk('an installer sets a system up beside its hub only', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ home: 'farm', path: 'settings/1f3a5c7e9_0_0_2_Aircon' });
  await button(page, 'Installer Settings').click();
  // Two separate conditions are walked through: first the right to change a system, then the way
  // its hub is reached.
  await button(page, 'Increase number of zones').click();
  const refusal = visible(page, 'Only an installer can change this.');
  await refusal.waitFor();
  // This change is not refused, and the message about the earlier one has to go with it.
  await toggle(page, 'Use Induct Energy').click();
  await refusal.waitFor({ state: 'hidden' });

  await home.behave('*', { reach: 'cloud' });
  await answeredAgain(home, 'HeaderSystems', '91'); // how its hubs are reached
  await toggle(page, 'Scrooge').click();
  await visible(page, 'Please connect to the same network as your hub to change this.').waitFor();
  // The switch must not stay on after a change that was turned down before it was sent.
  await toggle(page, 'Scrooge').and(page.locator('[aria-checked=false]')).waitFor();
  // Neither attempt may have reached the hub: the pattern covers names that begin with setNoOf or
  // setScr, for the zones and for Scrooge.
  expect((await home.calls()).filter(([name = '']) => /^set(NoOf|Scr)/.test(name))).toEqual([]);
});

walk.for(['0', '1'])(
  'a hub whose hotspot is %s joins the Wi-Fi that is chosen',
  async (hotspot, { openApp, expect }) => {
    const { page, home } = await openApp({ path: `settings/${HUB}_35_0_0_Bridge` });
    // Set before the network page opens, so that both states of the hotspot lead through the same
    // steps.
    await home.patch(HUB, '3', '0', { hotspot });
    await button(page, 'Network').click();
    await button(page, 'Join a Wi-Fi').waitFor();
    // The hub sends the names as one string with || between them, and one may come twice, as
    // Upstairs does here.
    await home.emit('onRecvDravel2gWifilist', JSON.stringify({ SSIDS: 'Upstairs||Guests||Upstairs' }));
    await button(page, 'Join a Wi-Fi').click();
    await button(page, 'Guests').click();
    await page.getByLabel('Wi-Fi Password', { exact: true }).fill('Gum-Tree-5');
    const join = async () => {
      await button(page, 'Join').click();
      await answer(page, 'Yes');
      await answer(page, 'OK');
    };
    await home.behave(HUB, { answer: 'ERR' });
    await join();
    await home.behave(HUB, {});
    await join(); // what was typed is still there
    // Element 5 is the first value after the address, here the name of the network. Only calls
    // whose names end in Wifi count.
    const sent = async () =>
      (await home.calls()).filter(([name = '']) => /Wifi$/.test(name)).map(([name, , , , , ssid]) => [name, ssid]);
    // Both attempts carry the chosen network, the refused one and the one after it.
    await expect.poll(sent).toEqual([
      ['joinWifi', 'Guests'],
      ['joinWifi', 'Guests'],
    ]);

    await button(page, 'Disable Wi-Fi').click();
    await answer(page, 'No');
    await home.behave('*', { reach: 'cloud' });
    await visible(page, 'The addresses of the hub can be seen and changed on its own network.').waitFor();
    await button(page, 'Disable Wi-Fi').click();
    await visible(page, 'Please connect to the same network as your hub to change this.').waitFor();
    // Still two: neither the question answered with No nor the attempt by way of the cloud has
    // added a call.
    await expect.poll(sent).toHaveLength(2);
  },
);

walk('a hub that gets addresses of its own shows them after its restart, too', async ({ openApp, expect }) => {
  const { page } = await openApp({ path: `settings/${HUB}_35_0_0_Bridge` });
  await button(page, 'Network').click();
  await toggle(page, 'DHCP').click();
  await page.getByLabel('Static IP').fill('192.168.1.77');
  await button(page, 'Save').click();
  await answer(page, 'Yes');
  // This line takes the place of the address fields for a while after saving. Waiting for it makes
  // sure that the address read below was shown anew and is not just what was typed.
  await visible(page, 'The addresses of the hub can be seen and changed on its own network.').waitFor();
  await page.clock.runFor(30_000);
  await expect.poll(() => page.getByLabel('Static IP').inputValue()).toBe('192.168.1.77');
});

walk('a sensor works what its wall switch was told, and stands in its room', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: `settings/${HUB}_34_0_5_OccWS` });
  await button(page, 'Target Device, Hallway Lights').waitFor();
  await choose(page, 'Target Device', 'Garden Lights');
  // Long enough for an order that was forgotten to be noticed. The absence of a message afterwards
  // therefore means that the target was taken.
  await page.clock.runFor(35_000);
  await button(page, 'Target Device, Garden Lights').waitFor();
  expect(await button(page, 'Dismiss').count()).toBe(0);
  await choose(page, 'Room', 'Study');
  await button(page, 'Room, Study').waitFor();
  // The room is written to the row of the wall switch, 5 and 0, and not to that of the sensor, 34
  // and 0, whose page this is.
  await expect.poll(async () => (await home.row(HUB, '5', '0'))?.[5]).toBe('9106');
  await button(page, 'ROOM').click();
  await button(page, 'Study').click();
  await button(page, 'Switch 1').waitFor();
});

walk('who begins a group gets a number that no old button works on, and no fire joins', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: `settings/${HUB}_4_4_5_CACD` });
  // Switch 3 still works group 4, which nothing belongs to any more.
  for (const idx of ['4', '6', '7']) await home.patch(HUB, '4', idx, { Group: '255' });
  // A group of 255 reads as None. This device, number 4, is one of the three that were just taken
  // out of theirs.
  await button(page, 'Group, None').click();
  await button(page, 'Add to Group').click();
  await page.getByRole('radio', { name: 'Side Gate' }).waitFor();
  // Counted only after Side Gate is there, since an empty list would pass as well.
  expect(await page.getByRole('radio', { name: 'Fireplace' }).count()).toBe(0);
  await page.getByRole('radio', { name: 'Side Gate' }).click();
  await button(page, 'Add to Group').click();
  await visible(page, 'Door Strike').waitFor();
  // One order for each of the two devices, both with 246. Taking 4 again would have let Switch 3
  // work them.
  await expect.poll(() => orders(home)).toEqual(['setLightGrNo 246', 'setLightGrNo 246']);

  // What a hub forgets it gets once more.
  await home.behave(HUB, { loses: ['setLightGrNo'] });
  await button(page, 'Side Gate').press('Delete');
  await visible(page, 'Door Strike').waitFor({ state: 'hidden' });
  // The first two orders are those of joining and are skipped. The same 255 then goes out twice,
  // because the first one is lost.
  await expect.poll(async () => (await orders(home)).slice(2)).toEqual(['setLightGrNo 255', 'setLightGrNo 255']);
});

walk(
  'a button names its new lamp from the touch on, until the hub turns out to have forgotten it',
  async ({ openApp }) => {
    const { page, home } = await openApp({ path: `settings/${HUB}_5_0_5_SWITCH` });
    await button(page, 'Button 2, Ducted Air').waitFor();
    await home.behave(HUB, { lag: 4000, loses: ['setLightGrNo'] });
    await choose(page, 'Button 2', 'Garden Lights');
    await button(page, 'Button 2, Garden Lights').waitFor();
    // 15 seconds are well past the lag of 4, and the new name still stands. Another 20 bring the
    // moment when the order counts as forgotten.
    await page.clock.runFor(15_000);
    await button(page, 'Button 2, Garden Lights').waitFor();
    await page.clock.runFor(20_000);
    // The message names the lamp, so people know which order failed even when they have moved on.
    await page.getByRole('alert').filter({ hasText: 'Garden Lights' }).waitFor();
    await button(page, 'Button 2, Not Configured').waitFor();
  },
);

walk("a hub's clock is set once more if it was forgotten, and people are told if that is, too", async ({ openApp }) => {
  const flat = 'b7c9d0e1f';
  const { page, home } = await openApp({ home: 'neglected', path: `settings/${flat}_3_0_5_Devices` });
  // Each name given makes the hub lose one such call, so the number of names decides whether the
  // repeated order arrives.
  const setClock = async (...loses: readonly string[]) => {
    await home.behave(flat, { loses });
    await button(page, 'Set Clock').click();
    await page.clock.runFor(18_000);
  };
  await page.getByText('12:11').waitFor();
  // Both the first order and its repetition are lost, so people are told and the old time stays.
  await setClock('setSystemTime', 'setSystemTime');
  await answer(page, 'Dismiss');
  await page.getByText('12:11').waitFor();
  // Only the first is lost. The repetition sets the clock without a message.
  await setClock('setSystemTime');
  // The last digit is left open because time goes on while the walk runs.
  await page.getByText(/11:1\d/).waitFor();
});

walk('what has left a group by another phone is known on the page of its button', async ({ openApp }) => {
  const { page, home } = await openApp({ path: 'category/Switch' });
  await button(page, 'Wall Switch, Living Lamp').waitFor();
  // Changed while the list is open and before the button's page is, as if another phone had done
  // it.
  for (const idx of ['1', '2']) await home.patch(HUB, '4', idx, { Group: '255' });
  await button(page, 'Wall Switch, Living Lamp').click();
  // The name is matched together with the absence of TV Backlight, so a label that still lists the
  // former member is not accepted.
  await button(page, 'Button 1, Living Lamp').filter({ hasNotText: 'TV Backlight' }).waitFor();
});
