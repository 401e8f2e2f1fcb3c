import { type ReactNode, useState } from 'react';
import { Image, type ImageStyle, type StyleProp } from 'react-native';

import { buildSettings, SAMPLE_WEB_HOST } from '../platform/settings';

interface Props {
  /** On the maker's web site, such as "/images/…". */
  path: string;
  style: StyleProp<ImageStyle>;
  fit?: 'contain' | 'cover';
  /** Stands in its place where it can't be had: whoever sets a hub up may be without internet. */
  otherwise?: ReactNode;
}

/** A picture from the maker's web site. */
export function MakersPicture({ path, style, fit = 'contain', otherwise }: Props) {
  const [isMissing, setMissing] = useState(buildSettings.webHost === SAMPLE_WEB_HOST);
  if (isMissing) return otherwise;
  return (
    <Image
      source={{ uri: buildSettings.webHost + path }}
      resizeMode={fit}
      onError={() => setMissing(true)}
      style={style}
      aria-hidden
    />
  );
}
