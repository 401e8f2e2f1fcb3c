/*
 * Lets one setting of a schedule be changed on a card: the start time, the stop time or the days.
 * The choice lives in the card's own state, so turning the wheels changes nothing outside. "Apply"
 * and "No Time" hand a whole schedule to onApply and then close the card; "Close" and going back
 * only close it.
 */
import { useState } from 'react';

import type { SceneSchedule } from '../../protocol/texts/sceneSchedule';
import type { ClockTime } from '../../protocol/texts/schedule';
import { clockWords, withDays, withTimes } from '../../scenes/scheduleWords';
import { readableRepeatInt } from '../../values/days';
import { ModalCard, ModalOption } from '../../widgets/layers';
import { TimePicker } from '../../widgets/TimePicker';
import { WeekdayPicker } from '../../widgets/WeekdayPicker';

export type ScheduleSetting = 'Start Time' | 'Stop Time' | 'Repeat';

interface Props {
  /** Undefined: closed. */
  setting: ScheduleSetting | undefined;
  schedule: SceneSchedule;
  onApply: (schedule: SceneSchedule) => void;
  onClose: () => void;
}

/** Where the wheels stand at first: nobody sets a time at midnight. */
function usualTime(part: 'start' | 'stop', start: ClockTime | undefined): ClockTime {
  // Without a start, a stop begins at 22:00; a start begins at 7:00.
  if (part === 'start' || !start) return { hour: part === 'start' ? 7 : 22, minute: 0 };
  // A stop begins an hour after the start, and the remainder carries it past midnight: 23:30 gives
  // 0:30.
  return { ...start, hour: (start.hour + 1) % 24 };
}

/** One setting of a schedule. Only "Apply" takes it over. */
export function ModalSceneScheduleSet({ setting, ...rest }: Props) {
  // The key mounts the card anew for each setting, so that useState reads its first values again.
  // Closing unmounts it and drops what wasn't applied.
  return setting && <Open key={setting} setting={setting} {...rest} />;
}

function Open({ setting, schedule, onApply, onClose }: Props & { setting: ScheduleSetting }) {
  // "Repeat" gives 'stop' too, but the time is then neither shown nor applied.
  const part = setting === 'Start Time' ? 'start' : 'stop';
  const isTime = setting !== 'Repeat';
  const [time, setTime] = useState(schedule.times[part] ?? usualTime(part, schedule.times.start));
  const [days, setDays] = useState(schedule.days);

  const apply = (changed: SceneSchedule) => {
    onApply(changed);
    onClose();
  };
  // The spread keeps the other time; undefined clears just this one.
  const withTime = (chosen: ClockTime | undefined) => withTimes(schedule, { ...schedule.times, [part]: chosen });
  return (
    <ModalCard visible title={setting} subtitle={isTime ? clockWords(time) : readableRepeatInt(days)} onBack={onClose}>
      {isTime ? <TimePicker time={time} setTime={setTime} /> : <WeekdayPicker days={days} setDays={setDays} />}
      <ModalOption title="Apply" onPress={() => apply(isTime ? withTime(time) : withDays(schedule, days))} />
      {isTime && schedule.times[part] && <ModalOption title="No Time" onPress={() => apply(withTime(undefined))} />}
      <ModalOption title="Close" onPress={onClose} />
    </ModalCard>
  );
}
