import { useState } from 'react';

import { type Control, useTimeout } from '../data';
import { device } from '../protocol';
import { togglePower } from './switched';

const HALF_SECOND = 500;

/**
 * Releases the latch for as long as the relay's pulse lasts: `[releasedAt, release]`. `releasedAt` is 0 while the door is
 * locked, and again as soon as the release is refused.
 */
export function useDoorStrike(control: Pick<Control, 'row' | 'change' | 'timedOut'>) {
  const [releasedAt, setReleasedAt] = useState(0);
  const later = useTimeout();
  const release = () => {
    const { pulse = 0 } = device.read(control.row);
    togglePower(control);
    setReleasedAt(Date.now());
    later('lock', pulse * HALF_SECOND, () => setReleasedAt(0));
  };
  if (control.timedOut && releasedAt !== 0) setReleasedAt(0);
  return [releasedAt, release] as const;
}
