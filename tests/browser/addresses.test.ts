/** Every page that has an address, opened by it: as after a reload, or from a bookmark. */
import type { Page } from 'playwright-core';

import { routes } from '../../src/life/screens/routes';
import { button, still, walk } from './walk';

const subjects: Readonly<Record<string, string>> = {
  component: 'a1b2c3d4e_0_0_2_Aircon',
  room: '91_1',
  recipe: 'r1041_25_0',
  category: 'Lights',
  topic: 'AIRCON_PairSplit',
};
const addresses = Object.values(routes).flatMap(({ address }) =>
  address === false ? [] : [`/${address.replace(/:(\w+)(\(.*\))?/, (_, name) => subjects[name] ?? '')}`],
);

walk.for(addresses)('%s opens its page in both interfaces, and leads home', async (address, { openApp, expect }) => {
  const { page } = await openApp({ path: address });
  const isThere = async () => {
    await page.getByRole('heading').filter({ visible: true }).first().waitFor();
    expect(new URL(page.url()).pathname).toBe(address);
    expect(await page.getByText("can't be shown").count()).toBe(0);
  };
  await isThere();
  await page.addInitScript(() => sessionStorage.setItem('theme', 'older'));
  await page.reload();
  await isThere();

  // A phone may have no other key: in the older interface each page leads back, and at last home.
  const menu = button(page, 'Menu');
  while (!(await menu.isVisible())) {
    const before = page.url();
    const goBack = async () => {
      await button(page, 'Back').first().click();
      await page.waitForURL((url) => url.href !== before, { timeout: 3000 });
    };
    // A press is lost in the moment in which the page takes the place of the frame that it was awaited in.
    await goBack().catch(goBack);
  }
});

/** What the clock, the camera and Android's three buttons cover. */
const upright = { top: 40, right: 0, bottom: 48, left: 0 };
const onItsSide = { top: 40, right: 48, bottom: 0, left: 40 };
const screens = [
  ['a phone', 384, 780, upright],
  ['a phone on its side', 780, 384, onItsSide],
  ['a tablet', 800, 1280, upright],
  ['a tablet on its side', 1280, 800, upright],
] as const;

/** What is pressed and lies there, also when it is scrolled to the middle. */
const covered = (page: Page, bars: typeof upright) =>
  page.evaluate(({ top, right, bottom, left }) => {
    const pressed = 'a, button, input, textarea, [role]:is([tabindex="0"], [role=tab], [role=radio])';
    const shade = '[aria-label="Close drawer"]'; // of the whole screen
    const found = () => {
      const there = new Set<Element>();
      for (let x = 4; x < innerWidth; x += 8) {
        for (let y = 4; y < innerHeight; y += 8) {
          const isFree = x > left && x < innerWidth - right && y > top && y < innerHeight - bottom;
          const button = isFree ? undefined : document.elementFromPoint(x, y)?.closest(pressed);
          if (button && !button.matches(shade)) there.add(button);
        }
      }
      return there;
    };
    const stays = (button: Element) => {
      button.scrollIntoView({ block: 'center' });
      return found().has(button);
    };
    return [...found()].filter(stays).map(({ ariaLabel, textContent }) => ariaLabel ?? textContent);
  }, bars);

walk.for(screens)("on %s all buttons are free of the system's bars", async (screen, { openApp, expect }) => {
  const [, width, height, bars] = screen;
  const { page, home } = await openApp();
  await page.setViewportSize({ width, height });
  const system = await page.context().newCDPSession(page);
  await system.send('Emulation.setSafeAreaInsetsOverride', { insets: bars });
  await page.reload();
  const lookAt = async (place: string) => {
    await page.clock.runFor(500);
    await still(page);
    await expect.poll(() => covered(page, bars), { message: place }).toEqual([]); // the menu slides in
  };
  const lookAround = async (menu: string) => {
    for (const address of [...addresses, '/']) {
      // As a link on the page would: the app isn't loaded anew.
      await page.evaluate((path) => {
        history.pushState(null, '', path + location.search);
        dispatchEvent(new PopStateEvent('popstate'));
      }, address);
      await page.getByRole('heading').filter({ visible: true }).first().waitFor();
      await lookAt(`${menu} ${address}`);
    }
    await button(page, menu).click();
    await lookAt(menu);
    await page.getByRole('button', { name: /^Location/ }).click();
    await page.getByRole('radio').first().waitFor();
    await lookAt(`${menu}, Location`);
    for (let layers = 0; layers < 2; layers++) await page.keyboard.press('Escape');
  };
  await lookAround('MENU');
  await home.switchTheme('modern');
  await lookAround('Menu');
});

walk('an address that no page has says so and leads home', async ({ openApp, expect }) => {
  const { page } = await openApp({ path: 'nonsense' });
  await page.getByText("This page doesn't exist.").waitFor();
  await button(page, 'Go to Home').click();
  await page.waitForURL((url) => url.pathname === '/');
  await page.goto(new URL('/device/a1b2c3d4e_9_0_25_PROG', page.url()).href);
  await page.getByRole('heading', { name: 'Scene Setting' }).waitFor();
  expect(new URL(page.url()).pathname).toBe('/scene/a1b2c3d4e_9_0_25_PROG');
});
