import type { watchWheel as Watch } from './wheel';

const LINE = 16;

// React listens to wheels in a way that can't keep the page from scrolling.
export const watchWheel: typeof Watch = (place, turn) => {
  const element = place as unknown as HTMLElement | null;
  const hear = (event: WheelEvent) => {
    const size = event.deltaMode === WheelEvent.DOM_DELTA_PIXEL ? 1 : LINE;
    const { deltaX, deltaY, pageX, ctrlKey: isPinch } = event;
    if (turn({ x: deltaX * size, y: deltaY * size, pageX, isPinch })) event.preventDefault();
  };
  element?.addEventListener('wheel', hear, { passive: false });
  return () => element?.removeEventListener('wheel', hear);
};
