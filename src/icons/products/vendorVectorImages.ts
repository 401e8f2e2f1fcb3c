/** The products that the app pairs, seen from the front, and where to press the cameras and their sensors. */
import { mdiDeveloperBoard } from '@mdi/js';

import type { VectorImage } from '../drawing/Picture';
import { bow, box, disc, frame, line, ring } from '../drawing/shapes';

const vb = '0 0 24 24';
/**
 * Joins all parts into the one layer d, so a product is drawn in a single colour. No separator is
 * needed, because each part is a path that starts with its own move command.
 */
const product = (...parts: string[]) => ({ vb, d: parts.join('') });

/**
 * A wider grid for the pictures that show two things side by side: the first camera spans x = 8 to
 * 30, the second 44 to 66, and the arrow beside it still fits before 87.
 */
const wide = '0 0 87 39';
/** An arrow whose tip touches what is to be pressed. */
const pressHere = (x: number, y: number) =>
  line([x + 2, y, x + 14, y], 1.5) + line([x + 6, y - 4, x + 2, y, x + 6, y + 4], 1.5);

/** A camera on its foot. */
const camera = (x: number, ...face: string[]) =>
  [frame(x, 3, 22, 22, 7, 1.5), box(x + 9, 25, 4, 5), box(x + 2, 30, 18, 4, 2), ...face].join('');

/**
 * In the last two pictures the spot to press and its arrow form the layer dgreen, apart from d, so
 * they can stand out in a colour of their own. The two must move together: in bosmaAccPair the dot
 * at x = 54 with radius 2 ends at 56, which is the x that pressHere gets.
 */
export const vendorVectorImages = {
  nakedctrl: product(mdiDeveloperBoard),
  crfs: product(frame(6, 2, 12, 20, 2), disc(12, 7, 1.5), line([10, 14, 14, 14], 1), line([10, 17, 14, 17], 1)),
  crfs2: product(frame(4, 4, 16, 16, 4), disc(12, 12, 2), disc(12, 16.5, 0.75)),
  wallswitch: product(frame(3, 3, 18, 18, 2), box(7, 7, 4, 10, 0.5), box(13, 7, 4, 10, 0.5)),
  usbdongle: product(frame(7, 9, 10, 13, 2), frame(8.5, 2, 7, 8), disc(12, 16, 1.5)),
  sprell: product(frame(3, 2, 18, 20, 2), frame(7, 6, 10, 5, 0.5, 1), ring(12, 16, 2.5, 1.5)),
  smartplug: product(
    frame(3, 3, 18, 18, 5),
    line([8.5, 8, 7.5, 11.5], 1.5),
    line([15.5, 8, 16.5, 11.5], 1.5),
    line([12, 14, 12, 17], 1.5),
  ),
  smartpowermodule: product(frame(4, 3, 16, 18, 1), 'M13 7l-4.5 6H12l-1 4 4.5-6H12z'),
  powermonitorcp: product(
    frame(2, 2, 20, 11, 1),
    'M13 4L9 8.5h2.5l-.5 3L15 7h-2.5z',
    ...[7, 17].map((x) => box(x - 0.75, 13, 1.5, 3) + bow(x, 18.7, 3.3, -150, 150, 1.8)),
  ),
  reedswitch: product(frame(4, 2, 9, 20, 2), disc(8.5, 7, 1.25), frame(15, 6, 6, 12, 1)),
  tolvanscreen: product(frame(1, 4, 22, 16, 2), bow(12, 14.5, 6, -100, 100, 1.5), line([12, 14, 15, 10.5], 1.5)),

  bosmaSentryReset: {
    vb: wide,
    d: camera(8, ring(19, 14, 6, 1.5), disc(19, 14, 2)) + camera(44, line([51, 8, 59, 8], 1)),
    dgreen: disc(55, 17, 2.5) + pressHere(58, 17),
  },
  bosmaAccPair: {
    vb: wide,
    d: frame(10, 3, 12, 33, 3, 1.5) + disc(16, 9, 1) + frame(25, 10, 7, 20, 2, 1.5) + frame(48, 3, 12, 33, 3, 1.5),
    dgreen: disc(54, 28, 2) + pressHere(56, 28),
  },
} satisfies Record<string, VectorImage>;
