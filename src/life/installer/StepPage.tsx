/** The frame of everything that is done step by step at a device: what to do above, the next step within a thumb's reach. */
import type { PropsWithChildren, ReactNode } from 'react';
import { Text, View } from 'react-native';

import { IconLoading } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';
import { ControlsScroll } from '../../widgets/ControlsScroll';
import { Button } from '../../widgets/Touch';

interface Props {
  /** The way on. */
  next?: { title: string; onPress: () => void; disabled?: boolean };
  /** In its place while something is under way: what people wait for. */
  waitsFor?: string;
  /** Beneath the button. */
  footer?: ReactNode;
}

export function StepPage({ next, waitsFor, footer, children }: PropsWithChildren<Props>) {
  const { styles, constants } = useLife();
  const { space, touch } = constants;
  return (
    <View style={styles.fill}>
      <ControlsScroll showsVerticalScrollIndicator={false} contentContainerStyle={{ paddingBottom: space.xl }}>
        {children}
      </ControlsScroll>
      <View style={{ padding: space.m, gap: space.s }}>
        {waitsFor ? (
          <View role="status" style={[styles.row, styles.centred, { minHeight: touch, gap: space.s }]}>
            <IconLoading style={styles.icon} />
            <Text style={[styles.value, { flexShrink: 1 }]}>{waitsFor}</Text>
          </View>
        ) : (
          next && <Button {...next} />
        )}
        {footer}
      </View>
    </View>
  );
}

/** What is to be done, in this order. */
export function StepList({ steps }: { steps: readonly string[] }) {
  const { styles, constants } = useLife();
  const { space, btnActiveBgColor } = constants;
  const side = constants.icon.large;
  return (
    <View role="list" style={{ padding: space.m, gap: space.m }}>
      {steps.map((step, index) => (
        <View key={step} role="listitem" style={[styles.row, { gap: space.m }]}>
          <View
            style={[
              styles.centred,
              { width: side, height: side, borderRadius: side / 2, backgroundColor: btnActiveBgColor },
            ]}
          >
            <Text style={[styles.strong, { color: 'white' }]}>{index + 1}</Text>
          </View>
          <Text style={[styles.text, styles.fill]}>{step}</Text>
        </View>
      ))}
    </View>
  );
}
