/*
 * Shows SelectionPage inside a faked navigation and checks when a choice reaches onChoose. By
 * default the page keeps what was tapped and tells it on unmount; the answers field of the choice
 * makes it tell at each tap, at the first one, or by a button. The tests tap options by label,
 * then compare the calls of onChoose or the ticks on screen.
 */
import { NavigationContext } from '@react-navigation/native';
import { screen } from '@testing-library/react';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';

import { changeComponent } from '../../../../src/data/orders';
import { SelectionPage } from '../../../../src/life/selections/SelectionPage';
import { device } from '../../../../src/protocol';
import { named, type Selection } from '../../../../src/state/selection';
import { fakeHome, rowOf } from '../../data/fakeHome';
import { phone, press, resizeWindow, settle, show } from '../../widgets/show';

beforeAll(() => resizeWindow(phone));
afterAll(() => resizeWindow());

/**
 * Cleo repeats, so tapping her tells c even when c is set already; Anna and Ben tell nothing in
 * that case.
 */
const options = [...named({ a: 'Anna', b: 'Ben' }), { value: 'c', label: 'Cleo', repeats: true as const }];
const people = { intro: 'Who?', options };

/**
 * The given fields are laid over the defaults. A test that passes its own onChoose replaces the
 * mock on the page, so the returned one then hears nothing.
 */
function open(selection: Partial<Selection<string>> = {}) {
  const onChoose = vi.fn();
  const goBack = vi.fn();
  const { unmount } = show(
    <NavigationContext
      value={{ goBack, canGoBack: () => true, isFocused: () => true, addListener: () => () => {} } as never}
    >
      <SelectionPage selection={{ title: 'People', choice: people, onChoose, ...selection } as Selection<unknown>} />
    </NavigationContext>,
  );
  return { onChoose, goBack, unmount };
}
const pick = (name: string) => press(name, 'radio');
/**
 * getAllByRole throws when nothing is ticked, so this can't be used to check for an empty
 * selection.
 */
const ticked = () => screen.getAllByRole('radio', { checked: true }).map((option) => option.getAttribute('aria-label'));

test.each([
  ['nothing', 'a', [], []],
  ['what is set already', 'a', ['Anna'], []],
  ['another value', 'a', ['Ben'], ['b']],
  ['another value, and back', 'a', ['Ben', 'Anna'], []],
  ['one after the other', 'a', ['Ben', 'Cleo'], ['c']],
  ['once more what does something again', 'c', ['Cleo'], ['c']],
  ['the first value ever', undefined, ['Anna'], ['a']],
])('tapped %s: the page tells as it closes, and only then', (_, value, taps, told) => {
  const { onChoose, unmount } = open({ value });
  for (const name of taps) pick(name);
  expect(onChoose).not.toHaveBeenCalled();
  unmount();
  // The last tap is compared with the first value: from a, Ben and then Anna end where they began
  // and tell nothing, while Ben and then Cleo tell c alone.
  expect(onChoose.mock.calls).toEqual(told.map((each) => [each]));
});

test('each tap may be told at once, but none twice', () => {
  const { onChoose, unmount } = open({ value: 'a', choice: { ...people, answers: 'each' } });
  for (const name of ['Anna', 'Ben', 'Ben', 'Anna']) pick(name);
  unmount();
  // The first Anna equals the value a, and the second Ben the one just told, so four taps tell
  // only b and a.
  expect(onChoose.mock.calls).toEqual([['b'], ['a']]);
});

test('a tap that the hub refuses takes its tick back, and can be repeated', async () => {
  const lamp = rowOf('selection1', '4', '1', 'CL5', { On: '0' });
  const home = fakeHome(lamp);
  home.reply = () => 'ERR';
  open({
    value: 'a',
    seenIn: { row: lamp, read: (row) => (device.read(row).On ? 'b' : 'a') },
    choice: { ...people, answers: 'each' },
    // The page gets no promise back from here. It sees the outcome through seenIn, which reads the
    // lamp: On is b, off is a.
    onChoose: (value) => void changeComponent(lamp, device.command('toggleLightPower', lamp, value === 'b')),
  });
  for (const _ of ['once', 'again']) {
    pick('Ben');
    // The tick moves before the hub has answered. After ERR the lamp still reads as off, so Anna
    // is ticked again, and the second round must send a second command.
    expect(ticked()).toEqual(['Ben']);
    await settle();
    expect(ticked()).toEqual(['Anna']);
  }
  expect(home.commands).toHaveLength(2);
});

test('the only tap closes the page', async () => {
  const { onChoose, goBack } = open({ choice: { ...people, answers: 'once' } });
  pick('Ben');
  pick('Anna');
  expect(onChoose.mock.calls).toEqual([['b']]);
  await vi.waitFor(() => expect(goBack).toHaveBeenCalledTimes(1), 10_000);
});

test('a button tells what is ticked; a second tap takes the tick, and the button, away', () => {
  const { onChoose, unmount } = open({ value: 'a', choice: { ...people, answers: { button: 'Add' } } });
  pick('Anna');
  // Anna was ticked already, so the tap takes her tick away and leaves nothing to add.
  expect(screen.queryByRole('button', { name: 'Add' })).toBe(null);
  pick('Ben');
  press('Add');
  press('Add');
  unmount();
  expect(onChoose.mock.calls).toEqual([['b']]);
});

test('what can’t be had says why, and the tick stays', async () => {
  const [first, ...others] = options;
  const refused = { ...people, options: [{ ...first, refused: 'Anna is away.' }, ...others] };
  const { onChoose, unmount } = open({ value: 'b', choice: refused as typeof people });
  pick('Anna');
  await settle();
  press('OK');
  expect(ticked()).toEqual(['Ben']);
  unmount();
  expect(onChoose).not.toHaveBeenCalled();
});

test('options that a hub tells come later, and what was ticked stays so', async () => {
  const load = async () => [...options, { value: 'd', label: 'Dora' }];
  open({ choice: { ...people, options: options.slice(0, 1), load }, value: 'd' });
  // Value d has no option until load has answered, yet it must not be lost: Dora is ticked once
  // she appears.
  expect(screen.queryByRole('radio', { name: 'Dora' })).toBe(null);
  await settle();
  expect(ticked()).toEqual(['Dora']);
});
