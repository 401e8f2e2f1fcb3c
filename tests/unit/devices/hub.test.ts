/*
 * Checks how the state of a hub's connection is put into two words or phrases, and how its address
 * is captioned. hubLink weighs the hub's row, an optional AC system row and a flag for a lost hub.
 */
import { expect, test } from 'vitest';

import { hubAddress, hubLink } from '../../../src/devices/hub';
import { rowOf } from '../data/fakeHome';

const LOCAL = '192.168.1.40';
/**
 * An AC system that doesn't communicate, for the cases where the hub itself can be reached.
 */
const silent = { controllerState: '320', CpuComm: '0' };

// Cases with an address speak of Local, those without of Online. If both the CPU and the AC are
// silent, the CPU is named.
test.each<{
  ip: string;
  fields?: Record<string, string>;
  system?: Record<string, string>;
  /**
   * Makes a hub Offline although its serverLink is 2.
   */
  isLost?: true;
  shows: string;
}>([
  { ip: LOCAL, fields: { serverLink: '2', CpuDetected: '1', cpuLinked: '1' }, shows: 'Excellent: Status' },
  { ip: LOCAL, fields: { serverLink: '2' }, system: silent, shows: 'Local: AC No Comms' },
  { ip: LOCAL, fields: { serverLink: '2', linkState: '2' }, shows: 'Local: Communication Interrupted' },
  { ip: LOCAL, fields: { serverLink: '2', CpuDetected: '1', cpuLinked: '0' }, shows: 'CPU: Communication Interrupted' },
  { ip: LOCAL, fields: { roomId: '91' }, shows: 'Offline: Status' },
  { ip: LOCAL, fields: { roomId: '90' }, shows: 'Not Linked: Status' },
  { ip: '', fields: { serverLink: '2' }, system: silent, shows: 'Online, but AC: No Comms' },
  {
    ip: '',
    fields: { serverLink: '2', CpuDetected: '0', cpuLinked: '1' },
    system: silent,
    shows: 'Online, but CPU: Communication Interrupted',
  },
  { ip: '', fields: { serverLink: '1' }, shows: 'Online: Status' },
  { ip: '', fields: { linkCode: '0', serverLink: '1' }, shows: 'Online: Status' },
  { ip: '', fields: { serverLink: '2' }, isLost: true, shows: 'Offline: Status' },
  { ip: '', fields: { roomId: '9104', CpuDetected: '0', cpuLinked: '1' }, shows: 'Offline: Status' },
])('a hub at "$ip" with $fields, its AC system $system, is "$shows"', ({ ip, fields, system, isLost, shows }) => {
  const row = rowOf('hubtest01', '35', ip, 'Bridge', fields);
  // The AC system's row is optional: without its fields, undefined is passed on.
  expect(hubLink(row, system && rowOf('hubtest01', '0', '0', 'Aircon', system), isLost).join(': ')).toBe(shows);
});

// HotSpot takes both the flag and the exact address: the last one merely begins like it.
test.each([
  { ip: '192.168.4.1', hotspot: '1', caption: 'HotSpot' },
  { ip: '192.168.4.1', hotspot: '', caption: 'IP Address' },
  { ip: '192.168.4.11', hotspot: '1', caption: 'IP Address' },
])('the address $ip is a $caption', ({ ip, hotspot, caption }) => {
  expect(hubAddress(rowOf('hubtest01', '35', ip, 'Bridge', { hotspot }))).toEqual([ip, caption]);
});
