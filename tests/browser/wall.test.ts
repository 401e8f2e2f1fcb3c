/** The controller on the wall: nobody reloads it, for months. */
import type { Page } from 'playwright-core';

import { button, walk } from './walk';

const HOUSE = 'a1b2c3d4e';
const HOUR = 3_600_000;

/** Megabytes that the page still needs. */
async function memory(page: Page): Promise<number> {
  const session = await page.context().newCDPSession(page);
  await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  await session.detach();
  return usedSize / 1e6;
}

walk(
  'a home that stays open for hours takes no more memory, and knows the weather of today',
  async ({ openApp, expect }) => {
    const { page, home } = await openApp({ home: 'wall', size: 'tablet', scheme: 'dark' });
    await button(page, 'CATEGORY').click({ trial: true });
    await page.clock.runFor(2 * HOUR);
    const before = await memory(page);
    await page.clock.runFor(6 * HOUR);
    // The list of calls alone goes up and down by a third of this; a row kept at each poll would take four.
    expect(await memory(page)).toBeLessThan(before + 1);
    const weather = await home.row(HOUSE, '12');
    const now = await page.evaluate(() => Date.now());
    expect(now - 1000 * Number(weather?.[19])).toBeLessThan(HOUR);
  },
);

walk('it signs in by itself, however long the cloud has been away', async ({ openApp }) => {
  const { page, home } = await openApp({ home: 'wall', size: 'tablet', scheme: 'dark' });
  await button(page, 'CATEGORY').click({ trial: true });
  await home.behave('999999999', { answer: 'ERR' });
  await home.patch('999999999', 'user', '0', { token: '', stored: '0' });
  await home.emit('onLogout');
  await page.getByText('Not signed in').waitFor();
  await page.clock.runFor(HOUR);
  await home.behave('999999999', {});
  await page.clock.runFor(HOUR / 30);
  await button(page, 'CATEGORY').click({ trial: true });
});
