/*
 * Makes bundles through the Expo command line and checks what comes out: settings given in the
 * environment end up in the text, and the Hermes compiler accepts the Android bundle.
 */
import { execFileSync } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';

import { bundle, bundleOf } from './bundle';

test('each build has its own settings, whatever was built before', async () => {
  const file = 'dist/phone-tests/settings.js';
  // Both rounds write the same file from the same source, so a value cached from the first host
  // would show up in the second.
  for (const host of ['https://one.example.org', 'https://two.example.org']) {
    await bundle('android', 'src/platform/settings.ts', file, { EXPO_PUBLIC_API_HOST: host });
    expect(readFileSync(file, 'utf8')).toContain(`apiHost: "${host}"`);
  }
});

test('Hermes, which runs the app on phones, takes the bundle', () => {
  const folder = { darwin: 'osx-bin', win32: 'win64-bin' }[process.platform as string] ?? 'linux64-bin';
  const compile = `node_modules/hermes-compiler/hermesc/${folder}/hermesc`;
  // Takes the bundle that the setup has made. A compiler that exits with an error makes
  // `execFileSync` throw, which fails the test.
  execFileSync(compile, ['-w', '-O0', '-emit-binary', '-out', 'dist/phone-tests/android.hbc', bundleOf('android')]);
});
