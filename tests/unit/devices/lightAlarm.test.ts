import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import type { ChangeOptions } from '../../../src/data';
import { alarmOf, setAlarm } from '../../../src/devices/lightAlarm';
import { useNotices } from '../../../src/platform/notices';
import { startPush } from '../../../src/platform/push';
import { type Call, device, type Row } from '../../../src/protocol';

// A Wednesday, at noon.
beforeEach(() => void vi.useFakeTimers({ now: new Date(2027, 0, 6, 12) }));
afterEach(() => void vi.useRealTimers());

const DAY = 86_400_000;
const lamp = device.write({ Type: 'CL5', name: 'Bedside' }, ['a1b2c3d4e', '4', '3', '5']);

/** Sets the alarm on a hub that does as it is told. */
function ask(row: Row, asked: Parameters<typeof setAlarm>[1]): Call[] {
  const sent: Call[] = [];
  const change = (command: Call, { after = [], onDone }: ChangeOptions = {}) => {
    sent.push(...after, command);
    onDone?.();
  };
  setAlarm({ row, change }, asked);
  return sent;
}

test('an alarm reminds on its days, and leaves the switching to the hub', async () => {
  const received = vi.fn();
  await startPush({ token() {}, received, replaces: () => false, pressed: async () => {} });

  const monday = 2;
  const friday = 32;
  const alarm = { enabled: true, times: { start: { hour: 7, minute: 5 } }, days: monday + friday };
  expect(ask(lamp, alarm)).toEqual([
    ['setLightAlarmEn', 'a1b2c3d4e', '4', '3', '5', '1'],
    ['setLightAlarmHMD', 'a1b2c3d4e', '4', '3', '5', '7', '5', '1', '0', '0', '0', '1', '0', '0', '1'],
  ]);
  await vi.advanceTimersByTimeAsync(7 * DAY);
  expect(useNotices.getState()).toMatchObject([
    { id: 'a1b2c3d4e43_5', title: 'Halvio Alarm', body: '7:5 Turn on Bedside' },
    { id: 'a1b2c3d4e43_1' },
  ]);
  expect(received).not.toHaveBeenCalled();

  useNotices.setState([], true);
  ask(lamp, { ...alarm, enabled: false });
  await vi.advanceTimersByTimeAsync(7 * DAY);
  expect(useNotices.getState()).toEqual([]);
});

test('a light without days has no alarm', () => {
  expect(alarmOf(device.write({ alarmOn: true, alarmHour: 7, alarmMinute: 0, alarmDays: 0 }, lamp)).times).toEqual({});
});
