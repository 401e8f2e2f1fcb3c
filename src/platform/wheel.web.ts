import type { watchWheel as Watch } from './wheel';

const LINE = 16;

// React listens to wheels in a way that can't keep the page from scrolling.
export const watchWheel: typeof Watch = (place, turn) => {
  const element = place as unknown as HTMLElement | null;
  /** Where the mouse was when the wheel was last turned, and when the page last scrolled. */
  let mouse = '';
  let scrolledAt = '';
  const follow = ({ clientX, clientY }: WheelEvent) => {
    mouse = `${clientX} ${clientY}`;
  };
  const remember = () => {
    scrolledAt = mouse;
  };
  const hear = (event: WheelEvent) => {
    const size = event.deltaMode === WheelEvent.DOM_DELTA_PIXEL ? 1 : LINE;
    const { deltaX, deltaY, pageX, ctrlKey: isPinch } = event;
    // Who scrolls the page goes on scrolling, whatever comes to lie below the mouse, until it is moved.
    const isForPage = !isPinch && Math.abs(deltaY) >= Math.abs(deltaX) && scrolledAt === mouse;
    if (!isForPage && turn({ x: deltaX * size, y: deltaY * size, pageX, isPinch })) event.preventDefault();
  };
  const early = { capture: true, passive: true };
  window.addEventListener('wheel', follow, early);
  window.addEventListener('scroll', remember, early);
  element?.addEventListener('wheel', hear, { passive: false });
  return () => {
    window.removeEventListener('wheel', follow, early);
    window.removeEventListener('scroll', remember, early);
    element?.removeEventListener('wheel', hear);
  };
};
