import { Text, View } from 'react-native';

import { type Icon, IconWarning, styled } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';
import { useDialSize } from '../../widgets/dials/useDialSize';
import { Touch } from '../../widgets/Touch';

interface Props {
  text: string;
  icon: Icon;
  /** Without it the pill only tells something. */
  onPress?: () => void;
  /** By default that of plain notes. */
  color?: string;
}

/** A short remark on a panel, perhaps with more behind it. */
export function NotePill({ text, icon, onPress, color: warning }: Props) {
  const { styles, constants } = useLife();
  const color = warning ?? constants.secondaryTextColor;
  // The wall controller is read from afar.
  const larger = Math.min(useDialSize().nearbyZoom / constants.zoomfactor, 1.35);
  const side = constants.icon.small * larger;
  const look = {
    ...styles.row,
    ...(onPress && styles.raised),
    minHeight: constants.touch,
    gap: constants.space.s,
    paddingHorizontal: constants.space.m,
    borderRadius: constants.touch / 2,
  };
  const content = (
    <>
      {styled(icon, [styles.icon_small, { width: side, height: side, color }])}
      <Text style={[styles.value, { fontSize: constants.font.text * larger, color }]}>{text}</Text>
    </>
  );
  if (!onPress) return <View style={look}>{content}</View>;
  return (
    <Touch label={text} onPress={onPress} style={look}>
      {content}
    </Touch>
  );
}

export function FaultPill({ fault }: { fault: string }) {
  const { dangerColor } = useLife().constants;
  return <NotePill text={fault} icon={<IconWarning />} color={dangerColor} />;
}
