import { type ReactElement, useRef, useState } from 'react';
import { View } from 'react-native';

import { IconBin } from '../icons/life';
import { useLife } from '../theme/LifeTheme';
import { onKeys } from './keys';
import { spokenAction, Touch, type TouchProps } from './Touch';
import { useSwipe } from './useSwipe';

/** How far a finger must draw the line. */
const REACH = 50;

interface Props {
  /** What the bin does: "Remove Living Lamp". */
  label: string;
  /** Without it the line has no bin. */
  onRemove?: () => void;
  /** The bin is there from the start: nothing else can be done with the line. */
  isOnlyToRemove?: boolean;
  /** The line; `bin` stands in place of its control while there is one, and what is pressed takes `actions`. */
  children: (bin: ReactElement | undefined, hide: () => void, actions?: Partial<TouchProps>) => ReactElement;
}

/** A line that shows a bin when it's drawn to the left. Keyboards have their own key for it, screen readers an action. */
export function BinRow({ label, onRemove, isOnlyToRemove, children }: Props) {
  const { styles, constants } = useLife();
  const [isShown, setShown] = useState(false);
  const drawnAt = useRef(Number.NEGATIVE_INFINITY);
  const swipe = useSwipe((to) => {
    drawnAt.current = performance.now();
    setShown(to === 'left');
  }, REACH);
  // A mouse that has drawn the line also clicks on it as it lets go.
  const hide = () => performance.now() - drawnAt.current > 100 && setShown(false);
  if (!onRemove) return children(undefined, hide);
  const bin = (
    <Touch label={label} onPress={onRemove} style={styles.touch}>
      <IconBin style={[styles.icon, { color: constants.dangerColor }]} />
    </Touch>
  );
  return (
    <View {...swipe} {...onKeys({ Delete: onRemove })}>
      {children(isShown || isOnlyToRemove ? bin : undefined, hide, spokenAction('remove', label, onRemove))}
    </View>
  );
}
