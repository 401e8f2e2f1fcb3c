import type { ComponentType } from 'react';

import type { OlderIconProps } from './kinds';
import * as kitMedia from './kit/media';
import * as kitPictures from './kit/pictures';
import * as kitStates from './kit/states';
import * as kitTiles from './kit/tiles';
import * as pictures from './pictures';
import * as tiles from './tiles';

/** All icons by name, for a page that shows them side by side. Those in `kit` stand on no page yet, so the app fetches none of them. */
export const olderIcons: Record<string, ComponentType<OlderIconProps>> = {
  ...pictures,
  ...tiles,
  ...kitPictures,
  ...kitTiles,
  ...kitStates,
  ...kitMedia,
};
