/** The screens of the modern theme, by route: functions, so that a screen runs only when it is opened. */
import type { ComponentType } from 'react';

export const modernScreens: Readonly<Record<string, () => ComponentType>> = {};
