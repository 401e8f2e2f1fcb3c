/*
 * Drives lamp pages in a browser and holds what they show against the commands that reached the
 * home. A typical test opens a lamp by its path, empties the home's record of calls, presses
 * controls and polls the record, since commands may arrive after the press. The sender helper
 * bundles these steps for one lamp and puts its address into the expected commands, while sent
 * picks the relevant commands out of the record. Clearing has to come before the press, or earlier
 * commands would be compared too. Other tests change how the hub answers, or follow the lamp from
 * its panel to its tile and list line.
 */
import type { Page } from 'playwright-core';
import type { ExpectStatic } from 'vitest';

import { type App, answer, button, failure, looks, walk } from './walk';

const HUB = 'a1b2c3d4e';
const addressOf = (index: number) => [HUB, '4', String(index), '5'];
/**
 * The four parts of the address and the type are joined by underscores: pathOf(0, 'CL5') gives
 * device/a1b2c3d4e_4_0_5_CL5.
 */
const pathOf = (index: number, type: string) => `device/${[...addressOf(index), type].join('_')}`;

const livingLamp = { index: 0, path: pathOf(0, 'CL5') };
const tvBacklight = { index: 1, path: pathOf(1, 'CL5') };
const diningPendant = { index: 4, path: pathOf(4, 'CACD') };
const fireplace = { index: 25, path: pathOf(25, 'CGFPR') };

/**
 * The name is matched from its start because a tab's label also carries its current value:
 * 'Bright' finds 'Bright 100%', and a longer name checks the value as well.
 */
const tab = (page: Page, name: string) => page.getByRole('tab', { name: new RegExp(`^${name}`) });
const slider = (page: Page, name: string) => page.getByRole('slider', { name, exact: true });

/** Presses a dial's ring at an angle, clockwise from straight below. */
async function pressRing(page: Page, name: string, angle: number) {
  // The box is null while the slider isn't visible; the zeros then put the press at its top left
  // corner.
  const { width, height } = (await slider(page, name).boundingBox()) ?? { width: 0, height: 0 };
  const radius = (0.835 * width) / 2;
  const turn = (angle * Math.PI) / 180;
  // The position counts from the slider's top left corner, with y growing downwards. At 0 degrees
  // the sine is 0 and the cosine 1, which is straight below the centre; 90 degrees lies to the
  // left of it and 270 to the right.
  const position = { x: width / 2 - radius * Math.sin(turn), y: height / 2 + radius * Math.cos(turn) };
  await slider(page, name).click({ position });
}

/**
 * Keeps the calls in their order. setRGBLightMode and playLocalMusic pass the pattern, but
 * playMusicLights doesn't, so the steady stream of music frames has to be looked up in the full
 * record.
 */
const sent = async (home: App['home']) =>
  (await home.calls()).filter(([name = '']) => /^(set|toggle)(RGB)?Light|^setTempControl|^playLocal/.test(name));

/** Whether a press leads to these commands to the lamp, and to no others. */
const sender =
  ({ home }: App, index: number, expect: ExpectStatic) =>
  async (press: () => Promise<unknown>, ...commands: string[][]) => {
    await home.clearCalls();
    await press();
    // Expected commands are written without the address, which goes in after the name: for the
    // lamp with index 0, ['setLightFx', '3'] becomes ['setLightFx', HUB, '4', '0', '5', '3'].
    const full = commands.map(([name = '', ...values]) => [name, ...addressOf(index), ...values]);
    // The whole list is compared, so a missing, additional or reordered command keeps the poll
    // from passing.
    await expect.poll(() => sent(home)).toEqual(full);
  };

walk('each control of a colour lamp sends what it shows', async ({ openApp, expect }) => {
  const app = await openApp({ path: livingLamp.path });
  const { page } = app;
  const sends = sender(app, livingLamp.index, expect);

  await sends(() => button(page, 'Night').click(), ['setLightBrightness', '10']);
  await sends(() => slider(page, 'Brightness').press('End'), ['setLightBrightness', '100']);
  await tab(page, 'Bright 100%').waitFor();

  await tab(page, 'Whites').click();
  await sends(() => slider(page, 'Colour temperature').press('Home'), ['setLightColorTemp', '0']);
  await tab(page, 'Whites Daylight').waitFor();

  await tab(page, 'Colour').click();
  // At 90 degrees the ring is red. The lamp is put into colour mode before it gets the colour,
  // which travels as a decimal string: 0xff0000 is sent as '16711680'.
  await sends(() => pressRing(page, 'Colour', 90), ['setRGBLightMode', '1'], ['setLightColorRGB', String(0xff0000)]);
  await tab(page, 'Colour Red').waitFor();

  // Three presses are checked as one sequence. The lamp is in colour mode already, so the new
  // colour goes out without a mode command; the change to white needs one, and it comes before the
  // temperature.
  await sends(
    async () => {
      await pressRing(page, 'Colour', 270);
      await tab(page, 'Whites').click();
      await slider(page, 'Colour temperature').press('End');
    },
    ['setLightColorRGB', String(0x00ffff)],
    ['setRGBLightMode', '0'],
    ['setLightColorTemp', '100'],
  );
  await tab(page, 'Whites Warm').waitFor();

  await tab(page, 'Effects').click();
  await sends(() => button(page, 'Candle').click(), ['setLightFx', '3']);
  // Pressing the effect that is running ends it, which is sent as effect 0. Speed goes back and
  // forth in the same way, between 3 and 0.
  await sends(() => button(page, 'Candle').click(), ['setLightFx', '0']);
  await sends(() => button(page, 'Speed').click(), ['setLightAcce', '3']);
  await sends(() => button(page, 'Speed').click(), ['setLightAcce', '0']);
  await sends(() => button(page, 'Power').click(), ['toggleLightPower', '0']);
});

walk('a lamp that is off is offered to be switched on', async ({ openApp, expect }) => {
  const { page, home, shoot } = await openApp({ path: diningPendant.path });
  await button(page, 'Power').click();
  await page.getByText('Off', { exact: true }).first().waitFor();
  // The press that switched the lamp off left its own command in the record; it must be gone
  // before the answer to the question is checked.
  await home.clearCalls();

  await button(page, 'Mood').click();
  const question = page.getByRole('dialog').filter({ hasText: 'Would you like to turn the light on?' });
  await question.waitFor();
  await shoot('light-is-off');
  await answer(page, 'Yes');
  const address = addressOf(diningPendant.index);
  // After Yes, the brightness of the mood goes out ahead of the power command, and both are
  // expected in this order.
  await expect
    .poll(() => sent(home))
    .toEqual([
      ['setLightBrightness', ...address, '50'],
      ['toggleLightPower', ...address, '1'],
    ]);
  await tab(page, 'Bright 50%').waitFor();
});

walk('music on the phone drives the lamp until another effect takes over', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: livingLamp.path });
  const address = addressOf(livingLamp.index);
  await tab(page, 'Effects').click();
  await home.clearCalls();
  await button(page, 'Music').click();
  // The find gives undefined until the first such call is recorded, so the poll goes on till then.
  // Just the name and the seven values after it are compared; what follows in the call is left
  // open.
  await expect
    .poll(async () => (await home.calls()).find(([name]) => name === 'playMusicLights')?.slice(0, 8))
    .toEqual(['playMusicLights', HUB, '3', '0', '5', '1', '50', '100']);
  await button(page, 'Candle').click();
  // Effect 7 belongs to the music and is set after the local track starts. Choosing Candle has to
  // pause that track before effect 3 is set.
  await expect
    .poll(() => sent(home))
    .toEqual([
      ['playLocalMusic', 'X', 'EffectStart'],
      ['setLightFx', ...address, '7'],
      ['playLocalMusic', 'X', 'EffectPause'],
      ['setLightFx', ...address, '3'],
    ]);

  await home.behave(HUB, { reach: 'cloud' });
  await home.clearCalls();
  // Each round of the poll presses Music again and then looks for the message, so a press that
  // came too early for it doesn't fail the test.
  await expect
    .poll(async () => {
      await button(page, 'Music').click();
      return page.getByText('RGB Lights music effect need local Wi-Fi to work.').isVisible();
    })
    .toBe(true);
});

walk('the gas fire is a lamp that also heats', async ({ openApp, expect }) => {
  const app = await openApp({ path: fireplace.path });
  const { page } = app;
  const sends = sender(app, fireplace.index, expect);
  await sends(() => button(page, 'Power').click(), ['toggleLightPower', '1']);
  await tab(page, 'Heater').click();
  // The setpoint is sent with one decimal, '22.0', while the tab shows the same value as 22°C.
  await sends(() => button(page, 'Increase setpoint').click(), ['setTempControlSetpoint', '22.0']);
  await tab(page, 'Heater 22°C').waitFor();
  // With this lag the slider stays busy after the next press. The press after that must still
  // count on from the 23 just asked for, and send 24.0.
  await app.home.behave(HUB, { lag: 60_000 });
  await sends(() => button(page, 'Increase setpoint').click(), ['setTempControlSetpoint', '23.0']);
  await slider(page, 'Setpoint').and(page.locator('[aria-busy=true]')).waitFor();
  await sends(() => button(page, 'Increase setpoint').click(), ['setTempControlSetpoint', '24.0']);
  await tab(page, 'Effects').click();
  await sends(() => button(page, 'Cracking').click(), ['setLightFx', '7']);
});

// Each row holds a name for the title, the hub's behaviour and what the power button says in the
// end. The lamp starts switched on, so 'Off' means that the press took effect and 'On' that it was
// taken back.
walk.for([
  ['late', { delay: 4000 }, 'Off'],
  ['refusing', { answer: 'ERR' }, 'On'],
  ['silent', { answer: 'silent' }, 'On'],
] as const)('a %s hub', async ([, behaviour, end], { openApp, expect }) => {
  const { page, home } = await openApp({ path: livingLamp.path });
  const power = button(page, 'Power');
  await power.waitFor();
  await home.behave(HUB, behaviour);
  await power.click();
  // This moves the page's own clock, firing its timers, so the 45 seconds needn't be waited for.
  // An answer that is 4 seconds late falls well within them.
  await page.clock.runFor(45_000);
  await expect.poll(() => power.textContent()).toBe(end);
  const warning = failure(page);
  // The warning is due exactly when the lamp went back to 'On'; a late but successful answer must
  // not leave one.
  await expect.poll(() => warning.isVisible()).toBe(end === 'On');
});

walk('the lamp’s tile and its line in the list follow the panel', async ({ openApp, expect }) => {
  const { page } = await openApp();
  const tile = button(page, 'Living Lamp');
  await expect.poll(() => tile.getAttribute('aria-pressed')).toBe('true');
  // People hold it until something happens.
  await tile.hover();
  await page.mouse.down();
  await button(page, 'Power').waitFor();
  // The button is let go after the panel has come up, so the hold itself has to open it, not the
  // release.
  await page.mouse.up();
  await button(page, 'Power').click();
  await button(page, 'Back').click();
  await expect.poll(() => tile.getAttribute('aria-pressed')).toBe('false');

  await button(page, 'CATEGORY').click();
  await button(page, 'Lights').click();
  // The line holds a switch and a button of the same name. The switch is read for the state, and
  // the button opens the panel.
  const line = page.getByRole('switch', { name: 'Living Lamp' });
  await expect.poll(() => line.getAttribute('aria-checked')).toBe('false');
  await button(page, 'Living Lamp').click();
  await button(page, 'Power').click();
  await button(page, 'Back').click();
  await expect.poll(() => line.getAttribute('aria-checked')).toBe('true');
});

walk.for(looks)('every page: $size, $scheme', async ({ size, scheme }, { openApp }) => {
  const { page, shoot } = await openApp({ path: tvBacklight.path, size, scheme });
  await button(page, 'Power').click();
  for (const name of ['Bright', 'Whites', 'Colour', 'Effects']) {
    await tab(page, name).click();
    await shoot(`light-${name}`);
  }
});

walk('the colour game ends with all tiles in place', async ({ openApp, expect }) => {
  const { page, home, shoot } = await openApp({ path: livingLamp.path });
  await tab(page, 'Effects').click();
  await button(page, 'Fun').click();
  await page.getByRole('button', { name: /^Tile 1 at/ }).waitFor();
  await shoot('game');

  /** Where each tile belongs, by where it lies. */
  const tiles = () =>
    page.getByRole('button', { name: /^Tile/ }).evaluateAll((all) =>
      all.map((tile) => {
        const { x, y, width, height } = tile.getBoundingClientRect();
        // The first number in the label says which tile it is, counted from 1: 'Tile 1' belongs at
        // index 0. The position in the returned list says where it lies now.
        const home = Number(/\d+/.exec(tile.ariaLabel ?? '')) - 1;
        return { home, x: x + width / 2, y: y + height / 2 };
      }),
    );
  // The defaults cover an index with no tile. The move is made in two steps, so the page gets a
  // movement on the way as well as one at the target.
  const draw = async (from = { x: 0, y: 0 }, to = { x: 0, y: 0 }) => {
    await page.mouse.move(from.x, from.y);
    await page.mouse.down();
    await page.mouse.move(to.x, to.y, { steps: 2 });
    await page.mouse.up();
  };
  // The second tile is skipped, so others[6] is the ninth tile. Drawing the first one there must
  // change nothing: it has to stay at index 0, and the loop below relies on that.
  const [corner, , ...others] = await tiles();
  await draw(corner, others[6]);
  expect((await tiles())[0]?.home).toBe(0);
  for (const place of others.keys()) {
    // The tiles are read again in each round, since the last draw has moved some. Round 0 fills
    // index 1, and the last round fills the last index but one; with the first tile fixed, the one
    // that is left can then only be in its own place.
    const now = await tiles();
    const [from, to] = [now.findIndex(({ home }) => home === place + 1), place + 1];
    if (from !== to) await draw(now[from], now[to]);
  }
  await page.getByText(/Well done!|Artistic!|Color Master!/).waitFor();
  await answer(page, 'OK');
  await tab(page, 'Effects').waitFor();
  // Tiles that are drawn aren't tapped: their colours don't show on the light.
  const orders = (await home.calls())
    .filter(([name]) => name?.startsWith('setLight'))
    .map(([name, , , , , fx]) => [name, fx]);
  // The value comes sixth in a call, after the name and the four parts of the address. Opening the
  // game sets effect 5 and its end sets effect 0; a colour sent in between would make the list
  // differ.
  expect(orders).toEqual([
    ['setLightFx', '5'],
    ['setLightFx', '0'],
  ]);
});
