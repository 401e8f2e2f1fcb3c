/** What a reload of the page must not forget. An app on a phone is never reloaded. */
export const keepForReload = (_name: string, _text: string): void => {};
export const keptForReload = (_name: string): string => '';
export const loadPageAnew = async (): Promise<void> => {};
/** Has a browser ask before the page is closed or loaded anew, until the result is called. */
export const askBeforeReload = (): (() => void) => () => {};
interface History {
  stay: () => void;
  leave: () => void;
}
/** How a browser that has gone back beyond a reload comes to the page again, and leaves it after all. */
export const historyBeforeReload = undefined as History | undefined;
