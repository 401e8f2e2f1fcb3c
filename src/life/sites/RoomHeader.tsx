import { View } from 'react-native';

import { useWayBack } from '../../frames/useWayBack';
import { IconGear, IconLeft } from '../../icons/life';
import type { Row } from '../../protocol';
import { useLife } from '../../theme/LifeTheme';
import { Gradient } from '../../widgets/Gradient';
import { PageHeading } from '../../widgets/PageHeading';
import { SystemBarOnPicture } from '../../widgets/SystemBar';
import { Touch } from '../../widgets/Touch';
import { RoomPhoto } from './RoomListPhoto';

/** Darker towards the text that lies on it. */
const shade = [
  [0, 'black', 0.5],
  [1, 'black', 0.25],
] as const;

interface Props {
  row: Row;
  name: string;
  /** The way to what can be set of the room. */
  onSettings?: () => void;
}

/** The room's picture, with its name and the way back on it. */
export function RoomHeader({ row, name, onSettings }: Props) {
  const { styles } = useLife();
  const back = useWayBack();
  const white = [styles.icon, { color: 'white' }];
  return (
    <View style={styles.main_richheader_block}>
      <SystemBarOnPicture />
      <RoomPhoto row={row} style={styles.main_richheader_image} isBehindText />
      <Gradient from={[0, 0]} to={[0, 100]} stops={shade} />
      <View style={[styles.main_richheader_meta, { alignItems: 'flex-start', justifyContent: 'space-between' }]}>
        <View style={[styles.row, styles.fill]}>
          {back && (
            <Touch label="Back" onPress={back} style={styles.touch}>
              <IconLeft style={white} />
            </Touch>
          )}
          <PageHeading lines={1} title={name} style={[styles.title, styles.fill, { color: 'white' }]} />
        </View>
        {onSettings && (
          <Touch label="Room settings" onPress={onSettings} style={styles.touch}>
            <IconGear style={white} />
          </Touch>
        )}
      </View>
    </View>
  );
}
