/*
 * Checks that the switch turns at once when tapped, without waiting for its owner's value, and
 * turns back when the owner calls undo. Its shown state is its own until the value or the reset
 * changes.
 */
import { fireEvent, screen } from '@testing-library/react';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';

import { RichSwitch } from '../../../src/widgets/RichSwitch';
import { phone, press, resizeWindow, show } from './show';

beforeAll(() => resizeWindow(phone));
afterAll(() => resizeWindow());

const isOn = () => screen.getByRole('switch', { name: 'Lamp' }).getAttribute('aria-checked') === 'true';
const flip = () => press('Lamp', 'switch');
const lamp = (props: Partial<Parameters<typeof RichSwitch>[0]> = {}) => (
  <RichSwitch label="Lamp" value={false} onChange={() => {}} {...props} />
);

// In the first row the value stays false, yet the switch is on after the tap.
test.each([
  { of: 'an owner that says nothing', props: {}, on: true },
  { of: 'an owner that refuses at once', props: { onChange: (undo: () => void) => undo() }, on: false },
  { of: 'a switch that waits for its confirmation', props: { loading: true }, on: false },
  { of: 'a disabled switch', props: { disabled: true }, on: false },
])('a tap on $of: on is $on', ({ props, on }) => {
  const onChange = vi.fn();
  // The row's props come last, so the refusing owner replaces the spy. That is why the spy counts
  // no call there, although its owner was asked.
  show(lamp({ onChange, ...props }));
  flip();
  expect(isOn()).toBe(on);
  expect(onChange).toHaveBeenCalledTimes(on ? 1 : 0);
});

test('it shows the value again when that or the reset changes, and not before', () => {
  const { rerender } = show(lamp());
  flip();
  // The same props again must not take the tap back, as an owner may render for other reasons.
  rerender(lamp());
  expect(isOn()).toBe(true);
  // A new reset brings back the value, which is still false; after that a new value is followed as
  // well.
  rerender(lamp({ reset: 1 }));
  expect(isOn()).toBe(false);
  rerender(lamp({ reset: 1, value: true }));
  expect(isOn()).toBe(true);
});

test('the space bar flips it too', () => {
  show(lamp());
  fireEvent.keyDown(screen.getByRole('switch'), { key: ' ' });
  expect(isOn()).toBe(true);
});
