/*
 * Holds every exported family of rows to the same rules: a command changes the fields it names and
 * no others, and reading copes with any input. The first half builds a sample row, sends a
 * command, applies its texts to that row and compares what is read back. Single cases in between
 * pin units, refused arguments and limits. The last part feeds rows of odd values to each family's
 * read.
 */
import { describe, expect, test } from 'vitest';

import { isShown } from '../../../src/data/expectation';
import type { Row } from '../../../src/protocol';
import { codecsOf } from '../../../src/protocol/arguments';
import * as families from '../../../src/protocol/families';
import type { Family } from '../../../src/protocol/family';

const layouts = Object.entries(families as unknown as Record<string, Family>);

/** A row in which every field holds something. */
const sampleRow = ({ fields, write }: Family) =>
  write(Object.fromEntries(Object.entries(fields).map(([name, [, codec]]) => [name, codec.samples[0]])));

/**
 * Follows a path such as "a.b": the first part names a field of the row as read, the second a
 * member of its value. Without a dot the whole field is returned.
 */
const valueAt = (family: Family, row: Row, path: string): unknown => {
  const [field = '', member] = path.split('.');
  const value = (family.read(row) as unknown as Record<string, Record<string, unknown>>)[field];
  return member === undefined ? value : value?.[member];
};

const setters = layouts.flatMap(([kind, family]) =>
  Object.entries(family.commands ?? {})
    .filter(([, { args, sets }]) => args && sets)
    .map(([name, shape]) => ({ kind, family, name, ...shape })),
);

test.each(setters)('$kind: $name changes what it says, and nothing else', (setter) => {
  const { family, name, args = [], sets = [], also = {} } = setter;
  const row = sampleRow(family);
  const codecs = codecsOf(args);
  const paths = [sets].flat();
  // A nested path counts as the column of its field, so the other members of that field are not
  // guarded here. The paths in also may change too, but their values are not compared.
  const indexes = [...paths, ...Object.keys(also)].map((path) => family.at[path.split('.')[0] as 'uid']);

  // There are as many rounds as the longest list of samples; shorter lists start again, so with 3
  // and 2 samples the third round pairs the third with the first.
  for (let round = 0; round < Math.max(...codecs.map(({ samples }) => samples.length)); round++) {
    const values = codecs.map(({ samples }) => samples[round % samples.length] as object);
    // The first five parts of a command are its head; apply and expects take just the arguments
    // after them.
    const [, , , , , ...texts] = family.command(name, row, ...(values as []));
    const after = family.apply(name, row, texts) ?? [];

    // One argument may unpack into several values, which then line up with the paths in order.
    // Values beyond the last path are cut off, as no field is named for them.
    const sent = values.flatMap((value, i) => codecs[i]?.unpack?.(value) ?? [value]);
    expect(paths.map((path) => valueAt(family, after, path))).toEqual(sent.slice(0, paths.length));
    expect(after.filter((text, i) => text !== row[i] && !indexes.includes(i))).toEqual([]);

    const missing = family.expects(name, texts).filter((expected) => !isShown(expected, after));
    expect(missing).toEqual([]);
  }
});

// The same columns hold degrees in one case and hundredths in the other, so a MinTemp of 80 beside
// a Temp of 2140 reads as 0.8. An empty text is undefined rather than 0.
test.each([
  { Temp: '21.4', MinTemp: '12', MaxTemp: '', reads: [21.4, 12, undefined] },
  { Temp: '2140', MinTemp: '80', MaxTemp: '', reads: [21.4, 0.8, undefined] },
])('outdoors it is $Temp, and was $MinTemp: $reads, in the header and in lists', ({ reads, ...told }) => {
  const { at, read } = families.weather;
  const row = Object.entries(told).reduce(
    (now, [name, text]) => now.with(at[name as 'Temp'], text),
    Array(20).fill(''),
  );
  const header = families.headerSystem.read(['', '', '', '', '', JSON.stringify({ wx: told })]).environmentJson.wx;
  for (const now of [read(row), header]) expect([now.Temp, now.MinTemp, now.MaxTemp]).toEqual(reads);
});

test('what can be changed can also be read anew: else no hub would ever confirm it', () => {
  expect(setters.filter(({ family }) => !family.refresh).map(({ kind }) => kind)).toEqual([]);
});

test.each([
  ['too few', 'setAirconScheduleTimeSettings', ['7', '30']],
  ['out of range', 'setAirconScheduleMode', ['8']],
  ['no number', 'setAirconScheduleMode', ['Cool']],
])('a hub refuses arguments that are %s', (_, name, texts) => {
  expect(families.acFavourite.apply(name, [], texts)).toBeUndefined();
});

test.each([
  [families.device.command('setLightBrightness', [], 130), '100'],
  [families.device.command('setRollerBlindPos', [], -3), '0'],
  [families.zone.command('setAirconZoneSetpoint', [], 40), '30.0'],
])('%j goes out with what the hub takes', (command, sent) => {
  expect(command.at(-1)).toBe(sent);
});

test.each(['10', '+10', '10%', '+10%'])('a garden whose row says "%s" gets a tenth more water', (text) => {
  // The text fills all eleven columns, so the test does not depend on where Ratio stands.
  const row = Array.from({ length: 11 }, () => text);
  expect(families.irrigationSystem.read(row).Ratio).toBe(10);
});

test('what stands beyond its range is at its end', () => {
  const { Brig, Pos } = families.device.read(families.device.write({ Brig: 130, Pos: 255 }));
  expect([Brig, Pos]).toEqual([100, 100]);
});

describe('rows from outside', () => {
  // A fixed sequence, so that a failure comes back.
  let seed = 1;
  // The product stays far below 2 ** 53, so the sequence is exact in floating point. The seed is
  // shared by all families: a family run alone gets other rows than in a full run. The first call
  // gives 48271, which is 31 below 90.
  const random = (below: number) => {
    seed = (seed * 48271) % 0x7fffffff;
    return seed % below;
  };
  const oddities: readonly unknown[] = [
    '',
    '0',
    '1',
    '-1',
    '2350',
    'NaN',
    'Infinity',
    '1e999',
    '0x10',
    ' 7 ',
    'On',
    'ON',
    '|||',
    ':::',
    ',,,',
    '{}',
    '[]',
    '{"Quiet":{"a":[null]},"wx":7}',
    '["a",{}]',
    '{"a"',
    '31|63|31|63',
    '\u0000',
    '9'.repeat(400),
    'x'.repeat(5000),
    undefined,
    null,
    17,
    Number.NaN,
    true,
    {},
    ['a'],
  ];

  // Number.isNaN is true for the number alone, so the text "NaN" may pass through. Lists and
  // objects are searched to any depth.
  const hasNaN = (value: unknown): boolean =>
    Number.isNaN(value) || (typeof value === 'object' && value !== null && Object.values(value).some(hasNaN));

  test.each(layouts)('%s reads whatever comes, without NaN', (_, layout) => {
    for (let round = 0; round < 200; round++) {
      const fields = Array.from({ length: random(90) }, () => oddities[random(oddities.length)]);
      // The first round passes no row at all, the others one of 0 to 89 fields.
      const row = (round ? fields : undefined) as string[];
      const values = layout.read(row) as unknown as Record<string, unknown>;
      const bad = Object.keys(layout.fields).filter((name) => hasNaN(values[name]));
      expect(bad).toEqual([]);
    }
  });
});
