import { View } from 'react-native';

import type { ClockTime } from '../protocol/texts/schedule';
import { useLife } from '../theme/LifeTheme';
import { formatHrList, formatMinList } from '../values/dates';
import { ChoiceRow } from './ChoiceRow';
import { ScrollPicker } from './ScrollPicker';

interface Props {
  /** Undefined: not set. The wheels then stand nowhere, and the first one turned sets it. */
  time: ClockTime | undefined;
  setTime: (time: ClockTime) => void;
  /** For a time that is a condition: "<" before it, ">" after it. */
  op?: '<' | '>';
  setOp?: (op: '<' | '>') => void;
}

const ways = [
  ['<', 'Before'],
  ['>', 'After'],
] as const;

/** Two wheels for a time of day. */
export function TimePicker({ time, setTime, op, setOp }: Props) {
  const { styles, constants } = useLife();
  const { hour = -1, minute = -1 } = time ?? {};
  return (
    <View style={{ alignItems: 'center' }}>
      {op && (
        <View style={{ width: 240 * constants.zoomfactor }}>
          <ChoiceRow label="When" choices={ways} chosen={op} onChoose={(way) => setOp?.(way)} />
        </View>
      )}
      <View style={styles.modal_timepicker_block}>
        <ScrollPicker
          label="Hour"
          datalist={formatHrList}
          selectedIndex={hour}
          setSelectedIndex={(next) => setTime({ hour: next, minute: Math.max(minute, 0) })}
        />
        <ScrollPicker
          label="Minute"
          datalist={formatMinList}
          selectedIndex={minute}
          setSelectedIndex={(next) => setTime({ hour: Math.max(hour, 0), minute: next })}
        />
      </View>
    </View>
  );
}
