/*
 * Checks how questions and sheet messages take turns on the screen. ask() gives a promise and
 * queues its question; a tap, Escape or an abort settles the promise and makes room for the next
 * question. Because the hosts react with a delay, the tests wait between a tap and the next look
 * at the screen.
 */
import { act, render, screen } from '@testing-library/react';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';

import { ask } from '../../../src/control/questions';
import { holdSheets, showSheet } from '../../../src/control/sheetMessages';
import { LifeThemeProvider } from '../../../src/theme/LifeTheme';
import { ModalCard } from '../../../src/widgets/layers';
import { AlertHost } from '../../../src/widgets/root/AlertHost';
import { SheetHost } from '../../../src/widgets/root/SheetHost';
import { endFading, phone, press, pressEscape, resizeWindow, settle, show } from './show';

beforeAll(() => resizeWindow(phone));
afterAll(() => resizeWindow());

test('questions come one after the other, and each gets its own answer', async () => {
  show(<div />);
  // Both are asked before anything is shown, so the second has to wait in the queue.
  const answers = Promise.all([ask('Delete room?', ['Delete', 'Cancel']), ask('Sure?', ['Yes', 'No'])]);
  await settle();
  expect(screen.queryByText('Sure?')).toBeNull();
  press('Delete');
  await settle();
  press('No');
  expect(await answers).toEqual(['Delete', 'No']);
});

test('a second tap doesn’t answer a question that nobody has seen', async () => {
  vi.useFakeTimers();
  render(<AlertHost />, { wrapper: LifeThemeProvider });
  const wait = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
  // Both questions have a 'Yes', so a tap that went to the wrong one would count as its answer.
  const answers = [ask('AC is off', ['Yes', 'Cancel']), ask('Airflow', ['Yes', 'Cancel'])];
  await wait(400);
  press('Yes');
  await wait(100);
  // This tap comes 100 ms after the first, before 'Airflow' has been seen. It must be lost, and
  // 'Airflow' is still open for 'Cancel' 300 ms later.
  press('Yes');
  await wait(300);
  screen.getByText('Airflow');
  press('Cancel');
  expect(await Promise.all(answers)).toEqual(['Yes', 'Cancel']);
});

test('what is told in a sheet waits until nothing must be covered any more', async () => {
  show(<SheetHost />);
  // Held before the message is sent, so that the sheet has no chance to appear until the release.
  const release = holdSheets();
  void showSheet('success', 'Your hub has firmware 3.2 now.');
  await settle();
  expect(screen.queryByText(/firmware/)).toBeNull();
  act(release);
  await settle();
  press('Done');
});

// Escape closes a dismissable question and a notice with a single button, both with undefined. A
// question with two buttons stays and takes 'Stay' from the tap that follows.
test.each([
  { of: 'a dismissable question', buttons: ['Leave', 'Stay'], options: { dismissable: true }, answer: undefined },
  { of: 'a notice', buttons: ['OK'], options: {}, answer: undefined },
  { of: 'a question that wants an answer', buttons: ['Leave', 'Stay'], options: {}, answer: 'Stay' },
])('Escape on $of, then its last button: $answer', async ({ buttons, options, answer }) => {
  show(<div />);
  const answered = ask('Exit?', buttons, options);
  await settle();
  endFading();
  pressEscape();
  await settle();
  endFading();
  // The button is still there only if Escape has not closed the question.
  const last = screen.queryByRole('button', { name: buttons.at(-1) });
  if (last) press(buttons.at(-1) as string);
  expect(await answered).toBe(answer);
});

// The repeated question is merged with the one on the screen: the earlier caller gets undefined,
// the later one gets the tapped 'OK', and 'Sure?' follows without a third notice.
test('what is asked again and again needs one answer', async () => {
  show(<div />);
  const answers = Promise.all([ask('No network'), ask('Sure?', ['Yes', 'No']), ask('No network')]);
  await settle();
  press('OK');
  await settle();
  press('Yes');
  expect(await answers).toEqual([undefined, 'Yes', 'OK']);
});

test('a question lies over a card that was opened after the question before', async () => {
  const card = (isOpen: boolean) => (
    <ModalCard visible={isOpen} title="Message" onBack={() => {}}>
      {null}
    </ModalCard>
  );
  const { rerender } = show(<div />);
  // The first question has come and gone before the card opens, so the second one must not reuse a
  // place beneath the card. The answers don't matter here and are not awaited.
  void ask('Delete recipe?');
  await settle();
  endFading();
  press('OK');
  await settle();
  endFading();
  rerender(card(true));
  void ask('No message input');
  await settle();
  // Elements are listed in document order, so the question has to stand behind the card in the
  // list to lie over it.
  const layers = [...document.querySelectorAll('[aria-modal]')].map((layer) => layer.getAttribute('aria-label'));
  expect(layers).toEqual(['Message', 'No message input']);
  press('OK');
});

test('a question that has become pointless goes by itself, and lets the next one come', async () => {
  show(<div />);
  const pointless = new AbortController();
  const answers = Promise.all([ask('No network', ['OK'], { signal: pointless.signal }), ask('Sure?', ['Yes', 'No'])]);
  await settle();
  // The abort settles the first promise with undefined and brings up 'Sure?' without any tap.
  pointless.abort();
  await settle();
  expect(screen.queryByText('No network')).toBeNull();
  press('No');
  expect(await answers).toEqual([undefined, 'No']);
});
