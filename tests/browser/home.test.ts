/*
 * Uses the home screen as people do: it pages through systems, runs scenes, pins devices, swipes,
 * and loses and regains the connection. The walks act on the page by role and label, then check
 * what it shows or what the hubs were sent, which orders picks from the recorded calls. Through
 * home a hub falls silent, refuses or gets out of reach, and an empty behave brings it back. The
 * last walks take a picture of each household in each look.
 */
import type { Page } from 'playwright-core';

import { type App, button, failure, looks, walk } from './walk';

const HOUSE = 'a1b2c3d4e';
const POOL_HOUSE = 'c30fa58b1';

/**
 * The exact name keeps a longer heading that contains it from matching, and the filter passes over
 * headings of pages that are in the document but not shown.
 */
const heading = (page: Page, name: string) =>
  page.getByRole('heading', { name, exact: true }).filter({ visible: true });
const power = (page: Page, name: string) => page.getByRole('switch', { name: `${name} power`, exact: true });

/** Its clock stands still meanwhile: where a finger rests for as long as a busy machine may take, it opens the tile under it. */
async function swipeLeft(page: Page, x: number, y: number) {
  // pauseAt only goes forward, so the moment is taken from the page's own clock, which may differ
  // from the machine's, and lies 10 seconds ahead.
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 10_000));
  await page.mouse.move(x, y);
  await page.mouse.down();
  // Six steps give the page moves to follow instead of one jump. With 120 to the left and 5 down
  // the way is slightly slanted, as a finger's is, but clearly sideways.
  await page.mouse.move(x - 120, y + 5, { steps: 6 });
  await page.mouse.up();
  await page.clock.resume();
}

/**
 * Keeps the calls that make something happen and drops those that read, so a walk can compare the
 * whole list, order included.
 */
const orders = async (home: App['home']) =>
  (await home.calls()).filter(([name = '', uid]) => /^(toggle|activate|manage)/.test(name) && uid !== 'X');

walk('the header pages through the systems and switches them', async ({ openApp, expect }) => {
  const { page, home } = await openApp();
  await heading(page, 'Ducted Air').waitFor();
  await power(page, 'Ducted Air').click();
  await expect.poll(() => power(page, 'Ducted Air').getAttribute('aria-checked')).toBe('false');
  await swipeLeft(page, 200, 70);
  await heading(page, 'Flat Air').waitFor();
  // Dragging a mouse over text would normally select it; the swipe must leave nothing selected.
  expect(await page.evaluate(() => String(getSelection()))).toBe('');
  await button(page, 'Show Pool House Air').click();
  await page.getByText('2 of 3 on').waitFor();
  // One switch for three units: the two that are on get a call each, and the third gets none. The
  // swipe over Flat Air may not leave a call either, as the list below is exact.
  await power(page, 'Pool House Air').click();
  await page.getByText('Off', { exact: true }).waitFor();
  await expect
    .poll(() => orders(home))
    .toEqual([
      ['toggleAirconPower', HOUSE, '0', '0', '2', 'Off'],
      ['toggleVrfUnitPower', POOL_HOUSE, '43', '1', '3125', 'Off'],
      ['toggleVrfUnitPower', POOL_HOUSE, '43', '0', '3125', 'Off'],
    ]);

  await heading(page, 'Pool House Air').click();
  await heading(page, 'AC Unit Control').waitFor();
});

walk('a pinned scene runs', async ({ openApp, expect }) => {
  const { page, home } = await openApp();
  const dinner = button(page, 'Dinner');
  await dinner.click();
  // Both states are awaited in turn, since a button that never became busy would pass the second
  // check at once.
  await expect.poll(() => dinner.getAttribute('aria-busy')).toBe('true');
  await expect.poll(() => dinner.getAttribute('aria-busy')).toBe('false');
  await expect.poll(() => orders(home)).toEqual([['activateDevsFav', HOUSE, '3', '0', '5', '1']]);
  // The call alone doesn't prove that the scene has done anything, so the value it leaves in the
  // hub's row is checked as well.
  await expect.poll(async () => (await home.row(HOUSE, '4', '3'))?.[9]).toBe('30');

  await home.behave('*', { answer: 'ERR' });
  await button(page, 'Lights Out').click();
  await failure(page).waitFor();
});

walk(
  'a mouse moves the row of scenes by its arrows, and never presses what lies beneath them',
  async ({ openApp, expect }) => {
    const { page, home } = await openApp();
    const last = button(page, 'All Off');
    const first = button(page, 'Good Night');
    // Looks at the right edge only, which is enough for the last scene of a row that starts at its
    // left end.
    const isSeen = (scene: typeof last) => scene.evaluate((node) => node.getBoundingClientRect().right <= innerWidth);
    await first.hover();
    expect(await isSeen(last)).toBe(false);
    // The arrow has to stay under the mouse for all five presses, each held for 450 ms. If it went
    // earlier, a click would wait in vain; if a press went through it, a scene would run and show
    // up in orders.
    for (let press = 0; press < 5; press++) await page.getByLabel('Further right').click({ delay: 450 });
    await expect.poll(() => isSeen(last)).toBe(true);
    await page.getByLabel('Further left').click();
    await page.getByRole('heading', { name: 'Scenes' }).hover();
    // The arrows belong to the mouse being over the row, and go once it rests on the heading.
    await expect.poll(() => page.getByLabel('Further left').count()).toBe(0);
    expect(await orders(home)).toEqual([]);

    await first.hover();
    await page.getByLabel('Further right').waitFor();
    await page.mouse.down();
    await expect.poll(() => page.getByLabel('Further right').count()).toBe(0); // it would take the press away
    await page.mouse.up();
    await expect.poll(() => orders(home)).not.toEqual([]);
  },
);

walk('after a power cut nothing old passes for the present, until the hub is back', async ({ openApp }) => {
  const { page, home } = await openApp();
  await home.behave(HOUSE, { answer: 'silent', reach: 'none' });
  await button(page, 'Front Door Lock, no contact').getByText('No contact').waitFor();
  // The switch has to go altogether, because showing its last position would pass off something
  // old as the present.
  await power(page, 'Ducted Air').waitFor({ state: 'hidden' });
  await button(page, 'Ducted Air connection, no contact').click();
  await page.getByText('Offline', { exact: true }).waitFor();
  await home.behave(HOUSE, {});
  await page.getByText('Excellent', { exact: true }).waitFor();
  // The page isn't loaded anew: the lock and the system must get their present state back by
  // themselves.
  await button(page, 'Back').click();
  await button(page, 'Front Door Lock, Privacy Locked').waitFor();
  await page.getByText('Cool · Auto', { exact: true }).waitFor();
});

walk('a home that is out of reach says so once, wherever people are, until it is back', async ({ openApp, expect }) => {
  const { page, home } = await openApp();
  const line = page.getByRole('region', { name: 'Connection' }).filter({ visible: true });
  await button(page, 'Living Lamp').waitFor();
  await home.behave('*', { reach: 'none' });
  await line.getByText("Your home can't be reached. What you see may be old.").waitFor();
  // The line speaks for the whole home, so no single tile may ask for attention as well.
  expect(await page.getByRole('button', { name: 'needs attention' }).count()).toBe(0);
  for (const lamp of ['Living Lamp', 'Kitchen Bench']) await button(page, lamp).click();
  const message = page.getByRole('alert');
  // Two lamps were pressed in vain, but there may be one alert only: the locator is strict and
  // fails on two. It names no lamp, since it speaks for both.
  await expect.poll(() => message.textContent()).toContain("Your home can't be reached, and may not have done it.");
  expect(await message.textContent()).not.toContain('Lamp');
  await button(page, 'Try Again').click();
  await button(page, 'Trying …').waitFor();
  await line.getByText('still', { exact: false }).waitFor();

  await button(page, 'Diagnosis').click();
  await heading(page, 'Diagnosis').waitFor();
  // The diagnosis is where the line leads, so it is hidden there and returns with the page before.
  await line.waitFor({ state: 'hidden' });
  await button(page, 'Back').click();
  await line.waitFor();
  // The other theme has to show the line too, although the connection was lost before the change.
  await home.switchTheme('modern');
  await line.waitFor();
  await button(page, 'Menu').click();
  await button(page, 'Settings').click();
  await page.getByText("Your systems can't be read at the moment.").waitFor();
  await home.behave('*', {});
  await line.waitFor({ state: 'hidden' });
  const heard = () => page.locator('body > [role=status]').textContent();
  await expect.poll(heard).toBe('Your home can be reached again.');
  // The message is removed after a while; 6 seconds of page time must be enough for the status to
  // be empty again.
  await page.clock.runFor(6000);
  expect(await heard()).toBe('');
});

walk('a device is pinned to the home from its panel', async ({ openApp }) => {
  const { page } = await openApp();
  await button(page, 'Pin a device').click();
  await button(page, 'Smart Power').click();
  await button(page, 'Coffee Machine').click();
  await page.getByRole('switch', { name: 'Pin to home' }).click();
  await button(page, 'HOME').click();
  await button(page, 'Coffee Machine').waitFor();
});

walk('what is pinned on a phone shows on the wall, whose home nobody leaves', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ home: 'wall', size: 'wall' });
  await button(page, 'Kitchen Bench').waitFor();
  // A count doesn't wait, and 0 would prove nothing while the tiles are still missing; that is why
  // Kitchen Bench is awaited first.
  expect(await button(page, 'Reading Corner').count()).toBe(0);
  // The first three columns joined by underscores are the form in which the site lists a pinned
  // device. The patch replaces the whole list, so the old ones have to go in again with the lamp
  // at the end.
  const pinned = (await home.query(['PinnedComps', '91'])).map((row) => row.slice(0, 3).join('_'));
  const lamp = (await home.query(['CategoryDevices', '91', 'globaldevices'])).find(
    (row) => row[7] === 'Reading Corner',
  );
  await home.patch('999999999', 'site', '91', {
    pinnedComps: [...pinned, lamp?.slice(0, 3).join('_')].join(),
  });
  // The patch changes what is stored; the event tells the open page of it, as when another device
  // has done the pinning.
  await home.emit('onSiteConfigured', '91');
  await button(page, 'Reading Corner').waitFor();
});

walk('a swipe over the devices opens the first pinned room', async ({ openApp, expect }) => {
  const { page } = await openApp();
  const tile = button(page, 'Garage Door');
  await tile.hover(); // once the start cover lets it be touched
  const { x = 0, y = 0 } = (await tile.boundingBox()) ?? {};
  // Starts 130 from the tile's left edge and moves 120, so it ends 10 inside it and the whole
  // swipe stays on one tile. It must turn the page without opening the garage door's panel.
  await swipeLeft(page, x + 130, y + 40);
  await expect.poll(() => page.title()).toBe('Living – Halvio');
});

const households = ['family', 'installer', 'wall', 'large'];

// Pairs each look with all four households, so one more look adds four walks.
walk.for(looks.flatMap((look) => households.map((home) => ({ home, ...look }))))(
  'the home, $home: $size, $scheme',
  async ({ home, size, scheme }, { openApp }) => {
    const { page, shoot } = await openApp({ home, size, scheme });
    await page.getByRole('switch').first().waitFor();
    await shoot(`home-${home}`);
  },
);
