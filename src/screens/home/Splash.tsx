import { type PropsWithChildren, useId } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { brand } from '../../brand/brand';
import { Defs, LinearGradient, Rect, Stop, Svg } from '../../icons/drawing/svg';
import { LogoMenu } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';

/** The brand in the light that falls in at the top left, with what belongs beneath it. The web page begins with the same picture. */
export function Splash({ children }: PropsWithChildren) {
  const { styles, constants } = useLife();
  const { l, xl } = constants.space;
  const id = useId(); // a browser looks gradients up in the whole page
  return (
    <View style={styles.main}>
      <Svg stretch style={[StyleSheet.absoluteFill, { width: '100%', height: '100%' }]} viewBox="0 0 1 1">
        <Defs>
          <LinearGradient id={id} x1="0" y1="0" x2="1" y2="1">
            <Stop offset="0" stopColor={constants.btnActiveBgColor} stopOpacity={0.25} />
            <Stop offset="0.5" stopColor={constants.btnActiveBgColor} stopOpacity={0} />
          </LinearGradient>
        </Defs>
        <Rect width="1" height="1" fill={`url(#${id})`} />
      </Svg>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: xl, gap: xl }}
      >
        <LogoMenu style={{ ...brand.brandStyles.menuLogo, marginVertical: 0 }} />
        {children && <View style={{ width: '100%', maxWidth: 360 * constants.zoomfactor, gap: l }}>{children}</View>}
      </ScrollView>
    </View>
  );
}
