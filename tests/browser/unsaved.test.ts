/** What people have typed stays theirs: in its own home, beneath a call, and when the page is loaded anew by mistake. */
import type { Locator, Page } from 'playwright-core';
import { expect } from 'vitest';

import { type App, answer, button, comesTrue, walk } from './walk';

/**
 * Takes a box named exactly "Name" or "First Name". A fill fails when two boxes match, so those on
 * screens beneath are left out.
 */
const nameField = (page: Page) => page.getByRole('textbox', { name: /^(First )?Name$/ }).filter({ visible: true });
const chosenSite = (page: Page) => page.evaluate(() => sessionStorage.getItem('site'));

/** The hub or the cloud has the app show another location, whatever people are at. */
async function switchTo({ page, home }: App, siteid: string) {
  // The emit may be over before the app has changed location. Without the wait below, the next
  // press could still come before the switch.
  await home.emit('onSwitchToSite', siteid);
  await page.waitForFunction((id) => sessionStorage.getItem('site') === id, siteid);
}

walk('rooms stay in their own home, whichever is chosen meanwhile', async ({ openApp, expect }) => {
  const app = await openApp({ path: 'rooms' });
  const { page, home } = app;
  const rooms = (siteid: string) => home.query(['PinnedRooms', siteid]);
  // The fifth field of a row is the room's name. Only the rows of 91 are read, the home in which
  // the form is opened.
  const names = async () => (await rooms('91')).map((row) => row[4]);
  // Both lists are read before anything is changed: the last check needs 92 just as it was.
  const others = await rooms('92');
  const before = await names();

  await button(page, 'Living').click();
  await button(page, 'Room settings').click();
  await nameField(page).fill('Lounge');
  await button(page, 'MENU').click();
  await button(page, 'Location').click();
  await page.getByRole('radio', { name: 'Beach House' }).click();
  // Choosing a location in the menu asks first, as the form has an unsaved name. "Stay" must leave
  // 91 chosen.
  await answer(page, 'Stay');
  await expect.poll(() => chosenSite(page)).toBe('91');

  // This switch comes from outside and asks nothing. The form stays open with "Lounge" in it, and
  // what it saves must still go to 91.
  await switchTo(app, '92');
  await button(page, 'Choose devices').click();
  await page.getByRole('checkbox', { name: /^Porch Light/ }).click();
  await button(page, 'Done').click();
  await button(page, 'Save Room').click();
  await button(page, 'Room settings').waitFor();
  // Only the one name differs, and the order is kept, so a room that moved or was added would fail
  // the check too.
  const renamed = before.map((name) => (name === 'Living' ? 'Lounge' : name));
  await expect.poll(names).toEqual(renamed);

  // The same once more for the order of rooms: it is begun in 91 and saved while 92 is chosen.
  await switchTo(app, '91');
  await page.goBack();
  await button(page, 'Change order').click();
  await button(page, 'Move Kitchen up').click();
  await switchTo(app, '92');
  await button(page, 'Save Changes').click();
  await button(page, 'Downstairs').waitFor();
  // Kitchen has moved up by one, so the second and third rooms are now Kitchen and Lounge. The
  // poll allows for the time until the save is stored.
  await expect.poll(async () => (await names()).slice(1, 3)).toEqual(['Kitchen', 'Lounge']);
  expect(await rooms('92')).toEqual(others);
});

walk('another location that is chosen while a room is saved opens once it is', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: 'rooms' });
  await button(page, 'Living').click();
  await button(page, 'Room settings').click();
  await nameField(page).fill('Lounge');
  // Set only now, so that the pages before open without delay and just the save has to wait.
  await home.behave('999999999', { delay: 10_000 });
  await button(page, 'Save Room').click();
  await button(page, 'MENU').click();
  await button(page, 'Location').click();
  await page.getByRole('radio', { name: 'Beach House' }).click();
  // The notice shows that the location was pressed while the save was still under way.
  await page.getByText('Changes Not Saved').waitFor();
  // Twenty seconds on the page's clock outlast the delay of ten, so the save ends without a real
  // wait.
  await page.clock.runFor(20_000);
  await button(page, 'Deck Lights').waitFor();
  expect((await home.query(['PinnedRooms', '91'])).map((row) => row[4])).toContain('Lounge');
  await page.getByText('Changes Not Saved').waitFor({ state: 'hidden' });
});

/** Many seconds go by at once. */
const comes = (page: Page, awaited: Locator) =>
  comesTrue(async () => {
    // Each try moves the page's clock on by a second and then looks once. isVisible doesn't wait
    // by itself, so a miss fails the check and leads to the next try: a lag of 4000 takes several.
    await page.clock.runFor(1000);
    expect(await awaited.isVisible()).toBe(true);
  });

/**
 * Presses one after the other. Each click waits for its button, so the names must stand in the
 * order in which the screens offer them.
 */
const choose = async (page: Page, ...names: readonly string[]) => {
  for (const name of names) await button(page, name).click();
};

// Each row has the path, the order that gets lost, the buttons that begin and save, and the steps
// that fill the form except for its name.
walk.for([
  [
    'rooms',
    'manageRoom',
    ['Create Room', 'Save Room'],
    async (page: Page) => {
      await choose(page, 'Choose devices');
      await page.getByRole('checkbox', { name: /^Living Lamp/ }).click();
      await choose(page, 'Done');
    },
  ],
  [
    'recipes',
    'manageRecipe',
    ['Add Recipe', 'Save Recipe'],
    async (page: Page) => {
      await choose(page, 'Add Trigger', 'Device', 'Study Downlight', 'On/Off', 'Apply', 'Back');
      await choose(page, 'Add Action', 'Device', 'Living Lamp', 'Power', 'Apply', 'Back');
    },
  ],
] as const)(
  'two %s are made while the account forgets one, shows them late, and another location is chosen',
  async ([path, order, [add, save], fill], { openApp }) => {
    const app = await openApp({ path });
    const { page, home } = app;
    // Names of rooms and of recipes in one list, so that the same checks serve both rows of the
    // table.
    const stored = async () => [
      ...(await home.query(['PinnedRooms', '91'])).map((row) => row[4]),
      ...(await home.query(['Recipes'])).map((row) => row[7]),
    ];
    const before = await stored();
    const others = await home.query(['PinnedRooms', '92']);
    // The order is lost once: the first save has to be repeated below, the second goes through.
    // What is stored shows up four seconds late.
    await home.behave('999999999', { lag: 4000, loses: [order] });
    for (const name of ['First', 'Second']) {
      await choose(page, add);
      await fill(page);
      // The switch comes in the middle of the form: devices are chosen under 91, the name is typed
      // and saved under 92.
      await switchTo(app, '92');
      await nameField(page).fill(name);
      await choose(page, save);
      if (name === 'First') {
        await comes(page, page.getByText('The account has not shown'));
        // After the warning the form must still hold what was typed, or saving again would store
        // something else.
        await expect.poll(() => nameField(page).inputValue()).toBe(name);
        await choose(page, save);
      }
      await comes(page, button(page, add));
      // Back to 91 before the next round, as a form belongs to the location in which it is begun.
      await switchTo(app, '91');
    }
    const made = (await stored()).filter((name) => !before.includes(name));
    // The filter leaves out names known before, so the total is compared as well: it also tells
    // when an older entry has vanished or doubled.
    expect([made, (await stored()).length]).toEqual([['First', 'Second'], before.length + 2]);
    expect(await home.query(['PinnedRooms', '92'])).toEqual(others);
  },
);

walk('a new order of rooms that the account has forgotten is sent once more', async ({ openApp }) => {
  const { page, home } = await openApp({ path: 'rooms' });
  await choose(page, 'Change order', 'Move Kitchen up');
  await home.behave('999999999', { lag: 4000, loses: ['manageSite'] });
  // Pressed only once. Unlike the forms above, nothing here saves again by hand, so the second
  // sending must come from the app itself.
  await choose(page, 'Save Changes');
  await comes(page, button(page, 'Create Room'));
  await expect.poll(async () => (await home.query(['PinnedRooms', '91']))[1]?.[4]).toBe('Kitchen');
});

// Each row has the household, the path, the presses that lead to the form, and the button that
// would go on from it.
walk.for([
  ['for a room', 'family', 'room/91_1?siteid=91', [], 'Save Room'],
  ['for a new system', 'installer', 'setup/e5a7702bc_0_0_2_Aircon', ["I'll start from scratch"], 'Next'],
  ['to register', 'new', '', ['Register an account'], 'Continue'],
] as const)('a form %s stays while the network is gone', async ([, home, path, way, next], { openApp, expect }) => {
  const { page } = await openApp({ home, path });
  for (const name of way) await button(page, name).click();
  await nameField(page).fill('Typed');
  await page.context().setOffline(true);
  await page.waitForTimeout(3500); // a shorter loss is none
  await page.context().setOffline(false);
  await expect.poll(() => nameField(page).inputValue()).toBe('Typed');
  // A trial checks that the button can be pressed, without pressing it: the form is not only shown
  // but still usable.
  await button(page, next).click({ trial: true });
});

const rename = (page: Page) => nameField(page).fill('Typed');
/** What is drawn last has come. */
const shows = (page: Page, text: string) => page.getByText(text, { exact: true }).filter({ visible: true }).waitFor();

// Each change leaves something unsaved behind. Those that wait for a text first do so because the
// page is compared as a whole: anything drawn later would count as a difference.
walk.for([
  ['a room', 'room/91_1?siteid=91', (page) => shows(page, 'Movie Night').then(() => rename(page))],
  ['the order of rooms', 'rooms', (page) => button(page, 'Change order').click()],
  [
    'a location',
    'locations',
    (page) =>
      button(page, 'Home')
        .first()
        .click()
        .then(() => shows(page, 'Pool House'))
        .then(() => rename(page)),
  ],
  [
    'a scene',
    'scenes',
    (page) =>
      button(page, 'Dinner')
        .click()
        .then(() => shows(page, 'Dining Pendant'))
        .then(() => rename(page)),
  ],
  [
    'a recipe, and the card that lies over it',
    'recipe/r1041_25_0',
    async (page) => {
      await shows(page, 'Garage');
      await rename(page);
      await button(page, 'Add Trigger').click();
      // The card must be open before the page is recorded, as it has to be there again after the
      // call.
      await page.getByRole('dialog').waitFor();
    },
  ],
  ['a profile', 'account?entrypage=AccountInfo', rename],
  ['a playlist', 'music?entrypage=Library', (page) => page.getByRole('checkbox').first().click()],
] as const satisfies readonly (readonly [string, string, (page: Page) => Promise<void>])[])(
  'an answered call lies over %s, which is as before when it ends',
  async ([, path, change], { openApp, expect }) => {
    const { page, home } = await openApp({ path });
    await change(page);
    const shown = () => page.locator('body').innerText();
    // The text of the body doesn't include what stands in text boxes, so their values are read
    // separately.
    const typed = () =>
      page
        .getByRole('textbox')
        .filter({ visible: true })
        .evaluateAll((all) => all.map((each) => (each as HTMLInputElement).value));
    const before = [await shown(), await typed()];
    await home.ring();
    await button(page, 'Answer').click();
    // Makes sure that the call really lay over the page before it ends. Otherwise the comparison
    // could pass without any call.
    await page.getByRole('img', { name: /Picture of Front Door/ }).waitFor();
    await button(page, 'Hang Up').click();
    await expect.poll(async () => [await shown(), await typed()]).toEqual(before);
  },
);

walk.for([
  ['a recipe', 'family', 'recipe/r1041_25_0', []],
  ['the setup of a system', 'installer', 'setup/e5a7702bc_0_0_2_Aircon', ["I'll start from scratch"]],
  ['a registration', 'new', '', ['Register an account']],
] as const)('whoever loads %s anew by mistake is asked first', async ([, home, path, way], { openApp, expect }) => {
  const { page } = await openApp({ home, path });
  for (const name of way) await button(page, name).click();
  await rename(page);
  // Listening starts before the reload, or the question could come and go unnoticed.
  const asked = page.waitForEvent('dialog');
  // Not awaited here, since the reload hangs until the question is answered. Once dismissed it
  // never finishes, so it runs into its three seconds and gives "stayed". A reload that went
  // through would give something else.
  const reloading = page.reload({ timeout: 3000 }).catch(() => 'stayed');
  await (await asked).dismiss();
  expect(await reloading).toBe('stayed');
  await expect.poll(() => nameField(page).inputValue()).toBe('Typed');
});

walk('a scene seen from another location names what it sets, and has no bin for it', async ({ openApp, expect }) => {
  const app = await openApp({ path: 'scenes' });
  const { page } = app;
  await button(page, 'Pool Party').waitFor();
  await switchTo(app, '92');
  await button(page, 'Pool Party').click();
  await page.getByText('Pool Lights').waitFor();
  await expect.poll(() => page.getByText('At Home').count()).toBe(4);
  // count doesn't wait, so it is read only after the polls above have seen the devices of the
  // scene.
  expect(await button(page, 'Device that is gone').count()).toBe(0);
});

walk(
  'the browser leads back from a choice to its form, and asks before that is left, also after a reload',
  async ({ openApp, expect }) => {
    const { page } = await openApp({ path: 'scenes' });
    await button(page, 'Dinner').click();
    await shows(page, 'Dining Pendant');
    // From here on the walk relies on the history of the browser as it is after a reload.
    await page.reload();
    await button(page, 'Choose devices').click();
    await button(page, 'Done').waitFor();
    // The first step back only closes the choice of devices. Nothing is asked, and the form takes
    // a name right after.
    await page.goBack();
    await rename(page);
    await page.goBack();
    await answer(page, 'Stay');
    // "/scene/" has seven characters, so the slice drops whatever identifies the scene. Address
    // and typed name must both have survived the step back.
    expect([new URL(page.url()).pathname.slice(0, 7), await nameField(page).inputValue()]).toEqual([
      '/scene/',
      'Typed',
    ]);
    // Having stayed once must not use up the question: the next step back asks again.
    await page.goBack();
    await answer(page, 'Leave');
    await button(page, 'Add Scene').waitFor();
  },
);
