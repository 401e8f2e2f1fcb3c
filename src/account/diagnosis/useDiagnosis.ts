import { useRef, useState } from 'react';

import { fetchWithTimeout, load, onPutAway, realClock, refresh, send, useWhileShown } from '../../data';
import { sendProbe } from '../../native';
import { IS_ANDROID_DEVICE } from '../../platform/device';
import { readWifi } from '../../platform/network';
import { deviceSystem } from '../../protocol';
import { appState, isInstallerCode } from '../../state/app';
import { beginning, type Diagnosis, diagnose, isOver } from './diagnose';
import type { Hub, Tools } from './step';

async function ping(uid: string): Promise<void> {
  const reply = await sendProbe(deviceSystem.command('infoPing', [uid, deviceSystem.group, '0', '5']));
  if (reply === '') throw new Error('The hub has not answered');
}

const tools: Tools = {
  ...realClock,
  send,
  load,
  refresh,
  readWifi: () => readWifi().catch(() => undefined),
  fetch: (address) => fetchWithTimeout(address),
  ...(IS_ANDROID_DEVICE && { ping }),
  isInstaller: () => isInstallerCode(appState().installerCode),
};

/** A diagnosis for as long as the page is shown: each visit begins a new one. */
export function useDiagnosis() {
  const [diagnosis, setDiagnosis] = useState(beginning);
  const newest = useRef(diagnosis);
  const running = useRef(new AbortController());

  const show = (next: Diagnosis) => {
    newest.current = next;
    setDiagnosis(next);
  };
  const goOnFrom = (from: Diagnosis) => {
    running.current.abort();
    running.current = new AbortController();
    show(from);
    void diagnose(tools, from, show, running.current.signal);
  };

  const visit = () => {
    goOnFrom(beginning);
    const abort = () => running.current.abort();
    // Phones stop the clocks of an app that is put away. The check that was under way begins anew.
    const endWatch = onPutAway(abort, () => running.current.signal.aborted && goOnFrom(newest.current));
    return () => {
      endWatch();
      abort();
    };
  };
  useWhileShown(visit, '', { goesOn: true });

  return {
    diagnosis,
    isOver: isOver(diagnosis),
    choose: (hub: Hub) => goOnFrom({ ...diagnosis, hub }),
    again: () => goOnFrom(beginning),
  };
}
