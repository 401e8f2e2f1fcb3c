/*
 * Renders the modern icon set and reads the result back from the markup. One test walks through
 * the whole registry with the sample states and looks for broken output, and a table pins the
 * colours of chosen states. The remaining tests cover the proportions of the word mark, the button
 * of the password eye and the animated icons. Those run on a fake clock, so their frames and
 * timers can be compared exactly.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import type { ReactElement } from 'react';
import { describe, expect, test, vi } from 'vitest';

import * as icons from '../../../src/icons/modern';
import { modernIcons } from '../../../src/icons/modern';
import { modernIconSamples } from '../../../src/widgets/iconSamples';

const square = { width: 30, height: 30 };

const draw = (icon: ReactElement) => render(icon).container;

/** The colours of all paths, from the back to the front. */
const colors = (icon: ReactElement) =>
  [...draw(icon).querySelectorAll('path')].map((path) => path.getAttribute('stroke') ?? path.getAttribute('fill'));

test('every icon can be drawn with and without a style, in all its states, and no picture is missing', () => {
  // Going through the registry means that an icon added to it is tested without a change here. One
  // without samples is still drawn with the three basic sets of props.
  for (const [name, Icon] of Object.entries(modernIcons)) {
    const states = Object.values(modernIconSamples[name]?.states ?? {});
    for (const state of [{}, { style: square }, { style: [square, { color: 'red' }] }, ...states]) {
      const { container, unmount } = render(<Icon {...state} />);
      // A missing number or colour does not throw but ends up as text in an attribute. The name is
      // passed along so that a failure says which icon it was.
      expect(container.innerHTML, name).not.toMatch(/NaN|undefined/);
      // SVG path data has to start with a move, so another beginning means a wrong or missing
      // picture.
      for (const path of container.querySelectorAll('path')) expect(path.getAttribute('d'), name).toMatch(/^M/);
      // Taken away before the next one is drawn, so that icons with timers do not pile up.
      unmount();
    }
  }
});

describe('a state decides on the colours', () => {
  const { IconMode, IconBattery, IconRFSignal, IconGarageDoor, IconTempControl, IconSiren, IconPwdEye } = icons;
  const green = 'mediumseagreen';

  // Colours are listed from back to front, and an empty list means that no path is drawn. Further
  // props can overrule a state: Auto has two colours, but none with cputype '2'. A running door
  // gets a second, white path when it is Closed, and none when it is at Stop.
  test.each<[string, () => ReactElement, string[]]>([
    ['automatic mode', () => <IconMode mode="Auto" />, ['dodgerblue', 'crimson']],
    ['automatic mode of a cooler', () => <IconMode mode="Auto" cputype="2" />, []],
    ['ventilation of a cooler', () => <IconMode mode="Vent" cputype="2" />, ['slategrey']],
    ['no mode', () => <IconMode mode="" />, []],
    ['power in another case', () => <icons.IconPower status="on" />, ['orangered']],
    ['half a battery', () => <IconBattery battlv="1" />, ['dimgrey', green]],
    ['an empty battery', () => <IconBattery battlv="2" />, ['dimgrey']],
    ['a fair signal', () => <IconRFSignal rfsignal="1" />, [green, green, green, 'dimgrey']],
    ['no signal', () => <IconRFSignal rfsignal="3" />, [green]],
    ['an opening door', () => <IconGarageDoor status="Closed" running />, ['steelblue', 'white']],
    ['a stopped door', () => <IconGarageDoor status="Stop" running />, ['steelblue']],
    ['a door in an unknown state', () => <IconGarageDoor status="Opened" />, []],
    ['an unlocked lock', () => <icons.IconLock status="0" />, ['grey', 'dimgrey', green, 'dimgrey']],
    ['a cooler that is off', () => <IconTempControl typ={1} />, ['dimgrey', 'lightskyblue', 'silver']],
    ['a siren that cannot be reached', () => <IconSiren status="loading" />, ['dimgrey', 'grey']],
    ['an eye on a light ground', () => <IconPwdEye isDark={false} />, ['dimgrey']],
    ['fixed colours', () => <icons.IconInfrared iconColor="blue" />, ['dimgrey', 'red']],
    ['a style without a colour', () => <icons.IconHome style={square} />, ['black']],
  ])('%s', (_, icon, expected) => {
    expect(colors(icon())).toEqual(expected);
  });
});

test('the word mark keeps its proportions', () => {
  // The height of 10 is not kept: it follows from the width, 120 giving about 53.79.
  const { height } = (draw(<icons.LogoHalvio style={{ width: 120, height: 10 }} />).firstChild as HTMLElement).style;
  expect(Number.parseFloat(height)).toBeCloseTo(53.79, 2);
});

test('the eye of a password field says what it does', () => {
  const toggle = vi.fn();
  render(<icons.IconPwdEye isClear toggleFn={toggle} />);
  // Found by its accessible name, so the test also requires that a password in clear text offers
  // to hide it.
  fireEvent.click(screen.getByRole('button', { name: 'Hide password' }));
  expect(toggle).toHaveBeenCalledOnce();
});

describe('animated icons', () => {
  const spokes = (container: Element) =>
    [...container.querySelectorAll('path')].map((path) => Number(path.getAttribute('stroke-opacity')));

  test('all spinners show the same frame, and one that has gone ticks no more', () => {
    vi.useFakeTimers({ now: 1234 });
    const first = render(<icons.IconSpinning />);
    act(() => vi.advanceTimersByTime(350));
    // This one starts 350 ms later and must still show the same frame as the first.
    const second = render(<icons.IconSpinning />);
    act(() => vi.advanceTimersByTime(100));
    expect(spokes(first.container)).toHaveLength(7);
    expect(first.container.innerHTML).toBe(second.container.innerHTML);
    first.unmount();
    second.unmount();
    expect(vi.getTimerCount()).toBe(0);
  });

  test('the bars of an equalizer move only while music plays', () => {
    vi.useFakeTimers({ now: 351 }); // frame 9
    // Every call draws another equalizer that stays mounted. The first rectangle is cut off, so
    // index 0 is the second one in the picture.
    const heights = (on: boolean) =>
      [...draw(<icons.IconMusicEqualizer on={on} />).querySelectorAll('rect')]
        .slice(1)
        .map((bar) => [bar.getAttribute('y'), bar.getAttribute('height')]);
    expect(heights(true)[2]).toEqual(['23', '55']);
    expect(heights(true)[0]).toEqual(['45', '11']);
    const ticking = vi.getTimerCount();
    expect(heights(false)[2]).toEqual(['21', '58']);
    // The two playing equalizers are still mounted and ticking, so the count is compared with the
    // one before and not with zero.
    expect(vi.getTimerCount()).toBe(ticking);
  });
});
