/*
 * Feeds raw sensor fields to the reader that sensorReadings holds for their type, and compares
 * value, unit, word and warning marks as one string. Several cases sit on either side of a limit
 * where the word changes, such as 65 % and 66 %.
 */
import { expect, test } from 'vitest';

import { sensorReadings } from '../../../src/climate/sensor';
import { rowOf } from '../data/fakeHome';

interface Reading {
  type: string;
  fields: Record<string, string>;
  shows: string;
}

// A returnAirTemp of 2350 is taken as hundredths and gives 23.5, while 24.2 stands as it is. Zero
// or empty input shows dashes, not a measurement. A sensorFault of 1 is marked for ZoneTempCRFS
// but not for ZoneTempTS with SensType 0, and VRFFCUTemp is faulty at sensorState 0 once
// controlSensor is 1.
test.each<Reading>([
  { type: 'RetAirTemp', fields: { returnAirTemp: '24.2' }, shows: '24.2 °C Current Read' },
  { type: 'RetAirTemp', fields: { returnAirTemp: '2350' }, shows: '23.5 °C Current Read' },
  { type: 'RetAirTemp', fields: { returnAirTemp: '0.0' }, shows: '--  Current Read' },
  { type: 'RHTS', fields: { humidity: '65' }, shows: '65 % Comfortable' },
  { type: 'RHTS', fields: { humidity: '66' }, shows: '66 % Humid' },
  { type: 'RHTS', fields: { humidity: '34' }, shows: '34 % Dry' },
  { type: 'RHTS', fields: { humidity: '' }, shows: '--  ' },
  { type: 'ZoneTempCS', fields: { temperature: '14.9' }, shows: '14.9 °C Cold' },
  { type: 'ZoneTempCS', fields: { temperature: '15' }, shows: '15.0 °C Cool' },
  { type: 'ZoneTempCS', fields: { temperature: '24' }, shows: '24.0 °C Warm' },
  { type: 'ZoneTempCS', fields: { temperature: '30' }, shows: '30.0 °C Hot' },
  { type: 'ZoneTempCS', fields: { temperature: '0' }, shows: '--  Current Read' },
  { type: 'ZoneRHCRFS', fields: { humidity: '51', battery: '2' }, shows: '51 % Comfortable battery' },
  {
    type: 'ZoneTempCRFS',
    fields: { temperature: '22', ZoneType: 'const', battery: '2', sensorFault: '1' },
    shows: '22.0 °C Comfortable battery fault',
  },
  {
    type: 'ZoneTempTS',
    fields: { temperature: '22', ZoneType: 'auto', SensType: '0', sensorFault: '1' },
    shows: '22.0 °C Comfortable',
  },
  {
    type: 'VRFFCUTemp',
    fields: { temperature: '23', controlSensor: '0', sensorState: '0' },
    shows: '23.0 °C Current Read',
  },
  {
    type: 'VRFFCUTemp',
    fields: { temperature: '23', controlSensor: '1', sensorState: '0' },
    shows: '23.0 °C Current Read fault',
  },
])('$type with $fields shows "$shows"', ({ type, fields, shows }) => {
  // A type without a reader leaves this undefined, so the case fails at the comparison below
  // instead of throwing here.
  const reading = sensorReadings[type]?.(rowOf('sensors01', '34', '0', type, fields));
  const marks = [reading?.hasLowBattery && ' battery', reading?.isFaulty && ' fault'].filter(Boolean).join('');
  expect(`${reading?.text} ${reading?.unit} ${reading?.word}${marks}`).toBe(shows);
});
