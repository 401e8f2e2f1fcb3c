/*
 * Draws the older faces, word mark and equalizer and compares colours, proportions and bar
 * positions with fixed values. A fake clock picks the frame of the equalizer.
 */
import { render } from '@testing-library/react';
import type { ReactElement } from 'react';
import { expect, test, vi } from 'vitest';

import { Equalizer } from '../../../src/icons/drawing/Equalizer';
import { Face, type FaceName, LogoHalvio } from '../../../src/icons/older';

const draw = (icon: ReactElement) => render(icon).container;

// States are matched by exact spelling: power is green for 'On' but orangered for 'on'. A state
// that a face does not know, such as Opened for the garage door, paints no path.
test.each<[FaceName, string | undefined, string[]]>([
  ['power', 'On', ['mediumseagreen']],
  ['power', 'on', ['orangered']],
  ['mode', 'Auto', ['dodgerblue', 'crimson']],
  ['mode', 'Exhaust', []],
  ['garageDoor', 'Opening', ['dodgerblue', 'white']],
  ['garageDoor', 'Stop', ['dodgerblue']],
  ['garageDoor', 'Opened', []],
  ['lock', 'Unlocked', ['grey', 'dimgrey', 'mediumseagreen', 'dimgrey']],
  ['homeAway', 'Armed', ['dimgrey', 'dimgrey', 'orangered', 'dimgrey']],
  ['test', 'Testing', ['slategrey', 'mediumseagreen']],
  ['sleepTimer', '0.5 h', ['deepskyblue']],
])('the face "%s" in the state %s', (name, state, colours) => {
  const paths = [...draw(<Face name={name} state={state} side={75} />).querySelectorAll('path')];
  expect(paths.map((path) => path.getAttribute('stroke') ?? path.getAttribute('fill'))).toEqual(colours);
});

test('the word mark keeps its proportions', () => {
  // The width decides: 120 gives a height of about 53.79, whatever height the style asks for.
  const { height } = (draw(<LogoHalvio style={{ width: 120, height: 10 }} />).firstChild as HTMLElement).style;
  expect(Number.parseFloat(height)).toBeCloseTo(53.79, 2);
});

test('the bars of an equalizer move only while music plays', () => {
  vi.useFakeTimers({ now: 351 }); // frame 9
  const heights = (plays: boolean) =>
    [...draw(<Equalizer color="grey" plays={plays} />).querySelectorAll('rect')].map((bar) => [
      bar.getAttribute('y'),
      bar.getAttribute('height'),
    ]);
  expect(heights(true)[2]).toEqual(['23', '55']);
  expect(heights(true)[0]).toEqual(['45', '11']);
  // Both playing equalizers drawn above remain mounted, so the idle one is judged by whether it
  // adds a timer to theirs.
  const ticking = vi.getTimerCount();
  expect(heights(false)[2]).toEqual(['21', '58']);
  expect(vi.getTimerCount()).toBe(ticking);
});
