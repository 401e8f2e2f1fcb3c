import { NavigationContext } from '@react-navigation/native';
import { renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { afterEach, expect, test, vi } from 'vitest';

import { useWhileShown } from '../../../src/data';

const listeners = new Map<string, () => void>();
let isFocused = true;
const navigation = {
  isFocused: () => isFocused,
  addListener(event: string, listener: () => void) {
    listeners.set(event, listener);
    return () => listeners.delete(event);
  },
};
const Screen = ({ children }: PropsWithChildren) => (
  <NavigationContext value={navigation as never}>{children}</NavigationContext>
);

let visibility: DocumentVisibilityState = 'visible';
vi.spyOn(document, 'visibilityState', 'get').mockImplementation(() => visibility);

const steps = {
  covered() {
    isFocused = false;
    listeners.get('blur')?.();
  },
  uncovered() {
    isFocused = true;
    listeners.get('focus')?.();
  },
  away() {
    visibility = 'hidden';
    document.dispatchEvent(new Event('visibilitychange'));
  },
  back() {
    visibility = 'visible';
    document.dispatchEvent(new Event('visibilitychange'));
  },
};
afterEach(() => {
  isFocused = true;
  visibility = 'visible';
});

test.each<{ goesOn?: boolean; after: readonly (keyof typeof steps)[]; told: string }>([
  { after: ['away', 'back'], told: 'begin end begin' },
  { after: ['covered', 'uncovered'], told: 'begin end begin' },
  // Whatever lies over it stays there when the app comes back.
  { after: ['covered', 'away', 'back'], told: 'begin end' },
  { after: ['away', 'covered', 'uncovered', 'back'], told: 'begin end begin' },
  { goesOn: true, after: ['away', 'back'], told: 'begin' },
  { goesOn: true, after: ['away', 'covered'], told: 'begin end' },
])('what is shown, then $after, is told: $told', ({ goesOn, after, told }) => {
  const events: string[] = [];
  const start = () => {
    events.push('begin');
    return () => void events.push('end');
  };
  renderHook(() => useWhileShown(start, '', { goesOn }), { wrapper: Screen });
  for (const step of after) steps[step]();
  expect(events.join(' ')).toBe(told);
});
