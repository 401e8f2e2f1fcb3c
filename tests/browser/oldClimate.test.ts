/** The older interface: what stands under the cards of air conditioners. */
import { zone } from '../../src/protocol';
import { type App, answer, button, walk } from './walk';

const HUB = 'a1b2c3d4e';
/** Steps wait for the next tap before they go out, and rows are read every few seconds. */
const PATIENCE = { timeout: 12_000 };

async function openCard({ page, home }: App, system: string, list: string) {
  await button(page, 'CATEGORY').waitFor();
  await home.emit('onSwitchingTheme', 'modern');
  await page.getByRole('group', { name: system, exact: true }).getByRole('button', { name: list }).click();
}

walk('zones: a run of taps sends one command; names change unless they are locked', async ({ openApp, expect }) => {
  const app = await openApp();
  const { page, home, shoot } = app;
  await openCard(app, 'Ducted Air', 'Zones');
  await button(page, 'Kitchen, Climate').click();
  await button(page, 'Kitchen, Open').click();
  await expect.poll(async () => zone.read(await home.row(HUB, '1', '1')).Mode, PATIENCE).toBe('Closed');
  expect((await home.calls()).filter(([name]) => name === 'setZoneMode')).toEqual([
    ['setZoneMode', HUB, '1', '1', '2', 'Closed'],
  ]);
  await shoot('old-zones');

  await home.behave('*', { answer: 'ERR' });
  await button(page, 'Study, Open').click();
  await page.getByText("didn't take effect").first().waitFor();
  await button(page, 'Study, Open').waitFor();
  await home.behave('*', {});

  await button(page, 'Rename Study').click();
  await page.getByRole('textbox', { name: 'Zone Name' }).fill('Library');
  await page.keyboard.press('Enter');
  await expect.poll(async () => zone.read(await home.row(HUB, '1', '5')).name, PATIENCE).toBe('Library');
  await button(page, 'Library, Airflow 100%').click();
  await page.getByRole('slider', { name: 'Airflow' }).waitFor();
  await page.goBack();

  await home.patch(HUB, '0', '0', { lockZoneNames: '1', showActTemps: '1' });
  await button(page, 'Living, Temperature 23.9°C').waitFor(PATIENCE);
  expect(await button(page, 'Rename Living').count()).toBe(0);
});

walk('split units: power beside the name; one that is silent says so; new sensors', async ({ openApp, expect }) => {
  const app = await openApp();
  const { page, home } = app;
  await openCard(app, 'Split Units', 'Splits');
  await button(page, 'Games Room, Off').click();
  await button(page, 'Games Room, On').waitFor(PATIENCE);
  await home.patch(HUB, '30', '0', { tempValid: '0' });
  await button(page, 'Sunroom, unplugged').click(PATIENCE);
  await answer(page, 'OK');

  await page.getByRole('group', { name: 'Ducted Air', exact: true }).getByRole('button', { name: 'Pair' }).click();
  await button(page, 'Pair Sensors').click();
  await page.getByText('New device paired').waitFor(PATIENCE);
  await answer(page, 'OK');
  await button(page, 'Pair New Compact Sensor').click();
  await page.getByRole('heading', { name: 'Pair Temperature Sensor' }).waitFor();
  expect((await home.calls()).filter(([name]) => name === 'pair')).toHaveLength(1);
});
