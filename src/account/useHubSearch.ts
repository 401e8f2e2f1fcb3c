import { useRef, useState } from 'react';

import { life, send, succeeds, useIntervalWhileShown, useNativeEvent } from '../data';
import { library } from '../native';
import { appCommand, manageLinkedDevices } from '../protocol';
import type { FoundHubs } from '../protocol/events';
import { readLocalDevices } from '../protocol/texts/localDevices';

const ROUND = 3000;
/** A hub that is there has answered by then. */
const PATIENCE = 20_000;
/** "missing": no hub has been found so far. "unanswered": one has, and the cloud is silent. */
type Search = 'searching' | 'missing' | 'asking' | 'unanswered';

/**
 * Looks for hubs on the local network for as long as the page is shown, and then asks the cloud whose they are: `onFound`
 * gets the answer. A cloud that doesn't answer is asked again.
 */
export function useHubSearch(onFound: (found: FoundHubs) => void): Search {
  const [search, setSearch] = useState<Search>('searching');
  /** Undefined: nobody is to answer. */
  const askedAt = useRef<number>(undefined);
  const [beganAt] = useState(() => performance.now());

  useNativeEvent('onRecvVerifiedScanDevices', ({ VeriScanDev }) => onFound(VeriScanDev));

  useIntervalWhileShown(async () => {
    if (askedAt.current !== undefined) {
      if (performance.now() - askedAt.current < life.timeoutMsecShort) return;
      setSearch('unanswered');
    }
    const uids = readLocalDevices(await library.getCurrentLocalDevices().catch(() => '')).map(({ uid }) => uid);
    void send(appCommand('localServices'));
    if (uids.length === 0) {
      if (performance.now() - beganAt > PATIENCE) setSearch('missing');
      return;
    }
    askedAt.current = performance.now();
    setSearch((now) => (now === 'unanswered' ? now : 'asking'));
    if (await succeeds(manageLinkedDevices.check(uids))) return;
    askedAt.current = undefined;
    setSearch('unanswered');
  }, ROUND);

  return search;
}
