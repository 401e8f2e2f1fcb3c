type ErrorListener = (error: unknown, isFatal?: boolean) => void;
interface ErrorUtils {
  getGlobalHandler(): ErrorListener;
  setGlobalHandler(handler: ErrorListener): void;
}

/** Hears of errors that nobody caught, before the system reacts to them in its own way. */
export function onUncaughtError(listener: ErrorListener): void {
  const { ErrorUtils: errors } = globalThis as unknown as { ErrorUtils: ErrorUtils };
  const previous = errors.getGlobalHandler();
  errors.setGlobalHandler((error, isFatal) => {
    listener(error, isFatal);
    previous(error, isFatal);
  });
}
