/*
 * Draws one found hub as a row to press. A hub in the state 'Ready' acts as a checkbox; in any
 * other state the row is greyed and acts as a button, yet it still answers a press. The row keeps
 * no state of its own: the parent says whether it is selected and decides what a press does.
 */
import { Text, View } from 'react-native';

import type { FoundHub } from '../../../account/foundHubs';
import { IconHub, IconTick } from '../../../icons/life';
import { useLife } from '../../../theme/LifeTheme';
import { Touch } from '../../../widgets/Touch';

interface Props {
  devuid: string;
  /** What its state is. */
  devtitle: string;
  /** Only a hub that is ready can be chosen. */
  devtyp: FoundHub['state'];
  /**
   * Draws the tick. It is announced as a checked state only while the hub is ready.
   */
  isSelected: boolean;
  /**
   * Called for a press in whatever state, so the caller has to tell a ready hub from the others.
   */
  onSelect: () => unknown;
}

/** A hub that was found on the local network. */
export function FormLocalHubLinkSelector({ devuid, devtitle, devtyp, isSelected, onSelect }: Props) {
  const { styles, constants } = useLife();
  const isReady = devtyp === 'Ready';
  const { m, s } = constants.space;
  return (
    <Touch
      role={isReady ? 'checkbox' : 'button'}
      label={`Hub: ${devuid}, ${devtitle}`}
      {...(isReady && { 'aria-checked': isSelected })}
      onPress={() => void onSelect()}
      style={[
        styles.row,
        styles.raised,
        { gap: m, padding: m, marginBottom: s },
        !isReady && { backgroundColor: constants.btnDisableBgColor, boxShadow: 'none' },
      ]}
    >
      <IconHub style={styles.icon_large} />
      <View style={styles.fill}>
        <Text style={[styles.strong, !isReady && { color: constants.secondaryTextColor }]}>Hub: {devuid}</Text>
        <Text allowFontScaling={false} style={styles.note}>
          {devtitle}
        </Text>
      </View>
      {isSelected && (
        <IconTick style={[styles.icon, { marginRight: 10 * constants.zoomfactor, color: constants.activeInkColor }]} />
      )}
    </Touch>
  );
}
