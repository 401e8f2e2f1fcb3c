import { getIconWidthHeightColor } from '../drawing/iconStyle';
import { boxStyle } from '../drawing/Picture';
import { Spinner } from '../drawing/Spinner';
import type { LifeIconProps } from './kinds';

/** The spinner that stands in a control's place while its command waits for confirmation. */
export function IconLoading({ style }: LifeIconProps) {
  return <Spinner style={boxStyle(style, true)} color={getIconWidthHeightColor(style)[2]} />;
}
