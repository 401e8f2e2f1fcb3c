import { NavigationContext } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { vi } from 'vitest';

import type { Row } from '../../../../src/protocol';
import { show } from '../../widgets/show';

let count = 0;
/** A hub for each test: what was read stays held. */
export const newHub = () => `list${String(++count).padStart(5, '0')}`;

export const only = (rows: readonly Row[]): Row => rows[0] ?? [];

/** Shows a cell or a tile on a screen that is in front. The result notes the routes it opens. */
export function showComponent(element: ReactElement) {
  const push = vi.fn();
  const navigation = { isFocused: () => true, addListener: () => () => {}, push };
  show(<NavigationContext value={navigation as never}>{element}</NavigationContext>);
  return push;
}
