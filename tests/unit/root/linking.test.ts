/*
 * Checks the translation between addresses and pages in both directions. An address goes through
 * getStateFromPath, and the name and params of the focused route are compared; a page goes through
 * getPathFromState and gives an address. The tables also hold the limits: which parameters an
 * address may set, and what of a page stays out of its address.
 */
import { findFocusedRoute } from '@react-navigation/native';
import { expect, test } from 'vitest';

import { linking } from '../../../src/root/linking';

/**
 * The state is nested, so the page is its deepest focused route. An address that yields no state
 * gives a falsy result instead of an error.
 */
const pageOf = (address: string) => {
  const state = linking.getStateFromPath?.(address, linking.config as never);
  return state && findFocusedRoute(state);
};

/**
 * The args have seven places and the address carries five values: a1b2c3d4e_4_23_5_CGPOTC%20H
 * fills the first four and the last, and places five and six stay empty.
 */
const heater = ['a1b2c3d4e', '4', '23', '5', '', '', 'CGPOTC H'];

test.each([
  // A browser goes back to it, also after a reload of the page that was opened from it.
  ['/', 'LifeHome', undefined],
  ['/?home=family', 'LifeHome', undefined],
  ['/index.html?home=family', 'LifeHome', undefined],
  ['/devices', 'LifeDevices', undefined],
  ['/categories?ctx=pindev&isfromnav=1', 'LifeCategories', { ctx: 'pindev' }],
  ['/device/a1b2c3d4e_4_23_5_CGPOTC%20H', 'LifeComponent', { args: heater }],
  [
    '/device/a1b2c3d4e_35_192.168.1.44_0_Bridge',
    'LifeComponent',
    { args: ['a1b2c3d4e', '35', '192.168.1.44', '0', '', '', 'Bridge'] },
  ],
  ['/room/91_2?siteid=91&entrypage=Room', 'LifeRoom', { args: ['91', '2'], siteid: '91', entrypage: 'Room' }],
  ['/recipe/r1041_25_0', 'LifeRecipe', { args: ['r1041', '25', '0'] }],
  // What has no control panel is set, what has no settings is shown, and what runs others is edited.
  ['/device/a1b2c3d4e_5_0_5_SWITCH', 'LifeSetting', { args: ['a1b2c3d4e', '5', '0', '5', '', '', 'SWITCH'] }],
  ['/settings/a1b2c3d4e_37_0_0_Tablet', 'LifeComponent', { args: ['a1b2c3d4e', '37', '0', '0', '', '', 'Tablet'] }],
  ['/settings/a1b2c3d4e_9_0_25_PROG', 'LifeScene', { args: ['a1b2c3d4e', '9', '0', '25', '', '', 'PROG'] }],
  // No link from outside starts to talk through a camera, or speaks for the page.
  ['/device/a1b2c3d4e_4_23_5_CGPOTC%20H?call=1&draft=x&args=y', 'LifeComponent', { args: heater }],
  ['/account?entrypage=Diagnosis&entrypage=2', 'LifeAccount', { entrypage: 'Diagnosis' }],
  ['/account?entrypage=constructor', 'LifeAccount', undefined],
])('%s opens %s with %j', (address, name, params) => {
  const page = pageOf(address);
  // Where no parameter is accepted, params has to be undefined; an empty object would fail here.
  expect([page?.name, page?.params]).toEqual([name, params]);
});

// Half a percent sequence such as %E0%A4%A makes decodeURIComponent throw, and constructor and
// __proto__ exist on plain objects without being entries of a table. They have to end at Life404
// like an unknown path.
test.each([
  '/nowhere',
  '/device',
  '/device?args=a1b2c3d4e_0_0',
  '/device/_',
  '/device/%E0%A4%A',
  `/device/${'x'.repeat(5000)}`,
  '/device/a1b2c3d4e_0_0_2_constructor',
  '/category/__proto__',
  '/device/a1b2c3d4e_38_0_125_HotWater',
])('no page has the address %s', (address) => {
  expect(pageOf(address)?.name).toBe('Life404');
});

/**
 * The page under test lies above LifeHome, and index 1 makes it the focused one.
 */
const stateAt = (name: string, params: object) => ({
  routes: [{ name: 'Life', state: { index: 1, routes: [{ name: 'LifeHome' }, { name, params }] } }],
});

// The name, the value after it and the call flag don't reach the address. A page with a draft,
// without args or with an invitation stands at the root address.
test.each([
  [
    'LifeComponent',
    { args: [...heater.slice(0, 6), 'CGPOTC H', 'Heater', 'a secret'], call: 1 },
    '/device/a1b2c3d4e_4_23_5_CGPOTC%20H',
  ],
  ['LifeComponent', { args: heater, draft: 'draft1' }, '/'],
  ['LifeRecipe', { args: ['r1041', '25', '0', '', '1', '1', 'Recipe', 'Dusk'] }, '/recipe/r1041_25_0'],
  ['LifeRecipe', {}, '/'],
  ['LifeRegister', { invitation: ['a1b2c3d4e', 'Home'] }, '/'],
])('%s with %j stands at %s', (name, params, address) => {
  expect(linking.getPathFromState?.(stateAt(name, params) as never, linking.config as never)).toBe(address);
});
