import type { Page } from 'playwright-core';

import { answer, button, walk } from './walk';

const SEARCH = { timeout: 20_000 };
const option = (page: Page, name: string) =>
  page.getByRole('radio', { name: new RegExp(`^${name}(, |$)`) }).filter({ visible: true });

walk('a smart plug goes from the box to the home', async ({ openApp, expect }) => {
  const { page, home, shoot } = await openApp({ path: 'devices' });
  await home.pairNext('CGPO');
  await button(page, 'Add').click();
  await button(page, 'Smart Power').click();
  await button(page, 'Smart Plug').click();
  await button(page, 'System, Choose').waitFor(SEARCH);
  await button(page, 'Start Pairing').click();
  await option(page, 'Home').click();
  await page.getByText('Looking for the device').waitFor();
  await shoot('add-searching');
  await page.getByText('Smart Plug has been paired.').waitFor(SEARCH);
  await shoot('add-done');
  await answer(page, 'Set It Up');
  await page.getByText('New Device', { exact: true }).filter({ visible: true }).first().waitFor();
  expect((await home.calls()).filter(([name]) => name === 'pair')).toEqual([['pair', 'a1b2c3d4e', '3', '0', '5']]);
});

walk('a sensor that nobody finds can be looked for again', async ({ openApp }) => {
  const { page, home, shoot } = await openApp({ path: 'add/AIRCON_PairWirelessTempSensor', scheme: 'dark' });
  await button(page, 'Zone or AC Unit, Choose').waitFor(SEARCH);
  await button(page, 'Start Pairing').click();
  await page.getByText('Please select a zone in step one').waitFor();
  await answer(page, 'OK');
  await button(page, 'Zone or AC Unit').click();
  await option(page, 'Study').click();
  await home.behave('*', { answer: 'ERR' });
  await button(page, 'Start Pairing').click();
  await page.getByText('Nothing has been found.').waitFor(SEARCH);
  await shoot('add-failed');
  await answer(page, 'Close');
  await home.behave('*', {});
  await button(page, 'Start Pairing').click();
  await page.getByText('Temperature Sensor has been paired.').waitFor(SEARCH);
});
