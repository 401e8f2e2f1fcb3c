/*
 * Goes through the settings pages that rows lead to and checks that the value a picker stands on
 * has a name. Rows come from the simulated households and their sensors; each is varied one field
 * at a time, its page is looked up again from the variant, and pickers hidden by a condition are
 * passed over. A second test pins the words for particular codes.
 */
import { expect, test } from 'vitest';

import { settingsOf } from '../../../src/control/kind';
import { chosenText } from '../../../src/control/settings';
import { kindOf, kinds } from '../../../src/kinds';
import { acSystem, device, familyOf, type Row } from '../../../src/protocol';
import type { AnyCodec } from '../../../src/protocol/arguments';
import { text } from '../../../src/protocol/codecs';
import { households } from '../../../src/simulator/households';
import { sensorsOf } from '../../../src/simulator/queries/sensors';

const stored = Object.values(households).flatMap((household) => household().rows);
const sensors = stored.flatMap((row) => sensorsOf({ shown: (each: Row) => each } as never, row));
const everything = [...stored, ...sensors];

/** What pages know besides the row: each takes its part. */
const factsOf = ([uid]: Row) =>
  Object.assign(
    everything.filter((row) => row[0] === uid),
    { kept: {}, coolerZones: [], zones: [], devices: everything, facts: {}, firmware: '', buttons: [] },
    { lightSensors: [], occupancySensors: [] },
  );

const MANY = 32;
/** All that a field can hold, as far as that can be counted. */
function textsOf(codec: AnyCodec): readonly string[] {
  const { range, samples, write } = codec;
  // Free text has no countable values, so it adds no variants.
  if (codec === text) return [];
  const [low = 0, high = 0] = range ?? [];
  const all = Array.from({ length: Math.min(high - low + 1, MANY) }, (_, i) => low + i);
  // The upper end is appended because the count stops at MANY: a range of 0 to 100 gives 0 to 31
  // and then 100. A short range such as 0 to 3 yields 3 twice, which does no harm.
  return (range ? [...all, high] : samples).map((value) => write(value));
}

/** The row with each value of each of its fields in turn; of a JSON field with those of its members. */
function variants(row: Row): Row[] {
  return Object.values<readonly [number, AnyCodec]>(familyOf(row)?.fields ?? {}).flatMap(([index, codec]) => {
    // The first seven columns stay as they are, so a variant keeps its uid and type, and the facts
    // gathered for the original row still fit it.
    if (index < 7) return [];
    const texts = codec.members
      ? Object.entries(codec.members).flatMap(([name, member]) =>
          textsOf(member).map((text) => codec.replace?.(row[index], name, text) ?? ''),
        )
      : textsOf(codec);
    return texts.map((text) => Object.assign([...row], { [index]: text }));
  });
}

test.each(kinds.map((kind) => [kind.types[0], kind] as const))(
  '%s: whatever is set has a name',
  (_, { types, settings }) => {
    if (!settings) return;
    const nameless = new Set<string>();
    for (const type of types) {
      const row = everything.find((each) => each[6] === type);
      // A type that has no row in the households is skipped, not failed.
      if (!row) continue;
      const facts = factsOf(row);
      for (const variant of [row, ...variants(row)]) {
        const page = settingsOf(variant, kindOf(variant));
        const sections = page?.sections?.filter((section) => section.if?.(variant, facts) ?? true) ?? [];
        for (const line of sections.flatMap(({ lines }) => lines)) {
          if (line.kind !== 'picker' || !(line.if?.(variant, facts) ?? true)) continue;
          const name = chosenText(line, variant, facts);
          if (name === '' || name.startsWith('Unknown')) nameless.add(`${line.title}: ${line.value(variant, facts)}`);
        }
      }
    }
    expect([...nameless]).toEqual([]);
  },
);

const unit = (values: Parameters<typeof acSystem.write>[0]) =>
  acSystem.write(values, everything.find((row) => row[6] === 'Aircon') ?? []);
const lamp = (values: Parameters<typeof device.write>[0]) =>
  device.write(values, everything.find((row) => row[6] === 'CACDSW') ?? []);

// The answer differs by picker: a switchType of 2 is told as "Momentary", while a powerOn of 7
// gives an empty text.
test.each([
  ['Filter Inspect', unit({ filterWarnMonths: 9 }), 'Disabled'],
  ['Mode Option', unit({ unitBrand: 'Brivis', gasHeatType: 5 }), 'Gas Heater Only'],
  ['Type', lamp({ switchType: 2 }), 'Momentary'],
  ['Power On', lamp({ powerOn: 7 }), ''],
])('%s: a code that isn’t known', (title, row, words) => {
  const lines = settingsOf(row, kindOf(row))?.sections?.flatMap((section) => section.lines) ?? [];
  const line = lines.find((each) => each.title === title);
  // A missing line makes the left side false, which equals none of the words, so the case that
  // expects '' cannot pass merely because its picker has gone.
  expect(line?.kind === 'picker' && chosenText(line, row, factsOf(row))).toBe(words);
});
