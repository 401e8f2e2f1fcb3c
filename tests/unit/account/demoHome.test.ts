/*
 * Runs `goToDemoMode` on a fake home that records commands, with `cloudFetch` answering by a
 * preset or failing. What counts is which records are written, and that a failure writes none.
 * `trainingSite` is tried by itself on lists of sites.
 */
import { afterEach, expect, test, vi } from 'vitest';

import { goToDemoMode, trainingSite } from '../../../src/account/demoHome';
import * as http from '../../../src/native/http';
import { appState } from '../../../src/state/app';
import { fakeHome } from '../data/fakeHome';

afterEach(() => vi.restoreAllMocks());

const lamp = JSON.stringify(['000000001', '4', '3', '5', '', '', 'CL5', 'Kitchen']);
const own = JSON.stringify(['a1b2c3d4e', '4', '3', '5', '', '', 'CL5', 'Mine']);

test('records go on as they came, but for those of the account’s own hubs', async () => {
  const native = fakeHome();
  native.lists = {
    AccessibleDevices: [['a1b2c3d4e', '1', 'Home', '{}', '1', '1', '1']],
    Sites: [['8', '9', '0', '0', 'Demo', '', '000000001']],
  };
  // Two keys must be left out: the one of `a1b2c3d4e`, a hub the account can access, and
  // `000000001_4_3`, which lacks a part. Text goes on unchanged, an object as JSON.
  const comps = {
    '000000001_4_3_5': lamp,
    a1b2c3d4e_4_3_5: own,
    '000000001_4_3': lamp,
    '000000001_4_4_5': 'CL5|Hall',
    '000000001_4_5_5': { name: 'Porch' },
  };
  // Split at `##`; the seventh part, "more", is not sent.
  const cfgs = 'Demo##000000001##a##b##c##[]##more';
  vi.spyOn(http, 'cloudFetch').mockResolvedValue(new Response(JSON.stringify({ comps, cfgs })));
  expect(await goToDemoMode()).toBe(true);
  expect(native.commands).toEqual([
    ['setCompKV', 'X', '000000001', '4', '3', '5', lamp],
    ['setCompKV', 'X', '000000001', '4', '4', '5', 'CL5|Hall'],
    ['setCompKV', 'X', '000000001', '4', '5', '5', '{"name":"Porch"}'],
    ['manageSite', 'X', 'InstallerDemo', 'Demo', '000000001', 'a', 'b', 'c', '[]'],
  ]);
  // "8" and "9", the first two fields of the site that holds the demo hub.
  expect(appState().selectedsiteid).toBe('89');
});

test('without the preset everything stays as it is', async () => {
  const native = fakeHome();
  native.lists = { AccessibleDevices: [] };
  vi.spyOn(http, 'cloudFetch').mockRejectedValue(new TypeError('no network'));
  expect(await goToDemoMode()).toBe(false);
  expect(native.commands).toEqual([]);
});

const site = (id: string, systems: string) => [...id, '0', '0', 'Somewhere', '', systems];
const all = Array.from({ length: 9 }, (_, index) => site(`9${index + 1}`, 'a1b2c3d4e'));

// An existing demo wins over a free place: 93, though 92 is free. With 91 to 99 taken there is
// none.
test.each([
  ['no location', [], '91'],
  ['a home', [site('91', 'a1b2c3d4e')], '92'],
  ['the demo at another place', [site('91', 'a1b2c3d4e'), site('93', '000000001')], '93'],
  ['no room', all, undefined],
])('the demo system stands, with %s, at %s', (_what, sites, id) => {
  expect(trainingSite(sites)).toBe(id);
});
