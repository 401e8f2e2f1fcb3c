/*
 * Checks a merge of three states: what is there now, what somebody opened, and their draft. The
 * differences between the last two are applied to the first, entry by entry in lists and key by
 * key in records.
 */
import { expect, test } from 'vitest';

import { withChanges } from '../../../src/values/withChanges';

interface Scene {
  name: string;
  lamps: string[];
  set: Record<string, { on: boolean; brightness?: number }>;
}

const opened: Scene = { name: 'Dinner', lamps: ['one', 'two'], set: { one: { on: true }, two: { on: true } } };

test('what somebody has changed is done to what others have made of it meanwhile', () => {
  const now: Scene = { name: 'Supper', lamps: ['two', 'three'], set: { two: { on: false }, three: { on: true } } };
  // A draft equal to what was opened holds no change, so the present state comes back.
  expect(withChanges(now, opened, opened)).toEqual(now);
  expect(withChanges(now, opened, { ...opened, name: 'Feast' })).toEqual({ ...now, name: 'Feast' });
  // 'four' follows 'two' as in the draft. 'one' is in the draft too but is no change of it, so it
  // stays removed.
  expect(withChanges(now, opened, { ...opened, lamps: ['one', 'two', 'four'] }).lamps).toEqual([
    'two',
    'four',
    'three',
  ]);
  expect(withChanges(now, opened, { ...opened, lamps: ['one'] }).lamps).toEqual(['three']);
  const dimmed = { ...opened.set, two: { on: true, brightness: 20 } };
  // A changed key is taken whole from the draft: 'two' is on again, although others have switched
  // it off.
  expect(withChanges(now, opened, { ...opened, set: dimmed }).set).toEqual({ ...now.set, two: dimmed.two });
  const { two, ...others } = opened.set;
  expect(withChanges(now, opened, { ...opened, set: others }).set).toEqual({
    three: { on: true },
  });
});

test('done once more it changes nothing', () => {
  const draft = { ...opened, name: 'Feast', lamps: ['two', 'four'] };
  const saved = withChanges(opened, opened, draft);
  // 'four' is there already and must not be added twice.
  expect(withChanges(saved, opened, draft)).toEqual(saved);
});
