/*
 * Checks which buttons and sensors boundInputs lists for a device, given the rows of wall switches
 * from two hubs.
 */
import { expect, test } from 'vitest';

import { boundInputs } from '../../../src/devices/boundInputs';
import * as part from '../../../src/simulator/households/parts';

const UID = 'inputs1';
const all = {
  NoBut: 3,
  But1Sys: 1,
  But1No: 4,
  But2Sys: 1,
  But2No: 4,
  But3Sys: 1,
  But3No: 4,
  LiNo: 4,
  OccSys: 1,
  OccNo: 4,
};
/**
 * The second switch has one button, and both that and its occupancy sensor point to system 3, so
 * just its light sensor, S2/I1, counts for group 4.
 */
const rows = [
  ...part.wallSwitch(UID, all, { ...all, NoBut: 1, But1Sys: 3, OccSys: 3 }, { NoBut: 3 }),
  ...part.wallSwitch('elsewhere', all),
];
const lamp = (Group: number) => part.device(UID, { name: 'Desk', Type: 'CL5', Group })[0] ?? [];

test('what works on a device is what its group is the target of: no zones, no missing buttons, no other hubs', () => {
  expect(boundInputs(lamp(4), rows)).toEqual({
    buttons: ['S1/B1', 'S1/B2', 'S1/B3'],
    lightSensors: ['S1/I1', 'S2/I1'],
    occupancySensors: ['S1/O1'],
  });
});

test('unused buttons work on no device that is in no group', () => {
  expect(boundInputs(lamp(255), rows)).toEqual({ buttons: [], lightSensors: [], occupancySensors: [] });
});
