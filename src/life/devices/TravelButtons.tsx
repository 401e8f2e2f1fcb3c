/*
 * Offers open, stop and close for something that moves slowly. The reported motion alone decides
 * which direction is lit and which button has nothing left to do; a press only calls the function
 * it was given. A stop is shown as pending from the panel's own wait.
 */
import { View } from 'react-native';

import type { Motion } from '../../control/kind';
import { usePanel } from '../../control/panel';
import { TAKEN } from '../../data';
import { ActionButton } from '../../frames/panels/ActionButton';
import { IconDown, IconStop, IconUp } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';

interface Props {
  /**
   * An openness of 1 blocks Open and 0 blocks Close; at 0.4 both can be pressed. Without a heading
   * it stands still, and Stop is blocked.
   */
  motion: Motion;
  /** It doesn't answer: it can't be sent anywhere. */
  disabled?: boolean;
  open: () => void;
  close: () => void;
  /** Without it, it can't be stopped. */
  stop?: () => void;
}

/** For whatever takes its time to open and to close. */
export function TravelButtons({ motion: { heading, openness }, disabled, open, close, stop }: Props) {
  const { styles } = useLife();
  // Blocks Stop as well as showing it as loading, so that it isn't sent twice.
  const isStopping = usePanel().waitsFor(TAKEN.field);
  const isOpening = heading === 'Open';
  const isClosing = heading === 'Closed';
  return (
    <View style={styles.row}>
      <ActionButton
        caption="Open"
        icon={<IconUp />}
        on={isOpening}
        loading={isOpening}
        disabled={disabled || openness === 1}
        onPress={open}
      />
      {stop && (
        <ActionButton
          caption="Stop"
          icon={<IconStop />}
          loading={isStopping}
          disabled={!heading || isStopping}
          onPress={stop}
        />
      )}
      <ActionButton
        caption="Close"
        icon={<IconDown />}
        on={isClosing}
        loading={isClosing}
        disabled={disabled || openness === 0}
        onPress={close}
      />
    </View>
  );
}
