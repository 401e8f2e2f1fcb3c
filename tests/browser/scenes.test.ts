import type { Page } from 'playwright-core';

import { deviceFavourite } from '../../src/protocol';
import { type App, answer, button, failure, walk } from './walk';

const HOUSE = 'a1b2c3d4e';
const FLAT = 'b7c9d0e1f';
const POOL_HOUSE = 'c30fa58b1';

type Rows = Awaited<ReturnType<App['home']['query']>>;
const NAME = 7;
const isFree = (name = '') => /^(Favourite|Program|Diverter|Scene) \d$/.test(name);
/** Field by field, as the hubs and the account have them. */
const othersThan = async (home: App['home'], mine: string): Promise<Rows> =>
  (await home.query(['Scenes', '91'])).filter((row) => row[NAME] !== mine && !isFree(row[NAME]));
const rowsOf = async (home: App['home'], name: string) =>
  (await home.query(['Scenes', '91'])).filter((row) => row[NAME] === name);

const tick = (page: Page, name: string) => page.getByRole('checkbox', { name: new RegExp(`^${name}(,|$)`) }).click();
const heading = (page: Page, name: string) =>
  page.getByRole('heading', { name, exact: true }).filter({ visible: true });

/** From the list of scenes: the devices, a name, and it's there. */
async function make(page: Page, name: string, ...devices: string[]) {
  await button(page, 'Add Scene').click();
  for (const device of devices) await tick(page, device);
  await button(page, 'Done').click();
  await page.getByRole('textbox', { name: 'Name' }).fill(name);
  await button(page, 'Save Scene').click();
}

/** The hubs of a scene are asked one after the other; nobody waits for that here. */
async function isListed(page: Page, name: string) {
  await page.clock.runFor(20_000);
  await button(page, `Run ${name}`).waitFor();
}

walk(
  'a scene is made, changed, planned, pinned, run and deleted; all others stay as they are',
  async ({ openApp, expect }) => {
    const { page, home, shoot } = await openApp({ path: 'scenes' });
    const before = await othersThan(home, 'Guests');

    // Two hubs: the account holds it together.
    await make(page, 'Guests', 'Living Lamp', 'Flat Lights');
    await isListed(page, 'Guests');
    await expect.poll(async () => (await rowsOf(home, 'Guests')).map((row) => row[1]).sort()).toEqual(['33', '6', '6']);
    expect(await othersThan(home, 'Guests')).toEqual(before);

    // What a device does is set on its own panel.
    await button(page, 'Guests').click();
    await button(page, 'Living Lamp').click();
    await page.getByRole('slider', { name: 'Brightness' }).press('Home');
    await page.goBack();
    await button(page, 'Choose devices').click();
    await tick(page, 'Front Lawn');
    await tick(page, 'Flat Lights');
    await button(page, 'Done').click();
    await page.getByRole('switch', { name: 'Runs by itself' }).click();
    await page.getByRole('slider', { name: 'Hour' }).press('Home');
    await answer(page, 'Apply');
    await button(page, 'Pin to').click();
    await page.getByRole('radio', { name: 'Homepage' }).click();
    await page.goBack();
    await shoot('scene');
    await button(page, 'Save Scene').click();
    await isListed(page, 'Guests');

    // One hub does without the account, and the schedule and the pin have moved along.
    const stored = await rowsOf(home, 'Guests');
    expect(stored.map((row) => row[1])).toEqual(['6', '9', '13']);
    expect(stored.at(-1)?.slice(5, 11)).toEqual(['91', 'SCENELOCAL', 'Guests', '1', '0|0|31|63', '127']);
    expect(await othersThan(home, 'Guests')).toEqual(before);

    await button(page, 'Run Guests').click();
    await expect.poll(async () => (await home.row(HOUSE, '4', '0'))?.[9]).toBe('1');
    await button(page, 'HOME').click();
    await button(page, 'Guests').waitFor();

    await page.goto(page.url().replace(/\?/, 'scenes?'));
    await button(page, 'Guests').click();
    await button(page, 'Delete Scene').click();
    await answer(page, 'Yes');
    await page.clock.runFor(20_000);
    await heading(page, 'Scenes').waitFor();
    expect(await rowsOf(home, 'Guests')).toEqual([]);
    expect(await button(page, 'Run Guests').count()).toBe(0);
    expect(await othersThan(home, 'Guests')).toEqual(before);
  },
);

/** Hubs may know these by other names. */
const uncertain =
  /^(activateSceneLocal|activateVrfFavor|set(AirconSchedule|VrfSchedule)(Setpoint|UnitSettings)|toggleVrf)/;

walk.for([
  ['the air conditioner', ['Ducted Air', 'Living', 'Study']],
  [
    'the air conditioner and every zone',
    ['Ducted Air', ...['Living', 'Kitchen', 'Main Bedroom', "Nora's Room", "Theo's Room", 'Study']],
  ],
  ['fan-coil units', ['Pool House Air', 'Gym']],
] as const)(
  'a scene of %s is saved, run, renamed and deleted by commands that every hub knows',
  async ([, devices], { openApp, expect }) => {
    const { page, home } = await openApp({ path: 'scenes' });
    const before = await othersThan(home, 'Cool Down');
    const uid = devices[0] === 'Ducted Air' ? HOUSE : POOL_HOUSE;
    await make(page, 'Cool Down', ...devices);
    await isListed(page, 'Cool Down');
    await home.patch(uid, '0', '0', { power: 'Off' });
    await button(page, 'Run Cool Down').click();
    await page.getByText('Cool Down has run').waitFor();
    expect((await home.row(uid, '0'))?.[8]).toBe('On');

    await button(page, 'Cool Down').click();
    await page.getByRole('textbox', { name: 'Name' }).fill('Hot Day');
    await button(page, 'Save Scene').click();
    await isListed(page, 'Hot Day');
    expect(await rowsOf(home, 'Cool Down')).toEqual([]);
    await button(page, 'Hot Day').click();
    await button(page, 'Delete Scene').click();
    await answer(page, 'Yes');
    await page.clock.runFor(20_000);
    await heading(page, 'Scenes').waitFor();
    expect(await othersThan(home, 'Hot Day')).toEqual(before);
    expect(await rowsOf(home, 'Hot Day')).toEqual([]);
    expect((await home.calls()).filter(([name = '']) => uncertain.test(name))).toEqual([]);
  },
);

walk.for([
  ['the account forgets it', 'X', { loses: ['manageScene'] }],
  ['one of its hubs refuses', FLAT, { answer: 'ERR' }],
  ['one of its hubs refuses, and tells late how it is', FLAT, { answer: 'ERR', lag: 1500 }],
  ['the cloud doesn’t reach one of its hubs', FLAT, { reach: 'local' }],
] as const)('nobody is told that all is off when %s', async ([, uid, behaviour], { openApp, expect }) => {
  const { page, home } = await openApp();
  await home.patch(FLAT, '0', '0', { power: 'On' });
  await home.behave(uid, behaviour);
  await button(page, 'All Off').click();
  await page.clock.runFor(100_000);
  await failure(page).waitFor();
  expect(await page.getByText('All Off has run').count()).toBe(0);
});

walk.for([
  ['refuses', { answer: 'ERR' }],
  ['is silent', { answer: 'silent' }],
] as const)(
  'a hub that %s: the scene stays open, and the next attempt ends it',
  async ([, behaviour], { openApp, expect }) => {
    const { page, home } = await openApp({ path: 'scenes' });
    const before = await othersThan(home, 'Guests');
    await home.behave(FLAT, behaviour);
    await make(page, 'Guests', 'Front Lawn', 'Flat Lights');
    await page.clock.runFor(80_000);
    await page.getByText('These did not take it', { exact: false }).waitFor();
    await heading(page, 'Add Scene').waitFor();
    expect(await othersThan(home, 'Guests')).toEqual(before);

    await home.behave(FLAT, {});
    await button(page, 'Save Scene').click();
    await isListed(page, 'Guests');
    await expect.poll(async () => (await rowsOf(home, 'Guests')).map((row) => row[1]).sort()).toEqual(['33', '6', '9']);
    expect(await othersThan(home, 'Guests')).toEqual(before);
  },
);

walk('a hub whose rows follow late, and that forgets orders, keeps all that is made', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: 'scenes' });
  const before = await othersThan(home, 'Guests');
  await home.behave(HOUSE, { lag: 4000, loses: ['renameDevsFav', 'setDevFavSettings'] });
  const made = { First: ['Living Lamp', 0], Second: ['Kitchen Bench', 3] } as const;
  for (const [name, [lamp]] of Object.entries(made)) {
    await make(page, name, lamp);
    const isThere = async () => {
      await page.clock.runFor(1000);
      return button(page, `Run ${name}`).isVisible();
    };
    await expect.poll(isThere).toBe(true);
  }
  for (const [name, [, index]] of Object.entries(made)) {
    const [row, ...others] = await rowsOf(home, name);
    const members = deviceFavourite.read(row).deviceSettings.flatMap((each, place) => (each?.member ? place : []));
    expect([members, others]).toEqual([[index], []]);
  }
  expect((await othersThan(home, 'First')).filter((row) => row[NAME] !== 'Second')).toEqual(before);
});

walk(
  'a scene that goes to another place stands in none twice, though its hub forgets to free it',
  async ({ openApp, expect }) => {
    const { page, home } = await openApp({ path: 'scenes' });
    await button(page, 'School Morning').click();
    await button(page, 'Choose devices').click();
    await tick(page, 'Study'); // no favourite leaves a zone alone
    await button(page, 'Done').click();
    await home.behave(HOUSE, { loses: ['toggleAirconSchedule', 'renameAirconSchedule'] });
    await button(page, 'Save Scene').click();
    await isListed(page, 'School Morning');
    expect(await button(page, 'Run School Morning').count()).toBe(1);
    expect((await rowsOf(home, 'School Morning')).map((row) => row[1])).toEqual(['33']);
    expect((await home.row(HOUSE, '2', '1'))?.slice(NAME, NAME + 2)).toEqual(['Favourite 2', '0']);

    // Its favourite goes on as a part of it, and without a button of its own.
    await button(page, 'Movie Night').click();
    await button(page, 'Choose devices').click();
    await tick(page, 'Flat Lights');
    await button(page, 'Done').click();
    await home.behave('999999999', { loses: ['manageRoom'] });
    await button(page, 'Save Scene').click();
    await isListed(page, 'Movie Night');
    expect((await rowsOf(home, 'Movie Night')).filter((row) => row[5] === '9101').map((row) => row[1])).toEqual(['33']);
  },
);

walk('a scene that is given up leaves nothing behind; what runs can be stopped', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: 'scenes' });
  await home.behave('999999999', { answer: 'ERR' });
  await make(page, 'Guests', 'Living Lamp', 'Flat Lights');
  await page.getByText('These did not take it', { exact: false }).waitFor();
  await expect.poll(() => rowsOf(home, 'Guests')).toHaveLength(2);
  await answer(page, 'Dismiss');
  await button(page, 'Back').click();
  await answer(page, 'Leave');
  await expect.poll(() => rowsOf(home, 'Guests')).toEqual([]);

  await button(page, 'Run Lawns').click();
  await button(page, 'Stop Lawns').and(page.locator(':not([aria-busy=true])')).click();
  await button(page, 'Run Lawns').waitFor();
});

walk('what hubs tell late of a scene that is given up is freed as well', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: 'scenes' });
  await home.behave('999999999', { answer: 'ERR' });
  for (const hub of ['a1b2c3d4e', 'b7c9d0e1f']) await home.behave(hub, { lag: 3000 });
  await make(page, 'Guests', 'Living Lamp', 'Flat Lights');
  await page.getByText('These did not take it', { exact: false }).waitFor();
  await answer(page, 'Dismiss');
  await button(page, 'Back').click();
  await answer(page, 'Leave');
  await expect.poll(() => rowsOf(home, 'Guests')).toHaveLength(2);
  await expect.poll(() => rowsOf(home, 'Guests')).toEqual([]);
});

walk(
  'at a location that is only reached through the cloud people are told before they choose',
  async ({ openApp, expect }) => {
    const { page, home } = await openApp({ path: 'scenes' });
    await home.behave('*', { reach: 'cloud' });
    await button(page, 'Add Scene').click();
    await page.getByText('Not on your network: Home, Granny Flat, Pool House.', { exact: false }).first().waitFor();
    const lamp = page.getByRole('checkbox', { name: 'Living Lamp' });
    expect(await lamp.getAttribute('aria-label')).toContain('Not on your network');
  },
);

walk('from afar a schedule can be switched off', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: 'scenes' });
  await home.behave('*', { reach: 'cloud' });
  await button(page, 'School Morning').click();
  await page.getByRole('switch', { name: 'Runs by itself' }).click();
  await button(page, 'Save Scene').click();
  await button(page, 'Run School Morning').waitFor();
  await expect.poll(async () => (await rowsOf(home, 'School Morning'))[0]?.[8]).toBe('0');
});

walk('the app is closed in the middle of a save', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: 'scenes' });
  const before = await othersThan(home, 'Guests');
  await make(page, 'Guests', 'Living Lamp', 'Front Lawn', 'Flat Lights');
  await expect.poll(async () => (await rowsOf(home, 'Guests')).length).toBeGreaterThan(0);
  await page.reload();
  await page.waitForFunction(() => 'simulatedHome' in globalThis);
  expect(await othersThan(home, 'Guests')).toEqual(before);
});

walk('what would be lost is asked for; what others share is only looked at', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: 'scenes' });
  await button(page, 'Dinner').click();
  await button(page, 'Choose devices').click();
  await tick(page, 'Living Lamp');
  await page.goBack(); // back to the form
  await button(page, 'Living Lamp').waitFor();
  await page.goBack();
  await answer(page, 'Stay');
  await heading(page, 'Scene Setting').waitFor();
  await page.goBack();
  await answer(page, 'Leave');
  await heading(page, 'Scenes').waitFor();

  await home.clearCalls();
  await button(page, 'Beach Weekend').click();
  await page.getByText('Shared by Sam').waitFor();
  expect(await button(page, 'Choose devices').count()).toBe(0);
  expect((await home.calls()).filter(([name = '']) => /^(set|rename|manage|toggle)/.test(name))).toEqual([]);
});
