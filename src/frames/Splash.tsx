/*
 * Lays a scrolling, centred column over a gradient and keeps it clear of the keyboard. The
 * gradient comes before the scroll view, so it is drawn behind it. The keyboard offset comes from
 * PageTopContext, which is 0 unless a provider above sets it.
 */
import { type PropsWithChildren, use } from 'react';
import { KeyboardAvoidingView, ScrollView, View } from 'react-native';

import { brand } from '../brand/brand';
import { LogoMenu } from '../icons/life';
import { useLife } from '../theme/LifeTheme';
import { Gradient } from '../widgets/Gradient';
import { PageTopContext } from './AboveKeyboard';

/** The brand in the light that falls in at the top left, with what belongs beneath it. The web page begins with the same picture. */
export function Splash({ children }: PropsWithChildren) {
  const { styles, constants } = useLife();
  const { l, xl } = constants.space;
  // `flexGrow` lets short content fill the height and so be centred, while taller content still
  // scrolls. The larger of `xl` and the top inset pads both ends alike: 32 and 47 would give 47.
  return (
    <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={use(PageTopContext)} style={styles.main}>
      <Gradient
        from={[0, 0]}
        to={[100, 100]}
        stops={[
          [0, constants.btnActiveBgColor, 0.25],
          [0.5, constants.btnActiveBgColor, 0],
        ]}
      />
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[
          styles.centred,
          { flexGrow: 1, gap: xl, paddingHorizontal: xl, paddingVertical: Math.max(xl, constants.insets.top) },
        ]}
      >
        <LogoMenu style={{ ...brand.brandStyles.menuLogo, marginVertical: 0 }} />
        {children && <View style={{ width: '100%', maxWidth: 360 * constants.zoomfactor, gap: l }}>{children}</View>}
      </ScrollView>
    </KeyboardAvoidingView>
  );
}
