import { useEffect, useState } from 'react';

/**
 * Whether people have had the time to see `shown`, by default 400 ms. What takes the place of another takes no press
 * before: whoever taps twice has seen only the first of two.
 */
export function useIsSeen(shown: unknown, after = 400): boolean {
  const [seen, setSeen] = useState<unknown>();
  useEffect(() => {
    const timer = setTimeout(() => setSeen(shown), after);
    return () => clearTimeout(timer);
  }, [shown, after]);
  return after === 0 || seen === shown;
}
