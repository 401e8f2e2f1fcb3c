import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';

import { buildSettings } from './settings';

export interface NetworkState {
  /** "wifi", "cellular", "none", "unknown" … */
  type: string;
  isConnected: boolean | null;
  /** null: not known yet. */
  isInternetReachable: boolean | null;
  details: { ipAddress?: string; subnet?: string; carrier?: string } | null;
}

// Without a host of the maker the simulated cloud answers, and that is always there.
NetInfo.configure({
  reachabilityUrl: buildSettings.apiHost,
  reachabilityTest: async (response) => response.status < 500,
  reachabilityShouldRun: () => buildSettings.apiHost !== '',
});

function read({ type, isConnected, isInternetReachable, details }: NetInfoState): NetworkState {
  const { ipAddress, subnet, carrier } = (details ?? {}) as Record<string, string | null>;
  return {
    type,
    isConnected,
    isInternetReachable: buildSettings.apiHost ? isInternetReachable : isConnected,
    details: details && {
      ipAddress: ipAddress ?? undefined,
      subnet: subnet ?? undefined,
      carrier: carrier ?? undefined,
    },
  };
}

/** Calls with the present state first, then with each new one, until the result is called. */
export const watchNetwork = (listener: (state: NetworkState) => void): (() => void) =>
  NetInfo.addEventListener((state) => listener(read(state)));

/** The state of the Wi-Fi connection. */
export const readWifi = async (): Promise<NetworkState> => read(await NetInfo.fetch('wifi'));
