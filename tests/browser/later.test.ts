/** What is fetched when it is opened: the older interface stands for all of it. */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { expect, test } from 'vitest';

import { button, walk } from './walk';

const build = process.env.WEB_BUILD ?? 'dist/web';
/**
 * The size is that of the compressed bytes, not of the file on disk, so the limits below hold for
 * gzip at Node's default level. The path is taken relative to the build folder.
 */
const gzipped = (path: string) => gzipSync(readFileSync(join(build, path))).length;

test('browsers wait for no more than 560 KB of code before the home, and 120 KB for the first page after it', () => {
  const scripts = readFileSync(join(build, 'index.html'), 'utf8').matchAll(/<script src="([^"]+)"/g);
  const start = [...scripts].map(([, path = '']) => gzipped(path));
  expect(start.length).toBeGreaterThan(0);
  // Without a start value reduce throws on an empty list, so the check for at least one script
  // comes first.
  expect(start.reduce((sum, size) => sum + size)).toBeLessThan(560_000);

  const folder = '_expo/static/js/web';
  const pages = readdirSync(join(build, folder)).filter((name) => name.startsWith('NuScreen'));
  // A page of exactly 120,000 bytes already counts as large. Comparing the names with an empty
  // list makes a failure tell which pages are too big.
  const large = pages.filter((name) => gzipped(join(folder, name)) >= 120_000);
  expect(pages.length).toBeGreaterThan(0);
  expect(large).toEqual([]);
});

walk('a page that could not be fetched is there once the connection is', async ({ openApp }) => {
  const { page, home } = await openApp();
  await button(page, 'CATEGORY').waitFor();
  await page.context().setOffline(true);
  await home.switchTheme('modern');
  const again = button(page, 'Try Again');
  await again.click();
  // A trial click waits until the button can be pressed but doesn't press it. It shows that the
  // offline attempt has ended before the connection returns.
  await again.click({ trial: true });
  await page.context().setOffline(false);
  await again.click();
  await page.getByText('Ducted Air').waitFor();
});

walk('where a newer build has taken the place of the open one, the page loads anew', async ({ openApp }) => {
  const { page, home } = await openApp();
  const gone = { times: 2 }; // asked for again, and then with the page
  await page.route('**/OlderNavigator-*.js', (route) => route.fulfill({ status: 404 }), gone);
  await home.switchTheme('modern');
  await button(page, 'Try Again').click();
  await page.getByText('Ducted Air').waitFor();
});
