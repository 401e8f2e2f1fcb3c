import type { ComponentProps, PropsWithChildren } from 'react';
import { View } from 'react-native';

import { useLifeNavigation } from '../state/navigation';
import { useLife } from '../theme/LifeTheme';
import { LeftNaviPanel, NaviPanel } from '../widgets/NaviPanel';
import { PlainHeader } from '../widgets/PlainHeader';

type Header = Partial<ComponentProps<typeof PlainHeader>>;

interface Props extends Header {
  title: string;
  /** Handed on to the navigation panels. */
  navi?: ComponentProps<typeof NaviPanel>;
}

/** What all screens of the life theme have in common: navigation at the edge, the title bar, and the body between. */
export function ScreenFrame({ navi, children, ...header }: PropsWithChildren<Props>) {
  const { styles } = useLife();
  const { goBack, canGoBack } = useLifeNavigation();
  const back: Header = canGoBack() ? { lefticon: 'back', leftfn: goBack } : {};
  return (
    <View style={[styles.main, { flexDirection: 'row' }]}>
      <LeftNaviPanel {...navi} />
      <View style={styles.fill}>
        <PlainHeader {...back} {...header} />
        <View role="main" style={styles.fill}>
          {children}
        </View>
        <NaviPanel {...navi} />
      </View>
    </View>
  );
}
