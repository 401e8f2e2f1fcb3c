import { Text, View } from 'react-native';

import { IconDummy, IconTick } from '../icons/life';
import { useLife } from '../theme/LifeTheme';
import { chartLabels } from '../values/chartLabels';
import { Touch } from './Touch';

interface Props {
  /** A mask: Sunday 1, Monday 2 … Saturday 64. */
  days: number;
  setDaysFn: (days: number) => void;
}

/** The days on which something repeats. */
export function WeekdayPicker({ days, setDaysFn }: Props) {
  const { styles, constants } = useLife();
  return (
    <View>
      {chartLabels.weekdayNames
        .map((name, day) => {
          const bit = 1 << day;
          const isChosen = (days & bit) !== 0;
          const Mark = isChosen ? IconTick : IconDummy;
          return (
            <Touch
              key={name}
              role="checkbox"
              label={`Every ${name}`}
              aria-checked={isChosen}
              onPress={() => setDaysFn(days ^ bit)}
              style={[styles.listRow, { height: constants.touch, width: '100%' }]}
            >
              <Text style={[styles.text, styles.fill]}>{`Every ${name}`}</Text>
              <Mark style={[styles.icon, { color: constants.activeInkColor }]} />
            </Touch>
          );
        })
        .reverse()}
    </View>
  );
}
