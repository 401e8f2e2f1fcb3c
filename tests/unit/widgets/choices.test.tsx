/*
 * Checks two ways to choose a name: the list of ModalRoomNames, whose buttons are compared with
 * the expected offer, and the ScrollPicker, turned by keys and by scroll events. The picker's
 * choice is read from its aria-valuetext, and fake timers decide when a wheel counts as standing
 * still.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { useState } from 'react';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';

import { ModalRoomNames } from '../../../src/widgets/choices';
import { ScrollPicker } from '../../../src/widgets/ScrollPicker';
import { phone, press, resizeWindow, show } from './show';

beforeAll(() => resizeWindow(phone));
afterAll(() => resizeWindow());

const card = { visible: true, setVisible: vi.fn() };
const choices = () => screen.getAllByRole('button').map((button) => button.getAttribute('aria-label'));

test.each([
  { nameType: 'SSID', extArr: ['Home', 'Guests'], height: 844, offered: ['Home', 'Guests', 'Other ...'] },
  { nameType: 'SSID', extArr: [], height: 844, offered: ['Other ...'] },
  {
    nameType: 'Room',
    extArr: [],
    height: 500,
    offered: ['Master', 'Bedroom', 'Living', 'Guest', 'Study', 'Office', 'Other ...'],
  },
])('$nameType names on a screen $height high', ({ nameType, extArr, height, offered }) => {
  // The size is set before drawing, and the phone's size is put back at the end for the tests that
  // follow.
  resizeWindow({ width: 390, height });
  const onPick = vi.fn();
  show(<ModalRoomNames {...card} {...{ nameType, extArr, onPick }} />);
  expect(choices()).toEqual(offered);
  press('Other ...');
  // "Other ..." stands for no name in the list, so it reports an empty string.
  expect(onPick).toHaveBeenCalledWith('');
  resizeWindow(phone);
});

function Wheel() {
  // An index of -1 means nothing is chosen yet. The keys then count from the first row: one
  // ArrowDown leads to Bedroom, index 1.
  const [index, setIndex] = useState(-1);
  const datalist = ['Master', 'Bedroom', 'Living'];
  return <ScrollPicker label="Room" selectedIndex={index} setSelectedIndex={setIndex} datalist={datalist} />;
}

test.each([
  { keys: ['ArrowDown'], chosen: 'Bedroom' },
  { keys: ['End', 'ArrowDown'], chosen: 'Living' },
  { keys: ['End', 'ArrowUp', 'Home'], chosen: 'Master' },
])('the wheel turns by $keys to $chosen', ({ keys, chosen }) => {
  show(<Wheel />);
  for (const key of keys) fireEvent.keyDown(screen.getByRole('slider'), { key });
  expect(screen.getByRole('slider').getAttribute('aria-valuetext')).toBe(chosen);
});

// End makes Living the goal, but the wheel stops at 44, the place of Bedroom. Left alone it keeps
// its goal; after a wheel event the place where it stopped decides.
test.each([
  { event: 'nothing', chosen: 'Living' },
  { event: 'wheel', chosen: 'Bedroom' },
] as const)('a wheel that stands still on its way, after $event, is at $chosen', ({ event, chosen }) => {
  // Timers are faked before drawing, so that those the picker starts are faked too.
  vi.useFakeTimers();
  show(<Wheel />);
  const wheel = screen.getByRole('slider');
  fireEvent.keyDown(wheel, { key: 'End' });
  if (event !== 'nothing') fireEvent[event](wheel);
  fireEvent.scroll(wheel.lastElementChild as Element, { target: { scrollTop: 44 } });
  act(() => vi.advanceTimersByTime(500));
  expect(wheel.getAttribute('aria-valuetext')).toBe(chosen);
  vi.useRealTimers();
});

test('a wheel that still turns from the key before, past its goal, comes back to it', () => {
  vi.useFakeTimers();
  show(<Wheel />);
  const wheel = screen.getByRole('slider');
  // End aims at Living and ArrowUp takes the goal back to Bedroom at 44. The scrolling passes 44
  // and reaches 88, Living's place, yet Bedroom must remain chosen.
  for (const key of ['End', 'ArrowUp']) fireEvent.keyDown(wheel, { key });
  for (const scrollTop of [44, 88]) {
    fireEvent.scroll(wheel.lastElementChild as Element, { target: { scrollTop } });
    act(() => vi.advanceTimersByTime(50));
  }
  act(() => vi.advanceTimersByTime(500));
  expect(wheel.getAttribute('aria-valuetext')).toBe('Bedroom');
  vi.useRealTimers();
});
