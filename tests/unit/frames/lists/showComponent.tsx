import { NavigationContext } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { vi } from 'vitest';

import type { Row } from '../../../../src/protocol';
import * as part from '../../../../src/simulator/households/parts';
import { show } from '../../widgets/show';

let count = 0;
/** A hub for each test: what was read stays held. */
export const newHub = () => `list${String(++count).padStart(5, '0')}`;

export const only = (rows: readonly Row[]): Row => rows[0] ?? [];

export const zone = (values: Parameters<typeof part.zone>[1]) =>
  only(part.zone(newHub(), { name: 'Study', ...values }));
export const device = (values: Parameters<typeof part.device>[1]) =>
  only(part.device(newHub(), { name: 'Lamp', ...values }));
export const system = (values: Parameters<typeof part.acSystem>[1]) =>
  only(part.acSystem(newHub(), { name: 'Air', ...values }));

/** Shows a cell or a tile on a screen that is in front. The result notes the routes it opens. */
export function showComponent(element: ReactElement) {
  const push = vi.fn();
  const navigation = { isFocused: () => true, addListener: () => () => {}, push };
  show(<NavigationContext value={navigation as never}>{element}</NavigationContext>);
  return push;
}
