/*
 * Checks how a lamp's JSON reply becomes a list of labelled values, or undefined if it has no
 * usable content.
 */
import { expect, test } from 'vitest';

import { readDiagnosis } from '../../../src/devices/lampDiagnosis';

/**
 * Temp is in hundredths of a degree, so 4150 reads 41.5°C, and a setpoint of 65,535 means that
 * there is none.
 */
const lamp = { Powered: 1, Temp: 4150, Reduction: 0, LightSetpoint: 65_535, LampOverride: 255, OccCurrentAction: 0 };
const told = (more: object) =>
  Object.fromEntries(readDiagnosis(JSON.stringify({ LumbrelDiagLamp: { ...lamp, ...more } })) ?? []);

test('a lamp tells of its sensors only while they are in use', () => {
  expect(told({})).toMatchObject({
    'Internal Temperature': '41.5°C',
    'Light Sensor': 'No',
    'Current Override': 'None',
  });
  expect(told({})).not.toHaveProperty('Light Setpoint');
  expect(told({ LiTimeout: 1 })).toMatchObject({ 'Light Setpoint': 'Not Set' });
  expect(told({ OccTimeout: 1 })).toMatchObject({ 'Action Required': 'Off' });
});

// Valid JSON isn't enough: the lamp's entry must be an object.
test.each(['', 'ERR', '{}', '{"LumbrelDiagLamp":"X"}', undefined])('%s is no diagnosis', (reply) => {
  expect(readDiagnosis(reply)).toBeUndefined();
});
