/*
 * Returns a value that eases to each new target, quick at first and slow at the end. A changed
 * target resets the state during render; the effect then raises `passed` once a frame until it is
 * 1.
 */
import { useEffect, useState } from 'react';

const DURATION = 200;

/** Follows a number smoothly; while it is `isHeld`, at once. */
export function useGlide(target: number, isHeld: boolean): number {
  const [glide, setGlide] = useState({ from: target, target, passed: 1 });
  const { passed } = glide;
  const place = glide.from + (glide.target - glide.from) * (1 - (1 - passed) ** 3);
  // Unlike `!==`, this finds NaN equal to itself; a NaN target would otherwise set state in every
  // render without end.
  if (!Object.is(glide.target, target)) {
    const jumps = isHeld || Number.isNaN(place);
    // A change halfway starts from the place reached, so the value doesn't leap back.
    setGlide({ from: jumps ? target : place, target, passed: jumps ? 1 : 0 });
  }

  const isMoving = passed < 1;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new target starts a new motion
  useEffect(() => {
    if (!isMoving) return;
    const start = performance.now();
    const step = (now: number) => {
      const part = Math.min(1, Math.max(0, now - start) / DURATION);
      setGlide((current) => ({ ...current, passed: part }));
      if (part < 1) frame = requestAnimationFrame(step);
    };
    let frame = requestAnimationFrame(step);
    return () => cancelAnimationFrame(frame);
  }, [isMoving, target]);

  return place;
}
