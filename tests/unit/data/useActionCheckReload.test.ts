import { act, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { forgetFailures, useFailures } from '../../../src/data/failures';
import { useActionCheckReload } from '../../../src/data/useActionCheckReload';
import { fakeHome, rowOf } from './fakeHome';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(async () => {
  await vi.advanceTimersByTimeAsync(1000); // what is under way ends
  vi.restoreAllMocks();
  forgetFailures();
});

const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
const scene = rowOf('999999999', '33', '1', 'SCENEGLOBAUX');
const actions = [['first'], ['second'], ['third']];
let hub = 0;

function start(reply: string | Promise<string> = 'OK') {
  const uid = `actions${String(++hub).padStart(2, '0')}`;
  const lamp = (on: string) => rowOf(uid, '4', '1', 'CL5', { On: on });
  const home = fakeHome(lamp('0'));
  home.reply = () => reply;
  const { result, unmount } = renderHook(() => useActionCheckReload(scene));
  return { home, result, unmount, lamp, Target: [lamp('0'), 8, '=', '1'] as const };
}

test('a list of actions goes out second by second; then its first difference ends the wait with a tick', async () => {
  const { home, result, lamp, Target } = start();
  act(() => result.current.actionCheckReload({ Target, Actions: actions }));
  expect(result.current).toMatchObject({ loading: true, finished: false });
  await pass(999);
  expect(home.commands).toEqual([['first']]);
  await pass(1);
  expect(home.commands).toEqual([['first'], ['second']]);

  home.set(lamp('1'));
  await pass(1999);
  expect(home.commands).toEqual(actions);
  expect(result.current).toMatchObject({ loading: true, finished: false });
  await pass(1);
  expect(result.current).toMatchObject({ loading: false, finished: true });
  await pass(2000);
  expect(result.current.finished).toBe(false);
});

test('what is run again while its tick still shows waits anew, however long it takes', async () => {
  const { result } = start();
  const run = () => act(() => result.current.actionCheckReload({ Actions: actions }));
  run();
  await pass(3000);
  expect(result.current.finished).toBe(true);
  run();
  await pass(2500);
  expect(result.current.loading).toBe(true);
  await pass(500);
  expect(result.current.finished).toBe(true);
});

const silence = new Promise<string>(() => {});

test.each([
  { name: 'nothing happens', reply: 'OK', hasTarget: true, after: 31_000 },
  { name: 'the hub refuses all', reply: 'ERR', hasTarget: true, after: 3000 },
  { name: 'nobody answers', reply: silence, hasTarget: true, after: 31_000 },
  { name: 'nobody answers, and no row tells', reply: silence, hasTarget: false, after: 31_000 },
])('it ends without a tick, and people are told, when $name', async ({ reply, hasTarget, after }) => {
  const { result, Target } = start(reply);
  act(() => result.current.actionCheckReload({ ...(hasTarget && { Target }), Actions: actions }));
  await pass(after - 1500);
  expect(result.current.loading).toBe(true);
  await pass(1500);
  expect(result.current).toMatchObject({ loading: false, finished: false });
  expect(useFailures.getState()).toEqual([scene]);
});

test('who has run a scene and gone on is told as well when it comes to nothing', async () => {
  const { result, unmount } = start('ERR');
  act(() => result.current.actionCheckReload({ Actions: actions }));
  unmount();
  await pass(3000);
  expect(useFailures.getState()).toEqual([scene]);
});

test('without a target the replies tell', async () => {
  const { home, result } = start();
  act(() => result.current.actionCheckReload({ Actions: actions }));
  expect(result.current).toMatchObject({ loading: true, finished: false });
  await pass(3000);
  expect(home.commands).toEqual(actions);
  expect(result.current).toMatchObject({ loading: false, finished: true });
});
