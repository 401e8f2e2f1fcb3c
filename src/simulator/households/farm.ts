/** The farm of Kim's parents: each building is cooled and heated by another make, each with settings of its own. */
import type { Household } from '../household';
import { reachable, user, weatherAt } from './account';
import * as part from './parts';
import { place } from './places';

const FARMHOUSE = '1f3a5c7e9';
const COTTAGE = '2a4b6c8d0';
const WORKSHOP = '3b5c7d9e1';
const CELLAR = '4c6d8e0f2';
const SHED = '5d7e9f1a3';
const OFFICE = '6e8f0a2b4';

/**
 * The order matters: the position of a building gives its room id and the last number of its hub's
 * address. The const assertion keeps the pairs as tuples, so that uid and name can be taken apart
 * with their own types.
 */
const buildings = [
  [FARMHOUSE, 'Farmhouse'],
  [COTTAGE, 'Cottage'],
  [WORKSHOP, 'Workshop'],
  [CELLAR, 'Wine Cellar'],
  [SHED, 'Packing Shed'],
  [OFFICE, 'Farm Office'],
] as const;
/**
 * A room id is the id of the place, 91, and the position in two digits, counted from 1: the
 * farmhouse is 9101, the office 9106. The prefix has to match the id handed to place() in farm(),
 * where the room names come from the same list in the same order.
 */
const [farmhouse, cottage, workshop, cellar, shed, office] = buildings.map(
  (_, index) => `91${`${index + 1}`.padStart(2, '0')}`,
);

/**
 * Several units differ on purpose from the table of their make in brands.ts: Brivis has ConfigMode
 * 2 here and 0 there, Temperzone has setpoints of 20 and 26 instead of 35 and 10, Fennow/Midea a
 * staticPressure of 3 instead of 2. 'Gas Heat' occurs twice, with gasHeatType 3 and 11. The cellar
 * has no zones, so it is a bare acSystem. So is the shed, whose two zones are added with idx 11
 * and 12, the last of the 13 that a cooler counts.
 */
const airConditioners = () => [
  ...part.ducted(
    FARMHOUSE,
    {
      name: 'Farmhouse Air',
      roomId: farmhouse,
      unitBrand: 'Brivis',
      brandSet: 27,
      gasHeatType: 2,
      mode: 'Auto',
      fanSpeed: 'Quiet',
      setpoint: 22.5,
      Extra: part.extra({ ConfigMode: 2 }),
    },
    { name: 'Sitting Room', roomId: farmhouse, setpoint: 22.5, temperature: 23.1, Area: 36 },
    { name: 'Farm Kitchen', roomId: farmhouse, setpoint: 22, temperature: 23.8, Area: 30 },
    { name: 'Pat & June', roomId: farmhouse, setpoint: 21, temperature: 22.2, Area: 18 },
  ),
  ...part.ducted(
    COTTAGE,
    {
      name: 'Cottage Air',
      roomId: cottage,
      unitBrand: 'Temperzone',
      brandSet: 11,
      fanType: 'var-speed',
      Extra: part.extra({ HeatSetpoint: 20, CoolSetpoint: 26 }), // an app without limits has set them
    },
    { name: 'Cottage Living', roomId: cottage, Area: 24 },
    { name: 'Cottage Bed', roomId: cottage, Mode: 'Closed', resumeMode: 'Closed', Area: 14 },
  ),
  ...part.ducted(
    WORKSHOP,
    {
      name: 'Workshop Air',
      roomId: workshop,
      unitBrand: 'Gas Heat',
      brandSet: 12,
      gasHeatType: 3,
      mode: 'Cool',
      fanSpeed: 'Low',
      setpoint: 25,
    },
    { name: 'Benches', roomId: workshop, setpoint: 25, temperature: 26.3, Area: 60 },
    { name: 'Paint Room', roomId: workshop, setpoint: 24, temperature: 24.4, Area: 20 },
  ),
  ...part.acSystem(CELLAR, {
    name: 'Cellar Air',
    roomId: cellar,
    unitBrand: 'Gas Heat',
    brandSet: 12,
    gasHeatType: 11,
    mode: 'Vent',
    fanSpeed: 'Medium',
    NoOfZones: 0,
    NoOfConstants: 0,
    setpoint: 16,
    returnAirTemp: 16.4,
    supplyAirTemp: 0,
    humidity: 64,
    eco2: 710,
    voc: 180,
    Extra: part.extra({ UseRhControl: true, RhSetpoint: 65, UseVcosControl: true }),
  }),
  ...part.acSystem(SHED, {
    name: 'Shed Cooler',
    roomId: shed,
    unitBrand: 'Braemer',
    brandSet: 14,
    cpuType: '2',
    returnAirTemp: 28.6,
    setpoint: 26,
    Extra: part.extra({ State: 'Cooling', FanSpeed: 70, RhRead: 52 }),
  }),
  ...part.zone(
    SHED,
    {
      idx: '11',
      name: 'Packing Line',
      roomId: shed,
      Mode: 'Open',
      resumeMode: 'Open',
      ZoneType: 'opcl',
      SensType: 255,
      temperature: 0,
    },
    {
      idx: '12',
      name: 'Loading Bay',
      roomId: shed,
      Mode: 'Closed',
      resumeMode: 'Closed',
      ZoneType: 'opcl',
      SensType: 255,
      temperature: 0,
    },
  ),
  ...part.ducted(
    OFFICE,
    {
      name: 'Office Air',
      roomId: office,
      unitBrand: 'Fennow/Midea',
      brandSet: 19,
      oemCode: '8',
      power: false,
      staticPressure: 3,
    },
    { name: 'Desks', roomId: office, Mode: 'Off', Area: 16 },
  ),
];

/**
 * The hub, its favourites and its device system are the same for all six buildings and come from a
 * loop; what differs between them is added after it.
 */
export function farm(): Household {
  // Kept in a variable because it is needed twice: as part of the result and as the rows that
  // place() works on. The addresses of the hubs end in 70 to 75, by position.
  const rows = [
    ...buildings.flatMap(([uid, name], index) => [
      ...part.hub(uid, { DeviceName: name, IP: `192.168.1.${70 + index}`, City: 'York', GPS: '-31.8880,116.7680' }),
      ...part.acFavourites(uid),
      ...part.deviceSystem(uid, { name }),
      ...part.deviceFavourites(uid),
    ]),
    ...airConditioners(),
    ...part.device(
      FARMHOUSE,
      { name: 'Verandah', Type: 'CACD', roomId: farmhouse, On: true, Brig: 60 },
      { name: 'Yard Light', Type: 'CACDSW', roomId: farmhouse },
    ),
    ...part.device(WORKSHOP, { name: 'Compressor', Type: 'CACR', roomId: workshop }),
    ...part.device(SHED, { name: 'Roller Door', Type: 'CACRGD', roomId: shed }),
  ];
  // Serves both the weather, which gets one row for each hub, and the place.
  const systems = buildings.map(([uid]) => uid);
  // The pinned names have to match the air conditioners above. Without further arguments,
  // reachable() makes all six systems owned and not shared.
  return {
    rows: [
      ...rows,
      ...weatherAt(systems, {
        placeKey: 'york6302',
        place: 'York',
        Icon: 0,
        Temp: 33.8,
        MinTemp: 16,
        MaxTemp: 36,
        RH: 24,
        AQI: 12,
        UV: 10,
        F1Icon: 0,
        F1MinTemp: 17,
        F1MaxTemp: 35,
        Sunrise: 508,
        Sunset: 1920,
        Available: Math.floor(Date.now() / 1000),
      }),
      ...place(rows, {
        id: '91',
        name: 'Lee Farm',
        systems,
        rooms: buildings.map(([, name]) => name),
        pinnedRooms: ['Farmhouse'],
        pinned: ['Farmhouse Air', 'Cottage Air', 'Workshop Air', 'Cellar Air', 'Shed Cooler', 'Office Air'],
      }),
    ],
    user: user({ email: 'kim@example.org', token: 'simulated', stored: true, firstName: 'Kim', lastName: 'Lee' }),
    systems: buildings.map(([uid, name]) => reachable(uid, name)),
  };
}
