/*
 * Follows a scene's button through a press, which keeps it busy until a row shows the change, and
 * through a refusal or a wait in vain, which brings a warning. A long press opens the scene, or
 * offers to unpin one that was never read. Fake timers drive the waits, and the faked home's
 * commands are compared without the localServices calls.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { SceneBtn } from '../../../../src/looks/SceneBtn';
import type { Row } from '../../../../src/protocol';
import * as part from '../../../../src/simulator/households/parts';
import { fakeHome } from '../../data/fakeHome';
import { newHub, only, showComponent } from '../../frames/lists/showComponent';
import { phone, press, resizeWindow, settle } from '../../widgets/show';

beforeAll(() => resizeWindow(phone));
afterAll(() => resizeWindow());
beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => vi.restoreAllMocks());

const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
/**
 * The label turns from 'Lawn' to 'Stop Lawn' once the program runs, and a pattern tied to the end
 * fits both.
 */
const isBusy = () => screen.getByRole('button', { name: /Lawn$/ }).getAttribute('aria-busy') === 'true';
const warning = () => screen.queryByRole('alert');
const longPress = async (name: string) => {
  fireEvent.mouseDown(screen.getByRole('button', { name }));
  await pass(600);
  fireEvent.mouseUp(screen.getByRole('button', { name }));
};

function start(scene: Row) {
  const home = fakeHome(scene);
  const onUnpinned = vi.fn();
  const push = showComponent(<SceneBtn args={scene} place="91" onUnpinned={onUnpinned} />);
  return { home, push, onUnpinned };
}

test('a press runs the scene once, also a double one; it is done when a row shows it', async () => {
  const uid = newHub();
  const lawn = (running: boolean) => only(part.programs(uid, { name: 'Lawn', running }));
  const { home, push } = start(lawn(false));
  press('Lawn');
  // The second press comes while the first is under way and must add no command.
  press('Lawn');
  await pass(1500);
  const sent = home.commands.filter(([name]) => name !== 'localServices');
  expect(sent).toEqual([['toggleReticProgram', uid, '7', '0', '25', '0', '1']]);
  expect(isBusy()).toBe(true);
  home.set(lawn(true));
  await pass(1500);
  expect(isBusy()).toBe(false);
  expect(warning()).toBeNull();
  await longPress('Stop Lawn');
  expect(push).toHaveBeenCalledWith('LifeScene', { args: lawn(true).slice(0, 8) });
});

// A refusal is reported within 1500 ms. After an OK the button waits for a row that shows the
// change; none comes, and by 32 seconds the warning is there.
test.each([
  { reply: 'ERR', after: 1500 },
  { reply: 'OK', after: 32_000 },
])('it says so when the hub answers "$reply" and nothing happens', async ({ reply, after }) => {
  const { home } = start(only(part.programs(newHub(), { name: 'Lawn' })));
  home.reply = () => reply;
  press('Lawn');
  await pass(after);
  expect(isBusy()).toBe(false);
  expect(warning()?.textContent).toContain("The command didn't take effect.");
});

// '9103' leads to a room command and '92' to a site command. '123456' fits neither, so the
// button's own place, 91, is used.
test.each([
  { pinnedTo: '9103', command: 'manageRoom X Modify RemovePinScene 9103' },
  { pinnedTo: '92', command: 'manageSite X Modify RemovePinScene 92' },
  { pinnedTo: '123456', command: 'manageSite X Modify RemovePinScene 91' },
])('a scene that has never been read can be unpinned from "$pinnedTo"', async ({ pinnedTo, command }) => {
  const uid = newHub();
  const { home, onUnpinned } = start([uid, '2', '1', '2', '12', pinnedTo, 'SCHEDULE']);
  const name = "Scene that isn't there yet";
  // A plain press must send nothing here, as the single command expected below is the unpinning.
  press(name);
  await longPress(name);
  press('Yes');
  await settle();
  expect(home.commands.filter(([each]) => each !== 'localServices')).toEqual([[...command.split(' '), uid, '2', '1']]);
  expect(onUnpinned).toHaveBeenCalled();
});
