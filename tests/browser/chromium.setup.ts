/** One server and one browser for all walks: each test file connects to them. `WEB_BUILD` names another build's folder. */
import { chromium } from 'playwright-core';
import type { TestProject } from 'vitest/node';

import { chromiumPath } from './chromium';
import { serve } from './serve';

declare module 'vitest' {
  interface ProvidedContext {
    site: string;
    browser: string;
  }
}

/** The pop-ups of an address bar that nobody sees: each page would start two more of its own, dearer than the app. */
const HIDDEN_FEATURES = ['WebUIOmniboxPopup', 'WebUIOmniboxAimPopup', 'WebUIOmniboxFullPopup'];
/** This switch takes the place of Playwright's own: after a change of address the old page may not stay in sight. */
const DISABLED_FEATURES = [...HIDDEN_FEATURES, 'PaintHolding', 'HttpsUpgrades'];

export default async function start({ provide }: TestProject) {
  const server = await serve(process.env.WEB_BUILD ?? 'dist/web');
  const browser = await chromium.launchServer({
    executablePath: chromiumPath(),
    args: ['--disable-quic', `--disable-features=${DISABLED_FEATURES.join()}`],
  });
  provide('site', server.url);
  provide('browser', browser.wsEndpoint());
  return async () => {
    await browser.close();
    server.close();
  };
}
