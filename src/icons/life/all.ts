import type { ComponentType } from 'react';

import * as badges from './badges';
import * as captions from './captions';
import * as circles from './circles';
import { IconDummy } from './IconDummy';
import { IconLoading } from './IconLoading';
import type { LifeIconProps } from './kinds';
import * as kitCircles from './kit/circles';
import * as kitMoving from './kit/moving';
import * as kitPictures from './kit/pictures';
import * as kitStates from './kit/states';
import * as moving from './moving';
import * as pictures from './pictures';
import * as products from './products';
import * as progress from './progress';
import * as recipeBadges from './recipeBadges';
import * as states from './states';
import * as weather from './weather';

/** All icons by name, for a page that shows them side by side. Those in `kit` stand on no page yet, so the app fetches none of them. */
export const lifeIcons: Record<string, ComponentType<LifeIconProps>> = {
  IconDummy,
  IconLoading,
  ...pictures,
  ...products,
  ...states,
  ...moving,
  ...badges,
  ...circles,
  ...captions,
  ...weather,
  ...recipeBadges,
  ...progress,
  ...kitPictures,
  ...kitCircles,
  ...kitStates,
  ...kitMoving,
};
