import { AccessibilityInfo, type HostInstance } from 'react-native';

/** Something that keys and screen readers can be at. */
export type Place = HostInstance;

let pressed: Place | undefined;

/** Phones don't tell where a screen reader is: what was pressed last stands for it. */
export function keepPlace(place: Place): void {
  pressed = place;
}

export const placeNow = (): Place | undefined => pressed;

export function goTo(place: Place | null | undefined): void {
  if (place?.isConnected) AccessibilityInfo.sendAccessibilityEvent(place, 'focus');
}

/** The colour in which a browser marks what the keys are at. Phones have a mark of their own. */
export const markFocus = (_color: string): void => {};

/** Gives the focus to this if nothing else has it. Phones see to that themselves. */
export const offer = (_place: Place | null | undefined): void => {};
