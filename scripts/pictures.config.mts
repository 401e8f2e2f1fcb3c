/** For `npm run pictures`. */
import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: { include: ['scripts/pictures.ts'], globalSetup: 'tests/browser/chromium.setup.ts', testTimeout: 240_000 },
});
