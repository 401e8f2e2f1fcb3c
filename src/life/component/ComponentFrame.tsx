/*
 * Puts a page into a ScreenFrame with what usePanel knows of the component: whether it is missing,
 * loading, stale or part of a scene. The caller gives title, status and content; the panel decides
 * which of them show.
 */
import type { ComponentProps, PropsWithChildren } from 'react';

import { View } from 'react-native';
import { usePanel } from '../../control/panel';
import { NoSuchPage } from '../../frames/NoSuchPage';
import { ScreenFrame } from '../../frames/ScreenFrame';
import { titleOf } from '../../kinds';
import { useLife } from '../../theme/LifeTheme';

type Props = Pick<ComponentProps<typeof ScreenFrame>, 'title' | 'subtitle' | 'action' | 'titleField' | 'status'>;

/** A component's page under its header, in which the panel may put a button of its own. */
export function ComponentFrame({ title, subtitle, action, titleField, status, children }: PropsWithChildren<Props>) {
  const { styles } = useLife();
  const { reported, action: panelAction, loading, inScene, isMissing, isStale } = usePanel();
  // Comes before the normal frame, so the children aren't rendered for a missing component. The
  // title is then taken from the reported row, not from the caller.
  if (isMissing) {
    return (
      <ScreenFrame title={titleOf(reported)}>
        <NoSuchPage text="This device can't be found. It may have been removed." />
      </ScreenFrame>
    );
  }
  // In a scene the title field, status and button are left out altogether. Elsewhere the panel's
  // button wins, and the page's own shows only while the panel gives null or undefined.
  return (
    <ScreenFrame
      title={title}
      subtitle={subtitle}
      {...(!inScene && { titleField, status, action: panelAction ?? action })}
      isBusy={loading}
    >
      <View style={[styles.fill, isStale && styles.stale]}>{children}</View>
    </ScreenFrame>
  );
}
