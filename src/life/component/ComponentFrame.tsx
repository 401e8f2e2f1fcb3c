import type { ComponentProps, PropsWithChildren } from 'react';

import { usePanel } from '../../control/panel';
import { ScreenFrame } from '../../frames/ScreenFrame';
import { IconSearch } from '../../icons/life';
import { goHome } from '../../state/navigation';
import { EmptyPage } from '../../widgets/EmptyPage';
import { Button } from '../../widgets/Touch';

type Props = Pick<
  ComponentProps<typeof ScreenFrame>,
  'title' | 'subtitle' | 'righticon' | 'rightfn' | 'titleField' | 'status'
>;

/** A component's page under its header. The panel on it may take parts of the header over. */
export function ComponentFrame({ title, subtitle, titleField, status, children, ...right }: PropsWithChildren<Props>) {
  const { header, loading, inScene, isMissing } = usePanel();
  if (isMissing) {
    return (
      <ScreenFrame title={title}>
        <EmptyPage icon={IconSearch} text="This device can't be found. It may have been removed.">
          <Button title="Go to Home" onPress={goHome} />
        </EmptyPage>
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
      {children}
    </ScreenFrame>
  );
}
