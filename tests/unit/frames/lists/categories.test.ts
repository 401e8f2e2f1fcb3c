import { expect, test } from 'vitest';
import { buildSections } from '../../../../src/frames/lists/sections';
import { checkListCategories, groupingOf, isDevice, rowsOf } from '../../../../src/kinds/categories';
import type { Row } from '../../../../src/protocol';
import * as part from '../../../../src/simulator/households/parts';

const HUB = 'list00001';
const OTHER = 'list00002';
const named = (rows: readonly Row[]) => new Map(rows.map((row) => [`${row[0]}_${row[1]}_${row[2]}`, row[7]]));

/** The page of a category as a person reads it: headings and names. */
function page(key: string, rows: readonly Row[], word?: string) {
  const accepted = rowsOf(key, rows);
  const names = named(rows);
  return buildSections(accepted, groupingOf(key, accepted), word).map(({ title, keys }) =>
    [title, ...keys.map((name) => names.get(name))].join(', '),
  );
}

const lights = [
  ...part.device(OTHER, { name: 'Porch (left)', Type: 'CACD' }),
  ...part.deviceSystem(HUB, { name: 'Home' }),
  ...part.device(
    HUB,
    { name: 'Desk', Type: 'CL5' },
    { name: 'Kettle', Type: 'CGPO' },
    { name: 'Porch.2', Type: 'CACD' },
  ),
];

test.each<[what: string, key: string, rows: Row[], word: string, page: string[]]>([
  [
    'devices stand under the name of their hub, or its id',
    'Lights',
    lights,
    '',
    [`${OTHER}, Porch (left)`, 'Home, Desk, Porch.2'],
  ],
  ['a search keeps the headings', 'Lights', lights, 'PORCH', [`${OTHER}, Porch (left)`, 'Home, Porch.2']],
  ['a search takes every sign as it is', 'Lights', lights, 'h (', [`${OTHER}, Porch (left)`]],
  ['a search may find nothing', 'Lights', lights, 'x', []],
  ['a hub without devices of the kind has no heading', 'Blinds', lights, '', []],
  [
    'an AC system stands above its zones; bypass and free places have no line',
    'Airconditioning',
    [
      ...part.acSystem(HUB, { name: 'Air' }),
      ...part.zone(HUB, { name: 'Study' }, { name: 'Spill', ZoneType: 'const', Bypass: true }),
      ...part.vrfUnit(HUB, { name: 'Gym' }),
      ...part.splitUnit(HUB, { name: 'Attic' }, { name: 'Free', present: false }),
    ],
    '',
    ['Air, Air, Study, Gym, Attic'],
  ],
  [
    'a controller that restarts only gives its name',
    'Airconditioning',
    [...part.acSystem(HUB, { name: 'Air', controllerState: 210 }), ...part.zone(HUB, { name: 'Study' })],
    '',
    ['Air, Study'],
  ],
  ['hot water has one heading', 'HotWater', part.hotWater(HUB, { name: 'Heater' }), '', ['Hot Water, Heater']],
])('%s', (_, key, rows, word, expected) => {
  expect(page(key, rows, word)).toEqual(expected);
});

test.each<[what: string, rows: Row[], present: string[]]>([
  ['nothing', [], []],
  ['only split units', part.splitUnit(HUB, { name: 'Attic' }), ['Airconditioning']],
  ['a free place for a split unit', part.splitUnit(HUB, { name: 'Free', present: false }), []],
  ['only fan-coil units', part.vrfUnit(HUB, { name: 'Gym' }), ['Airconditioning']],
  ['a power monitor without channels', part.powerMonitor(HUB, { name: 'Power' }), []],
  ['a security system without cameras', part.securitySystem(HUB, { name: 'Security' }), []],
  ['a wall tablet', part.tablet(HUB, { name: 'Hall' }), ['Tablet']],
  ['a lamp and a plug', lights, ['Lights', 'Plugs']],
])('categories of a site with %s', (_, rows, present) => {
  expect([...checkListCategories(rows)]).toEqual(present);
});

test('among all devices the contact of a door stands once', () => {
  const [pressed = [], contact = []] = part.wallSwitch(HUB, { NoBut: 2 }, { NoBut: 0 });
  const [sensor = []] = part.accessory(HUB, { name: 'Laundry Door' });
  const copyOf = (row: Row, type: string) => row.map((text, index) => (index === 6 ? type : text));
  const reed = copyOf(contact, 'Reed');
  expect([pressed, contact, reed, sensor, copyOf(sensor, 'ReedBosma')].filter(isDevice)).toEqual([
    pressed,
    reed,
    sensor,
  ]);
});
