/** What the house has used and measured: from the list to the figures, through time, with keys, and without the cloud. */
import { type App, button, walk } from './walk';

const MONITOR = 'charts/a1b2c3d4e_10_0_125_Monitor';

/**
 * Starts from the list of categories, so the app must be opened there. The first match is taken,
 * as a name may stand on the page more than once.
 */
async function openChart({ page }: App, category: string, name: string) {
  await button(page, category).click();
  await button(page, name).first().click();
  await button(page, 'Charts').click();
}
/** Puts real fingers on the page, moves them and takes them away. */
async function fingersOn(page: App['page']) {
  // Every message lists all fingers that are down, and a finger's id is its place in the list. So
  // they must keep their order from one message to the next; an empty list means that all are
  // lifted.
  const session = await page.context().newCDPSession(page);
  return (type: 'touchStart' | 'touchMove' | 'touchEnd', ...places: (readonly [x: number, y: number])[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints: places.map(([x, y], id) => ({ id, x, y })) });
}
/**
 * The chart is a slider to assistive technology, and its value text holds the figures at the
 * chosen time.
 */
const figures = (app: App) => app.page.getByRole('slider').filter({ visible: true }).getAttribute('aria-valuetext');

walk('what costs most, by month and in dollars', async ({ openApp, expect }) => {
  const app = await openApp({ path: 'categories' });
  const { page, shoot } = app;
  await openChart(app, 'Power Monitor', 'System');
  await page.getByRole('radio', { name: 'Month' }).click();
  await page.getByRole('radio', { name: 'Cost' }).click();
  const channels = page.getByRole('checkbox');
  // Reading all texts doesn't wait, so the first channel is awaited here.
  await channels.first().waitFor();
  // Takes what follows the dollar sign as a number: "Oven $12.40" gives 12.4. Lines with a plus
  // sign don't take part in the order.
  const costs = (await channels.allInnerTexts())
    .filter((text) => !text.includes('+'))
    .map((text) => Number(text.split('$')[1]));
  // An empty list would count as sorted, so there must be several costs.
  expect(costs.length).toBeGreaterThan(2);
  // The copy matters: sort works in place, and a list compared with itself is always equal.
  expect(costs).toEqual([...costs].sort((a, b) => b - a));

  await channels.first().click();
  await page.getByRole('slider').focus();
  // Nothing has been chosen yet, so the first key leads to the first day.
  await page.keyboard.press('ArrowRight');
  await expect.poll(() => figures(app)).toMatch(/^Day 1: .*\$\d/);
  await shoot('chart-power');
  await button(page, 'The month before').click();
  await expect.poll(() => page.getByText('Loading...').count()).toBe(0);
  await expect.poll(() => button(page, 'The month after').isEnabled()).toBe(true);
});

walk('a sensor beside the weather; a cloud that is away can be asked again', async ({ openApp, expect }) => {
  const app = await openApp({ path: 'categories', size: 'tablet', scheme: 'dark' });
  const { page, home, shoot } = app;
  // The figures come from the account's cloud. It refuses before the chart is opened, and works
  // again before the second try.
  await home.behave('999999999', { answer: 'reject' });
  await openChart(app, 'Sensors', 'Temperature');
  await page.getByText("The figures can't be had at the moment.").waitFor();
  await home.behave('999999999', {});
  await button(page, 'Try Again').click();
  await button(page, 'Explore').click();
  await page.getByRole('slider').focus();
  await page.keyboard.press('ArrowRight');
  await expect.poll(() => figures(app)).toMatch(/^0:00: inside [\d.]+ °C, outside [\d.]+ °C/);
  await shoot('chart-sensor');
});

walk('two fingers, the wheel and keys draw a day apart, and leave the page as it is', async ({ openApp, expect }) => {
  const { page, shoot } = await openApp({ path: MONITOR });
  await page.getByRole('radio', { name: '2 Mins' }).click();
  const chart = page.getByRole('slider').filter({ visible: true });
  await page.getByText('00:00').waitFor();
  /** Minutes between two times below the chart. */
  const step = async () => {
    // Takes only texts that are a time and nothing else, and turns each into minutes: 03:00 is
    // 180. The distance between the first two tells how far the chart is drawn apart: 180 for the
    // whole day, less when closer.
    const times = (await page.locator('svg text').allTextContents()).filter((text) => /^\d\d:\d\d$/.test(text));
    const [first = 0, second = 0] = times.map((time) => Number(time.slice(0, 2)) * 60 + Number(time.slice(3)));
    return second - first;
  };
  await expect.poll(step).toBe(180);

  const { x, y, width } = (await chart.boundingBox()) ?? { x: 0, y: 0, width: 0 };
  const touch = await fingersOn(page);
  // A point so many pixels from the chart's middle, to the left if negative, and 90 below its
  // upper edge.
  const at = (apart: number) => [x + width / 2 + apart, y + 90] as const;
  await touch('touchStart', at(-20));
  // The second finger lands while the first is still down, so both are listed.
  await touch('touchStart', at(-20), at(20));
  // The fingers go from 40 pixels apart to 240, six times as far, which brings the times from
  // three hours to one.
  for (const apart of [40, 80, 120]) await touch('touchMove', at(-apart), at(apart));
  await touch('touchEnd');
  await expect.poll(step).toBe(60);
  // The browser's own zoom is still 1: the gesture went to the chart and not to the page.
  expect(await page.evaluate(() => visualViewport?.scale)).toBe(1);
  await shoot('chart-apart');

  await page.mouse.move(x + width / 2, y + 90);
  // Turning the wheel this way over the chart shows more time, from one hour between the labels to
  // two.
  await page.mouse.wheel(0, 200);
  await expect.poll(step).toBe(120);
  await chart.focus();
  // A text is gone through letter by letter, so this presses the plus key three times.
  for (const key of '+++') await page.keyboard.press(key);
  await expect.poll(step).toBe(30);
  for (let i = 0; i < 4; i++) await button(page, 'Show more time').click();
  await expect.poll(step).toBe(180);
});

walk('a page scrolls where a chart lies; another day keeps the chosen hour', async ({ openApp, expect }) => {
  const app = await openApp({ path: MONITOR });
  const { page } = app;
  await page.getByText('The house has used').waitFor();
  const chart = page.getByRole('slider').filter({ visible: true });
  const place = async () => (await chart.boundingBox()) ?? { x: 0, y: 0 };
  const top = async () => (await place()).y;
  const { x, y } = await place();
  // From the dates above the chart down, and back up when the chart has come to lie below the mouse.
  await page.mouse.move(x + 150, y - 20);
  // The mouse stays 20 pixels above where the chart began. After this the chart's edge lies 130
  // pixels above the mouse, so the second turn begins over the chart and must still scroll the
  // page.
  await page.mouse.wheel(0, 150);
  await expect.poll(top).toBe(y - 150);
  await page.mouse.wheel(0, -150);
  await expect.poll(top).toBe(y);

  // A tap close to the left edge chooses the first hour, which is to be kept when the day changes.
  await page.touchscreen.tap(x + 5, y + 150);
  await expect.poll(() => figures(app)).toMatch(/^0:00/);
  const touch = await fingersOn(page);
  await touch('touchStart', [x + 150, y + 150]);
  for (const up of [20, 40, 60, 80, 100]) {
    await page.waitForTimeout(16); // a browser loses fingers that are quicker than its pictures
    await touch('touchMove', [x + 150, y + 150 - up]);
  }
  await touch('touchEnd');
  // The finger moved by 100 pixels, but a browser spends the first few on telling a drag from a
  // tap, so half of that is enough.
  await expect.poll(top).toBeLessThan(y - 50);
  await button(page, 'The day before').click();
  await page.getByText('Jan 11,2027').waitFor();
  await expect.poll(() => figures(app)).toMatch(/^0:00: \d/);
});

walk("today's figures go on while one looks at them, also over midnight", async ({ openApp, expect }) => {
  const { page } = await openApp({ path: MONITOR, time: '2027-05-03T23:30' });
  // Fractions will do: 0.1 is six seconds.
  const pass = (minutes: number) => page.clock.runFor(minutes * 60_000);
  const used = page.getByText('The house has used');
  // The first number in the sentence. Without one it is NaN, which is neither greater nor less
  // than anything, so a poll goes on.
  const figure = async () => Number((await used.innerText()).match(/[\d.]+/)?.[0]);
  const day = () => page.getByRole('button', { name: 'choose another date' }).innerText();
  await pass(0.1);
  await used.waitFor();
  const before = await figure();
  await pass(10);
  await expect.poll(figure).toBeGreaterThan(before);
  // From 23:30 it is now about 0:20 of the next day. Whoever looks at today is taken along, and
  // the sum begins anew, so it is less than before midnight.
  await pass(40);
  await expect.poll(day).toBe('May 4,2027');
  expect(await figure()).toBeLessThan(before);
  await button(page, 'The day before').click();
  await pass(0.1);
  // A day that was chosen stays, though time goes on.
  await expect.poll(day).toBe('May 3,2027');
});
