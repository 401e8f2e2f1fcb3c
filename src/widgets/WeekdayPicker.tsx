/*
 * Lists the weekdays as checkboxes over a bit mask that the owner holds. Each press reports a
 * whole new mask with one day flipped, and the ticks follow when it comes back.
 */
import { Text, View } from 'react-native';

import { IconDummy, IconTick } from '../icons/life';
import { useLife } from '../theme/LifeTheme';
import { chartLabels } from '../values/chartLabels';
import { mondayFirst } from '../values/days';
import { Touch } from './Touch';

interface Props {
  /** A mask: Sunday 1, Monday 2 … Saturday 64. */
  days: number;
  /**
   * Unticking the last day reports 0, so the owner must cope with no day at all.
   */
  setDays: (days: number) => void;
}

/** The days on which something repeats. */
export function WeekdayPicker({ days, setDays }: Props) {
  const { styles, constants } = useLife();
  return (
    <View>
      {mondayFirst.map((day) => {
        const title = `Every ${chartLabels.weekdayNames[day]}`;
        // Days count from Sunday as 0, whatever row they stand in: Monday is 1 and gives 2. With a
        // mask of 6, pressing Monday leaves 4, Tuesday alone.
        const bit = 1 << day;
        const isChosen = (days & bit) !== 0;
        const Mark = isChosen ? IconTick : IconDummy;
        return (
          <Touch
            key={day}
            role="checkbox"
            label={title}
            aria-checked={isChosen}
            onPress={() => setDays(days ^ bit)}
            style={[styles.listRow, { height: constants.touch, width: '100%' }]}
          >
            <Text style={[styles.text, styles.fill]}>{title}</Text>
            <Mark style={[styles.icon, { color: constants.activeInkColor }]} />
          </Touch>
        );
      })}
    </View>
  );
}
