import { Text } from 'react-native';

import { type AirReading, airReadings } from '../../climate/airReadings';
import { refresh, useWhileShown } from '../../data';
import type { Row } from '../../protocol';
import { about, navigation } from '../../state/navigation';
import { useLife } from '../../theme/LifeTheme';
import { ListHeading } from '../../widgets/ListHeading';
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

/** The air inside and outside in a list; each line leads to the page that explains it. */
export function AirQualityCell({ rows, place }: { rows: readonly Row[]; place: number }) {
  const { [place]: row = [] } = rows;
  useFreshAir(row);
  const open = (entrypage: string) => {
    if (navigation.isReady()) navigation.navigate('LifeAirQuality', { ...about(row), entrypage });
  };
  return airReadings(row).map(({ title, readings }) => [
    <ListHeading key={title} title={title} />,
    ...readings.map((reading) => (
      <AirLine key={reading.measure} reading={reading} onPress={() => open(reading.measure)} />
    )),
  ]);
}
