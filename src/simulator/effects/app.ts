/** What the app tells the native side about itself. */
import { deviceSystem } from '../../protocol';
import { texts } from '../../protocol/codecs';
import { keys } from '../../protocol/keys';
import type { Home, Service } from '../home';
import { DEMO, demoHome } from '../households/demo';
import { addAll } from './pairing';
import { reportProgress } from './progress';

const nothing: Service = () => {};
const RING = 500;

const setKey: Service = (home, key = '', value = '') => void home.keys.set(key, value);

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
  exportPwrLog: nothing,

  recvIncomingCall(home, camKey) {
    home.clock.after(RING, () => home.emit('onReceivingNewIncomingCall', camKey));
  },
  helloDravel: (home) =>
    home.emit('onRecvAboutDravel', JSON.stringify({ Name: 'Wall Controller', Timezone: 'Australia/Perth' })),

  setCompKV(home, uid = '', _sub, _idx, _proto, record) {
    if (home.rows.find(uid, 'access')) return 'ERR';
    const row = texts.read(record);
    if (row.length < 7) return 'ERR';
    home.rows.add(row);
  },
  /** From now on the demo system answers. */
  setDemoMode(home) {
    addAll(home, demoHome());
    home.emit('onUsableDevicesReady', DEMO);
  },

  initExtSDK: nothing,
  pellarFirstHeartbeat: nothing,
  pellarPrepareConnWifi: nothing,
  setMainScreenLoaded: nothing,
  setPushToken: nothing,
};
