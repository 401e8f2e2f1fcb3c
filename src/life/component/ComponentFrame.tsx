import type { ComponentProps, PropsWithChildren } from 'react';

import { View } from 'react-native';
import { usePanel } from '../../control/panel';
import { NoSuchPage } from '../../frames/NoSuchPage';
import { ScreenFrame } from '../../frames/ScreenFrame';
import { titleOf } from '../../kinds';
import { useLife } from '../../theme/LifeTheme';

type Props = Pick<
  ComponentProps<typeof ScreenFrame>,
  'title' | 'subtitle' | 'righticon' | 'onRight' | 'titleField' | 'status'
>;

/** A component's page under its header. The panel on it may take parts of the header over. */
export function ComponentFrame({ title, subtitle, titleField, status, children, ...right }: PropsWithChildren<Props>) {
  const { styles } = useLife();
  const { reported, header, loading, inScene, isMissing, isStale } = usePanel();
  if (isMissing) {
    return (
      <ScreenFrame title={titleOf(reported)}>
        <NoSuchPage text="This device can't be found. It may have been removed." />
      </ScreenFrame>
    );
  }
  const { righticon, onRight } = inScene
    ? {}
    : { righticon: header.righticon ?? right.righticon, onRight: header.onRight ?? right.onRight };
  return (
    <ScreenFrame
      title={title}
      subtitle={subtitle}
      {...(!inScene && { titleField, status })}
      {...(header.onLeft && { lefticon: 'back', onLeft: header.onLeft })}
      righticon={righticon}
      isBusy={loading}
      onRight={onRight}
    >
      <View style={[styles.fill, isStale && styles.stale]}>{children}</View>
    </ScreenFrame>
  );
}
