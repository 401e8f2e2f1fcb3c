/*
 * Draws a row of tabs that scrolls sideways and keeps the chosen one in view. The parent holds the
 * choice: a press only calls `onChoose`, and the underline moves once `chosen` comes back changed.
 * Each tab notes its x when it is laid out, and the row scrolls from these notes, both when
 * `chosen` changes and when the chosen tab itself is laid out.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { ScrollView, Text, View } from 'react-native';

import { useLife } from '../../theme/LifeTheme';
import { Touch } from '../../widgets/Touch';

interface Props {
  label: string;
  /**
   * Each text is shown, is the React key and is the key of its noted place, so no two may be the
   * same.
   */
  tabs: readonly string[];
  chosen: string;
  onChoose: (tab: string) => void;
}

/** Words over a page of which one is underlined. Where they need more room than there is, they scroll sideways. */
export function TabRow({ label, tabs, chosen, onChoose }: Props) {
  const { styles, constants } = useLife();
  const scroll = useRef<ScrollView>(null);
  // A ref, since noting a place needs no new render.
  const places = useRef<Record<string, number>>({});
  /** With a bit of what stands before it. */
  const bringIntoSight = (tab: string) =>
    scroll.current?.scrollTo({ x: (places.current[tab] ?? 0) - constants.touch, animated: false });
  // Reads the current `constants` without making them a reason for the effect to run, so a change
  // of theme alone doesn't scroll the row.
  const follow = useEffectEvent(() => bringIntoSight(chosen));
  // biome-ignore lint/correctness/useExhaustiveDependencies: another one is chosen
  useEffect(() => follow(), [chosen]);
  return (
    <View style={{ borderBottomWidth: styles.line.height, borderBottomColor: constants.secondaryTextColorDim }}>
      <ScrollView
        ref={scroll}
        horizontal
        role="tablist"
        aria-label={label}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={{ paddingHorizontal: constants.space.s }}
      >
        {tabs.map((tab) => {
          const isChosen = tab === chosen;
          return (
            <Touch
              key={tab}
              role="tab"
              label={tab}
              aria-selected={isChosen}
              onPress={() => onChoose(tab)}
              onLayout={({ nativeEvent: { layout } }) => {
                places.current[tab] = layout.x;
                // The effect can run before any place is known, so the first scroll that has a
                // real x comes from here. With x 300 and a `constants.touch` of 48 the row would
                // scroll to 252.
                if (isChosen) bringIntoSight(tab);
              }}
              style={[
                styles.centred,
                { minWidth: constants.touch, height: constants.touch, paddingHorizontal: constants.space.m },
              ]}
            >
              <Text style={isChosen ? styles.strong : styles.value}>{tab}</Text>
              <View
                style={{
                  position: 'absolute',
                  bottom: 0,
                  left: constants.space.m,
                  right: constants.space.m,
                  height: 3,
                  backgroundColor: isChosen ? 'yellow' : 'transparent',
                }}
              />
            </Touch>
          );
        })}
      </ScrollView>
    </View>
  );
}
