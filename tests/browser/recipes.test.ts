/** The house acts by itself: a recipe is made by tapping, carried out, changed, paused and deleted. */
import { device } from '../../src/protocol';
import { answer, button, failure, walk } from './walk';

walk('a recipe from device to device, which the house then follows', async ({ openApp, expect }) => {
  const { page, home, shoot } = await openApp({ path: 'recipes' });
  const choose = async (option: string, value: string) => {
    await button(page, option).click();
    await page.getByRole('radio', { name: value, exact: true }).click();
    await button(page, 'Apply').click();
    await button(page, 'Back').click();
  };
  await button(page, 'Add Recipe').click();
  await button(page, 'Add Trigger').click();
  await button(page, 'Device').click();
  await button(page, 'Study Downlight').click();
  await choose('On/Off', 'turned on');
  await button(page, 'Add Action').click();
  await button(page, 'Device').click();
  await button(page, 'Bathroom Mirror').click();
  await choose('Power', 'On');
  await page.getByText('When Study Downlight turned on, turn on Bathroom Mirror.').waitFor();
  await shoot('recipe');

  await home.behave('999999999', { answer: 'ERR' });
  await button(page, 'Save Recipe').click();
  await failure(page).waitFor();
  await home.behave('999999999', {});
  await button(page, 'Save Recipe').click();
  await button(page, 'When Study Downlight turned on').waitFor();

  const isOn = async (name: string) => device.read(await light(name)).On;
  const light = async (name: string) =>
    (await home.query(['CategoryDevices', '91', 'globaldevices'])).find((row) => row[7] === name) ?? [];
  const [uid = '', group = '', idx = ''] = await light('Study Downlight');
  expect(await isOn('Bathroom Mirror')).toBe(false);
  await home.patch(uid, group, idx, { On: '1' });
  await expect.poll(() => isOn('Bathroom Mirror')).toBe(true);
});

walk('a recipe that the account shows late is saved once more, and stays one', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: 'recipes' });
  const before = (await home.query(['Recipes'])).length;
  const steps = ['Add Recipe', 'Add Trigger', 'Time of day', 'Sunset', 'Apply', 'Back'];
  for (const name of [...steps, 'Add Action', 'Device', 'Porch Light', 'Power', 'Apply', 'Back'])
    await button(page, name).click();
  const name = page.getByRole('textbox', { name: 'Name' });
  await name.fill('Dusk');
  await home.behave('999999999', { lag: 15_000 });
  await button(page, 'Save Recipe').click();
  const tells = (text: string) =>
    expect.poll(() => page.clock.runFor(1000).then(() => page.getByText(text).isVisible()), { timeout: 30_000 });
  await tells('The account has not shown the recipe yet').toBe(true);

  await name.fill('Evening');
  await home.behave('999999999', {});
  await button(page, 'Save Recipe').click();
  await tells('Porch light at sunset').toBe(true);
  await button(page, 'Evening').waitFor();
  await expect.poll(async () => (await home.query(['Recipes'])).length).toBe(before + 1);
});

walk('a recipe that contradicts itself is told of, and saved once it is mended', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: 'recipes', size: 'small' });
  const add = async (...names: readonly string[]) => {
    for (const name of names) await button(page, name).click();
  };
  await add('Add Recipe', 'Add Trigger', 'Device', 'Study Downlight', 'Back');
  await page.getByText('What shall start it?').waitFor(); // it was only looked at
  await add('Add Trigger', 'Device', 'Study Downlight', 'On/Off', 'Apply', 'Back');
  await add('Add Trigger', 'Device', 'Study Downlight', 'On/Off');
  // There is an event already: only what lasts can be added to it.
  await expect.poll(() => page.getByRole('radio').allTextContents()).toEqual(['is on', 'is off']);
  await page.getByRole('radio', { name: 'is off' }).click();
  await button(page, 'Apply').click();
  const told = page.getByText('A same trigger already exists');
  await told.click();
  await button(page, 'Back').click();
  await add('Add Action', 'Notification', 'Email', 'Apply');
  await answer(page, 'Yes'); // a message without words
  await add('Back', 'Save Recipe');
  await told.click();

  await page.getByRole('button', { name: /Light is off/ }).click();
  await add('Remove Trigger', 'Save Recipe');
  await button(page, 'When Study Downlight turned on, email me: Study Downlight turned on.').waitFor();
  const posts = (await home.query(['Recipes'])).flat().filter((text) => text.includes('_email'));
  expect(posts.at(-1)).toMatch(/\|\|\|%0\|\|\|Study Downlight turned on$/);
});

walk('a light for five minutes, and a scene of all hubs', async ({ openApp, expect }) => {
  const { page, shoot } = await openApp({ path: 'recipes' });
  const add = async (...names: readonly string[]) => {
    for (const name of names) await button(page, name).click();
  };
  await add('Add Recipe', 'Add Trigger', 'Device', 'Driveway', 'Detect Human', 'Back');
  await add('Add Action', 'Device', 'Porch Light', 'Power', 'Apply', 'Back');
  await add('Add Action', 'Device', 'Porch Light', 'Power');
  await page.getByRole('radio', { name: 'Off', exact: true }).click();
  await button(page, 'Apply').click();
  const double = page.getByText('Give one of them another delay.');
  await double.waitFor();
  await shoot('recipe-double');
  await button(page, 'Delay').click();
  await page.getByRole('radio', { name: '5 minutes' }).click();
  await shoot('recipe-delay');
  await button(page, 'Apply').click();
  await expect.poll(() => double.count()).toBe(0);
  await add('Back', 'Add Action', 'Scene', 'All Off', 'Activate', 'Back', 'Save Recipe');
  const sentence = /turn on Porch Light, and after 5 minutes turn off Porch Light, and run All Off\.$/;
  await page.getByRole('button', { name: sentence }).waitFor();
});

walk('a stored recipe: changes are kept or asked about, it pauses and goes', async ({ openApp, expect }) => {
  const { page, shoot } = await openApp({ path: 'recipes', scheme: 'dark', size: 'tablet' });
  await button(page, 'Porch light at sunset').click();
  await button(page, 'Time of day').click();
  await button(page, 'Sunset').click();
  await page.getByRole('slider').focus();
  await page.keyboard.press('ArrowUp');
  await page.getByText('9 mins before sunset').waitFor();
  await button(page, 'Apply').click();
  await shoot('recipe-trigger');
  await button(page, 'Back').click();
  await page.locator(':focus').filter({ hasText: 'Time of day' }).waitFor();
  await button(page, 'Add Action').click();
  await button(page, 'Scene').click();
  await button(page, 'Movie Night').waitFor();
  await button(page, 'Back').click();
  await button(page, 'MENU').click();
  await button(page, 'Close drawer').waitFor();
  await page.goBack();
  await button(page, 'Close drawer').waitFor({ state: 'hidden' });
  await button(page, 'Back').click();
  await answer(page, 'Stay');
  await button(page, 'Save Recipe').click();
  await button(page, 'Porch light at sunset, 9 mins before sunset').click();

  await page.getByRole('switch', { name: 'Enabled' }).click();
  await expect.poll(() => button(page, 'Add Trigger').count()).toBe(0);
  await button(page, 'Delete Recipe').click();
  await answer(page, 'Yes');
  await button(page, 'Add Recipe').waitFor();
  await expect.poll(() => button(page, 'Porch light at sunset').count()).toBe(0);
});

walk('a scene that a recipe runs is not deleted, and tells when the recipe has lost it', async ({ openApp }) => {
  const { page } = await openApp({ path: 'recipes' });
  const steps = ['Add Recipe', 'Add Trigger', 'Time of day', 'Time', 'Apply', 'Back'];
  for (const name of [...steps, 'Add Action', 'Scene', 'Dinner', 'Activate', 'Back', 'Save Recipe'])
    await button(page, name).click();
  await button(page, 'At 10:25, run Dinner.').waitFor();
  await page.goto(new URL(`/scenes${new URL(page.url()).search}`, page.url()).href);
  await button(page, 'Dinner').click();
  await button(page, 'Delete Scene').click();
  await answer(page, 'Yes');
  await page.getByText('It also belongs to a recipe. Change or delete that first.').waitFor();

  // As watering it needs another place on its hub.
  await answer(page, 'Dismiss');
  await button(page, 'Choose devices').click();
  for (const name of [/^Kitchen Bench/, /^Dining Pendant/, /^Front Lawn/])
    await page.getByRole('checkbox', { name }).click();
  await button(page, 'Done').click();
  await button(page, 'Save Scene').click();
  await page.clock.runFor(20_000);
  await page.getByText('The scene is saved, but not run as it is now by: a recipe.').waitFor();
});

walk('a recipe says that its device is gone, in either interface', async ({ openApp }) => {
  const { page, home } = await openApp({ path: 'settings/a1b2c3d4e_4_21_5_CGDO' });
  await button(page, 'Delete Device').click();
  await answer(page, 'Yes');
  await button(page, 'Delete Device').waitFor({ state: 'hidden' }); // its page goes by itself
  await button(page, 'MENU').click();
  await button(page, 'Recipes').click();
  const broken = page.getByRole('button', { name: /^Garage left open.* Device is gone$/ });
  await broken.waitFor();
  await home.switchTheme('modern');
  await broken.click();
  await button(page, 'Device that is gone').waitFor();
});
