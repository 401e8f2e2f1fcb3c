import type { NetworkState } from './network';

export type { NetworkState };

const home: NetworkState = {
  type: 'wifi',
  isConnected: true,
  isInternetReachable: true,
  details: { ipAddress: '192.168.1.23', subnet: '255.255.255.0' },
};
const none: NetworkState = { type: 'none', isConnected: false, isInternetReachable: false, details: null };

// Browsers tell nothing but a change. The page itself has come from somewhere, so there is a connection at first.
let state = home;

/** As network.ts. A browser is in the home's own network, until it is set to work offline. */
export function watchNetwork(listener: (state: NetworkState) => void): () => void {
  const follow = ({ type }: Event) => {
    state = type === 'offline' ? none : home;
    listener(state);
  };
  addEventListener('online', follow);
  addEventListener('offline', follow);
  listener(state);
  return () => {
    removeEventListener('online', follow);
    removeEventListener('offline', follow);
  };
}

export const readWifi = async (): Promise<NetworkState> => state;
