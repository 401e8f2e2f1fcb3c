import { Text, View } from 'react-native';

import { useLife } from '../../theme/LifeTheme';

/** Whether a camera's picture is live. */
export function ViewTag({ view }: { view: string }) {
  const { styles, constants } = useLife();
  const { dangerColor, warnColor, secondaryTextColor, btnBgColor, touch, space } = constants;
  const [sign, label, color] = view.includes('error')
    ? ['⚠', 'Offline', warnColor]
    : view.includes('stopped')
      ? ['■', 'Stop', secondaryTextColor]
      : ['●', 'Live', dangerColor];
  const height = touch * 0.64;
  return (
    <View
      aria-live="polite"
      style={[
        styles.row,
        { height, gap: space.xs, paddingHorizontal: space.m, borderRadius: height / 2, backgroundColor: btnBgColor },
      ]}
    >
      <Text aria-hidden style={[styles.text, { color, fontWeight: '700' }]}>
        {sign}
      </Text>
      <Text style={styles.text}>{label}</Text>
    </View>
  );
}
