/** Where to press cameras, and the sensors and buttons that work with them. */
import { type Outline, Picture, type VectorImage } from '../icons/drawing/Picture';
import { box, disc, frame, line, ring } from '../icons/drawing/shapes';
import { getIconWidthHeightColor, type IconProps } from '../icons/life';
import { useLife } from '../theme/LifeTheme';

/**
 * Both drawings use this box of 87 by 39, and `PairingDrawing` works out a height from the same
 * two numbers, so they have to change together.
 */
const wide = '0 0 87 39';
/** An arrow whose tip touches what is to be pressed. */
const pressHere = (x: number, y: number) =>
  line([x + 2, y, x + 14, y], 1.5) + line([x + 6, y - 4, x + 2, y, x + 6, y + 4], 1.5);

/** A camera on its foot. */
const camera = (x: number, ...face: string[]) =>
  [frame(x, 3, 22, 22, 7, 1.5), box(x + 9, 25, 4, 5), box(x + 2, 30, 18, 4, 2), ...face].join('');

/**
 * Each drawing comes in two layers, `d` in the outline's colour and `dgreen` in the highlight's,
 * so that what is to be pressed stands out. `pressHere(58, 17)` puts the arrow's tip at 60, just
 * right of the dot around 55 with its radius of 2.5.
 */
const images = {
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

const HIGHLIGHT = 'mediumseagreen';
/**
 * For a drawing without a style; `maxWidth` lets it shrink where its parent is narrower than 300.
 */
const FULL = { width: 300, height: 178, maxWidth: '100%' } as const;

interface Props extends IconProps {
  image: VectorImage;
  highlight: string | Outline;
}

function PairingDrawing({ style, image, highlight }: Props) {
  const outline = useLife().constants.isDark ? 'silver' : 'dimgrey';
  // Of the style's size the width alone counts: 174 wide makes 174 * 39 / 87 = 78 high, whatever
  // height the style names.
  const [width] = getIconWidthHeightColor(style, true);
  const size = style ? { width, height: (width * 39) / 87 } : FULL;
  return <Picture style={size} image={image} paint={{ d: outline, dgreen: highlight }} />;
}

export const GraphBosmaSentryReset = (props: IconProps) => (
  <PairingDrawing {...props} image={images.bosmaSentryReset} highlight={HIGHLIGHT} />
);
export const GraphBosmaAccessoryReset = (props: IconProps) => (
  <PairingDrawing
    {...props}
    image={images.bosmaAccPair}
    highlight={{ stroke: HIGHLIGHT, strokeWidth: 1, fill: HIGHLIGHT }}
  />
);
