/*
 * Drives the climate panels and lists in a real browser and checks both what they show and which
 * commands the home receives. A walk opens one page with `openApp`, works it by role and
 * accessible name, and then compares the home's log of calls with the expected commands. That log
 * lives as long as the walk, so a step either clears it first or compares everything sent so far.
 * Through `home.patch` a walk changes the state on the hub's side, and through `home.behave` it
 * makes a hub late, refusing or silent. Where waiting matters, the page's clock is run forward
 * instead of letting real seconds pass.
 */
import type { Page } from 'playwright-core';

import { type App, answer, button, failure, looks, walk, workOf } from './walk';

const HUB = 'a1b2c3d4e';
const FLAT = 'b7c9d0e1f';
const POOL_HOUSE = 'c30fa58b1';
const BEACH_HOUSE = 'd94b6e2a7';

/**
 * The address and the path must name the same device: the path opens the page, and the address is
 * spread into the expected command. For `HUB` these are 'a1b2c3d4e', '0', '0', '2' and
 * `device/a1b2c3d4e_0_0_2_Aircon`.
 */
const system = (uid: string) => ({ address: [uid, '0', '0', '2'], path: `device/${uid}_0_0_2_Aircon` });
const ducted = system(HUB);
const flat = system(FLAT);
const virtualVrf = system(POOL_HOUSE);
const cooler = system(BEACH_HOUSE);
const sunroom = { address: [HUB, '30', '0', '625'], path: `device/${HUB}_30_0_625_SPLITUNIT` };
const gym = { address: [POOL_HOUSE, '43', '1', '3125'], path: `device/${POOL_HOUSE}_43_1_3125_VRFFCU` };

/**
 * The match is exact and a tab's name carries its value, so waiting for 'Setpoint 24°C' also
 * proves that the page shows 24.
 */
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });
const radio = (page: Page, name: string) => page.getByRole('radio', { name, exact: true });
const dial = (page: Page, name = 'Setpoint') => page.getByRole('slider', { name, exact: true });
/**
 * A logged call is its name followed by its arguments. Zone commands such as
 * `setAirconZoneSetpoint` pass this filter too, but `setEcoLock` does not, so a walk that expects
 * that one has to read `home.calls()` itself.
 */
const sent = async (home: App['home']) =>
  (await home.calls()).filter(([name = '']) => /^(toggle|set)(Aircon|SplitUnit|VrfUnit|Ylmr)/.test(name));

/** `sends(press, name, value…)`: what a press sends to the component, and nothing else. */
const sendsTo = ({ page, home }: App, address: readonly string[], expect: typeof import('vitest').expect) => ({
  page,
  // Clears the log, presses, and polls until the log holds exactly this one command, with the
  // device's address before the values. `press` has to be a function: a promise would already be
  // running while the log is cleared, and its command could be lost.
  async sends(press: () => Promise<unknown>, name: string, ...values: string[]) {
    await home.clearCalls();
    await press();
    await expect.poll(() => sent(home)).toEqual([[name, ...address, ...values]]);
  },
  // Picks from a card: the first press opens it, the second takes the option. Inside `sends`, both
  // together may make one command only.
  choose: async (opener: string, option: string) => {
    await button(page, opener).click();
    await button(page, option).click();
  },
});

walk('each control of a ducted unit sends what it shows', async ({ openApp, expect }) => {
  const app = await openApp({ path: ducted.path });
  const { page, sends, choose } = sendsTo(app, ducted.address, expect);
  // An arrow key moves the setpoint by half a degree, here from 23.5 to 24.0, while the buttons
  // move it by a whole one.
  await sends(() => dial(page).press('ArrowUp'), 'setAirconSetpoint', '24.0');
  await tab(page, 'Setpoint 24°C').waitFor();
  // Three quick clicks go from 24 by way of 23 and 22 to 21, and only the last value may be sent.
  // A command for each click would make the list too long.
  await sends(() => button(page, 'Decrease setpoint').click({ clickCount: 3 }), 'setAirconSetpoint', '21.0');

  await tab(page, 'Fan Speed Auto').click();
  await sends(() => button(page, 'Increase fan speed').click({ clickCount: 2 }), 'toggleAirconFanspeed', 'Medium');
  await sends(() => button(page, 'Auto').click(), 'toggleAirconFanspeed', 'Auto');

  await tab(page, 'Mode Cool').click();
  // Compares the whole list in its order, so a mode too many fails as well as one that is missing.
  await expect.poll(() => page.getByRole('radio').allTextContents()).toEqual(['Cool', 'Heat', 'Vent', 'Dry']);
  await sends(() => radio(page, 'Heat').click(), 'toggleAirconMode', 'Heat');
  await tab(page, 'Mode Heat').waitFor();

  await sends(() => choose('Sleep timer', 'After 2 Hours'), 'toggleAirconSleepTimer', '2 h');
  await page.getByText('2 Hours', { exact: true }).waitFor();
  await sends(() => button(page, 'Power').click(), 'toggleAirconPower', 'Off');
  // Asks the hub's own record whether the commands took effect. The slice holds fields 8 to 15,
  // the last of them being the setpoint in hundredths of a degree: '2100' is the 21.0 sent above.
  await expect
    .poll(() => app.home.row(HUB, '0', '0').then((row) => row?.slice(8, 16)))
    .toEqual(['Off', 'Heat', 'Auto', '2 h', 'WendexOff', '8', expect.anything(), '2100']);
});

walk('each control of a split unit sends what it shows', async ({ openApp, expect }) => {
  const { page, sends, choose } = sendsTo(await openApp({ path: sunroom.path }), sunroom.address, expect);
  await sends(() => dial(page).press('ArrowDown'), 'setSplitUnitSetpoint', '22.0');
  await sends(() => button(page, 'Increase setpoint').click(), 'setSplitUnitSetpoint', '23.0');
  await tab(page, 'Fan Speed Quiet').click();
  // The speed of a split unit goes out as two values, a name and a number, where a ducted unit
  // sends the name alone.
  await sends(() => dial(page, 'Fan speed').press('ArrowRight'), 'toggleSplitUnitFanspeed', 'Level 1', '2');
  await tab(page, 'Mode Cool').click();
  await sends(() => radio(page, 'Dry').click(), 'toggleSplitUnitMode', 'Dry');
  // Dry takes the choice of speed away: the tab has to fall back to Auto and be disabled, although
  // Level 1 was set just before.
  await page.getByRole('tab', { name: 'Fan Speed Auto', disabled: true }).waitFor();
  await sends(() => choose('Swing', 'Both'), 'setSplitUnitSwing', '3');
  await sends(() => choose('Sleep timer', 'After 30 Minutes'), 'toggleSplitUnitSleepTimer', '0.5 h');
  await sends(() => button(page, 'Power').click(), 'toggleSplitUnitPower', 'Off');
});

walk('each control of a fan-coil unit sends what it shows', async ({ openApp, expect }) => {
  const { page, sends, choose } = sendsTo(await openApp({ path: gym.path }), gym.address, expect);
  // End jumps to the top of the dial, which is 30 degrees here.
  await sends(() => dial(page).press('End'), 'setVrfUnitSetpoint', '30.0');
  await tab(page, 'Fan Speed High').click();
  await sends(() => button(page, 'Decrease fan speed').click(), 'toggleVrfUnitFanspeed', 'Medium');
  await tab(page, 'Mode Cool').click();
  await sends(() => radio(page, 'Auto').click(), 'toggleVrfUnitMode', 'Auto');
  await sends(() => choose('Swing', 'Horizontal'), 'setVrfUnitSwing', '1');
  await sends(() => choose('Sleep timer', 'After 1 Hour'), 'toggleVrfUnitSleepTimer', '1 h');
  await sends(() => button(page, 'Power').click(), 'toggleVrfUnitPower', 'Off');
});

walk('a virtual VRF system swings with its first unit', async ({ openApp, expect }) => {
  // The page is that of the system, but the swing command must carry the address of its first
  // unit. It differs from `gym` in the third part, '0' instead of '1'.
  const first = [POOL_HOUSE, '43', '0', '3125'];
  const { page, sends, choose } = sendsTo(await openApp({ path: virtualVrf.path }), first, expect);
  await sends(() => choose('Swing', 'No Swing'), 'setVrfUnitSwing', '0');
  await expect.poll(() => button(page, 'Swing').textContent()).toBe('No Swing');
});

walk('an evaporative cooler is set in percent', async ({ openApp, expect }) => {
  const app = await openApp({ path: cooler.path });
  const { page, sends } = sendsTo(app, cooler.address, expect);
  await page.getByText('Standby').waitFor();
  // The cooler is in standby, so pressing a value first asks whether to turn it on. The Yes is
  // what sends the power command.
  await button(page, 'Humidity 48%').click();
  await sends(() => button(page, 'Yes').click(), 'toggleAirconPower', 'On');
  await sends(() => button(page, 'Increase fan speed').click(), 'setYlmrFanspeed', '65');

  await tab(page, 'Mode Cool').click();
  await sends(() => radio(page, 'Exhaust').click(), 'toggleAirconMode', 'Exhaust');
  await tab(page, 'Fan Speed 40%').click();
  // The command's name is spelled this way in the call itself, and the comparison is literal, so
  // correcting the spelling here alone would break the walk.
  await sends(() => dial(page, 'Fan Speed').press('End'), 'setYlmrExhuastSpeed', '100');

  await tab(page, 'Mode Exhaust').click();
  await sends(() => radio(page, 'Auto').click(), 'toggleAirconMode', 'Auto');
  await tab(page, 'Humidity 48%').click();
  // A decrease that sends 50 while the tab says 48% shows that the tab's number is not the value
  // being stepped.
  await sends(() => button(page, 'Decrease humidity').click(), 'setYlmrRh', '50');
});

walk('the setpoint of a system that its zones control reaches them all', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: flat.path });
  await button(page, 'Setpoint 22°C').click();
  await answer(page, 'Yes');
  await dial(page).press('ArrowDown');
  await button(page, 'Set all zones to 21°C').click();
  // Only the last two calls count, because the Yes above may have sent something of its own. There
  // has to be one command for each of the two zones, in the order of their numbers.
  await expect
    .poll(async () => (await sent(home)).slice(-2))
    .toEqual([
      ['setAirconZoneSetpoint', FLAT, '1', '0', '2', '21.0'],
      ['setAirconZoneSetpoint', FLAT, '1', '1', '2', '21.0'],
    ]);
});

walk('what is stepped through in one breath is all sent', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: sunroom.path });
  await button(page, 'Increase setpoint').click();
  await tab(page, 'Fan Speed Quiet').click();
  await button(page, 'Increase fan speed').click();
  // Leaves the page at once, without waiting for either command. A change still held back to
  // gather further presses must be sent on leaving, not dropped, and the setpoint goes before the
  // fan speed.
  await button(page, 'Back').click();
  await expect
    .poll(() => sent(home))
    .toEqual([
      ['setSplitUnitSetpoint', ...sunroom.address, '23.5'],
      ['toggleSplitUnitFanspeed', ...sunroom.address, 'Level 1', '2'],
    ]);
});

walk('the economy lock and a control zone limit the setpoint', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: ducted.path });
  // The page has to show its first state before the patch. Otherwise it might simply load the new
  // values, and the change would not be seen arriving on an open page.
  await tab(page, 'Setpoint 23.5°C').waitFor();
  // The limits are in hundredths, and the upper one lies between two whole degrees: 2450 is shown
  // as 24, and End sends 24.0, not 24.5 and not the 30 at the dial's end.
  await home.patch(HUB, '0', '0', { ecoLock: '1', EcoMin: '2000', EcoMax: '2450' });
  await page.getByText('Economy 20 to 24°C').waitFor();
  await dial(page).press('End');
  await expect.poll(() => sent(home)).toEqual([['setAirconSetpoint', ...ducted.address, '24.0']]);

  // Zone '1' is the Kitchen. Once it decides, the dial stays in sight but is disabled, and the
  // buttons beside it are gone altogether.
  await home.patch(HUB, '0', '0', { ecoLock: '0', controlSensor: 'master', masterZone: '1' });
  await button(page, 'Set by Kitchen').waitFor();
  await expect.poll(() => dial(page).getAttribute('aria-disabled')).toBe('true');
  expect(await button(page, 'Increase setpoint').count()).toBe(0);
});

walk('a unit that is locked, off or out of contact says so', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: ducted.path });
  await tab(page, 'Setpoint 23.5°C').waitFor();
  const set = (fields: Record<string, string>) => home.patch(HUB, '0', '0', fields);
  await set({ locked: 'true' });
  await page.getByText('Locked', { exact: true }).waitFor();
  // Each press has to raise a notice of its own, so the last one is dismissed before the next
  // press. One left standing would satisfy the wait for the following button.
  for (const name of ['Mode Cool', 'Power', 'Sleep timer']) {
    await button(page, name).click();
    await page.getByRole('alert').filter({ hasText: 'The AC system is locked.' }).waitFor();
    await button(page, 'Dismiss').click();
  }

  await set({ locked: 'false', power: 'Off' });
  // This button is the sign that the new state has reached the page. A press before that would
  // still meet the lock.
  await button(page, 'Performance').waitFor();
  await button(page, 'Mode Cool').click();
  await page.getByText('Would you like to turn AC Unit ON?').waitFor();
  await button(page, 'Cancel').click();
  await page.getByText('Off', { exact: true }).first().waitFor();
  // The log was never cleared in this walk, so this covers the three refused presses as well as
  // the cancelled question.
  expect(await sent(home)).toEqual([]);

  await set({ CpuComm: '0' });
  await page.getByRole('alert').filter({ hasText: 'likely unpowered' }).waitFor();
});

walk(
  'a locked system refuses all who try, wherever they are, until its code is entered',
  async ({ openApp, expect }) => {
    const { page, home } = await openApp({ path: ducted.path });
    await tab(page, 'Setpoint 23.5°C').waitFor();
    await home.patch(HUB, '0', '0', { locked: 'true', lockCode: '27' });
    await page.getByText('Locked', { exact: true }).waitFor(); // the hub has told the app
    await button(page, 'HOME').click();
    await home.clearCalls();
    // Takes a promise, so the press has already begun when this function is entered. That does no
    // harm, as the notice stays until it is dismissed here, which also clears the way for the next
    // press.
    const refuses = async (press: Promise<unknown>) => {
      await press;
      await page.getByRole('alert').filter({ hasText: 'Enter the code under "System Lock"' }).waitFor();
      await button(page, 'Dismiss').click();
    };
    await refuses(button(page, 'Living, Zone').click());
    await button(page, 'CATEGORY').click();
    await button(page, 'Airconditioning').click();
    await refuses(page.getByRole('switch', { name: 'Kitchen', exact: true }).click());
    await button(page, 'Kitchen').click();
    await refuses(button(page, 'Airflow 100%').click());
    await refuses(button(page, 'Close').click());

    await button(page, 'HOME').click();
    // The modern theme has cards with controls of their own, and these must refuse just as the
    // pages before them did.
    await home.switchTheme('modern');
    const card = page.getByRole('group', { name: 'Ducted Air', exact: true });
    await refuses(card.getByRole('button', { name: 'Mode, Cool' }).click());
    await card.getByRole('button', { name: 'Favourite' }).click();
    await refuses(button(page, 'Run School Morning').click());
    await card.getByRole('button', { name: 'Zones' }).click();
    await refuses(button(page, 'Kitchen, Climate').click());
    // Looks at this hub's calls alone and takes in 'activate' too, since a scene was among the
    // things tried.
    expect(
      (await home.calls()).filter(([name, uid]) => uid === HUB && /^(set|toggle|activate)/.test(name ?? '')),
    ).toEqual([]);
  },
);

walk('whoever has the code opens a locked system from its settings', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: `settings/${HUB}_0_0_2_Aircon` });
  const lock = page.getByRole('switch', { name: 'Lock Temperatures' });
  await lock.waitFor();
  await home.patch(HUB, '0', '0', { locked: 'true', lockCode: '27' });
  await button(page, 'System Lock, Locked').waitFor();
  await lock.click();
  await page.getByRole('alert').filter({ hasText: 'locked' }).waitFor();
  // The switch must not stay on after a refusal, or it would show a lock that the hub doesn't
  // have.
  await expect.poll(() => lock.getAttribute('aria-checked')).toBe('false');
  await button(page, 'Dismiss').click();

  await button(page, 'System Lock').click();
  await button(page, 'Unlock').click();
  // Keys in the '27' that was patched in above and confirms it. `last()` settles on one element
  // where several answer to the same name.
  for (const key of ['2', '7', 'Unlock']) await button(page, key).last().click();
  await page.getByText('The system is open').waitFor();
  await page.goBack();
  await lock.click();
  // The same switch that was refused before the code now sends its command.
  await expect.poll(() => home.calls()).toContainEqual(['setEcoLock', ...ducted.address, '1']);
});

walk.for([
  ['late', { delay: 4000 }, 'Off'],
  ['refusing', { answer: 'ERR' }, 'On'],
  ['silent', { answer: 'silent' }, 'On'],
] as const)('a %s hub', async ([, behaviour, end], { openApp, expect }) => {
  const { page, home } = await openApp({ path: ducted.path });
  const power = button(page, 'Power');
  await power.waitFor();
  await home.behave(HUB, behaviour);
  await power.click();
  // Ninety seconds on the page's clock cover the late answer, which takes four, and also the time
  // after which the app gives up on a silent hub.
  await page.clock.runFor(90_000);
  await expect.poll(() => power.textContent()).toBe(end);
  // The two outcomes go together: either the press holds and no failure is shown, or the button
  // returns to On and the failure is shown. A silent hub must not leave the page pretending.
  await expect.poll(() => failure(page).isVisible()).toBe(end === 'On');
});

walk('advice from the neighbourhood is carried out, and not repeated', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: ducted.path, time: '2027-01-12T15:00' });
  await button(page, 'Power').waitFor();
  // Sets the case that calls for advice: cooling to 20.0, where the advice then raises the
  // setpoint to 23.0.
  await home.patch(HUB, '0', '0', { power: 'On', mode: 'Cool', setpoint: '2000' }); // the house has lived meanwhile
  await button(page, 'Save Energy').click();
  await page.getByText('of your neighbours are running their aircons').waitFor();
  await answer(page, 'Yes');
  await expect.poll(() => sent(home)).toEqual([['setAirconSetpoint', ...ducted.address, '23.0']]);
  // Once the advice has been followed, its button must go, or it could be taken a second time.
  await button(page, 'Save Energy').waitFor({ state: 'hidden' });
});

walk('a swipe leads to the zones, and back', async ({ openApp }) => {
  const { page } = await openApp({ path: ducted.path });
  const title = (name: string) => page.getByText(name, { exact: true }).filter({ visible: true });
  const swipe = async (from: number, to: number) => {
    await page.mouse.move(from, 160);
    await page.mouse.down();
    // Goes in eight steps with a slight drift downwards, as a finger would. A single jump would
    // give the page no movement to follow.
    await page.mouse.move(to, 164, { steps: 8 });
    await page.mouse.up();
  };
  await title('Ducted Air').waitFor();
  await swipe(300, 100);
  await title('Living').waitFor();
  await button(page, 'AC unit').waitFor(); // its page is as it stays
  await swipe(100, 300);
  await title('Ducted Air').waitFor();
});

walk('the dial follows a finger on a slow device', async ({ openApp, expect }) => {
  const { page } = await openApp({ path: ducted.path });
  const { x = 0, y = 0, width = 0, height = 0 } = (await dial(page).boundingBox()) ?? {};
  // Turns an angle into a point on the ring, counted clockwise from the bottom: 0 is the lowest
  // point, 90 the left, 180 the top. The radius is 0.835 of half the dial's width, so the pointer
  // stays on the ring at whatever size the dial is drawn.
  const at = (angle: number) => {
    const turn = (angle * Math.PI) / 180;
    const radius = (0.835 * width) / 2;
    return [x + width / 2 - radius * Math.sin(turn), y + height / 2 + radius * Math.cos(turn)] as const;
  };
  const devtools = await page.context().newCDPSession(page);
  const worked = await workOf(devtools);
  // The baseline is read after the page has loaded, so that only the work of the drag is counted.
  const before = await worked();
  await page.mouse.move(...at(201)); // 23.5°C of 15 to 30
  await page.mouse.down();
  // From 201 in steps of 2 this makes 60 moves and ends at 319, where the dial shows 29.
  for (let angle = 201; angle <= 320; angle += 2) await page.mouse.move(...at(angle));
  await expect.poll(() => dial(page).getAttribute('aria-valuenow')).toBe('29');
  const SLOWER = 4;
  // The limit is 60 × 34 / 4 = 510 for the whole drag. The pointer is released only after this
  // reading, so what the release sets off isn't counted.
  expect((await worked()) - before).toBeLessThan((60 * 34) / SLOWER); // there is a new picture for each of the 60 moves
  await page.mouse.up();
});

walk.for(looks)('every page: $size, $scheme', async ({ size, scheme }, { openApp }) => {
  const { page, shoot } = await openApp({ path: ducted.path, size, scheme });
  for (const name of ['Setpoint 23.5°C', 'Fan Speed Auto', 'Mode Cool']) {
    await tab(page, name).click();
    // The first word names the picture, which gives `climate-Setpoint`, `climate-Fan` and
    // `climate-Mode`.
    await shoot(`climate-${name.split(' ')[0]}`);
  }
  await button(page, 'Power').click();
  await page.getByText('Off', { exact: true }).first().waitFor();
  await shoot('climate-off');
});

walk('rooms are set from the list on the wall', async ({ openApp, expect }) => {
  const { page, home, shoot } = await openApp({ path: 'category/Airconditioning', size: 'wall' });
  const setpoint = (name: string) => page.getByRole('group', { name: `${name} setpoint`, exact: true });
  await button(page, 'Increase Kitchen setpoint').click({ clickCount: 2 });
  await button(page, 'Decrease Gym setpoint').click();
  await expect.poll(() => setpoint('Kitchen').textContent()).toBe('25.0°C');
  await shoot('climate-list');
  // Which of two hubs hears its command first, nobody promises.
  await expect
    .poll(async () => (await sent(home)).sort())
    .toEqual([
      ['setAirconZoneSetpoint', HUB, '1', '1', '2', '25.0'],
      ['setVrfUnitSetpoint', ...gym.address, '20.0'],
    ]);

  await home.behave(HUB, { answer: 'ERR' });
  await button(page, 'Decrease Living setpoint').click();
  // The new value is shown before the hub has answered, one degree down from 23.5. The refusal
  // then has to bring 23.5 back, not merely raise a warning.
  await expect.poll(() => setpoint('Living').textContent()).toBe('22.5°C');
  await failure(page).waitFor();
  await expect.poll(() => setpoint('Living').textContent()).toBe('23.5°C');
  // An empty behaviour makes the hub answer normally again, which the steps below need.
  await home.behave(HUB, {});

  // What is closed asks first, as its panel does.
  await button(page, "Increase Theo's Room setpoint").click();
  await answer(page, 'Yes');
  // One Yes has to do two things: open the zone to Climate and set the pressed value, 23.5
  // degrees.
  await expect.poll(() => home.row(HUB, '1', '4').then((row) => row?.slice(8, 10))).toEqual(['Climate', '2350']);

  // What only waits for its system is asked nothing else.
  await button(page, 'Increase Flat Bedroom setpoint').click();
  await answer(page, 'Yes');
  await expect.poll(() => home.row(FLAT, '0', '0').then((row) => row?.[8])).toBe('On');

  // Nobody is offered what a zone decides, or what is locked.
  await home.patch(HUB, '0', '0', { controlSensor: 'zones', masterZone: '0' });
  await setpoint('Ducted Air').waitFor({ state: 'hidden' });
  await home.patch(HUB, '0', '0', { locked: 'true' });
  await setpoint('Living').waitFor({ state: 'hidden' });
});

walk('two quick presses of a key in a card count once', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: ducted.path });
  await button(page, 'Sleep timer').click();
  // Keys go to whatever has the focus, without waiting for the button to be ready as a click
  // would. So the second Enter can arrive while the card is already closing.
  await button(page, 'After 1 Hour').focus();
  await page.keyboard.press('Enter');
  await page.keyboard.press('Enter');
  await button(page, 'After 1 Hour').waitFor({ state: 'hidden' });
  // Leaves three seconds for a second command to appear before the log is compared.
  await page.clock.runFor(3000);
  await expect.poll(() => sent(home)).toEqual([['toggleAirconSleepTimer', ...ducted.address, '1 h']]);
});

walk('the air on its page is the air of now', async ({ openApp }) => {
  const { page, home } = await openApp({ path: 'air/a1b2c3d4e_0_0_2_Aircon' });
  // The page is open before the reading changes, so the new number has to arrive while someone is
  // looking at it.
  await button(page, 'CO2').waitFor();
  await home.patch('a1b2c3d4e', '0', '0', { eco2: '1999' });
  await page.clock.runFor(20_000);
  await button(page, 'CO2, 1999 ppm').waitFor();
});
