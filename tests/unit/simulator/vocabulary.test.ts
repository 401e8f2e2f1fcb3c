/*
 * Sends each settable command of the protocol to a simulated family home and checks that the row
 * then shows what the command leads one to expect. The test cases come from the families
 * themselves, so a new command with args and sets is covered without an entry here.
 */
import { expect, test } from 'vitest';

import { isShown } from '../../../src/data/expectation';
import { codecsOf } from '../../../src/protocol/arguments';
import * as families from '../../../src/protocol/families';
import type { Family } from '../../../src/protocol/family';
import { households } from '../../../src/simulator/households';
import { SimulatedHome } from '../../../src/simulator/simulatedHome';

const newHome = () => new SimulatedHome(households.family());

const setters = Object.entries(families as unknown as Record<string, Family>).flatMap(([kind, family]) =>
  Object.entries(family.commands ?? {})
    .filter(([, { args, sets }]) => args && sets)
    .map(([name, { args = [] }]) => ({ kind, family, name, args })),
);

test.each(setters)('$kind: the home does $name, and the row confirms it', async ({ family, name, args }) => {
  const codecs = codecsOf(args);
  // Runs as many rounds as the longest list of samples; shorter lists start over. With three and
  // two samples, the second argument takes samples 0, 1, 0.
  for (let round = 0; round < Math.max(...codecs.map(({ samples }) => samples.length)); round++) {
    const home = newHome();
    const [row = []] = home.rows.list(family.group);
    const values = codecs.map(({ samples }) => samples[round % samples.length]) as [];
    const command = family.command(name, row, ...values);
    expect(await home.execute(command)).toMatch(/OK/);
    // Gives slow changes time to finish.
    await home.clock.advance(60_000);

    // The first five entries are the name and the address; the values follow.
    const [expected] = family.expects(name, command.slice(5));
    const after = home.shown(home.rows.now(row));
    if (expected) expect(isShown(expected, after)).toBe(true);
    home.clock.stop();
  }
});
