/** The search for hubs, the events that tell which are reached, and what refresh requests lead to. */
import { camera, defaultUser, familyOf, hub, keyOf, weather } from '../protocol';
import { resumeSession } from './cloud/account';
import { isWallController } from './cloud/people';
import { tellWifi } from './effects/app';
import { findDoors } from './effects/cameras';
import { tellTime } from './effects/hub';
import { linkLock, linkSpeaker } from './effects/pairing';
import type { Home, Service, Source } from './home';
import { weatherKey } from './queries/components';
import { hubsOf, isLocal, isOnline, linkOf, serviceEntry } from './queries/hubs';
import { takeSnapshot } from './snapshot';

const SEARCH = 2000;
const CLOUD_TRIED_AGAIN = 5000;
const PICTURE = 1000;

const localHubs = (home: Source): string[] => hubsOf(home).filter((uid) => isLocal(linkOf(home, uid)));

function remoteHubs(home: Source): string[] | undefined {
  if (!defaultUser.read(home.user).token) return undefined;
  return hubsOf(home).filter((uid) => isOnline(linkOf(home, uid)));
}

export const reachableHubs = (home: Source): string =>
  [...new Set([...localHubs(home), ...(remoteHubs(home) ?? [])])].join('|');

export function tellRemoteHubs(home: Home): void {
  const remote = remoteHubs(home);
  home.emit('onRemoteBridgeUpdated', remote?.join('|') ?? 'NotLoggedIn');
  if (remote?.length === 0 && hubsOf(home).length > 0) home.emit('onNoneBridgeOnline');
}

/** Tries until the cloud answers. */
function greetCloud(home: Home): void {
  if (home.isCloudAway()) {
    home.clock.after(CLOUD_TRIED_AGAIN, () => greetCloud(home), 'cloud');
    return;
  }
  tellRemoteHubs(home);
  resumeSession(home);
}

/** Every hub found, each entry with its end mark. */
const discovery = (home: Source) =>
  localHubs(home)
    .map((uid) => `${serviceEntry(home, uid)}||`)
    .join('');

export const networkServices = {
  async localServices(home) {
    if (isWallController(defaultUser.read(home.user).email)) tellWifi(home);
    await home.clock.sleep(SEARCH);
    return discovery(home);
  },

  /** Listeners are ready: they hear what the start has found. */
  setAppInitialed(home) {
    home.emit('onLocalBridgeUpdated', localHubs(home).join('|'));
    home.emit('onUsableDevicesReady', reachableHubs(home));
    greetCloud(home);
  },

  /** The next refresh brings the row back, and the app asks for one with every poll. */
  delCompKV() {},

  /** Answered once the search has begun. What it finds is told by events. */
  scanDevices(home) {
    const tell = () => {
      home.emit('onLocalBridgeUpdated', localHubs(home).join('|'));
      home.emit('onUsableDevicesReady', reachableHubs(home));
    };
    home.clock.after(SEARCH, tell, 'scan');
  },

  /** Each uid with its name behind it, without a sign between. */
  getCurrentLocalDevices: (home) =>
    localHubs(home)
      .map((uid) => `${uid}${home.rows.find(uid, hub.group)?.[hub.at.DeviceName] ?? ''}`)
      .join('|'),
} satisfies Readonly<Record<string, Service>>;

/** Rows here are always fresh. A request does something only where it makes something new. */
export const refreshes: Readonly<Record<string, (home: Home, ...args: string[]) => void>> = {
  AllLocal: (home) =>
    void home.clock.after(SEARCH, () => home.emit('onLocalBridgeUpdated', localHubs(home).join('|')), 'search'),

  CamSnapshot(home, uid = '', idx) {
    const row = home.rows.find(uid, camera.group, idx);
    const keepsPictures = row && familyOf(row) === camera;
    if (keepsPictures) home.clock.after(PICTURE, () => takeSnapshot(home, row), `picture ${keyOf(row)}`);
  },

  DevicesSys: tellTime,

  Wxs(home, ...uids) {
    const Available = String(Math.floor(home.clock.now() / 1000));
    for (const row of home.rows.list(weather.group)) {
      const [uid = ''] = row;
      if (!uids.includes(uid)) continue;
      home.keys.set(weatherKey(uid), '1');
      home.rows.patch(row, { Available });
    }
  },

  SecurityLocks: linkLock,
  CenturionGarageDoor: findDoors('CenturionGarageDoor'),
  SecurityGarageDoors: findDoors('SecurityGarageDoors'),
  Speakers: linkSpeaker,
  SecurityEvents: (home, uid) => home.emit('onSecurityEventUpdated', uid),
};
