import { Image, type ImageStyle } from 'react-native';

import type { LifeIconProps } from './kinds';

const blank = 'data:image/gif;base64,R0lGODlhAQABAAAAACw=';

/** A camera's picture of an event, stretched to the style's box. */
export function IconEventSnapshot({ style, url }: LifeIconProps & { url?: string }) {
  return <Image source={{ uri: url || blank }} resizeMode="stretch" style={style as ImageStyle} />;
}
