/** Follows the phone's network and the search for hubs, and does what `networkRules.ts` decides. */

import { brand } from '../brand/brand';
import { ask } from '../control/questions';
import { createLater, extraScanDevices, refresh, send } from '../data';
import { log } from '../native/log';
import { IsWallController } from '../platform/device';
import { type NetworkState, readWifi, watchNetwork } from '../platform/network';
import { appCommand } from '../protocol';
import { keys } from '../protocol/keys';
import { appState, isInstallerCode, isInstallerMode, useApp } from '../state/app';
import {
  changeNetwork,
  networkChangeSiteListReset,
  searchOn,
  setAppNetwork,
  setNetworkUsable,
  setSelectedSiteId,
} from '../state/events';
import { goHome, isOnDiagnosis, openDiagnosis } from '../state/navigation';
import { isAtWork } from './atWork';
import {
  afterScan,
  hasAddress,
  isInReach,
  isNetworkReady,
  isSameState,
  localOnlyAfter,
  networkIdentity,
  type ScanResult,
} from './networkRules';
import { askLocalHubs, openHome, reloadSites } from './reloadAccount';

const SEARCH_AGAIN = 30_000;

const later = createLater();

export const sayLoadingLine = (line: string) => send(appCommand('updateLoadingline', line));

const answers: Readonly<Record<ScanResult, () => unknown>> = {
  askHubs() {
    void askLocalHubs();
    setTimeout(reloadSites, 3000);
  },
  tellPermission: () =>
    ask('Network', ['OK'], {
      message: 'Please make sure your local network permission has been granted.',
      dismissable: false,
    }),
  openHome,
  sayNoDevice: () => sayLoadingLine('No Local Device Discovered'),
  sayNoNetwork: () => sayLoadingLine('No Local Network'),
  reloadSites: () => reloadSites(),
  refreshAll: () => refresh(['AllLocal']),
  searchAgain: () =>
    later('search', SEARCH_AGAIN, () => {
      if (!isInReach(appState())) void extraScanDevices();
    }),
};

/** Ends the warning that is shown. */
let warning = new AbortController();

async function warnOutOfReach(): Promise<void> {
  const { network, signedIn } = appState();
  // Without any network the home itself says so.
  if (signedIn === false || !network?.isConnected || isInReach(appState())) return;
  const [title, message] = network.isInternetReachable
    ? ['Network', 'We are unable to login your account, please check your network connection.']
    : [`Cannot connect to ${brand.brandName}, please check your network.`];
  warning = new AbortController();
  if (await ask(title, ['OK'], { message, signal: warning.signal })) openDiagnosis();
}

function searchFirst(network: NetworkState): void {
  if (isInstallerCode(appState().installerCode)) void sayLoadingLine('Network Ready. Scan Devices ..');
  setNetworkUsable(true);
  setAppNetwork(undefined);
  searchOn(networkIdentity(network) ?? '');
  void extraScanDevices();
}

/** A real change of network drops the chosen location and looks for hubs again. */
export async function checkNetworkUpdates(given?: NetworkState): Promise<void> {
  const network = given ?? (await readWifi());
  const { networkUsable: wasUsable, networkIdentity: searchedOn, theme } = appState();

  if (network.isConnected === false) {
    setNetworkUsable(false);
    // The home says that there is no network, and leads to who finds out why.
    if (theme === 'life' && !isOnDiagnosis() && !isAtWork()) goHome();
    return;
  }
  const identity = networkIdentity(network);
  const isAnother = identity !== searchedOn;
  if (!network.isConnected || identity === undefined || (!isAnother && wasUsable)) return;

  setNetworkUsable(true);
  searchOn(identity);
  void send(appCommand('setMMKV', keys.networkType, network.type));
  log('App Network has changed 1!');
  void extraScanDevices(true);
  if (!wasUsable) networkChangeSiteListReset();
  // Who is back on the same network is still in the same place, and an installer goes from one to the next.
  if (isAnother && !isInstallerMode(appState())) setSelectedSiteId('');
  await reloadSites();
}

/** Phones lose their network for a moment whenever they go from one to another. */
const LOSS_BELIEVED_AFTER = 2500;
const NOT_READY_YET = 15_000;
const OUT_OF_REACH = 20_000;

function followChange(network: NetworkState): void {
  if (appState().networkIdentity !== 'init' || network.isConnected === false) void checkNetworkUpdates(network);
  else if (isNetworkReady(network)) searchFirst(network);
  // Some connections never say more.
  else later('change', NOT_READY_YET, () => searchFirst(network));
}

function onNetworkState(network: NetworkState): void {
  const { network: before, localOnly } = appState();
  changeNetwork(network, localOnlyAfter(network, localOnly));
  if (hasAddress(network)) void send(appCommand('setMMKV', keys.networkType, network.type));
  if (isSameState(network, before)) return;
  later('warning', OUT_OF_REACH, () => void warnOutOfReach());
  later('change', network.isConnected === false ? LOSS_BELIEVED_AFTER : 0, () => followChange(network));
}

/** Follows the network until the result is called. */
export function followNetwork(): () => void {
  const endWatching = watchNetwork(onNetworkState);
  const endScans = useApp.subscribe((state, before) => {
    if (isInReach(state)) warning.abort();
    if (!before.scanning || state.scanning) return;
    for (const step of afterScan(state, IsWallController)) void answers[step]();
  });
  return () => {
    endWatching();
    endScans();
    for (const key of ['change', 'warning', 'search']) later.drop(key);
  };
}
