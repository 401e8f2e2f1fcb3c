/*
 * Checks in the simulated home that a door linked through its vendor's cloud turns up on a hub.
 */
import { afterEach, expect, test } from 'vitest';

import { send } from '../../../src/data';
import { findVendorDoors } from '../../../src/devices/vendorCloud';
import { appCommand } from '../../../src/protocol';

afterEach(() => simulatedHome.reset('family'));

test.each(['a1b2c3d4e', 'b7c9d0e1f'])('the hub %s shows a linked door once it has looked for it', async (uid) => {
  simulatedHome.reset('family');
  const count = () => simulatedHome.query(['CenturionGarageDoor', uid, '2']).length;
  const before = count();
  await send(appCommand('requestCenturionPairingToken', uid));
  await simulatedHome.advance(10_000);
  // Asking for the token adds no door, however long one waits; it takes the search below.
  expect(count()).toBe(before);
  await findVendorDoors(uid);
  // Polled, since the new row may arrive after the search has returned.
  await expect.poll(count, { timeout: 5000 }).toBe(before + 1);
});
