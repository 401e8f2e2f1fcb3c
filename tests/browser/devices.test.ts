/** Everything that opens, locks or heats. */
import type { Page } from 'playwright-core';

import { type App, answer, button, failure, looks, readAgain, walk } from './walk';

const HUB = 'a1b2c3d4e';

/**
 * Hidden copies of a text may be on the page as well, so only a visible one counts, and the first
 * of them if there are several.
 */
const says = (page: Page, text: string) => page.getByText(text, { exact: true }).filter({ visible: true }).first();
/**
 * Matches by the beginning of the name, so 'Mode' finds the tab whatever value follows it. The
 * text goes into a regular expression, where characters such as brackets would have a special
 * meaning.
 */
const tab = (page: Page, name: string) => page.getByRole('tab', { name: new RegExp(`^${name}`) });

/** What was sent to devices, without the address. */
const orders = async (home: App['home']) =>
  (await home.calls())
    .filter(([name = '', uid]) => /^(set|toggle)/.test(name) && uid === HUB)
    .map(([name, , , , , ...values]) => [name, ...values].join(' '));

/** A panel: what it says at rest, while it does what a button asks for, and then. */
const panels = [
  ['lamp', '4_6_5_CL5', 'Power', 'toggleLightPower 1', 'Off', 'On', 'On'],
  ['plug', '4_14_5_CGPO', 'Power', 'toggleLightPower 1', 'Off', 'On', 'On'],
  ['gas fire', '4_25_5_CGFPR', 'Power', 'toggleLightPower 1', 'Off', 'On', 'On'],
  ['heater control', '4_23_5_CGPOTC H', 'Power', 'toggleLightPower 1', 'Off', 'On', 'On'],
  ['hot water', '39_0_0_HOTWATERHEATER', 'Power', 'toggleHotWaterHeaterPower 0', 'On', 'Off', 'Off'],
  ['AC unit', '0_0_2_Aircon', 'Power', 'toggleAirconPower Off', 'On', 'Off', 'Off'],
  ['split unit', '30_0_625_SPLITUNIT', 'Power', 'toggleSplitUnitPower Off', 'On', 'Off', 'Off'],
  ['zone', '1_4_2_ZONE', 'Climate', 'setZoneMode Climate', 'Closed', 'Climate', 'Climate'],
  ['blind', '4_20_5_CACRB', 'Open', 'setRollerBlindDrv up', '35% open', 'Opening', 'Open'],
  ['relay door', '4_21_5_CGDO', 'Open', 'toggleLightPower 1', 'Closed', 'Opening', 'Open'],
  ['vendor door', '31_0_0_SECGDS', 'Open', 'setStatus 1', 'Closed', 'Opening', 'Open'],
  ['door strike', '4_22_5_CACRDS', 'Unlock', 'toggleLightPower 1', 'Locked', 'Unlocking', 'Locked'],
  ['door lock', '36_0_0_SECLOK', 'Unlock', 'setStatus 1', 'Privacy Locked', 'Unlocking', 'Unlocked'],
] as const;

/** How the hub behaves when the button is pressed, and three seconds later. */
const situations = [
  ['answers at once', {}, {}],
  ['is four seconds late', { delay: 4000 }, { delay: 4000 }],
  ['refuses', { answer: 'ERR', delay: 4000 }, { answer: 'ERR', delay: 4000 }],
  ['is silent', { answer: 'silent' }, { answer: 'silent' }],
  ['is silent, and then back', { answer: 'silent' }, {}],
] as const;

/** Whether the order is carried out. One that is silent loses it, unless the app makes sure before that it's awake. */
const isDone = (panel: string, [name, , later]: (typeof situations)[number]) =>
  !('answer' in later) && (!name.includes('silent') || panel === 'zone');

// Each panel goes through ten rounds on one page: five situations, once with the visitor staying
// and once leaving right after the press. A round has to end as the next one begins, with the
// panel at rest and no warning left.
walk.for(panels)('%s: whatever its hub does, whoever stays or leaves', async (panel, { openApp, expect }) => {
  const [name, path, press, order, rest, meanwhile, end] = panel;
  const { page, home } = await openApp({ path: `device/${HUB}_${path}` });
  const warning = failure(page);
  await says(page, rest).waitFor();

  for (const situation of situations) {
    for (const leaves of [false, true]) {
      const [hub, now, later] = situation;
      const done = isDone(name, situation);
      await home.behave(HUB, now);
      await home.clearCalls();
      await button(page, press).click();
      // With a hub that answers at once, the state in between may be over before it can be seen,
      // so it isn't looked for.
      if (hub !== 'answers at once') await says(page, meanwhile).waitFor();
      if (leaves) await button(page, 'CATEGORY').click();
      await page.clock.runFor(3000);
      // The second behaviour starts three seconds after the press. In the last situation the hub
      // is back by then, which helps the zone but not an order that was already lost.
      await home.behave(HUB, later);
      // An order that fails is given more time, since the app has to wait before it may call a hub
      // silent.
      await page.clock.runFor(done ? 45_000 : 80_000);

      // The round's name is put into each comparison, so that a failed one tells which of the ten
      // rounds it was.
      const what = `${hub}, ${leaves ? 'left' : 'stayed'}`;
      expect([what, await warning.isVisible()]).toEqual([what, !done]);
      // The warning must go before the next round, which would otherwise take it for its own.
      if (await warning.isVisible()) await button(page, 'Dismiss').click();
      if (leaves) await page.goBack();
      await page.clock.runFor(3000);
      // A failed order has to lead back to the state at rest: a blind that was refused says '35%
      // open' again, not 'Open'. The door strike says 'Locked' either way, because it locks itself
      // again after opening.
      await says(page, done ? end : rest).waitFor();
      // Exactly one order may have gone out, even where the hub was late or silent: sending a
      // second could move a door twice.
      expect([what, ...(await orders(home))]).toEqual([what, order]);

      // Puts the home back as it was, and the wait below makes sure that the panel has noticed
      // before the next press.
      await home.reset('family');
      await page.clock.runFor(5000);
      await says(page, rest).waitFor();
    }
  }
});

/** Where each stands when it was stopped three seconds after it had set off, or hadn't been. */
walk.for([
  ['blind', '4_20_5_CACRB', 'setRollerBlindDrv up', 'setRollerBlindDrv stop', /^\d\d% open$/],
  ['relay door', '4_21_5_CGDO', 'toggleLightPower 1', 'toggleLightPower 0', /^Open$/],
  ['vendor door', '31_0_0_SECGDS', 'setStatus 1', 'setStatus 2', /^Stopped$/],
] as const)('%s: stopped on its way, or not', async (panel, { openApp, expect }) => {
  const [, path, opens, stops, stopped] = panel;
  const { page, home } = await openApp({ path: `device/${HUB}_${path}` });
  const warning = failure(page);
  await says(page, 'Opening').waitFor({ state: 'hidden' });
  await page.clock.runFor(5000); // a relay door gets no pulse before its hub has had time to tell how it stands

  // Leaves out the hub that comes back, as the behaviour is set only once in each round here.
  for (const situation of situations.slice(0, 4)) {
    const [hub, behaviour] = situation;
    const done = isDone('', situation);
    await home.clearCalls();
    await button(page, 'Open').click();
    await page.clock.runFor(3000);
    // The behaviour changes after Open has been sent, so the door or blind really sets off and
    // only the Stop meets the trouble.
    await home.behave(HUB, behaviour);
    await button(page, 'Stop').click();
    if (hub !== 'answers at once') {
      await page.clock.runFor(1000);
      // As long as the Stop is unanswered the panel must go on saying that it opens, and not claim
      // a halt that nobody has confirmed.
      await says(page, 'Opening').waitFor();
    }
    await page.clock.runFor(done ? 10_000 : 50_000);
    // The blind has to stand at a percentage of two digits, so neither shut nor at 100, which
    // shows that it was halted on the way.
    if (done) await page.getByText(stopped).filter({ visible: true }).first().waitFor();
    expect([hub, await warning.isVisible()]).toEqual([hub, !done]);
    if (!done) await button(page, 'Dismiss').click();
    expect([hub, ...(await orders(home))]).toEqual([hub, opens, stops]);

    // The behaviour isn't set back by hand, so the next round's Open counts on this reset.
    await home.reset('family');
    await page.clock.runFor(15_000);
  }
});

walk('a finger drives the blind', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: `device/${HUB}_4_19_5_CACRB` });
  const window = page.getByRole('button', { name: /^Blind Open/ });
  const { x, y, width, height } = (await window.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
  await page.mouse.move(x + width / 2, y + height * 0.2);
  await page.mouse.down();
  // Draws from a fifth of the window's height down to four fifths, which has to send the blind
  // down.
  await page.mouse.move(x + width / 2, y + height * 0.8, { steps: 5 });
  await page.mouse.up();
  await says(page, 'Closing').waitFor();
  // The name changes with the state, so the locator used for the drag no longer finds the blind. A
  // press while it moves stops it.
  await page.getByRole('button', { name: /^Blind Closing/ }).click();
  await expect.poll(() => orders(home)).toEqual(['setRollerBlindDrv down', 'setRollerBlindDrv stop']);
});

walk('a garage door stops at a press, and has a light and a camera', async ({ openApp, expect }) => {
  const { page, home, shoot } = await openApp({ path: `device/${HUB}_31_0_0_SECGDS` });
  await button(page, 'Open').click();
  await says(page, 'Opening').waitFor();
  await button(page, 'Stop').click();
  await says(page, 'Stopped').waitFor();
  await button(page, 'Close').click();
  await button(page, 'Light').click();
  await button(page, 'Camera').click();
  await page.getByRole('img', { name: 'Picture of Garage door' }).waitFor();
  await shoot('garage-camera');
  // The numbers are open 1, stop 2 and close 0, in the order pressed. The camera adds nothing to
  // the list, as looking at it gives no order.
  await expect.poll(() => orders(home)).toEqual(['setStatus 1', 'setStatus 2', 'setStatus 0', 'setLamp 1']);
});

walk('holiday mode of a garage door is as its maker’s cloud says', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: `device/${HUB}_31_0_0_SECGDS` });
  const holiday = (isOn: boolean) => page.getByRole('button', { name: 'Holiday', pressed: isOn });
  await holiday(false).click();
  await page.getByText('The opener is locked').waitFor();
  // The button may be shown as pressed while the change is still under way. Waiting until it is no
  // longer busy makes sure that the next press meets a settled state.
  await holiday(true).and(page.locator(':not([aria-busy=true])')).waitFor();
  // It is not the hub that refuses here but another address, the one that the radio's walk uses
  // too.
  await home.behave('999999999', { answer: 'reject' });
  await holiday(true).click();
  await failure(page).waitFor();
  // After the failure the button must still be pressed: holiday mode stays on until the other side
  // has agreed to end it.
  expect(await holiday(false).count()).toBe(0);
});

walk('a temperature controller takes the last of a run of taps', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: `device/${HUB}_4_23_5_CGPOTC H` });
  for (let tap = 0; tap < 3; tap++) await button(page, 'Increase setpoint').click();
  await button(page, 'Power').click();
  // The three taps make one command with the last value, and it goes out ahead of the power
  // command although Power was pressed straight after.
  await expect.poll(() => orders(home)).toEqual(['setTempControlSetpoint 25.5', 'toggleLightPower 1']);
});

walk('watching a bath never starts one', async ({ openApp, expect }) => {
  const { page, home, shoot } = await openApp({ path: `device/${HUB}_39_0_0_HOTWATERHEATER` });
  await tab(page, 'Mode').click();
  await button(page, 'Bathroom').click();
  await tab(page, 'Volume 150L').click();
  await button(page, 'Decrease volume').click();
  await tab(page, 'Volume 140L').waitFor();
  await expect.poll(() => orders(home)).toContain('setHotWaterHeaterBathVolume 140');
  await button(page, 'Bath Fill').click();
  await button(page, 'Bath Filling').waitFor();
  await home.advance(5 * 60_000);
  // Five minutes give between 60 and 69 litres. At that pace the 140 litres are in after ten to
  // twelve minutes, so the ten minutes added below go past the end of the filling.
  await page.getByRole('img', { name: /Filled Volume 6\dL/ }).waitFor();
  await shoot('bath-filling');

  await home.advance(10 * 60_000);
  await button(page, 'Bath Fill').waitFor();
  // Has the record read once more after the bath is full. Neither this nor the watching before may
  // send another fill command, so the one from the press has to remain the only one.
  await readAgain(home, `${HUB}_39_0`, 'HotWaterSys');
  await expect
    .poll(async () => (await orders(home)).filter((order) => order.includes('BathFill')))
    .toEqual(['toggleHotWaterHeaterBathFill 1']);

  await button(page, 'Power').click();
  await says(page, 'Off').waitFor();
  // While the heater is off, the volume is a plain button that asks to turn it on. It becomes a
  // tab again after the Yes.
  await button(page, 'Volume 140L').click();
  await page.getByText('Would you like to turn it ON?').waitFor();
  await button(page, 'Yes').click();
  await tab(page, 'Volume 140L').waitFor();
});

walk.for([...panels, ['tablet', '37_0_0_Tablet', '', '', 'Hallway Tablet'] as const])(
  '%s: its panel on every screen',
  async ([name, path, , , rest], { openApp }) => {
    const { page, shoot, turnTo } = await openApp({ path: `device/${HUB}_${path}` });
    // One open page is turned through the looks instead of being opened afresh, so a panel must
    // also survive a change of size and scheme.
    for (const look of looks) {
      await turnTo(look);
      await says(page, rest).waitFor();
      await shoot(`panel-${name}`);
    }
  },
);

walk('a gate that stands ajar opens for the next visitor, wherever it is pressed', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: `device/${HUB}_4_22_5_CACRDS` });
  // The part in the middle is optional: 'Side Gate, Open' matches, and so does a name with
  // something more between the two, but not one that ends in 'Unlocked'.
  const ajar = page.getByRole('button', { name: /^Side Gate, (.*, )?Open$/ }).filter({ visible: true });
  const stands = () => home.patch(HUB, '4', '22', { Reed: 'Open' });
  // Expects one order from the press, lets the pulse run out, and then sets the gate ajar and
  // clears the log, so that the next place starts from the same state with a count of nought.
  const opens = async (press: Promise<unknown>) => {
    await press;
    await expect.poll(async () => (await orders(home)).length).toBe(1);
    await home.advance(10_000); // its pulse is over
    await stands();
    await home.clearCalls();
  };
  await stands();
  await says(page, 'Open').waitFor();
  await button(page, 'Unlock').click();
  await says(page, 'Unlocked').waitFor();
  // Nothing has cleared the log since the walk began, so the press on 'Unlock' above is part of
  // this count of one.
  await opens(button(page, 'Unlocked').click());

  await button(page, 'CATEGORY').click();
  await button(page, 'Door Locks').click();
  await ajar.waitFor();
  await opens(page.getByRole('switch', { name: 'Side Gate' }).click());
  await button(page, 'ROOM').click();
  await button(page, 'Garden').click();
  await ajar.waitFor();
  await opens(ajar.click());
  await button(page, 'HOME').click();
  await home.switchTheme('modern');
  await opens(page.getByRole('group', { name: 'Security' }).getByLabel('Side Gate, Open').click());
});

walk('the garden tells what each station does, in its list, on its tile and on its page', async ({ openApp }) => {
  const { page, home, shoot } = await openApp();
  const tile = (state: string) => page.getByRole('button', { name: new RegExp(`^Front Lawn, .*${state}`) });
  const station = (State: string) => home.patch(HUB, '8', '0', { State });
  for (const [State, state] of [
    ['0', 'Auto'],
    ['2', 'Watering'],
    ['1', 'Soak'],
  ] as const) {
    // Each state differs from the one before it, so the tile can't pass by still showing the last.
    await station(State);
    await tile(state).waitFor();
  }
  await station('0');
  // The hold is set on the watering system, record 7, and not on the station, record 8. The tile
  // therefore has to combine the two.
  await home.patch(HUB, '7', '0', { RainWait: 'Wait 2 Days' });
  await tile('On Hold').waitFor();

  await button(page, 'CATEGORY').click();
  await button(page, 'Irrigation').click();
  await button(page, 'Front Lawn, On Hold').waitFor();
  // The hold is still in force, but a station that is running must say 'Watering' all the same.
  // Once it stops, the rain is named again.
  await station('2');
  await button(page, 'Front Lawn, Watering').waitFor();
  await shoot('garden-list');
  await button(page, 'Front Lawn').click();
  await says(page, 'Watering').waitFor();
  await station('0');
  await says(page, 'after rain').waitFor();
});

walk.for([HUB, 'd94b6e2a7'])('hub %s: no program is stopped unasked', async (uid, { openApp, expect }) => {
  const { page, home } = await openApp({ path: `device/${uid}_8_1_25_STATION` });
  // Counts the command for whichever hub it was sent to, so a station started at the wrong one
  // would show as well.
  const asked = async () => (await home.calls()).filter(([name]) => name === 'setReticStationMode').length;
  await home.patch(uid, '8', '1', { running: '-1', State: '2' });
  await says(page, 'Watering').waitFor();
  await button(page, 'Run by hand').click();
  await page.getByText('A Program Is Running').waitFor();
  // The question alone must send nothing. The count may rise to one only after the Yes.
  expect(await asked()).toBe(0);
  await answer(page, 'Yes');
  await expect.poll(asked).toBe(1);
});

walk('while its hub is late, too, no program that has just begun is stopped unasked', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: 'scenes' });
  await home.behave(HUB, { delay: 3000 });
  const count = async (command: string) => (await home.calls()).filter(([name]) => name === command).length;
  const asked = () => count('setReticStationMode');
  await button(page, 'Run Lawns').click();
  // Waits until the program's command has left the app. Its answer is three seconds away, so the
  // app has to know of the running program from its own order, not from the hub.
  await expect.poll(() => count('toggleReticProgram')).toBe(1);
  await button(page, 'CATEGORY').click();
  await button(page, 'Irrigation').click();
  await page.getByRole('switch', { name: 'Rose Bed' }).click();
  await page.getByText('A Program Is Running').waitFor();
  expect(await asked()).toBe(0);
  await answer(page, 'Yes');
  await expect.poll(asked).toBe(1);
});

walk("a garden's page tells which station waters", async ({ openApp }) => {
  const { page, home } = await openApp({ path: `device/${HUB}_7_0_25_Irrigation` });
  await says(page, 'Waiting').waitFor();
  // The page belongs to the system, record 7, while the change is made to a station, record 8. The
  // page must follow both to give the station's name.
  await home.patch(HUB, '8', '3', { State: '2' });
  await says(page, 'Veggie Patch').waitFor();
});

walk('the radio on the wall shows what it was asked for, and that it has refused', async ({ openApp }) => {
  const { page, home } = await openApp({ home: 'wall', size: 'wall', path: 'device/900000021_37_0_0_PELLARFM' });
  await button(page, 'Play').click();
  await button(page, 'Next').click();
  await home.behave('999999999', { answer: 'ERR' });
  // Each button has to report its own refusal, so the first warning is dismissed before the second
  // press.
  for (const name of ['Keep', 'Stop']) {
    await button(page, name).click();
    await failure(page).waitFor();
    await button(page, 'Dismiss').click();
  }
  // The news comes from the home's side without any press, and the page has to offer Play again.
  await home.emit('onPellarFMUpdated', '');
  await button(page, 'Play').waitFor();
});
