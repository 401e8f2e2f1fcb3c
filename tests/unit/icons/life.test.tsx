/*
 * Draws the icons of one set inside their theme and compares the paths and colours that end up in
 * the markup with the shared vector images. The first group checks still pictures chosen by a
 * state, the second icons that move with the clock. Moving icons run on fake timers with a fixed
 * start, so a frame depends on how far a test lets the clock go. Counting the timers left over
 * shows whether an icon has stopped ticking.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, render } from '@testing-library/react';
import type { ReactElement } from 'react';
import { beforeEach, describe, expect, test, vi } from 'vitest';

import * as icons from '../../../src/icons/life';
import { vectorImages as images } from '../../../src/icons/life';
import { LifeThemeProvider } from '../../../src/theme/LifeTheme';

/**
 * Serves both as an expected colour and as an input: a lamp whose style already has this colour is
 * drawn as lit.
 */
const ACTIVE = 'rgba(255,184,34,1)';
const style = { width: 40, height: 40, color: 'teal' };

function draw(icon: ReactElement) {
  const { container, rerender, unmount } = render(icon, { wrapper: LifeThemeProvider });
  // A redraw keeps the wrapper and the mounted icon, so state that the icon remembers survives
  // from one set of props to the next.
  return { container, unmount, redraw: (next: ReactElement) => rerender(next) };
}

/** What is painted, from the back to the front: path and colour. */
const painted = (container: Element) =>
  [...container.querySelectorAll('path')].map((path) => [
    path.getAttribute('d'),
    path.getAttribute('stroke') ?? path.getAttribute('fill'),
  ]);

describe('a state decides on picture and colour', () => {
  const { IconACMode, IconAircon, IconBlind, IconLight, IconLockGainsborough, IconSprinkler, IconSwing } = icons;
  const { IconZoneAirWithRedDot, IconZoneMode, IconBatt, IconHotWaterMode } = icons;
  // Counted separately because painted looks at paths and would miss a circle.
  const dot = (container: Element) => container.querySelectorAll('circle').length;

  // An empty list means that no path is painted. Missing and empty are different states: a
  // sprinkler without status paints nothing, while an empty status paints the automatic picture. A
  // lamp with '1' gives up the teal of its style for the active colour, but an AC unit with 'on'
  // in lower case keeps its teal.
  test.each<[string, () => ReactElement, [string | undefined, string][]]>([
    ['unknown mode', () => <IconACMode mode="NotSet" />, [[images.twolines.d, 'grey']]],
    ['gas heating', () => <IconACMode mode="Gas Heat" selected />, [[images.fire.d, 'white']]],
    [
      'forced colour on a selected button',
      () => <IconACMode mode="Cool" selected forceColor="red" />,
      [[images.snowflake.d, 'red']],
    ],
    ['a mode given as a number', () => <IconHotWaterMode mode={1} />, [[images.dining.d, 'grey']]],
    ['a lamp that is on', () => <IconLight devArgs={['1']} style={style} />, [[images.bulb.d1, ACTIVE]]],
    ['a lamp whose style is lit', () => <IconLight style={{ color: ACTIVE }} />, [[images.bulb.d1, ACTIVE]]],
    ['an AC unit in another case', () => <IconAircon devArgs={['on']} style={style} />, [[images.aircon.d, 'teal']]],
    ['a sprinkler without status', () => <IconSprinkler />, []],
    ['a soaking sprinkler', () => <IconSprinkler status="1" />, [[images.soak.d, 'grey']]],
    ['a sprinkler on automatic', () => <IconSprinkler status="" />, [[images.sprinklerauto.d, 'grey']]],
    ['a blind half way', () => <IconBlind status="50" />, []],
    ['a blind without status', () => <IconBlind />, [[images.blind.do, 'grey']]],
    ['no swing', () => <IconSwing swingmode={0} />, [[images.swing.d, 'grey']]],
    ['a closed constant zone', () => <IconZoneMode status="Closed" isconst />, []],
    ['an open zone', () => <IconZoneMode status="Open" />, [[images.zonedamper.d, 'grey']]],
    ['a zone that is off', () => <IconZoneMode status="Off" />, [[images.zonedamper.dx, 'grey']]],
    [
      'an unlocked lock',
      () => <IconLockGainsborough status="UNLOCKED" forceColor="" />,
      [[images.gainsborough_unlocked.d, 'mediumseagreen']],
    ],
    ['an unknown battery level', () => <IconBatt lv="" />, []],
  ])('%s', (_, icon, expected) => {
    expect(painted(draw(icon()).container)).toEqual(expected);
  });

  test('a faulty zone has a red dot, an active constant zone the active colour', () => {
    // Both zones are painted in the active colour, the closed one with const1 as well as the open
    // one. The dot follows the second argument.
    const faulty = draw(<IconZoneAirWithRedDot devArgs={['Closed', 'true', 'const1']} />).container;
    expect([painted(faulty)[0]?.[1], dot(faulty)]).toEqual([ACTIVE, 1]);
    const sound = draw(<IconZoneAirWithRedDot devArgs={['Open', 'false']} />).container;
    expect([painted(sound)[0]?.[1], dot(sound)]).toEqual([ACTIVE, 0]);
  });
});

// The four characters of 23.5 give three pictures, since the point gets none of its own there. The
// 3 in front of it counts six path starts, where the 2 and the 5 count five. A leading point does
// get a picture, with nothing lit.
test.each([
  ['23.5', 3, [5, 6, 5]],
  ['24', 2, [5, 4]],
  ['-', 1, [1]],
  ['.5', 2, [0, 5]],
  ['', 0, []],
])('the digits of "%s"', (numstr, count, segments) => {
  const { container } = draw(<icons.DigitNumbers numstr={numstr} />);
  expect(container.querySelectorAll('svg')).toHaveLength(count);
  // Each M starts a new stroke, so their number tells how many segments are lit. A picture without
  // a match counts as 0.
  const lit = [...container.querySelectorAll('svg')].map((svg) => svg.innerHTML.match(/M/g)?.length ?? 0);
  expect(lit).toEqual(segments);
});

describe('moving icons', () => {
  beforeEach(() => {
    vi.useFakeTimers({ now: 1230 });
  });
  // Timer callbacks set React state, so the clock moves inside act; otherwise the markup could be
  // read before it is updated.
  const pass = (ms: number) => act(() => vi.advanceTimersByTime(ms));
  const { IconCircleTick, IconGarageDoor, IconLoading, IconLock, IconRollerBlind } = icons;

  test('all spinners turn in step, and stop with their screen', () => {
    const first = draw(<IconLoading />);
    pass(250);
    // Mounted 250 ms after the first. Equal markup later on shows that the frame follows the clock
    // and not the age of the icon.
    const second = draw(<IconLoading />);
    pass(100);
    expect(first.container.innerHTML).toBe(second.container.innerHTML);
    first.unmount();
    second.unmount();
    expect(vi.getTimerCount()).toBe(0);
  });

  test('a spinner rests while its screen is left', () => {
    const listeners: Record<string, () => void> = {};
    // Just the two methods that this test needs, hence the cast below. Handlers are kept by event
    // name, so the test can call them as the navigator would.
    const navigation = {
      isFocused: () => true,
      addListener(event: string, listener: () => void) {
        listeners[event] = listener;
        return () => {};
      },
    };
    draw(
      <NavigationContext value={navigation as never}>
        <IconLoading />
      </NavigationContext>,
    );
    // Counted after each event: the first focus leaves one timer and not two, blur removes it, and
    // the second focus starts one again.
    const timers = ['focus', 'blur', 'focus'].map((event) => {
      listeners[event]?.();
      return vi.getTimerCount();
    });
    expect(timers).toEqual([1, 0, 1]);
  });

  test('a lock only moves while it is released', () => {
    const { container, redraw } = draw(<IconLock unlocked={1230} />);
    const ring = () => container.querySelector('circle')?.getAttribute('stroke-dasharray');
    const before = ring();
    pass(100);
    expect(ring()).not.toBe(before);
    // The lock is redrawn and not mounted anew, so this also shows that a running animation is
    // stopped by a change of props.
    redraw(<IconLock unlocked="0" />);
    expect(painted(container)).toEqual([[images.lock.d, 'grey']]);
    expect(vi.getTimerCount()).toBe(0);
  });

  test.each([25, 80])('the ring of a running action closes at %i points', (side) => {
    vi.setSystemTime(1100); // the last of twelve frames
    const { container } = draw(<IconCircleTick style={{ height: side }} />);
    // Zero milliseconds lets pending updates through without leaving the frame chosen above.
    pass(0);
    const ring = container.querySelector('circle');
    // The full circumference is worked out from the radius as drawn, so the same check holds for
    // both sizes. A dash of that length closes the ring.
    const around = 2 * Math.PI * Number(ring?.getAttribute('r'));
    expect(Number.parseFloat(ring?.getAttribute('stroke-dasharray') ?? '')).toBeCloseTo(around);
  });

  test('a tick stays once the action has succeeded', () => {
    const { container, redraw } = draw(<IconCircleTick />);
    redraw(<IconCircleTick success />);
    // Success is taken back here, yet the tick has to stay and no timer may start again.
    redraw(<IconCircleTick success={false} />);
    expect(painted(container)).toEqual([[images.circletick.d, 'grey']]);
    expect(vi.getTimerCount()).toBe(0);
  });

  test('a moving garage door steps through its pictures, against its last state', () => {
    const { container } = draw(<IconGarageDoor devArgs={['Open']} loading />);
    // A garage picture is a common part followed by the door itself. Removing the common part
    // leaves the door's path, which is the key here.
    const doors = { [images.garage.dOpen]: 'open', [images.garage.dMid]: 'half', [images.garage.dClosed]: 'closed' };
    // The waits add up, so the pictures are read 0, 500 and 1000 ms after drawing.
    const seen = [0, 500, 500].map((ms) => {
      pass(ms);
      return doors[String(painted(container)[0]?.[0]).replace(images.garage.d, '')];
    });
    expect(seen).toEqual(['closed', 'half', 'open']);
  });

  // A list holding undefined is an unknown state and paints nothing; no list at all paints the
  // open blind in grey.
  test.each([
    ['open', ['100'], [[images.blind.do, ACTIVE]]],
    ['closed', ['0'], [[images.blind.dc100, 'grey']]],
    ['unknown', [undefined], []],
    ['without state', undefined, [[images.blind.do, 'grey']]],
  ])('a blind at rest: %s', (_, devArgs, expected) => {
    expect(painted(draw(<IconRollerBlind devArgs={devArgs} />).container)).toEqual(expected);
  });
});
