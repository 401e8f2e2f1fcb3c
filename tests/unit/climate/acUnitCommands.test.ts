import { afterEach, expect, test, vi } from 'vitest';

import { pairACRfDevice, setClimateZonesSetpoint } from '../../../src/climate/acUnitCommands';
import * as alert from '../../../src/control/questions';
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

const reply = (Type: unknown) => JSON.stringify({ RfPair: { Type } });

test.each([
  [[reply(8)], 'New device paired'],
  [[reply(0), reply(0), reply(0)], 'No device paired'],
  [[reply(0), 'ERR', ''], 'Pairing finished.'],
  [['ERR', 'ERR', 'ERR'], 'has not taken the order'],
  [['', reply(0), reply(1)], 'New device paired'],
])('pairing: %j', async (replies, message) => {
  const home = fakeHome();
  const ask = vi.spyOn(alert, 'ask').mockResolvedValue(undefined);
  home.reply = () => replies[home.commands.length - 1] ?? '';
  await pairACRfDevice(system);
  expect(home.commands).toHaveLength(replies.length);
  expect(ask.mock.calls.map(([title]) => title)).toEqual([expect.stringContaining(message)]);
});
