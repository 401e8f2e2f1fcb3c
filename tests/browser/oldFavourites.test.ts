/** What runs several components at once, in the older interface: favourites, watering programs and solar diverters. */
import { program, solarDiverter } from '../../src/protocol';
import { type App, button, walk } from './walk';

const HUB = 'a1b2c3d4e';

const switchTheme = async ({ page, home }: App) => {
  await button(page, 'CATEGORY').waitFor();
  await home.emit('onSwitchingTheme', 'modern');
};
const openList = async ({ page }: App, card: string, name: string) => {
  await page.getByRole('group', { name: card, exact: true }).getByRole('button', { name }).click();
};

walk('what runs is told only once its hub has taken it', async ({ openApp, expect }) => {
  const app = await openApp();
  const { page, home, shoot } = app;
  const failed = page.getByText("didn't take effect").first();
  const activated = page.getByText('Favorite Activated').first();

  await switchTheme(app);
  await home.behave('*', { answer: 'ERR' });
  await openList(app, 'Ducted Air', 'Favourite');
  await button(page, 'Run Good Night').click();
  await failed.waitFor();
  expect(await activated.count()).toBe(0);
  await openList(app, 'Garden', 'Program');
  await button(page, 'Run Lawns').click();
  await failed.waitFor();
  expect(await button(page, 'Stop Lawns').count()).toBe(0);
  await button(page, 'Lawns, schedule on').click();
  await failed.waitFor();
  await button(page, 'Lawns, schedule on').waitFor();

  await home.behave('*', {});
  await button(page, 'Run Lawns').click();
  await button(page, 'Stop Lawns').waitFor();
  await button(page, 'Lawns, schedule on').click();
  await button(page, 'Lawns, schedule off').waitFor();
  await shoot('old-programs');
  await button(page, 'Stop Lawns').click();
  await button(page, 'Run Lawns').waitFor();
  expect(program.read(await home.row(HUB, '9', '0'))).toMatchObject({ enabled: false, running: false });

  await openList(app, 'Power', 'Use Solar');
  await button(page, 'Run Pool From Sun').click();
  await button(page, 'Stop Pool From Sun').waitFor();
  expect(solarDiverter.read(await home.row(HUB, '11', '0')).ManualOn).toBe(true);
  await openList(app, 'Split Units', 'Favourite');
  await page.getByRole('list', { name: 'Favourites' }).getByRole('button', { name: /^Run / }).first().click();
  await activated.waitFor();
});
