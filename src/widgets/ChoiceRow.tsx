import { useEffect, useEffectEvent, useRef } from 'react';
import { type ScrollView, Text, type TextStyle, View, type ViewStyle } from 'react-native';

import { useLife } from '../theme/LifeTheme';
import { SidewaysScroll } from './SidewaysScroll';
import { Touch } from './Touch';

interface Props<Value extends string> {
  /** What is chosen: "Period". */
  label: string;
  choices: readonly (readonly [value: Value, name: string, ...unknown[]])[];
  chosen: Value;
  onChoose: (value: Value) => void;
}

interface WordsProps<Value extends string> extends Props<Value> {
  role: 'radio' | 'tab';
  areaStyle: (isChosen: boolean) => ViewStyle;
  textStyle: (isChosen: boolean) => TextStyle | false;
}

/** Words side by side. Where they need more room than there is, they scroll sideways to the one that is chosen. */
function Words<Value extends string>(props: WordsProps<Value>) {
  const { label, choices, chosen, onChoose, role, areaStyle, textStyle } = props;
  const { styles, constants } = useLife();
  const scroll = useRef<ScrollView>(null);
  const places = useRef<Partial<Record<Value, number>>>({});
  /** With a bit of what stands before it. */
  const bringIntoSight = (value: Value) =>
    scroll.current?.scrollTo({ x: (places.current[value] ?? 0) - constants.touch, animated: false });
  const follow = useEffectEvent(() => bringIntoSight(chosen));
  // biome-ignore lint/correctness/useExhaustiveDependencies: another one is chosen
  useEffect(() => follow(), [chosen]);
  return (
    <SidewaysScroll
      ref={scroll}
      role={role === 'tab' ? 'tablist' : 'radiogroup'}
      aria-label={label}
      contentContainerStyle={{ flexGrow: 1 }}
    >
      {choices.map(([value, name]) => {
        const isChosen = value === chosen;
        return (
          <Touch
            key={value}
            role={role}
            label={name}
            aria-checked={role === 'radio' ? isChosen : undefined}
            aria-selected={role === 'tab' ? isChosen : undefined}
            onPress={() => onChoose(value)}
            onLayout={({ nativeEvent: { layout } }) => {
              places.current[value] = layout.x;
              if (isChosen) bringIntoSight(value);
            }}
            style={[
              styles.centred,
              // The focus mark stays within the row, which cuts off what goes beyond it.
              { minWidth: constants.touch, minHeight: constants.touch, outlineOffset: -2 },
              areaStyle(isChosen),
            ]}
          >
            <Text style={[styles.value, textStyle(isChosen)]}>{name}</Text>
          </Touch>
        );
      })}
    </SidewaysScroll>
  );
}

/** A bar of words of which one holds. */
export function ChoiceRow<Value extends string>(props: Props<Value>) {
  const { styles, constants } = useLife();
  const { space, btnBgColor, btnActiveBgColor, onActiveColor } = constants;
  return (
    <View style={[styles.column, { borderRadius: space.m, backgroundColor: btnBgColor, overflow: 'hidden' }]}>
      <Words
        {...props}
        role="radio"
        areaStyle={(isChosen) => ({
          flexGrow: 1,
          paddingHorizontal: space.s,
          borderRadius: space.m,
          backgroundColor: isChosen ? btnActiveBgColor : undefined,
        })}
        textStyle={(isChosen) => isChosen && { color: onActiveColor }}
      />
    </View>
  );
}

/** The pages of what stands below, as the older interface shows them: the open one's name is underlined. */
export function TabRow<Value extends string>(props: Props<Value>) {
  const { styles, constants } = useLife();
  return (
    <View style={{ borderBottomWidth: styles.line.height, borderBottomColor: constants.secondaryTextColorDim }}>
      <Words
        {...props}
        role="tab"
        areaStyle={(isChosen) => ({
          paddingHorizontal: constants.space.m,
          borderBottomWidth: 3,
          borderBottomColor: isChosen ? 'yellow' : 'transparent',
        })}
        textStyle={(isChosen) => isChosen && styles.strong}
      />
    </View>
  );
}
