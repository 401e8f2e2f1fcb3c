/** Follows the phone's network and the search for hubs, and does what `networkRules.ts` decides. */
import { brand } from '../brand/brand';
import { ask } from '../control/questions';
import { createLater, networkChangeSiteListReset, refresh, send, setNetworkUsable, setSelectedSiteIDFn } from '../data';
import { library } from '../native';
import { log, logFailure } from '../native/log';
import { IsWallController } from '../platform/device';
import { type NetworkState, readWifi, watchNetwork } from '../platform/network';
import { appCommand } from '../protocol';
import { keys } from '../protocol/keys';
import { appState, isInstallerCode, isInstallerMode, setAppState, useApp } from '../state/app';
import { currentRoute, resetTo } from '../state/navigation';
import {
  afterScan,
  hasAddress,
  isNetworkReady,
  localOnlyAfter,
  networkIdentity,
  networkText,
  type ScanResult,
} from './networkRules';
import { askLocalHubs, reloadSites } from './reloadAccount';

/**
 * The longest time that `scanning` stays up for one search, even if the native call hasn't come
 * back.
 */
const SCAN_LASTS = 30_000;

export const sayLoadingLine = (line: string) => send(appCommand('updateLoadingline', line));

const openDiagnosis = () => resetTo({ name: 'LifeAccount', params: { entrypage: 'Diagnosis' } });

/** An answered call belongs to the network it came in on. */
export const dropAnsweredCall = () =>
  setAppState(({ hasHardwares }) => (hasHardwares.includes('CallAnswered|||') ? { hasHardwares: 'None0' } : {}));

/** Looks for hubs on the local network. */
export async function extraScanDevices(isRescan = false): Promise<void> {
  // One search at a time: a second caller returns at once and doesn't wait for the one that runs.
  if (appState().scanning) return;
  setAppState({ scanning: true, isRescan });
  // The timer lowers the flag but doesn't stop the native search. It is the fall of the flag, not
  // the end of the call, that `followNetwork` answers.
  const limit = setTimeout(() => setAppState({ scanning: false }), SCAN_LASTS);
  try {
    await library.scanDevices();
  } catch (error) {
    // A search that fails is logged and then ends like one that succeeds, so `afterScan` still
    // chooses what follows.
    logFailure(['scanDevices'], error);
  }
  clearTimeout(limit);
  setAppState({ scanning: false });
}

/**
 * What is done for each result that `afterScan` gives. The `Record` type makes the compiler ask
 * for an entry when a result is added.
 */
const answers: Readonly<Record<ScanResult, () => unknown>> = {
  askHubs() {
    void askLocalHubs();
    // The hubs get three seconds to answer before the locations are read.
    setTimeout(reloadSites, 3000);
  },
  tellPermission: () =>
    ask('Network', ['OK'], {
      message: 'Please make sure your local network permission has been granted.',
      dismissable: false,
    }),
  async tellNoSignIn() {
    const message = 'We are unable to login your account, please check your network connection.';
    if (await ask('Network', ['OK'], { message, dismissable: false })) openDiagnosis();
  },
  sayNoDevice: () => sayLoadingLine('No Local Device Discovered'),
  sayNoNetwork: () => sayLoadingLine('No Local Network'),
  networkUnusable: () => setNetworkUsable(false),
  hubsFound: () => setAppState({ hasHardwares: 'Yes' }),
  reloadSites: () => reloadSites(),
  refreshAll: () => refresh(['AllLocal']),
};

function onNetworkReady(): void {
  const { network, networkIdentity: searchedOn, installerCode } = appState();
  if (isInstallerCode(installerCode)) void sayLoadingLine('Network Ready. Scan Devices ..');
  // "init" means that no network has been searched yet. The identity is written below, before the
  // search begins, so that `checkNetworkUpdates` then compares with this network and doesn't take
  // it for another.
  if (!network?.isConnected || searchedOn !== 'init') return;
  setNetworkUsable(true);
  dropAnsweredCall();
  setAppState({ appNetwork: undefined, networkIdentity: networkIdentity(network) });
  void extraScanDevices();
}

const NOT_READY_YET = 15_000;
const NO_INTERNET = 20_000;

/**
 * One pending call per key: a later call with the same key takes the place of the earlier one.
 */
const later = createLater();

/** Tests again until the network is ready: a connection may settle without a word from the platform. */
function checkReadiness(text: string): void {
  // The text stays the one that came with the event, while the app's state is read anew at each
  // test.
  if (isNetworkReady(text, appState(), IsWallController)) onNetworkReady();
  else later('readiness', NOT_READY_YET, () => checkReadiness(text));
}

/** Ends the warning that is shown. */
let warning: AbortController | undefined;

async function warnWithoutInternet(): Promise<void> {
  const { network, appNetwork } = appState();
  // Looked at again when the wait is over: the internet may have come back meanwhile. A
  // reachability that isn't known counts as none.
  if (!network || network.isInternetReachable || appNetwork) return;
  const title = `Cannot connect to ${brand.brandName}, please check your network.`;
  // The earlier warning is withdrawn first, so that two don't wait for an answer.
  warning?.abort();
  warning = new AbortController();
  if (await ask(title, ['OK'], { signal: warning.signal })) openDiagnosis();
}

/** A real change of network drops the chosen location and looks for hubs again. */
export async function checkNetworkUpdates(given?: NetworkState): Promise<void> {
  const network = given ?? (await readWifi());
  // Read before anything is written below: `wasUsable` and `searchedOn` must be the values from
  // before this change.
  const { networkUsable: wasUsable, networkIdentity: searchedOn, theme } = appState();

  // Only an explicit false counts as disconnected. The identity stays as it is, so coming back to
  // the same network isn't taken for a move.
  if (network.isConnected === false) {
    setNetworkUsable(false);
    if (theme !== 'modern' && currentRoute() !== 'LifeHome') resetTo({ name: 'LifeHome' });
    return;
  }
  setNetworkUsable(true);
  const identity = networkIdentity(network);
  setAppState({ networkIdentity: identity });
  // Without a real address yet, the network isn't counted as another one, though its identity is
  // stored.
  const isAnother = identity !== searchedOn && network.details?.ipAddress !== '0.0.0.0';
  // Same network and usable before: nothing to do. Same network after a loss: hubs are searched
  // and the list is reset, but the chosen location stays. Another network: the location is dropped
  // too, except for an installer.
  if (!isAnother && wasUsable) return;

  void send(appCommand('setMMKV', keys.networkType, network.type));
  log('App Network has changed 1!');
  dropAnsweredCall();
  // Not awaited: the locations are read while the search runs.
  void extraScanDevices(true);
  if (!wasUsable) networkChangeSiteListReset();
  // Who is back on the same network is still in the same place, and an installer goes from one to the next.
  if (isAnother && !isInstallerMode(appState())) setSelectedSiteIDFn('');
  await reloadSites();
}

function onNetworkState(network: NetworkState): void {
  // Must be read before the new state is stored, or each event would be compared with itself.
  const before = appState().network;
  setAppState({ network });
  if (network.isInternetReachable) warning?.abort();
  if (hasAddress(network)) void send(appCommand('setMMKV', keys.networkType, network.type));
  const text = networkText(network);
  // Platforms report the same state repeatedly; such an event ends here. The first one has nothing
  // before it and goes on.
  if (before && text === networkText(before)) return;

  const { signedIn, scanning, localOnly, networkUsable, networkIdentity: searchedOn } = appState();
  if (signedIn !== false && !scanning) {
    // The warning waits 20 seconds, and a further change starts the wait again. `signedIn` may be
    // undefined here; only false holds the warning back.
    later('internet', NO_INTERNET, () => void warnWithoutInternet());
  }
  setAppState({ localOnly: localOnlyAfter(text, localOnly) });
  // The first network goes through the readiness test, which repeats; later ones, and a loss, go
  // straight to the comparison of networks.
  if (searchedOn === 'init' && networkUsable && network.isConnected !== false) checkReadiness(text);
  else void checkNetworkUpdates(network);
}

/** From now on, until the result is called. */
export function followNetwork(): () => void {
  const endWatching = watchNetwork(onNetworkState);
  const endScans = useApp.subscribe((state, before) => {
    // Of all changes to the state only the fall of `scanning` from true to false counts, so the
    // answers run once per fall.
    if (!before.scanning || state.scanning) return;
    for (const step of afterScan(state, IsWallController)) void answers[step]();
  });
  return () => {
    endWatching();
    endScans();
    // Nothing takes the place of what is pending.
    for (const key of ['readiness', 'internet']) later(key, 0, () => {});
  };
}
