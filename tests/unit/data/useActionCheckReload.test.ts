import { act, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { useActionCheckReload } from '../../../src/data/useActionCheckReload';
import { fakeHome, rowOf } from './fakeHome';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.restoreAllMocks();
});

const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
const scene = rowOf('999999999', '33', '1', 'SCENEGLOBAUX');
const actions = [['first'], ['second'], ['third']];
let hub = 0;

function start(reply = 'OK') {
  const uid = `actions${String(++hub).padStart(2, '0')}`;
  const lamp = (on: string) => rowOf(uid, '4', '1', 'CL5', { 8: on });
  const home = fakeHome(lamp('0'));
  home.reply = () => reply;
  const { result } = renderHook(() => useActionCheckReload(scene));
  return { home, result, lamp, Target: [lamp('0'), 8, '=', '1'] as const };
}

test('a list of actions goes out second by second, and its first difference ends the wait with a tick', async () => {
  const { home, result, lamp, Target } = start();
  act(() => result.current.actionCheckReload({ Target, Actions: actions }));
  expect(result.current).toMatchObject({ loading: true, finished: false });
  await pass(999);
  expect(home.commands).toEqual([['first']]);
  await pass(1);
  expect(home.commands).toEqual([['first'], ['second']]);

  home.set(lamp('1'));
  await pass(1170);
  expect(result.current).toMatchObject({ loading: false, finished: true, timedOut: false });
  expect(result.current.row).toEqual(lamp('1'));
  await pass(2000);
  expect(home.commands).toEqual(actions);
  expect(result.current.finished).toBe(false);
});

test('a time-out is no success', async () => {
  const { result, Target } = start();
  act(() => result.current.actionCheckReload({ Target, Actions: actions }));
  await pass(31_000);
  expect(result.current).toMatchObject({ loading: false, finished: false, timedOut: true });
  await pass(7000);
  expect(result.current.timedOut).toBe(false);
});

test('it has failed as soon as the hub has refused all actions', async () => {
  const { result, Target } = start('ERR');
  act(() => result.current.actionCheckReload({ Target, Actions: actions }));
  await pass(3000);
  expect(result.current).toMatchObject({ loading: false, finished: false, timedOut: true });
});

test('without a target the replies tell', async () => {
  const { home, result } = start();
  act(() => result.current.actionCheckReload({ Actions: actions }));
  expect(result.current).toMatchObject({ loading: true, finished: false });
  home.queries = [];
  await pass(3000);
  expect(home.commands).toEqual(actions);
  expect(home.queries).toEqual([]);
  expect(result.current).toMatchObject({ loading: false, finished: true });
});
