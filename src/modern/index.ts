/** The screens of the modern theme, by route. */
import type { ComponentType } from 'react';

export const modernScreens: Readonly<Record<string, ComponentType>> = {};
