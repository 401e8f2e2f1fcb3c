/*
 * Checks how far the settings of a row are open, judged by what its hub has told about its
 * systems, by locks and by whether the user is a guest. A row is matched to its system first, and
 * one without a system is treated like the hub.
 */
import { expect, test } from 'vitest';

import { accessTo } from '../../../../src/older/settings/access';
import { settingsAc, settingsSystem } from '../../../../src/protocol';

const HUB = 'a1b2c3d4e';
const AIRCON = '0';
const SECURITY = '20';
/**
 * An empty passwords field makes accessTo ask for a password, while '||' leaves the system open.
 */
const closed = '';
const open = '||';
const system = (sub: string, passwords: string) => settingsSystem.write({ uid: HUB, sub, passwords });
const told = (aircon: string, security: string, isGuest = false) => ({
  systems: [system(AIRCON, aircon), system(SECURITY, security)],
  isGuest,
});
/**
 * Only the air conditioning is locked here, yet the camera, which belongs to security, is locked
 * with it.
 */
const locked = { ...told(open, open), systems: [settingsAc.write({ locked: true }, system(AIRCON, open))] };

const zone = [HUB, '1', '0'];
const sensor = [HUB, '34', '0', '2', '12', '0', 'ZoneTempCS'];
const camera = [HUB, '21', '0'];
const waterHeater = [HUB, '39', '0'];
const hub = [HUB, '35', '192.168.1.40'];

// A guest is turned away where no password is set, but may enter one where it is. The hub asks for
// a password as soon as one of its systems does.
test.each([
  ['a zone by the password of its system', zone, told(closed, open), 'password'],
  ['a sensor as what it is built into', sensor, told(closed, open), 'password'],
  ['a camera of a system without one', camera, told(closed, open), 'open'],
  ['the hub by any', hub, told(open, closed), 'password'],
  ['what no system stands for as the hub', waterHeater, told(open, closed), 'password'],
  ['nothing to a guest', camera, told(open, open, true), 'guest'],
  ['all to a guest who may know a password', zone, told(closed, open, true), 'password'],
  ['nothing behind a lock', camera, locked, 'locked'],
  ['nothing of a hub that tells nothing', zone, { systems: [], isGuest: false }, 'unknown'],
] as const)('settings open: %s', (_, row, hubTold, access) => {
  expect(accessTo(row, hubTold)).toBe(access);
});

test('a password opens every system, also to guests; a lock stays', () => {
  // The third argument says that a password was given. It opens the hub to a guest too, but the
  // lock in the next line outlasts it.
  expect(accessTo(hub, told(closed, closed, true), true)).toBe('open');
  expect(accessTo(hub, locked, true)).toBe('locked');
});
