/*
 * Checks from which firmware version on a hub is said to support door strikes.
 */
import { expect, test } from 'vitest';

import { checkFeatureOnDevice } from '../../../src/devices/firmwareFeatures';
import { fakeHome } from '../data/fakeHome';

/**
 * FW is JSON within JSON, so it is encoded twice.
 */
const told = (versions: object) => [['a1b2c3d4e', JSON.stringify({ FW: JSON.stringify(versions) })]];

// The parts of a version compare as whole numbers: 4.9 is older than 4.13. Two rows for one hub
// give no answer.
test.each([
  [told({ QMVT: '4.13' }), true],
  [told({ QMVT: '4.20' }), true],
  [told({ QMVT: '5.02' }), true],
  [told({ QMVT: '4.9' }), false],
  [told({ QMVT: '3.99' }), false],
  [told({ QMVT: '4' }), false],
  [told({ Q418: '4.20' }), false],
  [[...told({ QMVT: '4.20' }), ...told({ QMVT: '4.20' })], undefined],
  [[['a1b2c3d4e', '']], undefined],
  [[], undefined],
])('hubs that tell %j take door strikes: %s', async (rows, takes) => {
  fakeHome().lists = { DevicesFws: rows };
  expect(await checkFeatureOnDevice('a1b2c3d4e', 'DoorStrike')).toBe(takes);
});
