/*
 * Lets the user turn an hour wheel and a minute wheel inside a card and hands both numbers to the
 * owner in one call. The wheels write to state held here, and the subtitle is built from that
 * state, so it follows them before anything is taken over. Going back hides the card without
 * calling `setSelectTimeFn`.
 */
import { View } from 'react-native';
import { useShownValue } from '../control/shownValue';
import { useLife } from '../theme/LifeTheme';
import { formatHrList, formatMinList, intToTime } from '../values/dates';
import { type CardProps, ModalCard, ModalOption } from './layers';
import { ScrollPicker } from './ScrollPicker';

interface ModalTimePickerProps extends CardProps {
  title: string;
  /** Stands right before the time. */
  subtitle?: string;
  /**
   * Doubles as the wheel's index into `formatHrList`: what the wheel reports is handed out
   * unchanged as the hour.
   */
  selectedHr: number;
  selectedMin: number;
  setSelectTimeFn: (hour: number, minute: number) => void;
}

/** Two wheels for a time of day. Only "Set" takes it over. */
export function ModalTimePicker({ title, subtitle = '', modalVisible, setVisibleFn, ...time }: ModalTimePickerProps) {
  const { styles } = useLife();
  const [hour, setHour] = useShownValue(time.selectedHr);
  const [minute, setMinute] = useShownValue(time.selectedMin);
  // Hands over both wheels' current values and hides the card, so the owner needn't do that
  // itself.
  const set = () => {
    time.setSelectTimeFn(hour, minute);
    setVisibleFn(false);
  };
  return (
    <ModalCard
      visible={modalVisible}
      title={title}
      subtitle={`${subtitle}${intToTime(hour)}:${intToTime(minute)}`}
      canClose
      onBack={() => setVisibleFn(false)}
    >
      <View style={styles.modal_timepicker_block}>
        <ScrollPicker label="Hour" datalist={formatHrList} selectedIndex={hour} setSelectedIndexFn={setHour} />
        <ScrollPicker label="Minute" datalist={formatMinList} selectedIndex={minute} setSelectedIndexFn={setMinute} />
      </View>
      <ModalOption title="Set" onPress={set} style={{ marginTop: 15 }} />
    </ModalCard>
  );
}
