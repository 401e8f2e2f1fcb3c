import { useLife } from '../../theme/LifeTheme';
import { panelSizes } from '../../theme/panelSizes';
import { clamp } from '../../values/numbers';
import { ringIn } from './dialMath';

/** The band under a knob, on a phone of usual size. Knob, disc and marks are drawn to go with it. */
const USUAL_BAND = 25;

/**
 * The ring and the disc of a dial, and how much larger than on a usual phone they and its texts are. It fills the dial's
 * place in a control panel, unless it stands inside another one.
 */
export function useDialSize(side?: number) {
  const { constants } = useLife();
  const { dial, grown } = panelSizes(constants);
  const width = side ?? dial;
  const ring = ringIn({ width, height: width });
  const wide = USUAL_BAND * constants.zoomfactor * clamp(grown, 1, 1.5);
  /** Width of the ring's own line: with its edge it must not leave the drawing. */
  const band = Math.min(wide, width - 2 * ring.radius - 1.5);
  const zoom = band / USUAL_BAND;
  return {
    width,
    height: width,
    ring,
    band,
    disc: 2 * ring.radius - 20 * zoom,
    /** The ring's outer diameter. */
    outer: 2 * ring.radius + band,
    zoom,
    /** For texts on the disc. */
    typeZoom: constants.zoomfactor * Math.max(0.75, grown),
    /** For texts around the dial: the wall controller is read from afar. */
    nearbyZoom: constants.zoomfactor * Math.max(1, grown),
  };
}

/** The side of a dial that stands in a dialog's card, with room on both sides. */
export function useDialInCard(): { side: number; room: number } {
  const { styles, constants } = useLife();
  const room = styles.modal_sites.width - 2 * constants.space.m;
  return { side: Math.min(styles.main_controlpanel_wheel.width, room), room };
}
