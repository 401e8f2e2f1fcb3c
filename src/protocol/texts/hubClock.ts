import type { Codec } from '../codecs';

const clockParts = (date: Date) => [
  String(date.getFullYear() % 100).padStart(2, '0'),
  date.getMonth() + 1,
  date.getDate(),
  date.getHours(),
  date.getMinutes(),
  date.getSeconds(),
];

/** A hub's clock in its own time: year after 2000, month, day, hour, minute, second. */
export const hubClock: Codec<Date | undefined> = {
  read(text) {
    const parts = typeof text === 'string' && /^\d{1,2}(:\d{1,2}){5}$/.test(text) ? text.split(':').map(Number) : [];
    const [year, month = 1, day, hour, minute, second] = parts;
    return year === undefined ? undefined : new Date(2000 + year, month - 1, day, hour, minute, second);
  },
  write: (date) => clockParts(date).join(':'),
  samples: [new Date(2027, 0, 31, 9, 5, 0)],
};

/** The command carries the weekday too, Monday 1 to Sunday 7, as its fourth text. */
export const hubClockArguments: Codec<Date | undefined> = {
  ...hubClock,
  spread: {
    size: 7,
    split: (text) => {
      const parts = text.split(':');
      return [...parts.slice(0, 3), String(hubClock.read(text)?.getDay() || 7), ...parts.slice(3)];
    },
    join: (texts) => [...texts.slice(0, 3), ...texts.slice(4)].join(':'),
  },
};
