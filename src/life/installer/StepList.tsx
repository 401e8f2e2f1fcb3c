/*
 * Draws the given texts as a numbered list, each number in a coloured disc. The position in the
 * array gives the number, and the text itself is the React key, so no text may occur twice in one
 * list.
 */
import { Text, View } from 'react-native';

import { useLife } from '../../theme/LifeTheme';

/** What is to be done at a device, in this order. */
export function StepList({ steps }: { steps: readonly string[] }) {
  const { styles, constants } = useLife();
  const { space, btnActiveBgColor, onActiveColor } = constants;
  const side = constants.icon.large;
  // Half the side as radius makes the square a circle: 40 wide needs 20.
  const disc = { width: side, height: side, borderRadius: side / 2, backgroundColor: btnActiveBgColor };
  return (
    <View role="list" style={{ gap: space.m, paddingVertical: space.m }}>
      {steps.map((step, index) => (
        <View key={step} role="listitem" style={[styles.row, { gap: space.m }]}>
          <View style={[styles.centred, disc]}>
            <Text style={[styles.strong, { color: onActiveColor }]}>{index + 1}</Text>
          </View>
          <Text style={[styles.text, styles.fill]}>{step}</Text>
        </View>
      ))}
    </View>
  );
}
