/** What a change of the phone's network means. Pure decisions; `followNetwork.ts` carries them out. */
import type { NetworkState } from '../platform/network';
import { type AppState, isCutOff, isInstallerCode } from '../state/app';

const word = (value: boolean | null | undefined) => (typeof value === 'boolean' ? String(value) : 'null');

/** Address|mask, connected, internet and type in one text: two equal texts are the same connection. */
export function networkText({ details, isConnected, isInternetReachable, type }: NetworkState): string {
  const place = details ? `${details.ipAddress || '0'}|${details.subnet || '255'}` : 'null';
  return `${place}${word(isConnected)}${word(isInternetReachable)}${type}`;
}

/** Names the network itself: two states with the same identity are on the same one. */
export function networkIdentity({ type, details }: NetworkState): string {
  if (type === 'wifi') return `wifi${details?.ipAddress ?? ''}`;
  return type === 'cellular' ? `cellular${details?.carrier ?? ''}` : type;
}

/** The type and address count only once the connection has an address, or when there is none to have. */
export const hasAddress = ({ type, details }: NetworkState): boolean =>
  type === 'none' || type === 'unknown' || (!!details?.ipAddress && details.ipAddress !== '0.0.0.0');

/** A hub's own Wi-Fi has this address range and no internet. */
export function localOnlyAfter(text: string, now: boolean | undefined): boolean | undefined {
  const onHubWifi = text.includes('192.168.1.') && /\|255\.255\.255\.0true(null|false)wifi/.test(text);
  if (!now && onHubWifi) return true;
  return now !== false && text.includes('truetrue') ? false : now;
}

type Readiness = Pick<AppState, 'installerCode' | 'theme' | 'scanning' | 'networkIdentity'>;

/** Whether the network will do to look for hubs. Installers, wall controllers and the modern theme need no internet. */
export function isNetworkReady(text: string, state: Readiness, wallController: boolean): boolean {
  if (state.scanning) return false;
  const needsNoInternet = isInstallerCode(state.installerCode) || wallController || state.theme === 'modern';
  if (needsNoInternet && text.includes('true') && !text.includes('truenull')) return true;
  return text.includes('truetrue') || (state.networkIdentity !== 'init' && text.includes('true'));
}

export type ScanResult =
  | 'askHubs'
  | 'tellPermission'
  | 'tellNoSignIn'
  | 'sayNoDevice'
  | 'sayNoNetwork'
  | 'networkUnusable'
  | 'hubsFound'
  | 'reloadSites'
  | 'refreshAll';

/** What follows the end of a search for hubs, in this order. */
export function afterScan(state: AppState, wallController: boolean): ScanResult[] {
  const steps: ScanResult[] = [];
  const installer = isInstallerCode(state.installerCode);

  if (state.remoteBridge === '') {
    if (state.theme === 'life') {
      if (installer) steps.push('askHubs');
      else if (!wallController && state.localBridge === 'NeedLocalNetwork') steps.push('tellPermission');
      else if (!wallController && state.signedIn !== false) steps.push('tellNoSignIn');
    }
    if (state.localBridge === '') {
      if (installer) steps.push('sayNoDevice');
    } else if (state.localBridge === 'NoLocalNetwork') {
      if (installer) steps.push('sayNoNetwork');
      steps.push('networkUnusable');
    } else steps.push('hubsFound');
  }

  if (state.viaHotspot || (wallController && !state.heldRequest && !isCutOff(state))) steps.push('reloadSites');
  if (state.theme !== 'life') steps.push('refreshAll');
  return steps;
}
