/*
 * Tests the bar that tells people what happened: messages that are told and taken back, devices
 * that failed, and commands that were refused. They share one bar, so the tests are mostly about
 * which of them shows and what appears once it is dismissed. A message is a kind and a text,
 * parted by the first "|".
 */
import { act, screen } from '@testing-library/react';
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { LOCATION_NEEDED, NO_ANSWER, takeBack, tell } from '../../../src/control/infoMessage';
import { sendOrTell } from '../../../src/control/sendOrTell';
import { leaveFailures, reportFailure } from '../../../src/data';
import { navigation } from '../../../src/state/navigation';
import { MessageBar } from '../../../src/widgets/MessageBar';
import { fakeHome } from '../data/fakeHome';
import { phone, press, resizeWindow, settle, show } from '../widgets/show';

beforeAll(() => resizeWindow(phone));
afterAll(() => resizeWindow());
afterEach(() => vi.restoreAllMocks());

const lamp = ['d94b6e2a7', '4', '0', '5', '12', '0', 'CL5', 'Lamp'];
/**
 * Gives undefined when there is no bar, which the tests use to check that it has gone.
 */
const shown = () => screen.queryByRole('alert')?.textContent;

test.each([
  { message: NO_ANSWER, leadsTo: [] },
  {
    message: LOCATION_NEEDED,
    leadsTo: [['LifeSite']],
  },
])('$message: a press dismisses the bar, each time it shows', async ({ message, leadsTo }) => {
  // Makes the navigation count as ready, and the mock below records where a press leads without
  // going there.
  vi.spyOn(navigation, 'isReady').mockReturnValue(true);
  const navigate = vi.spyOn(navigation, 'navigate').mockImplementation(() => {});
  show(null);
  // The second round proves that dismissing a message doesn't keep the same one from showing
  // again, or from leading to its page again.
  for (let time = 0; time < 2; time++) {
    tell(message);
    await settle();
    expect(shown()).toContain(message.split('|')[1]);
    press('Dismiss');
    expect(shown()).toBeUndefined();
  }
  expect(navigate.mock.calls).toEqual([...leadsTo, ...leadsTo]);
});

test('what is no longer true goes, and nothing else', async () => {
  show(null);
  tell(NO_ANSWER);
  tell(LOCATION_NEEDED);
  // The message taken back isn't the latest one, so the other must stay.
  takeBack(NO_ANSWER);
  await settle();
  expect(shown()).toContain('location');
  takeBack(LOCATION_NEEDED);
  await settle();
  expect(shown()).toBeUndefined();
});

test('news stands before what has failed, and hides it only until it is put away', async () => {
  show(null);
  reportFailure(lamp);
  tell('info|Favorite Activated');
  await settle();
  expect(shown()).toContain('Activated');
  takeBack('info|Favorite Activated');
  await settle();
  expect(shown()).toContain('Lamp');

  // Unlike the favorite above, this message doesn't cover the failures, although it was told
  // before they were reported. It shows after they are dismissed. The second device has no name of
  // its own and is called Switch 3 from its index 2.
  tell(NO_ANSWER);
  reportFailure(lamp);
  reportFailure(['d94b6e2a7', '5', '2', '5', '12', '0', 'SWITCH', '1']);
  await settle();
  expect(shown()).toContain('Lamp, Switch 3');
  press('Dismiss');
  expect(shown()).toContain('unpowered');
});

// The failure is visible for half a second and then covered for five. Covered time doesn't count
// as read, so leaving the page doesn't remove it at once; it goes within three more seconds in
// view.
test('a failure goes with its page only once people could read it', async () => {
  vi.useFakeTimers();
  const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
  show(null);
  reportFailure(lamp);
  await pass(500);
  tell('info|Favorite Activated');
  await pass(5000);
  press('Dismiss');
  act(leaveFailures);
  expect(shown()).toContain('Lamp');
  await pass(3000);
  expect(shown()).toBeUndefined();
  // Restoring the mocks after each test doesn't bring back the real timers, and the next test
  // would otherwise run on fake ones.
  vi.useRealTimers();
});

test('what a command was refused for is told behind no other news, until it is tried again', async () => {
  const home = fakeHome();
  home.reply = () => 'ERR';
  const command = ['setAllOn', 'd94b6e2a7', '14', '0', '5'];
  show(null);
  await act(() => sendOrTell(command));
  tell('info|Record saved successfully');
  await settle();
  press('Dismiss');
  expect(shown()).toContain("didn't take effect");
  // The same command is sent again, and its success removes the earlier refusal without a press.
  home.reply = () => 'OK';
  await act(() => sendOrTell(command));
  expect(shown()).toBeUndefined();
});

// The X belongs to the dismiss button. An empty text leaves just that, and a second "|" stays part
// of the text.
test.each([
  { message: 'warning|' as const, text: 'X' },
  { message: 'info|One|two' as const, text: 'One|twoX' },
])('the bar shows "$text" for "$message"', ({ message, text }) => {
  show(<MessageBar message={message} onDismiss={() => {}} />);
  expect(shown()).toBe(text);
});
