/** Notices that a screen and the control panel in it show in one message bar. */
import { useState } from 'react';

import { navigation } from '../state/navigation';

/** A dismissed bar with this message leads to the page that makes a location. */
export const LOCATION_NEEDED = 'info|This feature requires a location';

const CLEAR = 'RESET';

/** The screen's message for the panel in it: `[superInfoMsg, setSuperInfoMsg, resetSuperInfoMsg]`. */
export function useSuperInfoMessage() {
  const [superInfoMsg, setSuperInfoMsg] = useState('');
  // Each clearing is a new text, so that the panel sees two in a row.
  return [superInfoMsg, setSuperInfoMsg, () => setSuperInfoMsg(`${CLEAR}${Date.now()}`)] as const;
}

/**
 * The message of a panel, or of a screen that stands alone: `[info, setInfo, resetInfoFn]`, for `ModalInfoBar`.
 * The screen's message becomes the panel's own; what came from there is also cleared there.
 */
export function useInfoMessage(superInfoMsg = '', resetSuperInfoMsg?: () => void) {
  const [seen, setSeen] = useState('');
  const [message, setMessage] = useState({ text: '', own: true });
  if (superInfoMsg !== seen) {
    setSeen(superInfoMsg);
    if (superInfoMsg) setMessage({ text: superInfoMsg.includes(CLEAR) ? '' : superInfoMsg, own: false });
  }

  const setInfo = (text: string) => setMessage({ text, own: true });
  const resetInfoFn = () => {
    const needsLocation = message.text === LOCATION_NEEDED;
    if (needsLocation || message.own || !resetSuperInfoMsg) setInfo('');
    else resetSuperInfoMsg();
    if (needsLocation && navigation.isReady()) {
      navigation.navigate('LifeSite', { entrypage: 'Create Location', neednondefaultsite: true });
    }
  };
  return [message.text, setInfo, resetInfoFn] as const;
}
