import { type StyleProp, View, type ViewStyle } from 'react-native';

import { Layers } from '../../icons/drawing/Picture';
import { Svg } from '../../icons/drawing/svg';
import { vectorImages as images } from '../../icons/life/vectorImages';
import { type Row, room, roomIdOf } from '../../protocol';
import { useLife } from '../../theme/LifeTheme';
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

interface Props {
  row: Row;
  style: StyleProp<ViewStyle>;
  /** A picture in its place is only faint. */
  isBehindText?: boolean;
}

/** Stands for a room without a photo: a picture of what its name says. */
export function RoomListPhoto({ name, style, isBehindText }: { name: string } & Omit<Props, 'row'>) {
  const { styles, constants } = useLife();
  const image = images[roomPicture(name)];
  const ground = { overflow: 'hidden', backgroundColor: constants.btnActiveBgColor15 } as const;
  return (
    <View style={[styles.centred, ground, style]}>
      <View style={{ width: '70%', height: '70%' }}>
        <Svg style={{ width: '100%', height: '100%' }} viewBox={image.vb}>
          <Layers
            image={image}
            paint={{ d: isBehindText ? constants.secondaryTextColorDim : constants.primaryTextColor }}
          />
        </Svg>
      </View>
    </View>
  );
}

/** The room's photo, or a picture in its place. */
export function RoomPhoto({ row, style, isBehindText }: Props) {
  const { siteId, roomNo, name, photo } = room.read(row);
  if (photo === '') return <RoomListPhoto name={name} style={style} isBehindText={isBehindText} />;
  return <HeaderImage b64="l" siteid={roomIdOf(siteId, roomNo)} style={style} />;
}
