/** Field `Fx` of a light. */
export const lightEffects = {
  none: 0,
  reading: 1,
  relaxing: 2,
  candle: 3,
  holiday: 4,
  rotate: 5,
  circadian: 6,
  music: 7,
  autoBrightness: 8,
} as const;
