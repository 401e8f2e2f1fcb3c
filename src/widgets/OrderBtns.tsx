import { Text, View } from 'react-native';

import { CircleIconText, IconChevronDown, IconChevronUp, IconLoading } from '../icons/life';
import { useLife } from '../theme/LifeTheme';
import { useOwnStyles } from '../theme/useOwnStyles';
import { pillParts } from './AdjustBtns';
import { Touch } from './Touch';

interface Props {
  /** What is moved: "Living room". */
  label?: string;
  loading?: boolean;
  /** Handed back with each tap. */
  currentidx: number;
  topbottom: 'top' | 'mid' | 'bottom';
  onMove: (index: number, direction: -1 | 1) => void;
  /** Shown in front, counted from 1. */
  showidx?: number;
}

/** Arrows that move an entry of a list up and down. */
export function OrderBtns({ label = '', loading, currentidx, topbottom, onMove, showidx }: Props) {
  const { styles, constants } = useLife();
  const own = useOwnStyles(pillParts);
  if (loading) return <IconLoading style={styles.icon} />;

  const arrow = (name: string, direction: -1 | 1, Icon: typeof IconChevronUp) => (
    <Touch
      label={`Move ${label} ${name}`}
      onPress={() => onMove(currentidx, direction)}
      style={own.button}
      pressedStyle={{ backgroundColor: 'white' }}
    >
      <Icon style={styles.icon} />
    </Touch>
  );
  return (
    <View style={[own.pill, { backgroundColor: constants.btnDisableBgColor }]}>
      {showidx !== undefined && (
        <View style={{ marginLeft: constants.space.s }}>
          <CircleIconText style={[styles.icon, { color: constants.inkColor }]} value={String(showidx)} />
        </View>
      )}
      {/* At the ends a place stays empty: the arrows of all lines stand below each other. */}
      {topbottom === 'top' ? <View style={own.button} /> : arrow('up', -1, IconChevronUp)}
      <Text aria-hidden style={[own.line, topbottom !== 'mid' && { opacity: 0 }]}>
        |
      </Text>
      {topbottom === 'bottom' ? <View style={own.button} /> : arrow('down', 1, IconChevronDown)}
    </View>
  );
}
