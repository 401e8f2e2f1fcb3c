/*
 * Builds a small household out of protocol rows, together with a signed-in user, for tests that
 * need known values. The writers of the row families turn named fields into rows, and at supplies
 * the address they share. It is a function, so a test can change its rows without touching those
 * of another.
 */
import { acSystem, defaultUser, device, deviceSystem, hub, room, site, vrfUnit, zone } from '../../../src/protocol';
import type { Household } from '../../../src/simulator/household';

export const HUB = 'a1b2c3d4e';
/**
 * Spread first, so that later fields win: the dimmer replaces room 0 with 9101, which is location
 * 91 followed by room 1, the kitchen.
 */
const at = (sub: string, idx: string, proto: string) => ({ uid: HUB, sub, idx, proto, linkCode: '12', roomId: '0' });

/** One hub with an AC system of two zones, a dimmer, a blind and a garage door. */
export const cottage = (): Household => ({
  rows: [
    hub.write({ uid: HUB, sub: '35', IP: '192.168.1.40', flag: '1', Type: 'Bridge', DeviceName: 'Cottage' }),
    acSystem.write({
      ...at('0', '0', '2'),
      ...{ Type: 'Aircon', name: 'Air', power: true, mode: 'Cool', setpoint: 23.5, returnAirTemp: 24 },
      ...{ NoOfZones: 2, ecoLock: false, status: ' OK', unitBrand: 'Fujitsu', hideActTemp: false },
    }),
    zone.write({ ...at('1', '0', '2'), Type: 'ZONE', name: 'Kitchen', Mode: 'Open', SensType: 0, temperature: 22 }),
    zone.write({ ...at('1', '1', '2'), Type: 'ZONE', name: 'Study', Mode: 'Closed', SensType: 255 }),
    deviceSystem.write({ ...at('3', '0', '5'), Type: 'Devices', name: 'Cottage' }),
    device.write({ ...at('4', '0', '5'), Type: 'CACD', name: 'Bench', roomId: '9101', On: false, Brig: 40 }),
    device.write({ ...at('4', '1', '5'), Type: 'CACRB', name: 'Blind', colourTemp: 0, Pos: 0 }),
    device.write({ ...at('4', '2', '5'), Type: 'CGDO', name: 'Garage', On: false, Reed: 'Closed' }),
    site.write({ digit1: '9', digit2: '1', name: 'Cottage', systems: [HUB] }),
    room.write({ siteId: '91', roomNo: '1', name: 'Kitchen' }),
  ],
  user: defaultUser.write({ email: 'kim@example.org', token: 'open-sesame', stored: true }),
  systems: [],
});

/**
 * Kept out of the cottage, so a test that needs an indoor unit has to add it.
 */
export const indoorUnit = vrfUnit.write({ ...at('43', '0', '3125'), Type: 'VRFFCU', name: 'Unit' });
