import { mkdirSync, rmSync } from 'node:fs';

import { bundle, bundleOf, systems } from './bundle';

/** Where a bundle can't be made, the tests that need it fail, and the others run. */
export default async function start() {
  rmSync('dist/phone-tests', { recursive: true, force: true });
  mkdirSync('dist/phone-tests', { recursive: true });
  const bundles = systems.map((system) => bundle(system, 'tests/phone/entry.ts', bundleOf(system)));
  for (const result of await Promise.allSettled(bundles)) {
    if (result.status === 'rejected') console.error(result.reason.stderr);
  }
}
