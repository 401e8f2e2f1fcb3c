import { type StyleProp, View, type ViewStyle } from 'react-native';

import { Layers } from '../../icons/drawing/Picture';
import { Svg } from '../../icons/drawing/svg';
import { vectorImages as images } from '../../icons/life/vectorImages';
import { type Row, room, roomIdOf } from '../../protocol';
import { useLife } from '../../theme/LifeTheme';
import { Gradient } from '../../widgets/Gradient';
import { HeaderImage } from '../../widgets/HeaderImage';

/** What a word in the room's name makes of it; the first match counts. */
const pictures: readonly (readonly [words: RegExp, image: keyof typeof images])[] = [
  [/master|s room/, 'bed'],
  [/bathroom/, 'tub'],
  [/guest/, 'bed'],
  [/kitchen/, 'chef'],
  [/dining/, 'dining'],
  [/theatre/, 'theatre'],
  [/alfresco/, 'bbq'],
  [/meditation/, 'candle'],
  [/ensuite/, 'tub'],
  [/storage/, 'storage'],
  [/meeting|waiting/, 'meeting'],
  [/parent/, 'bed'],
  [/entrance/, 'entrance'],
  [/laundry/, 'laundry'],
  [/leisure/, 'chess'],
  [/garage/, 'garageopen'],
  [/office/, 'study'],
  [/board/, 'meeting'],
  [/study/, 'study'],
  [/music/, 'music'],
  [/store/, 'storage'],
  [/porch/, 'entrance'],
  [/work/, 'study'],
  [/baby/, 'baby'],
  [/game/, 'chess'],
  [/bath/, 'tub'],
  [/bed/, 'bed'],
  [/gym/, 'gym'],
  [/tv/, 'tv'],
];

function roomPicture(name: string): keyof typeof images {
  const lower = name.toLowerCase();
  return pictures.find(([words]) => words.test(lower))?.[1] ?? 'couch';
}

const ground = [
  [0.5, 'rgb(225,225,225)'],
  [1, 'rgb(171,171,171)'],
] as const;
const INK = 'rgb(141,141,141)';

/** Stands for a room without a photo: a picture of what its name says. */
export function RoomListPhoto({ name, style }: { name: string; style: StyleProp<ViewStyle> }) {
  const { constants } = useLife();
  const image = images[roomPicture(name)];
  const opacity = constants.isDark ? 0.6 : 1;
  return (
    <View style={[{ alignItems: 'center', justifyContent: 'center', overflow: 'hidden', opacity }, style]}>
      <Gradient from={[50, 0]} to={[50, 100]} stops={ground} />
      <View style={{ width: '70%', height: '70%' }}>
        <Svg style={{ width: '100%', height: '100%' }} viewBox={image.vb}>
          <Layers image={image} paint={{ d: INK }} />
        </Svg>
      </View>
    </View>
  );
}

interface Props {
  row: Row;
  style: StyleProp<ViewStyle>;
}

/** The room's photo, or a picture in its place. */
export function RoomPhoto({ row, style }: Props) {
  const { siteId, roomNo, name, photo } = room.read(row);
  if (photo === '') return <RoomListPhoto name={name} style={style} />;
  return <HeaderImage b64="l" siteid={roomIdOf(siteId, roomNo)} style={style} />;
}
