import type { ComponentProps, PropsWithChildren, ReactNode } from 'react';
import { View } from 'react-native';

import { useLife } from '../theme/LifeTheme';
import { Boundary } from '../widgets/Boundary';
import { LeftNaviPanel, NaviPanel } from '../widgets/NaviPanel';
import { PlainHeader } from '../widgets/PlainHeader';
import { AboveKeyboard } from './AboveKeyboard';
import { BrokenPage } from './BrokenPage';
import { ReachLine } from './ReachLine';
import { useWayBack } from './useWayBack';

type Header = Partial<ComponentProps<typeof PlainHeader>>;

interface FrameProps {
  header: ReactNode;
  /** Handed on to the navigation panels. */
  navi?: ComponentProps<typeof NaviPanel>;
}

/** What all screens of the life theme have in common: navigation at the edge, a header, and the body below it. */
export function Frame({ header, navi, children }: PropsWithChildren<FrameProps>) {
  const { styles, constants } = useLife();
  return (
    <View style={[styles.main, { flexDirection: 'row', paddingRight: constants.insets.right }]}>
      <LeftNaviPanel {...navi} />
      <View style={styles.fill}>
        <View role="banner">{header}</View>
        <AboveKeyboard>
          <Boundary instead={<BrokenPage />}>{children}</Boundary>
        </AboveKeyboard>
        <ReachLine />
        <NaviPanel {...navi} />
      </View>
    </View>
  );
}

interface Props extends Header, Pick<FrameProps, 'navi'> {
  title: string;
  /** The bar at the edge leads here. */
  isOnBar?: boolean;
}

/** The frame with a title bar. Its left icon leads back, if there is somewhere to go back to. */
export function ScreenFrame({ navi, isOnBar, children, ...header }: PropsWithChildren<Props>) {
  const onLeft = useWayBack(isOnBar);
  return (
    <Frame navi={navi} header={<PlainHeader {...(onLeft && { lefticon: 'back', onLeft })} {...header} />}>
      {children}
    </Frame>
  );
}
