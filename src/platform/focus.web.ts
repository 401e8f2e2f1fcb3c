import type { Place } from './focus';

/** Browsers take the focus from a button that is disabled while it waits. It gets it back, unless that has gone elsewhere. */
const whenEnabled = new MutationObserver(([change]) => {
  const button = change?.target as HTMLButtonElement;
  if (!button.disabled && document.activeElement === document.body) button.focus({ preventScroll: true });
});

let pressed: Place | undefined;

/** Not every browser gives the focus to what is clicked. */
export function keepPlace(place: Place): void {
  if (place !== (awaited?.place ?? document.activeElement)) goTo(place);
  pressed = place;
  offer(place); // it may go away by what it does
  whenEnabled.disconnect();
  if (place instanceof HTMLButtonElement) whenEnabled.observe(place, { attributeFilter: ['disabled'] });
}

const PAUSE = 50;
const PATIENCE = 2000;
let awaited: { place: Place; timer: ReturnType<typeof setTimeout> } | undefined;

/** While nothing has the focus, what was pressed last stands for it. */
export function placeNow(): Place | undefined {
  const { activeElement, body } = document;
  return (
    awaited?.place ?? (activeElement === body ? pressed : (activeElement as (Element & Place) | null)) ?? undefined
  );
}

/** What is still hidden, as on a page that comes back, gets the focus a moment later, unless that has gone elsewhere. */
export function goTo(place: Place | null | undefined, patience = PATIENCE, from = document.activeElement): void {
  if (!(place instanceof HTMLElement) || !place.isConnected) return; // its page has closed, too
  clearTimeout(awaited?.timer);
  awaited = undefined;
  place.focus({ preventScroll: true });
  const now = document.activeElement;
  if (now === place || (now !== from && now !== document.body) || patience <= 0) return;
  awaited = { place, timer: setTimeout(() => goTo(place, patience - PAUSE, from), PAUSE) };
}

/** A question that has closed the page above fades out first, and keeps the focus meanwhile. */
const FADED = 700;

/** The name of the page in front. */
const heading = () =>
  [...document.querySelectorAll<HTMLElement & Place>('h1[tabindex]')].find((each) => each.checkVisibility());

/** What has led on may go only once its list has been read anew. */
const READ_ANEW = 5000;
let watch: ReturnType<typeof setTimeout> | undefined;

/** Where this is gone, as its page may be, the focus goes to the heading of the one that is there. */
export function offer(place: Place | null | undefined, patience = READ_ANEW): void {
  clearTimeout(watch);
  watch = setTimeout(() => {
    const isThere = place instanceof HTMLElement && place.isConnected;
    if (!awaited && document.activeElement === document.body) goTo(isThere ? place : heading());
    if (patience > 0) offer(place, patience - FADED);
  }, FADED);
}

/** `public/index.html` draws the mark. */
export const markFocus = (color: string): void => document.documentElement.style.setProperty('--focus', color);
