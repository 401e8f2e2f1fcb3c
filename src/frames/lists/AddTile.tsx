/*
 * A tile to press, with an add icon above its label. The label also names it for screen readers,
 * and what a press adds is left to the caller's onPress.
 */
import { Text } from 'react-native';

import { IconAddNew } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';
import { Touch } from '../../widgets/Touch';

/** Stands where there are no tiles yet. */
export function AddTile({ label, onPress }: { label: string; onPress: () => void }) {
  const { styles, constants } = useLife();
  return (
    <Touch
      label={label}
      onPress={onPress}
      style={[styles.main_body_devices_btn, styles.centred, { gap: constants.space.s }]}
    >
      <IconAddNew style={styles.icon} />
      <Text style={[styles.note, { textAlign: 'center' }]}>{label}</Text>
    </Touch>
  );
}
