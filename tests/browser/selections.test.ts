/*
 * Works settings pages in a browser and compares what people pick with the orders that the
 * simulated home has recorded. Each walk opens a page, uses its controls by role and name, and
 * then reads the recorded calls. Most checks poll, because an order may arrive only after the page
 * has moved on.
 */
import type { Page } from 'playwright-core';

import { type App, answer, button, walk } from './walk';

const HUB = 'a1b2c3d4e';
const LAMP = [HUB, '4', '0', '5'];
const SYSTEM = `device/${HUB}_0_0_2_Aircon/more?extra=`;

const option = (page: Page, name: string) => page.getByRole('radio', { name, exact: true }).filter({ visible: true });
/**
 * Keeps whole calls, name first and arguments after, so a comparison also fails when an order goes
 * out twice.
 */
const sent = async (home: App['home'], name: string) => (await home.calls()).filter(([called]) => called === name);

walk('a choice goes out when its page closes, and only a new one', async ({ openApp, expect }) => {
  const { page, home, shoot } = await openApp({ path: `settings/${LAMP.join('_')}_CL5` });
  // Without names it opens the page and leaves it again, which must send nothing.
  const choose = async (...names: string[]) => {
    await button(page, 'Power On').click();
    for (const name of names) await option(page, name).click();
    await button(page, 'Back').click();
  };
  await choose();
  await choose('Turn on', 'Use global set');
  await choose('Turn on', 'No change');
  await button(page, 'Power On, No change').waitFor();
  // Three visits make one order: the first picks nothing, the second ends on the value it began
  // with, and the third ends on 'No change', sent as '1'. 'Turn on' was only passed over.
  await expect.poll(() => sent(home, 'setWallSwitchPowerOn')).toEqual([['setWallSwitchPowerOn', ...LAMP, '1']]);

  await home.behave('*', { answer: 'ERR' });
  await choose('Turn on');
  await answer(page, 'Dismiss');

  await button(page, 'Power On').click();
  // After the refusal the last accepted choice is checked again, not the 'Turn on' that was
  // touched.
  await option(page, 'No change').and(page.locator('[aria-checked=true]')).waitFor();
  await shoot('selection');
});

walk('a choice goes out wherever people go on to', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: `settings/${LAMP.join('_')}_CL5` });
  await button(page, 'Power On').click();
  await option(page, 'Turn on').click();
  await button(page, 'ROOM').click();
  await expect.poll(() => sent(home, 'setWallSwitchPowerOn')).toHaveLength(1);
});

walk('each zone gets its area, the constant ones together', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: `${SYSTEM}ZonesAreaSetting` });
  await home.patch(HUB, '0', '0', { cnstCtrlAreaEn: '1', CnstCtrlArea: '20' });
  const set = async (name: string, key: string) => {
    await button(page, name).click();
    await page.getByRole('slider').press(key);
    await button(page, 'Set').click();
  };
  await button(page, 'Covered Area').waitFor();
  await set('Hallway (C)', 'ArrowDown');
  await button(page, 'Hallway (C), 17 m²').waitFor();
  await set('Hallway (C)', 'PageDown');
  // Two zone changes make one order for the constant zones, and its 23 is what Covered Area then
  // shows.
  await expect.poll(() => sent(home, 'setCnstCtrlArea')).toEqual([['setCnstCtrlArea', HUB, '0', '0', '2', '23']]);
  await button(page, 'Covered Area, 23 m²').waitFor();
});

walk('a lamp that a button is to switch gets a group for it first', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: `settings/${HUB}_5_1_5_SWITCH` });
  await button(page, 'Button 1, Kitchen Bench, Dining Pendant').click();
  await option(page, 'Garden Lights').click();
  await button(page, 'Back').click();
  await button(page, 'Button 1, Garden Lights').waitFor();
  const lamp = (await home.calls()).find(([name]) => name === 'setLightGrNo');
  const group = lamp?.at(-1) ?? '';
  // The new group takes the lamp's own index, which is element 3 of the call. Had no call been
  // made, '' would not equal undefined and this would fail.
  expect(group).toBe(lamp?.[3]);
  await expect
    .poll(() => sent(home, 'setSwConfig'))
    .toEqual([['setSwConfig', HUB, '5', '1', '5', '255', '0', '255', '1', group, '3', '1', '0', '255']]);
});
