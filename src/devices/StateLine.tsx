/*
 * Stacks a title over an optional note in a polite live region, so that a screen reader tells of a
 * change without interrupting.
 */
import { Text, View } from 'react-native';

import { useLife } from '../theme/LifeTheme';
import { useDialSize } from '../widgets/dials/useDialSize';

interface Props {
  title: string;
  /**
   * An empty string counts as none, and its line is left out.
   */
  note?: string;
  /** Of a warning. */
  noteColor?: string;
}

/** Says under a panel's picture what the picture shows. */
export function StateLine({ title, note, noteColor }: Props) {
  const { styles, constants } = useLife();
  const { typeZoom } = useDialSize();
  return (
    <View aria-live="polite" style={[styles.centred, { gap: constants.space.xs }]}>
      <Text style={{ fontSize: 24 * typeZoom, color: constants.primaryTextColor }}>{title}</Text>
      {!!note && <Text style={[styles.value, noteColor && { color: noteColor }]}>{note}</Text>}
    </View>
  );
}
