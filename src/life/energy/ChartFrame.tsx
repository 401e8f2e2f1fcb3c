import { type PropsWithChildren, type ReactNode, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';

import { type Period, periodsBack } from '../../energy/periods';
import { IconLeft, IconLoading, IconRight, IconWarning } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';
import { prettyDateText } from '../../values/dates';
import { ModalCalendar } from '../../widgets/ModalCalendar';
import { Button, Touch } from '../../widgets/Touch';

interface AwaitedProps {
  isThere: boolean;
  /** The figures can't be had. */
  failed: boolean;
  again: () => void;
}

/** Keeps the place of figures that come from the cloud. */
export function AwaitedFigures({ isThere, failed, again, children }: PropsWithChildren<AwaitedProps>) {
  const { styles, constants } = useLife();
  if (isThere) return children;
  return (
    <View style={[styles.centred, { height: styles.main_chartpanel_chart.height, gap: constants.space.m }]}>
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
  );
}

interface Props extends Omit<AwaitedProps, 'isThere'> {
  /** A day of the period that is shown; undefined while its figures are awaited. */
  start?: Date;
  /** What one step is. */
  period: Period;
  /** Periods back from now. */
  back: number;
  setBack: (back: number) => void;
  /** Below the chart. */
  actions?: ReactNode;
}

const periodNames = { day: 'Day', week: 'Week', month: 'Month', year: 'Year' } as const;

/** What all charts have in common: a way through time above the chart, and what to do about it below. */
export function ChartFrame({ start, period, back, setBack, actions, children, ...figures }: PropsWithChildren<Props>) {
  const { styles, constants } = useLife();
  const [isCalendarOpen, openCalendar] = useState(false);
  const isNow = back === 0;
  const title = start && prettyDateText(start.getTime() / 1000, periodNames[period]);
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ alignItems: 'center', gap: constants.space.m }}
    >
      <View style={[styles.row, { width: styles.main_chartpanel_chart.width }]}>
        <Touch label={`The ${period} before`} hitSlop={20} onPress={() => setBack(back + 1)} style={styles.touch}>
          <IconLeft style={styles.icon} />
        </Touch>
        <Touch
          label={title ? `${title}, choose another date` : 'Choose a date'}
          onPress={() => openCalendar(true)}
          style={[styles.fill, styles.centred, { minHeight: constants.touch }]}
        >
          <Text role="status" style={styles.strong}>
            {title ?? (figures.failed ? 'No figures' : 'Loading...')}
          </Text>
        </Touch>
        <Touch
          label={`The ${period} after`}
          hitSlop={20}
          disabled={isNow}
          onPress={() => setBack(back - 1)}
          style={[styles.touch, isNow && { opacity: 0.3 }]}
        >
          <IconRight style={styles.icon} />
        </Touch>
      </View>
      <AwaitedFigures {...figures} isThere={!!start}>
        {children}
      </AwaitedFigures>
      {actions}
      {isCalendarOpen && (
        <ModalCalendar
          modalVisible
          setVisibleFn={openCalendar}
          today={new Date()}
          selectedDate={start ?? new Date()}
          setSelectDateFn={(day) => setBack(periodsBack(period, day))}
        />
      )}
    </ScrollView>
  );
}
