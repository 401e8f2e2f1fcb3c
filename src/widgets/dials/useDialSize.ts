import { useLife } from '../../theme/LifeTheme';
import { clamp } from '../../values/numbers';
import { ringIn } from './dialMath';

/**
 * The ring and the disc of a dial, and how much larger than on a small phone its texts are. It fills the dial's place in
 * a control panel, unless it stands inside another one.
 */
export function useDialSize(side?: number) {
  const { styles, constants } = useLife();
  const { width, height } = side ? { width: side, height: side } : styles.main_controlpanel_wheel;
  const ring = ringIn({ width, height });
  /** A large dial has a wider band and a larger knob, too. */
  const grown = clamp((2 * ring.radius) / (230 * constants.zoomfactor), 1, 1.5);
  const zoom = constants.zoomfactor * grown;
  const disc = 2 * ring.radius - 20 * grown;
  const band = 25 * zoom;
  return {
    width,
    height,
    ring,
    /** Width of the ring's own line. */
    band,
    disc,
    /** The ring's outer diameter. */
    outer: 2 * ring.radius + band,
    zoom,
    typeZoom: Math.max(constants.zoomfactor, disc / 210),
  };
}
