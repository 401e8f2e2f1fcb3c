import { Text } from 'react-native';

import type { AirLevel } from '../../climate/airLevels';
import { useLife } from '../../theme/LifeTheme';

/** White can be read on all of them. */
export const levelColours: Readonly<Record<AirLevel, string>> = {
  Great: 'rgb(30,132,73)',
  Comfortable: 'rgb(30,132,73)',
  Good: 'rgb(36,113,163)',
  Dry: 'rgb(36,113,163)',
  Fair: 'rgb(128,0,128)',
  Humid: 'rgb(128,0,128)',
  Poor: 'rgb(200,90,0)',
  Unhealthy: 'rgb(200,90,0)',
  Hazadous: 'rgb(220,0,0)',
};

/** How good the air is, in a word on its colour. */
export function LevelTag({ level }: { level: AirLevel }) {
  const { styles, constants } = useLife();
  const { s, xs } = constants.space;
  return (
    <Text
      style={[
        styles.note,
        {
          color: 'white',
          fontWeight: '700',
          backgroundColor: levelColours[level],
          borderRadius: xs,
          overflow: 'hidden',
        },
        { paddingHorizontal: s, paddingVertical: xs / 2 },
      ]}
    >
      {level}
    </Text>
  );
}
