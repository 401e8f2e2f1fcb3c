import { dismissMessage, failureMessage, useMessage } from '../../control/infoMessage';
import { forgetFailures, useFailures } from '../../data';
import { useApp } from '../../state/app';
import { MessageBar } from '../MessageBar';

/** Shows what `tell` tells, and before that which orders came to nothing. Mounted once, at the root. */
export function Messages() {
  const failures = useFailures();
  const hasFailed = failures.length > 0;
  const { message } = useMessage();
  const failed = useApp((app) => (hasFailed ? failureMessage(failures, app) : ''));
  return <MessageBar message={failed || message} onDismiss={hasFailed ? forgetFailures : dismissMessage} />;
}
