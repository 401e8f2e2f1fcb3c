import type { Ref } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

export interface SidewaysScrollProps extends Omit<ScrollViewProps, 'horizontal' | 'showsHorizontalScrollIndicator'> {
  ref?: Ref<ScrollView>;
}

/** What stands side by side, and needs more room than there may be. */
export const SidewaysScroll = (props: SidewaysScrollProps) => (
  <ScrollView horizontal showsHorizontalScrollIndicator={false} {...props} />
);
