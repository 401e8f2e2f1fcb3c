import { afterEach, expect, test, vi } from 'vitest';

import { load, unlockSettings } from '../../../src/data';
import { hub, irrigationSystem, settingsAc, settingsSystem, site, zone } from '../../../src/protocol';
import { fakeHome, rowOf } from './fakeHome';

afterEach(() => {
  vi.restoreAllMocks();
});

test('what opens a system’s settings can be tried, and not read', async () => {
  const home = fakeHome();
  const row = settingsAc.write({ uid: 'a1b2c3d4e', sub: '0', passwords: '|7321|pad|', lockCode: '0815' });
  home.lists = { Settings: [row] };
  expect(JSON.stringify(await load(['Settings']))).not.toMatch(/7321|pad|0815/);
  const opens = async (typed: string) => !!(await unlockSettings(row, typed));
  expect(await Promise.all(['pad', '7321|pad', '73', ''].map(opens))).toEqual([true, false, false, false]);
  expect(JSON.stringify(await unlockSettings(row, 'pad'))).not.toMatch(/7321|pad|0815/);
});

test('what is no component keeps its fields in their places, whatever its first ones look like', async () => {
  const home = fakeHome();
  const place = site.write({ name: 'Beach House', onlySelected: true }, ['9', '1']);
  const message = ['a1b2c3d4e', '1', '2', '5', '', '', 'Sensor', '2', '', '1'];
  const short = ['a1b2c3d4e', '1', '2', '5', '', '', 'ZONE', 'Study', 'Off', 'Climate'];
  home.lists = { Sites: [place], Msgs: [message], AirconZone: [short] };
  expect(await load(['Sites'])).toEqual([place]);
  expect(await load(['Msgs'])).toEqual([message]);
  expect(zone.read((await load(['AirconZone', 'a1b2c3d4e', '2']))?.[0]).resumeMode).toBe('Climate');
});

test('a hub is called and set as its lighting system tells, alone and in a list', async () => {
  const UID = 'a1b2c3d4e';
  const own = [UID, '35', '192.168.1.40', '0', '', '0', 'Bridge', 'Old name', 'Perth'];
  const system = rowOf(UID, '3', '0', 'Devices', {
    name: 'Home',
    RfCh: '4',
    CpuDetected: '1',
    cpuLinked: '0',
    LiPwrOn: '2',
  });
  const home = fakeHome(system);
  home.lists = { GetDevKV: [own], CategoryDevices: [system, own] };
  const hubs = [await load(['GetDevKV', UID, '35', '0', '0']), await load(['CategoryDevices', '91', 'globaldevices'])];
  for (const row of hubs.map((rows) => rows?.at(-1))) {
    expect(hub.read(row)).toMatchObject({ DeviceName: 'Home', City: 'Perth', RfCh: 4, cpuLinked: false, LiPwrOn: 2 });
  }
  // One that hasn't told its system keeps what is known of it.
  home.rows = [];
  expect(await load(['GetDevKV', UID, '35', '0', '0'])).toEqual([own]);
});

test('an irrigation system runs and soaks as it is set, wherever its own row has that', async () => {
  const UID = 'a1b2c3d4e';
  const row = rowOf(UID, '7', '0', 'Irrigation', {
    SoakTime: '2',
    SoakPeriods: '20',
    fault: '0',
    TestTime: '9',
    ManualTime: '9',
    IgnoreLowCurrent: '0',
  });
  const home = fakeHome(row);
  const soaks = { soakPauseOrFactor: 20, soakRepeatsOrCost: 2 };
  const runs = { testRunOrEmission: 3, manualRunOrEnabled: 15, ignoreLowCurrent: true };
  home.lists = { Settings: [settingsSystem.write({ uid: UID, sub: '7', ...soaks, ...runs })] };
  const [told] = (await load(['GetCompKV', UID, '7', '0'])) ?? [];
  const set = { SoakTime: 20, SoakPeriods: 2, TestTime: 3, ManualTime: 15, IgnoreLowCurrent: true };
  expect(irrigationSystem.read(told)).toMatchObject({ ...set, fault: '0' });
});
