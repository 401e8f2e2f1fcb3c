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

export default async function start({ provide }: TestProject) {
  const server = await serve(process.env.WEB_BUILD ?? 'dist/web');
  const browser = await chromium.launchServer({
    executablePath: chromiumPath(),
    args: ['--disable-background-networking', '--disable-component-update', '--disable-sync', '--disable-quic'],
  });
  provide('site', server.url);
  provide('browser', browser.wsEndpoint());
  return async () => {
    await browser.close();
    server.close();
  };
}
