/*
 * Carries out what is asked of a whole hub: restarts, network settings, uploads, its clock, and
 * switching all devices at once. Commands arrive through deviceSystemEffects with the hub's row,
 * whose first column is the uid used to find related rows. Some effects return text as the answer,
 * while others patch rows now or after a delay. Network settings and the clock's offset live in
 * home.keys rather than in rows, so a later restart or request can read them.
 */
import { acSystem, defaultUser, device, deviceSystem, hub, tablet } from '../../protocol';
import { hubClock, hubClockArguments } from '../../protocol/texts/hubClock';
import { deviceKind } from '../../protocol/words/deviceKinds';
import { isWallController } from '../cloud/people';
import type { Effect, Home } from '../home';
import { firmwareList, setPassword } from './acSystem';
import { tellNetworks } from './app';
import { activateDeviceFavourite } from './favourites';
import { pairDevice } from './pairing';
import { reportProgress } from './progress';
import { lastButton } from './wallSwitch';

const RESTART = 10_000;
const CONTROLLER_RESTART = 8000;
const ROUND_TRIP = 3000;
/** Rows that change with every second would have the whole home drawn anew. */
const CLOCK_STEP = 15_000;

/** Static settings wait for the next restart. */
const network = (uid: string, waits = false) => `network${waits ? '_next' : ''}_${uid}`;

/**
 * The stored text is split in the order in which setHubNet joins it. Without one, DHCP counts as
 * on. Empty mask, gateway and first name server get defaults, whereas an empty second name server
 * stays empty.
 */
function infoNetwork(home: Home, [uid = '']: readonly string[]) {
  const { IP } = hub.read(home.rows.find(uid, hub.group));
  const [dhcp = '1', address = '', mask, gateway, primary, secondary] = home.keys.get(network(uid))?.split('|') ?? [];
  if (isWallController(defaultUser.read(home.user).email)) tellNetworks(home);
  // The router is taken to be at the hub's own address with the last number replaced by 1.
  const router = IP.replace(/\d+$/, '1');
  return JSON.stringify({
    NetworkSettings: {
      IpAddress: IP,
      Dhcp: Number(dhcp),
      StaticIp: address,
      Mask: mask || '255.255.255.0',
      Gateway: gateway || router,
      PriDns: primary || router,
      SecDns: secondary ?? '',
    },
  });
}

/**
 * The hub can't be reached for ten seconds. Waiting settings become the current ones before it is
 * back, so nobody sees it with the old ones.
 */
function restart(home: Home, [uid = '']: readonly string[]) {
  home.reach(uid, 'none');
  const back = () => {
    const waiting = home.keys.get(network(uid, true));
    if (waiting) {
      home.keys.set(network(uid), waiting);
      home.keys.delete(network(uid, true));
      const [dhcp, address = ''] = waiting.split('|');
      const row = home.rows.find(uid, hub.group);
      // Only a static setup changes the address; with DHCP the hub keeps the one it has.
      if (row && dhcp === '0') home.rows.patch(row, { IP: address });
    }
    home.reach(uid);
  };
  home.clock.after(RESTART, back, `restart ${uid}`);
}

/**
 * State 210 marks the controller as restarting and 320 as back. The mark is in the row, so
 * resumeControllers can find a restart that was cut short and begin its eight seconds again.
 */
function restartController(home: Home, [uid = '']: readonly string[]) {
  const row = home.rows.find(uid, acSystem.group);
  if (!row) return;
  home.rows.patch(row, { CpuComm: '0', controllerState: '210' });
  const back = () => home.rows.patch(row, { CpuComm: '1', controllerState: '320' });
  home.clock.after(CONTROLLER_RESTART, back, `controller ${uid}`);
}

export function resumeControllers(home: Home): void {
  for (const row of home.rows.list(acSystem.group))
    if (acSystem.read(row).controllerState === 210) restartController(home, row);
}

/** Lights, outlets and relays follow; blinds do what they are told to do then. */
function switchAll(home: Home, [uid = '']: readonly string[], power: string) {
  const on = power === 'On';
  for (const row of home.rows.list(device.group, uid)) {
    const { Type, blindAllOn, blindAllOff } = device.read(row);
    const kind = deviceKind(Type);
    if (kind === 'colourLight' || kind === 'dimmer' || kind === 'switched')
      home.rows.patch(row, { On: on ? '1' : '0' });
    // 1 sends a blind up, another value that isn't 0 sends it down, and 0 or none leaves it. Each
    // of the two settings belongs to one direction of the switch.
    const wanted = on ? blindAllOn : blindAllOff;
    if (kind === 'blind' && wanted) home.command(row, 'setRollerBlindDrv', wanted === 1 ? 'up' : 'down');
  }
}

/** Each upload brings the board one version further. It tells which one ran until then. */
function upload(home: Home, [uid = '']: readonly string[], board = '') {
  // The new version is worked out when the progress ends, from the row as it is then.
  reportProgress(home, 'onOTAUpload', `upload ${uid}`, () => {
    const row = home.rows.find(uid, hub.group);
    const { firmware } = hub.read(row);
    // The space after the board's name keeps one board from matching another whose name merely
    // begins alike. Only the first number after a dot grows: 1.4.2 becomes 1.5.2. If no entry
    // changes, the answer is "FAILED".
    const next = firmware
      .split(',')
      .map((entry) =>
        entry.startsWith(`${board} `) ? entry.replace(/\.(\d+)/, (_, minor) => `.${Number(minor) + 1}`) : entry,
      )
      .join(',');
    if (row) home.rows.patch(row, { firmware: next });
    return JSON.stringify({ WRITE: next === firmware ? 'FAILED' : 'OK', C_VER: firmware, ERROR: '' });
  });
}

/**
 * Holds how many milliseconds the hub is ahead of the home's clock, not a time, so the hub's clock
 * runs on by itself.
 */
const clockKey = (uid: string) => `clock_${uid}`;

/** Writes the time of a hub, whose clock runs on between two requests. It may be some milliseconds ahead. */
export function tellTime(home: Home, uid = ''): void {
  const row = home.rows.find(uid, deviceSystem.group);
  // A hub that was never set has an offset of 0. The row is written only if it is more than 15
  // seconds off: 10 seconds leave it alone, 20 update it.
  const time = home.clock.now() + Number(home.keys.get(clockKey(uid)) ?? 0);
  const told = deviceSystem.read(row).clock?.getTime() ?? 0;
  if (row && Math.abs(time - told) > CLOCK_STEP) home.rows.patch(row, { clock: hubClock.write(new Date(time)) });
}

const radioFrom =
  (radioSource: string): Effect =>
  (home, [uid = '']) => {
    const row = home.rows.find(uid, acSystem.group);
    if (row) home.rows.patch(row, { radioSource });
  };

/** What hubs send round through the cloud is back when that is there. */
function throughCloud(home: Home, key: string, arrive: () => void) {
  // While the cloud is away this waits another round trip and asks again, so the change is late
  // but not lost.
  const arriveNow = () => (home.isCloudAway() ? throughCloud(home, key, arrive) : arrive());
  home.clock.after(ROUND_TRIP, arriveNow, key);
}

export const deviceSystemEffects = {
  infoHwlist: firmwareList,
  infoPing: () => 'pong',
  infoNetwork,
  infoLastButton: lastButton,

  activateDevsFav: activateDeviceFavourite,
  changePageName(home, row, page, name = '') {
    const rename = () => home.rows.patch(row, { [`pageNames.${page}`]: name.replaceAll('|', '') });
    throughCloud(home, `page ${page} ${row[0]}`, rename);
  },
  configTag1(home, row, text = '') {
    // The tag of the row passed in is written first, so the new text shows only after its way
    // through the cloud.
    home.rows.patch(row, { tag1: deviceSystem.read(row).tag1 });
    throughCloud(home, `tag ${row[0]}`, () => home.rows.patch(row, { tag1: text }));
  },
  executeAllOnOff: switchAll,
  otaUpload: upload,
  pair: pairDevice,
  pairQ418ToQMVT: radioFrom('0'),
  pairCPUToQMVTRevert: radioFrom('1'),
  renameLightingSys(home, [uid = ''], name = '') {
    const row = home.rows.find(uid, hub.group);
    if (row) home.rows.patch(row, { DeviceName: name });
    // The account lists its hubs by name, too.
    const system = home.rows.find(uid, 'access');
    if (system) home.rows.patch(system, { name });
  },
  renameWallController(home, [uid = ''], name = '') {
    for (const row of home.rows.list(tablet.group, uid)) home.rows.patch(row, { TabletName: name });
  },
  resetBridge: restart,
  resetCPUAndBridge: restartController,
  setConfigPassword: setPassword,
  // The parts are joined with the codec's own separator. A time that can't be read leaves the
  // clock as it was.
  setSystemTime(home, [uid = ''], ...time) {
    const told = hubClockArguments.read(hubClockArguments.spread?.join(time));
    if (told) home.keys.set(clockKey(uid), String(told.getTime() - home.clock.now()));
  },
  // Just the waiting key is written: infoNetwork tells the old settings until a restart moves the
  // new ones over.
  setHubNet: (home, [uid = ''], ...settings) => void home.keys.set(network(uid, true), settings.join('|')),
} satisfies Record<string, Effect>;
