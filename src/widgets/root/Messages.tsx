import { dismissMessage, HOME_LOST_MEANWHILE, notConfirmed, useMessage } from '../../control/infoMessage';
import { forgetFailures, useFailures } from '../../data';
import { isHomeLost, useApp } from '../../state/app';
import { MessageBar } from '../MessageBar';

/** Shows what `tell` tells, and before that which orders came to nothing. Mounted once, at the root. */
export function Messages() {
  const failures = useFailures();
  const hasFailed = failures.length > 0;
  const isCutOff = useApp(isHomeLost);
  const { message } = useMessage();
  const failed = isCutOff ? HOME_LOST_MEANWHILE : notConfirmed(...failures);
  return <MessageBar message={hasFailed ? failed : message} onDismiss={hasFailed ? forgetFailures : dismissMessage} />;
}
