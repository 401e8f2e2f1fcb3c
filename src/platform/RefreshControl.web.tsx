/** As RefreshControl.tsx: react-native-web's own one does nothing. A mouse has the browser's button for the same. */
import { cloneElement, type ReactElement, useRef, useState } from 'react';
import {
  ActivityIndicator,
  type GestureResponderEvent,
  type RefreshControlProps,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';

/** A finger that has pulled so far, in points, means it. */
const FAR_ENOUGH = 80;
/** Less is no pull. */
const NOTHING = 12;

/** The list keeps the pull for itself: the browser would load the whole page anew. */
const kept = { overscrollBehaviorY: 'contain' } as ViewStyle;

interface Props extends RefreshControlProps {
  /** The scrolling list, which hands itself over. */
  children?: ReactElement<{ style?: StyleProp<ViewStyle> }>;
}

const scrolledIn = ({ currentTarget }: GestureResponderEvent) =>
  (currentTarget as unknown as Element).firstElementChild?.scrollTop ?? 0;

export function RefreshControl({ refreshing, onRefresh, style, children }: Props) {
  const from = useRef<number | undefined>(undefined);
  const [pulled, setPulled] = useState(0);
  const placeOf = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.touches[0]?.pageY ?? 0;
  const end = () => {
    if (pulled >= FAR_ENOUGH && !refreshing) onRefresh?.();
    from.current = undefined;
    setPulled(0);
  };

  return (
    <View
      style={style}
      onTouchStart={(event) => {
        from.current = scrolledIn(event) > 0 ? undefined : placeOf(event);
      }}
      onTouchMove={(event) => {
        const way = from.current === undefined || scrolledIn(event) > 0 ? 0 : placeOf(event) - from.current;
        setPulled(way > NOTHING ? Math.min(way, FAR_ENOUGH) : 0);
      }}
      onTouchEnd={end}
      onTouchCancel={() => setPulled(0)}
    >
      {children && cloneElement(children, { style: [children.props.style, kept] })}
      {(refreshing || pulled > 0) && (
        <View
          pointerEvents="none"
          style={{
            position: 'absolute',
            alignSelf: 'center',
            top: refreshing ? 24 : pulled / 2,
            padding: 8,
            borderRadius: 20,
            backgroundColor: 'rgba(0,0,0,0.6)',
            opacity: refreshing || pulled >= FAR_ENOUGH ? 1 : 0.5,
          }}
        >
          <ActivityIndicator color="white" />
        </View>
      )}
    </View>
  );
}
