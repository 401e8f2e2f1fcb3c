/** The app without a mouse, without eyes, with larger letters: what holds on every page. */
import type { Page } from 'playwright-core';
import { expect } from 'vitest';

import { button, comesTrue, still, walk } from './walk';

/** What keys and screen readers are at. */
const place = (page: Page) =>
  page.evaluate(() => {
    // An aria-label wins over the text. With nothing focused the active element is the body, whose
    // whole text equals none of the names expected below.
    const { activeElement: at } = document;
    return at?.ariaLabel ?? at?.textContent;
  });

/** Its cover takes touches and keys until it has half faded. */
const homeOpens = (page: Page) => comesTrue(async () => expect(await place(page)).toBe('Ducted Air'));

walk('a page begins at its heading, and going back leads to where one was', async ({ openApp, expect }) => {
  const { page } = await openApp();
  const press = async (name: string) => {
    // Focus and a key instead of a click, so that the button which leads on is surely the one that
    // had the focus.
    await button(page, name).focus();
    await page.keyboard.press('Enter');
  };
  await homeOpens(page);
  await press('CATEGORY');
  await expect.poll(() => place(page)).toBe('Category');
  await press('Lights');
  await expect.poll(() => place(page)).toBe('Lights');
  await press('Porch Light');
  await expect.poll(() => place(page)).toBe('Light');
  await expect.poll(() => page.title()).toBe('Porch Light, Light – Halvio');
  await page.goBack();
  // Back on the list the focus is on the light that was opened, not on the heading Lights as on
  // the way in.
  await expect.poll(() => place(page)).toBe('Porch Light');
  await press('HOME');
  // HOME counts as going back as well: the focus returns to the button that was pressed first, not
  // to the heading Ducted Air.
  await expect.poll(() => place(page)).toBe('CATEGORY');
});

walk('where what led on is gone, the page begins anew', async ({ openApp, expect }) => {
  const { page } = await openApp({ path: 'recipes' });
  await button(page, 'Garage left open').press('Enter');
  await button(page, 'Delete Recipe').press('Enter');
  await button(page, 'Yes').click();
  // The button that led to the recipe went with it, so there is nothing to return to and the
  // heading takes the focus.
  await expect.poll(() => place(page)).toBe('Recipes');
});

walk('a button that has waited has the focus again, also when its answer has been read', async ({ openApp }) => {
  const { page } = await openApp({ home: 'new' });
  await page.getByRole('textbox', { name: 'Email' }).fill('kim@example.org');
  await page.getByRole('textbox', { name: 'Password' }).fill('Cloudy-Day-1');
  await button(page, 'Log in').press('Enter');
  // The answer to the login opens with the focus on its Close button. Enter closes it, and the
  // focus must then return to the button that had been waiting.
  await expect.poll(() => place(page)).toBe('Close');
  await page.keyboard.press('Enter');
  await expect.poll(() => place(page)).toBe('Log in');
});

walk.for(['ContextMenu', 'right button'])('from a tile to its panel: %s', async (way, { openApp, expect }) => {
  const { page, home } = await openApp();
  await homeOpens(page);
  // Only what the two presses below send may count in the last check.
  await home.clearCalls();
  for (const [name, title] of [
    ['Kitchen Bench', 'Light'],
    ['Living Blinds', 'Blind'],
  ] as const) {
    if (way === 'ContextMenu') await button(page, name).press(way);
    else await button(page, name).click({ button: 'right' });
    await page.getByRole('heading', { name: title, exact: true }).waitFor();
    await page.goBack();
  }
  // Opening the panel must not also switch the light or move the blind, so no such call may have
  // been sent.
  expect((await home.calls()).filter(([name = '']) => /^(toggle|setRoller)/.test(name))).toEqual([]);
});

// Enlarging is played by a smaller viewport: 260 at 150 % stands for a screen 390 wide, and 320 at
// 400 % for one 1280 wide.
walk.for([
  ['a phone at 150 %', 260, 563],
  ['a computer at 400 %', 320, 200],
] as const)(
  'who enlarges the page gets larger texts, and all of it: %s',
  async ([, width, height], { openApp, expect }) => {
    const { page } = await openApp({ path: 'categories' });
    await page.setViewportSize({ width, height });
    const press = async (name: string) => {
      await button(page, name).click();
      await still(page);
      // Names the controls that stick out at either side: at a width of 260, one from 200 to 270
      // is listed. Hidden ones have a width of 0 and are left out. The boxes go through toJSON
      // because a DOMRect keeps its values in getters of its prototype, which a spread would not
      // copy.
      const outside = await page.locator('button, [role=switch], [role=slider]').evaluateAll((all) =>
        all
          .map((each) => ({ name: each.ariaLabel, ...each.getBoundingClientRect().toJSON() }))
          .filter(({ left, right, width }) => width > 0 && (left < 0 || right > innerWidth))
          .map(({ name }) => name),
      );
      expect(outside).toEqual([]);
    };
    await press('Airconditioning');
    await press('System, Ducted Air');
    const title = page.getByRole('heading', { name: 'AC Unit Control' });
    await expect.poll(() => title.evaluate((text) => Number.parseFloat(getComputedStyle(text).fontSize))).toBe(18);
  },
);

walk('who hears the app hears how many a search finds, and that a scene has run', async ({ openApp }) => {
  const { page } = await openApp({ path: 'devices' });
  // A status may be there for screen readers alone, so it only has to be in the document, not
  // visible.
  const hears = (text: string) => page.getByRole('status').filter({ hasText: text }).waitFor({ state: 'attached' });
  await page.getByRole('searchbox').fill('kitchen');
  await hears('4 found');
  await button(page, 'HOME').click();
  await button(page, 'Dinner').click();
  await hears('Dinner has run');
});

walk('who hears the app hears once that what they have sent off has arrived', async ({ openApp, expect }) => {
  const { page } = await openApp();
  await homeOpens(page);
  // The list has to hang on the page's global object, as each evaluate is a call of its own and
  // shares no variables with the next.
  await page.evaluate(() => {
    const heard: string[] = [];
    Object.assign(globalThis, { heard });
    // Notes a text whenever the status directly under the body changes. Emptying it adds nothing,
    // because an empty text is skipped.
    new MutationObserver((changes) => {
      const [text] = changes.flatMap(({ target }) =>
        target instanceof Element && target.matches('body > [role=status]') ? (target.textContent ?? []) : [],
      );
      if (text) heard.push(text);
    }).observe(document.body, { childList: true, subtree: true });
  });
  const heard = () => page.evaluate(() => (globalThis as unknown as { heard: string[] }).heard);
  await button(page, 'Garage Door').click();
  await button(page, 'Living Lamp').click();
  await page.clock.runFor(30_000);
  // Two things were pressed, yet the list must hold the door alone; a word about the lamp would
  // fail here.
  await expect.poll(heard).toEqual(['Garage Door, Open']);
  // The list is right already, so polling alone would pass at once. Another 30 seconds give a
  // repeated message the time to show up.
  await page.clock.runFor(30_000);
  await expect.poll(heard).toEqual(['Garage Door, Open']);
});

walk('who asks for more contrast gets it at once', async ({ openApp, expect }) => {
  const { page } = await openApp({ path: 'scenes' });
  const add = button(page, 'Add Scene').locator('div');
  const color = () => add.evaluate((text) => getComputedStyle(text).color);
  await expect.poll(color).toBe('rgb(255, 255, 255)');
  // The setting changes under the open page, with no reload, and the text has to go from white to
  // nearly black.
  await page.emulateMedia({ contrast: 'more' });
  await expect.poll(color).toBe('rgb(18, 18, 18)');
});

walk('where people choose all colours, on and off still look different', async ({ openApp, expect }) => {
  const { page } = await openApp({ path: 'category/Lights' });
  await page.emulateMedia({ forcedColors: 'active' });
  await page.getByRole('switch').first().waitFor();
  // With forced colours the browser puts its own in place of the page's backgrounds. Only the
  // first two switches are compared, so the list has to begin with two lights in different states.
  const colors = await page
    .getByRole('switch')
    .evaluateAll((all) =>
      all
        .slice(0, 2)
        .map((lever) => lever.lastElementChild && getComputedStyle(lever.lastElementChild).backgroundColor),
    );
  expect(new Set(colors).size).toBe(2);
});
