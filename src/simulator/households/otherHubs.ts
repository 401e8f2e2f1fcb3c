/** The smaller systems of the family: a flat and a pool house in the garden, and a house at the beach. */
import * as part from './parts';
import { span } from './parts';

export const FLAT = 'b7c9d0e1f';
export const POOL_HOUSE = 'c30fa58b1';
export const BEACH_HOUSE = 'd94b6e2a7';

export const flat = () => [
  ...part.hub(FLAT, { DeviceName: 'Granny Flat', flag: '0', IP: '192.168.1.41' }),
  ...part.ducted(
    FLAT,
    {
      name: 'Flat Air',
      controllerId: '418205530',
      unitBrand: 'Mitsubishi Electric',
      brandSet: 5,
      fanType: '4-speed',
      power: false,
      mode: 'Heat',
      setpoint: 22,
      returnAirTemp: 21.3,
      supplyAirTemp: 21,
      controlSensor: 'zones',
      UnitCapacity: 7,
      FanCapacity: 380,
      modelNo: 'PEAD-M71JAA',
    },
    { name: 'Flat Living', Mode: 'Off', roomId: '9110', setpoint: 22, temperature: 21.2, Area: 26 },
    { name: 'Flat Bedroom', Mode: 'Off', roomId: '9110', setpoint: 21, temperature: 20.8, Area: 14 },
  ),
  ...part.acFavourites(FLAT, { name: 'Warm Evening', modeCode: 2, fanCode: 4, setpoint: 22 }),
  ...part.deviceSystem(FLAT, { name: 'Granny Flat', cpuId: '418205530' }),
  ...part.device(
    FLAT,
    { name: 'Flat Lights', Type: 'CACDSW', roomId: '9110', Brig: 80 },
    { name: 'Warm Blanket', Type: 'CGPO', roomId: '9110' },
    { name: 'Panel Heater', Type: 'CVFCTC H', roomId: '9110', TcSet: 20, temperature: 20.6 },
    // Something has gone from the place before it.
    { idx: '4', name: 'Flat Entry', Type: 'CVFCDS', roomId: '9110', pulse: 6 },
  ),
  ...part.deviceFavourites(FLAT),
];

/** One outdoor unit with three indoor units; the first one is what the AC system row stands for. */
export const poolHouse = () => [
  ...part.hub(POOL_HOUSE, { DeviceName: 'Pool House', IP: '192.168.1.42' }),
  ...part.acSystem(POOL_HOUSE, {
    name: 'Pool House Air',
    controllerId: '418209902',
    unitBrand: 'Gree',
    brandSet: 25,
    cpuType: '873',
    hasVrf: true,
    NoOfZones: 0,
    NoOfConstants: 0,
    setpoint: 24,
    fanSpeed: 'Low',
  }),
  ...part.vrfSystem(POOL_HOUSE, { NoOfFCUs: 3, FCUIdxs: ['0', '1', '2'] }),
  ...part.vrfUnit(
    POOL_HOUSE,
    { name: 'Pool Lounge', On: true, FCUSetpoint: 24, temperature: 24.7, fanSpeed: 'Low', swing: 2, hostId: '1' },
    { name: 'Gym', On: true, FCUSetpoint: 21, temperature: 22.3, fanSpeed: 'High', hostId: '2' },
    { name: 'Guest Room', mode: 'Heat', FCUSetpoint: 22, temperature: 21.9, controlSensor: 'wireless', hostId: '3' },
  ),
  ...part.vrfFavourites(POOL_HOUSE, {
    name: 'Workout',
    unitSettings: [
      { index: 0, member: true, on: true, mode: 1, fan: 1, setpoint: 24, swing: 2 },
      { index: 1, member: true, on: true, mode: 1, fan: 3, setpoint: 20, swing: 0 },
    ],
  }),
  ...part.deviceSystem(POOL_HOUSE, { name: 'Pool House', cpuId: '418209902' }),
  ...part.device(
    POOL_HOUSE,
    { name: 'Pool Lights', Type: 'CL5', roomId: '9109', On: true, colourMode: true, red: 20, green: 180, blue: 255 },
    { name: 'Spa Pump', Type: 'CVFC', roomId: '9109' },
  ),
  ...part.deviceFavourites(POOL_HOUSE),
];

/** Far away: reached through the cloud only. Its cooler works with water, and has two zones of its own. */
export const beachHouse = () =>
  part.farAway([
    ...part.hub(BEACH_HOUSE, {
      DeviceName: 'Beach House',
      flag: '0',
      City: 'Yallingup',
      GPS: '-33.6400,115.0333',
      IP: '',
    }),
    ...part.acSystem(BEACH_HOUSE, {
      name: 'Evap Cooler',
      controllerId: '418211064',
      unitBrand: 'Braemer',
      brandSet: 14,
      cpuType: '2',
      power: false,
      returnAirTemp: 26.4,
    }),
    ...part.zone(
      BEACH_HOUSE,
      { idx: '11', name: 'Downstairs', roomId: '9201', Mode: 'Off', ZoneType: 'opcl', SensType: 255, temperature: 0 },
      { idx: '12', name: 'Loft', roomId: '9202', Mode: 'Off', ZoneType: 'opcl', SensType: 255, temperature: 0 },
    ),
    ...part.acFavourites(BEACH_HOUSE, {
      name: 'Arrival',
      evapSettings: { setpoint: 24, fanPercent: 50, rest: '0' },
      modeCode: 5,
    }),
    ...part.deviceSystem(BEACH_HOUSE, { name: 'Beach House', cpuId: '418211064' }),
    ...part.device(
      BEACH_HOUSE,
      { name: 'Deck Lights', Type: 'CACD', roomId: '9203', Brig: 50 },
      { name: 'Loft Lamp', Type: 'CL5', roomId: '9202', colourTemp: 100 },
      { name: 'Boat Shed', Type: 'CACRGD', roomId: '9203', Reed: 'Open' },
      { name: 'Bore Pump', Type: 'CACR', roomId: '9203' },
      { name: 'Shutters', Type: 'CACRB', roomId: '9201' },
    ),
    ...part.deviceFavourites(BEACH_HOUSE),
    ...part.irrigationSystem(BEACH_HOUSE, { name: 'Dune Garden', NoOfStations: 2, RainWait: 'Wait 2 Days' }),
    ...part.station(BEACH_HOUSE, { name: 'Lawn', roomId: '9203' }, { name: 'Fruit Trees', roomId: '9203' }),
    ...part.programs(BEACH_HOUSE, {
      name: 'Weekly',
      enabled: true,
      times: span('6:00'),
      days: 8,
      runtimes: [25, 30],
    }),
  ]);
