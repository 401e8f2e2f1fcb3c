/** The icons of the life theme, each under its own name. The modern theme has its own, some of the same names. */
import type { ComponentType } from 'react';

import type { LifeIconProps } from './kinds';
import * as pictures from './pictures';
import * as states from './states';

export { getIconWidthHeight, getIconWidthHeightColor, type IconProps, type IconStyle } from '../drawing/iconStyle';
export { IconLoading } from './IconLoading';
export type { DevArgs, LifeIconProps } from './kinds';
export * from './pictures';
export * from './states';

/** All of them by name, for a page that shows them side by side. */
export const lifeIcons: Record<string, ComponentType<LifeIconProps>> = { ...pictures, ...states };
