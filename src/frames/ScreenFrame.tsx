import type { ComponentProps, PropsWithChildren, ReactNode } from 'react';
import { View } from 'react-native';

import type { HeaderAction } from '../control/panel';
import { useLife } from '../theme/LifeTheme';
import { Boundary } from '../widgets/Boundary';
import { LeftNaviPanel, NaviPanel } from '../widgets/NaviPanel';
import { PlainHeader } from '../widgets/PlainHeader';
import { AboveKeyboard } from './AboveKeyboard';
import { BrokenPage } from './BrokenPage';
import { ReachLine } from './ReachLine';
import { useWayBack } from './useWayBack';

type Header = Omit<ComponentProps<typeof PlainHeader>, 'lefticon' | 'onLeft' | 'righticon' | 'onRight'>;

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
  /** The bar at the edge leads here. */
  isOnBar?: boolean;
  /** By default the left icon leads to the page before, if there is one. */
  onBack?: () => void;
  action?: HeaderAction;
}

/** The frame with a title bar. */
export function ScreenFrame({ navi, isOnBar, onBack, action, children, ...header }: PropsWithChildren<Props>) {
  const wayBack = useWayBack(isOnBar);
  const onLeft = onBack ?? wayBack;
  return (
    <Frame
      navi={navi}
      header={
        <PlainHeader
          {...header}
          {...(onLeft && { lefticon: 'back', onLeft })}
          {...(action && { righticon: action.icon, onRight: action.onPress })}
        />
      }
    >
      {children}
    </Frame>
  );
}
