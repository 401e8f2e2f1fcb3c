/** Cameras, the doorbell, and whom they know. */
import type { Page } from 'playwright-core';

import { answer, button, failure, putAway, walk } from './walk';

const HUB = 'a1b2c3d4e';
/**
 * camera(1) gives a1b2c3d4e_21_1_0_SECCAMS, the form that the addresses below take. The hub's row
 * for the same camera is found by 21 and 1.
 */
const camera = (idx: number) => `${HUB}_21_${idx}_0_SECCAMS`;
const DRIVEWAY = camera(1);
const BACKYARD = camera(2);
const PLAYROOM = camera(3);

/**
 * The label tells the camera's state, so it must match exactly: otherwise "Picture of Backyard"
 * would also find "Picture of Backyard, somebody speaks", and waiting for the plain label wouldn't
 * show that nobody speaks.
 */
const picture = (page: Page, what: string) => page.getByRole('img', { name: `Picture of ${what}`, exact: true }).last();

walk.for([
  ['the app runs', undefined],
  ['the app is closed', 'closed'],
] as const)('a doorbell call, from ring to hang-up, while %s', async ([, state], { openApp, expect }) => {
  const { page, home, shoot } = await openApp();
  // The home page has to be up before it rings, in both cases; the state then tells ring whether
  // the app still runs.
  await button(page, 'Living Lamp').waitFor();
  await home.ring('', state);
  await page.getByRole('button', { name: 'Answer' }).click();
  await picture(page, 'Front Door, somebody speaks').waitFor();
  await shoot(`call-${state ?? 'running'}`);
  // As with each phone call, people may look something up meanwhile.
  await putAway(page, true);
  await putAway(page, false);
  // The gate is opened from the call itself, which must have lasted while the app was put away.
  // The press reaches the hub as toggleLightPower for device 22, the fourth item of the call.
  await button(page, 'Side Gate').click();
  await expect
    .poll(async () => (await home.calls()).some(([name, , , idx]) => name === 'toggleLightPower' && idx === '22'))
    .toBe(true);
  await button(page, 'Hang Up').click();
  await button(page, 'Living Lamp').waitFor();
  // The call is over: the camera is only watched from now on.
  await button(page, 'Front Door').click();
  // The plain label matches only if nobody speaks, so opening the camera after the call hasn't
  // taken up talking again.
  await picture(page, 'Front Door').waitFor();
});

walk('a camera is turned, spoken through and heard; it rests when its page is left', async ({ openApp, expect }) => {
  const { page } = await openApp({ path: `device/${BACKYARD}` });
  await picture(page, 'Backyard').waitFor();
  await button(page, 'Talk').click();
  // Each state is awaited before the next press, because the label gathers them: first the voice,
  // then the siren as well.
  await picture(page, 'Backyard, somebody speaks').waitFor();
  await button(page, 'Siren').click();
  await picture(page, 'Backyard, somebody speaks, the siren sounds').waitFor();
  await button(page, 'Turn up').click();
  await button(page, 'Record').click();
  await button(page, 'Stop recording').click();
  await page.getByText('Record saved successfully').waitFor();
  await button(page, 'Dismiss').click();

  // Another page is laid over the camera and taken away again. That ends the talking, while the
  // siren sounds on.
  await button(page, 'Settings').click();
  await page.goBack();
  // Nobody is listened to by mistake, but what sounds can be silenced.
  await picture(page, 'Backyard, the siren sounds').waitFor();
  await button(page, 'Siren').click();
  await picture(page, 'Backyard').waitFor();
  // The label tells what the camera does, this what the button shows. They must agree, or the next
  // press would do the opposite of what one expects.
  await expect.poll(() => button(page, 'Talk').getAttribute('aria-pressed')).toBe('false');

  await button(page, 'Talk').click();
  await picture(page, 'Backyard, somebody speaks').waitFor();
  // Now the whole app is put away rather than the page left. Talking ends at once, and doesn't
  // start again when the app comes back.
  await putAway(page, true);
  await picture(page, 'Backyard, somebody speaks').waitFor({ state: 'hidden' });
  await putAway(page, false);
  await picture(page, 'Backyard').waitFor();
  await expect.poll(() => button(page, 'Talk').getAttribute('aria-pressed')).toBe('false');
});

walk('a camera that refuses says so, and plays once it can', async ({ openApp, expect }) => {
  const { page, home, shoot } = await openApp({ path: 'category/Security', size: 'small', scheme: 'dark' });
  // The hub refuses before the camera is opened, so that no picture ever comes and the page has to
  // offer another try.
  await home.behave(HUB, { answer: 'ERR' });
  await button(page, 'Driveway').click();
  await page.getByText("The camera can't be reached.").waitFor();
  await shoot('camera-refuses');
  await expect.poll(() => button(page, 'Snapshot').isDisabled()).toBe(true);
  await home.behave(HUB, {});
  await button(page, 'Try Again').click();
  await picture(page, 'Driveway').waitFor();
  // This time it refuses while the picture plays: the failure is told, and the siren's button goes
  // back to what is true.
  await home.behave(HUB, { answer: 'ERR' });
  await button(page, 'Siren').click();
  await failure(page).waitFor();
  await expect.poll(() => button(page, 'Siren').getAttribute('aria-pressed')).toBe('false');

  // What it hasn't answered yet keeps nobody from the siren.
  await home.behave(HUB, { answer: 'silent' });
  // The hub is silent just for this press, so the snapshot still waits for its answer when the
  // siren is pressed.
  await button(page, 'Snapshot').click();
  await home.behave(HUB, {});
  await button(page, 'Siren').click();
  await picture(page, 'Driveway, the siren sounds').waitFor();
});

walk('a camera that is back shows its picture by itself', async ({ openApp }) => {
  const { page, home } = await openApp({ path: 'category/Security' });
  // Here the hub is out of reach, where the test above has it answer with an error.
  await home.behave(HUB, { reach: 'none' });
  await button(page, 'Driveway').click();
  await page.getByText("The camera can't be reached.").waitFor();
  // A disabled garage door shows that the app has noticed the loss. Only then is the hub brought
  // back, and the picture must come without "Try Again" being pressed.
  await page.locator('[aria-label^="Garage Door"]').and(page.locator(':disabled, [aria-disabled=true]')).waitFor();
  await home.behave(HUB, {});
  await picture(page, 'Driveway').waitFor();
});

walk('who looks at recordings over midnight gets on to the new day', async ({ openApp, expect }) => {
  const { page } = await openApp({
    path: `device/${PLAYROOM}/more?extra=CameraExtraRecord`,
    time: '2027-01-12T23:58',
  });
  // It is two minutes to midnight, and no day lies after today.
  await page.getByText('Today').waitFor();
  await expect.poll(() => button(page, 'Next day').isDisabled()).toBe(true);
  // Four minutes lead to 0:02. The page stays on the day it showed, which is now yesterday, and
  // the next day can be reached.
  await page.clock.runFor(4 * 60_000);
  await page.getByText('Yesterday').waitFor();
  await button(page, 'Next day').click();
  await page.getByText('Today').waitFor();
});

walk('the recordings of a day, and of what was noticed', async ({ openApp, expect }) => {
  const { page, home, shoot } = await openApp({ path: `device/${PLAYROOM}` });
  await button(page, 'Records').click();
  await button(page, 'Previous day').click();
  await page.getByText('Yesterday').waitFor();
  await button(page, 'Previous recording').click();
  const time = await page.getByText(/^\d\d:\d\d:\d\d$/).textContent();
  await button(page, 'Play').first().click();
  await picture(page, 'Playroom').waitFor();
  await shoot('records');
  // The page writes 24 hours and the picture 12: 15:04:10 is looked for as 3:04. Hours 0 and 12
  // both leave 0, which becomes 12. The minutes stay text and so keep their leading zero.
  const [hour = '', minute] = (time ?? '').split(':');
  const shown = await picture(page, 'Playroom').textContent();
  expect(shown).toContain(`${Number(hour) % 12 || 12}:${minute}`);

  // A finger that draws the hours along finds what begins near the cursor, or nothing.
  await page.getByLabel('Hours of the day').evaluate((hours) => hours.scrollTo({ left: 0 }));
  // At the very start of the day no recording is near the cursor, so there is nothing to play.
  await page.getByText('Pick A Record').waitFor();
  await expect.poll(() => button(page, 'Play').isDisabled()).toBe(true);
  await home.emit('onCheckCamSDCard', 'None');
  await page.getByText('No SD Card to record video').waitFor();

  await page.goto(new URL('/notifications?home=family', page.url()).href);
  await button(page, 'Detected Kim').click();
  await picture(page, 'Driveway').waitFor();
  // The reload must bring back both the event and its picture, with no second press on it.
  await page.reload();
  await page.getByText('Detected Kim').waitFor();
  await picture(page, 'Driveway').waitFor();
});

walk('a camera keeps what it is told, and a change that it refuses is taken back', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ path: `settings/${DRIVEWAY}` });
  const wdr = page.getByRole('switch', { name: 'WDR' });
  // The attribute is text, so it is compared with 'true' and not with a boolean.
  const isOn = () => wdr.getAttribute('aria-checked');
  await wdr.click();
  await expect.poll(isOn).toBe('true');
  await button(page, 'Orientation').click();
  await page.getByRole('radio', { name: 'Rotate' }).click();
  await page.goBack();
  await button(page, 'Orientation, Rotate').waitFor();
  // The change has to be in the browser's storage before the reload, or the page could come back
  // without it.
  await expect.poll(() => page.evaluate(() => localStorage.getItem('simulatedHome.family'))).toContain('rotation');
  await page.reload();
  await button(page, 'Orientation, Rotate').waitFor();
  await expect.poll(isOn).toBe('true');

  await home.behave(HUB, { answer: 'ERR' });
  // Tries to switch off what is on. After the failure it must read as on again.
  await wdr.click();
  await failure(page).waitFor();
  await expect.poll(isOn).toBe('true');
  await home.behave(HUB, {});

  await button(page, 'Delete Device').click();
  await answer(page, 'Yes');
  await expect.poll(() => home.row(HUB, '21', '1')).toBeFalsy();
});

walk('the button on a camera’s picture is known, however its device is written', async ({ openApp }) => {
  const { page } = await openApp({ path: `settings/${camera(0)}` });
  // The button's label names the chosen device, and the list behind it must have the same one
  // checked.
  await button(page, 'Extra Control Button, Side Gate').click();
  await page.getByRole('radio', { name: 'Side Gate', checked: true }).waitFor();
});

walk('a face is taken, stored and forgotten', async ({ openApp }) => {
  const { page } = await openApp({ path: 'category/SecurityFace' });
  await button(page, 'Add').click();
  // The bar is left out of the name: what is typed as "Th|eo" appears as "Theo".
  await page.getByLabel('Name').fill('Th|eo');
  await button(page, 'Take Picture').click();
  await button(page, 'Theo').click();
  await page.getByRole('img', { name: 'Picture of Theo' }).first().waitFor();
  await button(page, 'Delete').click();
  await answer(page, 'Yes');
  await button(page, 'Theo').waitFor({ state: 'hidden' });
  await button(page, 'Kim').click();
  await button(page, 'Detected Kim').waitFor();
});
