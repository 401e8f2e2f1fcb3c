import { useEffect, useRef, useState } from 'react';
import { type ScrollView, Text, View } from 'react-native';

import { useLife } from '../../theme/LifeTheme';
import { intToTime, startOfDay } from '../../values/dates';
import { SidewaysScroll } from '../../widgets/SidewaysScroll';

const HOUR = 3600;

/** The full hours of a day, from midnight to midnight: one is missing, or comes twice, when clocks are changed. */
function hoursOf(day: Date): readonly number[] {
  const count = Math.round((startOfDay(day, 1).getTime() - day.getTime()) / (HOUR * 1000));
  const hourAfter = (passed: number) => new Date(day.getTime() + passed * HOUR * 1000).getHours();
  return [...Array.from({ length: count }, (_, passed) => hourAfter(passed)), 24];
}

/** One mark in the middle of each hour's part, at the full hour. */
const ticks = [-2, -1, 0, 1, 2];

interface Props {
  /** Its midnight. */
  day: Date;
  /** When the day's recordings begin. This and all others in seconds of the day. */
  starts: readonly number[];
  chosen?: number;
  cursor: number;
  onMove: (cursor: number) => void;
}

/** A day's hours, drawn along under a cursor in the middle, with a mark where a recording begins. */
export function Timeline({ day, starts, chosen, cursor, onMove }: Props) {
  const { constants } = useLife();
  const { touch, zoomfactor, secondaryTextColorDim } = constants;
  const [width, setWidth] = useState(0);
  const scroll = useRef<ScrollView>(null);
  const place = useRef(0);
  const hour = Math.round(110 * zoomfactor);
  const hours = hoursOf(day);
  const wanted = (cursor / HOUR) * hour;

  // Who has moved it by hand has it there already.
  useEffect(() => {
    if (width === 0 || Math.abs(wanted - place.current) <= 1) return;
    place.current = wanted;
    scroll.current?.scrollTo({ x: wanted, animated: false });
  }, [wanted, width]);

  const height = touch * 1.2;
  return (
    <View style={{ width: '100%', height }} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <SidewaysScroll
        ref={scroll}
        aria-label="Hours of the day"
        scrollEventThrottle={32}
        // Phones can't scroll to what isn't laid out yet.
        onContentSizeChange={() => scroll.current?.scrollTo({ x: place.current, animated: false })}
        onScroll={({ nativeEvent: { contentOffset } }) => {
          // Browsers report the end of scrolling late, also of a timeline that has gone: it then stands at 0.
          if (!scroll.current || Math.abs(contentOffset.x - place.current) <= 1) return;
          place.current = contentOffset.x;
          onMove(Math.min(Math.max(0, (contentOffset.x / hour) * HOUR), (hours.length - 1) * HOUR - 1));
        }}
        contentContainerStyle={{ paddingHorizontal: (width - hour) / 2 }}
      >
        <Hours hours={hours} width={hour} />
        {starts.map((start) => {
          const isChosen = start === chosen;
          return (
            <View
              key={start}
              style={{
                position: 'absolute',
                bottom: 0,
                left: width / 2 + (start / HOUR) * hour - (isChosen ? 3 : 1.5),
                width: isChosen ? 6 : 3,
                height: height * 0.3,
                borderRadius: 2,
                backgroundColor: isChosen ? constants.activeInkColor : constants.activeTextColor,
              }}
            />
          );
        })}
      </SidewaysScroll>
      <View
        pointerEvents="none"
        style={{
          position: 'absolute',
          left: width / 2 - 0.5,
          width: 1,
          height,
          backgroundColor: secondaryTextColorDim,
        }}
      />
    </View>
  );
}

function Hours({ hours, width }: { hours: readonly number[]; width: number }) {
  const { styles, constants } = useLife();
  const small = { width: 1, height: constants.space.s, backgroundColor: constants.secondaryTextColorDim };
  return hours.map((hour, passed) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: an hour may come twice
    <View key={passed} style={{ width, alignItems: 'center', gap: constants.space.xs }}>
      <Text style={styles.note}>{intToTime(hour)}:00</Text>
      <View style={{ flexDirection: 'row', width }}>
        {ticks.map((tick) => (
          <View key={tick} style={{ flex: 1, alignItems: 'center' }}>
            <View style={[small, tick === 0 && { height: constants.space.m }]} />
          </View>
        ))}
      </View>
    </View>
  ));
}
