import type { PropsWithChildren, ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';

import { IconLeft, IconLoading, IconRight, IconWarning } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';
import { Button, Touch } from '../../widgets/Touch';

interface Props {
  /** The period that is shown; undefined while its figures are awaited. */
  title?: string;
  /** What one step is, for people who hear it: "day". */
  period: string;
  /** Periods back from now. */
  back: number;
  setBack: (back: number) => void;
  /** The figures can't be had. */
  failed: boolean;
  again: () => void;
  /** Below the chart. */
  actions?: ReactNode;
}

/** What all charts have in common: a way through time above the chart, and what to do about it below. */
export function ChartFrame({
  title,
  period,
  back,
  setBack,
  failed,
  again,
  actions,
  children,
}: PropsWithChildren<Props>) {
  const { styles, constants } = useLife();
  const { height } = styles.main_chartpanel_chart;
  const isNow = back === 0;
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ alignItems: 'center', gap: constants.space.m }}
    >
      <View style={[styles.row, { width: styles.main_chartpanel_chart.width }]}>
        <Touch
          label={`The ${period} before`}
          hitSlop={20}
          onPress={() => setBack(back + 1)}
          style={touchArea(constants.touch)}
        >
          <IconLeft style={styles.icon} />
        </Touch>
        <Text role="status" style={[styles.strong, styles.fill, { textAlign: 'center' }]}>
          {title ?? (failed ? 'No figures' : 'Loading...')}
        </Text>
        <Touch
          label={`The ${period} after`}
          hitSlop={20}
          disabled={isNow}
          onPress={() => setBack(back - 1)}
          style={[touchArea(constants.touch), isNow && { opacity: 0.3 }]}
        >
          <IconRight style={styles.icon} />
        </Touch>
      </View>
      {title ? (
        children
      ) : (
        <View style={[styles.centred, { height, gap: constants.space.m }]}>
          {failed ? (
            <>
              <IconWarning style={styles.icon_large} />
              <Text style={[styles.value, { textAlign: 'center' }]}>The figures can't be had at the moment.</Text>
              <Button title="Try Again" onPress={again} />
            </>
          ) : (
            <IconLoading style={styles.icon_large} />
          )}
        </View>
      )}
      {actions}
    </ScrollView>
  );
}

const touchArea = (side: number) =>
  ({ width: side, height: side, alignItems: 'center', justifyContent: 'center' }) as const;
