import { Text } from 'react-native';

import type { AirReading } from '../../climate/airReadings';
import { refresh, useIntervalWhileShown } from '../../data';
import type { Row } from '../../protocol';
import { useLife } from '../../theme/LifeTheme';
import { Touch } from '../../widgets/Touch';
import { LevelTag } from './LevelTag';

/** A room that is aired is better within minutes. */
const PERIOD = 30_000;

/** Has the air conditioner's sensors and the weather service asked anew, again and again while it is in sight. */
export function useFreshAir([uid = '']: Row) {
  const ask = () => Promise.all([refresh(['AirconSys', uid, '0']), refresh(['Wxs', uid])]);
  useIntervalWhileShown(ask, PERIOD, uid);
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
