/** The buttons of the camera and music screens. */
import { Text, View, type ViewStyle } from 'react-native';

import type { IconProps } from '../drawing/iconStyle';
import type { VectorImage } from '../drawing/Picture';
import { Rect } from '../drawing/svg';
import { disc } from './backs';
import { measure, tile } from './kinds';
import { vectorImages as images } from './vectorImages';

/**
 * A plain string, so the compiler doesn't catch a misspelt status. It falls through to the colour
 * that each button has for a status it doesn't know.
 */
interface StatusProps {
  status?: string;
}

/**
 * Grey both while the camera loads and after a failed connection. The empty default lets
 * `includes` take a missing status, which then gives blue like the rest.
 */
export const IconPlay = tile<StatusProps>(({ status = '' }) => ({
  back: disc(['loading', 'camconnerror'].includes(status) ? 'grey' : 'dodgerblue'),
  pictures: [{ image: images.triangleRight, paint: 'azure', size: 100 }],
}));

export const IconPause = tile({
  back: disc('mediumseagreen'),
  pictures: [{ image: images.pause, paint: 'azure', size: 100 }],
});

/**
 * The disc's colour by the state of the call. A status that isn't listed, or none, makes it grey.
 */
const calls: Record<string, string> = { incall: 'orangered', notincall: 'mediumseagreen' };

export const IconCall = tile<StatusProps>(({ status = '' }) => ({
  back: disc(calls[status] ?? 'grey'),
  pictures: [{ image: images.phone, paint: 'azure', size: 50 }],
}));

/**
 * Here the disc darkens while loading and the picture keeps its colour. The camera actions below
 * do it the other way round.
 */
export const IconSnapshot = tile<StatusProps>(({ status }) => ({
  back: disc(status === 'loading' ? 'grey' : 'lightgrey'),
  pictures: [{ image: images.camera, paint: 'dimgrey' }],
}));

/** A button that greys out while the camera loads. */
const cameraAction = (image: VectorImage) =>
  tile<StatusProps>(({ status }) => ({
    back: disc('lightgrey'),
    pictures: [{ image, paint: status === 'loading' ? 'grey' : 'cadetblue' }],
  }));

export const IconCloseFullScreen = cameraAction(images.crossCicle);
export const IconSave = cameraAction(images.floppydisk);

/**
 * Colours by status, then by layer of the siren. `off` names no `dlight`, so that layer gets no
 * colour from here.
 */
const sirens: Record<string, Record<string, string>> = {
  on: { dbody: 'orange', dlight: 'tomato' },
  off: { dbody: 'mediumseagreen' },
};

/**
 * The base looks the same in each state, and the layers of the state are added to it. An unknown
 * status gives `{ dbase: 'dimgrey', dbody: 'grey' }`.
 */
export const IconSiren = tile<StatusProps>(({ status = '' }) => ({
  back: disc('lightgrey'),
  pictures: [{ image: images.siren, paint: { dbase: 'dimgrey', ...(sirens[status] ?? { dbody: 'grey' }) } }],
}));

const recordings: Record<string, string> = { playing: 'tomato', ok: 'mediumseagreen' };

/**
 * Just the disc with its picture. `IconVideoRec` sizes it and adds the name.
 */
const VideoRec = tile<StatusProps>(({ status = '' }) => ({
  back: disc('lightgrey'),
  pictures: [{ image: images.videorec, paint: recordings[status] ?? 'grey', size: 70 }],
}));

/** A camera's name stands below the disc. */
export function IconVideoRec({ style, status, name }: IconProps & StatusProps & { name?: string }) {
  // Azure stands first in the list, so a colour in the style takes precedence. The size goes to
  // the disc alone; the outer view is set to `auto` so that it can grow with the name, which gets
  // one line of at most 1.5 times the disc's width, 45 for a disc of 30.
  const [width, height, color] = measure([{ color: 'azure' }, style], 30);
  return (
    <View style={[style as ViewStyle, { width: 'auto', height: 'auto', alignItems: 'center' }]}>
      <VideoRec style={{ width, height }} status={status} />
      {name && (
        <Text numberOfLines={1} style={{ maxWidth: 1.5 * width, fontSize: 12, fontWeight: 'bold', color }}>
          {name}
        </Text>
      )}
    </View>
  );
}

/** An arrow against a bar, turned away from the right by some degrees. */
const arrow = (turn: number, colors: Record<string, string>) =>
  tile<StatusProps>(({ status = '' }) => ({
    pictures: [{ image: images.skip, paint: colors[status] ?? 'darkgrey', size: 115, turn }],
  }));

/**
 * A status that isn't here gets the dark grey of `arrow`.
 */
const tracks = { loading: 'grey' };
export const IconNextTrack = arrow(0, tracks);
export const IconPreviousTrack = arrow(180, tracks);

/** "dummy" keeps the place of an arrow that a camera doesn't have. */
const turns = { ...tracks, dummy: 'transparent' };
/**
 * Turns run clockwise, so 90 points down and 270 points up.
 */
export const IconTurnDown = arrow(90, turns);
export const IconTurnUp = arrow(270, turns);

export const IconPlaylist = tile({
  pictures: [{ image: images.playlist, paint: 'darkgrey', size: 90, x: 0, y: 0.05 }],
  // The bar at the right edge, in the colour of the picture. In a tile of 45 by 45 it starts at
  // 40.5, 9.45 and is 4.5 wide and 26.1 high.
  front: (width, height) => (
    <Rect x={0.9 * width} y={0.21 * height} width={0.1 * width} height={0.58 * height} fill="darkgrey" />
  ),
});
