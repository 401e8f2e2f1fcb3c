import { showSheet } from '../control/sheetMessages';
import { useIntervalWhileShown, useNativeEvent } from '../data';
import { appState, UNVERIFIED } from '../state/app';
import { messages } from './messages';
import { relogin } from './session';
import { useRequest } from './useRequest';

/** How often is looked at whether the link in the e-mail was followed. */
const PERIOD = 10_000;

/** Signs in anew until the account is verified: the app then leads on. `check` does it at once, and tells when it isn't. */
export function useVerification() {
  const { isWaiting, ask, end } = useRequest(() => showSheet(...messages.unanswered));

  useIntervalWhileShown(relogin, PERIOD);
  useNativeEvent('onSentVerificationEmail', () => void showSheet(...messages.verificationSent));
  useNativeEvent('onLoginSuccessfully', () => {
    if (!isWaiting) return;
    end();
    // The app takes the news in first.
    setTimeout(() => appState().loginStatus === UNVERIFIED && showSheet(...messages.notVerified));
  });

  return { isChecking: isWaiting, check: () => ask(relogin().then((reply) => reply !== 'ERR')) };
}
