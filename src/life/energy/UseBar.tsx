import { Text, View } from 'react-native';

import { useLife } from '../../theme/LifeTheme';

interface Props {
  name: string;
  text: string;
  /** How much of the bar is filled, from 0 to 1. */
  part: number;
  colour?: string;
}

/** What something has used, as a figure and as a bar beneath. */
export function UseBar({ name, text, part, colour }: Props) {
  const { styles, constants } = useLife();
  const bar = { height: 6, borderRadius: 3 };
  return (
    <View style={{ gap: constants.space.xs }}>
      <View style={[styles.row, { gap: constants.space.s }]}>
        <Text numberOfLines={1} style={[styles.strong, styles.fill]}>
          {name}
        </Text>
        <Text style={styles.value}>{text}</Text>
      </View>
      <View style={{ ...bar, backgroundColor: constants.btnBgColor }}>
        <View style={{ ...bar, width: `${100 * part}%`, backgroundColor: colour ?? constants.secondaryTextColorDim }} />
      </View>
    </View>
  );
}
