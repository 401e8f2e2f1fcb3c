import type { ComponentType } from 'react';

import type { Selection } from '../../state/handovers';

/** The pickers by the `typ` of what is chosen. */
export const selections: Readonly<Record<string, ComponentType<Selection>>> = {};
