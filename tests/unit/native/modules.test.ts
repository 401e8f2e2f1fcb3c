/*
 * Runs the native modules for cameras, scanner and call screen against the simulated home. Each
 * test subscribes to the events it cares about through listenTo, calls a module, and moves
 * simulated time on with advance, since the answers come with a delay. The payloads gather in
 * heard, in the order they arrive and without the names of their events. The home is reset before
 * each test, and the listeners and the camera picture are cleared after it.
 */
import { afterEach, beforeEach, describe, expect, test } from 'vitest';

import { library } from '../../../src/native';
import { camOf, faceCamera, securityCameras } from '../../../src/native/cameras';
import { qrCapture } from '../../../src/native/modules';
import { camera, keyOf } from '../../../src/protocol';
import { simulatedModules } from '../../../src/simulator';

const HUB = 'a1b2c3d4e';
/**
 * These are functions because the home is reset before each test and a snapshot changes the row;
 * each call reads the row as it is now.
 */
const [doorbell, driveway] = ['0', '1'].map((idx) => () => simulatedHome.row(HUB, '21', idx) ?? []) as [
  () => readonly string[],
  () => readonly string[],
];
let heard: string[];
let stops: (() => void)[];

/**
 * This replaces stops rather than adding to it, so a second call in one test would leave the first
 * listeners subscribed.
 */
const listenTo = (...events: string[]) => {
  stops = events.map((event) => library.on(event, (payload) => heard.push(payload)));
};

beforeEach(() => {
  simulatedHome.reset('family');
  heard = [];
  stops = [];
});
afterEach(() => {
  for (const stop of stops) stop();
  simulatedModules.cameraPicture.setState({ state: 'stopped' });
});

test.each([
  ['plays', {}, 5000, ['loading', 'playing'], 'playing'],
  ['is out of reach', { reach: 'none' }, 5000, ['loading', 'camconnerror'], 'stopped'],
] as const)('a live view %s', async (_, behaviour, ms, states, shown) => {
  listenTo('onCamViewResult');
  simulatedHome.behave(HUB, behaviour);
  await securityCameras.liveView(...camOf(driveway()));
  await simulatedHome.advance(ms);
  expect(heard).toEqual(states);
  expect(simulatedModules.cameraPicture.getState()).toMatchObject({ state: shown, name: 'Driveway' });
});

// The view is stopped before any time has passed, so 'playing' must not turn up in the 5 seconds
// after. The recording is never stopped by the test, yet 'stopped' arrives within 10 seconds.
test('a view that was left while it connected stays closed, and a recording ends by itself', async () => {
  listenTo('onCamViewResult');
  await securityCameras.liveView(...camOf(doorbell()));
  await securityCameras.stopView();
  await simulatedHome.advance(5000);
  expect(heard).toEqual(['loading', 'stopped']);
  await securityCameras.playback(...camOf(doorbell()), '1798000000', '0', '8');
  await simulatedHome.advance(10_000);
  expect(heard.slice(2)).toEqual(['loading', 'playing', 'stopped']);
});

test.each([
  ['the doorbell', doorbell, ['1']],
  ['an outdoor camera', driveway, ['auto', '0']],
])('%s tells only of what it has', async (_, row, answers) => {
  listenTo('onCheckDoorbellLEDExist', 'onCheckSpotlightEn', 'onCheckSpotlightOn');
  await securityCameras.requestSettings(...camOf(row()));
  await simulatedHome.advance(10);
  // Both sides are sorted because the order of the answers doesn't matter. The doorbell gives one
  // answer, the outdoor camera two, and events that don't apply stay silent.
  expect(heard.sort()).toEqual([...answers].sort());
});

test('a setting is kept, and a snapshot changes the picture and its tag', async () => {
  listenTo('onCheckCamSensitivity');
  await securityCameras.setSetting(...camOf(driveway()), 'sensitivity', '8');
  await securityCameras.requestSettings(...camOf(driveway()));
  await simulatedHome.advance(10);
  // The event comes twice in all, and the request made after the change still tells 8.
  expect(heard).toEqual(['8', '8']);

  const before = camera.read(driveway());
  await securityCameras.snapshot(...camOf(driveway()));
  const after = camera.read(driveway());
  // The row keeps its key although its contents change, so whoever looks the camera up by key
  // still finds it after a snapshot.
  expect(keyOf(after.row)).toBe(keyOf(before.row));
  expect(after.snapshotTag).toMatch(/^\w{9}$/);
  expect(after.snapshot).not.toBe(before.snapshot);
});

test('a face is captured, and a code is read once for each time that the scanner was armed', async () => {
  listenTo('onSavingFace', 'onFaceModelUpdated', 'onQRCodeCaptured');
  // A code held up before the scanner is armed is lost. Arming it once lets 'first' through, and
  // 'second' is ignored because that one reading is used up.
  simulatedModules.holdCode('too early');
  await qrCapture.captureqrcode('installwizard');
  simulatedModules.holdCode('first');
  simulatedModules.holdCode('second');
  void faceCamera.snapshot(HUB, 'Theo');
  await simulatedHome.advance(3000);
  expect(heard).toEqual(['first', expect.stringMatching(/^Theo\|\|iVBOR/), '{"MangFace":"Add"}']);
});

describe('the call screen', () => {
  const { callScreen } = simulatedModules;
  // Gives the first cell of the first row stored under app_next, where a job waits for the app.
  const jobs = () => simulatedHome.query(['GetMMKV', 'app_next'])[0]?.[0];
  beforeEach(() => listenTo('onReceivingNewIncomingCall', 'onIncomingCallAnswered'));

  test('rings, and tells the app that somebody has answered', async () => {
    simulatedHome.ring();
    expect(callScreen.call.getState().name).toBe('Front Door');
    callScreen.answer();
    callScreen.answer();
    await simulatedHome.advance(10);
    // One entry is for the ring and one for the answer; the second answer() adds nothing. As the
    // app was running, no job is left.
    expect([heard, jobs()]).toEqual([['DBL7F20A11', 'DBL7F20A11'], '']);
  });

  test('leaves a job for an app that was closed', async () => {
    simulatedHome.ring('', 'closed');
    callScreen.answer();
    await simulatedHome.advance(10);
    // With the app closed no event is heard, and the answer is kept as a job instead.
    expect([heard, jobs()]).toEqual([[], 'AnswerDoorbell_DBL7F20A11_1']);
  });

  test('is silent after a while, or when somebody declines', async () => {
    // The call ends either because 31 seconds pass or because it is declined; await copes with
    // both, whether or not a promise comes back. An empty camKey means that no call is left.
    for (const end of [() => simulatedHome.advance(31_000), callScreen.decline]) {
      simulatedHome.ring();
      await end();
      expect(callScreen.call.getState().camKey).toBe('');
    }
  });
});
