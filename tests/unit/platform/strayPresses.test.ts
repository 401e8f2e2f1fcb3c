/*
 * Simulates two presses on a small page and records which clicks reach a handler on the body. The
 * module under test is started before each case and ended afterwards by the function it returned,
 * so that it does not act on the next case. The first press lands on the line button in every
 * case; the table varies where, when and by what means the second one comes.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';

import { ignoreStrayPresses } from '../../../src/platform/strayPresses';

let stop = () => {};
let counted: string[] = [];
beforeEach(() => {
  counted = [];
  document.body.innerHTML = '<button id="line"><i id="icon"></i></button><button id="lamp"></button><p id="text"></p>';
  // Clicks are recorded by their innermost target, so a press on the icon inside the line button
  // is listed as icon.
  document.body.onclick = ({ target }) => counted.push((target as Element).id);
  stop = ignoreStrayPresses();
});
afterEach(() => {
  stop();
  document.body.onclick = null;
  document.body.replaceChildren();
});

interface Press {
  on: string;
  at?: number;
  x?: number;
  /** As a browser counts the presses of a mouse. */
  detail?: number;
}

function press(pointerType: string, { on, at = 0, x = 100, detail = 1 }: Press) {
  const options = { bubbles: true, cancelable: true, clientX: x, clientY: 100 };
  for (const event of [
    new PointerEvent('pointerdown', { ...options, pointerType }),
    new MouseEvent('mousedown', { ...options, detail }),
    new MouseEvent('mouseup', { ...options, detail }),
    new MouseEvent('click', { ...options, detail }),
  ]) {
    // The timeStamp of an event is a read-only getter, so an own property has to shadow it for the
    // 150 or 450 ms between two presses to be exact.
    Object.defineProperty(event, 'timeStamp', { value: 5000 + at });
    document.getElementById(on)?.dispatchEvent(event);
  }
}

test.each<[case_: string, by: string, second: Press, counts: boolean]>([
  ['what has taken the place of the first', 'mouse', { on: 'lamp', at: 150, detail: 2 }, false],
  ['the same by finger', 'touch', { on: 'lamp', at: 150, x: 110 }, false],
  ['a text, which would be marked', 'mouse', { on: 'text', at: 150, detail: 2 }, false],
  ['the same button', 'mouse', { on: 'line', at: 150, detail: 2 }, true],
  ['the same button, by finger', 'touch', { on: 'icon', at: 150 }, true],
  ['the next key of a number pad', 'touch', { on: 'lamp', at: 150, x: 180 }, true],
  ['a new page that people have seen', 'touch', { on: 'lamp', at: 450 }, true],
  ['the same by mouse', 'mouse', { on: 'lamp', at: 450, detail: 2 }, true],
  ['what is pressed by key', 'key', { on: 'lamp', at: 150, detail: 0, x: 0 }, true],
])('a second press on %s (%s)', (_, by, second, counts) => {
  press(by, { on: 'line' });
  press(by, second);
  expect(counted).toEqual(counts ? ['line', second.on] : ['line']);
});
