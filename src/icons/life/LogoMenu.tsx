import { brandSvgs } from '../../brand/artwork';
import { getIconWidthHeightColor } from '../drawing/iconStyle';
import { Path, Svg } from '../drawing/svg';
import type { LifeIconProps } from './kinds';

/** The brand's logo in the style's colour, with its fixed colours on top. */
export function LogoMenu({ style }: LifeIconProps) {
  const [width, height, color] = getIconWidthHeightColor(style, true);
  const { vb, d, extras } = brandSvgs.menuLogo;
  return (
    <Svg style={[style, { width, height }]} viewBox={vb}>
      <Path d={d} fill={color} />
      {extras.map((extra) => (
        <Path key={extra.d} d={extra.d} fill={extra.color} />
      ))}
    </Svg>
  );
}
