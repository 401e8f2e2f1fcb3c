import { Text, View } from 'react-native';

import { useLife } from '../../theme/LifeTheme';
import { useDialSize } from '../../widgets/dials/useDialSize';

interface Props {
  /** In large letters. */
  name: string;
  /** Under it, each on a line of its own. */
  lines: readonly string[];
}

/** Something that a panel tells, with what it is about. As large as a dial's own texts. */
export function NameBlock({ name, lines }: Props) {
  const { styles, constants } = useLife();
  const { nearbyZoom } = useDialSize();
  return (
    <View style={[styles.centred, { gap: constants.space.xs / 2, paddingHorizontal: constants.space.s }]}>
      <Text
        numberOfLines={2}
        allowFontScaling={false}
        style={[styles.title, { fontSize: 20 * nearbyZoom, textAlign: 'center' }]}
      >
        {name}
      </Text>
      {lines.map((line) => (
        <Text key={line} style={[styles.note, { fontSize: 12 * nearbyZoom }]}>
          {line}
        </Text>
      ))}
    </View>
  );
}
