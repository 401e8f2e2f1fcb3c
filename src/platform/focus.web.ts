import type { Place } from './focus';

/** Not every browser gives the focus to what is clicked. */
export function keepPlace(place: Place): void {
  if (place !== placeNow()) goTo(place);
}

export const placeNow = (): Place | undefined => (document.activeElement as (Element & Place) | null) ?? undefined;

const PAUSE = 50;
const PATIENCE = 2000;
let waiting: ReturnType<typeof setTimeout> | undefined;

/** What is still hidden, as on a page that comes back, gets the focus a moment later, unless something else has it. */
export function goTo(place: Place | null | undefined, patience = PATIENCE): void {
  if (!(place instanceof HTMLElement) || !place.isConnected) return; // its page has closed, too
  clearTimeout(waiting);
  place.focus({ preventScroll: true });
  const hasNothing = !document.activeElement || document.activeElement === document.body;
  if (hasNothing && patience > 0) waiting = setTimeout(() => goTo(place, patience - PAUSE), PAUSE);
}
