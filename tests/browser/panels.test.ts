/** Control panels on the smallest screens, under the finger, and by keys. */
import type { Page } from 'playwright-core';

import { button, still, walk } from './walk';

const HUB = 'a1b2c3d4e';
const ducted = `device/${HUB}_0_0_2_Aircon`;
const panels = [
  ['unit', ducted, ['Setpoint', 'Fan Speed', 'Mode']],
  ['zone', `device/${HUB}_1_0_2_ZONE`, ['Setpoint', 'Airflow']],
  ['lamp', `device/${HUB}_4_0_5_CL5`, ['Bright', 'Whites', 'Colour', 'Effects']],
] as const;

const shown = (page: Page, role: 'tab' | 'radio' | 'slider', name: string) =>
  page.getByRole(role, { name: new RegExp(`^${name}`) }).filter({ visible: true });

/** Texts that are cut off, and controls that lie over each other. */
const faults = (page: Page) =>
  page.evaluate(() => {
    const seen = (selector: string) =>
      [...document.querySelectorAll<HTMLElement>(selector)].filter((element) => element.checkVisibility());
    const cut = seen('[role="tab"] *, [aria-pressed] *')
      .filter((text) => !text.childElementCount && text.scrollWidth > text.clientWidth + 1)
      .map((text) => `"${text.textContent}" is cut off`);
    const boxes = seen(
      '[role="tab"], [role="radio"], [aria-pressed], [role="slider"]:not([aria-label="Paleness"])',
    ).map((control) => ({
      name: control.ariaLabel,
      box: control.getBoundingClientRect(),
    }));
    const over = boxes.flatMap(({ name, box }, place) =>
      boxes
        .slice(place + 1)
        .filter(({ box: other }) => Math.min(box.right, other.right) - Math.max(box.left, other.left) > 1)
        .filter(({ box: other }) => Math.min(box.bottom, other.bottom) - Math.max(box.top, other.top) > 1)
        .map((other) => `${name} lies over ${other.name}`),
    );
    const outside = boxes
      .filter(({ box }) => box.left < 0 || box.right > innerWidth)
      .map(({ name }) => `${name} is outside`);
    return [...cut, ...over, ...outside];
  });

walk.for([
  ['small', 'light'],
  ['short', 'dark'],
  ['low', 'light'],
] as const)('panels fit a screen that is %s: %s', async ([size, scheme], { openApp, expect }) => {
  for (const [panel, path, tabs] of panels) {
    const { page, shoot } = await openApp({ path, size, scheme });
    for (const tab of tabs) {
      await shown(page, 'tab', tab).click();
      await shoot(`panel-${panel}-${tab}`);
      expect(await faults(page), `${panel}, ${tab}`).toEqual([]);
      const dial = shown(page, 'slider', '(Setpoint|Colour)').first();
      if (await dial.isVisible()) expect((await dial.boundingBox())?.width).toBeGreaterThanOrEqual(150);
    }
  }
});

walk('a locked dial keeps the finger from the page’s swipes', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: ducted });
  await home.patch(HUB, '0', '0', { locked: 'true' });
  const dial = shown(page, 'slider', 'Setpoint');
  await expect.poll(() => dial.getAttribute('aria-disabled')).toBe('true');
  const { x = 0, y = 0, width = 0, height = 0 } = (await dial.boundingBox()) ?? {};
  await page.mouse.move(x + width * 0.9, y + height / 2);
  await page.mouse.down();
  await page.mouse.move(x - width / 2, y + height / 2, { steps: 8 });
  await page.mouse.up();
  await still(page);
  await expect.poll(() => dial.isVisible()).toBe(true);
});

walk('arrow keys lead through the modes; only Enter chooses one', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: ducted });
  const orders = async () =>
    (await home.calls()).filter(([name]) => name === 'toggleAirconMode').map((call) => call[5]);
  await shown(page, 'tab', 'Mode').click();
  await shown(page, 'radio', 'Cool').focus();
  for (const [key, mode] of [
    ['ArrowRight', 'Heat'],
    ['ArrowDown', 'Dry'],
    ['ArrowUp', 'Heat'],
  ] as const) {
    await page.keyboard.press(key);
    await expect.poll(() => page.evaluate(() => document.activeElement?.ariaLabel)).toBe(mode);
  }
  expect(await orders()).toEqual([]);
  await page.keyboard.press('Enter');
  await expect.poll(orders).toEqual(['Heat']);
  await button(page, 'Power').waitFor();
});
