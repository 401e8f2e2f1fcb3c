import { type Ref, useImperativeHandle, useRef } from 'react';
import { FlatList, type ScrollView, type ScrollViewProps, View } from 'react-native';

export interface LongPageProps extends ScrollViewProps {
  ref?: Ref<ScrollView>;
}

/** A page that scrolls, with long lists in it. Being a list itself, it lets them make only the lines that are near the screen. */
export function LongPage({ ref, children, ...props }: LongPageProps) {
  const list = useRef<FlatList>(null);
  useImperativeHandle(ref, () => list.current?.getNativeScrollRef() as ScrollView);
  return <FlatList ref={list} data={[]} renderItem={null} ListHeaderComponent={<View>{children}</View>} {...props} />;
}
