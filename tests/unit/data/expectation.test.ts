import { expect, test } from 'vitest';

import { checkLoading } from '../../../src/data/expectation';
import type { Expectation, Row } from '../../../src/protocol';
import { rowOf } from './fakeHome';

const sent = 1_000_000;
const row = (type: string, fields: Record<number, string>): Row =>
  Object.assign(rowOf('a1b2c3d4e', '4', '1', type), fields);
const check = (fields: Record<number, string>, expected: Expectation) =>
  checkLoading({ ...expected, since: sent }, row('CL5', fields), sent);

test.each<[string, Record<number, string>, Expectation, boolean]>([
  ['the same text', { 8: 'Open' }, { field: 8, operator: '=', value: 'Open' }, true],
  ['another text', { 8: 'Open' }, { field: 8, operator: '=', value: 'Closed' }, false],
  ['another writing of a text', { 8: '1.0' }, { field: 8, operator: '=', value: '1' }, false],
  ['a number in another writing', { 8: '1.0' }, { field: 8, operator: '=', value: 1 }, true],
  ['a flag written as a word', { 8: 'true' }, { field: 8, operator: '=', value: '1' }, true],
  ['an empty text as 0', { 8: '' }, { field: 8, operator: '=', value: 0 }, true],
  ['a missing field', {}, { field: 30, operator: '=', value: '' }, false],
  ['a missing field that should differ', {}, { field: 30, operator: '!=', value: 'Off' }, false],
  ['anything but', { 8: 'Open' }, { field: 8, operator: '!=', value: 'Off' }, true],
  ['a blind that has arrived', { 24: '100' }, { field: 24, operator: '>=', value: '100' }, true],
  ['a blind one step short', { 24: '99' }, { field: 24, operator: '>=', value: '100' }, false],
  ['numbers, not texts', { 24: '20' }, { field: 24, operator: '>=', value: '100' }, false],
  ['a closed blind', { 24: '0' }, { field: 24, operator: '<=', value: '0' }, true],
  ['a blind nearly closed', { 24: '5' }, { field: 24, operator: '<=', value: '0' }, false],
  ['one more', { 9: '51' }, { field: 9, operator: '=±1', value: '50' }, true],
  ['two less', { 9: '48' }, { field: 9, operator: '=±1', value: '50' }, false],
  ['degrees', { 9: '22.5' }, { field: 9, operator: '=f', value: '22.5' }, true],
  ['hundredths of a degree', { 9: '2250' }, { field: 9, operator: '=f', value: '22.5' }, true],
  ['half a tenth, rounded up', { 9: '2245' }, { field: 9, operator: '=f', value: '22.5' }, true],
  ['no temperature', { 9: '' }, { field: 9, operator: '=f', value: '0.0' }, false],
  ['a percentage without its signs', { 10: '15' }, { field: 10, operator: '=%', value: '+15%' }, true],
  ['no percentage', { 10: '' }, { field: 10, operator: '=%', value: '' }, false],
  ['a member', { 58: '{"RhSetpoint":"55"}' }, { field: 58, operator: '=k', member: 'RhSetpoint', value: '55' }, true],
  ['a numeric member', { 58: '{"Quiet":1}' }, { field: 58, operator: '=k', member: 'Quiet', value: '1' }, true],
  ['a true member', { 58: '{"Quiet":true}' }, { field: 58, operator: '=k', member: 'Quiet', value: '1' }, true],
  ['no JSON', { 58: 'RhSetpoint' }, { field: 58, operator: '=k', member: 'RhSetpoint', value: '55' }, false],
  ['a colour', { 12: '1', 13: '2', 14: '3' }, { field: 0, operator: '=rgb', value: '66051' }, true],
  ['a schedule', { 9: '6|30|7|0', 10: '62' }, { field: 9, operator: '=hmd', value: '6|30|7|0,62' }, true],
  ['other days', { 9: '6|30|7|0', 10: '65' }, { field: 9, operator: '=hmd', value: '6|30|7|0,62' }, false],
  ['a zone closed', { 8: 'Closed', 57: 'Open' }, { field: 8, operator: '=mode', value: 'Closed' }, true],
  [
    'a zone whose AC system has gone off',
    { 8: 'Off', 57: 'Closed' },
    { field: 8, operator: '=mode', value: 'Closed' },
    true,
  ],
  ['one that will open again', { 8: 'Off', 57: 'Open' }, { field: 8, operator: '=mode', value: 'Closed' }, false],
  ['a scene switched on', { 9: '1:6|0|7|0:62' }, { field: 9, operator: '=globsched.en', value: '1' }, true],
  ['a scene’s times', { 9: '1:6|0|7|0:62' }, { field: 9, operator: '=globsched.hmd', value: '6|0|7|0,62' }, true],
  ['a scene without times', { 9: '0' }, { field: 9, operator: '=globsched.hmd', value: '6|0|7|0,62' }, true],
])('%s', (_, fields, expected, confirmed) => {
  expect(check(fields, expected)).toBe(confirmed ? 'confirmed' : 'waiting');
});

test.each([
  { type: 'CL5', after: 30_000, outcome: 'waiting' },
  { type: 'CL5', after: 30_001, outcome: 'failed' },
  { type: 'Aircon', after: 30_001, outcome: 'waiting' },
  { type: 'Aircon', after: 70_001, outcome: 'failed' },
])('$type after $after ms: $outcome', ({ type, after, outcome }) => {
  const question = { since: sent, field: 8, operator: '=', value: '1' } as const;
  expect(checkLoading(question, row(type, { 8: '0' }), sent + after)).toBe(outcome);
  expect(checkLoading(question, row(type, { 8: '1' }), sent + after)).toBe('confirmed'); // late, but done
});
