/** The clock, the sun, and where people are. */
import { intToTime } from '../../values/dates';
import type { Told } from '../options';
import { becomes, type TriggerOption } from './option';

const sun = (what: string) => ({
  category: 'Time' as const,
  event: ['%2t', '=', '2', '127', '0', '0'],
  picker: { page: 'sun' as const },
  says(minutes: string): Told {
    const offset = Math.round(Number(minutes)) || 0;
    const when = offset === 0 ? 'At' : `${Math.abs(offset)} mins ${offset > 0 ? 'after' : 'before'}`;
    return [`$ ${what}`, when];
  },
});

const geo = { category: 'Duror' as const, event: ['%2geo', '=', '-300,-300'], picker: { page: 'place' as const } };

export const timeTriggers = [
  {
    category: 'Time',
    title: 'Time',
    field: 'time',
    event: ['%2t', '=', '1025', '127', '0', '0'],
    state: ['%t', '>', '1025', '127', '0', '0'],
    picker: { page: 'time' },
    says(value, operator, condition) {
      const time = `${intToTime(Math.floor(Number(value) / 100))}:${intToTime(Number(value) % 100)}`;
      return [becomes(condition) ? 'At $' : operator === '<' ? 'Before $' : 'After $', time];
    },
  },
  { ...sun('sunrise'), title: 'Sunrise', field: 'sunrise' },
  { ...sun('sunset'), title: 'Sunset', field: 'sunset' },

  { ...geo, title: 'Arrive at a place', field: 'enter', says: () => ['Somebody arrives at a place'] },
  { ...geo, title: 'Leave a place', field: 'exit', says: () => ['Somebody leaves a place'] },
] as const satisfies readonly TriggerOption[];
