/** What the house has used and measured: from the list to the figures, through time, with keys, and without the cloud. */
import { type App, button, walk } from './walk';

async function openChart({ page }: App, category: string, name: string) {
  await button(page, category).click();
  await button(page, name).first().click();
  await button(page, 'Charts').click();
}
const figures = (app: App) => app.page.getByRole('slider').filter({ visible: true }).getAttribute('aria-valuetext');

walk('what costs most, by month and in dollars', async ({ openApp, expect }) => {
  const app = await openApp({ path: 'categories' });
  const { page, shoot } = app;
  await openChart(app, 'Power Monitor', 'System');
  await page.getByRole('radio', { name: 'Month' }).click();
  await page.getByRole('radio', { name: 'Cost' }).click();
  const channels = page.getByRole('checkbox');
  await channels.first().waitFor();
  const costs = (await channels.allInnerTexts())
    .filter((text) => !text.includes('+'))
    .map((text) => Number(text.split('$')[1]));
  expect(costs.length).toBeGreaterThan(2);
  expect(costs).toEqual([...costs].sort((a, b) => b - a));

  await channels.first().click();
  await page.getByRole('slider').focus();
  await page.keyboard.press('ArrowRight');
  expect(await figures(app)).toMatch(/^Day 1: .*\$\d/);
  await shoot('chart-power');
  await button(page, 'The month before').click();
  await expect.poll(() => page.getByText('Loading...').count()).toBe(0);
  expect(await button(page, 'The month after').isEnabled()).toBe(true);
});

walk('a sensor beside the weather; a cloud that is away can be asked again', async ({ openApp, expect }) => {
  const app = await openApp({ path: 'categories', size: 'tablet', scheme: 'dark' });
  const { page, home, shoot } = app;
  await home.behave('999999999', { answer: 'reject' });
  await openChart(app, 'Sensors', 'Temperature');
  await page.getByText("The figures can't be had at the moment.").waitFor();
  await home.behave('999999999', {});
  await button(page, 'Try Again').click();
  await button(page, 'Explore').click();
  await page.getByRole('slider').focus();
  await page.keyboard.press('ArrowRight');
  expect(await figures(app)).toMatch(/^0:00: inside [\d.]+ °C, outside [\d.]+ °C/);
  await shoot('chart-sensor');
});
