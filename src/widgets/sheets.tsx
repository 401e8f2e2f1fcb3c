/** The large notices that rise from the bottom edge. */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, ScrollView, Text, View } from 'react-native';

import { useLessMotion } from '../platform/useLessMotion';
import { type LifeTheme, useLife } from '../theme/LifeTheme';
import { useOwnStyles } from '../theme/useOwnStyles';
import { Layer } from './layers';
import { Touch } from './Touch';

/**
 * SheetFrame uses only content from these styles, Notice the other three. The bottom inset comes
 * on top of the usual padding: with space.l at 16 and an inset of 34, the last button ends 50
 * above the edge.
 */
const parts = ({ styles, constants: { space, insets, font } }: LifeTheme) =>
  ({
    content: {
      flex: 1,
      width: '100%',
      alignItems: 'center',
      padding: space.l,
      paddingBottom: space.l + insets.bottom,
      gap: space.s,
    },
    title: { ...styles.title, fontSize: font.large, color: 'white', textAlign: 'center' },
    info: { ...styles.strong, color: 'white', textAlign: 'center' },
    option: { ...styles.centred, width: '100%', paddingVertical: space.xs },
  }) as const;

interface SheetFrameProps {
  visible: boolean;
  label: string;
  /** A press on anything without a use of its own, the back action, Escape. */
  onClose: () => void;
  /**
   * A finished colour value; Notice has already looked it up in the theme's constants.
   */
  color: string;
  /** The least height; longer texts make the sheet higher. */
  height: number;
  children: ReactNode;
}

/** A coloured panel at the bottom edge, over the veiled screen. */
function SheetFrame({ visible, label, onClose, color, height, children }: SheetFrameProps) {
  const { constants } = useLife();
  const own = useOwnStyles(parts);
  // Height the panel opens to. It starts as the least height and is replaced by what onLayout
  // measures on the inner view, which may not shrink and so keeps its own height while the outer
  // one still clips it.
  const [full, setFull] = useState(height);
  // Made once by the lazy initialiser; a new value in each render would throw the animation back
  // to 0. 0 is closed, 1 is open.
  const [rise] = useState(() => new Animated.Value(0));
  // Rising takes 300 ms, sinking 500 ms. The native driver has to stay off, because height is a
  // layout property and that driver cannot animate it.
  useEffect(() => {
    Animated.timing(rise, { toValue: visible ? 1 : 0, duration: visible ? 300 : 500, useNativeDriver: false }).start();
  }, [visible, rise]);

  // With less motion the panel has its full height at once, whatever rise says, so showing and
  // hiding are left to Layer alone.
  const isStill = useLessMotion();
  const edge = { borderTopLeftRadius: 25, borderTopRightRadius: 25 };
  return (
    <Layer
      visible={visible}
      label={label}
      onBack={onClose}
      onPressOutside={onClose}
      style={{ justifyContent: 'flex-end', backgroundColor: 'rgba(255,255,255,0.5)' }}
    >
      <Animated.View
        style={{
          ...edge,
          overflow: 'hidden',
          height: isStill ? full : rise.interpolate({ inputRange: [0, 1], outputRange: [0, full] }),
        }}
      >
        <View
          onLayout={({ nativeEvent }) => setFull(nativeEvent.layout.height)}
          style={{
            ...edge,
            flexShrink: 0,
            minHeight: Math.min(height, constants.devRealHeight),
            maxHeight: constants.devRealHeight,
            backgroundColor: color,
          }}
        >
          <ScrollView bounces={false} contentContainerStyle={own.content}>
            {children}
          </ScrollView>
        </View>
      </Animated.View>
    </Layer>
  );
}

/**
 * The sheet keeps no visibility of its own: the caller holds the state, and the sheet goes only
 * when the caller acts on setVisible(false).
 */
interface SheetProps {
  sheetVisible?: boolean;
  /** Called with false when the sheet closes itself. */
  setVisible: (visible: boolean) => void;
  info: string;
  /** White, some 80 high. */
  icon?: ReactNode;
  /** Buttons above the closing one. */
  option1?: string;
  /**
   * Runs before the sheet closes. The button depends on option1 alone, so a label without an
   * action gives a button that merely closes.
   */
  onOption1?: () => void;
  option2?: string;
  onOption2?: () => void;
}

interface NoticeProps extends SheetProps {
  title: string;
  /**
   * Keys of the theme's constants, not colour values.
   */
  color: 'elegantColor' | 'btnErrColor' | 'successColor' | 'btnActiveBgColor';
  /** The closing button; without one the icon comes first. */
  done?: string;
}

export function Notice({ title, color, done, sheetVisible = false, setVisible, info, icon, ...options }: NoticeProps) {
  const { styles, constants } = useLife();
  const own = useOwnStyles(parts);
  const close = () => setVisible(false);
  const { option1, onOption1, option2, onOption2 } = options;
  // Top to bottom as on the screen; entries without a label are left out. The label is also the
  // React key, so labels within one notice must differ.
  const buttons = [
    { label: option1, action: onOption1 },
    { label: option2, action: onOption2 },
    { label: done, action: undefined },
  ];
  // The least height grows with the buttons and the zoom: at a zoomfactor of 1.2 it is 360, 420
  // with option1, and 480 with option2.
  return (
    <SheetFrame
      visible={sheetVisible}
      label={`${title} ${info}`}
      onClose={close}
      color={constants[color]}
      height={(option2 ? 400 : option1 ? 350 : 300) * constants.zoomfactor}
    >
      {!done && icon}
      <Text role="heading" style={own.title}>
        {title}
      </Text>
      <Text style={own.info}>{info}</Text>
      {!!done && icon}
      <View style={styles.fill} />
      {buttons.map(
        ({ label, action }) =>
          !!label && (
            <View key={label} style={own.option}>
              <Touch
                label={label}
                style={[
                  styles.button,
                  { width: 200, borderWidth: 1, borderColor: 'white', backgroundColor: 'transparent' },
                ]}
                onPress={() => {
                  // The action is not awaited, and close follows it, so an action that calls
                  // setVisible(true) is overruled. If it throws, the sheet stays open.
                  action?.();
                  close();
                }}
              >
                <Text style={styles.button_text}>{label}</Text>
              </Touch>
            </View>
          ),
      )}
    </SheetFrame>
  );
}

/** A friendly notice. */
export const SheetComplete = (props: SheetProps) => <Notice title="Hi!" color="elegantColor" done="OK" {...props} />;
/** A failure or a warning. */
export const SheetProblem = (props: SheetProps) => (
  <Notice title="Oh No!" color="btnErrColor" done="Close" {...props} />
);
export const SheetSuccess = (props: SheetProps) => (
  <Notice title="Hooray!" color="successColor" done="Done" {...props} />
);
