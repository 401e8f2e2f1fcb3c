/*
 * Shows one month as a grid of days in a modal card. `ModalCalendar` keeps the month on display as
 * its own state, which `MonthRow` steps and `Days` draws, while the chosen day stays with the
 * caller. A press on a day travels from `Days` through `choose` to `setSelectedDate`, and then the
 * card asks to be closed.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';

import { IconLeft, IconRight } from '../icons/life';
import { type LifeTheme, useLife } from '../theme/LifeTheme';
import { useOwnStyles } from '../theme/useOwnStyles';
import { chartLabels } from '../values/chartLabels';
import { isSameMonth, type Month, monthAfter, monthGrid, monthOf } from './calendar';
import { type CardProps, ModalCard } from './layers';
import { Touch } from './Touch';

const MONTHS = chartLabels.yearMonthAbbrs;
/**
 * These head the columns and also serve as React keys within a week. They must therefore differ
 * from each other and begin with the same weekday as the rows of `monthGrid`.
 */
const WEEKDAYS = chartLabels.weekdayAbbrs3.map((name) => name.toUpperCase());

/**
 * A day is a seventh of the card's width less the padding on both sides, rounded down so that
 * seven never outgrow their row: 328 points give 46 each, 322 together.
 */
const parts = ({ styles, constants: { touch, space, isLandscape, zoomfactor } }: LifeTheme) =>
  ({
    month: { ...styles.row, height: touch, paddingLeft: space.l, paddingRight: space.xs },
    weekdays: { ...styles.row, height: space.xl, paddingHorizontal: space.m },
    weekday: { ...styles.note, fontSize: Math.round(10 * zoomfactor) },
    week: { ...styles.row, height: isLandscape ? Math.round(36 * zoomfactor) : touch, paddingHorizontal: space.m },
    day: { ...styles.centred, width: Math.floor((styles.modal_sites.width - 2 * space.m) / 7), height: '100%' },
  }) as const;

interface ModalCalendarProps extends CardProps {
  subtitle?: string;
  /** Days after it are dimmed, months after it out of reach. */
  today: Date;
  /** A local midnight. */
  selectedDate: Date;
  setSelectedDate: (day: Date) => void;
}

/** A month to choose a day from. It stays on the month where the user left it. */
export function ModalCalendar({ subtitle, visible, setVisible, ...days }: ModalCalendarProps) {
  // Read from `selectedDate` only when the component mounts. A date that changes later moves the
  // mark in the grid, but not the month on display.
  const [month, setMonth] = useState(() => monthOf(days.selectedDate));
  const close = () => setVisible(false);
  // Days after `today` are dimmed yet can be pressed, and they arrive here unchanged like the
  // others.
  const choose = (day: Date) => {
    days.setSelectedDate(day);
    close();
  };
  return (
    <ModalCard visible={visible} title="Date" subtitle={subtitle} onBack={close} onPressOutside={close}>
      <MonthRow month={month} setMonth={setMonth} isLast={isSameMonth(month, monthOf(days.today))} />
      <Days {...days} month={month} onChoose={choose} />
    </ModalCard>
  );
}

/**
 * Stepping back has no limit; `isLast` only stops the way forward.
 */
function MonthRow({ month, setMonth, isLast }: { month: Month; setMonth: (month: Month) => void; isLast: boolean }) {
  const { styles } = useLife();
  const own = useOwnStyles(parts);
  return (
    <View style={own.month}>
      <Text aria-live="polite" style={[styles.strong, { flex: 1, fontWeight: '600' }]}>
        {MONTHS[month.month]} {month.year}
      </Text>
      <Touch label="Previous month" onPress={() => setMonth(monthAfter(month, -1))} style={styles.touch}>
        <IconLeft style={styles.icon} />
      </Touch>
      <Touch
        label="Next month"
        disabled={isLast}
        onPress={() => setMonth(monthAfter(month, 1))}
        style={[styles.touch, isLast && { opacity: 0.3 }]}
      >
        <IconRight style={styles.icon} />
      </Touch>
    </View>
  );
}

interface DaysProps extends Pick<ModalCalendarProps, 'today' | 'selectedDate'> {
  month: Month;
  onChoose: (day: Date) => void;
}

function Days({ month, today, selectedDate, onChoose }: DaysProps) {
  const { styles, constants } = useLife();
  const own = useOwnStyles(parts);
  // Compares the times, as two `Date` objects for the same day are never identical. Both must be
  // the same midnight: a `selectedDate` with an hour in it would match no day of the grid.
  const isChosen = (day: Date) => day.getTime() === selectedDate.getTime();
  // Worked out once per render and shared: `entry` is taken from it and later compared by
  // identity, so the days drawn must be these very objects for one of them to get `tabIndex` 0.
  // Places without a day become empty views, which keep the other days under their weekday.
  const weeks = monthGrid(month);
  /** From outside, keys lead to this day; the arrows lead on from there. */
  const entry = weeks.flat().find((day) => day && isChosen(day)) ?? weeks.flat().find(Boolean);
  /** Whoever chooses a day to come gets today. */
  const nameOf = (day: Date) =>
    `${day.getDate()} ${MONTHS[month.month]} ${month.year}${day > today ? ', still to come' : ''}`;
  // The first test wins, so a chosen day that is still to come looks dimmed, not marked. If
  // `today` is the 5th at 15:00, the midnight of the 5th is not after it, but that of the 6th is.
  // The remaining days get no extra style.
  const lookOf = (day: Date) => {
    if (day > today) return { color: constants.secondaryTextColorDim };
    if (isChosen(day)) return { color: constants.activeInkColor, fontWeight: '700' } as const;
  };
  return (
    <View role="radiogroup" aria-label="Day">
      <View style={own.weekdays}>
        {WEEKDAYS.map((name) => (
          <View key={name} style={own.day}>
            <Text style={own.weekday}>{name}</Text>
          </View>
        ))}
      </View>
      {weeks.map((week, row) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a grid of fixed places
        <View key={row} style={own.week}>
          {week.map((day, column) =>
            day ? (
              <Touch
                key={WEEKDAYS[column]}
                label={nameOf(day)}
                role="radio"
                aria-checked={isChosen(day)}
                tabIndex={day === entry ? 0 : -1}
                onPress={() => onChoose(day)}
                style={own.day}
              >
                <Text style={[styles.strong, lookOf(day)]}>{day.getDate()}</Text>
              </Touch>
            ) : (
              <View key={WEEKDAYS[column]} style={own.day} />
            ),
          )}
        </View>
      ))}
    </View>
  );
}
