import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { faceCamera, securityCameras } from '../../../src/native/cameras';
import { camera, securityEvent } from '../../../src/protocol';
import { type EventName, events, readEvent } from '../../../src/protocol/events';
import { showCall, showLive, turnBySwipe } from '../../../src/security/camera';
import { cameraEvents } from '../../../src/security/cameraEvents';
import { captureFace } from '../../../src/security/faces';
import { findRecording, recordingAt, recordingDuring } from '../../../src/security/recordings';
import { attendTo, useCameraReports } from '../../../src/security/reports';
import { changeSetting } from '../../../src/security/useCameraSettings';
import { fakeHome } from '../data/fakeHome';

const cameraAt = (idx: string, camKey: string) =>
  camera.write({ model: 'CAMBX1Q', name: 'Porch', camKey, firmware: '2.1.6' }, ['a1b2c3d4e', '21', idx, '5']);
const porch = cameraAt('0', 'K1');
let home: ReturnType<typeof fakeHome>;

beforeEach(() => {
  home = fakeHome();
  attendTo([]);
  attendTo(porch);
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

const tell = (name: EventName, payload = '') => cameraEvents[name]?.(readEvent(name, payload) as never);
const facts = () => useCameraReports.getState().facts;

test.each<[events: [EventName, string][], known: object]>([
  [[['onCheckCamHasWDR', 'true']], { hasWdr: true }],
  [[['onCheckCamSensitivity', '3']], { sensitivity: 5 }],
  [[['onCheckRecordMode', '3']], { recordMode: 0 }],
  [[['onCheckDoorSensorStatus', '1']], { sensorOpen: true }],
  [[['onCheckDoorbellLEDAuto', '0']], { ledAuto: false }],
  // What is on has many words.
  [
    [
      ['onCheckAutoTrackingOn', 'true'],
      ['onCheckCamWDR', '1'],
      ['onCheckDoorbellLEDOn', '2'],
    ],
    { tracking: true, wdr: true, ledOn: true },
  ],
  // A spotlight takes the place of a doorbell's light.
  [
    [
      ['onCheckSpotlightEn', 'true'],
      ['onCheckDoorbellLEDAuto', '0'],
    ],
    { hasLed: true, spotlightEn: true, ledAuto: true },
  ],
])('%j is known as %j', (told, known) => {
  for (const [name, payload] of told) tell(name, payload);
  expect(facts()).toEqual(known);
});

test('a new firmware is told to the hub, that of another camera is ignored', () => {
  tell('onCheckCamFirmwareVersion', 'K2||ABC_V2.1.7');
  expect([facts(), home.commands]).toEqual([{}, []]);
  tell('onCheckCamFirmwareVersion', 'K1||ABC_V2.1.7');
  expect(facts().firmware).toBe('2.1.7');
  expect(home.commands).toEqual([['updateVersion', 'a1b2c3d4e', '21', '0', '0', '2.1.7']]);
});

test.each([
  [-31, 0, 'right'],
  [31, 30, 'left'],
  [0, 31, 'down'],
  [5, -40, 'up'],
  [30, 0, undefined],
  [0, -30, undefined],
  [40, 40, undefined],
])('a finger drawn by %i, %i turns the camera: %s', (x, y, to) => expect(turnBySwipe(x, y)).toBe(to));

test.each([
  [580, 600],
  [480, 600],
  [1130, 1200],
  // The day's last one is found from behind it, too.
  [1340, 1200],
  [1351, undefined],
  [299, undefined],
])('with recordings at 600 and 1200 seconds, a cursor at %i means %s', (cursor, start) =>
  expect(recordingAt([600, 1200], cursor)).toBe(start),
);

test.each([
  [700, 600],
  [600, 600],
  // The day's last one is found, too.
  [1300, 1200],
  [-5, undefined],
])('with recordings at 0, 600 and 1200 seconds, what happened at %i is on that of %s', (moment, start) =>
  expect(recordingDuring([0, 1200, 600], moment)).toBe(start),
);

test.each([',', '||', '#', ' '])('recordings are known behind the day’s start and "%s"', (sign) => {
  tell('onRecvRecordTimes', `1772668800${sign}100|43190`);
  expect(facts().records).toEqual({ dayStart: 1_772_668_800, offsets: [100, 43_190] });
  tell('onRecvRecordTimes', `1772668800${sign}`);
  expect(facts().records?.offsets).toEqual([]);
});

test('each camera plays its own recording of a door: doorbells by its code, others from their card', async () => {
  const noon = new Date(2026, 2, 5, 12).getTime() / 1000;
  const event = securityEvent.write({
    kind: 'reed',
    time: noon,
    image: `K1|15|${noon + 3}|1001||K2|20|${noon + 5}|1002`,
  });
  vi.spyOn(securityCameras, 'getRecordStartTimes').mockImplementation(async (...args) =>
    tell('onRecvRecordTimes', events.onRecvRecordTimes.write({ dayStart: Number(args[5]), offsets: [100, 43_190] })),
  );
  const doorbell = camera.write({ model: 'DBLBOSP', camKey: 'K2' }, ['a1b2c3d4e', '21', '1', '0']);
  expect(await findRecording(porch, event)).toEqual({ start: noon - 10, code: '0', duration: '15' });
  expect(await findRecording(doorbell, event)).toEqual({ start: noon + 5, code: '1002', duration: '20' });
});

test('each question gets its own answer, however late; what nobody waits for any more is not asked', async () => {
  vi.useFakeTimers();
  const [noon, before] = [new Date(2026, 2, 5, 12), new Date(2026, 2, 4, 12)].map((day) => day.getTime() / 1000);
  const eventAt = (time?: number) => securityEvent.write({ kind: 'human', time });
  const asked = vi
    .spyOn(securityCameras, 'getRecordStartTimes')
    .mockImplementation(async (...[camKey, , , , , from]) => {
      const offsets = [camKey === 'K1' ? 43_000 : 43_100];
      setTimeout(() => tell('onRecvRecordTimes', events.onRecvRecordTimes.write({ dayStart: +from, offsets })), 2500);
    });
  const yard = cameraAt('1', 'K2');
  const found = [
    findRecording(porch, eventAt(before)),
    findRecording(porch, eventAt(noon), () => false),
    findRecording(yard, eventAt(noon)),
  ].map((finding) => finding.catch(() => 'nothing'));
  attendTo(yard);
  await vi.advanceTimersByTimeAsync(6000);
  const [first, unwanted, last] = await Promise.all(found);
  expect([first, last]).toMatchObject([{ start: (before ?? 0) - 200 }, { start: (noon ?? 0) - 100 }]);
  expect([unwanted, asked.mock.calls.length]).toEqual(['nothing', 2]);
});

test.each([
  ['tells it', { volume: '80' }, {}, true],
  ['tells it when it is asked', {}, { volume: '80' }, true],
  ['never tells it', {}, { sdCard: '32 GB' }, true],
  ['has it otherwise', {}, { volume: '60' }, false],
] as const)('a change that a camera has taken, which %s', async (_, atOnce, whenAsked, isDone) => {
  vi.useFakeTimers();
  const report = (told: { volume?: string; sdCard?: string }) => async () => {
    if (told.volume) tell('onCheckCamVolume', told.volume);
    if (told.sdCard) tell('onCheckCamSDCard', told.sdCard);
  };
  tell('onCheckCamVolume', '60');
  vi.spyOn(securityCameras, 'setSetting').mockImplementation(report(atOnce));
  vi.spyOn(securityCameras, 'requestSettings').mockImplementation(report(whenAsked));
  const change = changeSetting(porch, 'volume', 80);
  await vi.advanceTimersByTimeAsync(20_000);
  expect([await change, facts().volume]).toEqual([isDone, isDone ? 80 : 60]);
});

test('only who shows the picture ends it; a silent camera is given up, one that answers late still plays', async () => {
  vi.useFakeTimers();
  vi.spyOn(securityCameras, 'liveView').mockReturnValue(new Promise(() => {}));
  const stopped = vi.spyOn(securityCameras, 'stopView').mockResolvedValue();
  const view = () => useCameraReports.getState().view;

  const leaveFirst = showLive(porch);
  const leaveSecond = showLive(cameraAt('1', 'K2'));
  leaveFirst();
  expect([view(), stopped.mock.calls.length]).toEqual(['loading', 0]);
  await vi.advanceTimersByTimeAsync(21_000);
  expect(view()).toContain('error');
  tell('onCamViewResult', 'playing');
  expect(view()).toBe('playing');
  leaveSecond();
  expect([view(), stopped.mock.calls.length]).toEqual(['stopped', 1]);
});

test('whoever leaves is no longer listened to, and what was recorded is kept', async () => {
  const told: string[] = [];
  vi.spyOn(securityCameras, 'callMode').mockResolvedValue();
  vi.spyOn(securityCameras, 'talk').mockImplementation(async (state) => void told.push(`talk ${state}`));
  vi.spyOn(securityCameras, 'record').mockImplementation(async (...args) => void told.push(`record ${args[5]}`));
  vi.spyOn(securityCameras, 'stopView').mockImplementation(async () => void told.push('stop'));
  const leave = showCall(porch);
  tell('onCamViewResult', 'playing');
  tell('onStartRecordingCam', 'true');
  leave();
  await vi.waitFor(() => expect(told).toEqual(['talk stop', 'record stop', 'stop']), 10_000);
});

test('a face is stored once, in the system that it was taken for, whatever page is open by then', async () => {
  vi.spyOn(faceCamera, 'snapshot').mockResolvedValue();
  const outcome = captureFace('a1b2c3d4e', 'Tom');
  expect(await captureFace('b1b2c3d4e', 'Eve')).toBeUndefined();
  tell('onSavingFace', 'Eve||picture');
  tell('onSavingFace', 'Tom||');
  tell('onSavingFace', 'Tom||picture');
  tell('onSavingFace', 'Tom||picture');
  expect(home.commands).toEqual([['saveFaceLog', 'X', 'a1b2c3d4e', 'face_Tom', 'picture']]);
  tell('onFaceModelUpdated', 'no JSON');
  tell('onFaceModelUpdated', '{"MangFace":"Add"}');
  expect(await outcome).toBe('saved');
});
