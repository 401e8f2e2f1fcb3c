/*
 * Draws one choice as a full-width pressable row: a picture if the option has a row, the label
 * with its hint, and a mark at the right end. It holds no state of its own, so a press shows no
 * change until the caller answers onPress with a new isTicked.
 */
import { Text, View } from 'react-native';

import { IconDummy, IconLight, IconTick } from '../icons/life';
import type { Option } from '../state/selection';
import { useLife } from '../theme/LifeTheme';
import { Touch } from '../widgets/Touch';
import { lookOf } from '.';

interface Props {
  option: Option<unknown>;
  isTicked: boolean;
  onPress: () => void;
  /** One of several answers unless told otherwise. */
  role?: 'radio' | 'checkbox' | 'button';
}

/** One of the values that a page offers. */
export function OptionLine({ option, isTicked, onPress, role = 'radio' }: Props) {
  const { styles, constants } = useLife();
  const { label, hint, refused, row } = option;
  // A refused option is only dimmed. It still takes presses and calls onPress, so the caller has
  // to handle the refusal.
  const dim = !!refused && { color: constants.secondaryTextColorDim };
  // A hub's lights as a whole are no component of their own.
  const Picture = lookOf(row)?.icon ?? IconLight;
  const Mark = isTicked ? IconTick : IconDummy;
  return (
    <Touch
      role={role}
      label={hint ? `${label}, ${hint}` : label}
      aria-checked={role === 'button' ? undefined : isTicked}
      onPress={onPress}
      style={[styles.tallRow, { width: '100%', paddingVertical: constants.space.s }]}
    >
      {row && <Picture row={row} style={styles.main_categorylist_row_icon} />}
      <View style={styles.fill}>
        <Text style={[styles.strong, dim]}>{label}</Text>
        {!!hint && <Text style={[styles.note, dim]}>{` - ${hint}`}</Text>}
      </View>
      <Mark style={[styles.icon, { color: constants.activeInkColor }]} />
    </Touch>
  );
}
