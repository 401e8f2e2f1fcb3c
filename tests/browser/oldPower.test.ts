/** Watering, power, messages and weather in the older interface. */
import { station } from '../../src/protocol';
import { type App, answer, button, failure, walk } from './walk';

/**
 * Rows are read and changed under this id, and its reach is cut with it. The label "Switch: 2
 * (a1b2c3d4e)" in the messages shows the same id.
 */
const HUB = 'a1b2c3d4e';
/**
 * It stands where a hub's id stands, so the cloud alone can be made to refuse while the hubs go on
 * answering.
 */
const CLOUD = '999999999';

/**
 * The theme is only switched when the card isn't there, so a second call after goBack() goes
 * straight to the list. count() doesn't wait: a page that hasn't drawn the card yet counts as one
 * without it. The name may be part of the button's label, but has to fit a single button of the
 * card.
 */
async function openCard({ page, home }: App, card: string, name: string) {
  if ((await page.getByRole('group', { name: card, exact: true }).count()) === 0) {
    await home.switchTheme('modern');
  }
  await page.getByRole('group', { name: card, exact: true }).getByRole('button', { name }).click();
}
/**
 * Gives whole calls, not names, so that a test can count them or look at their last value.
 */
const ordered = async ({ home }: App, command: string) => (await home.calls()).filter(([name]) => name === command);

walk('a station is run, soaks and is told in full; a refusal leaves it as it was', async ({ openApp, expect }) => {
  const app = await openApp();
  const { page, home, shoot } = app;
  // Reads the row afresh at each call, so a poll sees what the hub holds and not what the page
  // shows.
  const rose = async () => station.read(await home.row(HUB, '8', '2'));
  await openCard(app, 'Garden', 'Stations');

  await home.behave('*', { answer: 'ERR' });
  await button(page, 'Run Rose Bed').click();
  await failure(page).waitFor();
  // The label carries the state: "Run" has to be back after the refusal, where an accepted press
  // leads to "Stop".
  await button(page, 'Run Rose Bed').waitFor();
  await home.behave('*', {});
  await button(page, 'Run Rose Bed').click();
  await button(page, 'Stop Rose Bed').waitFor();
  await page.getByRole('switch', { name: 'Rose Bed, soak' }).click();
  await expect.poll(async () => (await rose()).Soak).toBe(true);
  await shoot('old-stations');
  await button(page, 'Run Pots').click();
  await page.getByText('Station is disabled').waitFor();
  await answer(page, 'OK');

  await button(page, 'Rose Bed, details').click();
  for (const word of ['Next Run', 'Run Time', 'Last Run', 'Weekly']) await page.getByText(word).waitFor();
  await page.getByRole('switch', { name: 'Enabled' }).click();
  // The hub keeps the switch "Enabled" in Mode, which reads 2 after this press.
  await expect.poll(async () => (await rose()).Mode).toBe(2);
  await page.goBack();

  await openCard(app, 'Garden', 'Water Ratio');
  await page.getByText('Adjust Run Time For All Stations').waitFor();
  // The time is taken from the page, as its clock needn't agree with that of the test. While it
  // stands still, the three presses fall into one moment.
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 10_000)); // on a busy machine presses else lie far apart
  for (let i = 0; i < 3; i++) await button(page, 'Increase run time').click();
  await page.clock.resume();
  // The whole list is compared: three presses have to end in a single order, "+5%". Three orders,
  // or one more later in the poll, would not be equal to it.
  await expect.poll(async () => (await ordered(app, 'setReticSysRatio')).map((call) => call.at(-1))).toEqual(['+5%']);
});

walk(
  'power by the minute, by circuit and now; a report of a range that the cloud knows',
  async ({ openApp, expect }) => {
    const app = await openApp();
    const { page, home, shoot } = app;
    await openCard(app, 'Power', 'Channel');
    await button(page, 'Oven, charts').click();
    await page.getByText('Oven Power Consumption').waitFor();
    await page.goBack();
    await openCard(app, 'Power', 'Graph');
    await page.getByRole('checkbox', { name: 'Oven' }).click();
    await page.getByRole('checkbox', { name: 'Pool Pump' }).click();
    // The slider is moved by key, which needs the focus first. Its text has to name both ticked
    // circuits at one time of day; "10:05: Oven 1.2 kW, Pool Pump 0.8 kW" would fit.
    await page.getByRole('slider').focus();
    await page.keyboard.press('ArrowRight');
    await expect
      .poll(() => page.getByRole('slider').getAttribute('aria-valuetext'))
      .toMatch(/^\d\d:\d\d: Oven [\d.]+ kW, Pool Pump [\d.]+ kW/);
    await shoot('old-power');

    await page.getByRole('radio', { name: 'Shares' }).click();
    await page.getByRole('radio', { name: 'Customize Period' }).click();
    await button(page, 'Start date').click();
    // Five months back make the range too long, and the page says so. Three months on from there
    // the start lies two months back, 5 - 3 = 2, and that range is taken.
    for (let i = 0; i < 5; i++) await button(page, 'Previous month').click();
    await page.getByRole('radio', { name: /^15 / }).click();
    await page.getByText('no longer than a quarter').waitFor();
    await button(page, 'Start date').click();
    for (let i = 0; i < 3; i++) await button(page, 'Next month').click();
    await page.getByRole('radio', { name: /^15 / }).click();
    await button(page, 'Export to email').waitFor(); // the figures of the new range have come
    await home.behave(CLOUD, { answer: 'ERR' });
    await button(page, 'Export to email').click();
    await failure(page).waitFor();
    await home.behave(CLOUD, {});
    // The same button is pressed again with nothing chosen anew: a refusal must leave the range
    // and the button in place.
    await button(page, 'Export to email').click();
    await page.getByText('Export data file has been sent').waitFor();

    await page.getByRole('radio', { name: 'Loads' }).click();
    await page.getByRole('img', { name: /^Oven [\d.]+kW/ }).waitFor();
    // The loads have been drawn by now, so there is something old to show when the hub goes.
    await home.behave(HUB, { reach: 'none' });
    await page.getByText("can't be reached. What you see may be old.").waitFor();
    await shoot('old-power-lost');
  },
);

walk('messages say what their press does; the menu leads to the weather', async ({ openApp, expect }) => {
  const app = await openApp({ home: 'neglected' });
  const { page, shoot } = app;
  const open = async (name: string) => {
    await button(page, 'Menu').click();
    await button(page, name).click();
  };
  // This brings up the older interface, whose button "Menu" the helper above needs.
  await openCard(app, 'Garden', 'Stations');
  await open('Messages');
  await button(page, 'Switch: 2 (a1b2c3d4e)').click();
  await page.getByText('Controlling Kitchen Bench').waitFor();
  await answer(page, 'OK');
  await button(page, 'Aircon: Ducted Air, Clean Filter Reminder').click();
  await page.getByText('Clean filter reminder is reset').waitFor();
  await answer(page, 'OK');
  await page.getByText('Clean Filter Reminder').waitFor({ state: 'hidden' });
  await button(page, "What's new").click();
  await answer(page, 'Close');
  await button(page, "What's new").waitFor({ state: 'hidden' });
  await shoot('old-messages');
  // One press gives one order: a second dismissFilterAlert would fail here, too.
  await expect.poll(() => ordered(app, 'dismissFilterAlert')).toHaveLength(1);

  await page.goBack();
  await open('Weather');
  await page.getByText('Humidity').first().waitFor();
});

walk('the air is told as it is, however long its page stays open', async ({ openApp }) => {
  const app = await openApp();
  const { page, home } = app;
  await openCard(app, 'Power', 'Air Quality');
  await button(page, 'CO2, 612 ppm, Good').click();
  await page.getByText('601 to 900 ppm').waitFor();
  // The value changes at the hub alone, and nothing on the page is pressed. Only the page's own
  // timers, run for 35 seconds, can bring it: 612 lies within 601 to 900 and is Good, 1701 is
  // Poor.
  await home.patch(HUB, '0', '0', { eco2: '1701' });
  await page.clock.runFor(35_000);
  await button(page, 'CO2, 1701 ppm, Poor').waitFor();
});
