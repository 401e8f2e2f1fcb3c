/** The clock, the sun, and where people are. */
import { intToTime } from '../../values/dates';
import type { Told } from '../option';
import { becomes, type TriggerOption } from './option';

/** A time whose kind word says all: the end of its key tells when. */
const byKind = (kind: string) => ({ [kind]: [kind, () => undefined] as const });

/**
 * One word serves as kind, as field and in the sentence. newTrigger takes the kind from "of" and
 * not from the member, so "of" has to hold just this one.
 */
const sun = <const K extends string>(key: K, what: string) => ({
  category: 'Time' as const,
  key,
  of: byKind(what),
  event: ['%2t', '=', '2', '127', '0', '0'],
  picker: { page: 'sun' as const },
  // The value counts minutes from the sun's moment: "-30" reads "30 mins before sunrise" and "15"
  // reads "15 mins after sunrise". What is no number counts as 0 and reads "At".
  says(minutes: string): Told {
    const offset = Math.round(Number(minutes)) || 0;
    const when = offset === 0 ? 'At' : `${Math.abs(offset)} mins ${offset > 0 ? 'after' : 'before'}`;
    return [`$ ${what}`, when];
  },
});

const place = <const K extends string>(key: K, kind: string, text: string) => ({
  category: 'Duror' as const,
  key,
  of: byKind(kind),
  event: ['%2geo', '=', '-300,-300'],
  picker: { page: 'place' as const },
  says: (): Told => [text],
});

export const timeTriggers = [
  {
    category: 'Time',
    key: 'Time',
    of: byKind('time'),
    event: ['%2t', '=', '1025', '127', '0', '0'],
    state: ['%t', '>', '1025', '127', '0', '0'],
    picker: { page: 'time' },
    // Hours and minutes stand in one number, hours times 100: "1025" splits into 10 and 25. An
    // event reads "At"; a state reads "Before" for "<" and "After" for any other operator.
    says(value, operator, condition) {
      const time = `${intToTime(Math.floor(Number(value) / 100))}:${intToTime(Number(value) % 100)}`;
      return [becomes(condition) ? 'At $' : operator === '<' ? 'Before $' : 'After $', time];
    },
  },
  sun('Sunrise', 'sunrise'),
  sun('Sunset', 'sunset'),
  place('Arrive at a place', 'enter', 'Somebody arrives at [a place]'),
  place('Leave a place', 'exit', 'Somebody leaves [a place]'),
] as const satisfies readonly TriggerOption[];
