/*
 * Lays out a page's title bar: an icon at each end and the heading between them, with optional
 * layers over the heading. `rightIcons` turns the name in `righticon` into a label and a drawing,
 * and `HeaderSide` goes by the label to choose between a real button and a bare tap area. `onLeft`
 * serves both the left end and a strip over the title. The order in the middle matters:
 * `titleField` comes after that strip and so lies above it where the two overlap.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { TROUBLE } from '../control/contact';

import type { HeaderIcon } from '../control/panel';
import type { IconProps } from '../icons/drawing/iconStyle';
import {
  IconAccelerator,
  IconCalculator,
  IconCalendar,
  IconCharts,
  IconGear,
  IconGearWithRedDot,
  IconLeft,
  IconLoading,
  IconPlus,
  IconScrollable,
} from '../icons/life';
import { type LifeTheme, useLife } from '../theme/LifeTheme';
import { useOwnStyles } from '../theme/useOwnStyles';
import { PageHeading } from './PageHeading';
import { TapArea } from './TapArea';
import { Touch } from './Touch';

interface RightIcon {
  label: string;
  /**
   * Used as a component by `PlainHeader`, which hands it just a `style`.
   */
  draw: (props: IconProps) => ReactNode;
}

/**
 * `satisfies` makes the compiler demand an entry for each `HeaderIcon` and refuse others, and it
 * gives the inline `draw` functions the type of their `props`. Entries may share a picture, as
 * records and calendar do; the label tells them apart for screen readers.
 */
const rightIcons = {
  settings: { label: 'Settings', draw: IconGear },
  settingsWithWarning: { label: `Settings, ${TROUBLE}`, draw: IconGearWithRedDot },
  order: { label: 'Change order', draw: IconScrollable },
  add: { label: 'Add', draw: IconPlus },
  records: { label: 'Records', draw: IconCalendar },
  calendar: { label: 'Calendar', draw: IconCalendar },
  next: { label: 'Next', draw: (props) => <HeaderWord word="Next" {...props} /> },
  done: { label: 'Done', draw: (props) => <HeaderWord word="Done" {...props} /> },
  charts: { label: 'Charts', draw: IconCharts },
  calculator: { label: 'Calculator', draw: IconCalculator },
  dashboard: { label: 'Dashboard', draw: (props) => <IconAccelerator acce="2" {...props} /> },
} satisfies Record<HeaderIcon, RightIcon>;

/**
 * A word in an icon's place. The automatic width and height come after the given style, so they
 * win over an icon's size and the word takes the room it needs.
 */
function HeaderWord({ word, style }: IconProps & { word: string }) {
  const { fontSize } = useLife().styles.strong;
  return <Text style={[style, { width: 'auto', height: 'auto', fontSize }]}>{word}</Text>;
}

const parts = ({ styles, constants }: LifeTheme) =>
  ({
    bar: {
      ...styles.row,
      minHeight: constants.headerHeight,
      marginTop: constants.headerTop,
      borderBottomWidth: styles.line.height,
      borderBottomColor: constants.secondaryTextColorDim,
    },
    middle: { alignSelf: 'stretch', paddingVertical: constants.space.xs },
  }) as const;

interface PlainHeaderProps {
  title: string;
  subtitle?: string;
  /**
   * Anything but 'back' hides the arrow, yet a given `onLeft` still gets the taps at that end and
   * on the title's left part.
   */
  lefticon?: 'back' | '';
  onLeft?: (() => void) | null;
  righticon?: HeaderIcon | '';
  onRight?: (() => void) | null;
  /** The right icon turns, and leads on all the same. */
  isBusy?: boolean;
  hidebottomborder?: boolean;
  /** Lies over the title, which a tap may change. */
  titleField?: ReactNode;
  /** Small signs beside the title. */
  status?: ReactNode;
}

/** The title bar of nearly every screen. */
export function PlainHeader({
  title,
  subtitle,
  lefticon,
  onLeft,
  righticon,
  onRight,
  isBusy,
  hidebottomborder,
  titleField,
  status,
}: PlainHeaderProps) {
  const { styles, constants } = useLife();
  const own = useOwnStyles(parts);
  // Both '' and a missing name end as undefined, which leaves the right end without a label.
  const right: RightIcon | undefined = righticon ? rightIcons[righticon] : undefined;
  return (
    <View style={[own.bar, hidebottomborder && { borderBottomWidth: 0 }]}>
      <HeaderSide label={lefticon === 'back' && 'Back'} onPress={onLeft}>
        <IconLeft style={styles.icon} />
      </HeaderSide>
      <View style={[styles.centred, styles.fill, own.middle]}>
        <PageHeading title={title} subtitle={subtitle} lines={3} style={styles.main_plainheader_title} />
        {/* A thumb needn't hit the small arrow: the title's left part goes back too. */}
        <TapArea
          onTap={onLeft}
          style={{ position: 'absolute', left: 0, top: 0, bottom: 0, width: constants.devWidth / 3 }}
        />
        {titleField && (
          <View style={{ position: 'absolute', left: '18%', right: '18%', top: 0, bottom: 0 }}>{titleField}</View>
        )}
        {status && <View style={{ position: 'absolute', right: 0 }}>{status}</View>}
      </View>
      <HeaderSide label={right?.label} isBusy={isBusy} onPress={onRight}>
        {isBusy ? <IconLoading style={styles.icon} /> : right && <right.draw style={styles.icon} />}
      </HeaderSide>
    </View>
  );
}

/** One end of the header. Without a picture it still takes taps, but is no stop for keys and screen readers. */
function HeaderSide({
  label,
  isBusy,
  onPress,
  children,
}: {
  /**
   * `false` comes from the test for 'back', undefined from a missing right icon; both mean that
   * there is no button.
   */
  label?: string | false;
  isBusy?: boolean;
  onPress?: (() => void) | null;
  children: ReactNode;
}) {
  const { styles } = useLife();
  // The children are dropped as well, because the left end passes its arrow whether or not it is
  // wanted. A spinner is the exception: it shows while busy even where no icon was asked for.
  if (!label) {
    return (
      <TapArea onTap={onPress} style={styles.main_plainheader_icon}>
        {isBusy && children}
      </TapArea>
    );
  }
  return (
    <Touch label={label} aria-busy={isBusy} onPress={onPress} style={styles.main_plainheader_icon}>
      {children}
    </Touch>
  );
}
