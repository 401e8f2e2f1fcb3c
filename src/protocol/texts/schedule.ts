/** The schedules of favourites, programs, diverters and scenes: when they start and stop, and on which days. */

import { readNumber } from '../../values/parse';
import type { Codec } from '../codecs';

export interface ClockTime {
  hour: number;
  minute: number;
}

export interface Times {
  start?: ClockTime;
  stop?: ClockTime;
}

const NOT_SET = '31|63';

const readTime = (hour: string | undefined, minute: string | undefined): ClockTime | undefined => {
  const time = { hour: readNumber(hour) ?? 31, minute: readNumber(minute) ?? 63 };
  return time.hour >= 0 && time.hour < 24 && time.minute >= 0 && time.minute < 60 ? time : undefined;
};

const writeTime = (time: ClockTime | undefined) => (time ? `${time.hour}|${time.minute}` : NOT_SET);

/** Start hour, start minute, stop hour, stop minute. */
export const times: Codec<Times> = {
  read(text) {
    const parts = typeof text === 'string' ? text.split('|') : [];
    const [start, stop] = [readTime(parts[0], parts[1]), readTime(parts[2], parts[3])];
    return { ...(start && { start }), ...(stop && { stop }) };
  },
  write: ({ start, stop }) => `${writeTime(start)}|${writeTime(stop)}`,
  confirmedBy: '=hmd',
  spread: { size: 4, split: (text) => text.split('|'), join: (texts) => texts.join('|') },
  samples: [{ start: { hour: 6, minute: 30 }, stop: { hour: 22, minute: 0 } }, {}],
};

/** Irrigation programs start and have no stop: the hub takes only the first half. */
export const startTime: Codec<Times> = {
  ...times,
  spread: {
    size: 2,
    split: (text) => text.split('|').slice(0, 2),
    join: (texts) => `${texts.join('|')}|${NOT_SET}`,
  },
  samples: [{ start: { hour: 6, minute: 30 } }, {}],
};

/** A day mask (Sunday 1, Monday 2 … Saturday 64) that travels as seven flags. */
const dayFlags = (masks: readonly number[]): Codec<number | undefined> => ({
  read: readNumber,
  write: String,
  range: [0, 127],
  spread: {
    size: 7,
    split: (text) => masks.map((mask) => (Number(text) & mask ? '1' : '0')),
    join: (flags) => String(masks.reduce((days, mask, i) => (flags[i] === '1' ? days | mask : days), 0)),
  },
  samples: [62, 1, 0],
});

export const daysFromSunday = dayFlags([1, 2, 4, 8, 16, 32, 64]);
export const daysFromMonday = dayFlags([2, 4, 8, 16, 32, 64, 1]);
