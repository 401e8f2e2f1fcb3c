import { afterEach, expect, test, vi } from 'vitest';

import {
  loadZoneRowsWithConstants,
  pairACRfDevice,
  setClimateZonesSetpoint,
  settingUnitCapacity,
  universalCtrlCommand,
} from '../../../src/climate/acUnitCommands';
import * as alert from '../../../src/control/questions';
import { library } from '../../../src/native';
import { zone } from '../../../src/protocol';
import * as part from '../../../src/simulator/households/parts';
import { fakeHome } from '../data/fakeHome';

afterEach(() => vi.restoreAllMocks());

const [system = [], ...zones] = part.ducted(
  'home',
  { CnstCtrlArea: 25 },
  { ZoneType: 'auto' },
  { ZoneType: 'opcl' },
  { ZoneType: 'const', ConstClimate: true },
  { ZoneType: 'const' },
);

test('only zones that keep a temperature get the system’s', async () => {
  const home = fakeHome(system, ...zones);
  expect(await setClimateZonesSetpoint(system, 22)).toBe(true);
  expect(home.commands).toEqual([
    ['setAirconZoneSetpoint', 'home', '1', '0', '2', '22.0'],
    ['setAirconZoneSetpoint', 'home', '1', '2', '2', '22.0'],
  ]);
  home.reply = ([, , , idx]) => (idx === '0' ? 'ERR' : 'OK');
  expect(await setClimateZonesSetpoint(system, 21)).toBe(false);
  expect(home.commands).toHaveLength(4);
});

test('a zone that can’t be read is never counted as free', async () => {
  fakeHome(system, ...zones);
  const rows = await loadZoneRowsWithConstants(system);
  expect(
    rows?.map((row) => zone.read(row)).map(({ systemConstants, CnstArea }) => [systemConstants, CnstArea]),
  ).toEqual(Array(4).fill([2, 25]));
  vi.spyOn(library, 'loadDevices').mockRejectedValue('gone');
  expect(await loadZoneRowsWithConstants(system)).toBeUndefined();
});

const reply = (Type: unknown) => JSON.stringify({ RfPair: { Type } });

test.each([
  [[reply(8)], 'New device paired'],
  [[reply(0), reply(0), reply(0)], 'No device paired'],
  [[reply(0), 'ERR', ''], 'Pairing finished.'],
  [['', reply(0), reply(1)], 'New device paired'],
])('pairing: %j', async (replies, message) => {
  const home = fakeHome();
  const ask = vi.spyOn(alert, 'ask').mockResolvedValue(undefined);
  home.reply = () => replies[home.commands.length - 1] ?? '';
  await pairACRfDevice(system);
  expect(home.commands).toHaveLength(replies.length);
  expect(ask.mock.calls.map(([title]) => title)).toEqual([expect.stringContaining(message)]);
});

test.each([
  [2, undefined, undefined],
  [5, '5', '370'],
  [12, '12', '830'],
  [20, '20', '1200'],
  [24, '24', '1400'],
  [51, undefined, undefined],
])('a unit of %i kW gets its airflow', (kilowatts, capacity, airflow) => {
  const change = vi.fn();
  settingUnitCapacity({ row: system, change }, kilowatts);
  expect(change.mock.calls.map(([command]) => command.at(-1))).toEqual(capacity ? [capacity, airflow] : []);
});

test('a universal controller never gets half its settings', () => {
  const known = { MinRunTime: 3, AnticycleTime: 4, StageOffset: 1, StageDelay: 5, CycleFanCool: true };
  const row = (Extra: object) => part.acSystem('home', { gasHeatType: 3, Extra: part.extra(Extra) })[0] ?? [];
  expect(universalCtrlCommand(row(known), { StageDelay: 9 })).toBeUndefined();
  expect(universalCtrlCommand(row({ ...known, CycleFanHeat: false }), { StageDelay: 9 })?.slice(5)).toEqual([
    '3',
    '3',
    '4',
    '1',
    '9',
    '1',
    '0',
  ]);
});
