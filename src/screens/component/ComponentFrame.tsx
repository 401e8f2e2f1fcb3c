import type { ComponentProps, PropsWithChildren } from 'react';

import { usePanel } from '../../panels/panel';
import { ScreenFrame } from '../ScreenFrame';

type Props = Pick<ComponentProps<typeof ScreenFrame>, 'title' | 'subtitle' | 'righticon' | 'rightfn'>;

/** A component's page under its header. The panel on it may take parts of the header over. */
export function ComponentFrame({ title, subtitle, children, ...right }: PropsWithChildren<Props>) {
  const { header, loading, inScene } = usePanel();
  const { righticon, rightfn } = inScene
    ? {}
    : { righticon: header.righticon ?? right.righticon, rightfn: header.rightfn ?? right.rightfn };
  return (
    <ScreenFrame
      title={title}
      subtitle={subtitle}
      {...(header.leftfn && { lefticon: 'back', leftfn: header.leftfn })}
      righticon={loading ? 'loading' : righticon}
      rightfn={rightfn}
    >
      {children}
    </ScreenFrame>
  );
}
