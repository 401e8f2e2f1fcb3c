/** Pictures that only the rest of the older interface's icons show, on the same grid as the others. */
import {
  mdiAccountQuestion,
  mdiCamera,
  mdiClipboard,
  mdiCloud,
  mdiContentSave,
  mdiHandFrontRight,
  mdiHomeAutomation,
  mdiMagnify,
  mdiMicrophoneMessage,
  mdiMotionSensor,
  mdiPlaylistPlay,
  mdiPowerStandby,
  mdiSkipNext,
  mdiTuneVariant,
  mdiVideo,
} from '@mdi/js';

import type { VectorImage } from '../../drawing/Picture';
import { box, frame, outlines } from '../../drawing/shapes';

/**
 * The grid of the Material Design paths; shapes drawn by hand here must keep to it too.
 */
const vb = '0 0 24 24';
/**
 * For pictures of one layer, `d`, which is also the layer that a plain colour in an inset paints.
 */
const solid = (d: string) => ({ vb, d });

/**
 * Keys such as `db` and `d1` are layer names that the icons' paints refer to, so they must change
 * together. The clipboard's sheet reaches from 5 to 19 across and from 7 to 19 down, and the
 * snapshot laid on it counts on that. In the control panel, the slits and knobs share the centres
 * 7, 12 and 17.
 */
export const kitImages = {
  calibrate: solid(mdiTuneVariant),
  camera: solid(mdiCamera),
  clipboard: { vb, dc: mdiClipboard, db: box(5, 7, 14, 12) },
  connect: { vb, line: '2', ends: 'round', d: 'M10 7H7a5 5 0 0 0 0 10h3M14 7h3a5 5 0 0 1 0 10h-3M8 12h8' },
  controlPanel: solid(
    frame(2, 2, 20, 20, 2) +
      [7, 12, 17].map((x) => box(x - 0.75, 6, 1.5, 12)).join('') +
      box(5, 13, 4, 2.5) +
      box(10, 8, 4, 2.5) +
      box(15, 12, 4, 2.5),
  ),
  floppydisk: solid(mdiContentSave),
  gascloud: solid(mdiCloud),
  hand: solid(mdiHandFrontRight),
  homekit: solid(mdiHomeAutomation),
  magnifier: solid(mdiMagnify),
  motion: solid(mdiMotionSensor),
  playlist: solid(mdiPlaylistPlay),
  powerBold: solid(mdiPowerStandby),
  skip: solid(mdiSkipNext),
  videorec: solid(mdiVideo),
  /** Somebody unknown: a person (`d`) and a question mark. */
  visitor: { vb, d: outlines(mdiAccountQuestion, 0, 1), d1: outlines(mdiAccountQuestion, 2, 3) },
  voicemsg: solid(mdiMicrophoneMessage),
} satisfies Record<string, VectorImage>;
