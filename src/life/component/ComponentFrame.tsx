import type { ComponentProps, PropsWithChildren } from 'react';

import { View } from 'react-native';
import { usePanel } from '../../control/panel';
import { NoSuchPage } from '../../frames/NoSuchPage';
import { ScreenFrame } from '../../frames/ScreenFrame';
import { titleOf } from '../../kinds';
import { useLife } from '../../theme/LifeTheme';

type Props = Pick<
  ComponentProps<typeof ScreenFrame>,
  'title' | 'subtitle' | 'righticon' | 'rightfn' | 'titleField' | 'status'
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
  const { righticon, rightfn } = inScene
    ? {}
    : { righticon: header.righticon ?? right.righticon, rightfn: header.rightfn ?? right.rightfn };
  return (
    <ScreenFrame
      title={title}
      subtitle={subtitle}
      {...(!inScene && { titleField, status })}
      {...(header.leftfn && { lefticon: 'back', leftfn: header.leftfn })}
      righticon={righticon}
      isBusy={loading}
      rightfn={rightfn}
    >
      <View style={[styles.fill, isStale && styles.stale]}>{children}</View>
    </ScreenFrame>
  );
}
