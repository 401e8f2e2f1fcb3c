/*
 * Compares the static page with the brand's artwork. The page holds its own copies of the paths,
 * so a change to the artwork has to be made there too.
 */
import { readFileSync } from 'node:fs';

import { expect, test } from 'vitest';

import { brandSvgs } from '../../../src/brand/artwork';

test('the page shows the brand before the app has loaded, on its tab too', () => {
  const page = readFileSync('public/index.html', 'utf8');
  const { menuLogo, tileLogo } = brandSvgs;
  // The quotes belong to the search text, so a path that merely starts the same doesn't pass.
  expect(page).toContain(`"${menuLogo.d}"`);
  expect(page).toContain(`"${menuLogo.extras.map((extra) => extra.d).join('')}"`);
  expect(page).toContain(`'${tileLogo.d}${tileLogo.d1}'`);
});
