/** As errors.ts. */
export function onUncaughtError(listener: (error: unknown, isFatal?: boolean) => void): void {
  addEventListener('error', ({ error }) => listener(error, true));
  // A rejected promise that nobody handles counts as not fatal, unlike an error.
  addEventListener('unhandledrejection', ({ reason }) => listener(reason, false));
}
