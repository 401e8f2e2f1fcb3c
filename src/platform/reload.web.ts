/** As reload.ts. Each tab remembers for itself, until it's closed. */
function tabStorage(): Storage | undefined {
  try {
    return globalThis.sessionStorage;
  } catch {
    return undefined; // closed by the browser's settings
  }
}

export function keepForReload(name: string, text: string): void {
  try {
    tabStorage()?.setItem(name, text);
  } catch {
    // full
  }
}
export const keptForReload = (name: string): string => tabStorage()?.getItem(name) ?? '';

/** Loads the page anew if it can be reached: else there would be none any more. */
export async function loadPageAnew(): Promise<void> {
  const answer = await fetch(location.href, { cache: 'no-store' }).catch(() => undefined);
  if (answer?.ok) location.reload();
}

export function askBeforeReload(): () => void {
  const ask = (event: Event) => event.preventDefault();
  addEventListener('beforeunload', ask);
  return () => removeEventListener('beforeunload', ask);
}

export const historyBeforeReload = { stay: () => history.forward(), leave: () => history.back() };
