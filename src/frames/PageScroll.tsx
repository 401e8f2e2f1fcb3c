import type { Ref } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';

import { useLife } from '../theme/LifeTheme';
import { ControlsScroll } from '../widgets/ControlsScroll';

/** A list or a form that scrolls. It stands in the middle of wide screens, and moves with all of their width. */
export function PageScroll({ contentContainerStyle, ...props }: ScrollViewProps & { ref?: Ref<ScrollView> }) {
  const { styles } = useLife();
  return (
    <ControlsScroll
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[styles.column, contentContainerStyle]}
      {...props}
    />
  );
}
