/** What runs several components at once, in the older interface: favourites, watering programs and solar diverters. */
import { acFavourite, program, solarDiverter } from '../../src/protocol';
import { answer, button, failure, openList, walk } from './walk';

const HUB = 'a1b2c3d4e';

walk('what runs is told only once its hub has taken it', async ({ openApp, expect }) => {
  const app = await openApp();
  const { page, home, shoot } = app;
  // Locators are looked up when they are used, so both can be made before either message exists.
  const failed = failure(page);
  const activated = page.getByText('Favorite Activated').first();

  await app.home.switchTheme('modern');
  // The first half runs with each command refused, the second with the same buttons accepted.
  await home.behave('*', { answer: 'ERR' });
  await openList(page, 'Ducted Air', 'Favourite');
  await button(page, 'Run Good Night').click();
  await failed.waitFor();
  // A count does not wait. It is taken after the failure has appeared, when the outcome is known,
  // and not while the command may still be on its way.
  expect(await activated.count()).toBe(0);
  await openList(page, 'Garden', 'Program');
  await button(page, 'Run Lawns').click();
  await failed.waitFor();
  // A refused program must not offer Stop, which would mean that it counts as running.
  expect(await button(page, 'Stop Lawns').count()).toBe(0);
  await button(page, 'Lawns, schedule on').click();
  await failed.waitFor();
  // The refused switch has to leave the schedule as it was, and the accepted press further down
  // starts from this same label.
  await button(page, 'Lawns, schedule on').waitFor();

  await home.behave('*', {});
  await button(page, 'Run Lawns').click();
  await button(page, 'Stop Lawns').waitFor();
  await button(page, 'Lawns, schedule on').click();
  await button(page, 'Lawns, schedule off').waitFor();
  await shoot('old-programs');
  await button(page, 'Stop Lawns').click();
  await button(page, 'Run Lawns').waitFor();
  // The schedule was switched off and the run was stopped, so both fields are false in the hub's
  // own row.
  expect(program.read(await home.row(HUB, '9', '0'))).toMatchObject({ enabled: false, running: false });

  await openList(page, 'Power', 'Use Solar');
  await button(page, 'Run Pool From Sun').click();
  await button(page, 'Stop Pool From Sun').waitFor();
  expect(solarDiverter.read(await home.row(HUB, '11', '0')).ManualOn).toBe(true);
  await openList(page, 'Split Units', 'Favourite');
  // Each favourite has its own Run button; the first will do, as only the message matters here.
  await page.getByRole('list', { name: 'Favourites' }).getByRole('button', { name: /^Run / }).first().click();
  await activated.waitFor();
});

walk('a pencil leads to what it does or when it runs; only what was changed is sent', async ({ openApp, expect }) => {
  const app = await openApp();
  const { page, home, shoot } = app;
  // Leaves out calls to the target X and those whose names do not begin like a change, so reading
  // from a hub does not count as something sent.
  const sent = async () =>
    (await home.calls()).filter(
      ([name = '', target]) => target !== 'X' && /^(set|rename|toggle|manage|activate)/.test(name),
    );
  // Saving is done when its button has gone. The twenty seconds on the page's clock let timers
  // fire that the save may wait for.
  const save = async (name: string) => {
    await button(page, name).click();
    await page.clock.runFor(20_000);
    await button(page, name).waitFor({ state: 'hidden' });
  };
  await app.home.switchTheme('modern');
  await openList(page, 'Ducted Air', 'Favourite');
  // Clears what opening the list has sent, so that the empty result below speaks for the page
  // alone.
  await home.clearCalls();
  await button(page, 'Good Night, what it does').click();
  // Waits for the zones, so that the page is left only after it has filled in its values.
  await page.getByRole('checkbox', { name: 'Living' }).waitFor();
  await page.goBack();
  expect(await sent()).toEqual([]);

  // Living: closed, then open. No zone can be left out.
  await button(page, 'Good Night, what it does').click();
  await button(page, 'Living, next mode after Closed').click();
  const study = page.getByRole('checkbox', { name: 'Study' });
  // Unticks Study. Saving is then refused with its name, and the tick has to return before the
  // favourite can go out.
  await study.click();
  await button(page, 'Save Favourite').click();
  await page.getByText('Please choose for these as well: Study').waitFor();
  await study.click();
  await button(page, 'Study, next mode after Open').click();
  // An empty name is allowed: the first favourite is then saved as Fav 1, which the list shows
  // afterwards.
  await page.getByRole('textbox', { name: 'Name' }).fill('');
  await shoot('old-favourite');
  await save('Save Favourite');
  await button(page, 'Run Fav 1').waitFor();
  // One entry for each zone, in order. Living is the first and went from Closed to Open, now 1;
  // Study is the sixth and went on from Open, now 2. The others go along unchanged.
  const zones = '1:2300|2:2300|3:2150|3:2250|3:2250|2:2300|4:2300|2:2300|2:2300|2:2300|2:2300|2:2300|2:2300|2:2300';
  // Skips the four arguments after the command's name and keeps the texts behind them.
  await expect
    .poll(async () => (await sent()).map(([name, , , , , ...texts]) => [name, ...texts]))
    .toEqual([
      ['renameAirconSchedule', 'Fav 1'],
      ['setAirconScheduleZoneSettings', zones],
    ]);

  // Without air for anybody there is nothing to run. The message goes with its page.
  await home.clearCalls();
  await button(page, 'Favourite 5, what it does').click();
  await button(page, "Theo's Room, next mode after Closed").waitFor();
  await page.getByRole('textbox', { name: 'Name' }).fill('Nobody');
  await button(page, 'Save Favourite').click();
  const refusal = page.getByText('starts the air conditioner');
  await refusal.waitFor();
  await page.goBack();
  // A changed page asks before it is left, and the typed name is a change even though saving was
  // refused.
  await answer(page, 'Leave');
  await refusal.waitFor({ state: 'hidden' });
  expect(await sent()).toEqual([]);

  await openList(page, 'Garden', 'Program');
  await home.clearCalls();
  await button(page, 'Program 4, when it runs').click();
  await page.getByRole('switch', { name: 'Runs by itself' }).click();
  // The Home key takes a slider to its lowest value. The hour becomes 0, which the program's line
  // later shows as 00:00.
  await page.getByRole('slider', { name: 'Hour' }).press('Home');
  await button(page, 'Apply').click();
  await page.getByRole('checkbox', { name: 'Pots' }).click();
  await button(page, 'Pots').click();
  // The End key takes the minutes to their highest value, read back from the hub as 240 below.
  await page.getByRole('slider', { name: 'Minutes' }).press('End');
  await button(page, 'Set').click();
  await save('Save Program');
  await button(page, 'Program 4, schedule on, Start at 00:00, Everyday').waitFor();
  // Programs are counted from 0 in the rows, so Program 4 is row 3. Pots is the station with index
  // 5.
  expect(program.read(await home.row(HUB, '9', '3')).runtimes[5]).toBe(240);
});

walk('from away a favourite is changed as at home', async ({ openApp, expect }) => {
  const app = await openApp();
  const { page, home } = app;
  await app.home.switchTheme('modern');
  // From here the hub answers by way of the cloud only; opening the favourite and saving it both
  // have to work like that.
  await home.behave('*', { reach: 'cloud' });
  await openList(page, 'Ducted Air', 'Favourite');
  await button(page, 'Good Night, what it does').click();
  await button(page, 'Living, next mode after Closed').click();
  await button(page, 'Save Favourite').click();
  await button(page, 'Save Favourite').waitFor({ state: 'hidden' });
  expect(await page.getByText('Not on your network').count()).toBe(0);
  // One press took Living from Closed to Open, which is stored as 1, the same value as in the test
  // at home.
  expect(acFavourite.read(await home.row(HUB, '2', '0')).zoneSettings[0]?.mode).toBe(1);
});
