import type { ReactNode } from 'react';
import { Text, View, type ViewStyle } from 'react-native';

import { type Icon, IconLoading, styled } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';
import { useDialSize } from '../../widgets/dials/useDialSize';
import { Touch } from '../../widgets/Touch';

/** Something that a panel shows as a tile, and perhaps a page on which it is set. */
export interface Tab {
  name: string;
  value: string;
  icon: Icon;
  /** A change of it waits for its confirmation. */
  waits?: boolean;
  page?: ReactNode;
  /** Sets it without its page: a step up or down. */
  onStep?: (direction: 1 | -1) => void;
  /** A number, as opposed to a choice. */
  isNumber?: true;
  /** It can't be set at present. */
  isFixed?: boolean;
  /** Something else has to happen first: a press asks whether it should. */
  ask?: () => unknown;
}

interface Props {
  tab: Tab;
  isOpen?: boolean;
  /** Greyed, though a press has an answer. */
  isIdle?: boolean;
  isInTablist?: boolean;
  onPress: () => void;
}

const picture = { role: 'img' } as const;
const shutTab = { role: 'tab', 'aria-disabled': true, 'aria-selected': false } as const;

/** Portrait screens have the tiles side by side, landscape ones as lines below each other. */
export function SelectTile({ tab, isOpen = false, isIdle = false, isInTablist = false, onPress }: Props) {
  const { styles, constants } = useLife();
  const { nearbyZoom } = useDialSize();
  const { isWide, space, touch } = constants;
  const { name, value, icon, waits, page, isFixed } = tab;
  const canOpen = !!page && !isFixed;
  const isGrey = isIdle || !canOpen;
  const color = isOpen && !isGrey ? { color: constants.onActiveColor } : undefined;

  const look: ViewStyle = {
    flexDirection: isWide ? 'row' : 'column',
    alignItems: 'center',
    justifyContent: 'center',
    gap: isWide ? space.m : space.xs / 2,
    minHeight: isWide ? touch * nearbyZoom : styles.main_controlpanel_selectrow.height,
    paddingHorizontal: isWide ? space.l : space.xs,
    ...styles.raised,
    ...(isGrey && { backgroundColor: constants.btnDisableBgColor, boxShadow: 'none' }),
    ...(isOpen && !isGrey && { backgroundColor: constants.btnActiveBgColor }),
  };
  // As large as the dial's own texts: the wall controller is read from afar.
  const iconStyle = [styles.icon, { width: 24 * nearbyZoom, height: 24 * nearbyZoom }, color];
  const isLong = value.length > 7; // "Bathroom" has no room beside, or in, the smallest tiles
  const strong = [styles.strong, { fontSize: (isLong ? 13 : 16) * nearbyZoom, fontWeight: '600' as const }, color];
  const content = (
    <>
      {styled(waits ? <IconLoading /> : icon, iconStyle)}
      {isWide && <Text style={[styles.value, styles.fill, { fontSize: 14 * nearbyZoom }, color]}>{name}</Text>}
      <Text numberOfLines={1} allowFontScaling={isWide} style={strong}>
        {value}
      </Text>
      {!isWide && (
        <Text numberOfLines={1} style={[styles.note, { fontSize: 12 * nearbyZoom }, color]}>
          {name}
        </Text>
      )}
    </>
  );
  const label = `${name} ${value}`;
  const place = !isWide && styles.fill;

  if (!isIdle && !canOpen) {
    return (
      // A list of tabs may hold nothing else.
      <View accessible {...(isInTablist ? shutTab : picture)} aria-label={label} style={[look, place]}>
        {content}
      </View>
    );
  }
  return (
    <Touch
      label={label}
      role={isIdle ? 'button' : 'tab'}
      aria-selected={isIdle ? undefined : isOpen}
      aria-busy={waits}
      onPress={onPress}
      style={[look, place]}
    >
      {content}
    </Touch>
  );
}
