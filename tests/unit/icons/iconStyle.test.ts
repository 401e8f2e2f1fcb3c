/*
 * Checks how a style is reduced to the width, height and colour of an icon, with 20, 20 and grey
 * standing in for what is not given.
 */
import { expect, test } from 'vitest';

import { getIconWidthHeightColor } from '../../../src/icons/drawing/iconStyle';

// Without the flag the height sets both sides: 138 by 70 becomes 70 by 70. With it, order counts:
// width 40 then height 30 gives 30 by 30, the reverse 40 by 30.
test.each([
  ['no style', undefined, false, [20, 20, 'grey']],
  ['a height alone', { height: 30 }, false, [30, 30, 'grey']],
  ['a width that does not count', { width: 138, height: 70, color: 'teal' }, false, [70, 70, 'teal']],
  ['a width that counts', { width: 138, height: 70, color: 'teal' }, true, [138, 70, 'teal']],
  ['a list, with gaps', [{ height: 30 }, undefined, { color: 'white' }], false, [30, 30, 'white']],
  ['a height after a width', [{ width: 40 }, { height: 30 }], true, [30, 30, 'grey']],
  ['a width after a height', [{ height: 30 }, { width: 40 }], true, [40, 30, 'grey']],
  ['a list in a list', [[{ height: 30 }, { color: 'white' }], { height: 24 }], false, [24, 24, 'white']],
])('an icon is sized and coloured by %s', (_, style, useWidth, expected) => {
  expect(getIconWidthHeightColor(style, useWidth)).toEqual(expected);
});
