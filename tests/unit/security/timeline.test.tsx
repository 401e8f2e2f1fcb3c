import { fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';

import { Timeline } from '../../../src/life/security/Timeline';
import { LifeThemeProvider } from '../../../src/theme/LifeTheme';

afterEach(() => void vi.useRealTimers());

test('a day that is left while its hours still roll says nothing more', () => {
  vi.useFakeTimers();
  const onMove = vi.fn();
  const { unmount } = render(<Timeline day={new Date(2027, 0, 12)} starts={[]} cursor={0} onMove={onMove} />, {
    wrapper: LifeThemeProvider,
  });
  const hours = screen.getByLabelText('Hours of the day');
  hours.scrollLeft = 500;
  fireEvent.scroll(hours);
  expect(onMove).toHaveBeenCalledOnce();
  unmount();
  hours.scrollLeft = 0;
  vi.runAllTimers();
  expect(onMove).toHaveBeenCalledOnce();
});
