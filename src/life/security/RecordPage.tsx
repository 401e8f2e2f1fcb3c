/*
 * Lays out a recording's picture with its play and keep buttons and whatever the caller adds as
 * children. The caller decides what play and stop do, while the state shown comes from the camera
 * itself. The same buttons go to the picture and below the children.
 */
import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { ActionButton } from '../../frames/panels/ActionButton';
import { IconPause, IconPlay } from '../../icons/life';
import type { Row } from '../../protocol';
import { useCamera } from '../../security/camera';
import { useLife } from '../../theme/LifeTheme';
import { ControlsScroll } from '../../widgets/ControlsScroll';
import { CameraPicture } from './CameraPicture';
import { PictureTools } from './PictureTools';

interface Props {
  /** The camera. */
  row: Row;
  /** The address of a picture that stands there until something plays. */
  still?: string;
  /** Undefined while there is nothing to play. */
  onPlay?: () => void;
  /**
   * Also called while a recording is still loading, so it must be able to end a start that hasn't
   * finished.
   */
  onStop: () => void;
}

/** A recording's picture, and what belongs to it: below it, or beside it where the screen is wider than high. */
export function RecordPage({ row, still, onPlay, onStop, children }: PropsWithChildren<Props>) {
  const { styles, constants } = useLife();
  const { isLandscape, space } = constants;
  const held = useCamera(row);
  const { view, surface, isPlaying } = held;
  // Loading counts as on, so the button already offers Stop then. It is disabled only when nothing
  // is on and there is nothing to play.
  const isOn = isPlaying || view === 'loading';
  const tools = (
    <>
      <ActionButton
        caption={isOn ? 'Stop' : 'Play'}
        icon={isOn ? <IconPause /> : <IconPlay />}
        loading={view === 'loading'}
        disabled={!isOn && !onPlay}
        onPress={() => (isOn ? onStop() : onPlay?.())}
      />
      <PictureTools held={held} />
    </>
  );
  // The children take the remaining width beside the picture in landscape, and the full width
  // below it otherwise.
  return (
    <ControlsScroll
      contentContainerStyle={{
        flexGrow: 1,
        flexDirection: isLandscape ? 'row' : 'column',
        alignItems: 'center',
        justifyContent: 'center',
        gap: space.m,
        padding: space.m,
      }}
    >
      <CameraPicture
        isBeside={isLandscape}
        view={view || 'stopped'}
        surface={surface}
        still={still}
        start="Play"
        onStart={onPlay}
        note={onPlay ? undefined : 'Pick A Record'}
        tools={tools}
      />
      <View
        style={[styles.centred, { gap: space.s, flexShrink: 1, ...(isLandscape ? { flex: 1 } : { width: '100%' }) }]}
      >
        {children}
        <View style={styles.option_row}>{tools}</View>
      </View>
    </ControlsScroll>
  );
}
