import { useState } from 'react';

import { useIntervalFaster } from '../../data';

/**
 * The frame of an animated icon, 0 to `count` - 1. It comes from the wall clock, so that all copies on a screen move
 * in step. `first` is shown until the first tick; nothing ticks unless `runs`.
 */
export function useClockFrame(count: number, first: number, { runs = true, frameMs = 100, tickMs = 100 } = {}): number {
  const [frame, setFrame] = useState(first);
  useIntervalFaster(() => setFrame(Math.floor(Date.now() / frameMs) % count), runs ? tickMs : null);
  return frame;
}
