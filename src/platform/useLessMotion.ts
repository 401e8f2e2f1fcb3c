import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

/** Whether somebody has told the system that movement on the screen disturbs them: things then fade, and don't fly. */
export function useLessMotion(): boolean {
  const [isWanted, setWanted] = useState(false);
  useEffect(() => {
    void AccessibilityInfo.isReduceMotionEnabled().then(setWanted);
    const change = AccessibilityInfo.addEventListener('reduceMotionChanged', setWanted);
    return () => change.remove();
  }, []);
  return isWanted;
}
