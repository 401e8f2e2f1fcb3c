/*
 * Tests how the menu opens, closes and holds the focus, and what its entries lead to for a family,
 * an installer and a wall controller. The tests go through openMenu, which returns once the menu
 * is drawn and at rest, so that counts and key presses after it meet a finished menu. Closing is
 * checked from the outside: a button behind the menu must be free to press again. Some changes
 * come from presses, others from events that the home emits, and both have to leave menu and page
 * in step.
 */
import type { Page } from 'playwright-core';

import { type App, button, still, walk } from './walk';

const openMenu = async (page: Page) => {
  await button(page, 'MENU').click();
  await button(page, 'Help').waitFor();
  await still(page);
};
/**
 * A location counts as shown once its pinned devices have been asked for; the record of calls
 * tells this without looking at the page.
 */
const isShown = async (home: App['home'], siteid: string) =>
  (await home.calls()).some(([name, site]) => name === 'PinnedComps' && site === siteid);

walk('another location is chosen in the menu, and stays when the page is loaded again', async ({ openApp, expect }) => {
  const { page, home, shoot } = await openApp({ home: 'family' });
  await openMenu(page);
  await shoot('menu');
  await button(page, 'Location').click();
  const beachHouse = page.getByRole('radio', { name: 'Beach House' });
  await shoot('locations');
  // The location must not have been asked for before the choice, or the later check would prove
  // nothing.
  expect(await isShown(home, '92')).toBe(false);
  await beachHouse.click();
  await beachHouse.waitFor({ state: 'hidden' });
  await expect.poll(() => isShown(home, '92')).toBe(true);
  // Else the keys would go through the closed menu.
  await button(page, 'Help').waitFor({ state: 'detached' });

  // Deck Lights has to come up after loading without the menu being used again, so the choice must
  // have outlived the page.
  await page.reload();
  await button(page, 'Deck Lights').waitFor();
});

const focused = (page: Page) => page.evaluate(() => document.activeElement?.getAttribute('aria-label'));

walk(
  'the open menu holds the keys, and the browser closes its card, then it, before the page is left',
  async ({ openApp, expect }) => {
    const { page } = await openApp({ home: 'family' });
    const picker = page.getByRole('dialog', { name: 'Select Location' });
    // A trial click waits until nothing covers the button and doesn't press it. It passes when the
    // menu is out of the way, and leaves it closed.
    const isClosed = () => page.getByRole('button', { name: 'MENU' }).click({ trial: true });
    await openMenu(page);
    const reached = new Set<string | null | undefined>();
    // Twenty presses of Tab collect the label of whatever has the focus each time. Help must be
    // among them, while MENU and Dinner, which lie behind the open menu, must not.
    for (let press = 0; press < 20; press++) {
      await page.keyboard.press('Tab');
      reached.add(await focused(page));
    }
    expect([reached.has('Help'), reached.has('MENU'), reached.has('Dinner')]).toEqual([true, false, false]);

    await button(page, 'Location').click();
    await picker.waitFor();
    // The focus has to move into the card as it opens. The first Escape then closes the card
    // alone, the second the menu, after which the focus is back on MENU.
    await expect.poll(() => picker.evaluate((card) => card.contains(document.activeElement))).toBe(true);
    await page.keyboard.press('Escape');
    await picker.waitFor({ state: 'hidden' });
    await page.keyboard.press('Escape');
    await isClosed();
    await expect.poll(() => focused(page)).toBe('MENU');
    for (let press = 0; press < 2; press++) await page.keyboard.press('Tab');
    // Going on from MENU with Tab must not lead into the closed menu, where Location would be.
    expect(await focused(page)).not.toBe('Location');

    await openMenu(page);
    await button(page, 'Location').click();
    await picker.waitFor();
    // The browser stays where it is, for which nobody is told.
    await page.goBack({ timeout: 1000 }).catch(() => {});
    await picker.waitFor({ state: 'hidden' });
    // Going back once has closed the card but not the menu, whose Help button can still be
    // pressed. Going back a second time closes the menu.
    await button(page, 'Help').click({ trial: true });
    await page.goBack();
    await isClosed();
    await openMenu(page);
    await button(page, 'Devices').click();
    const devices = page.getByRole('heading', { name: 'Devices', exact: true });
    await devices.waitFor();
    await openMenu(page);
    await page.goBack();
    await isClosed();
    await expect.poll(() => devices.isVisible()).toBe(true);
    // Going back once from Devices must reach the home page: neither the menu that led there nor
    // the one closed since may have left a step in the history.
    await page.goBack();
    await button(page, 'Pin a device').click({ trial: true });
  },
);

walk('what the app opens by itself closes the menu and its picker', async ({ openApp }) => {
  const { page, home } = await openApp({ home: 'family' });
  await openMenu(page);
  await button(page, 'Location').click();
  await page.getByRole('radio', { name: 'Beach House' }).waitFor();
  // The event opens the doorbell's page while the picker lies over the menu. After Back, the
  // button on the home page must be free, so neither may have stayed open.
  await home.emit('onIncomingCallAnswered', 'DBL7F20A11');
  await page.getByRole('heading', { name: 'Video Doorbell' }).waitFor();
  await button(page, 'Back').click();
  await button(page, 'Pin a device').click({ trial: true });
});

walk('an installer enters the installer mode and leaves it', async ({ openApp }) => {
  const { page, home } = await openApp({ home: 'family' });
  // The home gets the installer's code before the login event, whose Type carries the same number.
  await home.patch('999999999', 'user', '0', { installerCode: '204817' });
  await home.emit('onLoginSuccessfully', '{"LoginUsr":{"GetUsrProf":{"Status":1,"Type":204817}}}');
  await openMenu(page);
  await button(page, 'Enter Installer Mode').click();
  await page.getByText('No System Discovered').waitFor();
  await openMenu(page);
  await button(page, 'Quit Installer Mode').click();
  await page.getByText('Pinned Devices').waitFor();

  await openMenu(page);
  await button(page, 'Enter Installer Mode').click();
  await page.getByText('No System Discovered').waitFor();
  // Here the mode ends through an event instead of the menu, and the page has to return to the
  // pinned devices all the same.
  await home.emit('onTempInstallercodeRemoved');
  await page.getByText('Pinned Devices').waitFor();
});

walk('an installer without a location makes one to leave the installer mode', async ({ openApp, expect }) => {
  const { page } = await openApp({ home: 'installer' });
  await openMenu(page);
  // A count doesn't wait for anything, so 0 has meaning only because openMenu has already waited
  // for the menu to be drawn.
  expect(await button(page, 'Location').count()).toBe(0);
  expect(await button(page, 'Recipes').count()).toBe(0);
  await button(page, 'Quit Installer Mode').click();
  await expect.poll(() => page.title()).toContain('Location');
});

walk('the wall controller has settings in place of an account', async ({ openApp, expect }) => {
  const { page, shoot } = await openApp({ home: 'wall', size: 'wall', scheme: 'dark' });
  await openMenu(page);
  await shoot('menu');
  for (const name of ['Location', 'Account']) expect(await button(page, name).count()).toBe(0);
  await button(page, 'Settings').click();
  await expect.poll(() => page.title()).toContain('Settings');
});
