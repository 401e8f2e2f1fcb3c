import { useEffect, useRef } from 'react';

/** Whether the page is still there, for what it has begun and ends later: `if (isOpen()) …` */
export function useIsOpen(): () => boolean {
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  return () => isOpen.current;
}
