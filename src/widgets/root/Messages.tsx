import { dismissMessage, notConfirmed, useMessage } from '../../control/infoMessage';
import { forgetFailure, useFailure } from '../../data';
import { MessageBar } from '../MessageBar';

/** Shows what `tell` tells, and before that which order came to nothing. Mounted once, at the root. */
export function Messages() {
  const { about } = useFailure();
  const { message } = useMessage();
  return (
    <MessageBar message={about ? notConfirmed(about) : message} onDismiss={about ? forgetFailure : dismissMessage} />
  );
}
