import type { Place } from './focus';

/** Not every browser gives the focus to what is clicked. */
export function keepPlace(place: Place): void {
  if (place !== placeNow()) goTo(place);
}

const PAUSE = 50;
const PATIENCE = 2000;
let awaited: { place: Place; timer: ReturnType<typeof setTimeout> } | undefined;

export const placeNow = (): Place | undefined =>
  awaited?.place ?? (document.activeElement as (Element & Place) | null) ?? undefined;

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

export function offer(place: Place | null): void {
  setTimeout(() => {
    if (!awaited && document.activeElement === document.body) goTo(place);
  }, FADED);
}
