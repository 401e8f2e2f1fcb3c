import { showSheet } from '../control/sheetMessages';
import { useNativeEvent } from '../data';
import { messages } from './messages';
import type { useDefaultUser } from './useDefaultUser';
import { useRequest } from './useRequest';

/** Has an e-mail sent with which people choose a new password, and tells what has come of it. */
export function usePasswordReset({ getResetPasswordEmail }: ReturnType<typeof useDefaultUser>) {
  const { isWaiting, ask, end } = useRequest(() => showSheet(...messages.unanswered));
  useNativeEvent('onSendResetPwdEmailSuccessfully', () => {
    end();
    void showSheet(...messages.resetEmailSent);
  });
  return { isWaiting, reset: (email: string) => ask(getResetPasswordEmail(email)) };
}
