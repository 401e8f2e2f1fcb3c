import { View } from 'react-native';

import { useLife } from '../theme/LifeTheme';
import { ModalCard, ModalOption } from './layers';
import { ScrollPicker } from './ScrollPicker';
import { useShownValue } from './shownValue';

const twoDigits = (count: number) => Array.from({ length: count }, (_, number) => String(number).padStart(2, '0'));
const HOURS = twoDigits(24);
const MINUTES = twoDigits(60);

interface ModalTimePickerProps {
  title: string;
  /** Stands right before the time. */
  subtitle?: string;
  modalVisible: boolean;
  setVisibleFn: (visible: boolean) => void;
  selectedHr: number;
  selectedMin: number;
  setSelectTimeFn: (hour: number, minute: number) => void;
}

/** Two wheels for a time of day. Only "Set" takes it over. */
export function ModalTimePicker({ title, subtitle = '', modalVisible, setVisibleFn, ...time }: ModalTimePickerProps) {
  const { styles } = useLife();
  const [hour, setHour] = useShownValue(time.selectedHr);
  const [minute, setMinute] = useShownValue(time.selectedMin);
  const set = () => {
    time.setSelectTimeFn(hour, minute);
    setVisibleFn(false);
  };
  return (
    <ModalCard
      visible={modalVisible}
      title={title}
      subtitle={`${subtitle}${HOURS[hour] ?? ''}:${MINUTES[minute] ?? ''}`}
      onBack={() => setVisibleFn(!modalVisible)}
    >
      <View style={styles.modal_timepicker_block}>
        <ScrollPicker label="Hour" datalist={HOURS} selectedIndex={hour} setSelectedIndexFn={setHour} />
        <ScrollPicker label="Minute" datalist={MINUTES} selectedIndex={minute} setSelectedIndexFn={setMinute} />
      </View>
      <ModalOption title="Set" onPress={set} style={{ marginTop: 15 }} />
    </ModalCard>
  );
}
