import { useState } from 'react';

import { type Control, TAKEN, useTimeout } from '../data';
import { device } from '../protocol';
import { isPowered } from './switched';

const HALF_SECOND = 500;

/**
 * Releases the latch for as long as the relay's pulse lasts: `[releasedAt, release]`. `releasedAt` is 0 while the door is
 * locked, and until its hub has taken the order.
 */
export function useDoorStrike({ row, change }: Pick<Control, 'row' | 'change'>) {
  const [releasedAt, setReleasedAt] = useState(0);
  const later = useTimeout();
  const onDone = () => {
    const { pulse = 0 } = device.read(row);
    setReleasedAt(Date.now());
    later('lock', pulse * HALF_SECOND, () => setReleasedAt(0));
  };
  const release = () => change(device.command('toggleLightPower', row, !isPowered(row)), { ...TAKEN, onDone });
  return [releasedAt, release] as const;
}
