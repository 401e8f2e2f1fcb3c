/** The older interface: one card a system, its buttons and lists, and all other pages in its colours. */
import { acSystem, device, zone } from '../../src/protocol';
import { type App, answer, button, failure, walk } from './walk';

const HUB = 'a1b2c3d4e';

/**
 * Waits for a card before returning, so that what follows does not look at the interface being
 * left. It fits only homes that have a system named Ducted Air; tests with other homes switch the
 * theme themselves and wait for a card of their own.
 */
const switchTo = async ({ page, home }: App) => {
  await home.switchTheme('modern');
  await page.getByRole('group', { name: 'Ducted Air' }).waitFor();
};

/**
 * Every button of every kind of card, in order, and what follows a press: a command goes out, a list opens with this line,
 * a page or a question with this title.
 */
const cards: Readonly<Record<string, Readonly<Record<string, `${'sends' | 'lists' | 'opens' | 'asks'} ${string}`>>>> = {
  'Location Home': { Pinned: 'lists Living Blinds', More: 'lists Water Heater' },
  'Ducted Air': {
    Power: 'sends toggleAirconPower',
    Mode: 'sends toggleAirconMode',
    Zones: 'lists Living',
    Fan: 'sends toggleAirconFanspeed',
    Setpoint: 'opens AC Unit Control',
    'Sleep Timer': 'sends toggleAirconSleepTimer',
    Favourite: 'lists Good Night',
    Wendex: 'sends toggleAirconWendexOnOff',
    'Purifier Off': 'sends toggleAirPureOn',
    Report: 'opens AC System',
    Pair: 'lists Pair Sensors',
  },
  'Split Units': {
    'All On': 'asks All On',
    'All Off': 'asks All Off',
    Splits: 'lists Sunroom',
    Favourite: 'lists Sunroom Cool',
    Pair: 'sends rfpair',
  },
  Home: {
    'All On': 'asks All On',
    'All Off': 'asks All Off',
    Summary: 'lists Living Lamp',
    Favourite: 'lists Movie Night',
    Layout: 'lists Inside',
    'Garage Door': 'sends toggleLightPower',
    Pair: 'sends pair',
  },
  Garden: {
    Watering: 'sends toggleReticSysEnabled',
    Test: 'sends toggleReticSysTest',
    'Water Ratio': 'opens Water Ratio',
    Rain: 'sends toggleReticRainwait',
    Stations: 'lists Front Lawn',
    Program: 'lists Lawns',
    Pair: 'sends pair',
  },
  Power: {
    Channel: 'lists Solar',
    Graph: 'opens Power Monitor',
    Chart: 'opens Power Monitor',
    Load: 'opens Power Monitor',
    'Use Solar': 'lists Pool From Sun',
    'Air Quality': 'lists Indoor Air',
    Pair: 'sends pair',
  },
  Security: {
    Alarm: 'sends setArmMode',
    Camera: 'lists Driveway',
    'Garage Doors': 'lists Carport Door',
    'Side Gate': 'sends toggleLightPower',
    Event: 'lists Today',
    Sensors: 'lists Study Window',
    Faces: 'lists Nora',
    Pair: 'lists Centurion Garage',
  },
  Entertainment: {
    Speakers: 'lists Patio',
    Play: 'asks Speakers about to play',
    Pause: 'sends allSpeakersAction',
    'Vol Up': 'sends allSpeakersAction',
    'Vol Down': 'sends allSpeakersAction',
    Playlist: 'lists Choose Tracks',
    Lights: 'lists Choose Tracks',
    Effects: 'opens Music',
    Connect: 'lists SONOS',
  },
};

// Makes one test for each card and size, 8 cards by 2 sizes, so a failure names the card it
// belongs to.
for (const [name, buttons] of Object.entries(cards)) {
  walk.for(['phone', 'tablet'] as const)(
    `each button of the card "${name}" does something on a %s`,
    async (size, { openApp, expect }) => {
      const app = await openApp({ size });
      const { page, home } = app;
      await switchTo(app);
      const card = page.getByRole('group', { name, exact: true });
      // Takes the buttons of this card by their role attribute. The pencil for the name is left
      // out, as it is not in the table.
      const strip = card.locator('[role=button]:not([aria-label^="Rename"])');
      // A label can carry a state behind a comma: "Garage Door, Closed" counts as "Garage Door".
      // The table therefore holds names without states.
      const labels = () => strip.evaluateAll((all) => all.map((each) => each.ariaLabel?.split(', ')[0]));
      // Compares names and order in one go, so a button that is added, missing or moved fails here
      // before anything is pressed. Keys of an object keep the order they are written in, as none
      // of them is a number.
      await expect.poll(labels).toEqual(Object.keys(buttons));

      // Commands are gathered and looked for at the end, so the presses need not stop for each one
      // to go out.
      const commands: string[] = [];
      for (const [label, result] of Object.entries(buttons)) {
        // Several cards have a button with the same name, such as Pair, so the match is narrowed
        // to this card's strip.
        await button(page, label).and(strip).click();
        // The first word is the kind of result and the rest is its text: "asks Speakers about to
        // play" gives "asks" and "Speakers about to play".
        const [what, ...words] = result.split(' ');
        const text = words.join(' ');
        if (what === 'sends') commands.push(text);
        else if (what === 'lists') await card.getByRole('list').getByText(text, { exact: true }).first().waitFor();
        else {
          // Only a visible heading counts; the title of a page that is in the document but hidden
          // would otherwise match too.
          const title = page.getByRole('heading', { name: text, exact: true, level: 1 }).filter({ visible: true });
          await title.waitFor();
          // Closes the question without Yes, the answer that elsewhere in these tests sends All
          // Off.
          if (what === 'asks') await page.getByRole('button', { name: /^(Cancel|OK)$/ }).click();
          else await page.goBack();
          // The title has to go before the next press. Graph, Chart and Load all open Power
          // Monitor, so a heading left over from one would pass for the next.
          await title.waitFor({ state: 'hidden' });
        }
      }
      // Only the presence of each command is checked, not how often or in what order it was sent.
      for (const command of commands)
        await expect.poll(async () => (await home.calls()).map(([sent]) => sent)).toContain(command);
    },
  );
}

walk('cards: buttons act, one list is open, names change; a refusal is told', async ({ openApp, expect }) => {
  const app = await openApp();
  const { page, home, shoot } = app;
  await switchTo(app);
  const aircon = page.getByRole('group', { name: 'Ducted Air' });
  // Reads the hub's row afresh at each call, so polling it sees what the hub has and not what the
  // screen claims.
  const unit = async () => acSystem.read(await home.row(HUB, '0'));

  // The name matches as part of the label, which holds the mode as its state. One press takes Cool
  // to Heat.
  await aircon.getByRole('button', { name: 'Cool' }).click();
  await expect.poll(async () => (await unit()).mode).toBe('Heat');
  await aircon.getByRole('button', { name: 'Zones' }).click();
  await button(page, 'Kitchen, Climate').click();
  await expect.poll(async () => zone.read(await home.row(HUB, '1', '1')).Mode).toBe('Open');
  await shoot('old-home');
  await aircon.getByRole('button', { name: 'Favourite' }).click();
  await button(page, 'Run Good Night').click();
  await expect.poll(async () => (await home.calls()).some(([name]) => name === 'activateAirconFav')).toBe(true);
  // Opening the stations on another card has to close the list under Ducted Air, which the count
  // for Kitchen below checks.
  await page.getByRole('group', { name: 'Garden', exact: true }).getByRole('button', { name: 'Stations' }).click();
  await button(page, 'Rose Bed').waitFor();
  // Taken after a station is on screen, since a count does not wait for the other list to go.
  expect(await button(page, 'Kitchen').count()).toBe(0);

  await button(page, 'Rename Garden').click();
  await page.getByRole('textbox', { name: 'Device Name' }).fill('Yard');
  // The refusals begin only after the new name is typed, so the one thing refused is the rename.
  // The card must then be called Garden again.
  await home.behave('*', { answer: 'ERR' });
  await page.keyboard.press('Enter');
  await failure(page).waitFor();
  await button(page, 'Rename Garden').waitFor();
});

walk('All Off is sent once more when nothing has gone off, and then people are told', async ({ openApp, expect }) => {
  const app = await openApp();
  const { page, home } = app;
  await switchTo(app);
  const isLit = async () => device.read(await home.row(HUB, '4')).On;
  // Takes the names of the commands that are to get lost, one entry for each loss. The lamp is lit
  // first, so that a success can be told from a lamp that was off already. The twenty seconds
  // afterwards leave room for the second attempt and its outcome.
  const allOff = async (...loses: readonly string[]) => {
    await home.patch(HUB, '4', '0', { On: '1' });
    await home.behave(HUB, { loses });
    await page.getByRole('group', { name: 'Home', exact: true }).getByRole('button', { name: 'All Off' }).click();
    await answer(page, 'Yes');
    await page.clock.runFor(20_000);
  };
  // Both attempts get lost, so the lamp stays lit and the failure is told.
  await allOff('executeAllOnOff', 'executeAllOnOff');
  await failure(page).waitFor();
  expect(await isLit()).toBe(true);
  // Only the first attempt gets lost. The second one puts the lamp off, and no message may be left
  // to dismiss.
  await allOff('executeAllOnOff');
  await expect.poll(isLit).toBe(false);
  expect(await button(page, 'Dismiss').count()).toBe(0);
});

walk('scenes that are pinned to the home run from there', async ({ openApp, expect }) => {
  const app = await openApp();
  const { page, home } = app;
  await switchTo(app);
  await page.getByRole('group', { name: 'Location Home' }).getByRole('button', { name: 'Pinned' }).click();
  await button(page, 'Run Dinner').click();
  // Counts the runs at the hub, where one press has to arrive as one command.
  const runs = async () => (await home.calls()).filter(([name]) => name === 'activateDevsFav');
  await expect.poll(runs).toHaveLength(1);
});

walk('the demo home has what it shows, and no system that belongs to somebody', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ home: 'installer' });
  await button(page, 'Setup Wizard').waitFor();
  await home.switchTheme('modern');
  await page.getByRole('group', { name: 'Flat Air' }).waitFor();
  // Each press opens what holds the next button, so the order of the names matters.
  for (const name of ['Menu', 'Account', 'Installer', 'Demo Mode']) await button(page, name).click();
  // Looks for the name in any column of any row, so the order of the columns does not matter.
  await expect.poll(() => home.query(['Sites'])).toContainEqual(expect.arrayContaining(['Demo home']));
  const card = page.getByRole('group', { name: 'Location Demo home' });
  await card.getByRole('button', { name: 'More' }).click();
  await button(page, 'Open Demo Air').waitFor();
  await button(page, 'Open Showroom').waitFor();
  // The card of the location has to be the only one: the demo systems are lines in its lists, and
  // the cards of real systems such as Flat Air are gone.
  expect(await page.getByRole('group').filter({ visible: true }).count()).toBe(1);
  await button(page, 'Demo Air, settings').click();
  await page.getByRole('textbox', { name: 'Name' }).waitFor();
  await page.goBack();
  // After the reload the demo home has to be there still, with its card and its pinned system.
  await page.reload();
  await card.getByRole('button', { name: 'Pinned' }).click();
  await button(page, 'Open Demo Air').waitFor();
});

walk('an app that begins in the older interface knows at once where lines lead', async ({ openApp }) => {
  const app = await openApp();
  await switchTo(app);
  // The theme outlasts the reload, so the app now starts here without having shown the new
  // interface first. Whatever the lines need to know must be ready all the same.
  await app.page.reload();
  await app.page.getByRole('group', { name: 'Garden', exact: true }).getByRole('button', { name: 'Stations' }).click();
  await button(app.page, 'Rose Bed, details').waitFor();
});

walk('of several changes that wait, each shows at its own button', async ({ openApp, expect }) => {
  const app = await openApp();
  const { page, home } = app;
  await switchTo(app);
  // Holds the answers back for a minute, long enough for all three changes to be waiting together.
  await home.behave(HUB, { lag: 60_000 });
  const aircon = page.getByRole('group', { name: 'Ducted Air' });
  for (const name of ['Mode', 'Fan', 'Sleep Timer']) await button(page, name).and(aircon.getByRole('button')).click();
  // Reads the labels of the buttons marked as busy, in the order of the card. The comparison is
  // with exactly three entries, so one mark for the whole card, or on the wrong button, would
  // fail. The labels are matched in part because they carry a state too.
  const waiting = () => aircon.locator('[aria-busy=true]').evaluateAll((all) => all.map((each) => each.ariaLabel));
  await expect
    .poll(waiting)
    .toEqual([expect.stringMatching('Mode'), expect.stringMatching('Fan'), expect.stringMatching('Sleep Timer')]);
});

walk('the only door stands on its button; a doorbell leads to its camera', async ({ openApp, expect }) => {
  const app = await openApp();
  const { page, home } = app;
  await switchTo(app);
  const security = page.getByRole('group', { name: 'Security' });
  // The name has to be exact, as "Home" is also part of "Location Home", the card of the location.
  const door = (state: string) =>
    page.getByRole('group', { name: 'Home', exact: true }).getByLabel(`Garage Door, ${state}`);

  await home.behave('*', { answer: 'ERR' });
  await door('Closed').click();
  await failure(page).waitFor();
  // The refused press has to leave the door shown as Closed, which is also where the next press
  // begins.
  await door('Closed').waitFor();
  await home.behave('*', {});
  await door('Closed').click();
  await door('Opening').waitFor();
  // Two calls, because the hub's record holds the refused press as well as the accepted one.
  await expect.poll(async () => (await home.calls()).filter(([name]) => name === 'toggleLightPower')).toHaveLength(2);
  // The door takes time to move: it shows Opening after the press, and Open once these thirty
  // seconds have passed.
  await home.advance(30_000);
  await door('Open').waitFor();
  await security.getByLabel('Side Gate, Locked').click();
  await security.getByLabel('Side Gate, Unlocked').waitFor();

  await home.ring();
  await button(page, 'Answer').click();
  await button(page, 'Hang Up').waitFor();
});

walk('the air, and what its levels mean', async ({ openApp }) => {
  const app = await openApp();
  const { page, shoot } = app;
  await switchTo(app);
  await button(page, 'Air Quality').click();
  // The label gives the measured value together with its level, here 612 ppm and Good.
  await button(page, 'CO2, 612 ppm, Good').click();
  await page.getByText('CO2 level is acceptable').waitFor();
  // Another level can be chosen to read what it means, although the air itself is still Good.
  await page.getByRole('radio', { name: 'Poor' }).click();
  await page.getByText('CO2 level  is excessive').waitFor();
  await shoot('old-air');
});

walk('a change that waits goes out once, whichever interface is shown then', async ({ openApp, expect }) => {
  const app = await openApp();
  const { page, home } = app;
  await switchTo(app);
  // The mode goes from Cool to Heat, and the theme is switched twice straight after, while the
  // command may still be waiting.
  await button(page, 'Mode').first().click();
  await home.switchTheme('life');
  await switchTo(app);
  await button(page, 'Mode, Heat').first().waitFor();
  const sent = async () => (await home.calls()).filter(([name]) => name === 'toggleAirconMode').length;
  await expect.poll(sent).toBe(1);
  // A copy kept by either interface would have gone out by now, so the count is taken once more
  // and must still be 1.
  await home.advance(10_000);
  await button(page, 'Mode, Heat').first().waitFor();
  await expect.poll(sent).toBe(1);
});

walk(
  'nobody is signed in and no hub answers: both are told, and a hub that turns up has its card',
  async ({ openApp }) => {
    const { page, home } = await openApp({ home: 'new' });
    await button(page, 'Log in').waitFor();
    // The hubs fall silent before the theme changes, so the older interface starts without any of
    // them.
    await home.behave('*', { reach: 'none' });
    await home.switchTheme('modern');
    await page.getByText('Sign in to see your home.').waitFor();
    // The button gives way to the loading text and comes back when the search has found nothing.
    await button(page, 'Search Again').click();
    await page.getByText('Loading devices...').waitFor();
    await button(page, 'Search Again').waitFor();
    // The hub answers again, and its card has to appear without another press on Search Again.
    await home.behave('*', {});
    await page.getByRole('group', { name: 'Aircon' }).waitFor();
  },
);

walk('a home whose last system is hidden says so, also after a reload', async ({ openApp }) => {
  const { page, home } = await openApp({ home: 'new' });
  await button(page, 'Log in').waitFor();
  await home.switchTheme('modern');
  await page.getByRole('group', { name: 'Aircon' }).waitFor();
  await button(page, 'Menu').click();
  await button(page, 'Settings').click();
  // Hides both systems of this home one after the other. The label of a hidden line may hold the
  // name once or twice, and either form is accepted.
  for (const system of ['Aircon', 'Devices']) {
    await button(page, system).click();
    await button(page, 'Hide').click();
    await button(page, `${system}, hidden`)
      .or(button(page, `${system}, ${system}, hidden`))
      .waitFor();
  }
  await button(page, 'Back').click();
  await page.getByText('All systems are hidden.').waitFor();
  // What was hidden has to be remembered, so the message is expected again after a fresh start.
  await page.reload();
  await page.getByText('All systems are hidden.').waitFor();
  // Settings is pressed without the menu this time, so a home with nothing to show still offers
  // the way to bring a system back.
  await button(page, 'Settings').click();
  await button(page, 'Devices').click();
  await button(page, 'Unhide').click();
  await button(page, 'Back').click();
  await page.getByRole('group', { name: 'Devices', exact: true }).waitFor();
});

walk('a location whose systems are all hidden says so, though others show theirs', async ({ openApp }) => {
  const app = await openApp();
  const { page, home } = app;
  await switchTo(app);
  // The first two columns of a row are its hub and group. Every system listed is hidden except
  // those of one hub, so another location still has something to show.
  for (const [uid = '', group = ''] of await home.query(['Settings'])) {
    if (uid !== 'd94b6e2a7') await home.patch(uid, group, '0', { visible: '0' }); // the beach house
  }
  await home.patch('999999999', '18', '0', { visible: '0' });
  await page.getByText('All systems are hidden.').waitFor();
});

walk(
  'beside a tablet’s home the chosen page; the menu leads on, and back to the new interface',
  async ({ openApp, expect }) => {
    const app = await openApp({ size: 'tablet' });
    const { page, shoot } = app;
    await switchTo(app);
    // Waits for a tab to be the selected one, which tells which page stands beside the home.
    const marked = (name: string) => page.getByRole('tab', { name, selected: true }).waitFor();
    await page.getByText('Perth').waitFor();
    await marked('WEATHER');
    await page.getByRole('group', { name: 'Ducted Air' }).getByRole('button', { name: 'Zones' }).click();
    await button(page, 'Living, Setpoint 23.5°C').click();
    await page.getByRole('heading', { name: 'Zone' }).waitFor();
    // A zone's page belongs to no tab, so none may be marked while it is open. Going back has to
    // mark WEATHER again.
    await expect.poll(() => page.getByRole('tab', { selected: true }).count()).toBe(0);
    await shoot('old-home');
    await page.goBack();
    await marked('WEATHER');
    await page.getByRole('tab', { name: 'RECIPES' }).click();
    await button(page, 'Porch light at sunset').waitFor();
    // The home has to stay in view beside the recipes.
    await page.getByText('Ducted Air', { exact: true }).first().waitFor();
    await marked('RECIPES');
    await page.setViewportSize({ width: 800, height: 1280 }); // turned upright
    // Gives the right edge of the last tab, rounded because a layout can end on part of a pixel.
    // Without a box it gives 0, so the poll goes on until the tab is laid out.
    const end = async () => {
      const { x = 0, width = 0 } = (await page.getByRole('tab').last().boundingBox()) ?? {};
      return Math.round(x + width);
    };
    // The window is now 800 wide, so the tabs have to end exactly at its edge, neither cut off nor
    // short of it.
    await expect.poll(end).toBe(800);
    await button(page, 'Menu').click();
    await page.getByRole('group', { name: 'Ducted Air' }).waitFor({ state: 'hidden' }); // for keys and screen readers
    // Leaves the older interface by its own menu; the CATEGORY button shows that the new one has
    // taken over.
    await button(page, 'Switch to New UI').click();
    await button(page, 'CATEGORY').waitFor();
  },
);
