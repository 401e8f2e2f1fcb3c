import type { ComponentType } from 'react';

import * as badges from './badges';
import * as captions from './captions';
import * as circles from './circles';
import { IconDummy } from './IconDummy';
import { IconLoading } from './IconLoading';
import type { LifeIconProps } from './kinds';
import * as moving from './moving';
import * as pictures from './pictures';
import * as products from './products';
import * as progress from './progress';
import * as recipeBadges from './recipeBadges';
import * as states from './states';
import * as weather from './weather';

/** All icons by name, for a page that shows them side by side. */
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
};
