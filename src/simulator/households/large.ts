/*
 * Generates a guest house by arithmetic instead of listing it. The rooms are split between two
 * hubs, and each room gets the same furniture, which makes 150 devices a hub. The rows of both
 * hubs then go to place() together, so that they form one building.
 */
import type { Household } from '../household';
import { reachable, user } from './account';
import * as part from './parts';
import { place } from './places';

/**
 * The split below works for two hubs; a third would get no rooms.
 */
const HUBS = ['f1a0c3e5b', 'f2b1d4e6c'];
const ROOMS = 30;

/** What every room of the guest house has. */
const furniture = [
  ['Ceiling', 'CACD'],
  ['Bed Lamp', 'CL5'],
  ['Desk Lamp', 'CL5'],
  ['Mirror', 'CACDSW'],
  ['Entry', 'CACD'],
  ['Kettle', 'CGPO'],
  ['Fan', 'CACR'],
  ['Heater', 'CGPOTC H'],
  ['Blind', 'CACRB'],
  ['Curtain', 'CACRB'],
] as const;

/** A guest house with 300 devices, to see how long lists hold up. */
export function large(): Household {
  const numbers = Array.from({ length: ROOMS }, (_, index) => index + 1);
  const rows = HUBS.flatMap((uid, half) => {
    // The first hub takes slice(0, 15), rooms 1 to 15; the second slice(15, 30), rooms 16 to 30.
    const rooms = numbers.slice((half * ROOMS) / 2, ((half + 1) * ROOMS) / 2);
    const devices = rooms.flatMap((room) =>
      furniture.map(([name, Type], index) => ({
        name: `${room} ${name}`,
        Type,
        roomId: `91${String(room).padStart(2, '0')}`,
        On: (room + index) % 3 === 0,
      })),
    );
    // Eight of the 15 rooms have a zone: suites 1 to 8 and 16 to 23.
    const zones = rooms
      .slice(0, 8)
      .map((room) => ({ name: `Suite ${room}`, roomId: `91${String(room).padStart(2, '0')}` }));
    return [
      ...part.hub(uid, { DeviceName: `Wing ${half + 1}`, IP: `192.168.1.${50 + half}` }),
      ...part.ducted(uid, { name: `Wing ${half + 1} Air`, unitBrand: 'Fujitsu', cpuType: '0' }, ...zones),
      ...part.deviceSystem(uid, { name: `Wing ${half + 1}` }),
      ...part.device(uid, ...devices),
    ];
  });

  return {
    rows: [
      ...rows,
      ...place(rows, {
        id: '91',
        name: 'Guest House',
        systems: HUBS,
        rooms: numbers.map((room) => `Suite ${room}`),
        pinned: ['Wing 1 Air', 'Wing 2 Air', '1 Ceiling'],
      }),
    ],
    user: user({ email: 'kim@example.org', token: 'simulated', stored: true, firstName: 'Kim', lastName: 'Lee' }),
    systems: HUBS.map((uid, half) => reachable(uid, `Wing ${half + 1}`)),
  };
}
