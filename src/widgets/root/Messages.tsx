import { useEffect } from 'react';

import { dismissMessage, failureMessage, useMessage } from '../../control/infoMessage';
import { forgetFailures, showFailures, useFailures } from '../../data';
import { useApp } from '../../state/app';
import { MessageBar } from '../MessageBar';

/** Shows what `tell` tells, and which orders came to nothing: the news first, and the rest once that is put away. */
export function Messages() {
  const failures = useFailures();
  const { message, before } = useMessage();
  const isNews = message !== '' && failures.every((each) => before.includes(each));
  const isFailure = failures.length > 0 && !isNews;
  const failed = useApp((app) => (isFailure ? failureMessage(failures, app) : ''));
  useEffect(() => (isFailure ? showFailures(failures) : undefined), [isFailure, failures]);
  return <MessageBar message={failed || message} onDismiss={isFailure ? forgetFailures : dismissMessage} />;
}
