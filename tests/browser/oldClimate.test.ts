/** The older interface: what stands under the cards of air conditioners. */
import { acSystem, zone } from '../../src/protocol';
import { type App, answer, button, failure, openList, walk } from './walk';

const HUB = 'a1b2c3d4e';

/**
 * Cards belong to the theme that is set here, so the switch must come before the list is looked
 * for. The tests keep the whole app in a variable because this takes it in one piece.
 */
async function openCard({ page, home }: App, system: string, list: string) {
  await home.switchTheme('modern');
  await openList(page, system, list);
}

walk('zones: a run of taps sends one command; names change unless they are locked', async ({ openApp, expect }) => {
  const app = await openApp();
  const { page, home, shoot } = app;
  await openCard(app, 'Ducted Air', 'Zones');
  // The label names the present mode, so the second tap can only find its button once the first is
  // shown: Climate, then Open, then Closed.
  await button(page, 'Kitchen, Climate').click();
  await button(page, 'Kitchen, Open').click();
  await expect.poll(async () => zone.read(await home.row(HUB, '1', '1')).Mode).toBe('Closed');
  // The whole list of calls is compared. Had the step through Open gone out as well, there would
  // be two entries and this would not match.
  await expect
    .poll(async () => (await home.calls()).filter(([name]) => name === 'setZoneMode'))
    .toEqual([['setZoneMode', HUB, '1', '1', '2', 'Closed']]);
  await shoot('old-zones');

  await home.behave('*', { answer: 'ERR' });
  // With each command refused, the tap may show another mode for a moment, but the line has to
  // come back to Open.
  await button(page, 'Study, Open').click();
  await failure(page).waitFor();
  await button(page, 'Study, Open').waitFor();
  // Ends the refusals; the rename below has to reach the hub.
  await home.behave('*', {});

  await button(page, 'Rename Study').click();
  await page.getByRole('textbox', { name: 'Zone Name' }).fill('Library');
  await page.keyboard.press('Enter');
  await expect.poll(async () => zone.read(await home.row(HUB, '1', '5')).name).toBe('Library');
  await button(page, 'Library, Airflow 100%').click();
  await page.getByRole('group', { name: 'Airflow 100%' }).waitFor();
  await page.goBack();

  await home.patch(HUB, '0', '0', { lockZoneNames: '1', showActTemps: '1' });
  // A temperature in the label proves that the patched row has reached the page. The count below
  // does not wait, so without this it could be taken before the lock arrived.
  await page.getByRole('button', { name: /^Living, Temperature 2\d\.\d°C/ }).waitFor();
  expect(await button(page, 'Rename Living').count()).toBe(0);
});

walk('split units: power beside the name; one that is silent says so; new sensors', async ({ openApp, expect }) => {
  const app = await openApp();
  const { page, home } = app;
  await openCard(app, 'Split Units', 'Splits');
  await button(page, 'Games Room, Off').click();
  await button(page, 'Games Room, On').waitFor();
  await home.patch(HUB, '30', '0', { tempValid: '0' });
  // The label is expected to change because tempValid was cleared above, and a press then gives a
  // message to be closed instead of a page.
  await button(page, 'Sunroom, unplugged').click();
  await answer(page, 'OK');

  await page.getByRole('group', { name: 'Ducted Air', exact: true }).getByRole('button', { name: 'Pair' }).click();
  await button(page, 'Pair Sensors').click();
  await page.getByText('New device paired').waitFor();
  await answer(page, 'OK');
  await button(page, 'Pair New Compact Sensor').click();
  await page.getByRole('heading', { name: 'Pair Temperature Sensor' }).waitFor();
  // Counts commands by the exact name pair, so whatever the earlier pairing steps send under other
  // names does not matter.
  await expect.poll(async () => (await home.calls()).filter(([name]) => name === 'pair')).toHaveLength(1);
});

walk(
  'pages with banners: steps, the next choice, a zone to follow; the list shows it at once',
  async ({ openApp, expect }) => {
    const app = await openApp();
    const { page, home, shoot } = app;
    await openCard(app, 'Split Units', 'Splits');
    await button(page, 'Sunroom, Setpoint 22.5°C').click();
    // Each press adds half a degree: 22.5 becomes 23.0, then 23.5. Only the last value is expected
    // at the hub.
    await button(page, 'Increase setpoint').click();
    await button(page, 'Increase setpoint').click();
    await button(page, 'Mode, Cool').click();
    await button(page, 'Mode, Heat').waitFor();
    await shoot('old-split-unit');
    await page.goBack();
    // Back in the list, the line must already carry the new setpoint in its label.
    await button(page, 'Sunroom, Setpoint 23.5°C').waitFor();
    // Keeps the last argument of each call with that name, which is the new value. As the full
    // list is compared, an extra command for 23.0 would show up as a second entry.
    const sent = async (command: string) =>
      (await home.calls()).filter(([name]) => name === command).map((call) => call.at(-1));
    await expect.poll(() => sent('toggleSplitUnitMode')).toEqual(['Heat']);
    await expect.poll(() => sent('setSplitUnitSetpoint')).toEqual(['23.5']);

    await page.getByRole('group', { name: 'Ducted Air', exact: true }).getByRole('button', { name: 'Zones' }).click();
    await button(page, 'Kitchen, Airflow 100%').click();
    await page.getByRole('img', { name: 'Sensor: battery normal, signal strong' }).waitFor();
    await button(page, 'Master zone').click();
    // Kitchen is zone 1 of this system, the same number that its row is read by further down, so
    // the master zone has to read 1.
    await expect.poll(async () => acSystem.read(await home.row(HUB, '0')).masterZone).toBe(1);
    await button(page, 'Rename Kitchen').click();
    await page.getByRole('textbox', { name: 'Name', exact: true }).fill('Pantry');
    await page.keyboard.press('Enter');
    await expect.poll(async () => zone.read(await home.row(HUB, '1', '1')).name).toBe('Pantry');

    await home.behave('*', { answer: 'ERR' });
    await button(page, 'Close').click();
    await failure(page).waitFor();
    // Climate was the mode before the refused press on Close, so it has to be the pressed one
    // again.
    await expect.poll(() => button(page, 'Climate').getAttribute('aria-pressed')).toBe('true');
  },
);
