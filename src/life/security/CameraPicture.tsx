import { type ReactNode, useRef, useState } from 'react';
import { Image, StyleSheet, Text, useWindowDimensions, View, type ViewStyle } from 'react-native';

import { useWhileShown } from '../../data';
import { ActionButton } from '../../frames/panels/ActionButton';
import { IconClose, IconDown, IconFullScreen, IconLeft, IconLoading, IconRight, IconUp } from '../../icons/life';
import { type Turn, turnBySwipe } from '../../security/camera';
import { useLife, useScreenInsets } from '../../theme/LifeTheme';
import { BUTTON_MARGIN, panelSizes } from '../../theme/panelSizes';
import { useStillPage } from '../../widgets/ControlsScroll';
import { SecurityCameraView } from '../../widgets/cameraViews';
import { Layer } from '../../widgets/layers';
import { Messages } from '../../widgets/root/Messages';
import { Button, Touch } from '../../widgets/Touch';

const RATIO = 16 / 9;

/** The picture is as wide as the page, unless what stands around it would have no room. */
function usePictureSize(isBeside: boolean) {
  const { constants } = useLife();
  const { isLandscape, devWidth, space, touch, zoomfactor } = constants;
  const { body, button, headRow, gap } = panelSizes(constants);
  const buttons = button.height + 2 * BUTTON_MARGIN;
  if (isBeside) {
    const width = Math.min(devWidth * 0.58, (body - 2 * space.m) * RATIO);
    return { width, height: width / RATIO };
  }
  // The head row floats over the corners of wide pages.
  const isWide = isLandscape && devWidth > 640 * zoomfactor;
  const around = isLandscape ? buttons + 3 * space.m + (isWide ? 0 : headRow) : headRow + 2 * buttons + touch + 4 * gap;
  const beside = isWide ? 4 * touch : space.m;
  const width = Math.min(devWidth - 2 * beside, Math.max(120 * zoomfactor, body - around) * RATIO);
  return { width, height: width / RATIO };
}

interface Props {
  /** What belongs to it stands at its side. */
  isBeside?: boolean;
  /** As the camera's module calls it. */
  view: string;
  /** Grows each time the view is made anew. */
  surface: number;
  /** The last picture, as an address: it stands there until the camera plays. */
  still?: string;
  /** What its button says while nothing plays. */
  start: string;
  onStart?: () => void;
  /** Without a word the button alone tells enough. */
  note?: string;
  /** The maker's view for it, unless it's a security camera's. */
  picture?: (style: ViewStyle) => ReactNode;
  turns?: readonly Turn[];
  onTurn?: (to: Turn) => void;
  /** `ActionButton`s that stand under it when it fills the screen. Without them it doesn't. */
  tools?: ReactNode;
  /** Where it has only a part of the screen, it begins with all of it. */
  isUrgent?: boolean;
}

/** What a camera shows, or why it shows nothing. */
export function CameraPicture({ isBeside = false, tools, isUrgent = false, ...shown }: Props) {
  const { styles, constants } = useLife();
  const size = usePictureSize(isBeside);
  const whole = useWholeScreen();
  const [isFull, setFull] = useState(isUrgent && whole.isMore);
  const canGrow = !!tools && whole.width > size.width * 1.2;
  return (
    <View style={[size, { borderRadius: constants.space.m, overflow: 'hidden', backgroundColor: 'black' }]}>
      {/* There is one picture for the whole app. */}
      {!isFull && <Shown size={size} {...shown} />}
      {canGrow && (
        <Touch
          label="Full Screen"
          onPress={() => setFull(true)}
          style={[styles.touch, { position: 'absolute', right: 0, bottom: 0 }]}
        >
          <IconFullScreen style={[styles.icon, { color: 'white' }]} />
        </Touch>
      )}
      <Layer
        visible={isFull}
        label="Full screen"
        onBack={() => setFull(false)}
        style={[styles.centred, { backgroundColor: 'black' }]}
      >
        {isFull && <Shown size={whole} {...shown} />}
        <View style={styles.option_row}>
          {tools}
          <ActionButton caption="Close" icon={<IconClose />} onPress={() => setFull(false)} />
        </View>
        <Messages />
      </Layer>
    </View>
  );
}

/** The largest picture with a row of buttons beneath, and whether the page has only a part of the screen. */
function useWholeScreen() {
  const { constants } = useLife();
  const { width, height } = useWindowDimensions();
  const insets = useScreenInsets();
  const free = { width: width - insets.left - insets.right, height: height - insets.top - insets.bottom };
  const row = panelSizes(constants).button.height + 2 * BUTTON_MARGIN;
  const most = Math.min(free.width, (free.height - row - constants.space.s) * RATIO);
  return { width: most, height: most / RATIO, isMore: free.width > constants.devRealWidth };
}

interface ShownProps extends Omit<Props, 'isBeside' | 'tools' | 'isUrgent'> {
  size: { width: number; height: number };
}

function Shown({ size, view, surface, still, start, onStart, note, picture, turns = [], onTurn }: ShownProps) {
  const { styles, constants } = useLife();
  // There is one picture for all pages: those that are covered leave it to the one in front.
  const [isShown, setShown] = useState(true);
  const takePicture = () => {
    setShown(true);
    return () => setShown(false);
  };
  useWhileShown(takePicture, '', { goesOn: true });
  const isPlaying = view === 'playing';
  const hasFailed = view.includes('error');
  const title = hasFailed ? 'Try Again' : start;
  const fill = { width: size.width, height: size.height };
  return (
    <View style={fill}>
      {isShown && (
        <View key={surface} style={fill}>
          {picture ? picture(fill) : <SecurityCameraView style={fill} />}
        </View>
      )}
      {!isPlaying && (
        <View style={[StyleSheet.absoluteFill, styles.centred, { gap: constants.space.s, backgroundColor: 'black' }]}>
          {!!still && (
            <Image source={{ uri: still }} resizeMode="cover" style={[StyleSheet.absoluteFill, { opacity: 0.4 }]} />
          )}
          {(hasFailed || !!note) && (
            <Text role={hasFailed ? 'alert' : undefined} style={[styles.text, { color: 'white', textAlign: 'center' }]}>
              {hasFailed ? "The camera can't be reached." : note}
            </Text>
          )}
          {view === 'loading' || view === '' ? (
            <View accessible role="progressbar" aria-label="Connecting">
              <IconLoading style={[styles.icon_large, { color: 'white' }]} />
            </View>
          ) : (
            // Beneath the picture another button may have the same text.
            onStart && <Button title={title} aria-label={`${title}, picture`} onPress={onStart} />
          )}
        </View>
      )}
      {isPlaying && onTurn && turns.length > 0 && <TurnArea turns={turns} onTurn={onTurn} />}
    </View>
  );
}

const arrows = {
  left: { icon: IconLeft, place: { left: 0, top: '50%', transform: [{ translateY: '-50%' }] } },
  right: { icon: IconRight, place: { right: 0, top: '50%', transform: [{ translateY: '-50%' }] } },
  up: { icon: IconUp, place: { top: 0, left: '50%', transform: [{ translateX: '-50%' }] } },
  down: { icon: IconDown, place: { bottom: 0, left: '50%', transform: [{ translateX: '-50%' }] } },
} as const;

/** The picture is drawn along by a finger, or turned by buttons at its edges. */
function TurnArea({ turns, onTurn }: { turns: readonly Turn[]; onTurn: (to: Turn) => void }) {
  const { styles, constants } = useLife();
  const from = useRef({ x: 0, y: 0 });
  const held = useStillPage(({ nativeEvent: { pageX: x, pageY: y } }) => {
    from.current = { x, y };
  });
  return (
    <View
      {...held}
      style={[StyleSheet.absoluteFill, held.style]}
      onStartShouldSetResponder={() => true}
      onResponderRelease={({ nativeEvent: { pageX, pageY } }) => {
        const to = turnBySwipe(pageX - from.current.x, pageY - from.current.y);
        if (to && turns.includes(to)) onTurn(to);
      }}
    >
      {turns.map((to) => {
        const { icon: Icon, place } = arrows[to];
        return (
          <Touch
            key={to}
            label={`Turn ${to}`}
            onPress={() => onTurn(to)}
            style={[styles.touch, { position: 'absolute', ...place }]}
          >
            <View style={[styles.centred, { borderRadius: constants.touch, backgroundColor: constants.shadeColor }]}>
              <Icon style={[styles.icon, { color: 'white' }]} />
            </View>
          </Touch>
        );
      })}
    </View>
  );
}
