import { Text } from 'react-native';

import { IconSearchAddress } from '../icons/life';
import { useLife } from '../theme/LifeTheme';
import { Touch } from './Touch';

interface SuggestedAddressProps {
  /** All in one line; without one there is nothing to show. */
  address: string;
  onPress: () => void;
}

/** The address that the text above it could mean: `useSuggestAddress` finds it. */
export function SuggestedAddress({ address, onPress }: SuggestedAddressProps) {
  const { styles } = useLife();
  if (!address) return null;
  return (
    <Touch label={`Take ${address}`} onPress={onPress} style={styles.listRow}>
      <IconSearchAddress style={styles.icon} />
      <Text style={[styles.text, styles.fill]}>{address}</Text>
    </Touch>
  );
}
