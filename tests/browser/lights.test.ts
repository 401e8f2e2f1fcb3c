import type { Page } from 'playwright-core';

import { type App, button, walk } from './walk';

const HUB = 'a1b2c3d4e';
const addressOf = (index: number) => [HUB, '4', String(index), '5'];
const pathOf = (index: number, type: string) => `device/${[...addressOf(index), type].join('_')}`;

const livingLamp = { index: 0, path: pathOf(0, 'CL5') };
const tvBacklight = { index: 1, path: pathOf(1, 'CL5') };
const diningPendant = { index: 4, path: pathOf(4, 'CACD') };
const fireplace = { index: 25, path: pathOf(25, 'CGFPR') };

const tab = (page: Page, name: string) => page.getByRole('tab', { name: new RegExp(`^${name}`) });
const slider = (page: Page, name: string) => page.getByRole('slider', { name, exact: true });

/** Presses a dial's ring at an angle, clockwise from straight below. */
async function pressRing(page: Page, name: string, angle: number) {
  const { width, height } = (await slider(page, name).boundingBox()) ?? { width: 0, height: 0 };
  const radius = (0.835 * width) / 2;
  const turn = (angle * Math.PI) / 180;
  const position = { x: width / 2 - radius * Math.sin(turn), y: height / 2 + radius * Math.cos(turn) };
  await slider(page, name).click({ position });
}

const sent = async (home: App['home']) =>
  (await home.calls()).filter(([name = '']) => /^(set|toggle)Light|^setTempControl|^play/.test(name));

walk('each control of a colour lamp sends what it shows', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: livingLamp.path });
  const address = addressOf(livingLamp.index);
  const sends = async (press: () => Promise<unknown>, ...commands: string[][]) => {
    await home.clearCalls();
    await press();
    await expect.poll(() => sent(home)).toEqual(commands.map(([name = '', ...values]) => [name, ...address, ...values]));
  };

  await sends(() => button(page, 'Night').click(), ['setLightBrightness', '10']);
  await sends(() => slider(page, 'Brightness').press('End'), ['setLightBrightness', '100']);
  await tab(page, 'Bright 100%').waitFor();

  await tab(page, 'Whites').click();
  await sends(() => slider(page, 'Colour temperature').press('Home'), ['setLightColorTemp', '0']);
  await tab(page, 'Whites Daylight').waitFor();

  await tab(page, 'Colour').click();
  const red = String(0xff0000);
  const cyan = String(0x00ffff);
  await sends(async () => {
    await pressRing(page, 'Colour', 270);
    await pressRing(page, 'Colour', 90);
  }, ['setLightColorRGB', red]);
  await tab(page, 'Colour Red').waitFor();

  await sends(
    async () => {
      await pressRing(page, 'Colour', 270);
      await tab(page, 'Whites').click();
      await slider(page, 'Colour temperature').press('End');
    },
    ['setLightColorRGB', cyan],
    ['setLightColorTemp', '100'],
  );
  await tab(page, 'Whites Warm').waitFor();

  await tab(page, 'Effects').click();
  await sends(() => button(page, 'Candle').click(), ['setLightFx', '3']);
  await sends(() => button(page, 'Candle').click(), ['setLightFx', '0']);
  await sends(() => button(page, 'Speed').click(), ['setLightAcce', '3']);
  await sends(() => button(page, 'Speed').click(), ['setLightAcce', '0']);
  await sends(() => button(page, 'Power').click(), ['toggleLightPower', '0']);
});
