/*
 * Opens pages of zones and sensors in the built app, works their controls, and compares what the
 * screen shows with the commands that the simulated home has recorded. One address serves both
 * sides: it is joined into the path of the page, and spread into the command that is expected.
 * Where a hub is to be late, to refuse or to stay silent, this is set after the page has opened,
 * so that only what follows is affected. Most checks poll, as commands and rows may arrive after
 * the press.
 */
import type { Page } from 'playwright-core';

import { type App, answer, button, failure, looks, readAgain, walk } from './walk';

const HUB = 'a1b2c3d4e';
const FLAT = 'b7c9d0e1f';
/**
 * zone(4) gives a1b2c3d4e, 1, 4, 2: the four parts that follow the name in each command for that
 * zone.
 */
const zone = (index: number, uid = HUB) => [uid, '1', String(index), '2'];
/**
 * For zone(0) this gives "device/a1b2c3d4e_1_0_2_ZONE".
 */
const pathOf = (address: readonly string[], type = 'ZONE') => `device/${[...address, type].join('_')}`;
const living = zone(0);
const kitchen = zone(1);
const theosRoom = zone(4);
const study = zone(5);

/**
 * The name of a tab includes its value, such as "Airflow 90%", so waiting for a tab also checks
 * the value.
 */
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });
const heading = (page: Page, name: string) =>
  page.getByRole('heading', { name, exact: true }).filter({ visible: true });
/**
 * Keeps commands and drops mere reads, such as GetCompKV, which the app sends at times of its own.
 */
const sent = async (home: App['home']) =>
  (await home.calls()).filter(([name = '']) => /^(set|toggle)Aircon|^setZone/.test(name));

walk('each control of a zone sends what it shows', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: pathOf(living) });
  // The list is emptied before the press and then compared as a whole, so a second command would
  // fail as much as a wrong one.
  const sends = async (press: () => Promise<unknown>, name: string, ...values: string[]) => {
    await home.clearCalls();
    await press();
    await expect.poll(() => sent(home)).toEqual([[name, ...living, ...values]]);
  };

  await sends(() => page.getByRole('slider', { name: 'Setpoint' }).press('ArrowUp'), 'setAirconZoneSetpoint', '24.0');
  await tab(page, 'Setpoint 24°C').waitFor();
  // Three quick presses lead from 24.0 to 21.0, yet a single command with the last value is
  // expected, not one for each step.
  await sends(() => button(page, 'Decrease setpoint').click({ clickCount: 3 }), 'setAirconZoneSetpoint', '21.0');

  await tab(page, 'Airflow 100%').click();
  await sends(() => button(page, 'Decrease airflow').click({ clickCount: 2 }), 'setAirconZoneMaxAir', '90');
  await tab(page, 'Airflow 90%').waitFor();
  await sends(() => button(page, 'Increase minimum airflow').click(), 'setAirconZoneMinAir', '5');

  await sends(() => button(page, 'Close').click(), 'setZoneMode', 'Closed');
  await page.getByText('Closed', { exact: true }).waitFor();
  await sends(() => button(page, 'Open').click(), 'setZoneMode', 'Open');
  await sends(() => button(page, 'Climate').click(), 'setZoneMode', 'Climate');
  // Six fields of the stored row: the mode, the setpoint in hundredths (21.0 is 2100), two that
  // may hold anything, then the most and the least airflow.
  await expect
    .poll(() => home.row(HUB, '1', '0').then((row) => row?.slice(8, 14)))
    .toEqual(['Climate', '2100', expect.anything(), expect.anything(), '90', '5']);
});

walk('what a closed zone is asked for opens it', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: pathOf(theosRoom) });
  await button(page, 'Airflow 100%').click();
  await page.getByText('Would you like to open the zone?').waitFor();
  await answer(page, 'Yes');
  await tab(page, 'Setpoint 23.5°C').waitFor();
  // The press on the airflow sends nothing by itself. The one command comes from the answer, and
  // sets the mode to Climate.
  await expect.poll(() => sent(home)).toEqual([['setZoneMode', ...theosRoom, 'Climate']]);

  await button(page, 'Open').click();
  await button(page, 'Setpoint 23.5°C').click();
  await page.getByText('Climate Mode Required').waitFor();
  await button(page, 'Cancel').click();
  await home.patch(HUB, '1', '4', { temperature: '0' });
  // The app must have read the changed row before Climate is pressed, or it would still go by the
  // old temperature.
  await readAgain(home, `${HUB}_1_4`, 'AirconZone');
  await button(page, 'Climate').click();
  await page.getByText('No Temperature Sensor').waitFor();
  // Without a temperature the zone must end up open, so only the last command counts here.
  await expect.poll(async () => (await sent(home)).at(-1)).toEqual(['setZoneMode', ...theosRoom, 'Open']);
});

walk('a zone whose AC unit is off takes its mode for later, or starts it', async ({ openApp, expect }) => {
  const flat = zone(0, FLAT);
  const { page, home, shoot } = await openApp({ path: pathOf(flat) });
  await page.getByText('Off', { exact: true }).waitFor();
  await button(page, 'Open').click();
  await page.getByText('Would you like to turn AC Unit ON?').waitFor();
  await shoot('zone-off');
  await answer(page, 'No');
  // "No" still sends the mode of the zone, and leaves the AC unit alone.
  await expect.poll(() => sent(home)).toEqual([['setZoneMode', ...flat, 'Open']]);

  await button(page, 'Climate').click();
  await answer(page, 'Yes');
  await tab(page, 'Setpoint 22°C').waitFor();
  // The zone's command may wait until its hub answers.
  await expect
    .poll(async () => (await sent(home)).slice(1).sort())
    .toEqual([
      ['setZoneMode', ...flat, 'Climate'],
      ['toggleAirconPower', FLAT, '0', '0', '2', 'On'],
    ]);
});

const closed = (page: Page) => page.getByText('Closed', { exact: true });

walk('a late hub: the zone shows what was asked for, and waits', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: pathOf(study) });
  await home.behave('*', { delay: 30_000 });
  await button(page, 'Close').click();
  // Less than the delay of thirty seconds, so the zone must show as closed before its hub has
  // answered.
  await closed(page).waitFor({ timeout: 20_000 });
  const settings = button(page, 'Settings');
  await expect.poll(() => settings.getAttribute('aria-busy')).toBe('true');
  // Takes the page's clock past the delay. Then the mark of waiting has to go, while the zone
  // stays closed.
  await page.clock.runFor(30_000);
  await expect.poll(() => settings.getAttribute('aria-busy')).not.toBe('true');
  await closed(page).waitFor();
  await expect.poll(async () => (await home.row(HUB, '1', '5'))?.[8]).toBe('Closed');
});

walk.for([
  ['refuses', { answer: 'ERR' }],
  ['stays silent', { answer: 'silent' }],
] as const)('a hub that %s: the zone is shown as it is, with a warning', async ([, behaviour], { openApp, expect }) => {
  const { page, home, shoot } = await openApp({ path: pathOf(study) });
  // The zone has to be drawn first, since afterwards its hub no longer answers properly.
  await tab(page, 'Airflow 100%').waitFor();
  await home.behave('*', behaviour);
  await button(page, 'Close').click();
  if (behaviour.answer === 'silent') {
    // A silent hub gives no reason to doubt the press at first, so the zone shows as closed until
    // the time is up.
    await closed(page).waitFor();
    // Nobody waits for more than a minute here: the clock is put forward.
    await page.evaluate(() => {
      // The original is kept and bound to its object: the replacement calls it, and would
      // otherwise call itself without end.
      const now = performance.now.bind(performance);
      performance.now = () => now() + 80_000;
    });
  }
  await failure(page).waitFor();
  await shoot(`zone-${behaviour.answer}`);
  await button(page, 'Dismiss').click();
  // The tab is back only if the zone is shown open again, as it was before the press.
  await tab(page, 'Airflow 100%').waitFor();
  expect(await closed(page).count()).toBe(0);
});

walk('a swipe leads from zone to zone, and back', async ({ openApp }) => {
  const { page } = await openApp({ path: pathOf(living) });
  // Moves in small steps, as a finger would, and drifts four pixels down over 200 across, so that
  // it still counts as sideways.
  const swipe = async (from: number, to: number) => {
    await page.mouse.move(from, 160);
    await page.mouse.down();
    await page.mouse.move((from + to) / 2, 162, { steps: 4 });
    await page.mouse.move(to, 164, { steps: 4 });
    await page.mouse.up();
  };
  await page.getByText('Living', { exact: true }).waitFor();
  await swipe(300, 100);
  // The neighbouring zone may already be on the page out of sight, hence the filter.
  await page.getByText('Kitchen', { exact: true }).filter({ visible: true }).waitFor();
  await button(page, 'AC unit').waitFor(); // its page is as it stays
  await swipe(100, 300);
  await page.getByText('Living', { exact: true }).filter({ visible: true }).waitFor();
});

const sensor = (index: number, type: string) => pathOf([HUB, '34', String(index), '2'], type);

const panels = [
  { name: 'zone', path: pathOf(kitchen), title: 'Zone' },
  { name: 'sensor-zone', path: sensor(2, 'ZoneTempCRFS'), title: 'Temperature Sensor' },
  { name: 'sensor-air', path: sensor(0, 'AQTS'), title: 'Air Quality' },
  { name: 'hub', path: pathOf([HUB, '35', '0', '0'], 'Bridge'), title: 'Halvio Hub' },
];

// One page is turned through every look instead of being opened anew. The shots don't overwrite
// each other, as size and scheme are part of their names.
walk.for(panels)('$title: its panel on every screen', async ({ name, path, title }, { openApp }) => {
  const { page, shoot, turnTo } = await openApp({ path });
  for (const look of looks) {
    await turnTo(look);
    await heading(page, title).waitFor();
    await shoot(name);
  }
});
