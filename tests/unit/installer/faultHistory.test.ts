/*
 * Checks how the fault history of an AC unit is read from a hub's answer, and that loading it
 * depends on the address in the hub's row.
 */
import { afterEach, expect, test, vi } from 'vitest';

import { refresh } from '../../../src/data';
import { loadFaults, readFaults } from '../../../src/installer/faultHistory';
import { later } from './later';

const history = (...faults: object[]) => JSON.stringify({ AcUnitFaultHistV2: faults });

// Entries without a code are dropped. An empty history gives an empty list, while an answer that
// is not JSON text with that list gives undefined.
test.each([
  [
    history({ Code: 'F3', Time: '1/2/2026' }, { Code: '', Time: '' }, { Time: 'x' }),
    [{ code: 'F3', time: '1/2/2026' }],
  ],
  [history(), []],
  [{ AcUnitFaultHistV2: [] }, undefined],
  ['{}', undefined],
  ['<html>', undefined],
])('%j', (answer, faults) => expect(readFaults(answer)).toEqual(faults));

afterEach(() => simulatedHome.reset('family'));

test('only a hub whose address is known is asked', async () => {
  vi.useFakeTimers();
  simulatedHome.reset('family');
  expect(await later(loadFaults('a1b2c3d4e'))).toContainEqual({ code: 'E7', time: expect.any(String) });
  simulatedHome.patch('a1b2c3d4e', '35', '0', { IP: 'example.org/x?' });
  // The patch changes the simulated home; the refresh brings it to the app before faults are
  // loaded again.
  await later(refresh(['DevicesSys', 'a1b2c3d4e', '0']));
  expect(await later(loadFaults('a1b2c3d4e'))).toBeUndefined();
});
