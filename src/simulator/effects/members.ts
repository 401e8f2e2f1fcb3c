/** What global scenes and recipes do to the components that they name. */
import {
  acFavourite,
  acSystem,
  camera,
  device,
  deviceFavourite,
  deviceSystem,
  globalScene,
  irrigationSystem,
  localScene,
  program,
  type Row,
  securitySystem,
  speaker,
  splitFavourite,
  splitSystem,
  splitUnit,
  station,
  vrfFavourite,
  vrfUnit,
  zone,
} from '../../protocol';
import { readMember, recSubTyp2IntMap, vrfMembers } from '../../protocol/texts/memberKeys';
import { splitFanOf } from '../../protocol/texts/splitFan';
import { acunitFanMap, acunitModeMap, acunitSleepTimerMap } from '../../protocol/words/acNames';
import { rainWaits } from '../../protocol/words/rainWaits';
import { zoneModes } from '../../rules/option';
import { CLOUD, type Home } from '../home';
import { isOnline, linkOf } from '../queries/hubs';
import { behaviourOf } from '../traffic';
import { setSign } from './cameraSigns';
import { orderProgram } from './irrigation';
import { playStateOf } from './speaker';

type Values = readonly unknown[];
type Action = (home: Home, row: Row, ...values: string[]) => void;

/**
 * Typed loosely because the codes come from scenes as plain text; a code without an entry gives
 * undefined, which the actions below turn into an empty text.
 */
const modes: Readonly<Record<string, string>> = acunitModeMap;
const fans: Readonly<Record<string, string>> = acunitFanMap;
const sleepTimers: Readonly<Record<string, string>> = acunitSleepTimerMap;
/**
 * Anything but 1 counts as off, a missing code too.
 */
const onOff = (code = '') => (code === '1' ? 'On' : 'Off');

/**
 * Builds an action that passes on only the first value, translated by `text` where the command
 * wants a word instead of a code.
 */
const send =
  (name: string, text: (code: string) => string = (code) => code): Action =>
  (home, row, code = '') =>
    home.command(row, name, text(code));

/** "=", 2350 or "=", 23 or 2350 alone sets a temperature; "+" and "-" change it by so much. */
const setpointWith =
  (name: string, field: string): Action =>
  (home, row, sign = '', value = sign) => {
    // Numbers above 100 are taken as hundredths: 2350 becomes 23.5, while 23 stays 23. With a
    // single value, `value` falls back to `sign`, so "2350" alone is an absolute setting.
    const amount = Number(value) > 100 ? Number(value) / 100 : Number(value);
    // Rows hold hundredths and the command takes degrees: a stored 2200 with "+" and 1 is sent as
    // "23.0". The row is read afresh so that the step starts from the present setpoint.
    const present = Number(home.rows.get(home.rows.now(row), field)) / 100;
    const wanted = sign === '+' ? present + amount : sign === '-' ? present - amount : amount;
    home.command(row, name, wanted.toFixed(1));
  };

const lamp: Readonly<Record<string, Action>> = {
  power: send('toggleLightPower'),
  brightness: send('setLightBrightness'),
  colorTemperature: send('setLightColorTemp'),
  // A fifth value of 0 leaves colour mode. Otherwise the three parts are packed into one number,
  // red highest: 255, 128, 0 gives 16711680 + 32768 + 0 = 16744448.
  color: (home, row, red, green, blue, colour) =>
    colour === '0'
      ? home.command(row, 'setRGBLightMode', '0')
      : home.command(row, 'setLightColorRGB', String(Number(red) * 65_536 + Number(green) * 256 + Number(blue))),
  fx: send('setLightFx'),
  acceleration: send('setLightAcce'),
  openClose: (home, row, position = '') => {
    // Only the blind type takes a position. The others get the same order for opening and closing,
    // so it is sent only if the reed disagrees with the wish: an open door asked to open gets
    // none, as the order would reverse it.
    const { Type, Reed } = device.read(home.rows.now(row));
    if (Type === 'CACRB') home.command(row, 'setRollerBlindPos', position);
    else if ((Reed === 'Open') !== (position === '1')) home.command(row, 'toggleLightPower', '1');
  },
  tempctrlSetpoint: setpointWith('setTempControlSetpoint', 'TcSet'),
};

/**
 * Favourites and local scenes differ only in their two command names; starting one takes no
 * values, while its schedule passes on the code.
 */
const run = (name: string, scheduleCommand: string): Readonly<Record<string, Action>> => ({
  favActivate: (home, row) => home.command(row, name),
  scheduleEn: send(scheduleCommand),
});

/** A speaker is named behind the volume; for all of them nobody is. */
const speakers =
  (fields: (value: string, row: Row) => Readonly<Record<string, string>>): Action =>
  (home, _row, value = '', name = '') => {
    // An empty name matches every speaker, which lets the single and the "All" fields share one
    // action.
    for (const row of home.rows.list(speaker.group))
      if (name === '' || speaker.read(row).name === name) home.rows.patch(row, fields(value, row));
  };
/**
 * Play and pause ignore the value, but it still has to be there, since the name is read from
 * second place.
 */
const [play, pause, volume] = [
  speakers((_, row) => ({ playState: playStateOf(row, true) })),
  speakers((_, row) => ({ playState: playStateOf(row, false) })),
  speakers((percent) => ({ volume: percent })),
];

/**
 * Both durations are in milliseconds: half a minute for the siren, three seconds for the chime.
 */
const SIREN = 30_000;
const CHIME = 3000;

/** Sounds at a camera for a while. */
const sounds =
  (sign: 'siren' | 'chime', ms: number): Action =>
  (home, row) => {
    const { camKey } = camera.read(row);
    setSign(camKey, sign, true);
    // The key holds sign and camera, so sounding again starts the time over, and a chime on the
    // same camera doesn't cut its siren short.
    home.clock.after(ms, () => setSign(camKey, sign, false), `${sign} ${camKey}`);
  };
const soundSiren = sounds('siren', SIREN);

/**
 * Looked up by group, then by the field of the member key. A new field needs only an entry here;
 * one without an entry is passed over by carryOut.
 */
const actions: Readonly<Record<string, Readonly<Record<string, Action>>>> = {
  [acSystem.group]: {
    power: send('toggleAirconPower', onOff),
    mode: send('toggleAirconMode', (code) => modes[code] ?? ''),
    fanspeed: send('toggleAirconFanspeed', (code) => fans[code] ?? ''),
    setpoint: setpointWith('setAirconSetpoint', 'setpoint'),
    sleeptimer: send('toggleAirconSleepTimer', (minutes) => sleepTimers[minutes] ?? ''),
    wendexon: send('toggleAirconWendexOnOff', (code) => (code === '1' ? 'WendexOn' : 'WendexOff')),
    airpureon: send('toggleAirPureOn'),
  },
  [zone.group]: {
    zoneMode: send('setZoneMode', (code) => zoneModes[Number(code) - 1]?.[0] ?? ''),
    setpoint: setpointWith('setAirconZoneSetpoint', 'setpoint'),
    maxAir: send('setAirconZoneMaxAir'),
  },
  [acFavourite.group]: run('activateAirconFav', 'toggleAirconSchedule'),
  [deviceSystem.group]: { power: send('executeAllOnOff', onOff) },
  [device.group]: lamp,
  [deviceFavourite.group]: {
    // The favourite's own row gives hub and slot, but the command is addressed to the device
    // system of that hub.
    favActivate: (home, [uid = '', , slot = '']) =>
      home.command([uid, deviceSystem.group, '0', '5'], 'activateDevsFav', slot),
    scheduleEn: send('toggleDevsSchedule'),
  },
  [irrigationSystem.group]: {
    power: send('toggleReticSysEnabled', onOff),
    // Scenes give the share of the normal time, the row its distance from 100: 80 is stored as
    // -20, which runProgram turns into a factor of 0.8.
    ratio: (home, row, percent) => void home.rows.patch(row, { Ratio: String(Number(percent) - 100) }),
    rainWait: send('toggleReticRainwait', (days) => rainWaits[Number(days)] ?? 'Fine'),
  },
  [station.group]: { mode: send('setReticStationMode') },
  [program.group]: {
    favActivate: orderProgram('1'),
    scheduleEn: send('toggleReticSchedule'),
  },
  [localScene.group]: run('start', 'toggleSceneLocalSchedule'),
  [speaker.group]: { play, playAll: play, pause, pauseAll: pause, volume, volumeAll: volume },
  [securitySystem.group]: {
    confArmMode: send('setArmMode'),
    // Reaches every camera on the same hub as the security system, each with its own timer.
    alarmAll(home, [uid]) {
      for (const row of home.rows.list(camera.group, uid)) soundSiren(home, row);
    },
  },
  [camera.group]: {
    alarm: soundSiren,
    dingdong: sounds('chime', CHIME),
    // Unlike siren and chime, the light has no timer and stays until it is set again.
    camLED: (_home, row, on) => setSign(camera.read(row).camKey, 'light', on === '1'),
  },
  [splitSystem.group]: {
    // Takes no account of the value: the field name alone says whether it is on or off.
    allon: (home, row) => home.command(row, 'splitAllOnOff', 'On'),
    alloff: (home, row) => home.command(row, 'splitAllOnOff', 'Off'),
  },
  [splitFavourite.group]: run('activateSplitFav', 'toggleSplitSchedule'),
  [splitUnit.group]: {
    power: send('toggleSplitUnitPower', onOff),
    mode: send('toggleSplitUnitMode', (code) => modes[code] ?? ''),
    fanspeed: (home, row, code) => {
      // The brand comes from the unit's row because a fan code is translated per brand; a code
      // without a translation becomes Auto.
      const brand = Number(home.rows.get(row, 'brand')) as 1 | 2 | 3;
      home.command(row, 'toggleSplitUnitFanspeed', splitFanOf(brand, Number(code)) ?? 'Auto');
    },
    setpoint: setpointWith('setSplitUnitSetpoint', 'Setpoint'),
    swing: send('setSplitUnitSwing'),
    sleeptimer: send('toggleSplitUnitSleepTimer', (minutes) => sleepTimers[minutes] ?? ''),
  },
  [vrfUnit.group]: {
    power: send('toggleVrfUnitPower', onOff),
    mode: send('toggleVrfUnitMode', (code) => modes[code] ?? ''),
    fanspeed: send('toggleVrfUnitFanspeed', (code) => fans[code] ?? ''),
    setpoint: setpointWith('setVrfUnitSetpoint', 'FCUSetpoint'),
    sleeptimer: send('toggleVrfUnitSleepTimer', (minutes) => sleepTimers[minutes] ?? ''),
  },
  [globalScene.group]: { favActivate: (home, row) => home.command(row, 'start') },
  [vrfFavourite.group]: run('activateVrfFavor', 'toggleVrfSchedule'),
};

/** The cloud brings nothing to a hub that it doesn't reach, or that refuses. */
const isTaken = (home: Home, uid: string) =>
  uid === CLOUD || (isOnline(linkOf(home, uid)) && (behaviourOf(uid).answer ?? 'ok') === 'ok');

/** Sets what a member key names. Members that are gone, or unknown, are passed over. */
export function carryOut(home: Home, memberKey: string, values: Values): void {
  // A member key carries the hub, the words for the kind of component, its index and the field to
  // set.
  const { uid, words, idx, field } = readMember(memberKey);
  // Checked before any row is touched, so a member on an unreachable or refusing hub changes
  // nothing.
  if (!isTaken(home, uid)) return;
  // Words that neither map knows end as an empty group, for which the table of actions has no
  // entry.
  const group = recSubTyp2IntMap[words] ?? vrfMembers[words] ?? '';
  // Speakers are found by the name behind their volume.
  const row = group === speaker.group ? home.rows.list(group, uid)[0] : home.rows.find(uid, group, idx);
  // Cutting off the prefix lets prefixed fields use the same entries as plain ones. Values may
  // come nested one level deep: [[255, 128, 0]] reaches the action as three separate texts. For
  // speakers the row only shows that the hub has one, as their actions go through the list
  // themselves.
  if (row) actions[group]?.[field.replace(/^daikinsplit/, '')]?.(home, row, ...values.flat().map(String));
}
