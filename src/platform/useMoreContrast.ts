/*
 * Keeps a component in step with the system's contrast setting: false at first, then the answer to
 * one query, then each change event until it unmounts.
 */
import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

import { IS_IOS_DEVICE } from './device';

/** Whether somebody has told the system that pale texts are hard to read. */
export function useMoreContrast(): boolean {
  const [isWanted, setWanted] = useState(false);
  useEffect(() => {
    // Query and event are picked as a pair, so both concern the same setting.
    const [asked, event] = IS_IOS_DEVICE
      ? ([AccessibilityInfo.isDarkerSystemColorsEnabled(), 'darkerSystemColorsChanged'] as const)
      : ([AccessibilityInfo.isHighTextContrastEnabled(), 'highTextContrastChanged'] as const);
    void asked.then(setWanted);
    const change = AccessibilityInfo.addEventListener(event, setWanted);
    return () => change.remove();
  }, []);
  return isWanted;
}
