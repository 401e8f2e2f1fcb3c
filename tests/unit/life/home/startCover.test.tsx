/*
 * Watches the cover that hides the home while the app starts: when it gives way, what it shows to
 * someone signed out or without locations, and the loading line. The tests change the app's shared
 * state by hand and advance fake timers; a setMainScreenLoaded command to the faked native side
 * marks the takeover.
 */
import { act, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { NuScreenLoading } from '../../../../src/life/home/NuScreenLoading';
import { StartCover } from '../../../../src/life/home/StartCover';
import { library } from '../../../../src/native';
import { initialAppState, useApp } from '../../../../src/state/app';
import { fakeHome } from '../../data/fakeHome';
import { show } from '../../widgets/show';

const home = (name = 'Home') => ({
  standing: 'home' as const,
  selectedsiteid: '91',
  sitelist: [['9', '1', '0', '0', name, '', 'a1b2c3d4e']],
});
const signedOut = { standing: 'signedOut' as const, selectedsiteid: '80', sitelist: [] };

beforeEach(() => {
  vi.useFakeTimers();
  // The second argument replaces the whole state instead of merging, so nothing of an earlier test
  // survives.
  useApp.setState(initialAppState, true);
});
afterEach(() => {
  useApp.setState(initialAppState, true);
  vi.restoreAllMocks();
});

const wait = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
const change = (state: Partial<typeof initialAppState>) => act(() => useApp.setState(state));

function begin() {
  const native = fakeHome();
  show(
    <StartCover>
      <Text>The home</Text>
    </StartCover>,
  );
  // Returns a function, so the commands are counted afresh at each call.
  return () => native.commands.filter(([name]) => name === 'setMainScreenLoaded').length;
}

test('the home takes over once, 700 ms after the last news of the locations', async () => {
  const takeOvers = begin();
  expect(screen.queryByText('The home')).toBeNull();
  // Each change starts the 700 ms anew. After the third, 300 ms pass in the loop and 399 below,
  // which makes 699 and no takeover; one more completes it.
  for (const name of ['One', 'Two', 'Three']) {
    change(home(name));
    await wait(300);
  }
  await wait(399);
  expect(takeOvers()).toBe(0);
  await wait(1);
  expect(takeOvers()).toBe(1);
  screen.getByText('The home');
});

test('signing out in time keeps the home from taking over', async () => {
  const takeOvers = begin();
  change(home());
  // This is 100 ms short of the takeover.
  await wait(600);
  change(signedOut);
  await wait(5000);
  expect(takeOvers()).toBe(0);
  expect(screen.queryByText('The home')).toBeNull();
  vi.useRealTimers(); // a browser fetches the form only now
  await screen.findByRole('button', { name: 'Log in' });
});

// The way on follows the lists: without any hub one can link one, an entry in AccessibleDevices
// with Owner -1 counts as an invitation, and a usable system leaves just the location to be made.
test.each([
  ['No hub yet', 'Link a Hub', { SiteUsableSys: [], AccessibleDevices: [] }],
  [
    'No hub yet',
    'Answer the Invitation',
    { SiteUsableSys: [], AccessibleDevices: [['b7c9d0e1f', '1', 'Flat', '{"Owner":-1}']] },
  ],
  ['No location yet', 'Create Location', { SiteUsableSys: [['e5a7702bc', '', '', '90']], AccessibleDevices: [] }],
])('an account without locations reads "%s", and leads on: %s', async (title, wayOn, lists) => {
  fakeHome().lists = lists;
  useApp.setState({ standing: 'noHub', selectedsiteid: '90' });
  show(<StartCover />);
  await wait(0);
  screen.getByRole('heading', { name: title });
  screen.getByRole('button', { name: wayOn });
});

test('the loading line comes and goes with its text', () => {
  // Does nothing until the screen subscribes; then the mock puts the screen's own listener here,
  // and the test can speak for the native side.
  let say = (_line: string) => {};
  vi.spyOn(library, 'on').mockImplementation((event, listener) => {
    if (event === 'onLoadinglineUpdated') say = listener;
    return () => {};
  });
  show(<NuScreenLoading />);
  expect(screen.queryByRole('status')).toBeNull();
  act(() => say('Network Ready. Scan Devices ..'));
  expect(screen.getByRole('status').textContent).toContain('Network Ready. Scan Devices ..');
  act(() => say(''));
  expect(screen.queryByRole('status')).toBeNull();
});
