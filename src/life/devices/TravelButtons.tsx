import { View } from 'react-native';

import { IconDown, IconStop, IconUp } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';
import { ActionButton } from '../panels/ActionButton';

interface Props {
  /** Where it is on its way to. */
  heading?: 'open' | 'closed';
  canOpen: boolean;
  canClose: boolean;
  open: () => void;
  close: () => void;
  /** Without it, it can't be stopped. */
  stop?: () => void;
}

/** For whatever takes its time to open and to close. */
export function TravelButtons({ heading, canOpen, canClose, open, close, stop }: Props) {
  const { styles } = useLife();
  const isOpening = heading === 'open';
  const isClosing = heading === 'closed';
  return (
    <View style={styles.row}>
      <ActionButton
        caption="Open"
        icon={IconUp}
        on={isOpening}
        loading={isOpening}
        disabled={!canOpen}
        onPress={open}
      />
      {stop && <ActionButton caption="Stop" icon={IconStop} disabled={!heading} onPress={stop} />}
      <ActionButton
        caption="Close"
        icon={IconDown}
        on={isClosing}
        loading={isClosing}
        disabled={!canClose}
        onPress={close}
      />
    </View>
  );
}
