/*
 * Lists what recipes can do with irrigation, for the whole system and for single stations. Each
 * entry pairs the picker that writes a value with the wording that reads it back, so the codes in
 * both must agree.
 */
import { choice, pictured } from '../option';
import { type ActionOption, switchWords } from './option';

export const wateringActions = [
  { category: 'Irrigation', key: 'Power', field: 'power', kinds: ['system'], ...switchWords('[irrigation system]') },
  {
    category: 'Irrigation',
    key: 'Rain Wait',
    field: 'rainWait',
    starts: ['1'],
    picker: {
      choices: Array.from({ length: 8 }, (_, days) =>
        days === 0
          ? pictured('No Hold', 'Fine', '0')
          : pictured(days === 1 ? '1 day' : `${days} days`, 'Rain', `${days}`),
      ),
    },
    // The value is the number of days itself: '0' has its own sentence without a value, '1' the
    // singular, '3' gives '3 days'.
    says: ([days = '']) =>
      days === '0'
        ? ["Don't hold irrigation[| of ~]"]
        : ['stop irrigation[| of ~] for $', days === '1' ? '1 day' : `${days} days`],
  },
  {
    category: 'Irrigation',
    key: 'Water Ratio',
    field: 'ratio',
    starts: ['100'],
    picker: {
      range: {
        min: 0,
        max: 200,
        step: 1,
        colours: ['turquoise', 'lightcyan'],
        // Stored as a share of the usual amount but shown as the difference from it: 150 is
        // '+50%', 100 is '0%', 80 is '-20%'.
        shows: (value) => `${value > 100 ? '+' : ''}${value - 100}%`,
      },
    },
    // The words carry the direction, so the number loses its sign: '80' gives 'decrease' with
    // '20%', and '100' needs no number.
    says([value = '']) {
      const more = Number(value) - 100;
      if (more === 0) return ['water as usual[| in ~]'];
      return [more > 0 ? 'increase irrigation[| of ~] $' : 'decrease irrigation[| of ~] $', `${Math.abs(more)}%`];
    },
  },
  {
    category: 'Irrigation',
    key: 'Station Mode',
    field: 'mode',
    starts: ['0'],
    picker: { choices: ['Auto mode', 'Manual mode', 'Pause'].map((mode, i) => choice(mode, String(i))) },
    // Whatever is neither '0' nor '1' reads as 'pause'.
    says: ([mode]) => ['Set [station] to $', mode === '0' ? 'Auto mode' : mode === '1' ? 'Manual mode' : 'pause'],
  },
] as const satisfies readonly ActionOption[];
