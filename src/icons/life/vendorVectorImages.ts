/** The products that the app pairs, seen from the front, and how to reset and pair the cameras. */
import { boxHole, disc, frame, ring } from '../drawing/shapes';

const vb = '0 0 24 24';
const product = (...parts: string[]) => ({ vb, d: parts.join('') });

export const vendorVectorImages = {
  nakedctrl: product(frame(3, 5, 18, 14, 1)),
  crfs: product(frame(5, 3, 14, 18, 2)),
  crfs2: product(ring(12, 12, 9)),
  wallswitch: product(frame(5, 3, 14, 18, 2)),
  usbdongle: product(frame(8, 7, 8, 14, 2)),
  sprell: product(frame(3, 4, 18, 16, 2)),
  smartplug: product(frame(4, 4, 16, 16, 4)),
  smartpowermodule: product(frame(6, 3, 12, 18, 1)),
  powermonitorcp: product(frame(3, 6, 18, 12, 1)),
  reedswitch: product(frame(4, 4, 8, 16, 1), frame(15, 7, 5, 10, 1)),
  tolvanscreen: product(frame(2, 5, 20, 14, 2)),
  bosmaSentryReset: { vb, d: ring(12, 12, 9), dgreen: disc(12, 12, 2) },
  bosmaAccPair: { vb, d: ring(12, 12, 9), dgreen: disc(12, 12, 2) + boxHole(0, 0, 0, 0) },
};
