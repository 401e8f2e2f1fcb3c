/** What people have typed stays theirs: in its own home, beneath a call, and through a reload that they didn't mean. */
import { answer, type App, button, walk } from './walk';

const HOUSE = 'a1b2c3d4e';

const nameField = ({ page }: App) => page.getByRole('textbox', { name: 'Name', exact: true }).filter({ visible: true });
const isChosen = async ({ home }: App, siteid: string) =>
  (await home.calls()).some(([name, site]) => name === 'PinnedComps' && site === siteid);

async function openLocations({ page }: App) {
  await button(page, 'MENU').click();
  await button(page, 'Location').click();
}

walk('a room stays in its home, whichever is chosen meanwhile', async ({ openApp, expect }) => {
  const app = await openApp({ path: 'rooms' });
  const { page, home } = app;
  const rooms = (siteid: string) => home.query(['PinnedRooms', siteid]);
  const [before, others] = [await rooms('91'), await rooms('92')];
  await button(page, 'Living').click();
  await button(page, 'Room settings').click();
  await nameField(app).fill('Lounge');

  await openLocations(app);
  await home.clearCalls();
  await page.getByRole('radio', { name: 'Beach House' }).click();
  await answer(page, 'Stay');
  expect(await isChosen(app, '92')).toBe(false);

  await home.emit('onSwitchToSite', '92');
  await expect.poll(() => home.query(['GetMMKV', 'none'])).toBeDefined();
  await button(page, 'Choose devices').click();
  await page.getByRole('checkbox', { name: /^Porch Light/ }).click();
  await button(page, 'Done').click();
  await button(page, 'Save Room').click();
  await button(page, 'Save Room').waitFor({ state: 'detached' });
  const after = await rooms('91');
  expect(after.map((row) => row[4])).toEqual(before.map((row) => (row[4] === 'Living' ? 'Lounge' : row[4])));
  expect(await rooms('92')).toEqual(others);
});
