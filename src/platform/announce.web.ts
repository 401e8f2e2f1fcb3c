let region: HTMLElement | undefined;

/** A region must be there, and empty, before what comes into it is said. */
const MOMENT = 100;

/** As announce.ts. */
export function announce(text: string): void {
  if (!region) {
    region = document.createElement('div');
    region.role = 'status';
    region.style.cssText = 'position: absolute; width: 1px; height: 1px; overflow: hidden; clip-path: inset(50%)';
    document.body.append(region);
  }
  region.textContent = '';
  setTimeout(() => region?.replaceChildren(text), MOMENT);
}
