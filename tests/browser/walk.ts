/**
 * Walks through the built app, as a person takes them:
 *
 *   walk('switches a light', async ({ openApp, expect }) => {
 *     const { page, home, shoot } = await openApp({ home: 'family', size: 'phone', scheme: 'dark' });
 *     await button(page, 'CATEGORY').click();
 *     expect((await home.calls()).at(-1)).toEqual(['setZoneMode', …]);
 *     await shoot('categories');
 *   });
 *
 * Walks of one file run side by side. A walk fails on its own when the page throws, or writes an error to the console.
 */
import { mkdirSync } from 'node:fs';

import { type Browser, type CDPSession, chromium, type Page } from 'playwright-core';
import { expect, inject, test, vi } from 'vitest';

const SHOTS = 'dist/shots';

const sizes = {
  /** The smallest phones, the second one less the bars of its browser. */
  small: { width: 320, height: 568 },
  short: { width: 375, height: 553 },
  phone: { width: 390, height: 844 },
  /** A phone on its side. */
  low: { width: 844, height: 390 },
  wall: { width: 800, height: 1280 },
  tablet: { width: 1280, height: 800 },
};

interface Look {
  size: keyof typeof sizes;
  scheme: 'light' | 'dark';
}

/** How pages are looked at that must fit everywhere. */
export const looks: readonly Look[] = [
  { size: 'phone', scheme: 'light' },
  { size: 'phone', scheme: 'dark' },
  { size: 'wall', scheme: 'dark' },
  { size: 'tablet', scheme: 'light' },
];

type Steering = typeof simulatedHome;
/** The page's own `simulatedHome`, from outside. */
type Home = {
  readonly [Name in keyof Steering]: (
    ...args: Parameters<Steering[Name]>
  ) => Promise<Awaited<ReturnType<Steering[Name]>>>;
};

function homeOf(page: Page): Home {
  const call = (name: string, args: unknown[]) =>
    page.evaluate(
      ([name, args]) => (simulatedHome as unknown as Record<string, (...args: unknown[]) => unknown>)[name]?.(...args),
      [name, args] as const,
    );
  return new Proxy({} as Home, {
    get:
      (_, name) =>
      (...args: unknown[]) =>
        call(String(name), args),
  });
}

interface Options extends Partial<Look> {
  /** The scenario; see the simulator's households. */
  home?: string;
  /** Where to begin, such as "categories". */
  path?: string;
  /** When to begin. Around eleven on a Tuesday no house does anything by itself. */
  time?: string;
}

async function open(browser: Browser, options: Options) {
  const { home = 'family', size = 'phone', scheme = 'light', path = '', time = '2027-01-12T11:11' } = options;
  const page = await browser.newPage({ viewport: sizes[size], colorScheme: scheme, hasTouch: size !== 'tablet' });
  page.setDefaultTimeout(60_000); // the machine may be busy
  /** What went wrong in the page: a walk may empty it when it was meant to. */
  const faults: string[] = [];
  page.on('pageerror', (error) => faults.push(error.stack ?? error.message));
  page.on('console', (message) => {
    // What can't be reached the browser tells by itself: some walks want it so.
    const isOurs = message.type() === 'error' && !message.text().startsWith('Failed to load resource');
    if (isOurs) faults.push(message.text());
  });
  await page.clock.install({ time: new Date(time) });
  if (process.env.LATE) await page.addInitScript(`globalThis.lateBy = ${Number(process.env.LATE)}`);
  const address = new URL(path, inject('site'));
  address.searchParams.set('home', home);
  if (process.env.HUBS) address.searchParams.set('hubs', process.env.HUBS);
  await page.goto(address.href);
  await page.waitForFunction(() => 'simulatedHome' in globalThis);
  let look: Look = { size, scheme };
  return {
    page,
    home: homeOf(page),
    faults,
    async shoot(name: string) {
      await still(page);
      await page.screenshot({ path: `${SHOTS}/${name}-${look.size}-${look.scheme}.png`, animations: 'disabled' });
    },
    /** Shows the page on another screen, as if the device were turned and its scheme switched. */
    async turnTo(next: Look) {
      look = next;
      await page.setViewportSize(sizes[look.size]);
      await page.emulateMedia({ colorScheme: look.scheme });
    },
  };
}

export type App = Awaited<ReturnType<typeof open>>;

let connected: Promise<Browser> | undefined;

const fixtures = test.extend<{ openApp: (options?: Options) => Promise<App> }>({
  openApp: async ({ task }, use) => {
    mkdirSync(SHOTS, { recursive: true });
    connected ??= chromium.connect(inject('browser'));
    const browser = await connected;
    const opened: App[] = [];
    await use(async (options = {}) => {
      const app = await open(browser, options);
      opened.push(app);
      return app;
    });
    for (const { page } of opened) {
      // What it has failed on may not come again when one looks for it.
      if (task.result?.state === 'fail') console.log(`${task.name}: ${page.url()}\n${await contentOf(page)}`);
      await page.close();
    }
    const [fault] = opened.flatMap(({ faults }) => faults);
    if (fault) throw new Error(`The page reports an error: ${fault}`);
  },
});

export const walk = fixtures.concurrent;

/** For what walks share. An `expect.poll` that isn't a walk's own fails as soon as the one beside it has ended. */
export const comesTrue = (check: () => Promise<void>): Promise<void> => vi.waitFor(check, 60_000);

/** Once the page has come to rest: how many milliseconds it has worked so far. Other work on the machine doesn't count. */
export async function workOf(devtools: CDPSession): Promise<() => Promise<number>> {
  await devtools.send('Performance.enable', { timeDomain: 'threadTicks' });
  const worked = async () => {
    const { metrics } = await devtools.send('Performance.getMetrics');
    return 1000 * (metrics.find(({ name }) => name === 'ThreadTime')?.value ?? Number.NaN);
  };
  const workedIn = async (ms: number) => {
    const before = await worked();
    await new Promise((over) => setTimeout(over, ms));
    return (await worked()) - before;
  };
  await comesTrue(async () => expect(await workedIn(300)).toBeLessThan(30));
  return worked;
}

/** As a screen reader finds it. */
const contentOf = (page: Page) => page.ariaSnapshot().catch(String);

/** Waits until nothing on the page slides, fades or scrolls any more. What turns as long as something waits doesn't count. */
export async function still(page: Page): Promise<void> {
  const places = () =>
    page.evaluate(() => {
      const moving = document.querySelectorAll('[style*=transform]:not([style*=rotate]), [style*=opacity]');
      const buttons = [...document.querySelectorAll('[role=button]')].map((each) => each.getBoundingClientRect().y);
      return [...[...moving].map((each) => each.getAttribute('style')), ...buttons].join();
    });
  let before = await places();
  for (let looks = 0; looks < 20; looks++) {
    await new Promise((drawn) => setTimeout(drawn, 60));
    const now = await places();
    if (now === before) return;
    before = now;
  }
}

/** Waits until the app has seen how a component is now: its hub was asked by this request, and the row read after that. */
export async function readAgain(home: App['home'], key: string, request: string): Promise<void> {
  const before = (await home.calls()).length;
  const reads = async () => {
    const since = (await home.calls()).slice(before);
    const asked = since.findIndex(([name = '']) => name.startsWith(request));
    const isRead = ([name, ...address]: readonly string[]) => name === 'GetCompKV' && address.join('_') === key;
    return asked < 0 ? 0 : since.slice(asked).filter(isRead).length;
  };
  // The second question follows the answer to the first.
  await comesTrue(async () => expect(await reads()).toBeGreaterThan(1));
}

/** Waits until the app has a new answer to a query. */
export async function answeredAgain(home: App['home'], ...query: readonly string[]): Promise<void> {
  const times = async () => (await home.calls()).filter((call) => call.join() === query.join()).length;
  const before = await times();
  await comesTrue(async () => expect(await times()).toBeGreaterThan(before + 1));
}

/**
 * Things on the screen, found as a screen reader finds them; of a cell or a tile the name is enough: "Study" for
 * "Study, 22.0°C". Screens below the one in front don't count.
 */
export function button(page: Page, name: string) {
  const escaped = name.replace(/[.*+?()]/g, '\\$&');
  return page.getByRole('button', { name: new RegExp(`^${escaped}(, |$)`) }).filter({ visible: true });
}

/** Opens a list of a card of the older interface. It comes up once it is read: a press would miss what is on its way. */
export async function openList(page: Page, card: string, name: string): Promise<void> {
  const group = page.getByRole('group', { name: card, exact: true });
  await group.getByRole('button', { name }).click();
  await group.getByRole('list').getByRole('button').first().waitFor();
  await still(page);
}

/** What people are told when something hasn't been done. */
export const failure = (page: Page) => page.getByText("didn't take effect").filter({ visible: true }).first();

/** Another tab covers the page, or it's back in front. */
export const putAway = (page: Page, isAway: boolean) =>
  page.evaluate(
    (state) => {
      Object.defineProperty(document, 'visibilityState', { configurable: true, value: state });
      document.dispatchEvent(new Event('visibilitychange'));
    },
    isAway ? 'hidden' : 'visible',
  );

/** Answers a question. Its card holds the keys until it has faded out. */
export async function answer(page: Page, name: string) {
  await button(page, name).click();
  await button(page, name).waitFor({ state: 'hidden' });
}
