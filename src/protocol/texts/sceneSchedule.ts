import { readNumber } from '../../values/parse';
import { type Codec, flag } from '../codecs';
import { type Times, times } from './schedule';

export interface SceneSchedule {
  enabled: boolean;
  times: Times;
  days: number;
}

/** The schedule of a global scene stands in one field: enabled, times and day mask. */
export const sceneSchedule: Codec<SceneSchedule> = {
  read: (text) => {
    const [enabled, span, days] = typeof text === 'string' ? text.split(':') : [];
    return { enabled: flag.read(enabled), times: times.read(span), days: readNumber(days) ?? 0 };
  },
  write: (schedule) => `${flag.write(schedule.enabled)}:${times.write(schedule.times)}:${schedule.days}`,
  samples: [{ enabled: true, times: { start: { hour: 7, minute: 5 } }, days: 62 }],
};
