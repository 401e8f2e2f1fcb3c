/*
 * Tests which settings of a device a scene will apply. Commands are played onto a row by rowAfter,
 * and deviceSceneRow compares the result with the row before and writes the settings, joined by
 * bars, into the last column.
 */
import { expect, test } from 'vitest';

import { deviceSceneRow } from '../../../src/devices/sceneSettings';
import { device } from '../../../src/protocol';
import { rowAfter } from '../../../src/protocol/outcome';

const values = { Type: 'CL5', On: true, Brig: 60, colourMode: false, colourTemp: 30, Fx: 0, Acce: 1 };
const lamp = device.write(values, ['hub', '4', '1', '5']);
const on = device.command('toggleLightPower', lamp, true);
const off = device.command('toggleLightPower', lamp, false);
const bright = device.command('setLightBrightness', lamp, 80);
const warm = device.command('setLightColorTemp', lamp, 90);
const blue = device.command('setLightColorRGB', lamp, 0x0000ff);
const candle = device.command('setLightFx', lamp, 3);
const fast = device.command('setLightAcce', lamp, 3);

// Later changes win: blue after warm leaves just the colour. Brightness has no word of its own,
// and a lamp that ends up off needs nothing but on.
test.each([
  { changes: [], sets: 'on' },
  { changes: [bright], sets: 'on' },
  { changes: [warm], sets: 'on|temp' },
  { changes: [warm, blue], sets: 'on|color' },
  { changes: [candle, fast], sets: 'on|fx|acce' },
  { changes: [blue, off], sets: 'on' },
  { type: 'CGPO', changes: [off], sets: 'on' },
  { type: 'CACRB', changes: [off], sets: 'temp' },
])('a scene sets "$sets"', ({ type = 'CL5', changes, sets }) => {
  const given = device.write({ Type: type }, lamp);
  // reduce applies the commands in order, each to the row that the one before has left.
  const edited = deviceSceneRow(changes.reduce(rowAfter, given), given);
  expect(edited.at(-1)).toBe(sets);
});

test('a member that is edited again keeps what the scene set before', () => {
  const once = deviceSceneRow([on, blue].reduce(rowAfter, lamp), lamp);
  // The extra column marks a row that comes from a saved scene, so the settings now stand second
  // to last.
  const again = [...once, 'FromSetting'];
  expect(deviceSceneRow(rowAfter(again, bright), again).at(-1)).toBe('on|color');
  // Warm white replaces the colour set before, as a lamp has one or the other.
  expect(deviceSceneRow(rowAfter(again, warm), again).at(-1)).toBe('on|temp');
  expect(deviceSceneRow(again, again)).toHaveLength(once.length);
});
