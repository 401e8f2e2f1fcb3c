/*
 * Drives the dials and sliders with touches and keys, and compares what they show in
 * aria-valuetext with what they report through setValue. Touch positions are computed from the
 * same theme styles that size the controls, so the window must have the phone's size before
 * anything is drawn. The helpers build on each other: finger sends one event, drag leaves the
 * finger down, and touch lifts it.
 */
import { fireEvent, render, renderHook, screen } from '@testing-library/react';
import type { ReactElement } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { afterAll, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';

import { buildLifeTheme, LifeThemeProvider } from '../../../../src/theme/LifeTheme';
import { BrightnessSlider } from '../../../../src/widgets/dials/BrightnessSlider';
import { ColorTempSlider } from '../../../../src/widgets/dials/ColorTempSlider';
import { DimmerControl } from '../../../../src/widgets/dials/DimmerControl';
import { type Point, polarToCartesian, ringIn } from '../../../../src/widgets/dials/dialMath';
import { FanspeedBars } from '../../../../src/widgets/dials/FanspeedBars';
import { FlameColorPicker } from '../../../../src/widgets/dials/FlameColorPicker';
import { GeneralSlider } from '../../../../src/widgets/dials/GeneralSlider';
import { ReticRatioSlider } from '../../../../src/widgets/dials/ReticRatioSlider';
import { SetpointSlider } from '../../../../src/widgets/dials/SetpointSlider';
import { useSlider } from '../../../../src/widgets/dials/useSlider';
import { VerticalSlider } from '../../../../src/widgets/dials/VerticalSlider';

const phone = { width: 390, height: 844 };
const { styles } = buildLifeTheme(false, phone.height, phone.width);
const ring = ringIn(styles.main_controlpanel_wheel);
const onRing = (angle: number) => polarToCartesian(angle, ring);

function resizeWindow({ width, height }: typeof phone) {
  // The sizes are defined on the root element itself and stay configurable, so that a later call
  // can define them again. The resize event tells listeners to read them anew.
  Object.defineProperties(document.documentElement, {
    clientWidth: { configurable: true, value: width },
    clientHeight: { configurable: true, value: height },
  });
  window.dispatchEvent(new Event('resize'));
}
beforeAll(() => resizeWindow(phone));
afterAll(() => resizeWindow({ width: 0, height: 0 }));

const setValue = vi.fn();
// Tests compare the whole list of calls, so reports from the test before must be gone.
beforeEach(() => setValue.mockReset());

const show = (control: ReactElement) => render(control, { wrapper: LifeThemeProvider });
const slider = () => screen.getByRole('slider');
const shown = () => slider().getAttribute('aria-valuetext');

/**
 * The slider has to be drawn already, since it is looked up as the target. The identifier tells
 * the fingers of one hand apart.
 */
const touchAt = ({ x, y }: Point, identifier = 0) => {
  return { identifier, target: slider(), pageX: x, pageY: y, clientX: x, clientY: y };
};
// Without layout every drawing stands at the page's corner: page positions are positions in the drawing.
function finger(type: 'touchStart' | 'touchMove' | 'touchEnd', point: Point) {
  // A lifted finger is still listed among the changed touches, but no longer among those on the
  // screen.
  const touch = touchAt(point);
  fireEvent[type](slider(), { changedTouches: [touch], touches: type === 'touchEnd' ? [] : [touch] });
}
function drag(from: Point, ...path: Point[]) {
  finger('touchStart', from);
  for (const point of path) finger('touchMove', point);
}
function touch(...path: [Point, ...Point[]]) {
  drag(...path);
  // The finger leaves at the last point of its path, or where it went down if it didn't move.
  finger('touchEnd', path.at(-1) ?? path[0]);
}

describe('the setpoint dial', () => {
  // With 15 steps over 320°, the value 22 puts the knob at 20 + 7 × 21.33, about 169°. The tests
  // grab it there or close by.
  const dial = (props = {}) => <SetpointSlider value="22" min={15} max={30} step={1} setValue={setValue} {...props} />;

  test('shows where the knob is dragged and reports that once, when it is let go', () => {
    show(dial());
    // At 232° the finger is nearest to step 10, which is 25.
    drag(onRing(169), onRing(200), onRing(232));
    expect(shown()).toBe('25°C');
    expect(setValue).not.toHaveBeenCalled();
    // The place of release still counts: 255° is nearest to step 11, so 26 is reported and not the
    // 25 shown before.
    finger('touchEnd', onRing(255));
    expect(setValue.mock.calls).toEqual([[26]]);
  });

  // A knob keeps its distance from the finger. Grabbed at 180°, 11° past its middle, and dragged
  // to 232°, it stands at 221°, nearest to 24; without that distance it would be 25. At an end it
  // stays put while the finger crosses the gap, even as far as 60°, and follows again when the
  // finger comes back the way it went. A press that leaves the value as it was reports nothing.
  test.each([
    ['a touch on the ring', [300], {}, [[28]]],
    ['half degrees', [31], { step: 0.5 }, [[15.5]]],
    ['a knob that is only pressed, beside its middle', [180], {}, []],
    ['a knob that trembles', [180, 181], {}, []],
    ['a knob at its distance from the finger', [180, 232], {}, [[24]]],
    ['the end that the knob has reached, also from across the gap', [318, 345, 5, 60], { value: 29 }, [[30]]],
    ['where the knob has come back from its end', [318, 345, 5, 345, 300], { value: 29 }, [[28]]],
    ['a dial that follows a zone', [300], { isSetByZone: true }, []],
    ['a disabled dial', [300], { disabled: true }, []],
  ])('reports %s', (_, [from = 0, ...path], props, reports) => {
    show(dial(props));
    touch(onRing(from), ...path.map(onRing));
    expect(setValue.mock.calls).toEqual(reports);
  });

  test.each([
    ['first', [1, 0]],
    ['last', [0, 1]],
  ])('a hand that holds the screen by its edge chooses nothing when it leaves %s', (_, order) => {
    show(dial());
    drag(onRing(169), onRing(211));
    const touches = [touchAt(onRing(211)), touchAt(onRing(300), 1)];
    // The second finger lands at 300°, which alone would mean 28. Just this finger is listed as
    // changed, while both are on the screen.
    fireEvent.touchStart(slider(), { changedTouches: touches.slice(1), touches });
    fireEvent.touchMove(slider(), { changedTouches: touches.slice(1), touches });
    expect(shown()).toBe('24°C');
    for (const [i, leaving] of order.entries()) {
      fireEvent.touchEnd(slider(), {
        changedTouches: [touches[leaving]],
        touches: touches.filter((_, at) => i === 0 && at !== leaving),
      });
    }
    // Whichever finger leaves first, the value of the dragging one is reported, and once.
    expect(setValue.mock.calls).toEqual([[24]]);
  });

  test('ignores touches beside the ring', () => {
    show(dial());
    touch(ring.centre);
    expect(setValue).not.toHaveBeenCalled();
  });

  test('follows its owner, also back to where it stood before a choice', () => {
    const { rerender } = show(dial());
    touch(onRing(300));
    // The choice shows although the owner still passes 22.
    expect(shown()).toBe('28°C');
    rerender(dial({ value: 28 }));
    // 22 is also the value from before the choice, so the dial must follow the owner's latest
    // change and not take 22 for old news.
    rerender(dial({ value: 22 }));
    expect(shown()).toBe('22°C');
  });

  test('a held key moves on and is reported once', () => {
    show(dial());
    // Starting at 22 the keys lead to 23, 24, 26, 25, 23 and 25, a page being two steps. Nothing
    // is reported while keys go down; the release does that.
    for (const key of ['ArrowUp', 'ArrowRight', 'PageUp', 'ArrowDown', 'PageDown', 'PageUp']) {
      fireEvent.keyDown(slider(), { key });
    }
    expect([shown(), setValue.mock.calls.length]).toEqual(['25°C', 0]);
    fireEvent.keyUp(slider(), { key: 'ArrowDown' });
    fireEvent.keyDown(slider(), { key: 'End' });
    fireEvent.keyUp(slider(), { key: 'End' });
    expect(setValue.mock.calls).toEqual([[25], [30]]);
  });
});

const general = (
  <GeneralSlider value={0} min={-50} max={50} step={5} title="Air" sign="" unit="%" setValue={setValue} />
);
const flame = <FlameColorPicker value={90} setValue={setValue} />;
// The last column is the full list of arguments of the one expected report, or undefined for none.
// GeneralSlider reports a string and has to be grabbed by its knob, at 180° for the value 0. The
// flame's dial has no gap: its first argument is the angle itself, and a drag may pass the bottom
// from 10° to 350°.
test.each([
  ['GeneralSlider: the knob', general, [180, 36], ['-45']],
  ['GeneralSlider: a touch beside the knob', general, [90], undefined],
  [
    'ReticRatioSlider: into the gap at its left',
    <ReticRatioSlider key="" value={0} step={10} setValue={setValue} />,
    [180, 5],
    [-100],
  ],
  [
    'ReticRatioSlider: into the gap at its right',
    <ReticRatioSlider key="" value={0} step={10} setValue={setValue} />,
    [180, 355],
    [100],
  ],
  ['ColorTempSlider: the cool end', <ColorTempSlider key="" value={50} setValue={setValue} />, [20], [0]],
  ['ColorTempSlider: dragged', <ColorTempSlider key="" value={50} setValue={setValue} />, [180, 212], [60]],
  ['FlameColorPicker: cyan', flame, [270], [270, 0.5]],
  ['FlameColorPicker: past the bottom', flame, [90, 10, 350], [350, 0.5]],
])('%s', (_, control, [from = 0, ...path], report) => {
  show(control);
  touch(onRing(from), ...path.map(onRing));
  expect(setValue.mock.calls).toEqual(report ? [report] : []);
});

describe('brightness', () => {
  const row = { width: styles.main_controlpanel_sliderow.width - 30, y: styles.main_controlpanel_sliderow.height / 2 };
  // The track begins 20 from the left and ends 20 before the right edge of the drawing; part runs
  // from 0 to 1 along it.
  const along = (part: number) => ({ x: 20 + part * (row.width - 40), y: row.y });

  // A limit raises the low end: halfway between 30 and 100 is 65. With a limit of 100 or none to
  // be had the slider still shows its level but reports nothing.
  test.each([
    [0, 0, [[1]]],
    [30, 0.5, [[65]]],
    [30, 1, [[100]]],
    [100, 0.5, []],
    [Number.NaN, 0.5, []],
  ])('from %d up, touched at %d of its track', (brigLimit, part, reports) => {
    show(<BrightnessSlider value={80} brigLimit={brigLimit} setValue={setValue} />);
    expect(shown()).toBe('80%');
    touch(along(part));
    expect(setValue.mock.calls).toEqual(reports);
  });

  // For a speed, the lower value is the faster one: 51 reads as Slow, and a key towards the low
  // end makes it Fast.
  test.each([BrightnessSlider, VerticalSlider])('an effect has a speed instead: %o', (Slider) => {
    show(<Slider value={51} brigLimit={0} fx="5" setValue={setValue} />);
    expect(slider().getAttribute('aria-label')).toBe('Speed');
    expect(shown()).toBe('Slow');
    fireEvent.keyDown(slider(), { key: 'ArrowLeft' });
    expect(shown()).toBe('Fast');
  });

  test('the vertical slider has its lowest level at the bottom', () => {
    const column = styles.main_controlpanel_slidecol;
    const x = (column.width - 30) / 2;
    show(<VerticalSlider value={50} brigLimit={20} setValue={setValue} />);
    touch({ x, y: 20 });
    // Dragged far below the column, the level stops at the limit of 20 and doesn't fall to 0.
    touch({ x, y: 20 }, { x, y: 2 * column.height });
    expect(setValue.mock.calls).toEqual([[100], [20]]);
  });

  // A preset works if its level is not below the limit: 11 rules out Night at 10, and 51 rules out
  // Mood at 50. Unlike the sliders, the presets all stay usable when the limit is not a number.
  test.each([
    [0, ['Night', 'Mood', 'Bright']],
    [11, ['Mood', 'Bright']],
    [51, ['Bright']],
    [100, ['Bright']],
    [Number.NaN, ['Night', 'Mood', 'Bright']],
  ])('presets of a light from %d up', (brigLimit, allowed) => {
    show(<DimmerControl brigLimit={brigLimit} setValue={setValue} />);
    for (const preset of screen.getAllByRole('button')) fireEvent.click(preset);
    const levels: Record<string, number> = { Night: 10, Mood: 50, Bright: 100 };
    expect(setValue.mock.calls).toEqual(allowed.map((name) => [levels[name]]));
  });
});

describe('the fan speed bars', () => {
  const { width: w, height: h } = styles.main_controlpanel_speedbar;
  // Index 0 is Low and 2 is High; 0.5 lies halfway between two bars, and 3 lies one spacing beyond
  // High.
  const bar = (index: number) => ({ x: 0.15 * w + ((2 * index + 2) * 0.8 * w) / 9, y: h / 2 });

  // Touches need not hit a bar exactly. At 5 past index 3 the touch still means High, at 11 it
  // means nothing. Low is reported even though it is the current value.
  test.each([
    ['between two bars, the higher one', bar(0.5), ['Medium']],
    ['a little left of the first', { ...bar(0), x: bar(0).x - 40 }, ['Low']],
    ['a little past the last', { ...bar(3), x: bar(3).x + 5 }, ['High']],
    ['too far to the right', { ...bar(3), x: bar(3).x + 11 }, undefined],
  ])('%s', (_, point, report) => {
    show(<FanspeedBars value="Low" speedsArr={['Low', 'Medium', 'High']} setValue={setValue} />);
    touch(point);
    expect(setValue.mock.calls).toEqual(report ? [report] : []);
  });

  test('name a speed that has no bar', () => {
    show(<FanspeedBars value="Turbo" speedsArr={['Low', 'High']} setValue={setValue} />);
    expect(shown()).toBe('Turbo');
  });
});

test('phones ask whether a touch is wanted without saying whom they ask', () => {
  const isOnKnob = ({ x }: Point) => x === 7;
  const options = { label: '', value: 1, min: 0, max: 2, step: 1, say: String, valueAt: () => 1, isOnKnob };
  const { gesture } = renderHook(() => useSlider({ ...options, onChoose: setValue })).result.current;
  // Without a current target there is no element to measure against, so the answer has to come
  // from the page position alone.
  const event = { currentTarget: null, nativeEvent: { pageX: 7, pageY: 0 } } as unknown as GestureResponderEvent;
  expect(gesture?.onStartShouldSetResponder(event)).toBe(true);
});
