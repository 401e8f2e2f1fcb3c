import { answer, hangUp, incomingCall } from '../effects/calls';
import { home } from '../running';

/** What somebody does at the phone's own call screen. */
export const callScreen = {
  call: incomingCall,
  decline: hangUp,
  answer(): void {
    const { isAppClosed } = incomingCall.getState();
    answer(home());
    const { location } = globalThis as Partial<typeof globalThis>;
    // The app starts from its beginning, with its first page.
    if (isAppClosed) location?.assign(`/${location.search}`);
  },
};
