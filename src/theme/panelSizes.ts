import type { LifeConstants } from './lifeConstants';

/** A dial on a phone of usual size: all else on a control panel is drawn to go with this one. */
const USUAL_DIAL = 270;
/** A smaller one couldn't be read or turned: the page scrolls instead. Only a much enlarged page leaves less than this across. */
const LEAST_DIAL = 160;

/** The room beside each button under a panel. */
export const BUTTON_MARGIN = 6;

/** The sizes of control panels. A dial takes what the rows around it leave; on large screens these grow with it. */
export function panelSizes(c: LifeConstants) {
  const { isWide, space, touch, zoomfactor: zoom } = c;
  const body = c.devHeight - c.headerTop - c.headerHeight;
  const inner = c.devWidth - 2 * space.l;
  const isShort = !isWide && body < 500 * zoom;
  const isLow = isWide && c.devHeight < 500;

  const headRow = isShort ? touch : Math.round(52 * zoom);
  const tileRow = (isShort ? 68 : 80) * zoom;
  const gap = isShort ? space.s : space.m;
  const usualButton = Math.min(c.devBtnHeight, 110 * zoom);
  const buttonShape = isShort ? 0.7 : 0.8;
  const buttonRow = usualButton * buttonShape + 2 * BUTTON_MARGIN;
  /** What stands above and below a dial at least. */
  const around = headRow + buttonRow + (isWide ? 0 : tileRow + 2 * gap);

  const room = isWide
    ? Math.min(body * 0.66, body - around, c.devWidth * 0.4)
    : Math.min(body * 0.5, body - around - touch, inner - 2 * touch, 560 * zoom);
  const dial = Math.round(Math.max(room, Math.min(LEAST_DIAL * zoom, inner * 0.62)));
  const grown = dial / (USUAL_DIAL * zoom);
  /** Controls in the dial's place grow as it does, those around it less. */
  const larger = Math.min(Math.max(1, grown), 1.35);
  const step = Math.round(Math.min((inner - dial) / 2, touch * larger));
  /** What stands above and below the dial goes beyond it on the smallest phones. */
  const across = Math.max(dial + 2 * step, Math.min(inner, 358 * zoom));

  /** Three buttons stand side by side in the dial's place, and beside it in what that leaves of the screen. */
  const beside = c.devWidth - dial - 2 * step - 4 * space.xl;
  const row = isLow ? dial + 2 * step : isWide ? Math.min(across, beside) : across;
  const button = Math.round(Math.min(usualButton * larger, Math.floor(row / 3) - 2 * BUTTON_MARGIN));

  return {
    body,
    dial,
    /** How much larger than on a usual phone the dial is. */
    grown,
    larger,
    /** The round buttons beside a dial. */
    step,
    across,
    gap,
    headRow,
    tileRow: Math.round(tileRow * Math.max(1, grown)),
    button: { width: button, height: Math.round(button * buttonShape) },
    /** A phone on its side has no room for tiles and buttons below each other. */
    isLow,
    /** Free height under a dial, on panels without a note. */
    spare: body - around - dial,
  };
}
