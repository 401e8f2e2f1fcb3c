/** Everything that opens, locks or heats. */
import type { Page } from 'playwright-core';

import { type App, button, walk } from './walk';

const HUB = 'a1b2c3d4e';
const FAILED = "The command didn't take effect.";

const says = (page: Page, text: string) => page.getByText(text, { exact: true }).filter({ visible: true }).first();
const tab = (page: Page, name: string) => page.getByRole('tab', { name: new RegExp(`^${name}`) });

/** What was sent to devices, without the address. */
const orders = async (home: App['home']) =>
  (await home.calls())
    .filter(([name = '', uid]) => /^(set|toggle)/.test(name) && uid === HUB)
    .map(([name, , , , , ...values]) => [name, ...values].join(' '));

/** A panel: what it says at rest, while it does what a button asks for, and then. */
const panels = [
  ['plug', '4_14_5_CGPO', 'Power', 'toggleLightPower 1', 'Off', 'On', 'On'],
  ['blind', '4_20_5_CACRB', 'Open', 'setRollerBlindDrv up', '35% open', 'Opening', 'Open'],
  ['relay door', '4_21_5_CGDO', 'Open', 'toggleLightPower 1', 'Closed', 'Opening', 'Open'],
  ['vendor door', '31_0_0_SECGDS', 'Open', 'setStatus 1', 'Closed', 'Opening', 'Open'],
  ['door strike', '4_22_5_CACRDS', 'Unlock', 'toggleLightPower 1', 'Locked', 'Unlocking', 'Locked'],
  ['door lock', '36_0_0_SECLOK', 'Unlock', 'setStatus 1', 'Privacy Locked', 'Unlocking', 'Unlocked'],
  ['heater control', '4_23_5_CGPOTC H', 'Power', 'toggleLightPower 1', 'Off', 'On', 'On'],
  ['hot water', '39_0_0_HOTWATERHEATER', 'Power', 'toggleHotWaterHeaterPower 0', 'On', 'Off', 'Off'],
] as const;

walk.for(panels)('%s: a hub that is silent, refuses, is late, answers at once', async (panel, { openApp, expect }) => {
  const [, path, press, order, rest, meanwhile, end] = panel;
  const { page, home } = await openApp({ path: `device/${HUB}_${path}` });
  const warning = page.getByText(FAILED, { exact: false });
  await says(page, rest).waitFor();
  await page.clock.install();

  await home.behave(HUB, { answer: 'silent' });
  await button(page, press).click();
  await says(page, meanwhile).waitFor();
  await page.clock.runFor(75_000);
  await says(page, rest).waitFor();
  await warning.click();

  await home.behave(HUB, { answer: 'ERR' });
  await button(page, press).click();
  await page.clock.runFor(300);
  await says(page, rest).waitFor();
  await warning.click();
  await warning.waitFor({ state: 'hidden' });

  for (const delay of [4000, 0]) {
    await home.reset('family');
    await page.clock.runFor(5000);
    await says(page, rest).waitFor();
    await home.behave(HUB, { answer: 'ok', delay });
    await home.clearCalls();
    await button(page, press).click();
    if (delay > 0) await says(page, meanwhile).waitFor();
    await page.clock.runFor(45_000);
    await says(page, end).waitFor();
    expect(await orders(home)).toEqual([order]);
    expect(await warning.isVisible()).toBe(false);
  }
});

walk('what is on its way can be stopped', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: `device/${HUB}_4_20_5_CACRB` });
  await says(page, '35% open').waitFor();
  expect(await button(page, 'Stop').isDisabled()).toBe(true);
  await button(page, 'Open').click();
  await page.waitForTimeout(3000);
  await button(page, 'Stop').click();
  await page.getByText(/^\d+% open$/).waitFor();
  for (let tap = 0; tap < 2; tap++) await button(page, 'Decrease position').click();
  await expect
    .poll(() => orders(home), { timeout: 5000 })
    .toEqual(['setRollerBlindDrv up', 'setRollerBlindDrv stop', expect.stringMatching(/^setRollerBlindPos \d\d$/)]);
});

walk('a finger drives the blind', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: `device/${HUB}_4_19_5_CACRB` });
  const window = page.getByRole('button', { name: /^Blind Open/ });
  const { x, y, width, height } = (await window.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
  await page.mouse.move(x + width / 2, y + height * 0.2);
  await page.mouse.down();
  await page.mouse.move(x + width / 2, y + height * 0.8, { steps: 5 });
  await page.mouse.up();
  await says(page, 'Closing').waitFor();
  await page.getByRole('button', { name: /^Blind Closing/ }).click();
  await expect.poll(() => orders(home)).toEqual(['setRollerBlindDrv down', 'setRollerBlindDrv stop']);
});

walk('a garage door stops at a press, and has a light and a camera', async ({ openApp, expect }) => {
  const { page, home, shoot } = await openApp({ path: `device/${HUB}_31_0_0_SECGDS` });
  await button(page, 'Open').click();
  await says(page, 'Opening').waitFor();
  await button(page, 'Stop').click();
  await says(page, 'Stopped').waitFor();
  await button(page, 'Close').click();
  await button(page, 'Light').click();
  await button(page, 'Camera').click();
  await page.getByRole('img', { name: 'Picture of Garage door' }).waitFor();
  await shoot('garage-camera');
  expect(await orders(home)).toEqual(['setStatus 1', 'setStatus 2', 'setStatus 0', 'setLamp 1']);
});

walk('a temperature controller takes the last of a run of taps', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: `device/${HUB}_4_23_5_CGPOTC H` });
  for (let tap = 0; tap < 3; tap++) await button(page, 'Increase setpoint').click();
  await button(page, 'Power').click();
  await expect
    .poll(() => orders(home), { timeout: 5000 })
    .toEqual(['setTempControlSetpoint 25.5', 'toggleLightPower 1']);
});

walk('watching a bath never starts one', async ({ openApp, expect }) => {
  const { page, home, shoot } = await openApp({ path: `device/${HUB}_39_0_0_HOTWATERHEATER` });
  await tab(page, 'Mode').click();
  await button(page, 'Bathroom').click();
  await tab(page, 'Volume 150L').click();
  await button(page, 'Decrease volume').click();
  await tab(page, 'Volume 140L').waitFor();
  await expect.poll(() => orders(home), { timeout: 5000 }).toContain('setHotWaterHeaterBathVolume 140');
  await button(page, 'Bath Fill').click();
  await button(page, 'Bath Filling').waitFor();
  await home.advance(5 * 60_000);
  await page.getByRole('img', { name: /Filled Volume 6\dL/ }).waitFor();
  await shoot('bath-filling');

  await home.advance(10 * 60_000);
  await button(page, 'Bath Fill').waitFor();
  await page.waitForTimeout(3000);
  expect((await orders(home)).filter((order) => order.includes('BathFill'))).toEqual([
    'toggleHotWaterHeaterBathFill 1',
  ]);

  await button(page, 'Power').click();
  await says(page, 'Off').waitFor();
  await button(page, 'Volume 140L').click();
  await page.getByText('Would you like to turn it ON?').waitFor();
  await button(page, 'Yes').click();
  await tab(page, 'Volume 140L').waitFor();
});

walk.for([
  ['phone', 'light'],
  ['phone', 'dark'],
  ['wall', 'dark'],
  ['tablet', 'light'],
] as const)('every panel: %s, %s', async ([size, scheme], { openApp }) => {
  const app = await openApp({ size, scheme });
  const address = new URL(app.page.url());
  for (const [name, path, , , rest] of [...panels, ['tablet', '37_0_0_Tablet', '', '', 'Hallway Tablet'] as const]) {
    address.pathname = `device/${HUB}_${path}`;
    await app.page.goto(address.href);
    await says(app.page, rest).waitFor();
    await app.page.waitForTimeout(300);
    await app.shoot(`panel-${name}`);
  }
});
