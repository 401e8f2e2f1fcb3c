/*
 * Tests the reminders that go with a light's alarm. setAlarm sends the switching times to the hub
 * and plans notices on the phone; these have to follow when the alarm is turned off, the light or
 * its hub is removed, or another phone has changed the alarm. Fake time makes the notices fall
 * due, and the notice store shows which came.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { endQuestion, useQuestions } from '../../../src/control/questions';
import { removeComponent } from '../../../src/control/removal';
import type { ChangeOptions } from '../../../src/data';
import { alarmOf, renewReminders, setAlarm } from '../../../src/devices/lightAlarm';
import { useNotices } from '../../../src/platform/notices';
import { cancelNotices, startPush } from '../../../src/platform/push';
import { type Call, device, hub, type Row } from '../../../src/protocol';
import { fakeHome, rowOf } from '../data/fakeHome';

// A Wednesday, at noon.
beforeEach(() => void vi.useFakeTimers({ now: new Date(2027, 0, 6, 12) }));
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const DAY = 86_400_000;
const lamp = device.write({ Type: 'CL5', name: 'Bedside' }, ['a1b2c3d4e', '4', '3', '5']);

/** A hub that does as it is told. */
const obedient = (sent: Call[] = []) => ({
  sent,
  // Follow-up commands are recorded ahead of the main one, and onDone is called at once, so what
  // setAlarm does on success happens before ask returns.
  change(command: Call, { after = [], onDone }: ChangeOptions = {}) {
    sent.push(...after, command);
    onDone?.();
  },
});

function ask(row: Row, asked: Parameters<typeof setAlarm>[1]): Call[] {
  const { sent, change } = obedient();
  setAlarm({ row, change }, asked);
  return sent;
}

test('an alarm reminds on its days, and leaves the switching to the hub', async () => {
  const received = vi.fn();
  await startPush({ token() {}, received, replaces: () => false, pressed: async () => {} });

  // Days are bits, with Sunday as 1: Monday is 2, Friday 32, and all seven make 127.
  const monday = 2;
  const friday = 32;
  const alarm = { enabled: true, times: { start: { hour: 7, minute: 5 } }, days: monday + friday };
  // In the command the seven day flags follow hour and minute and begin with Monday, unlike the
  // bits.
  expect(ask(lamp, alarm)).toEqual([
    ['setLightAlarmEn', 'a1b2c3d4e', '4', '3', '5', '1'],
    ['setLightAlarmHMD', 'a1b2c3d4e', '4', '3', '5', '7', '5', '1', '0', '0', '0', '1', '0', '0', '1'],
  ]);
  await vi.advanceTimersByTimeAsync(7 * DAY);
  // From Wednesday noon on, Friday comes before Monday; the ids end in the number of the weekday.
  expect(useNotices.getState()).toMatchObject([
    { id: 'a1b2c3d4e43_5', title: 'Halvio Alarm', body: '7:5 Turn on Bedside' },
    { id: 'a1b2c3d4e43_1' },
  ]);
  // Reminders planned on the phone go straight to the notices, not through the handler for
  // received messages.
  expect(received).not.toHaveBeenCalled();

  // The flag replaces the whole list; notices from the first week would spoil the check below.
  useNotices.setState([], true);
  ask(lamp, { ...alarm, enabled: false });
  await vi.advanceTimersByTimeAsync(7 * DAY);
  expect(useNotices.getState()).toEqual([]);
});

test.each([
  ['the light', lamp],
  ['its hub', hub.write({ DeviceName: 'Home' }, ['a1b2c3d4e', hub.group, '10.0.0.4', '0'])],
])('nobody is woken any more once %s has been removed', async (_what, row) => {
  fakeHome();
  ask(lamp, { enabled: true, times: { start: { hour: 7, minute: 5 } }, days: 127 });
  await vi.advanceTimersByTimeAsync(DAY);
  expect(useNotices.getState()).toHaveLength(1);
  useNotices.setState([], true);

  const panel = { row, change: obedient().change } as unknown as Parameters<typeof removeComponent>[0];
  // Not awaited, because the removal waits for an answer to its question, which is given two lines
  // on.
  void removeComponent(panel, { command: () => ['remove'], question: () => 'Sure?' }, undefined);
  const [question] = useQuestions.getState();
  if (question) endQuestion(question, 'Yes');
  // A full week, so that a reminder left over on any weekday would show.
  await vi.advanceTimersByTimeAsync(7 * DAY);
  expect(useNotices.getState()).toEqual([]);
});

// A missing light means deleted if its hub is known. If the hub's row is missing as well, nothing
// can be concluded and the reminder stays.
test.each([
  ['deleted', undefined, []],
  ['set to another time', { alarmOn: true, alarmHour: 8, alarmMinute: 0, alarmDays: 127 }, ['8:0 Turn on Bedside']],
  ['turned off', { alarmOn: false, alarmHour: 7, alarmMinute: 5, alarmDays: 127 }, []],
  ['not told of: its hub isn’t known', 'hub', ['7:5 Turn on Bedside']],
] as const)('what another phone has made of an alarm counts here, too: %s', async (_what, made, told) => {
  ask(lamp, { enabled: true, times: { start: { hour: 7, minute: 5 } }, days: 127 });
  const system = rowOf('a1b2c3d4e', '3', '0', 'DevicesSys');
  // The hub's row and the light's row are left out or changed independently, to tell a deleted
  // light from an unknown hub.
  fakeHome(...(made === 'hub' ? [] : [system]), ...(typeof made === 'object' ? [device.write(made, lamp)] : []));
  await vi.advanceTimersByTimeAsync(1);
  void renewReminders('a1b2c3d4e');
  // From noon to noon both 7:05 and 8:00 come up once, so an old reminder left beside the new one
  // would appear.
  await vi.advanceTimersByTimeAsync(DAY);
  expect(useNotices.getState().map(({ body }) => body)).toEqual(told);
  useNotices.setState([], true);
  await cancelNotices('');
});

// Though turned on, an alarm with no day set gets no times.
test('a light without days has no alarm', () => {
  expect(alarmOf(device.write({ alarmOn: true, alarmHour: 7, alarmMinute: 0, alarmDays: 0 }, lamp)).times).toEqual({});
});
