/*
 * Checks that goBack reaches the navigator only while its own page is in front. The fake's
 * isFocused reads a variable at call time, so the first call passes and the second, after the flag
 * has changed, does nothing.
 */
import { NavigationContext } from '@react-navigation/native';
import { renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { expect, test, vi } from 'vitest';

import { useLifeNavigation } from '../../../src/state/navigation';

test('what is done late closes no page but its own', () => {
  let isFocused = true;
  const navigation = { goBack: vi.fn(), isFocused: () => isFocused };
  const wrapper = ({ children }: PropsWithChildren) => (
    <NavigationContext value={navigation as never}>{children}</NavigationContext>
  );
  const { goBack } = renderHook(useLifeNavigation, { wrapper }).result.current;
  goBack();
  isFocused = false;
  goBack();
  expect(navigation.goBack).toHaveBeenCalledOnce();
});
