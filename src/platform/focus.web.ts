import type { Place } from './focus';

const current = () => document.activeElement as (HTMLElement & Place) | null;

/** Not every browser gives the focus to what is clicked. */
export function keepPlace(place: Place): void {
  if (place !== current()) goTo(place);
}

export const placeNow = (): Place | undefined => current() ?? undefined;

export function goTo(place: Place | null | undefined): void {
  (place as HTMLElement | null | undefined)?.focus({ preventScroll: true });
}
