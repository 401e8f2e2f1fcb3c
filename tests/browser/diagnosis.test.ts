/*
 * Breaks one thing at a time in a played home and expects the diagnosis to point at it by title
 * and text. The first walk goes through troubles in order: it makes one, runs the page's clock
 * until the check needs attention, then heals the home before the next. After that it checks that
 * a page name changed by the diagnosis is put back. The second walk takes the browser's network
 * away instead.
 */
import type { Page } from 'playwright-core';

import { type App, button, walk } from './walk';

const HOME = 'a1b2c3d4e';
const CLOUD = '999999999';
/** The family's other hubs at home. */
const others = ['b7c9d0e1f', 'c30fa58b1'];

const check = (page: Page, title: string, outcome: string) =>
  page.getByLabel(new RegExp(`^${title}, ${outcome}`)).filter({ visible: true });

/**
 * Index 9 is the tenth name in the list, the one that the patch of pageNames.9 sets to Attic.
 */
const pageName = async ({ home }: App) => (await home.row(HOME, '3'))?.[10]?.split('|')[9];
const renames = async ({ home }: App) =>
  (await home.calls()).filter(([name]) => name === 'changePageName').map((call) => call[6]);

/** What is wrong, the check that finds it, and what it says. */
const troubles: readonly (readonly [title: string, says: RegExp, make: (app: App) => Promise<unknown>])[] = [
  ['Search for hubs', /No Halvio Hub is found/, ({ home }) => home.behave(HOME, { reach: 'cloud' })],
  ['Same network', /192\.168\.7\.40\) may not be/, ({ home }) => home.patch(HOME, '35', '0', { IP: '192.168.7.40' })],
  ['Hub answers', /is unreachable/, ({ home }) => home.behave(HOME, { answer: 'silent' })],
  ['Cloud link', /has not yet been linked/, ({ home }) => home.patch(HOME, '35', '0', { serverLink: '0' })],
  ['Remote command', /Timeout\. The hub doesn't react/, ({ home }) => home.behave(CLOUD, { answer: 'silent' })],
  ['Data sync', /Timeout\. The data sync/, ({ home }) => home.behave(HOME, { loses: ['changePageName'] })],
];

/**
 * Undoes every trouble without knowing which was made, so a new entry in troubles that patches
 * another field needs its old value here too.
 */
async function heal({ home }: App) {
  await home.behave(HOME, {});
  await home.behave(CLOUD, {});
  await home.patch(HOME, '35', '0', { IP: '192.168.1.40', serverLink: '2' });
}

/** Lets the page's time run until it's there. */
async function runUntil(page: Page, isThere: () => Promise<boolean>) {
  // Gives up silently after 300 seconds of page time; the wait or check that follows has to fail
  // then.
  for (let second = 0; second < 300 && !(await isThere()); second++) await page.clock.runFor(1000);
}

walk('the diagnosis finds each trouble, and the page that it renames keeps its name', async ({ openApp, expect }) => {
  const app = await openApp({ path: 'account?entrypage=Diagnosis', size: 'small' });
  const { page, home, shoot } = app;
  // With these two at the cloud only, HOME is the one hub left to find nearby, and the first
  // trouble takes that away as well.
  for (const uid of others) await home.behave(uid, { reach: 'cloud' });
  await home.patch(HOME, '3', '0', { 'pageNames.9': 'Attic' });

  for (const [title, says, make] of troubles) {
    await make(app);
    const again = button(page, 'Check Again');
    if (await again.isVisible()) await again.click();
    await runUntil(page, () => check(page, title, 'needs attention').isVisible());
    await page.getByText(says).waitFor();
    await heal(app);
    await runUntil(page, () => again.isVisible());
  }
  await shoot('diagnosis');

  // The rounds above have renamed the page too; without this their calls would count in the exact
  // list below.
  await home.clearCalls();
  await button(page, 'Check Again').click();
  await runUntil(page, async () => (await renames(app)).length > 0);
  // Leaves as soon as the first rename is sent, so the old name has to come back although the
  // diagnosis is no longer open.
  await button(page, 'HOME').click();
  await page.clock.runFor(10_000);
  await expect.poll(() => renames(app)).toEqual(['Page 10', 'Attic']);
  await expect.poll(() => pageName(app)).toBe('Attic');
});

walk('without a network the home leads to the diagnosis', async ({ openApp }) => {
  const { page } = await openApp({ path: 'account' });
  await button(page, 'Log Out').waitFor(); // the pages have been fetched
  await page.context().setOffline(true);
  await button(page, 'Diagnosis').click();
  await check(page, 'Local network', 'needs attention').waitFor();
  await page.getByText('Not connected to any network.').waitFor();
});
