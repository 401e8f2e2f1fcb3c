/** What people hold in their hands when they add a device, seen from the front. */
import { mdiDeveloperBoard } from '@mdi/js';

import { bow, box, disc, frame, line, ring } from '../drawing/shapes';
import { plain } from './kinds';

/**
 * All coordinates below count on this grid: x to the right, y downwards, both from 0 to 24.
 */
const vb = '0 0 24 24';
/**
 * The parts are joined into one path and so share one layer and one colour. A part written by hand
 * has to begin with a capital M, since a small one would start from where the part before it
 * ended.
 */
const product = (...parts: string[]) => plain({ vb, d: parts.join('') });
/** The small boxes behind lamps, sockets and motors look alike: what is printed on them tells what they work. */
const module = (...print: string[]) =>
  product(frame(4, 2, 16, 20, 2, 1.5), box(8, 4.75, 2, 1), box(14, 4.75, 2, 1), ...print);

/**
 * Spokes around (x, y), evenly spread and running from radius `inner` to `outer`.
 */
const rays = (x: number, y: number, inner: number, outer: number, count: number) =>
  Array.from({ length: count }, (_, i) => {
    // Sine for x and cosine for y make the first spoke point straight down. With a count of 8 the
    // step is 45 degrees, so the third one, at 90, points right.
    const [dx, dy] = [Math.sin((i * 2 * Math.PI) / count), Math.cos((i * 2 * Math.PI) / count)];
    // For the dimmer, rays(12, 13, 3.75, 5, 8), the first spoke runs from (12, 16.75) to (12, 18).
    return line([x + inner * dx, y + inner * dy, x + outer * dx, y + outer * dy], 1);
  }).join('');

/**
 * Already a whole path, so there are no parts to join.
 */
export const IconProductQZPK = plain({ vb, d: mdiDeveloperBoard });
export const IconProductCRFS = product(
  frame(6, 2, 12, 20, 2),
  disc(12, 7, 1.5),
  line([10, 14, 14, 14], 1),
  line([10, 17, 14, 17], 1),
);
export const IconProductCRFS2 = product(frame(4, 4, 16, 16, 4), disc(12, 12, 2), disc(12, 16.5, 0.75));
export const IconProductCRFL = product(frame(3, 3, 18, 18, 2), box(7, 7, 4, 10, 0.5), box(13, 7, 4, 10, 0.5));
export const IconProductUSBDongle = product(frame(7, 9, 10, 13, 2), frame(8.5, 2, 7, 8), disc(12, 16, 1.5));
export const IconProductQJW = product(frame(3, 2, 18, 20, 2), frame(7, 6, 10, 5, 0.5, 1), ring(12, 16, 2.5, 1.5));
export const IconProductCGPO = product(
  frame(3, 3, 18, 18, 5),
  line([8.5, 8, 7.5, 11.5], 1.5),
  line([15.5, 8, 16.5, 11.5], 1.5),
  line([12, 14, 12, 17], 1.5),
);
export const IconProductSmartPower = module('M13 8l-4.5 6H12l-1 4 4.5-6H12z');
/**
 * Two clamps hang below the case, at x 7 and 17. Each stem is 1.5 wide and starts 0.75 to the
 * left, which centres it.
 */
export const IconProductPowerMonitor = product(
  frame(2, 2, 20, 11, 1),
  'M13 4L9 8.5h2.5l-.5 3L15 7h-2.5z',
  ...[7, 17].map((x) => box(x - 0.75, 13, 1.5, 3) + bow(x, 18.7, 3.3, -150, 150, 1.8)),
);
export const IconProductReedSwitch = product(frame(4, 2, 9, 20, 2), disc(8.5, 7, 1.25), frame(15, 6, 6, 12, 1));
export const IconProductTolvanScreen = product(
  frame(1, 4, 22, 16, 2),
  bow(12, 14.5, 6, -100, 100, 1.5),
  line([12, 14, 15, 10.5], 1.5),
);

/** The controller with the label that has its numbers. */
export const IconProductController = product(
  frame(2, 4, 20, 16, 2, 1.5),
  frame(5, 7, 9, 10, 0.5, 1),
  ...[9.5, 12, 14.5].map((y) => line([7, y, 12, y], 1)),
  disc(17.75, 8.5, 1),
);
/**
 * The lever starts in the left contact and ends at (14.5, 10.5), above the right one at (16, 15):
 * the switch is drawn open.
 */
export const IconProductContact = module(disc(8, 15, 1), disc(16, 15, 1), line([8, 15, 14.5, 10.5], 1.25));
/**
 * The half disc shares centre and radius with the ring and fills its right side; the rays start at
 * 3.75 to stay clear of it.
 */
export const IconProductDimmer = module(ring(12, 13, 2.5, 1), 'M12 10.5a2.5 2.5 0 0 1 0 5z', rays(12, 13, 3.75, 5, 8));
/**
 * Slats 1.25 high at steps of 2.5 leave gaps as high as themselves. The cord starts at 15, inside
 * the lowest slat, so that no gap shows.
 */
export const IconProductBlind = module(...[9, 11.5, 14].map((y) => box(7.5, y, 9, 1.25)), line([12, 15, 12, 18], 1));
export const IconProductHeater = module(
  ...[8.5, 12, 15.5].map((x) => line([x, 18, x - 0.75, 15.5, x + 0.75, 12.5, x, 10], 1.25)),
);
/**
 * An inner radius of 0 lets the six spokes meet in the centre.
 */
export const IconProductCooler = module(rays(12, 13.5, 0, 4.5, 6), rays(12, 13.5, 3, 3.2, 6));
export const IconProductDoorStrike = module(frame(8, 12, 8, 6, 0.75, 1.25), bow(12, 12.25, 3, -90, 90, 1.25));
export const IconProductGarage = module(
  line([7.5, 18, 7.5, 12, 12, 9, 16.5, 12, 16.5, 18], 1.25),
  ...[13.5, 16].map((y) => box(9.5, y, 5, 1)),
);
