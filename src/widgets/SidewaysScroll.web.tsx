import { useEffect, useRef, useState } from 'react';
import { ScrollView, View, type ViewStyle } from 'react-native';

import { IconLeft, IconRight } from '../icons/life';
import { useLessMotion } from '../platform/useLessMotion';
import { type LifeTheme, useLife } from '../theme/LifeTheme';
import { useOwnStyles } from '../theme/useOwnStyles';
import type { SidewaysScrollProps } from './SidewaysScroll';
import { Touch } from './Touch';

/** How much of a page's width a press on an arrow goes on. */
const STEP = 0.8;

type Way = -1 | 1;

const parts = ({ styles, constants }: LifeTheme) => {
  const side = Math.round(constants.touch * 0.8);
  const arrow = {
    ...styles.raised,
    ...styles.centred,
    position: 'absolute',
    top: '50%',
    width: side,
    height: side,
    marginTop: -side / 2,
    borderRadius: side / 2,
    backgroundColor: constants.cardBgColor, // nothing shines through
  } as const;
  return {
    frame: { flexDirection: 'row', flexGrow: 1, flexShrink: 1 },
    left: { ...arrow, left: constants.space.xs },
    right: { ...arrow, right: constants.space.xs },
  } as const;
};

/** Browsers leave what keys come to half in sight. A pressed one mustn't move away from the pointer. */
function showWhole({ target }: { target: unknown }) {
  const part = target as HTMLElement;
  if (part.matches(':focus-visible')) part.scrollIntoView({ block: 'nearest', inline: 'nearest' });
}

const scrollerIn = (frame: View | null) => (frame as unknown as HTMLElement | null)?.firstElementChild;

/** Fades out at the sides where it goes on. */
function fading(isBehind: boolean, isAhead: boolean, width: number): ViewStyle | undefined {
  if (!isBehind && !isAhead) return undefined;
  const [from, to] = [isBehind ? width : 0, isAhead ? width : 0];
  const maskImage = `linear-gradient(to right, transparent, black ${from}px, black calc(100% - ${to}px), transparent)`;
  return { maskImage, scrollPaddingInline: width } as object;
}

/** As SidewaysScroll.tsx. It shows where it goes on, and has arrows for a mouse, whose wheel only turns up and down. */
export function SidewaysScroll({ style, ...props }: SidewaysScrollProps) {
  const { styles, constants } = useLife();
  const own = useOwnStyles(parts);
  const isStill = useLessMotion();
  const frame = useRef<View>(null);
  const [isBehind, setBehind] = useState(false);
  const [isAhead, setAhead] = useState(false);
  const [hasMouse, setMouse] = useState(false);
  /** Its arrow stays: whoever presses on at the end would press what lies beneath. */
  const [pressed, setPressed] = useState<Way>();

  useEffect(() => {
    const node = scrollerIn(frame.current);
    if (!node?.firstElementChild) return;
    const look = () => {
      setBehind(node.scrollLeft > 1);
      setAhead(node.scrollLeft + node.clientWidth < node.scrollWidth - 1);
    };
    const sizes = new ResizeObserver(look);
    sizes.observe(node);
    sizes.observe(node.firstElementChild);
    node.addEventListener('scroll', look, { passive: true });
    return () => {
      sizes.disconnect();
      node.removeEventListener('scroll', look);
    };
  }, []);

  const go = (way: Way) => {
    const node = scrollerIn(frame.current);
    setPressed(way);
    node?.scrollBy({ left: way * STEP * node.clientWidth, behavior: isStill ? 'auto' : 'smooth' });
  };
  const arrows = [
    { way: -1, label: 'Further left', Icon: IconLeft, leadsOn: isBehind, place: own.left },
    { way: 1, label: 'Further right', Icon: IconRight, leadsOn: isAhead, place: own.right },
  ] as const;
  return (
    <View
      ref={frame}
      onFocus={showWhole}
      onPointerLeave={() => {
        setMouse(false);
        setPressed(undefined);
      }}
      style={own.frame}
    >
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        onPointerMove={({ nativeEvent }) => setMouse(nativeEvent.pointerType === 'mouse' && nativeEvent.buttons === 0)}
        onPointerDown={() => setMouse(false)} // an arrow that comes only now would take the press away
        style={[style, fading(isBehind, isAhead, constants.touch)]}
        {...props}
      />
      {arrows.map(
        ({ way, label, Icon, leadsOn, place }) =>
          hasMouse &&
          (leadsOn || pressed === way) && (
            // Keys and screen readers bring into sight what they come to.
            <Touch key={way} label={label} tabIndex={-1} aria-hidden onPress={() => go(way)} style={place}>
              <Icon style={[styles.icon, !leadsOn && { opacity: 0.3 }]} />
            </Touch>
          ),
      )}
    </View>
  );
}
