/** The house of the family: its hub carries almost every kind of system. */
import type { deviceFavourite, ValuesOf } from '../../protocol';
import * as part from './parts';
import { EVERY_DAY, SCHOOL_DAYS, span } from './parts';

/**
 * Also the start of the member keys in the scenes and rules of family.ts, which import it.
 */
export const HOME = 'a1b2c3d4e';

/**
 * The order fixes the room ids, and family.ts hands the same list to place() under the id 91. A
 * room put in the middle would shift the ids of those after it; add new ones at the end.
 */
export const homeRooms = [
  'Living',
  'Kitchen',
  'Main Bedroom',
  "Nora's Room",
  "Theo's Room",
  'Study',
  'Bathroom',
  'Garage',
  'Garden',
  'Granny Flat',
];
/**
 * Position from 1 in two digits after the 91 of the place: Living is 9101, Garden 9109. The tenth
 * room, Granny Flat, is left out, as nothing built here stands in it.
 */
const [living, kitchen, bedroom, nora, theo, study, bathroom, garage, garden] = homeRooms.map(
  (_, i) => `91${String(i + 1).padStart(2, '0')}`,
);

/**
 * The zones are known by their position, from 0 for Living to 7 for Laundry, and the favourites
 * below refer to them that way. Hallway, the constant one, has to stay at 6, which zoneSettings
 * tests for. Study, Hallway and Laundry are given SensType 255, a temperature of 0 and no
 * setpoint.
 */
const climate = () =>
  part.ducted(
    HOME,
    {
      name: 'Ducted Air',
      unitBrand: 'Fujitsu',
      brandSet: 3,
      cpuType: '0',
      wendex: 'WendexOff',
      voc: 140,
      eco2: 612,
      humidity: 47,
      filterReminder: 'filter',
      modelNo: 'ARTG54LHTA',
      serialNo: 'R0044187',
    },
    { name: 'Living', roomId: living, setpoint: 23.5, temperature: 23.9, Area: 42 },
    { name: 'Kitchen', roomId: kitchen, setpoint: 23, temperature: 24.6, SensType: 3, humidity: 51, Area: 24 },
    {
      name: 'Main Bedroom',
      roomId: bedroom,
      setpoint: 22,
      temperature: 22.8,
      SensType: 3,
      humidity: 46,
      battery: 1,
      rfSignal: 1,
      Area: 22,
    },
    { name: "Nora's Room", roomId: nora, setpoint: 23, temperature: 23.2, maxAir: 80, Area: 14 },
    { name: "Theo's Room", roomId: theo, Mode: 'Closed', resumeMode: 'Closed', temperature: 25.1, damperPosition: 0 },
    {
      name: 'Study',
      roomId: study,
      Mode: 'Open',
      resumeMode: 'Open',
      ZoneType: 'opcl',
      SensType: 255,
      temperature: 0,
      damperPosition: 100,
      Area: 12,
    },
    {
      name: 'Hallway',
      ZoneType: 'const',
      Const: 0,
      constantActive: true,
      Mode: 'Open',
      resumeMode: 'Open',
      SensType: 255,
      temperature: 0,
      Area: 16,
    },
    {
      name: 'Laundry',
      Bypass: true,
      ZoneType: 'const',
      Mode: 'Open',
      resumeMode: 'Open',
      SensType: 255,
      temperature: 0,
      damperPosition: 20,
      Area: 1,
    },
  );

/** These zones run by temperature; the others are closed, the constant one stays constant. */
const zoneSettings = (setpoints: Readonly<Record<number, number>>) =>
  Array.from({ length: 14 }, (_, zone) => ({
    mode: setpoints[zone] ? 3 : zone === 6 ? 4 : 2,
    setpoint: setpoints[zone] ?? 23,
  }));

/**
 * The keys are zone positions. 'Good Night' sets 2, 3 and 4, the three bedrooms, to mode 3 with
 * their setpoints; Hallway gets mode 4 and the rest mode 2 with 23. The list has 14 entries
 * although the house has eight zones. A setpoint of 0 would count as missing, since it is tested
 * for truth. The roomId 91 is the whole place, not a room.
 */
const climateFavourites = () =>
  part.acFavourites(
    HOME,
    {
      name: 'Good Night',
      roomId: '91',
      enabled: true,
      times: span('21:30', '6:30'),
      days: EVERY_DAY,
      zoneSettings: zoneSettings({ 2: 21.5, 3: 22.5, 4: 22.5 }),
      modeCode: 1,
      fanCode: 1,
      setpoint: 22,
    },
    {
      name: 'School Morning',
      enabled: true,
      times: span('6:45', '8:15'),
      days: SCHOOL_DAYS,
      zoneSettings: zoneSettings({ 0: 23, 1: 23, 3: 23, 4: 23 }),
      modeCode: 5,
      fanCode: 4,
      setpoint: 23,
    },
  );

/** The devices in the order of their indexes: favourites and cameras count on it. */
const devices = [
  { name: 'Living Lamp', Type: 'CL5', roomId: living, On: true, Brig: 65, colourTemp: 80, Group: 1 },
  {
    name: 'TV Backlight',
    Type: 'CL5',
    roomId: living,
    colourMode: true,
    red: 40,
    green: 90,
    blue: 255,
    Group: 1,
    Fx: 7,
  },
  { name: 'Reading Corner', Type: 'CACD', roomId: living, Brig: 40, Group: 1 },
  { name: 'Kitchen Bench', Type: 'CACD', roomId: kitchen, On: true, Brig: 90, Group: 2 },
  { name: 'Dining Pendant', Type: 'CACD', roomId: kitchen, On: true, Brig: 55, Group: 2, brigLimit: 10 },
  { name: 'Hallway Lights', Type: 'CACDSW', qelsor: true, occAutoOn: true, Group: 3 },
  { name: 'Bedside Kim', Type: 'CL5', roomId: bedroom, colourTemp: 100, Brig: 25, Group: 4 },
  { name: 'Bedside Alex', Type: 'CL5', roomId: bedroom, colourTemp: 100, Brig: 25, Group: 4 },
  {
    name: "Nora's Moon",
    Type: 'CL5',
    roomId: nora,
    On: true,
    Brig: 12,
    colourMode: true,
    red: 255,
    green: 150,
    blue: 190,
    alarmOn: true,
    alarmHour: 6,
    alarmMinute: 50,
    alarmDays: SCHOOL_DAYS,
  },
  { name: "Theo's Desk", Type: 'CACD', roomId: theo, Brig: 100 },
  { name: 'Study Downlight', Type: 'CACDSW', roomId: study, layoutPage: 0, switchType: 1, ledMode: 0 },
  { name: 'Bathroom Mirror', Type: 'CACD', roomId: bathroom, Brig: 70, layoutPage: 0 },
  { name: 'Porch Light', Type: 'CACDSW', On: true, Brig: 60, alarmOn: false, layoutPage: 1 },
  { name: 'Garden Lights', Type: 'CL5', roomId: garden, Fx: 4, link: false, layoutPage: 1 },
  { name: 'Coffee Machine', Type: 'CGPO', roomId: kitchen },
  { name: 'Xmas Tree', Type: 'CGPO', roomId: living, On: true },
  { name: 'Pool Pump', Type: 'CACR', roomId: garden, On: true },
  { name: 'Exhaust Fan', Type: 'CACRSW', roomId: bathroom },
  { name: 'Gate Intercom', Type: 'CVFC', On: true },
  { name: 'Living Blinds', Type: 'CACRB', roomId: living, Pos: 100, blindAllOff: 2 },
  { name: 'Bedroom Blind', Type: 'CACRB', roomId: bedroom, Pos: 35, blindAllOn: 1, blindAllOff: 2 },
  { name: 'Garage Door', Type: 'CGDO', roomId: garage, Reed: 'Closed', Group: 6 },
  { name: 'Side Gate', Type: 'CACRDS', roomId: garden, Reed: 'Closed', pulse: 10 },
  { name: 'Towel Rail', Type: 'CGPOTC H', roomId: bathroom, TcSet: 24, temperature: 21.4 },
  { name: 'Wine Fridge', Type: 'CACRTC C', roomId: kitchen, On: true, TcSet: 15, temperature: 15.6 },
  { name: 'Fireplace', Type: 'CGFPR', roomId: living, TcSet: 21, temperature: 23.6 },
] satisfies Parameters<typeof part.device>[1][];

/**
 * Four switches with ever fewer buttons: the first leaves NoBut out and fills three button pairs,
 * the others have 2, 1 and 0.
 */
const switches = () =>
  part.wallSwitch(
    HOME,
    {
      sensors: 27,
      But1Sys: 1,
      But1No: 1,
      But2Sys: 2,
      But2No: 0,
      But3Sys: 4,
      But3No: 0,
      LiNo: 1,
      OccSys: 1,
      OccNo: 3,
    },
    { sensors: 2, NoBut: 2, But1Sys: 1, But1No: 2, But2Sys: 3, But2No: 1 },
    { sensors: 1, NoBut: 1, But1Sys: 1, But1No: 4, Batt: 1 },
    { sensors: 0, NoBut: 0, But1Sys: 1, But1No: 6 },
  );

/**
 * The type of one entry in the deviceSettings of a favourite; NonNullable takes away the undefined
 * or null that looking up an entry may add.
 */
type Light = NonNullable<ValuesOf<typeof deviceFavourite>['deviceSettings'][number]>;

/**
 * A complete setting from which the others are spread. Because member is true, using it as it
 * stands means that the favourite switches the device off, which is not the same as leaving the
 * device out. The object itself is put into several favourites, so it must not be changed in
 * place.
 */
const off: Light = {
  on: false,
  brightness: 100,
  colourTemp: 50,
  red: 0,
  green: 0,
  blue: 0,
  effect: 0,
  colourMode: false,
  effectSpeed: 2,
  member: true,
};
/**
 * Stays in white mode, as colourMode comes from off. For a colour, spread the result and override
 * it, as 'Movie Night' does for the TV Backlight.
 */
const dimmed = (brightness: number): Light => ({ ...off, on: true, brightness, colourTemp: 90 });

/**
 * Gives one entry for each device, in device order, since an entry carries no name or index of its
 * own. 'Movie Night' names four devices, so entries 0, 1, 2 and 19 are members and the other 22
 * are not. A name that no device has is dropped without an error, so check the spelling when
 * renaming.
 */
const lightSettings = (members: Readonly<Record<string, Light>>) =>
  devices.map(({ name }) => members[name] ?? { ...off, member: false });

/**
 * Favourites count by position too. The four empty ones fill 4 to 7, so that 'Pool Runs' lands on
 * 8, the number found in the loads of 'Pool From Sun'. 'Lights Out' takes the first twelve
 * devices, up to Bathroom Mirror, and so leaves Porch Light and Garden Lights alone.
 */
const lightFavourites = () =>
  part.deviceFavourites(
    HOME,
    {
      name: 'Movie Night',
      roomId: living,
      deviceSettings: lightSettings({
        'Living Lamp': dimmed(15),
        'TV Backlight': { ...dimmed(60), colourMode: true, red: 40, green: 90, blue: 255 },
        'Reading Corner': off,
        'Living Blinds': { ...off, on: true, colourTemp: 0, red: 1 },
      }),
    },
    {
      name: 'Dinner',
      roomId: '91',
      deviceSettings: lightSettings({ 'Kitchen Bench': dimmed(30), 'Dining Pendant': dimmed(70) }),
    },
    {
      name: 'Evening Lights',
      enabled: true,
      times: span('18:15', '23:00'),
      days: EVERY_DAY,
      deviceSettings: lightSettings({ 'Porch Light': dimmed(60), 'Garden Lights': dimmed(80) }),
    },
    {
      name: 'Lights Out',
      roomId: '91',
      deviceSettings: lightSettings(Object.fromEntries(devices.slice(0, 12).map(({ name }) => [name, off]))),
    },
    ...Array<object>(4).fill({}),
    { name: 'Pool Runs', deviceSettings: lightSettings({ 'Pool Pump': { ...off, on: true } }) },
  );

/**
 * Runtimes follow the order of the stations and need one number for each of the six. For 'Lawns',
 * 18, 22, 0, 0, 8, 0 means Front Lawn 18, Back Lawn 22 and Hedge 8 minutes. A station added here
 * also needs a higher NoOfStations and a longer list in all three programs.
 */
const watering = () => [
  ...part.irrigationSystem(HOME, { name: 'Garden', NoOfStations: 6, Ratio: -10, fault: '0' }),
  ...part.station(
    HOME,
    { name: 'Front Lawn', roomId: garden, runMinutes: 18, Soak: true },
    { name: 'Back Lawn', roomId: garden, runMinutes: 22, Soak: true },
    { name: 'Rose Bed', roomId: garden, runMinutes: 10 },
    { name: 'Veggie Patch', roomId: garden, runMinutes: 12, daysSinceRun: 0 },
    { name: 'Hedge', roomId: garden, runMinutes: 8, daysSinceRun: 4 },
    { name: 'Pots', roomId: garden, Mode: 2, runMinutes: 5, daysSinceRun: 7 },
  ),
  ...part.programs(
    HOME,
    { name: 'Lawns', enabled: true, times: span('5:30'), days: 42, runtimes: [18, 22, 0, 0, 8, 0] },
    { name: 'Veggies Daily', enabled: true, times: span('6:45'), days: EVERY_DAY, runtimes: [0, 0, 0, 12, 0, 0] },
    { name: 'Hot Day Extra', roomId: garden, runtimes: [6, 6, 5, 8, 0, 5] },
  ),
];

/**
 * AddToTotal is undefined on purpose for the grid: in an object spread, an explicit undefined
 * replaces an earlier value, while a missing member would let it stand.
 */
const power = () => [
  ...part.powerMonitor(HOME, { name: 'Power' }),
  ...part.powerChannel(
    HOME,
    { name: 'Grid', Pwr: 1460, AddToTotal: undefined },
    { name: 'Solar', Pwr: 3890, Generate: true },
    { name: 'Air Conditioner', Pwr: 2240, AddToTotal: false },
    { name: 'Oven', Pwr: 0, AddToTotal: false, battery: 1 },
    { name: 'Pool Pump', Pwr: 780, AddToTotal: false, battery: 1, GrNo: 5 },
    { name: 'Hot Water', Pwr: 95, AddToTotal: false, battery: 1 },
  ),
  ...part.solarDiverters(HOME, {
    name: 'Pool From Sun',
    Enabled: true,
    LoadPower: 1,
    times: span('9:00', '15:30'),
    days: EVERY_DAY,
    loads: [15, 15, 15, 15, 15, 8, 15, 15],
  }),
];

/**
 * The index 0 in the favourite is the position of Sunroom among the units above; the favourite
 * takes it from 22.5 down to 22.
 */
const split = () => [
  ...part.splitSystem(HOME, { name: 'Split Units' }),
  ...part.splitUnit(
    HOME,
    { name: 'Sunroom', brand: 2, On: true, Fan: 'Quiet', Setpoint: 22.5, Temp: 23.4, Swing: 2 },
    { name: 'Games Room', brand: 1, Mode: 'Heat', Fan: 'Medium', Setpoint: 21, Temp: 20.9, AlOn: false },
  ),
  ...part.splitFavourites(HOME, {
    name: 'Sunroom Cool',
    unitSettings: [{ index: 0, on: true, mode: 1, fan: 2, setpoint: 22, swing: 2 }],
  }),
];

/**
 * Accessories point to a camera by its camKey: the laundry door and the study window to Backyard,
 * the doorbell button to Front Door. Change such a key in both places. The numbers in linkedDevice
 * are device positions: 21 is Garage Door, 22 Side Gate. CamNext is the position after the four
 * cameras, 0 to 3.
 */
const security = () => [
  ...part.securitySystem(HOME, { name: 'Security', CamNext: 4 }),
  ...part.camera(
    HOME,
    {
      model: 'DBLBOSP',
      name: 'Front Door',
      camKey: 'DBL7F20A11',
      modelCode: '010501',
      linkedDevice: 'lumbrel_locks_22_unlock',
    },
    { model: 'CAMBOEX', name: 'Driveway', camKey: 'CAM3B91C02', modelCode: '010801', linkedDevice: 'lumbrel_doors_21' },
    { model: 'CAMBOEP', name: 'Backyard', camKey: 'CAM90D4E77', modelCode: '010802' },
    { model: 'CAMBX1Q', name: 'Playroom', camKey: 'CAM15AC6F3', modelCode: '010395' },
  ),
  ...part.accessory(
    HOME,
    { name: 'Laundry Door', model: 'SENWDB1', accKey: 'ACC0418', camKey: 'CAM90D4E77', pid: '01' },
    { name: 'Study Window', accKey: 'ACC0733', camKey: 'CAM90D4E77', pid: '02', notify: false },
    { name: 'Doorbell Button', model: 'BTNDB', accKey: 'ACC1102', camKey: 'DBL7F20A11', pid: '03' },
  ),
  ...part.vendorDoor(HOME, { name: 'Carport Door', roomId: garage, DoorID: 'D77', Token: 'simulated' }),
  ...part.vendorLock(HOME, { name: 'Front Door Lock' }),
  ...part.face(HOME, { name: 'Kim' }, { name: 'Alex' }, { name: 'Nora' }),
];

/**
 * The key of the first speaker is repeated in the entertainment row of family.ts. The third key
 * contains an underscore, so splitting a text at underscores would cut it in two.
 */
const speakers = () =>
  part.speaker(
    HOME,
    {
      speakerKey: 'RINCON0101',
      name: 'Living Room',
      address: '192.168.1.61',
      playState: 'PLAYING',
      volume: 24,
      favourites: [
        { id: '1', address: 'x-radio:0411', title: 'Sunday Jazz', artist: 'Radio' },
        { id: '2', address: 'x-list:0027', title: 'Dinner With Friends', artist: 'Kim' },
      ],
    },
    { speakerKey: 'RINCON0102', name: 'Kitchen', address: '192.168.1.62', volume: 15 },
    { speakerKey: 'RINCON_0103', name: 'Patio', address: '192.168.1.63', playState: 'PAUSED', volume: 35 },
  );

/**
 * The devices go in as one unbroken list, so that their indexes match the positions used above.
 * There are ten page names: Inside, Outside and Page 3 to Page 10. The layoutPage of a device
 * counts them from 0, so Porch Light, with 1, is on Outside. In the local scenes, 3 is the
 * position of 'Lights Out' among the light favourites, and the 0 of 'Bed Time' that of 'Good
 * Night' among the climate ones.
 */
export const leeHome = () => [
  ...part.hub(HOME, { DeviceName: 'Home', IP: '192.168.1.40' }),
  ...climate(),
  ...climateFavourites(),
  ...part.deviceSystem(HOME, {
    name: 'Home',
    pageNames: ['Inside', 'Outside', ...Array.from({ length: 8 }, (_, page) => `Page ${page + 3}`)],
  }),
  ...part.device(HOME, ...devices),
  ...switches(),
  ...lightFavourites(),
  ...watering(),
  ...power(),
  ...split(),
  ...part.hotWaterSystem(HOME, { name: 'Hot Water' }),
  ...part.hotWater(HOME, { name: 'Water Heater', roomId: bathroom }),
  ...security(),
  ...speakers(),
  ...part.localScenes(
    HOME,
    { name: 'Leaving Home', members: [15, 15, 15, 15, 15, 3, 15, 15] },
    {
      name: 'Bed Time',
      roomId: '91',
      members: [0, 15, 15, 15, 15, 3, 15, 15],
      enabled: true,
      times: span('21:45'),
      days: 31,
    },
  ),
  ...part.tablet(HOME, { name: 'Hallway Tablet' }),
];
