/*
 * Deletes one row of each removable type, hubs aside, in a simulated home and checks that isGone
 * answers false before the command and true after it. The library's loadDevices and refreshDevices
 * are answered by that same home, so lookups through them see what the command did.
 */
import { afterEach, expect, test, vi } from 'vitest';

import { settingsOf } from '../../../src/control/kind';
import { isGone } from '../../../src/data';
import { kindOf } from '../../../src/kinds';
import { library } from '../../../src/native';
import { hub, SENSORS } from '../../../src/protocol';
import { households } from '../../../src/simulator/households';
import { SimulatedHome } from '../../../src/simulator/simulatedHome';

afterEach(() => vi.restoreAllMocks());

const removals = households.family().rows.flatMap((row) => {
  const removal = settingsOf(row, kindOf(row))?.remove;
  return removal && row[1] !== hub.group ? [{ type: row[6] ?? '', row, removal }] : [];
});
const oneOfEach = removals.filter(({ type }, i) => removals.findIndex((each) => each.type === type) === i);

test.each(oneOfEach)('a deleted $type is known to be gone, and not before', async ({ row, removal }) => {
  const home = new SimulatedHome(households.family());
  vi.spyOn(library, 'loadDevices').mockImplementation(async (query) => home.query(query));
  vi.spyOn(library, 'refreshDevices').mockImplementation(async (request) => home.refresh(request));
  // Without a gone list the row itself has to vanish; places whose second column is SENSORS are
  // not asked about.
  const places = (removal.gone?.(row) ?? [row]).filter(([, sub]) => sub !== SENSORS);
  // The answers collapse into a Set, so a single place that disagrees makes it hold both values
  // and fails the test.
  const areGone = async () => new Set(await Promise.all(places.map(isGone)));
  expect(await areGone()).toEqual(new Set([false]));
  await home.execute(removal.command(row));
  await home.clock.advance(5000);
  expect(await areGone()).toEqual(new Set([true]));
  home.clock.stop();
});
