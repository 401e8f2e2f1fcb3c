import { library } from '../native';
import { logFailure } from '../native/log';
import { appState } from '../state/app';
import { beginSearch, endSearch } from '../state/events';

const SCAN_LASTS = 30_000;

/** Looks for hubs on the local network. What it finds, the app's state tells. */
export async function extraScanDevices(isRescan = false): Promise<void> {
  if (appState().scanning) return;
  beginSearch(isRescan);
  const limit = setTimeout(endSearch, SCAN_LASTS);
  try {
    await library.scanDevices();
  } catch (error) {
    logFailure(['scanDevices'], error);
  }
  clearTimeout(limit);
  endSearch();
}
