/** The settings of the older interface: a hub's password opens all that can be set of it, and of no other. */
import type { Page } from 'playwright-core';

import { acSystem } from '../../src/protocol';
import { type App, answer, button, walk } from './walk';

const HUB = 'a1b2c3d4e';
/**
 * A second hub, to show that passwords and changes of one don't reach the other. Its system is
 * "Aircon, Flat Air".
 */
const FLAT = 'b7c9d0e1f';

/**
 * Ends at the list of systems, before any password is asked. The card is waited for first, so that
 * the home has been read when the menu opens.
 */
async function openSettings({ page, home }: App) {
  await home.switchTheme('modern');
  await page.getByRole('group', { name: 'Ducted Air' }).waitFor();
  await button(page, 'Menu').click();
  await button(page, 'Settings').click();
  await button(page, 'Settings').waitFor({ state: 'hidden' }); // other pages have a button of this name, too
}

/**
 * There are two rows of tabs: "Systems", and below it one named after the system, such as
 * "Aircon". The row has to be given for the lower one, as "DEVICES" stands in both.
 */
const tab = ({ page }: App, name: string, row = 'Systems') =>
  page.getByRole('tablist', { name: row }).getByRole('tab', { name, exact: true });

/**
 * Starts from the list of systems and doesn't wait for the outcome, so the caller can expect
 * either the settings or a refusal. Where more than one password field is on the page, the last is
 * filled.
 */
async function enter({ page }: App, password: string, action = 'Open Settings', system = 'Aircon, Ducted Air') {
  await button(page, system).click();
  await page.getByLabel('System Config Password').last().fill(password);
  await button(page, action).click();
}

walk('at the gate: wrong, right, old and shared passwords, and a locked hub', async ({ openApp, expect }) => {
  const app = await openApp();
  const { page, home, shoot } = app;
  // Each piece between the bars is a password of its own, so 7321 and 4455 both count.
  await home.patch(HUB, '0', '0', { passwords: '|7321|4455|' });
  await openSettings(app);
  // The message has to be answered, or it would stand in the way of the next try.
  const isTurnedAway = async (password: string, action?: string) => {
    await enter(app, password, action);
    await page.getByText('Invalid password').waitFor();
    await answer(page, 'OK');
  };
  // Both tries are pieces of the stored text, and a plain search in it would let them in. Bars
  // around the typed word would stop "73", but not "7321|4455", since "|7321|4455|" is just what
  // is stored.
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
  // The order gets lost on its way, so no answer tells the page of it. It has to find out by
  // itself within 20 seconds of its own time that the password wasn't taken.
  await home.behave(HUB, { loses: ['setConfigPassword', 'setConfigPassword'] });
  await button(page, 'Save').click();
  await page.clock.runFor(20_000);
  await page.getByText('The system has not taken the password.').waitFor();
  // Nothing is typed again: both fields must have kept "ab12" for this second try to succeed.
  await button(page, 'Save').click();
  await tab(app, 'AIRCON').waitFor();
  await page.goBack();
  await isTurnedAway('7321');
  await enter(app, 'ab12');
  await tab(app, 'GENERAL').waitFor();
  expect(page.url()).not.toContain('ab12');
  // The calls are turned into one text, so a password in any place of any call would be found.
  // Neither the old nor the new one may be sent as it was typed.
  expect(JSON.stringify(await home.calls())).not.toMatch(/7321|ab12/);

  // A new lock's code is typed twice. Then the password alone opens nothing.
  await tab(app, 'AIRCON').click();
  await button(page, 'System Lock').click();
  await button(page, 'Lock').click();
  // The first pair, 01 and 02, doesn't match; the second, 01 and 01, does. After a mismatch both
  // have to be typed anew, and the message is waited for so that the next digits don't go to the
  // old try.
  for (const code of ['01', '02', '01', '01']) {
    for (const digit of code) await button(page, digit).click();
    await button(page, 'Next').click();
    if (code === '02') await page.getByText('Code not matched').waitFor();
  }
  await page.getByRole('radio', { name: 'Immediately' }).click();
  await button(page, 'Set').click();
  await button(page, 'Unlock').waitFor();
  await page.goBack();
  await tab(app, 'AIRCON').waitFor();
  await page.goBack();
  // The password is right here, so it can only be the lock that keeps the settings closed.
  await enter(app, 'ab12');
  await page.getByText('The system is locked').filter({ visible: true }).waitFor();
});

walk(
  'a password that another phone sets counts at once, also of hubs that are slow to tell it',
  async ({ openApp }) => {
    const app = await openApp();
    const { page, home } = app;
    await openSettings(app);
    // Replaces the list of both hubs together, so the former password counts no more in either.
    const set = (password: string) =>
      Promise.all([HUB, FLAT].map((uid) => home.patch(uid, '0', '0', { passwords: `|${password}|` })));
    await set('7321');
    // Gives the phone time to read 7321, so that it holds an outdated password in what follows.
    await page.clock.runFor(9000);
    // The place makes a new password for each round: 4450 for the first system, 4451 for the
    // second. The second hub has by then gone from 7321 to 4450 to 4451.
    for (const [place, system] of ['Aircon, Ducted Air', 'Aircon, Flat Air'].entries()) {
      await button(page, system).click();
      await page.getByLabel('System Config Password').last().fill(`445${place}`);
      // Set after typing and just before the press, so that the phone has hardly any time to hear
      // of it in its usual round. Opening must not rely on what it read earlier.
      await set(`445${place}`);
      await button(page, 'Open Settings').click();
      await tab(app, 'GENERAL').waitFor();
      await page.goBack();
    }
  },
);

walk('while a hub is out of reach, the page of its settings that is open stays', async ({ openApp, expect }) => {
  const app = await openApp();
  const { page, home } = app;
  await openSettings(app);
  await button(page, 'Aircon, Ducted Air').click();
  await button(page, 'Open Settings').click();
  // Not the tab that the settings open with, which is GENERAL: a page that was built anew would
  // show itself by falling back to that one.
  await tab(app, 'IRRIGATION').click();
  await home.behave(HUB, { reach: 'none' });
  await page.getByText("can't be reached").first().waitFor();
  // The message alone isn't enough: the page has to outlast further failed readings, too.
  await page.clock.runFor(9000);
  expect(await tab(app, 'IRRIGATION').getAttribute('aria-selected')).toBe('true');
});

const LAMP = 'Living Lamp';
/**
 * Expects the older interface to be up already. The name may be part of several labels on the
 * card; the first is taken.
 */
const openList = ({ page }: App, card: string, name: string) =>
  page.getByRole('group', { name: card, exact: true }).getByRole('button', { name }).first().click();

/** Each way to what can be set of a hub, from the home. Addresses are typed. */
const ways: Readonly<Record<string, (app: App) => Promise<unknown>>> = {
  async 'its card'(app) {
    await openList(app, 'Ducted Air', 'Setpoint');
    await button(app.page, 'Settings').click();
  },
  // The lamp belongs to the same hub, so this way reaches the hub's settings without passing its
  // card.
  async 'the hub of a device'(app) {
    await openList(app, 'Home', 'Summary');
    await button(app.page, `${LAMP}, settings`).click();
    await button(app.page, 'Hub').click();
    await button(app.page, 'Settings').click();
  },
  ...Object.fromEntries(
    [
      `settings/${HUB}_35_192.168.1.40_0_Bridge`,
      `setup/${HUB}_0_0_2_Aircon`,
      `device/${HUB}_35_192.168.1.40_0_Bridge/more?extra=HubNetwork`,
    ].map((address) => [address, ({ page }: App) => page.goto(new URL(address, page.url()).href)]),
  ),
};

/** Between two looks at a closed door. */
const PERIOD = 5000;

/**
 * For each visitor: what is read in place of the settings, how the home is brought into that
 * state, and what an attempt to delete a device is answered with.
 */
const visitors = {
  'a guest': {
    told: 'Only its owner or an installer can set this system up.',
    bar: (home: App['home']) => home.patch(HUB, 'access', '0', { owned: '0' }),
    deletes: 'Only its owner',
  },
  'somebody without the password': {
    told: 'An installer has set up this hub',
    // On another phone: this one has not heard of it.
    bar: (home: App['home']) =>
      Promise.all(['0', '3'].map((group) => home.patch(HUB, group, '0', { passwords: '|7321|' }))),
    deletes: 'System Config Password',
  },
};

for (const [who, { told, bar, deletes }] of Object.entries(visitors)) {
  walk(
    `${who} finds every way to a hub’s settings closed, also while the hub drops out and comes back`,
    async ({ openApp, expect }) => {
      const app = await openApp();
      const { page, home } = app;
      await app.home.switchTheme('modern');
      // Pages that were opened before can remain in the document. The last visible one is on top,
      // and it is looked up again at each use.
      const main = page.getByRole('main').filter({ visible: true }).last();
      // Needed after each loading of the home. The card is waited for first, so the hub is barred
      // only once the phone has shown it.
      const begin = async () => {
        await page.getByRole('group', { name: 'Ducted Air' }).waitFor();
        await bar(home);
      };
      await begin();
      for (const [way, go] of Object.entries(ways)) {
        await go(app);
        // A typed address loads everything anew, and until this name exists there is no home that
        // could be barred. After a way by buttons it is there already.
        await page.waitForFunction(() => 'simulatedHome' in globalThis);
        await bar(home); // passwords aren't kept over a reload
        // Moves the page on to its next look at the hub. The same step follows each change below:
        // barred, out of reach, and back.
        await page.clock.fastForward(PERIOD);
        await main.getByText(told).waitFor();
        await home.behave(HUB, { reach: 'none' });
        await page.clock.fastForward(PERIOD);
        await main.getByText("can't be read at the moment").waitFor();
        await home.behave(HUB, {});
        await page.clock.fastForward(PERIOD);
        // The hub's return is the delicate moment: the page must go back to the refusal and not to
        // the settings. The next line then counts what could be changed on it, and names the way
        // if there is anything.
        await main.getByText(told).waitFor();
        expect(await main.locator('[role=switch], input').count(), way).toBe(0);
        await page.goto(new URL('/', page.url()).href);
        await begin();
      }
      await openList(app, 'Home', 'Summary');
      await button(page, `${LAMP}, settings`).click();
      await button(page, 'Delete Device').click();
      await page.getByText(deletes).first().waitFor();
      // Reading from the hub is allowed; only orders that set or delete something on it count, and
      // there may be none.
      const orders = (await home.calls()).filter(([name = '', uid]) => uid === HUB && /^(set|delete)/.test(name));
      expect(orders).toEqual([]);
    },
  );
}

walk('who shares a hub hides its systems from this phone, but not what guards the house', async ({ openApp }) => {
  const app = await openApp();
  const { page, home } = app;
  await home.patch(HUB, 'access', '0', { owned: '0' });
  await openSettings(app);
  await button(page, 'Aircon, Ducted Air').click();
  // Hiding the air conditioning needs neither ownership nor a password here. The same press on
  // Security, below, is answered with "Only its owner".
  await button(page, 'Hide').click();
  await button(page, 'Aircon, Ducted Air, hidden').waitFor();
  await button(page, 'Security').click();
  await button(page, 'Hide').click();
  await page.getByText('Only its owner').waitFor();
});

walk(
  'one password opens all of a hub; without one only systems that have none can be set up',
  async ({ openApp, expect }) => {
    const app = await openApp();
    const { page, home, shoot } = app;
    // The hub keeps passwords in two groups, and both get the same one, so that typing it once can
    // open all.
    for (const group of ['0', '3']) await home.patch(HUB, group, '0', { passwords: '|7321|' });
    await openSettings(app);
    await button(page, 'Security').click();
    // No password is typed: Security has none, so it opens by itself.
    await button(page, 'Open Settings').click();
    await expect.poll(() => tab(app, 'SECURITY').getAttribute('aria-selected')).toBe('true');
    const tabs = () => page.getByRole('tablist', { name: 'Systems' }).getByRole('tab').allTextContents();
    // GENERAL, AIRCON and DEVICES are missing, as they need the password. The comparison also
    // holds the order of the tabs.
    await expect.poll(tabs).toEqual(['SPLIT', 'IRRIGATION', 'MONITOR', 'SECURITY', 'ENTERTAINMENT']);
    await button(page, 'Back').click();
    await button(page, 'Back').click();

    // Answers the question that both the locked settings and the deletion ask. Its button is
    // "Open", not the "Open Settings" of the list of systems.
    const type = async (password: string) => {
      await page.getByLabel('System Config Password').last().fill(password);
      await button(page, 'Open').click();
    };
    const locked = button(page, 'Enter Password');
    await openList(app, 'Ducted Air', 'Setpoint');
    await button(page, 'Settings').click();
    await locked.click();
    await type('73');
    await page.getByText('Invalid password').waitFor();
    await answer(page, 'OK');
    await shoot('old-locked');
    await locked.click();
    await type('7321');
    // This switch is part of the settings themselves, so seeing it proves that they are open.
    await page.getByRole('switch', { name: 'Scrooge' }).waitFor();
    // It closes with its page.
    await button(page, 'Back').click();
    await button(page, 'Settings').click();
    await locked.waitFor();
    await button(page, 'Back').click();
    await button(page, 'Back').click();

    await openList(app, 'Home', 'Summary');
    await button(page, `${LAMP}, settings`).click();
    await button(page, 'Delete Device').click();
    // The password given for the settings doesn't carry over to the deletion, which asks for it
    // again and then wants a "Yes" as well.
    await type('7321');
    await answer(page, 'Yes');
    // The lamp must be gone from the hub, not just from the page: its row is no longer found.
    await expect.poll(() => home.row(HUB, '4', '0')).toBeUndefined();
  },
);

/** One line of each page, and of each kind: the order that it gives, and what it shows before and after. */
interface Line {
  /**
   * With one item the line stands on the system's own page. With three, as in AIRCON, Aircon,
   * ZONES, the tab ZONES is then pressed in the row named Aircon.
   */
  at: readonly [tab: string, row?: string, page?: string];
  change(page: Page): Promise<unknown>;
  /**
   * This and the next are selectors, not texts. They must not fit at the same time, or a value
   * that never changed would pass.
   */
  before: string;
  after: string;
  /**
   * The name of the call and its value with a space between, as given() below puts them together:
   * "setRfCh 4".
   */
  order: string;
}
/**
 * Only for switches that are off at the start, since a press has to turn them on.
 */
const flips = (name: string) => ({
  change: (page: Page) => page.getByRole('switch', { name, exact: true }).click(),
  before: `[aria-label="${name}"][aria-checked=false]`,
  after: `[aria-label="${name}"][aria-checked=true]`,
});
/**
 * The quotes ask for the whole text: "3" doesn't fit "13" or "30". One press has to lead from the
 * first value to the second.
 */
const steps = (name: string, before: string, after: string) => ({
  change: (page: Page) => button(page, `Increase ${name}`).click(),
  before: `text="${before}"`,
  after: `text="${after}"`,
});
const renames = (name: string, before: string, after: string) => ({
  async change(page: Page) {
    await page.getByRole('textbox', { name, exact: true }).fill(after);
    await page.keyboard.press('Enter');
  },
  before: `input[value="${before}"]`,
  after: `input[value="${after}"]`,
});
/**
 * The choice is made on a page of its own, so it takes a step back before the line with its new
 * label can be seen.
 */
const chooses = (name: string, before: string, after: string) => ({
  async change(page: Page) {
    await button(page, name).click();
    await page.getByRole('radio', { name: after, exact: true }).click();
    await button(page, 'Back').click();
  },
  before: `[aria-label="${name}, ${before}"]`,
  after: `[aria-label="${name}, ${after}"]`,
});
/**
 * A later line must not change what an earlier one has set, as all the new values are looked for
 * again at the end. The order carries the bare value: "241 V" on the page is sent as 241.
 */
const lines: readonly Line[] = [
  { at: ['GENERAL'], ...steps('rf channel', '3', '4'), order: 'setRfCh 4' },
  { at: ['AIRCON'], ...flips('Scrooge'), order: 'setScrooge 1' },
  { at: ['AIRCON', 'Aircon', 'AC UNIT'], ...flips('Wired Controller LED'), order: 'setWiredLED 1' },
  { at: ['AIRCON', 'Aircon', 'AC UNIT'], ...renames('Model', 'ARTG54LHTA', 'Other'), order: 'setACUnitModelNo Other' },
  { at: ['AIRCON', 'Aircon', 'ZONES'], ...flips('Lock Zone Names'), order: 'setLockZoneNames 1' },
  { at: ['SPLIT'], ...flips('Beep'), order: 'toggleSplitSysBeep 1' },
  { at: ['DEVICES'], ...renames('Name', 'Home', 'House'), order: 'renameLightingSys House' },
  { at: ['IRRIGATION'], ...chooses('RF Channel', '1', '2'), order: 'setRfCh 2' },
  { at: ['MONITOR'], ...steps('voltage', '240 V', '241 V'), order: 'setPowerVoltage 241' },
  { at: ['SECURITY'], ...renames('Name', 'Security', 'Guard'), order: 'renameSecuritySys Guard' },
];

walk('a value on every page: refused it falls back, late it holds', async ({ openApp, expect }) => {
  const app = await openApp({ size: 'small' });
  const { page, home } = app;
  await openSettings(app);
  await button(page, 'Aircon, Ducted Air').click();
  await button(page, 'Open Settings').click();
  const shows = (selector: string) => page.locator(selector).filter({ visible: true }).first().waitFor();
  // The value is the sixth item of a call, so the four between it and the name are passed over.
  // Only calls with the same name and the same value are counted.
  const given = async (order: string) =>
    (await home.calls()).filter(([name, , , , , value]) => `${name} ${value}` === order).length;

  for (const { at, change, before, after, order } of lines) {
    const [system, row = '', part] = at;
    await tab(app, system).click();
    if (part) await tab(app, part, row).click();
    await shows(before);
    // Counting starts at nothing for each line: the refused try makes 1, the late one 2.
    await home.clearCalls();
    await home.behave('*', { answer: 'ERR' });
    await change(page);
    await expect.poll(() => given(order)).toBe(1);
    await answer(page, 'Dismiss');
    // The refused value has to be gone before the same change is made again; a switch that stayed
    // on would be turned off by the second press.
    await shows(before);
    await home.behave('*', { delay: 1500 });
    await change(page);
    // The hub's answer is held back here, yet the new value has to show.
    await shows(after);
    await expect.poll(() => given(order)).toBe(2); // before the next one is refused
    await home.behave('*', {});
  }
  // A second round over all pages, now that the hub answers normally: the values have to be there
  // still after their pages were left.
  for (const { at, after } of lines) {
    const [system, row = '', part] = at;
    await tab(app, system).click();
    if (part) await tab(app, part, row).click();
    await shows(after);
  }
});

walk('two hubs in turn: each gets its own changes only', async ({ openApp, expect }) => {
  const app = await openApp();
  const { page, home, shoot } = app;
  await openSettings(app);
  const setUp = async (system: string, model: string) => {
    await button(page, system).click();
    await button(page, 'Open Settings').click();
    await tab(app, 'AIRCON').click();
    await tab(app, 'AC UNIT', 'Aircon').click();
    await page.getByRole('textbox', { name: 'Model' }).fill(model);
    await page.keyboard.press('Enter');
    await page.goBack();
  };
  await setUp('Aircon, Ducted Air', 'First');
  await setUp('Aircon, Flat Air', 'Second');
  // Keeps the hub's id and the model of this one order and drops all other calls. The comparison
  // below therefore fails on an order to the wrong hub, on a third one and on a changed sequence.
  const models = async () =>
    (await home.calls()).flatMap(([name, uid, , , , model]) => (name === 'setACUnitModelNo' ? [[uid, model]] : []));
  await expect.poll(models).toEqual([
    [HUB, 'First'],
    [FLAT, 'Second'],
  ]);
  await button(page, 'Aircon, Ducted Air').click();
  await button(page, 'Open Settings').click();
  await tab(app, 'AIRCON').click();
  await tab(app, 'AC UNIT', 'Aircon').click();
  // The first hub is opened again after the second was changed, and must still show its own model.
  await page.locator('input[value=First]').waitFor();
  await shoot('old-settings');

  // What belongs to a system has a page of its own, and only who is let in may change what is for installers.
  await tab(app, 'ZONES', 'Aircon').click();
  await button(page, 'Increase number of zones').click();
  await expect.poll(async () => acSystem.read(await home.row(HUB, '0')).NoOfZones).toBe(9);
  // The name stands in both rows of tabs: first the system, then the page within it.
  await tab(app, 'DEVICES').click();
  await tab(app, 'DEVICES', 'Devices').click();
  expect(await button(page, 'Garage Door').count()).toBe(0);
  await button(page, 'Living Lamp').click();
  await button(page, 'Delete Device').click();
  await answer(page, 'Yes');
  // A device that stayed shows that the list is back. Without this, the lamp would count as hidden
  // on any other page, too.
  await button(page, 'TV Backlight').waitFor();
  await button(page, 'Living Lamp').waitFor({ state: 'hidden' });
});

walk('one zone and one station more stand in the list, by hubs of either pace', async ({ openApp }) => {
  const app = await openApp();
  const { page, home } = app;
  // With this hub lagging, the new entries themselves are waited for below, "Zone 9" and "Station
  // 7", and not just the higher number.
  await home.behave(HUB, { lag: 2500 });
  await openSettings(app);
  await button(page, 'Aircon, Ducted Air').click();
  await button(page, 'Open Settings').click();
  await tab(app, 'AIRCON').click();
  await tab(app, 'ZONES', 'Aircon').click();
  await button(page, 'Increase number of zones').click();
  await button(page, 'Zone 9').waitFor();
  await tab(app, 'IRRIGATION').click();
  await button(page, 'Increase number of stations').click();
  await button(page, 'Station 7').waitFor();
});
