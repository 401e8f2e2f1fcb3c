/*
 * Drives the panel of a lamp through its tabs, buttons and sliders, found by role and label. Each
 * lamp lives on a new hub and is on unless a test says otherwise. Without a callback the panel
 * sends its orders to the faked home, whose commands can be read; with one it edits a scene, sends
 * nothing and hands over one finished row when it closes.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';

import { device } from '../../../../src/protocol';
import * as part from '../../../../src/simulator/households/parts';
import { newHub, only } from '../../frames/lists/showComponent';
import { openPanel } from '../../frames/panels/openPanel';
import { phone, press, resizeWindow } from '../../widgets/show';

beforeAll(() => resizeWindow(phone));
afterAll(() => resizeWindow());
afterEach(() => vi.restoreAllMocks());

/** Opens the panel of a lamp on a hub of its own. */
async function open(values: Parameters<typeof part.device>[1], onDone?: () => void) {
  const row = only(part.device(newHub(), { name: 'Lamp', On: true, ...values }));
  return { row, ...(await openPanel(row, onDone)) };
}

const names = (role: string) => screen.getAllByRole(role).map((element) => element.getAttribute('aria-label'));
/**
 * Matches just the start of the label, since a tab's name goes on with its state, as in 'Colour
 * Purple'.
 */
const openPage = (name: string) => fireEvent.click(screen.getByRole('tab', { name: new RegExp(`^${name}`) }));
function turn(dial: string, key: string) {
  const slider = screen.getByRole('slider', { name: dial });
  fireEvent.keyDown(slider, { key });
  fireEvent.keyUp(slider, { key });
}

test.each([
  {
    Type: 'CL5',
    tabs: ['Bright 40%', 'Whites Warm', 'Colour –', 'Effects None'],
    effects: ['Reading', 'Relaxing', 'Candle', 'Rotate', 'Holiday', 'Music', 'Circadian', 'Fun'],
  },
  { Type: 'CACD', tabs: ['Bright 40%', 'Effects None'], effects: ['Holiday'] },
  {
    Type: 'CGFPR',
    tabs: ['Colour Blue', 'Heater 21°C', 'Effects None'],
    effects: ['Reading', 'Relaxing', 'Candle', 'Rotate', 'Cracking', 'Circadian', 'Fun'],
  },
] as const)('what a $Type offers', async ({ Type, tabs, effects }) => {
  await open({ Type, Brig: 40, colourTemp: 100, red: 0, green: 0, blue: 255, TcSet: 21 });
  expect(names('tab')).toEqual(tabs);
  openPage('Effects');
  // The list must match in full and in order, so an added effect fails the case.
  expect(names('button')).toEqual(['Speed, Medium', ...effects, 'Power, On']);
});

test('a dimmer takes no level below its lowest', async () => {
  await open({ Type: 'CACD', Brig: 60, brigLimit: 30 });
  // Night means a level of 10, as the scene test below shows, which is under this lamp's limit of
  // 30.
  expect(screen.getByRole('button', { name: 'Night' }).getAttribute('aria-disabled')).toBe('true');
  expect(screen.getByRole('button', { name: 'Mood' }).getAttribute('aria-disabled')).toBeNull();
  expect(screen.getByRole('slider').getAttribute('aria-valuemin')).toBe('30');
});

test('of a run of colours the last one goes out, also when the panel closes', async () => {
  vi.useFakeTimers();
  const { home, unmount } = await open({ Type: 'CL5', red: 255, green: 0, blue: 0 });
  const colours = () => home.commands.filter(([name]) => name === 'setLightColorRGB').map((command) => command.at(-1));
  openPage('Colour');
  // The keys come at 0, 200, 400, 600 and 800 ms, and the clock stands at 1000 when the panel
  // closes. Nothing may have gone out at 1799; at 1800, a second after the last key, one command
  // has.
  for (const key of ['ArrowUp', 'ArrowUp', 'ArrowUp', 'ArrowUp', 'End']) {
    turn('Colour', key);
    act(() => void vi.advanceTimersByTime(200));
  }
  screen.getByRole('tab', { name: 'Colour Purple' });
  unmount();
  vi.advanceTimersByTime(799);
  expect(colours()).toEqual([]);
  vi.advanceTimersByTime(1);
  // Red 128, green 0 and blue 255 packed into one number, sent as the decimal text '8388863'.
  expect(colours()).toEqual([String(0x8000ff)]);
});

test('in the editor of a scene nothing goes out, and the scene gets what was set', async () => {
  const onDone = vi.fn();
  const { row, sent, unmount } = await open({ Type: 'CL5', On: false, red: 255, green: 0, blue: 0 }, onDone);
  press('Power');
  press('Night');
  openPage('Colour');
  turn('Colour', 'End');
  openPage('Effects');
  expect(screen.queryByRole('button', { name: 'Fun' })).toBeNull();
  press('Music');
  unmount();
  // Power turns the lamp on, Night gives Brig 10, End on the dial gives 128, 0, 255, and Music
  // gives Fx 7. They are written over the original row, so its other fields have to come back
  // unchanged.
  const values = { On: true, Brig: 10, colourMode: true, red: 128, green: 0, blue: 255, Fx: 7 };
  expect(onDone).toHaveBeenCalledExactlyOnceWith(device.write(values, row));
  expect(sent()).toEqual([]);
});
