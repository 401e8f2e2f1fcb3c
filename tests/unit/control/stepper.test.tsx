import { act, fireEvent, screen } from '@testing-library/react';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { useStepper } from '../../../src/control/useStepper';
import { AdjustBtns } from '../../../src/widgets/AdjustBtns';
import { phone, press, resizeWindow, show } from '../widgets/show';

beforeAll(() => resizeWindow(phone));
afterAll(() => resizeWindow());

const send = vi.fn();
beforeEach(() => {
  send.mockReset();
  vi.useFakeTimers();
});

function Owner({ value = 20, max = 30, loading = false }) {
  const [shown, onStep] = useStepper({ value, min: 0, max, decimals: 1, send });
  return (
    <>
      <output>{shown}</output>
      <AdjustBtns label="delay" loading={loading} step={5} onStep={onStep} />
    </>
  );
}
const shown = () => screen.getByRole('status').textContent;
const pass = (ms: number) => act(() => vi.advanceTimersByTime(ms));
const finger = (type: 'touchStart' | 'touchEnd', name: string) => {
  const target = screen.getByRole('button', { name });
  const touch = { identifier: 0, target, pageX: 1, pageY: 1, clientX: 1, clientY: 1 };
  fireEvent[type](target, { changedTouches: [touch], touches: type === 'touchEnd' ? [] : [touch] });
};

test('a run of taps becomes one command, a second after the last', () => {
  show(<Owner />);
  press('Decrease delay');
  pass(900);
  press('Decrease delay');
  press('Decrease delay');
  expect(shown()).toBe('5');
  pass(990);
  expect(send).not.toHaveBeenCalled();
  pass(20);
  expect(send.mock.calls).toEqual([[5]]);
});

test('the value stays within its limits', () => {
  show(<Owner value={28.5} />);
  press('Increase delay');
  expect(shown()).toBe('30');
});

test('a held button steps tenfold until it is let go, and what it has come to is sent once', () => {
  show(<Owner value={0} max={1000} />);
  finger('touchStart', 'Increase delay');
  pass(600); // more than the delay of a long press
  pass(2000);
  expect(send).not.toHaveBeenCalled();
  finger('touchEnd', 'Increase delay');
  const value = Number(shown());
  expect([value >= 500, value % 50]).toEqual([true, 0]);
  pass(2000);
  expect(send.mock.calls).toEqual([[value]]);
});

test('a held button that gives way to the spinner stops stepping', () => {
  const { rerender } = show(<Owner value={0} />);
  finger('touchStart', 'Increase delay');
  pass(600);
  rerender(<Owner value={0} loading />);
  expect(screen.queryByRole('button')).toBeNull();
  rerender(<Owner value={0} />);
  const reached = shown();
  pass(1000);
  expect([shown(), send.mock.calls]).toEqual([reached, [[Number(reached)]]]);
});

test('what is confirmed late doesn’t take the place of a newer choice', () => {
  const { rerender } = show(<Owner value={10} />);
  press('Increase delay');
  pass(500);
  rerender(<Owner value={5} />);
  expect(shown()).toBe('15');
  pass(500);
  expect(send.mock.calls).toEqual([[15]]);
  rerender(<Owner value={15} />);
  rerender(<Owner value={20} />);
  expect(shown()).toBe('20');
});
