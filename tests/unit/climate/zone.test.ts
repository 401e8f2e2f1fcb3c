/*
 * Covers a zone's setpoint limits, the mode that a tap leads to, and the hiding of its
 * temperature. Rows are built as a hub would list them, and a mock in place of the panel's change
 * function records the command and its options, so no hub is involved.
 */
import { expect, test, vi } from 'vitest';

import { stepZoneMode, toggleAir, toggleZone, zoneSetpointRange, zoneTemperature } from '../../../src/climate/zone';
import { zone } from '../../../src/protocol';
import * as part from '../../../src/simulator/households/parts';
import { rowOf } from '../data/fakeHome';

// Limits arrive in hundredths or in degrees and end as whole degrees, rounded down: 1850 gives 18,
// and both 2850 and 28.5 give 28. A minimum of 5 is raised to 15, and unreadable limits fall back
// to 15 and 30.
test.each([
  { limitsOn: '0', max: '2600', min: '2000', range: [15, 30] },
  { limitsOn: '1', max: '2850', min: '1850', range: [18, 28] },
  { limitsOn: '1', max: '28.5', min: '5', range: [15, 28] },
  { limitsOn: '1', max: '', min: 'undefined', range: [15, 30] },
])('limits $limitsOn, $min to $max: setpoints from $range.0 to $range.1', ({ limitsOn, max, min, range }) => {
  const row = rowOf('zonetest2', '1', '0', 'ZONE', { limitsOn, maxSetpoint: max, minSetpoint: min });
  // This depends on the order of the properties: the lower limit has to come first in the returned
  // object.
  expect(Object.values(zoneSetpointRange(row))).toEqual(range);
});

test.each([
  [{ Mode: 'Open' }, 'Closed', undefined],
  [{ Mode: 'Closed' }, 'Climate', undefined],
  [{ Mode: 'Closed', temperature: 0 }, 'Open', undefined], // it doesn't know what to keep
  [{ Mode: 'Closed', ZoneType: 'opcl' }, 'Open', undefined],
  [{ Mode: 'Off', resumeMode: 'Closed' }, 'Climate', zone.at.resumeMode], // of a system that is off
] as const)('a tap on a zone that is %j leads to %s', (is, next, field) => {
  const change = vi.fn();
  stepZoneMode({ row: part.zone('zonetest3', is)[0] ?? [], change });
  // The field is compared just in the case that names one; spreading undefined adds nothing to the
  // expected options.
  expect(change.mock.calls).toEqual([
    [expect.arrayContaining(['setZoneMode', next]), expect.objectContaining({ ...(field && { field }), pause: 1500 })],
  ]);
});

test.each([
  [{ temperature: 21 }, 'Climate'],
  [{ temperature: 0 }, 'Open'], // its sensor is silent
  [{ temperature: 0, hideTemp: true }, 'Climate'], // nobody is to see what it reads
  [{ ZoneType: 'opcl' }, 'Open'],
] as const)('a closed zone that is %j opens as %s, from its line and from its tile', async (is, mode) => {
  // With resumeMode closed as well, there is no open mode to return to, so the zone's type and
  // temperature must decide.
  const row = part.zone('zonetest4', { Mode: 'Closed', resumeMode: 'Closed', ...is })[0] ?? [];
  const change = vi.fn();
  for (const toggle of [toggleZone, toggleAir]) await toggle({ row, change });
  expect(change.mock.calls.map(([command]) => command.at(-1))).toEqual([mode, mode]);
});

test.each(['hideTemp', 'hideTemp2', 'hideTempTile', 'hideTemp2Tile'])(
  '%s keeps its temperature from people',
  (flag) => {
    const [row = []] = part.zone('zonetest5', { temperature: 21 });
    expect([zoneTemperature(row), zoneTemperature(zone.write({ [flag]: true }, row))]).toEqual([21, undefined]);
  },
);
