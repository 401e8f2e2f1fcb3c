import { Text } from 'react-native';

import type { AirReading } from '../../climate/airReadings';
import { refresh, useWhileShown } from '../../data';
import type { Row } from '../../protocol';
import { useLife } from '../../theme/LifeTheme';
import { Touch } from '../../widgets/Touch';
import { LevelTag } from './LevelTag';

/** Has the sensors and the weather service asked anew when it comes into sight. */
export function useFreshAir([uid = '']: Row) {
  useWhileShown(() => void refresh(['Wxs', uid]), uid);
}

/** One thing that is measured: how much, and how good that is. */
export function AirLine({ reading, onPress }: { reading: AirReading; onPress: () => void }) {
  const { styles } = useLife();
  const { name, text, level } = reading;
  return (
    <Touch
      label={[name, text, level].filter(Boolean).join(', ')}
      onPress={onPress}
      style={[styles.listRow, { width: '100%' }]}
    >
      <Text style={[styles.strong, styles.fill]}>{name}</Text>
      {level && <LevelTag level={level} />}
      <Text style={[styles.text, { minWidth: '22%', textAlign: 'right' }]}>{text}</Text>
    </Touch>
  );
}
