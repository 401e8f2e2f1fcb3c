/** The categories of the family's home: each list, and a switch of each kind in it. */
import type { Page } from 'playwright-core';

import { holderGroup } from '../../src/protocol';
import { type App, button, comesTrue, looks, walk } from './walk';

const HUB = 'a1b2c3d4e';

/** A category, one of its switches, and the command that a flip of it sends. */
const switches = [
  ['Airconditioning', 'Kitchen', 'setZoneMode Closed'],
  ['Hot Water', 'Water Heater', 'toggleHotWaterHeaterPower 0'],
  ['Lights', 'Reading Corner', 'toggleLightPower 1'],
  ['Irrigation', 'System, Garden', 'toggleReticSysEnabled Off'],
  ['Garage Door', 'Garage Door', 'toggleLightPower 1'],
  ['Smart Power', 'Coffee Machine', 'toggleLightPower 1'],
  ['Blinds & Curtains', 'Living Blinds', 'setRollerBlindPos 0'],
  ['Door Locks', 'Front Door Lock', 'setStatus 1'],
  ['Temp Controller', 'Towel Rail', 'toggleLightPower 1'],
] as const;

/**
 * Keeps the changes sent to this hub and drops the four parts of the address, so that a call reads
 * like the table above: its name, then its values, as in 'setZoneMode Closed'.
 */
const orders = async (home: App['home']) =>
  (await home.calls())
    .filter(([name = '', uid]) => /^(set|toggle)/.test(name) && uid === HUB)
    .map(([name, , , , , ...values]) => [name, ...values].join(' '));

walk.for(switches)('%s: a hub that is silent, refuses, is late', async (list, { openApp, expect }) => {
  const [category, name, order] = list;
  const { page, home } = await openApp({ path: 'categories' });
  await button(page, category).click();
  const lever = page.getByRole('switch', { name, exact: true }).filter({ visible: true });
  const isOn = async () => (await lever.getAttribute('aria-checked')) === 'true';
  // The switches don't all start in the same position, so each later check is made against what
  // was shown first.
  const before = await isOn();

  await home.behave(HUB, { answer: 'silent' });
  await lever.click();
  // The switch flips at once, before any answer. With a silent hub it keeps the new position for a
  // while and must be back by the end of the 75 seconds.
  await expect.poll(isOn).toBe(!before);
  await page.clock.runFor(75_000);
  await expect.poll(isOn).toBe(before);

  await home.behave(HUB, { answer: 'ERR' });
  await lever.click();
  // A refusal is an answer, so the switch has to return within half a second instead of waiting as
  // it does for silence.
  await page.clock.runFor(500);
  await expect.poll(isOn).toBe(before);

  await home.behave(HUB, { answer: 'ok', delay: 4000 });
  // The two failed tries have sent orders too. They are cleared here so that the check at the end
  // counts just this flip.
  await home.clearCalls();
  await lever.click();
  // While the late answer is awaited the switch is both flipped and busy. Once the busy mark goes,
  // it must not have jumped back in between to stay.
  await expect.poll(() => lever.getAttribute('aria-busy')).toBe('true');
  await expect.poll(isOn).toBe(!before);
  await page.clock.runFor(45_000);
  await expect.poll(() => lever.getAttribute('aria-busy')).toBe('false');
  await expect.poll(isOn).toBe(!before);
  // A single order is expected after 45 seconds with an answer 4 seconds late: waiting must not
  // lead to sending it again.
  await expect.poll(() => orders(home)).toEqual([order]);
});

const cells = (page: Page) => page.locator('[data-key]').filter({ visible: true });

walk.for(looks)('every category has its list: $size, $scheme', async ({ size, scheme }, { openApp }) => {
  const { page, shoot } = await openApp({ path: 'categories', size, scheme });
  await shoot('categories');
  const others = ['Security', 'Power Monitor', 'Wall Switch', 'Sensors', 'Halvio Hub'];
  // The titles from the table come first, then the categories without a switch to test. Each round
  // ends with Back, because the next category's button is on the page of categories.
  for (const category of [...switches.map(([title]) => title), ...others]) {
    await button(page, category).click();
    await cells(page).first().waitFor();
    await shoot(`category-${category}`);
    await button(page, 'Back').click();
  }
});

walk('only what is in view is polled, and only in front', async ({ openApp, expect }) => {
  const { page, home } = await openApp({ home: 'large', path: 'devices' });
  await cells(page).first().waitFor();
  // Gathers what is read during three seconds of the page's clock. The record is cleared first,
  // and a set is used because a device may be read more than once in that time.
  const polled = async () => {
    await home.clearCalls();
    await page.clock.runFor(3000);
    const reads = (await home.calls()).filter(([name]) => name === 'GetCompKV');
    return new Set(reads.map(([, uid, sub, idx]) => `${uid}_${sub}_${idx}`));
  };
  const inView = () =>
    page.evaluate(() =>
      [...document.querySelectorAll<HTMLElement>('[data-key]')]
        .filter((cell) => {
          // A cell counts as in view when at least 70 percent of its height lies within the list:
          // of a cell 100 pixels high, 70 must show. Cells outside such a list are left out.
          const list = cell.closest('[data-testid=list]')?.getBoundingClientRect();
          const { top, bottom, height } = cell.getBoundingClientRect();
          return list && Math.min(bottom, list.bottom) - Math.max(top, list.top) >= 0.7 * height;
        })
        .map((cell) => cell.dataset.key ?? ''),
    );
  /** Sensors add their type to their key, and are read in what they are built into. */
  const readAt = (key: string) => {
    // A key of three parts is read as it stands. With a fourth part, the type, the middle part is
    // replaced by the group that holderGroup gives, so several sensors can share one reading; the
    // set in the comparison then merges them.
    const [uid, sub = '', idx, type] = key.split('_');
    return [uid, type ? holderGroup(type) : sub, idx].join('_');
  };
  for (const top of [0, 5000]) {
    await page.getByTestId('list').evaluate((list, top) => list.scrollTo({ top }), top);
    // The browser tells of the scrolling when it next draws.
    await comesTrue(async () =>
      expect([...(await polled())].sort()).toEqual([...new Set((await inView()).map(readAt))].sort()),
    );
  }
  await button(page, 'CATEGORY').click();
  // The second lets readings under way when the page changed come to an end. After it, polled
  // clears the record and must find nothing new.
  await page.clock.runFor(1000);
  expect([...(await polled())]).toEqual([]);
});

walk('a long list can be searched, from its first hit on', async ({ openApp, expect }) => {
  const { page } = await openApp({ home: 'large', path: 'devices' });
  const list = page.getByTestId('list');
  // The list is scrolled far down first, to the 201st cell; otherwise the check for a scroll
  // position of 0 would pass without the search doing anything.
  await cells(page).nth(200).scrollIntoViewIfNeeded();
  await page.getByRole('searchbox').fill('1');
  await expect.poll(() => list.evaluate(({ scrollTop }) => scrollTop)).toBe(0);
  await page.getByRole('searchbox').fill('12 c');
  await expect.poll(() => cells(page).count()).toBe(2);
  await page.getByRole('searchbox').fill('nothing like it');
  await page.getByText('Nothing found.').waitFor();
});

walk(
  'where there is room two lines stand side by side, read row by row, and all of the width scrolls',
  async ({ openApp, expect }) => {
    const { page, turnTo } = await openApp({ home: 'large', path: 'devices', size: 'tablet' });
    const list = page.getByTestId('list');
    // The rectangles are turned into plain objects in the page, since what evaluate returns is
    // serialised on its way to the test.
    const places = () =>
      cells(page).evaluateAll((found) =>
        found.slice(0, 3).map((cell) => cell.getBoundingClientRect().toJSON() as DOMRect),
      );
    await cells(page).nth(3).waitFor();
    const [first, second, third] = await places();
    // The second line shares the first one's top and width and starts right of it. The third
    // starts at the left again, exactly where the first ends, so the order in the document is row
    // by row with no gap between rows.
    expect(second).toMatchObject({ y: first?.y, width: first?.width });
    expect(second?.x).toBeGreaterThan(first?.right ?? 0);
    expect(third).toMatchObject({ x: first?.x, y: first?.bottom });

    await page.mouse.move(1260, 600); // beside the lines
    await page.mouse.wheel(0, 300);
    await expect.poll(() => list.evaluate(({ scrollTop }) => scrollTop)).toBeGreaterThan(0);

    // Whoever turns the device keeps the place, even right after scrolling.
    const lamp = button(page, '12 Desk Lamp');
    // From here the page's timers stand still, so work put off by a timer after scrolling can't
    // have run when the device is turned.
    await page.clock.pauseAt(new Date('2027-01-12T11:20'));
    await lamp.evaluate((cell) => cell.scrollIntoView());
    // An observer reports after the browser has worked out the layout for a frame, so this waits
    // for the scrolled list to be drawn without needing the stopped clock.
    await lamp.evaluate((cell) => new Promise((drawn) => new IntersectionObserver(drawn).observe(cell)));
    await turnTo({ size: 'phone', scheme: 'light' });
    // On the phone the second line starts at the left edge, which shows that the list is down to
    // one column before the lamp's place is measured. The lamp may shift a little, but has to stay
    // between 0 and 400 pixels from the top.
    await expect.poll(async () => (await places())[1]?.x).toBe(0);
    await expect.poll(() => lamp.evaluate((cell) => cell.getBoundingClientRect().top)).toBeLessThan(400);
    await expect.poll(() => lamp.evaluate((cell) => cell.getBoundingClientRect().top)).toBeGreaterThan(0);
  },
);

walk('a favourite and a camera among the devices lead to their own pages', async ({ openApp }) => {
  const { page } = await openApp({ path: 'devices' });
  await button(page, 'Movie Night').click();
  await page.getByRole('heading', { name: 'Scene Setting' }).waitFor();
  // The camera's button is in the list of devices, so the test has to return there from the
  // favourite's page first.
  await page.goBack();
  await button(page, 'Front Door').click();
  await page.getByRole('heading', { name: 'Video Doorbell' }).waitFor();
});
