/** Devices under the cards of the older interface, the pages on which they are arranged, and lists of hundreds of them. */
import { device, deviceSystem } from '../../src/protocol';
import { type App, answer, button, failure, openList, walk, workOf } from './walk';

const HUB = 'a1b2c3d4e';

/**
 * The theme is switched before the list is opened, since the card that holds the list is part of
 * that theme.
 */
async function openCard({ page, home }: App, card: string, name: string) {
  await home.switchTheme('modern');
  await openList(page, card, name);
}

walk('a line shows and switches its device, and leads to its effects and settings', async ({ openApp, expect }) => {
  const app = await openApp();
  const { page, home, shoot } = app;
  await openCard(app, 'Home', 'Summary');
  const lamp = page.getByRole('switch', { name: 'Living Lamp' });
  await home.behave('*', { answer: 'ERR' });
  await lamp.click();
  await failure(page).waitFor();
  // The lamp starts switched on. The refused tap may show it off for a while, so this polls until
  // the switch is on again.
  await expect.poll(() => lamp.getAttribute('aria-checked')).toBe('true');
  await home.behave('*', {});
  await lamp.click();
  // The same tap, now accepted, has to reach the hub's own row and not just the screen.
  await expect.poll(async () => device.read(await home.row(HUB, '4', '0')).On).toBe(false);

  await button(page, 'Garden Lights, unplugged').click();
  await page.getByText('Device might be unpowered or lost communication').waitFor();
  await answer(page, 'OK');
  await shoot('old-devices');
  await button(page, "Nora's Moon, Alarm").click();
  await page.getByRole('button', { name: 'Alarm', pressed: true }).waitFor();
  await page.goBack();
  await button(page, 'Hallway Lights, settings').click();
  await page.getByText('S1/O1').waitFor();
  await shoot('old-light-settings');
});

walk('what joins a hub on another phone comes into the open list, and doors onto their button', async ({ openApp }) => {
  const app = await openApp();
  const { page, home } = app;
  // Empties the place before the list is opened, so that the lamp patched in below is new to a
  // list already on screen.
  await home.patch(HUB, '4', '25', { Type: '' });
  await openCard(app, 'Home', 'Summary');
  await home.patch(HUB, '4', '25', { Type: 'CL5', name: 'Attic Lamp' });
  // Timers follow the page's clock, which the test moves on by ten seconds so that the page can
  // notice the change.
  await page.clock.runFor(10_000);
  await page.getByRole('switch', { name: 'Attic Lamp' }).waitFor();

  await home.patch(HUB, '4', '16', { Type: 'CACRGD', name: 'Shed Door', Reed: 'Open' });
  await page.clock.runFor(10_000);
  const card = page.getByRole('group', { name: 'Home', exact: true });
  // With a second door the button is named in the plural and opens a list; a home with one door
  // has that door itself on the button.
  await card.getByRole('button', { name: 'Garage Doors, Open' }).click();
  await button(page, 'Open Shed Door, Open').waitFor();
});

walk('a layout page is renamed in its line, and shows how its devices are', async ({ openApp, expect }) => {
  const app = await openApp();
  const { page, home, shoot } = app;
  await openCard(app, 'Home', 'Layout');
  const rename = async (name: string, typed: string) => {
    await button(page, `Rename ${name}`).click();
    await page.getByRole('textbox', { name: 'Page Name' }).fill(typed);
    await page.keyboard.press('Enter');
  };
  // The bar typed into the name comes back as a space. The pages on both sides are compared too,
  // so a name that split in two and pushed Page 3 along would fail.
  await rename('Outside', 'Porch|Garden');
  await expect
    .poll(async () => deviceSystem.read(await home.row(HUB, '3', '0')).pageNames.slice(0, 3))
    .toEqual(['Inside', 'Porch Garden', 'Page 3']);
  await home.behave('*', { answer: 'ERR' });
  await rename('Porch Garden', 'Yard');
  await failure(page).waitFor();
  // The refused name Yard must not stay: the line is looked for under the name the hub still has.
  await button(page, 'Porch Garden, devices').click();
  await button(page, 'Porch Light, On').waitFor();
  await shoot('old-layout');
  await button(page, 'Porch Light').click();
  await page.getByRole('heading', { name: 'Light' }).waitFor();
});

walk('a fling through a long list leaves a device time that is four times slower', async ({ openApp, expect }) => {
  const app = await openApp({ home: 'large' });
  const { page } = app;
  await openCard(app, 'Wing 1', 'Summary');
  const lines = page.getByRole('listitem');
  // All 150 lines are in the document at once, so the saving has to come from not rendering those
  // out of sight.
  await expect.poll(() => lines.count()).toBe(150);
  // What is out of sight costs nothing.
  expect(await lines.last().evaluate((line) => line.checkVisibility({ contentVisibilityAuto: true }))).toBe(false);

  const devtools = await page.context().newCDPSession(page);
  const worked = await workOf(devtools);
  // The figure is read before and after, so that opening the page is not charged to the fling.
  const before = await worked();
  // 7000 pixels at 5000 a second take 1.4 seconds. The negative distance scrolls towards the end
  // of the list.
  const fling = { x: 195, y: 500, yDistance: -7000, speed: 5000, gestureSourceType: 'mouse' } as const;
  await devtools.send('Input.synthesizeScrollGesture', fling);
  const SLOWER = 4;
  // The fling lasts 1400 milliseconds. A device four times slower would need four times the work
  // measured here, so the limit is 1400 / 4 = 350.
  expect((await worked()) - before).toBeLessThan(1400 / SLOWER);
  await lines.last().waitFor();
});
