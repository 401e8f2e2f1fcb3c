/** A picture and a short text beside it, in a long, low box. */
import { Text, View, type ViewStyle } from 'react-native';

import { useLife } from '../../theme/LifeTheme';
import { getIconWidthHeightColor } from '../drawing/iconStyle';
import { boxStyle } from '../drawing/Picture';
import type { LifeIconProps } from './kinds';
import { IconACMode, IconThermometer } from './states';

interface CaptionedProps extends LifeIconProps {
  caption?: string;
  /**
   * Any component put here must manage with `style` alone, as nothing else is handed to it.
   */
  picture: typeof IconThermometer;
}

function Captioned({ style, caption, picture: Icon }: CaptionedProps) {
  const { styles, constants } = useLife();
  // The text takes its size from the theme's rows, not from the icon's height, so a taller box
  // enlarges the picture only.
  const { fontSize } = styles.main_categorylist_row_read;
  // This is the style's height, even if it has a width: at 24 the picture gets 24 / 1.2 = 20. The
  // box itself keeps the style's own width, which leaves room for the text.
  const [side, , color] = getIconWidthHeightColor(style);
  return (
    <View
      style={[boxStyle(style) as ViewStyle, { flexDirection: 'row', alignItems: 'center', gap: constants.space.xs }]}
    >
      <Icon style={{ width: side / 1.2, height: side / 1.2, color }} />
      <Text numberOfLines={1} style={{ fontSize, color }}>
        {caption}
      </Text>
    </View>
  );
}

/** `temp` is shown as it is, unit included. */
export function IconThermometerWithTemp({ style, temp }: LifeIconProps & { temp?: string }) {
  return <Captioned style={style} caption={temp} picture={IconThermometer} />;
}

/**
 * Made once, outside any render: a new function each time would be a new component to React, which
 * would mount the picture afresh.
 */
const Vent = (props: LifeIconProps) => <IconACMode {...props} mode="Vent" />;

export function IconConstantActive({ style }: LifeIconProps) {
  return <Captioned style={style} caption="Active" picture={Vent} />;
}
