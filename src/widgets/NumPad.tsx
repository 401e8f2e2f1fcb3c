/*
 * Draws a keypad in four rows of three and passes each tapped key to `onKey`, keeping no typed
 * text itself, so the owner has to build up the number.
 */
import { Text, View } from 'react-native';

import { useLife } from '../theme/LifeTheme';
import { DELETE } from '../values/typedNumber';
import { Touch } from './Touch';

const rows = [
  ['1', '2', '3'],
  ['4', '5', '6'],
  ['7', '8', '9'],
  ['.', '0', DELETE],
];
/**
 * Spoken names for the keys whose sign says little; digits have no entry and fall back to
 * themselves.
 */
const labels: Readonly<Record<string, string>> = { '.': 'Point', [DELETE]: 'Delete' };

interface Props {
  /** The numbers may have a decimal point. */
  decimal?: boolean;
  /** Gets the key: a digit, "." or "-", which takes the last one back. */
  onKey: (key: string) => void;
}

export function NumPad({ decimal, onKey }: Props) {
  const { styles, constants } = useLife();
  return rows.map((keys) => (
    <View key={keys[0]} style={styles.row}>
      {keys.map((key) => {
        // An empty cell holds the point's place, so that 0 stays in the middle column.
        if (key === '.' && !decimal) return <View key={key} style={styles.fill} />;
        return (
          <Touch
            key={key}
            label={labels[key] ?? key}
            onPress={() => onKey(key)}
            style={[styles.centred, styles.fill, { height: constants.touch * 1.25 }]}
          >
            <Text style={[styles.strong, { fontWeight: '700' }]}>{key === DELETE ? 'Del' : key}</Text>
          </Touch>
        );
      })}
    </View>
  ));
}
