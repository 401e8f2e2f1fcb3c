/*
 * Follows a message from the place that sets it to the bar that shows it, and its dismissal back
 * again. Screen owns one message and hands it down to Panel, which adds messages of its own and
 * draws a single ModalInfoBar for both. Messages are strings whose parts are separated by bars,
 * with the kind first.
 */
import { screen } from '@testing-library/react';
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';

import { navigation } from '../../../src/state/navigation';
import { LOCATION_NEEDED, useInfoMessage, useSuperInfoMessage } from '../../../src/widgets/infoMessage';
import { ModalInfoBar } from '../../../src/widgets/ModalInfoBar';
import { Button } from '../../../src/widgets/Touch';
import { endFading, phone, press, resizeWindow, show } from './show';

beforeAll(() => resizeWindow(phone));
afterAll(() => resizeWindow());
afterEach(() => vi.restoreAllMocks());

const failed = "warning|The command didn't take effect.";

function Panel({ superInfoMsg, resetSuperInfoMsg }: { superInfoMsg: string; resetSuperInfoMsg: () => void }) {
  const [info, setInfo, resetInfoFn] = useInfoMessage(superInfoMsg, resetSuperInfoMsg);
  return (
    <>
      <Button title="unpowered" onPress={() => setInfo('warning|The device is likely unpowered.')} />
      <Button title="location" onPress={() => setInfo(LOCATION_NEEDED)} />
      <ModalInfoBar info={info} resetInfoFn={resetInfoFn} />
    </>
  );
}

function Screen() {
  const [superInfoMsg, setSuperInfoMsg, resetSuperInfoMsg] = useSuperInfoMessage();
  return (
    <>
      <Button title="fail" onPress={() => setSuperInfoMsg(failed)} />
      <Panel {...{ superInfoMsg, resetSuperInfoMsg }} />
    </>
  );
}

const shown = () => screen.queryByRole('alert')?.textContent;
const dismiss = () => {
  press('Dismiss');
  // The alert stays in the page until its fading ends, so shown() would still find it without
  // this.
  endFading();
};

test("the screen's message shows in the panel's bar each time, and a dismissal reaches the screen", () => {
  show(<Screen />);
  // The second round sets the same string again. It shows just because the dismissal has cleared
  // the screen's state; otherwise React would see no change.
  for (let time = 0; time < 2; time++) {
    press('fail');
    expect(shown()).toContain("The command didn't take effect.");
    dismiss();
    expect(shown()).toBeUndefined();
  }
});

test("dismissing a panel's own message leaves the screen's alone", () => {
  const resetSuperInfoMsg = vi.fn();
  show(<Panel superInfoMsg={failed} resetSuperInfoMsg={resetSuperInfoMsg} />);
  press('unpowered');
  dismiss();
  // The screen's message, still passed down, must not reappear once the panel's own is gone.
  expect(shown()).toBeUndefined();
  expect(resetSuperInfoMsg).not.toHaveBeenCalled();
});

test('dismissing the call for a location leads to the page that makes one', () => {
  // No navigator is drawn here, so navigation is made to look ready and the call is caught.
  vi.spyOn(navigation, 'isReady').mockReturnValue(true);
  const navigate = vi.spyOn(navigation, 'navigate').mockImplementation(() => {});
  show(<Screen />);
  press('location');
  press('Dismiss');
  expect(navigate).toHaveBeenCalledWith('LifeSite', { entrypage: 'Create Location', neednondefaultsite: true });
});

// The X belongs to the bar and is there even when the text is empty. A third part of the message
// is not shown.
test.each([
  { info: 'warning|', text: 'X' },
  { info: 'info|One|two', text: 'OneX' },
])('the bar shows "$text" for "$info"', ({ info, text }) => {
  show(<ModalInfoBar info={info} resetInfoFn={() => {}} />);
  expect(shown()).toBe(text);
});
