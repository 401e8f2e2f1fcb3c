import { oneOf, type ValueOf } from '../codecs';

const levels = ['Auto', 'Quiet', 'Level 1', 'Level 2', 'Level 3', 'Level 4', 'Level 5'] as const;

/** The fan speeds of a split unit by its brand, in the order of their codes, which count from 1. */
export const splitFanSpeeds = {
  1: ['Low', 'Medium', 'High', 'Auto'],
  2: levels,
  3: levels,
} as const;

export const hasFanLevels = (brand?: number): brand is 2 | 3 => brand === 2 || brand === 3;
/** Units of a brand that nobody knows have the usual speeds. */
export const splitFansOf = (brand?: number) => splitFanSpeeds[hasFanLevels(brand) ? brand : 1];

export const splitFan = oneOf(...splitFanSpeeds[1], ...levels.filter((level) => level !== 'Auto'));
export type SplitFan = NonNullable<ValueOf<typeof splitFan>>;

export const splitFanCode = (brand: keyof typeof splitFanSpeeds, fan: string): number =>
  (splitFanSpeeds[brand] as readonly string[]).indexOf(fan) + 1;

export const splitFanOf = (brand: keyof typeof splitFanSpeeds, code: number): SplitFan | undefined =>
  splitFanSpeeds[brand][code - 1];
