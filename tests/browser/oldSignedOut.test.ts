/** The older interface where nobody is signed in: everybody uses the hubs in reach. */
import type { Locator } from 'playwright-core';

import { type App, button, walk } from './walk';

const DEAD_END = /gone|doesn.t exist|can.t be found|was found|removed/;

/** Each button that leads on from the first line of a list, and the page or the card behind it. */
async function followLines({ page }: App, list: Locator): Promise<string[]> {
  const home = page.url();
  const line = list
    .locator(':scope > *, [role=listitem]')
    .filter({ has: page.getByRole('button') })
    .first();
  const ends: string[] = [];
  for (const place of (await line.getByRole('button').all()).keys()) {
    const way = line.getByRole('button').nth(place);
    const name = (await way.getAttribute('aria-label')) ?? '';
    if (!/[,\s](settings|details|meter|charts|what it does|when it runs|devices|Setpoint|Airflow|Sensor)\b/.test(name))
      continue;
    await way.click();
    if (page.url() === home) continue; // it acts at once
    const main = page.getByRole('main').filter({ visible: true }).last();
    await main.getByRole('progressbar').waitFor({ state: 'detached' });
    await page.getByText('Searching …').waitFor({ state: 'detached' });
    ends.push(`${name}: ${(await main.innerText()).replace(/\s+/g, ' ')}`);
    await page.goBack();
    await page.waitForURL(home);
  }
  return ends;
}

walk('in a new home each way on from a line leads somewhere', async ({ openApp, expect }) => {
  const app = await openApp({ home: 'new' });
  const { page, home } = app;
  await button(page, 'Log in').waitFor();
  await home.switchTheme('modern');
  const ends: string[] = [];
  for (const [card, lists] of Object.entries({
    Aircon: ['Zones', 'Favourite'],
    Devices: ['Favourite', 'Layout'],
  })) {
    const group = page.getByRole('group', { name: card, exact: true });
    for (const name of lists) {
      await group.getByRole('button', { name, exact: true }).click();
      const list = group.getByRole('list');
      await list.getByRole('button').first().waitFor();
      ends.push(...(await followLines(app, list)));
    }
  }
  await page.getByRole('group', { name: 'Aircon' }).getByRole('button', { name: 'Pair' }).click();
  await button(page, 'Pair New Compact Sensor').click();
  await button(page, 'Zone or AC Unit, Choose').waitFor();
  expect(ends.length).toBeGreaterThan(6);
  expect(ends.filter((each) => DEAD_END.test(each))).toEqual([]);
});

const HUB = 'a1b2c3d4e';

walk(
  'who has signed out changes what favourites, programs and diverters do, and uses all that a hub has',
  async ({ openApp, expect }) => {
    const app = await openApp();
    const { page, home, shoot } = app;
    await app.home.switchTheme('modern');
    const card = (name: string) => page.getByRole('group', { name, exact: true });
    await card('Ducted Air').waitFor();
    await button(page, 'Menu').click();
    await button(page, 'Account').click();
    await button(page, 'Log Out').click();
    await button(page, 'Yes').click();
    await card('Home Other Devices').getByRole('button', { name: 'More' }).click();
    await button(page, 'Open Front Door Lock').waitFor();
    await button(page, 'Open Water Heater').waitFor();
    await shoot('old-signed-out');

    for (const [system, list, name, member] of [
      ['Garden', 'Program', 'Lawns', 'Front Lawn'],
      ['Power', 'Use Solar', 'Pool From Sun', ''],
      ['Home', 'Favourite', 'Movie Night', 'Living Lamp'],
      ['Ducted Air', 'Favourite', 'Good Night', 'Kitchen'],
    ] as const) {
      await card(system).getByRole('button', { name: list }).click();
      await button(page, `${name}, what it does`).click();
      await expect.poll(() => page.getByRole('textbox').filter({ visible: true }).first().inputValue()).toBe(name);
      if (member) await page.getByText(member, { exact: true }).filter({ visible: true }).first().waitFor();
      if (name !== 'Good Night') await button(page, 'Back').click();
    }
    await page.getByRole('textbox').filter({ visible: true }).first().fill('Sleep Well');
    await button(page, 'Save Favourite').click();
    await button(page, 'Run Sleep Well').waitFor();
    expect((await home.calls()).filter(([name]) => name === 'renameAirconSchedule')).toHaveLength(1);

    // Rooms and pins are an account's; what a wall switch controls is not.
    await card('Home').getByRole('button', { name: 'Summary' }).click();
    await button(page, 'Living Lamp, settings').click();
    await button(page, 'Hub').waitFor();
    expect(
      await page
        .getByText(/Pin to home|^Room$/)
        .filter({ visible: true })
        .count(),
    ).toBe(0);
    await page.goto(new URL(`/settings/${HUB}_5_0_5_SWITCH`, page.url()).href);
    await page.getByRole('button', { name: /^Button 1, / }).waitFor();
  },
);
