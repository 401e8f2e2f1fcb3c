/** Kim and Alex Lee with their children: everything the maker sells, in the state of a summer evening. */
import { sharingKey, writeSharing } from '../cloud/hubSharing';
import { CLOUD } from '../home';
import type { Household } from '../household';
import { entertainment, globalScenes, library, reachable, recipes, user, weatherAt } from './account';
import { HOME, homeRooms, leeHome } from './leeHome';
import { BEACH_HOUSE, beachHouse, FLAT, flat, POOL_HOUSE, poolHouse } from './otherHubs';
import * as part from './parts';
import { span } from './parts';
import { place } from './places';
import { securityEvents } from './securityEvents';

/**
 * Member keys start with the id of a hub, so one scene can reach several. globalScenes appends the
 * rest: the first lamp of 'All Off' becomes the key, then _%0|||["%0",["0"]]. The numbers after
 * lamps, plugs and blinds are positions in the device list of leeHome.ts: 0 is Living Lamp, 3
 * Kitchen Bench, 14 Coffee Machine, 19 Living Blinds. Moving a device there makes a scene act on
 * another one.
 */
const scenes = () =>
  globalScenes(
    {
      name: 'All Off',
      pinPlace: '91',
      members: {
        [`${HOME}_halvio2_systemsettings_0_power`]: ['0'],
        [`${FLAT}_halvio2_systemsettings_0_power`]: ['0'],
        [`${HOME}_lumbrel_lamps_0_power`]: ['0'],
        [`${HOME}_lumbrel_lamps_3_power`]: ['0'],
        [`${HOME}_lumbrel_lamps_4_power`]: ['0'],
        [`${HOME}_lumbrel_plugs_14_power`]: ['0'],
      },
    },
    {
      name: 'Pool Party',
      schedule: { enabled: false, times: span('17:00', '22:00'), days: 64 },
      members: {
        [`${POOL_HOUSE}_lumbrel_lamps_0_color`]: [[20, 180, 255, 1]],
        [`${POOL_HOUSE}_vrf_fcus_0_power`]: ['1'],
        [`${HOME}_lumbrel_lamps_13_fx`]: ['4'],
        [`${HOME}_lumbrel_blinds_19_openClose`]: ['100'],
      },
    },
    {
      name: 'Beach Weekend',
      owner: 'Sam Okafor',
      members: { [`${BEACH_HOUSE}_halvio2_systemsettings_0_power`]: ['1'] },
    },
  );

/**
 * The texts in when and does go into the row unchanged, triggers first, and recipes counts them
 * itself. Ids follow the position: 'Garage left open' is r1041 and 'Storm at the beach house'
 * r1045, so a rule inserted in between renumbers those after it. Some values occur twice and have
 * to change together: 1430 stands in both the key and the comparison of its trigger, and perth6000
 * and yallingup6282 are also the placeKey of the weather rows in family().
 */
const rules = () =>
  recipes(
    {
      name: 'Garage left open',
      description: 'Tells us when the garage is open for a quarter of an hour',
      when: [`${HOME}_lumbrel_doors_21_Reed|||%gdi||=||0`],
      does: [`${CLOUD}_farreach_posts_Q2xvdWQ=_notification|||%0||The garage door is still open`],
    },
    {
      name: 'Porch light at sunset',
      when: [`${CLOUD}_clock_sunset_0_8|||%2t||=||-10||127||0||0`],
      does: [`${HOME}_lumbrel_lamps_12_power_%0|||%0||1`, `${HOME}_lumbrel_lamps_12_brightness_%0|||%0||60`],
    },
    {
      name: 'Cool before school ends',
      when: [
        `${CLOUD}_clock_time_0_1430|||%2t||=||1430||62||0||0`,
        `${HOME}_halvio2_systemsettings_0_Temp|||%i||>||2600`,
      ],
      does: [
        `${HOME}_halvio2_systemsettings_0_power_%0|||%0||1`,
        `${HOME}_halvio2_systemsettings_0_setpoint_%0|||%0||=,23`,
      ],
    },
    {
      name: 'No watering in the rain',
      enabled: false,
      when: ['999999999_weather_wx_perth6000_F1Icon|||%i||=||+2'],
      does: [`${HOME}_sprell_system_0_rainWait_%0|||%0||2`],
    },
    {
      name: 'Storm at the beach house',
      owner: 'Sam Okafor',
      when: ['999999999_weather_wx_yallingup6282_Icon|||%i||=||+2'],
      does: [`${BEACH_HOUSE}_lumbrel_blinds_4_openClose_%0|||%0||0`],
    },
  );

/**
 * Shared by the user lists of the house and of the pool house. The const assertion keeps id and
 * status as literal types instead of widening them to string.
 */
const kim = { firstName: 'Kim', lastName: 'Lee', id: '1', status: '2', email: 'kim@example.org' } as const;

/** Who uses the hub of the house. */
export const atHome = {
  [sharingKey(HOME)]: writeSharing([
    kim,
    { firstName: 'Alex', lastName: 'Lee', id: '2', status: '2', email: 'alex@example.org' },
  ]),
};

/** Robin from next door has been asked to look after the flat. */
export const neighbour = (): Household => ({
  rows: part.farAway(flat()).map((row) => row.map((text, index) => (index === 5 && text.startsWith('9') ? '' : text))),
  user: user({ email: 'robin@example.org', token: 'simulated', stored: true, firstName: 'Robin', lastName: 'Falk' }),
  systems: [reachable(FLAT, 'Granny Flat', 'invited')],
});

/**
 * The rows are gathered in two groups, because place() is called once for the home and once for
 * the beach house, each time with the rows of that group. Security events, entertainment, rules
 * and weather stay outside both groups.
 */
export function family(): Household {
  // Seconds, not milliseconds. Read once, so that the security events and both weather reports
  // agree on the present moment.
  const now = Math.floor(Date.now() / 1000);
  // The scenes count as rows of the home, including 'Beach Weekend', whose one member is at the
  // beach house.
  const home = [...leeHome(), ...flat(), ...poolHouse(), ...scenes()];
  const beach = beachHouse();

  // The pinned names repeat names given to rows in other files, such as 'Living Lamp' in
  // leeHome.ts, so a renaming has to be made here too. In systems, the sharing argument ends up in
  // HasWaitinglist: 2 for the house, 0 for the flat, 1 for the pool house. The beach house is open
  // to a guest, which gives owned false and status 1 instead of 2. The playlist takes the first
  // three tracks, with ids 3001 to 3003.
  return {
    rows: [
      ...home,
      ...beach,
      ...securityEvents(now),
      entertainment([`${HOME}||RINCON0101||1`]),
      ...rules(),
      ...weatherAt([HOME, FLAT, POOL_HOUSE], {
        placeKey: 'perth6000',
        place: 'Perth',
        Icon: 0,
        Temp: 31.4,
        MinTemp: 18,
        MaxTemp: 34,
        RH: 38,
        AQI: 22,
        UV: 9,
        F1Icon: 1,
        F1MinTemp: 17,
        F1MaxTemp: 29,
        Sunrise: 512,
        Sunset: 1924,
        Available: now,
      }),
      ...weatherAt([BEACH_HOUSE], {
        placeKey: 'yallingup6282',
        place: 'Yallingup',
        Icon: 4,
        Temp: 23.1,
        MinTemp: 15,
        MaxTemp: 25,
        RH: 64,
        AQI: 9,
        UV: 8,
        F1Icon: 2,
        F1MinTemp: 14,
        F1MaxTemp: 22,
        Sunrise: 514,
        Sunset: 1931,
        Available: now,
      }),
      ...place(home, {
        id: '91',
        name: 'Home',
        systems: [HOME, FLAT, POOL_HOUSE],
        rooms: homeRooms,
        pinnedRooms: ['Living', 'Kitchen', 'Main Bedroom', 'Garden'],
        pinned: [
          'Ducted Air',
          'Living',
          'Main Bedroom',
          'Living Lamp',
          'Kitchen Bench',
          'Living Blinds',
          'Garage Door',
          'Front Door Lock',
          'Front Lawn',
          'Solar',
          'Front Door',
          'Sunroom',
        ],
      }),
      ...place(beach, {
        id: '92',
        name: 'Beach House',
        systems: [BEACH_HOUSE],
        rooms: ['Downstairs', 'Loft', 'Outside'],
        pinnedRooms: ['Outside'],
        pinned: ['Evap Cooler', 'Deck Lights', 'Boat Shed', 'Lawn'],
      }),
    ],
    user: user({
      email: 'kim@example.org',
      token: 'simulated-access-token',
      stored: true,
      firstName: 'Kim',
      lastName: 'Lee',
      address: '1 Hill St',
      suburb: 'Perth',
      state: 'WA',
      country: 'Australia',
      links: [false, true, false, false, false],
    }),
    systems: [
      reachable(HOME, 'Home', 'owner', 'shared'),
      reachable(FLAT, 'Granny Flat'),
      reachable(POOL_HOUSE, 'Pool House', 'owner', 'asked'),
      reachable(BEACH_HOUSE, 'Beach House', 'guest'),
    ],
    keys: {
      ...atHome,
      [sharingKey(POOL_HOUSE)]: writeSharing([
        kim,
        { firstName: 'Sam', lastName: 'Okafor', id: '3', status: '1', email: 'sam@example.org' },
      ]),
    },
    playlist: library.slice(0, 3),
  };
}
