import { useEffect } from 'react';

import { dismissMessage, forgetOtherPages, notConfirmed, useMessage } from '../../control/infoMessage';
import { forgetFailure, leaveFailure, useFailure } from '../../data';
import { navigation } from '../../state/navigation';
import { MessageBar } from '../MessageBar';

/** Shows what `tell` tells, and before that which order came to nothing. Mounted once, at the root. */
export function Messages() {
  const { about } = useFailure();
  const { message } = useMessage();
  useEffect(
    () =>
      navigation.addListener('state', () => {
        forgetOtherPages();
        leaveFailure();
      }),
    [],
  );
  return (
    <MessageBar message={about ? notConfirmed(about) : message} onDismiss={about ? forgetFailure : dismissMessage} />
  );
}
