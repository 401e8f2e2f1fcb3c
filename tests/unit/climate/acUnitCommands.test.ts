/*
 * Tests two commands of an air conditioner against a fake home: sending the system's setpoint to
 * its zones, and pairing a wireless device. Both look at replies and may ask again, so the fakes
 * control each reply and the tests count the commands. Time is faked because the setpoint command
 * waits before it checks the zones.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { pairACRfDevice, setClimateZonesSetpoint } from '../../../src/climate/acUnitCommands';
import * as alert from '../../../src/control/questions';
import { zone } from '../../../src/protocol';
import * as part from '../../../src/simulator/households/parts';
import { fakeHome } from '../data/fakeHome';

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.restoreAllMocks());

/**
 * The first record is the system, the rest are zones 0 to 3. Zones 0 and 2 keep a temperature:
 * 'auto', and 'const' with ConstClimate. Zone 1 is 'opcl' and zone 3 a plain 'const'; neither gets
 * a command.
 */
const [system = [], ...zones] = part.ducted(
  'home',
  { CnstCtrlArea: 25 },
  { ZoneType: 'auto' },
  { ZoneType: 'opcl' },
  { ZoneType: 'const', ConstClimate: true },
  { ZoneType: 'const' },
);

test('only zones that keep a temperature get the system’s, and one that has forgotten it gets it once more', async () => {
  const home = fakeHome(system, ...zones);
  const ask = async (setpoint: number, ...forgetful: string[]) => {
    home.commands = [];
    // Each entry in forgetful swallows one command to that zone: the reply is OK but the record
    // keeps its old setpoint. One entry is cured by the repeat; two use it up, and the result is
    // false.
    home.reply = ([, , , idx = '']) => {
      if (idx !== forgetful[0]) home.set(zone.write({ setpoint }, zones[Number(idx)]));
      else forgetful.shift();
      return 'OK';
    };
    // Not awaited yet: the promise can't settle until the fake clock has been moved.
    const isDone = setClimateZonesSetpoint(system, setpoint);
    await vi.advanceTimersByTimeAsync(60_000);
    return isDone;
  };
  const asked = () => home.commands.map(([, , , idx, , degrees]) => `${idx}: ${degrees}`);
  expect(await ask(22)).toBe(true);
  expect(asked()).toEqual(['0: 22.0', '2: 22.0']);
  expect(await ask(21, '2')).toBe(true);
  expect(asked()).toEqual(['0: 21.0', '2: 21.0', '2: 21.0']);
  expect(await ask(20, '2', '2')).toBe(false);

  home.commands = [];
  // A refusal by zone 0 doesn't keep zone 2 from being asked, but the result is false and nothing
  // is repeated. The clock isn't moved here, so the command has to finish without a timed wait.
  home.reply = ([, , , idx]) => (idx === '0' ? 'ERR' : 'OK');
  expect(await setClimateZonesSetpoint(system, 23)).toBe(false);
  expect(asked()).toEqual(['0: 23.0', '2: 23.0']);
});

const reply = (Type: unknown) => JSON.stringify({ RfPair: { Type } });

// The length of each list is also the expected number of commands: type 8 ends pairing at once,
// and three replies without a device end it as well. A refusal or an empty reply doesn't stop it,
// so a device found on the third try still counts.
test.each([
  [[reply(8)], 'New device paired'],
  [[reply(0), reply(0), reply(0)], 'No device paired'],
  [[reply(0), 'ERR', ''], 'Pairing finished.'],
  [['ERR', 'ERR', 'ERR'], 'has not taken the order'],
  [['', reply(0), reply(1)], 'New device paired'],
])('pairing: %j', async (replies, message) => {
  const home = fakeHome();
  const ask = vi.spyOn(alert, 'ask').mockResolvedValue(undefined);
  // The command is already recorded when its reply is chosen, hence the minus one.
  home.reply = () => replies[home.commands.length - 1] ?? '';
  await pairACRfDevice(system);
  expect(home.commands).toHaveLength(replies.length);
  expect(ask.mock.calls.map(([title]) => title)).toEqual([expect.stringContaining(message)]);
});
