/*
 * Draws a short word inside a rounded outline, sized by the theme's spacing.
 */
import { Text, View } from 'react-native';

import { useLife } from '../../theme/LifeTheme';

/** A word that tells what somebody or something is: "OWNER". */
export function Tag({ text, warns }: { text: string; warns?: boolean }) {
  const { styles, constants } = useLife();
  // Colours the outline only. The word keeps the primary text colour, warning or not, so it reads
  // the same in both.
  const color = warns ? constants.warnColor : constants.activeInkColor;
  const { xs, s } = constants.space;
  return (
    <View
      style={{ paddingHorizontal: s, paddingVertical: xs / 2, borderRadius: s, borderWidth: 1, borderColor: color }}
    >
      <Text style={[styles.note, { color: constants.primaryTextColor, fontWeight: '600' }]}>{text}</Text>
    </View>
  );
}
