/*
 * Translates the summaries that a hub packs into one field, of garage doors and of door strikes,
 * to lists of objects and back; both readers share one splitter, which drops entries that don't
 * fit the pattern.
 */
import { readNumber } from '../../values/parse';
import type { Codec } from '../codecs';

const parts = (text: string | undefined, pattern: RegExp) =>
  (typeof text === 'string' ? text : '').split('|').flatMap((part) => {
    const match = part.match(pattern);
    return match ? [match] : [];
  });

export interface GarageState {
  open: boolean;
  relay: boolean;
  /** Device index. */
  idx: string;
}

/** The garage doors of a hub in one field: "Closed0x4|Open1x9", or "None". */
export const garageSummary: Codec<readonly GarageState[]> = {
  // "Closed0x4" becomes open false, relay false, idx "4"; "None" fits no pattern and so gives an
  // empty list.
  read: (text) =>
    parts(text, /^(Open|Closed)([01]).(\d+)$/).map(([, state, relay, idx = '']) => ({
      open: state === 'Open',
      relay: relay === '1',
      idx,
    })),
  write: (doors) =>
    doors.map(({ open, relay, idx }) => `${open ? 'Open' : 'Closed'}${relay ? 1 : 0}x${idx}`).join('|') || 'None',
  samples: [[{ open: true, relay: false, idx: '4' }]],
};

interface StrikeState {
  relay: boolean;
  /** Half seconds. */
  pulse: number;
  idx: string;
}

/** The door strikes of a hub in one field: "0x10@7". */
export const strikeSummary: Codec<readonly StrikeState[]> = {
  read: (text) =>
    parts(text, /^([01]).(\d{1,3})@(\d+)$/).map(([, relay, pulse, idx = '']) => ({
      relay: relay === '1',
      pulse: readNumber(pulse) ?? 0,
      idx,
    })),
  // Without strikes this is an empty text, not "None". A pulse needs one to three digits, or
  // `read` drops the entry.
  write: (strikes) => strikes.map(({ relay, pulse, idx }) => `${relay ? 1 : 0}x${pulse}@${idx}`).join('|'),
  samples: [[{ relay: false, pulse: 10, idx: '7' }]],
};
