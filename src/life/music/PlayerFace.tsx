import { type ReactNode, useState } from 'react';
import { Image, Text, View } from 'react-native';

import { IconBackward, IconForward, IconLoading, IconMusic, IconPause, IconPlay, IconStop } from '../../icons/life';
import { pictureAt } from '../../native/http';
import { log } from '../../native/log';
import { useLife } from '../../theme/LifeTheme';
import { Touch, type TouchProps } from '../../widgets/Touch';

/** The picture of an album; a note where there is none, and while it's on its way. */
function Cover({ address, side }: { address: string; side: number }) {
  const { styles, constants } = useLife();
  const [broken, setBroken] = useState('');
  const fail = () => {
    log('load art cover error');
    setBroken(address);
  };
  const note = { width: side / 2, height: side / 2, color: constants.secondaryTextColorDim };
  return (
    <View style={[styles.raised, styles.centred, { width: side, height: side, overflow: 'hidden' }]}>
      <IconMusic style={note} />
      {address !== '' && address !== broken && (
        <Image
          key={address}
          accessibilityLabel="Cover of the album"
          source={{ uri: pictureAt(address) }}
          onError={fail}
          style={{ position: 'absolute', width: side, height: side }}
        />
      )}
    </View>
  );
}

/** What else should be seen at once. */
const AROUND = 410;

interface Transport {
  isPlaying: boolean;
  /** It can't go on where it was: it stops, and then begins anew. */
  onlyStops?: true;
  /** It has been asked for something and hasn't done it yet. */
  waits: boolean;
  onToggle?: () => void;
  /** Without them there is nothing before, or behind. */
  onPrevious?: () => void;
  onNext?: () => void;
}

interface Props extends Transport {
  /** The address of the cover, or "". */
  cover: string;
  title: string;
  artist: string;
  /** Under the buttons: how loud it is, or how far it has come. */
  children: ReactNode;
}

/** How wide that is what stands under the buttons. */
export function usePlayerWidth(): number {
  const { styles, constants } = useLife();
  const { width } = styles.main_controlpanel_sliderow;
  return constants.isLandscape ? Math.min(width, constants.pageWidth / 2) : width; // the cover stands beside it
}

/** What plays, and the buttons that people know from every player. */
export function PlayerFace({ cover, title, artist, children, ...transport }: Props) {
  const { styles, constants } = useLife();
  const { isLandscape, pageWidth, devHeight, space, zoomfactor } = constants;
  const side = isLandscape
    ? Math.min(pageWidth * 0.36, devHeight * 0.5)
    : Math.min(pageWidth * 0.6, Math.max(100, Math.min(260, devHeight / zoomfactor - AROUND)) * zoomfactor);
  const centred = { textAlign: 'center' } as const;
  return (
    <View
      style={[
        styles.centred,
        { flexDirection: isLandscape ? 'row' : 'column', gap: isLandscape ? space.xl : space.m, padding: space.m },
      ]}
    >
      <Cover address={cover} side={Math.round(side)} />
      <View style={{ alignItems: 'center', gap: space.s }}>
        <View aria-live="polite" style={{ width: Math.min(pageWidth - 2 * space.l, 360 * zoomfactor) }}>
          <Text numberOfLines={1} style={[styles.title, centred]}>
            {title}
          </Text>
          <Text numberOfLines={1} style={[styles.value, centred]}>
            {artist || ' '}
          </Text>
        </View>
        <Buttons {...transport} />
        {children}
      </View>
    </View>
  );
}

function Buttons({ isPlaying, onlyStops, waits, onToggle, onPrevious, onNext }: Transport) {
  const { styles, constants } = useLife();
  const { space, touch, onActiveColor } = constants;
  const round = (side: number) => ({ width: side, height: side, borderRadius: side / 2 });
  const button = (label: string, Icon: typeof IconPlay, onPress?: () => void, look?: TouchProps['style']) => (
    <Touch
      label={label}
      disabled={!onPress}
      aria-busy={label === toggle && waits}
      onPress={onPress}
      style={[styles.raised, styles.centred, round(touch), !onPress && { opacity: 0.4 }, look]}
    >
      <Icon style={[styles.icon, !!look && { color: onActiveColor }]} />
    </Touch>
  );
  const [end, EndIcon] = onlyStops ? (['Stop', IconStop] as const) : (['Pause', IconPause] as const);
  const toggle = isPlaying ? end : 'Play';
  const Face = waits ? IconLoading : isPlaying ? EndIcon : IconPlay;
  return (
    <View style={[styles.row, { gap: space.l }]}>
      {button('Previous', IconBackward, onPrevious)}
      {button(toggle, Face, onToggle, { ...round(touch * 1.4), ...styles.active })}
      {button('Next', IconForward, onNext)}
    </View>
  );
}
