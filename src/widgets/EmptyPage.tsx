import type { PropsWithChildren } from 'react';
import { Text, View } from 'react-native';

import { type Icon, styled } from '../icons/life';
import { useLife } from '../theme/LifeTheme';

export interface EmptyPageProps {
  icon: Icon;
  text: string;
}

/** Stands in the middle of a page that has nothing to show; a button for the way on may follow. */
export function EmptyPage({ icon, text, children }: PropsWithChildren<EmptyPageProps>) {
  const { styles, constants } = useLife();
  return (
    <View style={[styles.main_centered, { gap: constants.space.l, padding: constants.space.xl }]}>
      {styled(icon, styles.main_centericon)}
      <Text style={[styles.value, { textAlign: 'center' }]}>{text}</Text>
      {children}
    </View>
  );
}
