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

/** What people call the effects, by their code. */
export const fxNameMap: Readonly<Record<string, string>> = {
  0: 'None',
  1: 'Reading',
  2: 'Relaxing',
  3: 'Candle',
  4: 'Holiday',
  5: 'Rotate',
  6: 'Circadian',
  7: 'Music',
  8: 'Auto',
};

/** Field `Acce`: how fast an effect goes on. */
export const accelerationNameMap: Readonly<Record<string, string>> = { 0: 'Wake', 1: 'Slow', 2: 'Medium', 3: 'Fast' };
