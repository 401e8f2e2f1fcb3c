import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { componentKey, forgetComponents, heldAt, keepRows, readComponent, watch } from '../../../src/data/components';
import { library } from '../../../src/native';
import { sensorIn, zone } from '../../../src/protocol';
import { fakeHome, rowOf } from './fakeHome';

beforeEach(() => {
  vi.useFakeTimers();
});
const real = { ...library };
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  Object.assign(library, real);
});

test.each([
  ['4', '7', ['GetCompKV', 'query0001', '4', '7']],
  ['36', '305', ['GetNestedCompKV', 'query0001', '36', '3', '305']],
  ['35', '192.168.1.40', ['GetDevKV', 'query0001', '35', '0', '0']],
])('group %s is read at index %s with %j', async (sub, idx, query) => {
  const home = fakeHome();
  await readComponent(componentKey(rowOf('query0001', sub, idx, 'X')));
  expect(home.queries).toEqual([query]);
});

test('nothing is read for an empty row, and an incomplete answer changes nothing', async () => {
  const row = rowOf('partial01', '4', '1', 'CL5');
  const home = fakeHome(row);
  await readComponent(componentKey([]));
  expect(home.queries).toEqual([]);

  await readComponent(componentKey(row));
  home.set(row.slice(0, 4));
  await readComponent(componentKey(row));
  expect(heldAt(componentKey(row)).row).toEqual(row);
});

test.each([
  { left: { gasHeatType: '', Extra: '{"Quiet"' }, stays: ['5', '{"Quiet":1}', 'Heat'] },
  { left: { gasHeatType: '0', Extra: '{}' }, stays: ['0', '{}', 'Heat'] },
])('an AC system whose row leaves out $left is still known', async ({ left, stays }) => {
  const row = (fields: Record<string, string>) => rowOf('lasting01', '0', '0', 'Aircon', fields);
  const home = fakeHome(row({ mode: 'Cool', gasHeatType: '5', Extra: '{"Quiet":1}' }));
  const key = componentKey(row({}));
  await readComponent(key);
  home.set(row({ mode: 'Heat', ...left }));
  await readComponent(key);
  expect([38, 58, 9].map((field) => heldAt(key).row?.[field])).toEqual(stays);
});

test('sensors at one address are each read in what they are built into', async () => {
  const system = rowOf('sensors01', '0', '0', 'Aircon', { returnAirTemp: '14.0', EcoMax: '650' });
  const zoneRow = rowOf('sensors01', '1', '0', 'ZONE', { temperature: '21.5', resumeMode: 'Open' });
  const home = fakeHome(system, zoneRow);
  const [air, zoneAir] = [sensorIn(system, 'AQTS'), sensorIn(zoneRow, 'ZoneTempCS')];
  const keys = [air, zoneAir].map(componentKey);
  const read = async () => {
    for (const key of keys) await readComponent(key);
    return keys.map((key) => heldAt(key).row);
  };
  expect(await read()).toEqual([air, zoneAir]);
  home.rows = [zoneRow]; // what nobody answers stays as it was
  expect(await read()).toEqual([air, zoneAir]);

  const end = watch(keys[1] ?? '');
  await vi.advanceTimersByTimeAsync(600);
  expect(home.refreshes).toEqual([
    ['AirconZone', 'sensors01', '0'],
    ['AirconSys', 'sensors01', '0'],
  ]);
  end();
});

test('a zone of an older controller ends early, with the mode that it resumes', async () => {
  const row = [...rowOf('oldzone01', '1', '2', 'ZONE', { Mode: 'Off', controlSensor: '' }), 'Climate'];
  fakeHome(row);
  await readComponent(componentKey(row));
  expect(zone.read(heldAt(componentKey(row)).row)).toMatchObject({
    Mode: 'Off',
    resumeMode: 'Climate',
    hideTempTile: false,
  });
});

test('a silent hub isn’t asked again while a request is open', async () => {
  const lamp = rowOf('silent001', '4', '1', 'CL5');
  const home = fakeHome(lamp);
  vi.spyOn(library, 'refreshDevices').mockImplementation((request) => {
    home.refreshes.push(request);
    return new Promise(() => {});
  });
  const end = watch(componentKey(lamp), { fast: true });
  await vi.advanceTimersByTimeAsync(6500);
  expect(home.refreshes.map(([name]) => name)).toEqual(['DeviceX', 'DevicesSys']);
  await vi.advanceTimersByTimeAsync(3000);
  expect(home.refreshes).toHaveLength(4);
  end();
});

test('a list that is read again keeps the rows that are still the same', () => {
  const rows = [1, 2].map((idx) => rowOf('samerows1', '4', String(idx), 'CGPO', { On: '0' }));
  const [first, second] = keepRows(rows, 0);
  const again = keepRows([[...(rows[0] ?? [])], rowOf('samerows1', '4', '2', 'CGPO', { On: '1' })], 1);
  expect(again[0]).toBe(first);
  expect(again[1]).not.toBe(second);
  expect(again[1]?.[8]).toBe('1');
  // An answer that was on its way for longer tells what was.
  expect(keepRows(rows, 0)[1]).toBe(again[1]);
});

test('garage doors are polled fast, and members of one system are asked for together', async () => {
  const door = rowOf('garage001', '4', '1', 'CGDO');
  const lamp = rowOf('garage001', '4', '2', 'CL5');
  const home = fakeHome(door, lamp);
  keepRows([door, lamp], 0);
  const ends = [door, lamp].map((row) => watch(componentKey(row)));
  await vi.advanceTimersByTimeAsync(600);
  expect(home.refreshes.map((request) => request.join(' ')).sort()).toEqual([
    'DevicesSummaries garage001 1 2',
    'DevicesSys garage001 0',
  ]);
  home.queries = [];
  await vi.advanceTimersByTimeAsync(8190); // rows are read a moment after each request
  expect(home.queries.filter((query) => query[3] === '1')).toHaveLength(7);
  expect(home.queries.filter((query) => query[3] === '2')).toHaveLength(3);
  for (const end of ends) end();
});

test('300 devices polled for ten minutes leave nothing behind', async () => {
  setFlagsFromString('--expose-gc');
  const collectGarbage = runInNewContext('gc') as () => void;
  const heap = () => {
    collectGarbage();
    return process.memoryUsage().heapUsed;
  };

  // No spies: they remember every call. No fake timers either, which take long with a thousand at a time.
  library.loadDevices = async ([, uid = '', sub = '', idx = '']) => [
    rowOf(uid, sub, idx, 'CGPO', { switchType: String(Date.now()) }),
  ];
  library.refreshDevices = async () => {};
  let timers: (() => void)[] = [];
  vi.stubGlobal('clearTimeout', () => {});
  vi.stubGlobal('setTimeout', (action: () => void) => timers.push(action));
  vi.stubGlobal('performance', { now: Date.now });
  const poll = async (times: number) => {
    for (let round = 0; round < times; round++) {
      vi.setSystemTime(Date.now() + 2730);
      const due = timers;
      timers = [];
      for (const action of due) action();
      for (let turn = 0; turn < 10; turn++) await Promise.resolve();
    }
  };

  const ends = Array.from({ length: 300 }, (_, idx) => watch(`memory001_4_${idx}`));
  await poll(10);
  const [running, before] = [timers.length, heap()];
  await poll(220);
  expect(timers.length).toBe(running);
  expect(heap() - before).toBeLessThan(2_000_000); // the rows alone would take 30 MB

  expect(heldAt('memory001_4_0').row?.at(-1)).toBe(String(Date.now()));

  for (const end of ends) end();
});

test('what was asked for before somebody signed out isn’t taken after it', async () => {
  const row = rowOf('person001', '4', '1', 'CL5', { name: 'Of the last one' });
  const key = componentKey(row);
  fakeHome(row);
  const late = readComponent(key);
  await vi.advanceTimersByTimeAsync(0);
  const askedAt = performance.now();
  vi.advanceTimersByTime(10);
  forgetComponents();
  await late;
  keepRows([row], askedAt);
  expect(heldAt(key).row).toBeUndefined();
  await readComponent(key);
  expect(heldAt(key).row).toEqual(row);
});
