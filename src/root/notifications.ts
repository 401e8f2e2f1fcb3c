/**
 * The maker's messages. The native library tells of one in the same way when it arrives and when somebody opens it. Who
 * opens one brings the app to the front with that: whoever is using it stays where they are.
 */
import { createLater, isPutAway, onPutAway } from '../data';
import { appState } from '../state/app';
import { awaitNotification } from '../state/events';
import { resetTo } from '../state/navigation';

export const goToNotification = () => resetTo({ name: 'LifeHome' }, { name: 'LifeMessages' });

const later = createLater();
/** Who takes longer to sign in has forgotten why. */
const SIGN_IN_LASTS = 120_000;
/** Either may be told before the other. */
const TOGETHER = 3000;

/** It may also have started the app. */
let cameToFront = performance.now();
let toldOfMessage = Number.NEGATIVE_INFINITY;

function showIfOpened(): void {
  if (isPutAway() || Math.abs(cameToFront - toldOfMessage) > TOGETHER) return;
  toldOfMessage = Number.NEGATIVE_INFINITY;
  if (appState().signedIn) goToNotification();
}

export function onMessage(): void {
  toldOfMessage = performance.now();
  if (appState().signedIn) showIfOpened();
  else {
    awaitNotification(true);
    later('notification', SIGN_IN_LASTS, () => awaitNotification(false));
  }
}

/** Follows whether the app is in front until the result is called. */
export const followFront = (): (() => void) =>
  onPutAway(
    () => {},
    () => {
      cameToFront = performance.now();
      showIfOpened();
    },
  );
