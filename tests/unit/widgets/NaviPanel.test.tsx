/*
 * Checks what a tap on the navigation panels does, depending on the screen in front, the selected
 * site and the size of the window. The navigator's methods and exitApp are replaced before each
 * test; at() sets the scene, a tap follows, and outcome() reads from the recorded calls what has
 * become of it. The mocks are shared by all tests, so they are emptied after each one.
 */
import { act, screen } from '@testing-library/react';
import { BackHandler } from 'react-native';
import { afterAll, afterEach, beforeEach, describe, expect, test, vi } from 'vitest';

import { initialAppState, useApp } from '../../../src/state/app';
import { navigation } from '../../../src/state/navigation';
import { LeftNaviPanel, NaviPanel } from '../../../src/widgets/NaviPanel';
import { phone, press, resizeWindow, settle, show, wall } from './show';

const navigate = vi.fn();
const dispatch = vi.fn();
const exitApp = vi.fn();

/** The screen in front, and the site that is selected. */
function at(name: string, params?: object, selectedsiteid = '91') {
  // Only the route's name and parameters are faked, which is why the type has to be forced.
  vi.spyOn(navigation, 'getCurrentRoute').mockReturnValue({ key: name, name, params } as never);
  useApp.setState({ selectedsiteid });
}

beforeEach(() => {
  resizeWindow(phone);
  vi.spyOn(navigation, 'isReady').mockReturnValue(true);
  // A ready navigator without any routes is the start of every test.
  vi.spyOn(navigation, 'getRootState').mockReturnValue({ routes: [] } as never);
  vi.spyOn(navigation, 'navigate').mockImplementation(navigate);
  vi.spyOn(navigation, 'dispatch').mockImplementation(dispatch);
  vi.spyOn(BackHandler, 'exitApp').mockImplementation(exitApp);
});
afterEach(() => {
  vi.restoreAllMocks();
  // Calls left over would be taken for the next test's outcome, as outcome() looks at the first
  // call.
  for (const spy of [navigate, dispatch, exitApp]) spy.mockReset();
  useApp.setState(initialAppState, true);
});
afterAll(() => resizeWindow());

/** What has become of a tap: the route that was opened, reset to, or nothing. */
function outcome() {
  // The order ranks the results: closing the app, then a reset, then a navigation, and any other
  // action by its type. 'TOGGLE_DRAWER' therefore appears only if nothing was navigated to.
  if (exitApp.mock.calls.length) return 'closed';
  const reset = dispatch.mock.calls[0]?.[0];
  // Several routes are joined with commas, as in 'only LifeHome,LifeDemoHome'.
  if (reset?.type === 'RESET') return `only ${reset.payload.routes.map(({ name }: { name: string }) => name)}`;
  return navigate.mock.calls[0]?.[0] ?? reset?.type ?? 'nothing';
}

// Rows without a site pass undefined, so at() falls back to '91'. A button whose page is already
// open does nothing, except HOME, which closes the app on its own page.
test.each([
  { on: 'LifeRooms', press: 'HOME', does: 'LifeHome' },
  { on: 'LifeHome', press: 'HOME', does: 'closed' },
  { on: 'LifeSite', press: 'HOME', does: 'only LifeHome' },
  { on: 'LifeSelection', press: 'HOME', does: 'only LifeHome' },
  { on: 'LifeHome', press: 'ROOM', does: 'LifeRooms' },
  { on: 'LifeRooms', press: 'ROOM', does: 'nothing' },
  { on: 'LifeHome', site: '90', press: 'ROOM', does: 'nothing' },
  { on: 'LifeHome', site: '89', press: 'ROOM', does: 'LifeRooms' },
  { on: 'LifeHome', press: 'CATEGORY', does: 'LifeCategories' },
  { on: 'LifeCategories', press: 'CATEGORY', does: 'nothing' },
  { on: 'LifeHome', press: 'MENU', does: 'TOGGLE_DRAWER' },
])('$press on $on (site $site): $does', ({ on, site, press: name, does }) => {
  at(on, undefined, site);
  show(<NaviPanel />);
  press(name);
  expect(outcome()).toBe(does);
});

// What a row leaves out is filled in below: the third one is a demo controller on site '91' as
// well.
test.each([
  { of: 'the demo site', site: '89', isDemoController: false },
  { of: 'a wall controller in demo mode', site: '91', isDemoController: true },
  { of: 'one whose home stands behind a picture', hasDemoPicture: true, does: 'only LifeHome,LifeDemoHome' },
])('HOME of $of', ({ site, isDemoController = true, hasDemoPicture = false, does = 'LifeHome' }) => {
  at('LifeRooms', undefined, site);
  useApp.setState({ isDemoController, hasDemoPicture });
  // Both panels are mounted, so the same tree can be tapped at the phone's and at the wall's size.
  const panels = show(
    <>
      <NaviPanel />
      <LeftNaviPanel />
    </>,
  );
  press('DEMO MODE');
  expect(outcome()).toBe(does);
  // Without this the second outcome() would report the phone's tap again.
  for (const spy of [navigate, dispatch]) spy.mockReset();
  act(() => resizeWindow(wall));
  press('DEMO MODE');
  // On the wall HOME leads to the plain home page, even where a picture stands before it on the
  // phone.
  expect(outcome()).toBe('LifeHome');
  panels.unmount();
});

// The taps come at 0 and 1500 ms, and the second one starts the two seconds anew. At 3000 ms
// nothing has happened yet; at 3500 ms the page is left.
test('HOME reads the diagnosis page anew and leaves it two seconds after the last tap', () => {
  vi.useFakeTimers();
  at('LifeAccount', { entrypage: 'Diagnosis' });
  const onRefresh = vi.fn();
  show(<NaviPanel onRefresh={onRefresh} />);
  press('HOME');
  vi.advanceTimersByTime(1500);
  press('HOME');
  vi.advanceTimersByTime(1500);
  expect(onRefresh).toHaveBeenCalledTimes(2);
  expect(outcome()).toBe('nothing');
  vi.advanceTimersByTime(500);
  expect(outcome()).toBe('LifeHome');
});

describe('in a step of the setup wizard', () => {
  // CATEGORY is tapped, but leaving leads to the home page and not to the categories.
  test.each([
    { answer: 'Leave', does: 'LifeHome' },
    { answer: 'Stay', does: 'nothing' },
  ])('every button asks first: $answer', async ({ answer, does }) => {
    at('LifeSetting');
    show(<NaviPanel fromwizardsys={1} />);
    press('CATEGORY');
    // The question appears some time after the tap, and the answer takes effect later too, hence a
    // wait after each.
    await settle();
    screen.getByText('Would you like to leave without completing setup?');
    press(answer);
    await settle();
    expect(outcome()).toBe(does);
  });
});
