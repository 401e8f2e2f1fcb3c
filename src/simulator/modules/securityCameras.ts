/** Stands in for the module of the security cameras. Its surfaces show `cameraPicture`. */

import { accessory, camera, type Row, securityEvent } from '../../protocol';
import { events } from '../../protocol/events';
import { doorRecordings } from '../../protocol/texts/doorRecordings';
import { clamp } from '../../values/numbers';
import { isObject, parseJson, readNumber } from '../../values/parse';
import { deviceAtHand } from '../atHand';
import { seedOf } from '../cloud/chance';
import { setSign } from '../effects/cameraSigns';
import type { Home } from '../home';
import { isContact } from '../queries/sensors';
import { home } from '../running';
import { takeSnapshot } from '../snapshot';
import { arrival } from '../traffic';
import { cameraPicture } from './cameraPicture';
import { playView, stopView, type Tell } from './cameraView';

/** Camera key, two credentials, model code, firmware: what every camera method begins with. */
type Cam = readonly [camKey: string, secret1: string, secret2: string, modelCode: string, firmware: string];

/**
 * PAIRING and RESTART are milliseconds for the clock, while DAY counts seconds, as the recording
 * times do.
 */
const PAIRING = 5000;
const RESTART = 10_000;
const DAY = 24 * 3600;

/**
 * Keys are compared over the camera rows of all hubs and the first match wins. An unknown key
 * gives undefined, which `play` shows as a failed connection and `reach` turns into an error.
 */
const find = ({ rows }: Home, camKey: string): Row | undefined =>
  rows.list(camera.group).find((row) => camera.read(row).camKey === camKey);

/**
 * Asks for the running home at each call, so a picture that changes later tells the home running
 * by then.
 */
const tell: Tell = (state) => home().emit('onCamViewResult', state);

/**
 * The parts of a view that a caller may choose. `play` works out name, rotation and whether the
 * camera is reached.
 */
type Film = Pick<Parameters<typeof playView>[1], 'seconds' | 'age' | 'isTalking'>;

/**
 * Doesn't go through `reach`: an unknown camera or a hub that doesn't answer "ok" must not reject
 * here. It still shows "loading", and a second later `playView` tells "camconnerror".
 */
async function play(camKey: string, film: Film = {}): Promise<void> {
  const simulated = home();
  const row = find(simulated, camKey);
  const answer = row ? await arrival(simulated, row[0] ?? '') : 'unreachable';
  // Settings are kept as text, so "2" becomes 2 here; a camera never turned gets 0.
  const rotation = Number(settingsOf(simulated, camKey).rotation ?? 0);
  const name = row ? camera.read(row).name : '';
  playView(tell, { name, isReached: answer === 'ok', rotation, camKey, ...film });
}

/** Takes an order to the cameras of a hub, which may be late, silent or refuse. */
async function reachHub(uid: string): Promise<void> {
  // Refusal and silence both become a rejection, so a caller that awaits this first changes
  // nothing when the order didn't arrive.
  if ((await arrival(home(), uid)) !== 'ok') throw new Error('The camera does not take it');
}

async function reach(camKey: string): Promise<Row> {
  const row = find(home(), camKey);
  if (!row) throw new Error('There is no such camera');
  await reachHub(row[0] ?? '');
  // The wait for the hub gives rows time to change, so the row is asked for again after it.
  return home().rows.now(row);
}

/** Where the camera looks after a turn. */
const turns: Readonly<Record<string, readonly [pan: number, tilt: number]>> = {
  left: [-0.25, 0],
  right: [0.25, 0],
  up: [0, 0.25],
  down: [0, -0.25],
};
/**
 * Keeps the view within its range: four turns to the right lead from 0 to 1, and a fifth stays at
 * 1.
 */
const limited = (value: number) => clamp(value, -1, 1);

interface Setting {
  event: string;
  /**
   * What is told until `setSetting` has kept something else; for facts it is what is told each
   * time.
   */
  value: string;
  /** The models that have it, by how their names begin; all when missing. */
  models?: readonly string[];
  /** What outdoor cameras say in place of "1" or "true". */
  on?: string;
  /** The camera doesn't report what it was told: it has to be asked. */
  isQuiet?: true;
}
/**
 * These are beginnings of model names, so "CAM" covers "CAMBX1Q" and the outdoor "CAMBOE…" models
 * too, but no doorbell.
 */
const indoorAndOutdoor = ['CAM'];
const outdoor = ['CAMBOE'];
const doorbells = ['DBL'];

/** What can be set, by the names of `setSetting`. */
const settings: Readonly<Record<string, Setting>> = {
  volume: { event: 'onCheckCamVolume', value: '60', models: ['DBL', 'CAMBX', 'CAMBOEP'] },
  sensitivity: { event: 'onCheckCamSensitivity', value: '5' },
  starlight: { event: 'onCheckCamStarlight', value: '1', models: indoorAndOutdoor },
  rotation: { event: 'onCheckCamRotation', value: '0', models: indoorAndOutdoor },
  wdr: { event: 'onCheckCamWDR', value: 'false', models: indoorAndOutdoor, on: '1' },
  tracking: { event: 'onCheckAutoTrackingOn', value: '0', models: ['CAMBOEP'], on: 'true', isQuiet: true },
  recordMode: { event: 'onCheckRecordMode', value: '1', isQuiet: true },
  ledAuto: { event: 'onCheckDoorbellLEDAuto', value: '1', models: doorbells },
  ledOn: { event: 'onCheckDoorbellLEDOn', value: '1', models: doorbells },
  spotlightEn: { event: 'onCheckSpotlightEn', value: 'true', models: outdoor, on: 'auto', isQuiet: true },
  spotlightOn: { event: 'onCheckSpotlightOn', value: '0', models: outdoor, on: '2', isQuiet: true },
};
/**
 * Told along with the settings, but `setSetting` doesn't know them, so they can't be changed.
 */
const facts: readonly Setting[] = [
  { event: 'onCheckCamSDCard', value: '32 GB' },
  { event: 'onCheckCamSignal', value: '84' },
  { event: 'onCheckCamBatt', value: '76' },
  { event: 'onCheckCamHasWDR', value: 'true', models: indoorAndOutdoor },
  { event: 'onCheckDoorbellLEDExist', value: '1', models: doorbells },
];
const sensorFacts: readonly Setting[] = [
  { event: 'onCheckDoorSensorStatus', value: '0' },
  { event: 'onCheckDoorSensorBatt', value: '64' },
];
/**
 * Kept apart from `settings` because `tellSettings` adds it only for a camera with a contact
 * sensor.
 */
const sensorSiren: Setting = { event: 'onCheckDoorSensorSiren', value: '1' };

/**
 * Tells one value, or nothing when the model doesn't have the setting.
 */
function report(simulated: Home, row: Row, { event, models, on }: Setting, value: string): void {
  const { model } = camera.read(row);
  const isOn = value === '1' || value === 'true';
  // Only a value that means "on" is reworded, and only for outdoor models: `wdr` set to "true" is
  // told as "1" by a "CAMBOE…" model but stays "true" for "CAMBX1Q". "0" and "false" pass
  // unchanged.
  const text = on && isOn && outdoor.some((start) => model.startsWith(start)) ? on : value;
  if (!models || models.some((start) => model.startsWith(start))) simulated.emit(event, text);
}

const settingsKey = (camKey: string) => `camera_${camKey}`;
/**
 * Anything kept that isn't an object counts as nothing set, so callers can spread the result or
 * read from it without a check.
 */
const settingsOf = ({ keys }: Home, camKey: string) => {
  const kept = parseJson(keys.get(settingsKey(camKey)));
  return isObject(kept) ? kept : {};
};

/**
 * Tells the quiet settings as well, since this is the asking they wait for.
 */
function tellSettings(simulated: Home, row: Row): void {
  const { camKey, firmware } = camera.read(row);
  const kept = settingsOf(simulated, camKey);
  const hasSensor = simulated.rows
    .list(accessory.group)
    .map(accessory.read)
    .some((part) => part.camKey === camKey && isContact(part));
  // Parsed JSON may hold anything, so a kept value counts only when it is text; otherwise the
  // default is told.
  const own = Object.entries({ ...settings, ...(hasSensor && { sensorSiren }) }).map(([name, setting]) => ({
    ...setting,
    value: typeof kept[name] === 'string' ? kept[name] : setting.value,
  }));

  simulated.emit('onCheckCamFirmwareVersion', `${camKey}||FW_V${firmware}`);
  for (const setting of [...own, ...facts, ...(hasSensor ? sensorFacts : [])])
    report(simulated, row, setting, setting.value);
}

/** When recordings of the day begin, in seconds from its start: one every few hours, and one for each event. */
function recordings(simulated: Home, camKey: string, dayStart: number, dayEnd: number): number[] {
  const now = simulated.clock.now() / 1000;
  const happened = simulated.rows
    .list(securityEvent.group)
    .map(securityEvent.read)
    .filter(({ sourceKey, image, time = 0 }) => {
      // An event belongs to the camera that caused it, and also to each camera whose recording is
      // listed in its `image`.
      const hasSeen =
        sourceKey === camKey || doorRecordings.read(image).some((recording) => recording.camKey === camKey);
      // The start belongs to the day and the end doesn't, so an event at midnight is counted in
      // one day only.
      return hasSeen && time >= dayStart && time < dayEnd;
    })
    .map(({ time = 0 }) => time - dayStart);
  // The key's seed shifts all five by the same amount, under 15 minutes, so a camera gives the
  // same times whenever it is asked. 0.29 of a day is 25,056 seconds, shortly before seven.
  const usual = [0.29, 0.36, 0.52, 0.71, 0.8].map((part) => Math.round(part * DAY) + (seedOf(camKey) % 900));
  // Usual recordings still to come are left out: at noon (43,200) just the first two of the five
  // remain. The comparison is needed because a plain sort orders numbers as text, with 9000 behind
  // 25056.
  return [...happened, ...usual.filter((offset) => dayStart + offset < now)].sort((one, other) => one - other);
}

/**
 * The last six base-36 digits of the clock's milliseconds; they come round again after 36^6 ms,
 * about 25 days.
 */
const keyEnding = () => home().clock.now().toString(36).toUpperCase().slice(-6);

/**
 * Most orders await `reach` first and reject without an effect when it fails. Their results come
 * as events, not as return values.
 */
export const securityCameras = {
  async initCamSDK() {},

  liveView: (...[camKey]: Cam) => play(camKey),
  callMode: (...[camKey]: Cam) => play(camKey, { isTalking: true }),
  // Needs no hub, so a view can be closed while its camera is out of reach. It also cancels the
  // step that `playView` has waiting.
  stopView: async () => stopView(tell),
  /** Plays a recording from `start`; the code is "0" for the memory card, else that of an event. */
  playback: (...args: [...Cam, start: string, code: string, duration: string]) =>
    play(args[0], {
      age: home().clock.now() - Number(args[5]) * 1000,
      seconds: readNumber(args[7]) || 15,
    }),

  /** Answered by `onRecvRecordTimes`; the day's start and end are Unix seconds. */
  async getRecordStartTimes(...args: [...Cam, dayStart: string, dayEnd: string]) {
    // The five values of `Cam` come first, so a method's own arguments start at index 5.
    const [dayStart = 0, dayEnd = 0] = args.slice(5).map(Number);
    await reach(args[0]);
    const offsets = recordings(home(), args[0], dayStart, dayEnd);
    // The offsets count from the day's start, which goes in front: 86400 with two recordings gives
    // "86400||25100|31200", and a day without any gives "86400||".
    home().emit('onRecvRecordTimes', `${dayStart}||${offsets.join('|')}`);
  },

  /** Through the camera that plays. */
  async talk(state: 'start' | 'stop') {
    cameraPicture.setState({ isTalking: state === 'start' });
  },
  async siren(...args: [...Cam, on: '1' | '0']) {
    const [camKey, , , , , on] = args;
    await reach(camKey);
    setSign(camKey, 'siren', on === '1');
  },
  async turn(...args: [...Cam, direction: 'left' | 'right' | 'up' | 'down']) {
    await reach(args[0]);
    const [pan, tilt] = turns[args[5]] ?? [0, 0];
    // Adds to the picture as it is after the wait, so turns sent quickly one after another add up.
    cameraPicture.setState((now) => ({ pan: limited(now.pan + pan), tilt: limited(now.tilt + tilt) }));
  },
  async snapshot(...[camKey]: Cam) {
    takeSnapshot(home(), await reach(camKey));
  },
  async record(...args: [...Cam, state: 'start' | 'stop']) {
    await reach(args[0]);
    home().emit('onStartRecordingCam', args[5] === 'start' ? 'true' : 'done');
  },
  /** The camera turns here when the accessory reports something. */
  async savePreset(...args: [...Cam, accessoryKey: string]) {
    await reach(args[0]);
    home().emit('onSensorPresetResult', 'ok');
  },

  /** Answered by every `onCheck…` event that the model has. */
  async requestSettings(...[camKey]: Cam) {
    tellSettings(home(), await reach(camKey));
  },
  async setSetting(...args: [...Cam, name: string, value: string]) {
    const [camKey, , , , , name, value] = args;
    const setting = { ...settings, sensorSiren }[name];
    // Comes before the check of the name, so an unreachable camera rejects even for an unknown
    // setting, while a reached one ignores it.
    const row = await reach(camKey);
    if (!setting) return;
    // Read, merged and written without a wait between, after the hub has answered: two settings
    // changed at once both stay.
    home().keys.set(settingsKey(camKey), JSON.stringify({ ...settingsOf(home(), camKey), [name]: value }));
    // The camera's row holds this one too, always as "1" or "0", whichever spelling was sent.
    if (name === 'wdr') home().rows.patch(row, { WDR: value === 'true' || value === '1' ? '1' : '0' });
    if (name === 'rotation') cameraPicture.setState({ rotation: Number(value) });
    // A quiet setting is kept but not told; the app learns it from `requestSettings`.
    if (!setting.isQuiet) report(home(), row, setting, value);
  },
  async restart(...[camKey]: Cam) {
    await reach(camKey);
    stopView(tell);
    // The promise is settled long before this: the event ten seconds later says that the view can
    // be opened again.
    home().clock.after(RESTART, () => home().emit('refreshCamView'), 'camera restart');
  },

  /** Answered by `onPairedCamera`; the last argument is the security system's `accessoryKey`. */
  async pair(uid: string, accessoryKey: string) {
    // The new camera has no row yet that `reach` could find, so the hub is asked directly.
    await reachHub(uid);
    // Put together before the pairing time runs, so key and model are those of the moment of
    // asking.
    const found = {
      uid,
      accessoryKey,
      Name: 'New Camera',
      CamKey: `CAM${keyEnding()}`,
      CamSecret: 'simulated',
      Model: deviceAtHand() === 'DBLBOSP' ? 'DBLBOSP' : 'CAMBX1Q',
      Version: '1.2.18',
      SecurityCode: 'simulated',
    };
    home().clock.after(
      PAIRING,
      () => home().emit('onPairedCamera', events.onPairedCamera.write(found)),
      'camera pairing',
    );
  },
  /** Answered by `onRegistedAccessory`. */
  async pairAccessory(...args: [...Cam, uid: string, accessoryKey: string]) {
    // Written with a capital because it goes into `found` under that name, where it ties the
    // sensor to its camera.
    const [CamKey, , , , , uid, accessoryKey] = args;
    await reach(CamKey);
    const found = {
      uid,
      accessoryKey,
      Name: 'New Sensor',
      AccKey: `ACC${keyEnding()}`,
      free: '',
      Model: deviceAtHand() === '010402' ? '010402' : '010401',
      SecurityCode: 'simulated',
      AccPid: '01',
      CamKey,
    };
    home().clock.after(
      PAIRING,
      () => home().emit('onRegistedAccessory', events.onRegistedAccessory.write(found)),
      'camera pairing',
    );
  },
};
