/** Where to press cameras, and the sensors and buttons that work with them. */
import { type Outline, Picture, type VectorImage } from '../icons/drawing/Picture';
import { getIconWidthHeightColor, type IconProps } from '../icons/life';
import { vendorVectorImages as images } from '../icons/products/vendorVectorImages';
import { useLife } from '../theme/LifeTheme';

const HIGHLIGHT = 'mediumseagreen';
const FULL = { width: 300, height: 178 };

interface Props extends IconProps {
  image: VectorImage;
  highlight: string | Outline;
}

function PairingDrawing({ style, image, highlight }: Props) {
  const outline = useLife().constants.isDark ? 'silver' : 'dimgrey';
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
