import { type PropsWithChildren, useEffect } from 'react';
import { View } from 'react-native';

import { dismissMessage, failureMessage, notConfirmed, useMessage } from '../../control/infoMessage';
import { forgetFailures, showFailures, useFailures } from '../../data';
import { kindOf } from '../../kinds';
import { useApp } from '../../state/app';
import { MessageBar } from '../MessageBar';

/**
 * Shows what `tell` tells, and which orders came to nothing: the news first, and the rest once that is put away. What else
 * stands at the upper edge comes below.
 */
export function Messages({ children }: PropsWithChildren) {
  const failures = useFailures();
  const { message, before } = useMessage();
  const isNews = message !== '' && failures.every((each) => before.includes(each));
  const isFailure = failures.length > 0 && !isNews;
  const failed = useApp((app) => (isFailure ? failureMessage(failures, app, notConfirmed(failures, kindOf)) : ''));
  useEffect(() => (isFailure ? showFailures(failures) : undefined), [isFailure, failures]);
  return (
    <View style={{ position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'box-none' }}>
      <MessageBar message={failed || message} onDismiss={isFailure ? forgetFailures : dismissMessage} />
      {children}
    </View>
  );
}
