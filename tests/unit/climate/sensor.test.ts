import { expect, test } from 'vitest';

import { sensorReadings } from '../../../src/climate/sensor';
import { rowOf } from '../data/fakeHome';

interface Reading {
  type: string;
  fields: Record<number, string>;
  shows: string;
}

test.each<Reading>([
  { type: 'RetAirTemp', fields: { 14: '24.2' }, shows: '24.2 °C Current Read' },
  { type: 'RetAirTemp', fields: { 14: '2350' }, shows: '23.5 °C Current Read' },
  { type: 'RetAirTemp', fields: { 14: '0.0' }, shows: '--  Current Read' },
  { type: 'RHTS', fields: { 26: '65' }, shows: '65 % Comfortable' },
  { type: 'RHTS', fields: { 26: '66' }, shows: '66 % Humid' },
  { type: 'RHTS', fields: { 26: '34' }, shows: '34 % Dry' },
  { type: 'RHTS', fields: { 26: '' }, shows: '--  ' },
  { type: 'ZoneTempCS', fields: { 10: '14.9' }, shows: '14.9 °C Cold' },
  { type: 'ZoneTempCS', fields: { 10: '15' }, shows: '15.0 °C Cool' },
  { type: 'ZoneTempCS', fields: { 10: '24' }, shows: '24.0 °C Warm' },
  { type: 'ZoneTempCS', fields: { 10: '30' }, shows: '30.0 °C Hot' },
  { type: 'ZoneTempCS', fields: { 10: '0' }, shows: '--  Current Read' },
  { type: 'ZoneRHCRFS', fields: { 45: '51', 21: '2' }, shows: '51 % Comfortable battery' },
  {
    type: 'ZoneTempCRFS',
    fields: { 10: '22', 14: 'const', 21: '2', 42: '1' },
    shows: '22.0 °C Comfortable battery fault',
  },
  { type: 'ZoneTempTS', fields: { 10: '22', 14: 'auto', 23: '0', 42: '1' }, shows: '22.0 °C Comfortable' },
  { type: 'VRFFCUTemp', fields: { 12: '23', 18: '0', 19: '0' }, shows: '23.0 °C Current Read' },
  { type: 'VRFFCUTemp', fields: { 12: '23', 18: '1', 19: '0' }, shows: '23.0 °C Current Read fault' },
])('$type with $fields shows "$shows"', ({ type, fields, shows }) => {
  const reading = sensorReadings[type]?.(rowOf('sensors01', '34', '0', type, fields));
  const marks = [reading?.hasLowBattery && ' battery', reading?.isFaulty && ' fault'].filter(Boolean).join('');
  expect(`${reading?.text} ${reading?.unit} ${reading?.word}${marks}`).toBe(shows);
});
