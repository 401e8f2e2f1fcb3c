import type { ComponentType, PropsWithChildren } from 'react';
import { Text, View } from 'react-native';

import type { LifeIconProps } from '../icons/life';
import { useLife } from '../theme/LifeTheme';

export interface EmptyPageProps {
  icon: ComponentType<LifeIconProps>;
  text: string;
}

/** Stands in the middle of a page that has nothing to show; a button for the way on may follow. */
export function EmptyPage({ icon: Icon, text, children }: PropsWithChildren<EmptyPageProps>) {
  const { styles, constants } = useLife();
  return (
    <View style={[styles.main_centered, { gap: constants.space.l, padding: constants.space.xl }]}>
      <Icon style={styles.main_centericon} />
      <Text style={[styles.value, { textAlign: 'center' }]}>{text}</Text>
      {children}
    </View>
  );
}
