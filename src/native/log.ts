/** One line for the developer: a label and names. Never hand it payloads, rows, arguments or tokens. */
export function log(label: string, ...names: readonly (string | number | boolean)[]): void {
  if (__DEV__) console.log(`${label}:`, ...names);
}

/** Notes that a call of the library failed; what was sent stays out of it. */
export function logFailure(call: readonly string[], error: unknown): void {
  log('Home library', call[0] ?? '', call[1] ?? '', error instanceof Error ? error.name : 'failed');
}
