import { expect, test } from 'vitest';

import { checkLoading } from '../../../src/data/expectation';
import { codecsOf } from '../../../src/protocol/arguments';
import * as families from '../../../src/protocol/families';
import type { Family } from '../../../src/protocol/family';
import { expectationOf, rowAfter } from '../../../src/protocol/outcome';

const layouts: readonly object[] = Object.values(families);

/** Every command to a component, with each of the values that are worth trying. */
const samples = layouts
  .filter((layout): layout is Family => 'group' in layout && 'commands' in layout)
  .flatMap((family) => {
    const row = family.write({}, ['a1b2c3d4e', family.group, '1', '5', '12', '0', family.types[0] ?? '']);
    return Object.entries(family.commands).flatMap(([name, { args = [] }]) => {
      const codecs = codecsOf(args);
      return Array.from({ length: Math.max(1, ...codecs.map((codec) => codec.samples.length)) }, (_, i) => {
        const values = codecs.map((codec) => codec.samples[i % codec.samples.length]);
        return { row, command: family.command(name, row, ...(values as [])) };
      });
    });
  });

test('every command that changes a field is confirmed by the row that it leaves behind', () => {
  const told = samples.map(({ row, command }) => ({
    command,
    expected: expectationOf(command),
    after: rowAfter(row, command),
  }));
  const changing = told.filter(({ expected }) => expected);
  expect(changing.length).toBeGreaterThan(300);
  const unconfirmed = changing.filter(
    ({ expected, after }) => expected && checkLoading({ ...expected, since: Date.now() }, after) !== 'confirmed',
  );
  expect(unconfirmed.map(({ command }) => command.join(' '))).toEqual([]);
});
