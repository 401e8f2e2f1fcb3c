/** The notice that a screen shows in its message bar. */
import { useState } from 'react';

import { component, type Row } from '../protocol';
import { navigation } from '../state/navigation';

/** A dismissed bar with this message leads to the page that makes a location. */
export const LOCATION_NEEDED = 'info|This feature requires a location';

/** The hub has refused a command, or no row has shown its effect in time. */
export const NOT_CONFIRMED = "warning|The command didn't take effect. Please check if system works properly.";

/** The same wherever the component may not be in sight. */
export const notConfirmed = (row: Row): string => NOT_CONFIRMED.replace('|', `|${component.read(row).name}\n`);

export const NO_ANSWER = 'warning|The device is likely unpowered or encounting communication issue.';

/** `[info, setInfo, resetInfoFn]` for `ModalInfoBar`. A new message takes the place of the one that is shown. */
export function useInfoMessage() {
  const [info, setInfo] = useState('');
  const resetInfoFn = () => {
    setInfo('');
    if (info === LOCATION_NEEDED && navigation.isReady()) {
      navigation.navigate('LifeSite', { entrypage: 'Create Location', neednondefaultsite: true });
    }
  };
  return [info, setInfo, resetInfoFn] as const;
}
