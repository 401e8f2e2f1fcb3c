import { Text, View } from 'react-native';

import { spoken } from '../../frames/lists/spoken';
import { IconLoading } from '../../icons/life';
import { Face } from '../../icons/older';
import { useOlder } from '../../theme/older';
import { Touch, type TouchProps } from '../../widgets/Touch';
import type { CardButton } from './cards/card';

interface TileProps extends Pick<TouchProps, 'onPress' | 'aria-expanded' | 'aria-busy'> {
  button: Pick<CardButton, 'face'>;
  state?: string;
  text: string;
  /** What a person would call it, where the text only tells its state. */
  name?: string;
  isNew?: boolean;
}

/** A button of a card: a face, and beneath it what it is or how it stands. */
export function ButtonTile({ button: { face }, state, text, name, isNew, ...touch }: TileProps) {
  const { styles } = useOlder();
  const { width } = styles.main_hardware_iconImage;
  return (
    <Touch
      label={spoken(name ?? text, name && text, isNew && 'new')}
      style={styles.main_hardware_iconComponent}
      {...touch}
    >
      <View style={[styles.main_hardware_iconImage, { overflow: 'hidden' }]}>
        <Face name={face} state={state} side={width - 2} />
        {touch['aria-busy'] && <IconLoading style={[styles.icon, styles.main_hardware_iconBusy]} />}
      </View>
      <Text
        numberOfLines={2}
        style={[
          styles.main_hardware_iconText,
          touch['aria-expanded'] && { color: 'yellow', textDecorationLine: 'underline' },
        ]}
      >
        {text}
      </Text>
    </Touch>
  );
}
