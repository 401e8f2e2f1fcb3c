import { act, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { useSuggestAddress } from '../../../src/data/useSuggestAddress';

test('a suggestion is taken once, and a text without a match keeps the last one', async () => {
  const onSelect = vi.fn();
  const { result } = renderHook(() => useSuggestAddress(onSelect));
  const lookUp = (text: string) => act(async () => result.current.lookUp(text));
  await lookUp('12 Beach Road, Fremantle');
  expect(result.current.formatted).toBe('12 Beach Road, Fremantle, WA, Australia');
  await lookUp('12');
  expect(result.current.suburb).toBe('Fremantle');
  act(() => result.current.select());
  expect(onSelect).toHaveBeenCalledWith('12 Beach Road', 'Fremantle', 'WA', 'Australia');
  expect(result.current.formatted).toBe('');
});
