/** The settings of the older interface: a hub's password opens all that can be set of it, and of no other. */
import { acSystem } from '../../src/protocol';
import { type App, answer, button, walk } from './walk';

const HUB = 'a1b2c3d4e';
/** Steps wait for the next tap before they go out. */
const PATIENCE = { timeout: 8000 };

async function openSettings({ page, home }: App) {
  await button(page, 'CATEGORY').waitFor();
  await home.emit('onSwitchingTheme', 'modern');
  await page.getByRole('group', { name: 'Ducted Air' }).waitFor();
  await button(page, 'Menu').click();
  await button(page, 'Settings').click();
}

const tab = ({ page }: App, name: string, row = 'Systems') =>
  page.getByRole('tablist', { name: row }).getByRole('tab', { name, exact: true });

async function enter({ page }: App, password: string, action = 'Open Settings', system = 'Aircon, Ducted Air') {
  await button(page, system).click();
  await page.getByLabel('System Config Password').last().fill(password);
  await button(page, action).click();
}

walk('at the gate: wrong, right, old and shared passwords, and a locked hub', async ({ openApp, expect }) => {
  const app = await openApp();
  const { page, home, shoot } = app;
  await home.patch(HUB, '0', '0', { passwords: '|7321|4455|' });
  await openSettings(app);
  const isTurnedAway = async (password: string, action?: string) => {
    await enter(app, password, action);
    await page.getByText('Invalid password').waitFor();
    await answer(page, 'OK');
  };
  await isTurnedAway('73', 'Hide');
  await isTurnedAway('7321|4455');
  await enter(app, '4455', 'Hide');
  await button(page, 'Aircon, Ducted Air, hidden').waitFor();
  await enter(app, '7321', 'Unhide');
  await button(page, 'Aircon, Ducted Air').waitFor();

  await enter(app, '7321');
  await tab(app, 'AIRCON').click();
  await button(page, 'Configuration Password').click();
  await page.getByLabel('New Password').fill('ab12');
  await page.getByLabel('Repeat Password').fill('ab12');
  await shoot('old-password');
  await button(page, 'Save').click();
  await tab(app, 'AIRCON').waitFor();
  await page.goBack();
  await isTurnedAway('7321');
  await enter(app, 'ab12');
  await tab(app, 'GENERAL').waitFor();
  expect(page.url()).not.toContain('ab12');
  expect(JSON.stringify(await home.calls())).not.toMatch(/7321|ab12/);

  await page.goBack();
  await home.patch(HUB, '0', '0', { locked: 'true' });
  await enter(app, 'ab12');
  await page.getByText('The system is locked').waitFor();
});

walk('who knows the password sets up what only installers may change', async ({ openApp, expect }) => {
  const app = await openApp({ size: 'small' });
  const { page, home, shoot } = app;
  await openSettings(app);
  await button(page, 'Aircon, Ducted Air').click();
  await button(page, 'Open Settings').click();
  await tab(app, 'AIRCON').click();
  await tab(app, 'ZONES', 'Aircon').click();
  await button(page, 'Increase number of zones').click();
  await expect.poll(async () => acSystem.read(await home.row(HUB, '0')).NoOfZones, PATIENCE).toBe(9);
  await shoot('old-settings');
  await tab(app, 'DEVICES').click();
  await tab(app, 'DEVICES', 'Lighting').click();
  await button(page, 'Living Lamp').click();
  await page.getByRole('heading', { name: 'Living Lamp' }).waitFor();
  await page.goBack();
  await button(page, 'Living Lamp').waitFor();
});
