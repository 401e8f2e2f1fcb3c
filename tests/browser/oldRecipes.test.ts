/** Recipes and the account are the same in both interfaces: what is done in one shows in the other. */
import { speaker } from '../../src/protocol';
import { type App, answer, button, walk } from './walk';

/**
 * The theme comes first, as the menu button is written differently in each: "Menu" in one, "MENU"
 * in the other.
 */
const goTo = async ({ page, home }: App, theme: 'modern' | 'life', name: string) => {
  await home.switchTheme(theme);
  await button(page, theme === 'modern' ? 'Menu' : 'MENU').click();
  await button(page, name).click();
};

walk('a recipe made in one interface is edited, shared and carried out in the other', async ({ openApp, expect }) => {
  const app = await openApp();
  const { page, home, shoot } = app;
  // Ends on the page of the chosen option. What is left to do there differs: the trigger is
  // applied before going back, the action isn't.
  const add = async (what: 'Trigger' | 'Action', device: string, option: string) => {
    await button(page, `Add ${what}`).click();
    await button(page, 'Device').click();
    await button(page, device).click();
    await button(page, option).click();
  };
  await button(page, 'CATEGORY').waitFor();
  await goTo(app, 'modern', 'Recipes');
  await button(page, 'Create New Recipe').click();
  await add('Trigger', 'Study Downlight', 'On/Off');
  await button(page, 'Apply').click();
  await button(page, 'Back').click();
  await add('Action', 'Patio', 'Play');
  await button(page, 'Back').click();
  await button(page, 'Save Recipe').click();
  // A recipe's button is named by its whole sentence, so this wait also checks the device, the
  // event and the action that were saved.
  await button(page, 'When Study Downlight turned on, play music on Patio.').waitFor();
  await shoot('old-recipes');
  await page.goBack();

  await goTo(app, 'life', 'Recipes');
  await button(page, 'When Study Downlight turned on, play music on Patio.').click();
  await button(page, 'Study Downlight').click();
  await button(page, 'On/Off').click();
  // This turns the event "turned on" into the state "is on", which is why saving asks once more.
  await page.getByRole('radio', { name: 'is on', exact: true }).click();
  await button(page, 'Apply').click();
  await button(page, 'Back').click();
  await button(page, 'Save Recipe').click();
  await answer(page, 'Yes'); // without an event it may run again and again
  await button(page, 'When Study Downlight is on, play music on Patio.').waitFor();
  await page.goBack();

  await goTo(app, 'modern', 'Recipes');
  await button(page, 'When Study Downlight is on, play music on Patio.').click();
  await button(page, 'Share Recipe').click();
  await page.getByText('The recipe has been copied.').waitFor();
  // The row is found by its name in place 7; its first three items are the address that patch()
  // takes.
  const [light = []] = (await home.query(['CategoryDevices', '91', 'globaldevices'])).filter(
    (row) => row[7] === 'Study Downlight',
  );
  // Changes the lamp at the hub and not by a press, so the music can only come from the recipe.
  await home.patch(light[0] ?? '', light[1] ?? '', light[2] ?? '', { On: '1' });
  // Gives undefined while no speaker is called Patio, and the poll then goes on asking.
  const plays = async () =>
    (await home.query(['Speakers', '999999999'])).map(speaker.read).find(({ name }) => name === 'Patio')?.playState;
  await expect.poll(plays).toBe('PLAYING');
});
