import { screen } from '@testing-library/react';
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { LOCATION_NEEDED, useInfoMessage } from '../../../src/control/infoMessage';
import { navigation } from '../../../src/state/navigation';
import { ModalInfoBar } from '../../../src/widgets/ModalInfoBar';
import { Button } from '../../../src/widgets/Touch';
import { endFading, phone, press, resizeWindow, show } from '../widgets/show';

beforeAll(() => resizeWindow(phone));
afterAll(() => resizeWindow());
afterEach(() => vi.restoreAllMocks());

function Screen() {
  const [info, setInfo, resetInfoFn] = useInfoMessage();
  return (
    <>
      <Button title="unpowered" onPress={() => setInfo('warning|The device is likely unpowered.')} />
      <Button title="location" onPress={() => setInfo(LOCATION_NEEDED)} />
      <ModalInfoBar info={info} resetInfoFn={resetInfoFn} />
    </>
  );
}

const shown = () => screen.queryByRole('alert')?.textContent;

test.each([
  { message: 'unpowered', leadsTo: [] },
  {
    message: 'location',
    leadsTo: [['LifeSite', { entrypage: 'Create Location', neednondefaultsite: true }]],
  },
])('$message: a press dismisses the bar, each time it shows', ({ message, leadsTo }) => {
  vi.spyOn(navigation, 'isReady').mockReturnValue(true);
  const navigate = vi.spyOn(navigation, 'navigate').mockImplementation(() => {});
  show(<Screen />);
  for (let time = 0; time < 2; time++) {
    press(message);
    expect(shown()).toContain(message);
    press('Dismiss');
    endFading();
    expect(shown()).toBeUndefined();
  }
  expect(navigate.mock.calls).toEqual([...leadsTo, ...leadsTo]);
});

test.each([
  { info: 'warning|', text: 'X' },
  { info: 'info|One|two', text: 'OneX' },
])('the bar shows "$text" for "$info"', ({ info, text }) => {
  show(<ModalInfoBar info={info} resetInfoFn={() => {}} />);
  expect(shown()).toBe(text);
});
