/** For browsers: how long somebody who presses twice takes at most, and how far a finger wanders meanwhile. */
const PAUSE = 400;
const NEAR = 30;

const parts = ['touchstart', 'touchend', 'mousedown', 'mouseup', 'click'] as const;

/** A button is the same, whatever is drawn in it by now. */
const pressedAt = (target: EventTarget | null): Element | null =>
  target instanceof Element ? (target.closest('[tabindex], button, input, textarea') ?? target) : null;

/**
 * The second press of a double press counts only where the first did. What lies there by now, as a switch on a page that
 * the first has opened, nobody has seen yet. Returns the way to stop that.
 */
export function ignoreStrayPresses(): () => void {
  let first: { on: Element | null; at: number; x: number; y: number } | undefined;
  let isStray = false;

  const isOnOther = (event: Event) =>
    !!first && event.timeStamp - first.at < PAUSE && !first.on?.contains(event.target as Node | null);

  // A mouse counts its presses by itself, as `detail`; fingers don't.
  const onPointerDown = (event: PointerEvent) => {
    const isNear = !!first && Math.hypot(event.clientX - first.x, event.clientY - first.y) < NEAR;
    isStray = event.pointerType !== 'mouse' && isNear && isOnOther(event);
  };
  const onPart = (event: TouchEvent | MouseEvent) => {
    if (event.type === 'mousedown' && event.detail > 1 && isOnOther(event)) isStray = true;
    const isByKey = event.type === 'click' && event.detail === 0;
    if (isStray && !isByKey) {
      event.stopImmediatePropagation();
      // No text is marked, and the focus stays.
      if (event.type !== 'touchstart') event.preventDefault();
    } else if (event.type === 'click') {
      const { clientX: x, clientY: y, timeStamp: at } = event as MouseEvent;
      first = { on: pressedAt(event.target), at, x, y };
    }
  };

  addEventListener('pointerdown', onPointerDown, true);
  for (const part of parts) addEventListener(part, onPart, true);
  return () => {
    removeEventListener('pointerdown', onPointerDown, true);
    for (const part of parts) removeEventListener(part, onPart, true);
  };
}
