/** What a change of the phone's network means. Pure decisions; `followNetwork.ts` carries them out. */

import type { NetworkState } from '../platform/network';
import { type AppState, isCutOff, isInstallerCode } from '../state/app';

/** The type and address count only once the connection has an address, or when there is none to have. */
export const hasAddress = ({ type, details }: NetworkState): boolean =>
  type === 'none' || type === 'unknown' || (!!details?.ipAddress && details.ipAddress !== '0.0.0.0');

/** Names the network itself: two states with the same identity are on the same one. A Wi-Fi has none before its address. */
export function networkIdentity(network: NetworkState): string | undefined {
  const { type, details } = network;
  if (type === 'wifi') return hasAddress(network) ? `wifi${details?.ipAddress}` : undefined;
  return type === 'cellular' ? `cellular${details?.carrier ?? ''}` : type;
}

export const isSameState = (a: NetworkState, b: NetworkState | undefined): boolean =>
  JSON.stringify(a) === JSON.stringify(b);

/** A hub's own Wi-Fi has this address range and no internet. */
export function localOnlyAfter(network: NetworkState, now: boolean | undefined): boolean | undefined {
  const { type, isConnected, isInternetReachable, details } = network;
  if (!isConnected) return now;
  if (isInternetReachable) return false;
  const isHubs = details?.ipAddress?.startsWith('192.168.1.') && details.subnet === '255.255.255.0';
  return type === 'wifi' && isHubs ? true : now;
}

/** Whether to look for hubs. They answer without internet; only where there are none must it be known first. */
export const isNetworkReady = (network: NetworkState): boolean =>
  network.isConnected === true &&
  networkIdentity(network) !== undefined &&
  (network.type === 'wifi' || network.isInternetReachable !== null);

type Reach = Pick<AppState, 'network' | 'appNetwork' | 'nearby' | 'cloudAnswers'>;

/** Whether something of the home answers: a hub nearby, or the cloud. */
export const isInReach = ({ network, appNetwork, nearby, cloudAnswers }: Reach): boolean =>
  nearby === 'hubs' || !!appNetwork || (cloudAnswers && !!network?.isInternetReachable);

export type ScanResult =
  | 'askHubs'
  | 'tellPermission'
  | 'openHome'
  | 'sayNoDevice'
  | 'sayNoNetwork'
  | 'reloadSites'
  | 'refreshAll'
  | 'searchAgain';

/** What follows the end of a search for hubs, in this order. */
export function afterScan(state: AppState, wallController: boolean): ScanResult[] {
  const { nearby, theme } = state;
  const steps: ScanResult[] = [];

  // The cloud may be away for hours. What is known of the home is there, and so are the hubs in it.
  if (!state.cloudAnswers) {
    const installer = isInstallerCode(state.installerCode);
    if (theme === 'life') {
      if (!installer && !wallController && nearby === 'notAllowed') steps.push('tellPermission');
      steps.push(installer ? 'askHubs' : 'openHome');
    }
    if (installer && nearby === 'nothing') steps.push('sayNoDevice');
    if (installer && nearby === 'noNetwork') steps.push('sayNoNetwork');
    if (nearby === 'nothing' || nearby === 'noNetwork') steps.push('searchAgain');
  }

  if (state.viaHotspot || (wallController && !isCutOff(state))) steps.push('reloadSites');
  if (theme !== 'life') steps.push('refreshAll');
  return steps;
}
