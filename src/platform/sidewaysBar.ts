import type { ScrollViewProps } from 'react-native';

/** For what scrolls sideways: fingers need no bar. */
export const sidewaysBar: Pick<ScrollViewProps, 'showsHorizontalScrollIndicator' | 'style'> = {
  showsHorizontalScrollIndicator: false,
};
