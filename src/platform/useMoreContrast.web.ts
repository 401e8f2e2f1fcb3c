/*
 * Lets components follow the browser's contrast media query as an external store; where matchMedia
 * is missing, the answer stays false.
 */
import { useSyncExternalStore } from 'react';

const wish = globalThis.matchMedia?.('(prefers-contrast: more), (forced-colors: active)');

function follow(tell: () => void) {
  wish?.addEventListener('change', tell);
  return () => wish?.removeEventListener('change', tell);
}

/** As useMoreContrast.ts. */
export const useMoreContrast = (): boolean => useSyncExternalStore(follow, () => wish?.matches ?? false);
