/*
 * Puts a row for moving through time above a chart, and fills the chart's place while there is
 * nothing to draw. The caller owns the day: the arrows and the calendar only report a new one
 * through setDay, and the frame itself remembers no more than whether the calendar is open.
 * Whether figures are there is read from start alone. It decides between the chart on one side and
 * the loading sign, or the message with its button, on the other.
 */
import { type PropsWithChildren, type ReactNode, useState } from 'react';
import { Text, View } from 'react-native';

import { useToday } from '../../data';
import { type Period, type ShownDay, shownDay, startOf } from '../../energy/periods';
import { IconCalendar, IconLeft, IconLoading, IconRight, IconWarning } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';
import { prettyDateText } from '../../values/dates';
import { ControlsScroll } from '../../widgets/ControlsScroll';
import { ModalCalendar } from '../../widgets/ModalCalendar';
import { Button, Touch } from '../../widgets/Touch';

interface AwaitedProps {
  /**
   * This wins over failed: figures that are already there stay on show even when a later attempt
   * has failed.
   */
  isThere: boolean;
  /** The figures can't be had. */
  failed: boolean;
  /**
   * Offered as a button once failed is set, not while loading.
   */
  again: () => void;
}

/** Keeps the place of figures that come from the cloud. */
export function AwaitedFigures({ isThere, failed, again, children }: PropsWithChildren<AwaitedProps>) {
  const { styles, constants } = useLife();
  if (isThere) return children;
  // As high as a chart, so that what stands below doesn't jump when the figures arrive.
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

/**
 * The frame works out isThere from start, so callers can't pass it.
 */
interface Props extends Omit<AwaitedProps, 'isThere'> {
  /** A day of the period that is shown; undefined while its figures are awaited. */
  start?: Date;
  /** What one step is. */
  period: Period;
  /**
   * Undefined stands for the present, not for a missing choice.
   */
  day: ShownDay;
  setDay: (day: ShownDay) => void;
  /** Below the chart. */
  actions?: ReactNode;
}

/**
 * The words for the period that prettyDateText is given when the title is made.
 */
const periodNames = { day: 'Day', week: 'Week', month: 'Month', year: 'Year' } as const;

/**
 * What all charts have in common: a way through time above the chart, and what to do about it below. The chart itself stays
 * while another day is awaited, and with it the time that was chosen.
 */
export function ChartFrame({ start, period, day, setDay, actions, children, ...figures }: PropsWithChildren<Props>) {
  const { styles, constants } = useLife();
  const [isCalendarOpen, openCalendar] = useState(false);
  // At the present there is nothing later to show, so the arrow to the right is disabled.
  const isNow = day === undefined;
  const today = useToday();
  // Counts from the chosen day, or else from the period on show, or else from today, so the arrows
  // work even before figures have arrived. The result goes through shownDay, as a date from the
  // calendar does.
  const step = (steps: number) => setDay(shownDay(period, startOf(period, day ?? start ?? today, steps)));
  // The date is handed over in seconds, hence the division. Without a start there is no title, and
  // the row says "Loading..." or "No figures" instead.
  const title = start && prettyDateText(start.getTime() / 1000, periodNames[period]);
  // The chart is hidden by its style, not taken out, because unmounting would lose its state.
  // AwaitedFigures gets no children here, so it draws nothing once start is there. The calendar is
  // mounted afresh at each opening.
  return (
    <ControlsScroll
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ alignItems: 'center', gap: constants.space.m }}
    >
      <View style={[styles.row, { width: styles.main_chartpanel_chart.width }]}>
        <Touch label={`The ${period} before`} hitSlop={20} onPress={() => step(-1)} style={styles.touch}>
          <IconLeft style={styles.icon} />
        </Touch>
        <Touch
          label={title ? `${title}, choose another date` : 'Choose a date'}
          onPress={() => openCalendar(true)}
          style={[
            styles.row,
            styles.fill,
            { minHeight: constants.touch, justifyContent: 'center', gap: constants.space.s },
          ]}
        >
          <Text role="status" style={styles.strong}>
            {title ?? (figures.failed ? 'No figures' : 'Loading...')}
          </Text>
          <IconCalendar style={[styles.icon, { color: constants.secondaryTextColor }]} />
        </Touch>
        <Touch
          label={`The ${period} after`}
          hitSlop={20}
          disabled={isNow}
          onPress={() => step(1)}
          style={[styles.touch, isNow && { opacity: 0.3 }]}
        >
          <IconRight style={styles.icon} />
        </Touch>
      </View>
      <View style={!start && { display: 'none' }}>{children}</View>
      <AwaitedFigures {...figures} isThere={!!start} />
      {actions}
      {isCalendarOpen && (
        <ModalCalendar
          visible
          setVisible={openCalendar}
          today={today}
          selectedDate={start ?? today}
          setSelectedDate={(chosen) => setDay(shownDay(period, chosen))}
        />
      )}
    </ControlsScroll>
  );
}
