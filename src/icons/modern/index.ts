/** The icons of the modern theme, each under its own name. The life theme has its own, some of the same names. */
import type { ComponentType } from 'react';

import * as composites from './composites';
import type { ModernIconProps } from './kinds';
import * as media from './media';
import * as pictures from './pictures';
import * as states from './states';
import * as tiles from './tiles';

export * from './composites';
export type { ModernIconProps } from './kinds';
export * from './media';
export * from './pictures';
export * from './states';
export * from './tiles';

/** All icons by name, for a page that shows them side by side. */
export const modernIcons: Record<string, ComponentType<ModernIconProps>> = {
  ...pictures,
  ...tiles,
  ...states,
  ...media,
  ...composites,
};
