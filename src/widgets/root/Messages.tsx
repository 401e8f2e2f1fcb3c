import { dismissMessage, notConfirmed, useMessage } from '../../control/infoMessage';
import { forgetFailures, useFailures } from '../../data';
import { MessageBar } from '../MessageBar';

/** Shows what `tell` tells, and before that which orders came to nothing. Mounted once, at the root. */
export function Messages() {
  const failures = useFailures();
  const hasFailed = failures.length > 0;
  const { message } = useMessage();
  return (
    <MessageBar
      message={hasFailed ? notConfirmed(...failures) : message}
      onDismiss={hasFailed ? forgetFailures : dismissMessage}
    />
  );
}
