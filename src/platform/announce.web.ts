let region: HTMLElement | undefined;
let timer: ReturnType<typeof setTimeout>;
/** Several things may come at once, such as two blinds. */
let texts: string[] = [];

/** A region must be there, and empty, before what comes into it is said. */
const MOMENT = 100;

/** How long a text stands, to be said: who reads through the page mustn't come upon what may no longer be so. */
const SAID = 5000;

function say(): void {
  region?.replaceChildren(texts.join('\n'));
  texts = [];
  timer = setTimeout(() => region?.replaceChildren(), SAID);
}

/** As announce.ts. */
export function announce(text: string): void {
  if (!region) {
    region = document.createElement('div');
    region.role = 'status';
    region.style.cssText = 'position: absolute; width: 1px; height: 1px; overflow: hidden; clip-path: inset(50%)';
    document.body.append(region);
  }
  region.replaceChildren();
  texts.push(text);
  clearTimeout(timer);
  timer = setTimeout(say, MOMENT);
}
