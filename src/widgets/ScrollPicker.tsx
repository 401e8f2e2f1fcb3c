import { useEffect, useRef } from 'react';
import { ScrollView, type StyleProp, Text, View, type ViewStyle } from 'react-native';

import { type LifeTheme, useLife } from '../theme/LifeTheme';
import { useOwnStyles } from '../theme/useOwnStyles';
import { onKeys } from './keys';
import { TapArea } from './TapArea';

interface ScrollPickerProps {
  /** What is picked: "Hour". */
  label: string;
  datalist: readonly string[];
  /** Below 0: none yet. */
  selectedIndex: number;
  /** Gets the position of the entry in the middle, while the wheel moves too. */
  setSelectedIndex: (index: number) => void;
  /** Each entry's own. */
  extraItemViewStyle?: StyleProp<ViewStyle>;
}

/** A wheel that is still for so long has come to rest. */
const REST = 120;
/** Only a browser reads these; elsewhere `snapToInterval` does the same. */
const snapping = { scrollSnapType: 'y mandatory' } as ViewStyle;
const snapPoint = { scrollSnapAlign: 'center' } as ViewStyle;

const parts = ({ styles, constants }: LifeTheme) =>
  ({
    entry: {
      ...styles.centred,
      height: constants.touch,
      minWidth: Math.round(80 * constants.zoomfactor),
      paddingHorizontal: constants.space.s,
    },
    text: { ...styles.strong, color: constants.secondaryTextColor },
    chosen: { ...styles.strong, color: constants.activeInkColor, fontWeight: '700' },
    /** Lies behind the chosen entry. */
    mark: {
      position: 'absolute',
      left: 0,
      right: 0,
      height: constants.touch,
      borderRadius: constants.space.s,
      backgroundColor: constants.btnActiveBgColor15,
    },
  }) as const;

/** A browser gives the focus to what scrolls inside. It would leave the wheel, and a click that moves it is lost. */
const keepFocus = (event: Pick<MouseEvent, 'preventDefault'> & { currentTarget: Pick<HTMLElement, 'focus'> }) => {
  event.preventDefault();
  event.currentTarget.focus({ preventScroll: true });
};

/** A wheel of texts: turned by finger, mouse wheel or keys, or by a tap on an entry. */
export function ScrollPicker({
  label,
  datalist,
  selectedIndex,
  setSelectedIndex,
  extraItemViewStyle,
}: ScrollPickerProps) {
  const { constants } = useLife();
  const own = useOwnStyles(parts);
  const wheel = useRef<ScrollView>(null);
  const atRest = useRef<ReturnType<typeof setTimeout>>(undefined);
  const centred = useRef(-1);
  /** Where the wheel turns by itself, unless people take it over: until it rests, no entry that it passes counts. */
  const target = useRef<number>(undefined);
  const rowHeight = own.entry.height;
  const around = constants.devRealHeight < 500 ? 1 : 2;
  const last = datalist.length - 1;
  const current = Math.min(Math.max(selectedIndex, 0), last);

  const turnTo = (index: number, animated: boolean) => {
    centred.current = index;
    target.current = animated ? index : undefined;
    wheel.current?.scrollTo({ y: index * rowHeight, animated });
  };
  const choose = (index: number) => {
    const next = Math.min(Math.max(index, 0), last);
    if (next !== selectedIndex) setSelectedIndex(next);
  };
  const pass = (index: number) => {
    centred.current = index;
    target.current = undefined;
    choose(index);
  };
  /** A busy device may not get it there in one go, and tells late of where it was on its way. */
  const rest = (index: number) => {
    if (target.current === undefined || target.current === index) pass(index);
    else wheel.current?.scrollTo({ y: target.current * rowHeight, animated: false });
  };
  const turn = (y: number) => {
    if (!wheel.current) return; // browsers report the end of scrolling late, also of a wheel that has gone
    const index = Math.round(y / rowHeight);
    clearTimeout(atRest.current);
    atRest.current = setTimeout(() => rest(index), REST);
    if (target.current === undefined) pass(index);
  };

  const takeOver = () => {
    target.current = undefined;
  };

  useEffect(() => {
    if (centred.current !== current) turnTo(current, centred.current >= 0);
  });
  useEffect(() => () => clearTimeout(atRest.current), []);

  return (
    <View
      accessible
      tabIndex={0}
      role="slider"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={last}
      aria-valuenow={current}
      aria-valuetext={selectedIndex < 0 ? 'Not set' : datalist[current]}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => choose(current + (nativeEvent.actionName === 'increment' ? 1 : -1))}
      {...onKeys({
        ArrowDown: () => choose(current + 1),
        ArrowUp: () => choose(current - 1),
        PageDown: () => choose(current + 5),
        PageUp: () => choose(current - 5),
        Home: () => choose(0),
        End: () => choose(last),
      })}
      onTouchStart={takeOver}
      {...{ onWheel: takeOver, onMouseDown: keepFocus }}
      style={{ height: rowHeight * (2 * around + 1) }}
    >
      {selectedIndex >= 0 && <View style={[own.mark, { top: rowHeight * around }]} />}
      <ScrollView
        ref={wheel}
        tabIndex={-1} // else a browser stops here once more
        nestedScrollEnabled
        showsVerticalScrollIndicator={false}
        snapToInterval={rowHeight}
        scrollEventThrottle={16}
        // A browser tells of it late: the wheel may have been turned meanwhile. A jump while it turns would carry it too far.
        onLayout={() => {
          if (target.current === undefined) turnTo(centred.current < 0 ? current : centred.current, false);
        }}
        onScroll={({ nativeEvent }) => turn(nativeEvent.contentOffset.y)}
        style={snapping}
        contentContainerStyle={{ paddingVertical: rowHeight * around }}
      >
        {datalist.map((entry, index) => {
          const isChosen = index === selectedIndex;
          return (
            <TapArea
              // biome-ignore lint/suspicious/noArrayIndexKey: an entry is its position; texts may repeat
              key={index}
              onTap={() => choose(index)}
              style={[own.entry, snapPoint, extraItemViewStyle]}
            >
              <Text numberOfLines={1} style={isChosen ? own.chosen : own.text}>
                {entry}
              </Text>
            </TapArea>
          );
        })}
      </ScrollView>
    </View>
  );
}
