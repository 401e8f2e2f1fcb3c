type ErrorListener = (error: unknown, isFatal?: boolean) => void;

/** Hears of errors that nobody caught, before the system reacts to them in its own way. */
export function onUncaughtError(listener: ErrorListener): void {
  const previous = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    listener(error, isFatal);
    previous(error, isFatal);
  });
}
