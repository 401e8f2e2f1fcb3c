/** What the app tells the native side about itself. */
import { deviceSystem } from '../../protocol';
import { texts } from '../../protocol/codecs';
import { events } from '../../protocol/events';
import { keys } from '../../protocol/keys';
import { latestVersions } from '../cloud/configurations';
import type { Home, Service } from '../home';
import { DEMO, demoHome } from '../households/demo';
import { ring } from './calls';
import { addAll } from './pairing';
import { reportProgress } from './progress';

const nothing: Service = () => {};

const setKey: Service = (home, key = '', value = '') => void home.keys.set(key, value);

const Timezone = 'Australia/Perth';
const JOINING = 3000;
/** The key for the network that the wall controller is in. */
const WIFI = 'wall_wifi';

export const tellWifi = (home: Home): void =>
  home.emit(
    'onRecvDravelWifi',
    events.onRecvDravelWifi.write({ SSID: home.keys.get(WIFI) ?? 'Lee Home', VER: latestVersions.pellar }),
  );
/** The networks of 2.4 GHz around the wall controller: hubs know no others. */
export const tellNetworks = (home: Home): void =>
  home.emit(
    'onRecvDravel2gWifilist',
    events.onRecvDravel2gWifilist.write({ SSIDS: ['Lee Home', 'Lee Garden', 'Number 3', 'Coffee Van'] }),
  );

const tellTheme = (home: Home, theme: string) => home.emit('onSwitchingTheme', theme);

export const appServices: Readonly<Record<string, Service>> = {
  setMMKV: setKey,
  setAppHomeName: setKey,
  setFgService: setKey,
  setSyncTimeSetting: setKey,
  setAppNext: (home, job = '') => void home.keys.set(keys.nextJob, job),

  checkPreferTheme: (home, theme = 'life') => tellTheme(home, home.keys.get(keys.theme) ?? theme),
  switchTheme(home, theme = 'life') {
    home.keys.set(keys.theme, theme);
    tellTheme(home, theme);
  },
  updateLoadingline: (home, line) => home.emit('onLoadinglineUpdated', line),

  setSubSystemVisible(home, uid = '', group = '', visible = '1') {
    const row = home.rows.find(uid, group);
    if (!row) return 'ERR';
    home.rows.patch(row, { visible });
  },
  /** To all hubs at once. */
  setSystemTime(home, _group, _idx, _proto, ...time) {
    for (const row of home.rows.list(deviceSystem.group)) home.command(row, 'setSystemTime', ...time);
  },
  downloadFile: (home) => reportProgress(home, 'onDownloadFile', 'download', () => ''),

  /** A push has brought the call. */
  recvIncomingCall: (home, camKey) => ring(home, camKey),
  helloDravel(home) {
    home.emit('onRecvAboutDravel', events.onRecvAboutDravel.write({ Name: 'Wall Controller', Timezone, DemoMode: '' }));
    tellWifi(home);
    tellNetworks(home);
  },
  /** The wall controller follows its hub to another network. */
  pellarPrepareConnWifi(home, name = '') {
    home.keys.set(WIFI, name);
    home.clock.after(JOINING, () => tellWifi(home), 'join');
  },

  setCompKV(home, uid = '', sub = '', idx = '', proto = '', record) {
    if (home.rows.find(uid, 'access')) return 'ERR';
    const row = texts.read(record);
    if (row.length < 7) return 'ERR';
    home.rows.add([uid, sub, idx, proto, ...row.slice(4)]);
    home.renew(uid, sub, idx); // it's the library itself that keeps it
  },
  /** From now on the demo system answers. */
  setDemoMode(home) {
    addAll(home, demoHome());
    home.emit('onUsableDevicesReady', DEMO);
  },

  initExtSDK: nothing,
  pellarFirstHeartbeat: nothing,
  setMainScreenLoaded: nothing,
  setPushToken: nothing,
};
