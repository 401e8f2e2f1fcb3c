/** The icons of the life theme, each under its own name. The older interface has its own, some of the same names. */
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

export { getIconWidthHeight, getIconWidthHeightColor, type IconProps, type IconStyle } from '../drawing/iconStyle';
export { Picture } from '../drawing/Picture';
export * from './badges';
export * from './captions';
export * from './circles';
export { DigitNumbers } from './DigitNumbers';
export { IconEventSnapshot } from './IconEventSnapshot';
export type { DevArgs, LifeIconProps } from './kinds';
export { LogoMenu } from './LogoMenu';
export * from './moving';
export * from './pictures';
export * from './products';
export * from './progress';
export * from './recipeBadges';
export * from './states';
export { vectorImages } from './vectorImages';
export * from './weather';

export { IconDummy, IconLoading };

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
