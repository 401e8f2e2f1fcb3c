import { library, onNativeEvent } from '../native';
import { logFailure } from '../native/log';
import { appState } from '../state/app';
import { beginSearch, endSearch } from '../state/events';
import { sleep } from './timers';

const SCAN_LASTS = 30_000;

/** Looks for hubs on the local network. It ends once the library is done and has told what it found; the app's state has it. */
export async function extraScanDevices(isRescan = false): Promise<void> {
  if (appState().scanning) return;
  beginSearch(isRescan);
  let stop = () => {};
  const told = new Promise<void>((resolve) => {
    stop = onNativeEvent('onLocalBridgeUpdated', () => resolve());
  });
  try {
    await Promise.race([Promise.all([library.scanDevices(), told]), sleep(SCAN_LASTS)]);
  } catch (error) {
    logFailure(['scanDevices'], error);
  }
  stop();
  endSearch();
}
