/*
 * Holds the rows of the furnished homes to rules for places, readable text, names and blinds, and
 * checks that the homes together offer something of each kind. The first three tests run once per
 * home; the later ones look at the family home or at the homes as a whole.
 */
import { expect, test } from 'vitest';

import { kinds } from '../../../src/kinds';
import { component, device, familyOf, site } from '../../../src/protocol';
import { deviceKind } from '../../../src/protocol/words/deviceKinds';
import { households } from '../../../src/simulator/households';
import { demoHome } from '../../../src/simulator/households/demo';
import { placeOf } from '../../../src/simulator/layouts';

/**
 * demoHome gives its rows directly, so it is wrapped to look like the other entries, whose
 * functions return an object with rows.
 */
const homes = [...Object.entries(households), ['demo', () => ({ rows: demoHome() })] as const];

test.each(homes)('%s: every row has a place of its own and can be read', (_, furnish) => {
  const { rows } = furnish();
  const places = rows.map((row) => placeOf(row).join('_'));
  // Keeps second and later occurrences, so a failure prints the places used twice.
  expect(places.filter((place, index) => places.indexOf(place) !== index)).toEqual([]);
  expect(rows.filter((row) => row.some((text) => /NaN|undefined|\[object/.test(text)))).toEqual([]);
});

test.each(homes)('%s: names are as short as hubs want them', (_, furnish) => {
  // A row without a sub counts as 0 and is checked too.
  const named = furnish().rows.filter(([uid = '', sub = '']) => uid.length === 9 && Number(sub) < 12);
  expect(named.map((row) => row[device.at.name] ?? '').filter((name) => name.length > 15)).toEqual([]);
});

test.each(homes)('%s: no blind travels before somebody moves it', (_, furnish) => {
  const blinds = furnish().rows.filter(
    (row) => familyOf(row) === device && deviceKind(device.read(row).Type) === 'blind',
  );
  // A blind at rest has Pos equal to colourTemp; a difference would set it travelling.
  expect(blinds.map(device.read).filter(({ Pos, colourTemp }) => Pos !== colourTemp)).toEqual([]);
});

test('the family has at least one device of every kind', () => {
  const present = new Set(households.family().rows.map((row) => row[device.at.Type]));
  const missing = ['CVFCGD', 'CGPODS', 'CACRTC H', 'CGPOTC C', 'CVFCTC C']; // same kinds on other switches
  expect(device.types.filter((type) => !present.has(type))).toEqual(missing);
});

test('every kind of component can be tried in some home', () => {
  const present = new Set(homes.flatMap(([, furnish]) => furnish().rows.map(familyOf)));
  const typed = (type: string) => component.write({ Type: type });
  // A row written with nothing but its Type is enough for familyOf, so kinds are matched by
  // family, not by exact type.
  const missing = kinds.filter(({ types }) => !types.some((type) => present.has(familyOf(typed(type)))));
  expect(missing.map(({ types }) => types[0])).toEqual([]);
});

test('locations hold systems that are there', () => {
  const { rows } = households.family();
  const hubs = new Set(rows.filter((row) => row[device.at.Type] === 'Bridge').map(([uid]) => uid));
  const locations = rows.filter(([uid]) => uid?.length === 1).map(site.read);
  expect(locations.map(({ name }) => name)).toEqual(['Home', 'Beach House']);
  expect(locations.flatMap(({ systems }) => systems).filter((uid) => !hubs.has(uid))).toEqual([]);
});
