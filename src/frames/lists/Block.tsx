import type { PropsWithChildren, ReactNode } from 'react';
import { Text, View } from 'react-native';

import { useLife } from '../../theme/LifeTheme';
import { SidewaysScroll } from '../../widgets/SidewaysScroll';

interface BlockProps {
  title: string;
  /** At the right end of the title. */
  action?: ReactNode;
}

/** A part of the home or of a room. */
export function Block({ title, action, children }: PropsWithChildren<BlockProps>) {
  const { styles } = useLife();
  return (
    <View>
      <View style={styles.main_body_titleblock}>
        <Text role="heading" aria-level={2} style={styles.heading}>
          {title}
        </Text>
        {action}
      </View>
      {children}
    </View>
  );
}

/** Buttons side by side, as many as there are. */
export function Strip({ children }: PropsWithChildren) {
  const { styles, constants } = useLife();
  return (
    <SidewaysScroll contentContainerStyle={[styles.main_body_scenes_block, { width: 'auto', gap: constants.space.m }]}>
      {children}
    </SidewaysScroll>
  );
}
