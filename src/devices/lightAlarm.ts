/** A light that wakes people: its hub switches it on at a time of day, and this device reminds of it. */
import { brand } from '../brand/brand';
import type { Panel } from '../control/panel';
import { endReminders, remindedLights, remindersOf } from '../control/reminders';
import { loadCompRow, loadCompRowNow } from '../data';
import { repeatNotice } from '../platform/push';
import { device, deviceSystem, isFree, type Row } from '../protocol';
import type { SceneSchedule } from '../protocol/texts/sceneSchedule';
import { clockWords } from '../scenes/scheduleWords';
import { chartLabels } from '../values/chartLabels';
import { readableRepeatInt } from '../values/days';

/** Without a day it was never set. */
export function alarmOf(row: Row): SceneSchedule {
  const { alarmOn, alarmHour: hour = 0, alarmMinute: minute = 0, alarmDays: days = 0 } = device.read(row);
  return { enabled: alarmOn, days, times: days > 0 ? { start: { hour, minute } } : {} };
}

/** "Off", or "6:50 Weekdays". */
export function alarmWords(row: Row): string {
  const { enabled, times, days } = alarmOf(row);
  return enabled && times.start ? `${clockWords(times.start)} ${readableRepeatInt(days)}` : 'Off';
}

/** One reminder a weekday. It only tells: no code of the app runs when it is due, and the hub switches by itself. */
async function remind(row: Row, { enabled, times: { start }, days }: SceneSchedule): Promise<void> {
  await endReminders(row);
  if (!enabled || !start) return;
  const body = `${start.hour}:${start.minute} Turn on ${device.read(row).name}`;
  for (const weekday of chartLabels.weekdayNames.keys()) {
    const notice = { id: `${remindersOf(row)}${weekday}`, title: `${brand.brandName} Alarm`, body, data: {} };
    if (days & (1 << weekday)) await repeatNotice(notice, { weekday, ...start });
  }
}

/** One alarm after the other: the last one counts. There is no such service in all builds. */
let reminding = Promise.resolve();
function inTurn(action: () => Promise<void>) {
  reminding = reminding.then(action).catch(() => {});
}

const isThere = (row: Row | undefined) => row !== undefined && !isFree(row);

/** Another device may have deleted a light of this hub, or changed its alarm. */
export async function renewReminders(uid: string): Promise<void> {
  for (const address of await remindedLights(uid)) {
    const wasThere = isThere(await loadCompRowNow(address));
    inTurn(async () => {
      const row = await loadCompRow(address);
      // Nobody may oversleep because of one empty answer, or of a hub that tells nothing of itself either.
      const isGone = !wasThere && !isThere(row) && isThere(await loadCompRow([uid, deviceSystem.group, '0']));
      if (isGone) await endReminders(address);
      else if (row?.[device.at.alarmOn]) await remind(row, alarmOf(row));
    });
  }
}

export function setAlarm({ row, change }: Pick<Panel, 'row' | 'change'>, asked: SceneSchedule): void {
  const { start } = asked.times;
  const days = start ? asked.days : 0;
  const alarm = { ...asked, days, enabled: asked.enabled && !!start };
  const { hour, minute } = start ?? { hour: 0, minute: 0 };
  change(device.command('setLightAlarmHMD', row, hour, minute, days, alarm.enabled), {
    after: [device.command('setLightAlarmEn', row, alarm.enabled)],
    onDone() {
      inTurn(() => remind(row, alarm));
    },
  });
}
