import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { componentKey, heldAt } from '../../../src/data/components';
import { forgetFailures, useFailures } from '../../../src/data/failures';
import { changeComponent } from '../../../src/data/orders';
import { sleep } from '../../../src/data/timers';
import { type Control, useControl } from '../../../src/data/useControl';
import { usePolling } from '../../../src/data/usePolling';
import { blindKind, blindMotion } from '../../../src/devices/blind';
import { garageDoorKind } from '../../../src/devices/garageDoor';
import { library } from '../../../src/native';
import {
  acSystem,
  type Call,
  device,
  manageRoom,
  type Row,
  securitySystem,
  solarDiverter,
  vendorLock,
  zone,
} from '../../../src/protocol';
import { fakeHome, rowOf } from './fakeHome';

/** Each test has a hub of its own, because what was read stays held. */
let hub = 0;
let uid = '';

beforeEach(() => {
  vi.useFakeTimers();
  hub += 1;
  uid = `control${String(hub).padStart(2, '0')}`;
});
afterEach(() => {
  vi.restoreAllMocks();
  forgetFailures();
});

/** The type of the component whose failure people are told of last. */
const failed = () => useFailures.getState().at(-1)?.[6];

const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
const light = (fields: Record<string, string>) =>
  rowOf(uid, '4', '1', 'CL5', { On: '0', Brig: '50', switchType: '', ...fields });

/** A screen that can come to the front and leave it. */
function createScreen() {
  const listeners = { focus: new Set<() => void>(), blur: new Set<() => void>() };
  let focused = true;
  const navigation = {
    isFocused: () => focused,
    addListener(event: 'focus' | 'blur', listener: () => void) {
      listeners[event].add(listener);
      return () => listeners[event].delete(listener);
    },
  };
  return {
    wrapper: ({ children }: PropsWithChildren) => (
      <NavigationContext value={navigation as never}>{children}</NavigationContext>
    ),
    show(next: boolean) {
      focused = next;
      for (const listener of listeners[next ? 'focus' : 'blur']) listener();
    },
  };
}

test('a change shows at once, goes out, and ends when the hub’s row shows it', async () => {
  const home = fakeHome(light({}));
  const { result } = renderHook(() => useControl(light({})));
  await pass(0);

  act(() => result.current.change(device.command('toggleLightPower', result.current.row, true)));
  expect(device.read(result.current.row).On).toBe(true);
  expect(device.read(result.current.reported).On).toBe(false);
  expect(result.current.loading).toBe(true);
  expect(result.current.waitsFor(device.at.On)).toBe(true);
  expect(home.commands.at(-1)).toEqual(['toggleLightPower', uid, '4', '1', '5', '1']);

  await pass(1000);
  expect(result.current.loading).toBe(true);
  home.set(light({ On: '1' }));
  await pass(1170);
  expect(result.current.loading).toBe(false);
  expect(device.read(result.current.reported).On).toBe(true);
});

test.each([
  { name: 'refused', reply: () => 'ERR' },
  { name: 'failed', reply: () => Promise.reject(new Error('away')) },
])('a $name command brings the old value back at once and is told as a failure', async ({ reply }) => {
  const home = fakeHome(light({}));
  home.reply = reply;
  const { result } = renderHook(() => useControl(light({})));
  act(() => result.current.change(device.command('toggleLightPower', result.current.row, true)));
  expect(device.read(result.current.row).On).toBe(true);
  await pass(0);
  expect(device.read(result.current.row).On).toBe(false);
  expect(result.current.loading).toBe(false);
  expect(failed()).toBe('CL5');
});

test('people are told of everything that came to nothing, until they try it again', async () => {
  const lamps = [light({}), light({ idx: '2' })];
  const home = fakeHome(...lamps);
  home.reply = () => 'ERR';
  const { result } = renderHook(() => [useControl(light({})), useControl(light({ idx: '2' }))] as const);
  const press = ({ change, row }: Control) => act(() => change(device.command('toggleLightPower', row, true)));
  for (const lamp of result.current) press(lamp);
  await pass(0);
  expect(useFailures.getState()).toEqual(lamps);
  home.reply = () => 'OK';
  press(result.current[0]);
  expect(useFailures.getState()).toEqual([lamps[1]]);
});

function switchedOn(type: string): [row: Row, command: Call] {
  const of = ({ group }: { group: string }) => [...rowOf(uid, group, '0', type), '0'];
  if (type === 'SECLOK') return [of(vendorLock), vendorLock.command('setStatus', of(vendorLock), 'LOCKED_PRIVACY')];
  if (type === 'Security') return [of(securitySystem), securitySystem.command('setArmMode', of(securitySystem), true)];
  return [of(device), device.command('toggleLightPower', of(device), true)];
}

test.each([
  ['CL5', 30_000],
  ['SECLOK', 70_000],
])('%s without effect: who has gone on meanwhile is told of it', async (type, limit) => {
  const [row, command] = switchedOn(type);
  fakeHome(row);
  const screen = createScreen();
  const { result } = renderHook(() => useControl(row), screen);
  act(() => result.current.change(command));
  act(() => screen.show(false));
  await pass(limit - 1000);
  expect(heldAt(componentKey(row)).pending).toHaveLength(1);
  expect(failed()).toBeUndefined();
  await pass(3000);
  expect(heldAt(componentKey(row))).toMatchObject({ row, pending: [] });
  expect(failed()).toBe(type);
});

test('what was only late isn’t told as a failure any more once its row shows it', async () => {
  const home = fakeHome(light({}));
  const { result, unmount } = renderHook(() => useControl(light({})));
  act(() => result.current.change(device.command('toggleLightPower', result.current.row, true)));
  unmount();
  await pass(33_000);
  expect(failed()).toBe('CL5');
  await pass(10_000);
  expect(failed()).toBe('CL5');
  home.set(light({ On: '1' }));
  await pass(10_000);
  expect(failed()).toBeUndefined();
  home.queries = [];
  await pass(30_000);
  expect(home.queries).toEqual([]);
});

test.each([
  { reply: 'OK', sent: ['setZoneType', 'setZoneBypass'], told: undefined },
  { reply: 'ERR', sent: ['setZoneType'], told: 'ZONE' },
])(
  'of commands that belong together each waits until the hub has taken the one before, and has rested: $reply',
  async (given) => {
    const row = rowOf(uid, '1', '3', 'ZONE', {
      proto: '1',
      ZoneType: 'opcl',
      Const: '255',
      Bypass: '0',
      resumeMode: 'Open',
    });
    const home = fakeHome(row);
    let answer = (_: string) => {};
    home.reply = ([name]) => (name === 'setZoneType' ? new Promise((resolve) => (answer = resolve)) : 'OK');
    const { result } = renderHook(() => useControl(row));
    act(() =>
      result.current.change(zone.command('setZoneBypass', row, true), {
        after: [zone.command('setZoneType', row, 255, 'const', 0)],
      }),
    );
    expect(zone.read(result.current.row)).toMatchObject({ ZoneType: 'const', Const: 0, Bypass: true });
    const sent = () => home.commands.map(([name]) => name).filter((name) => name !== 'localServices');
    await pass(0);
    expect(sent()).toEqual(['setZoneType']);
    answer(given.reply);
    await pass(300);
    expect(sent()).toEqual(['setZoneType']);
    await pass(33);
    expect(sent()).toEqual(given.sent);
    expect(failed()).toBe(given.told);
  },
);

test.each([
  {
    name: 'a zone becomes the bypass',
    before: { ZoneType: 'auto', SensType: 4, Const: 255 } as const,
    commands: (row: Row) => [
      zone.command('setZoneType', row, 255, 'const', 0),
      zone.command('setZoneBypass', row, true),
    ],
    half: { Bypass: true },
    whole: { ZoneType: 'const', SensType: 4, Const: 0 } as const, // some keep the sensor
  },
  {
    name: 'of one command only a later value is new',
    before: { ZoneType: 'opcl', SensType: 255, Const: 255 } as const,
    commands: (row: Row) => [zone.command('setZoneType', row, 255, 'const', 0)],
    half: {},
    whole: { ZoneType: 'const' } as const,
  },
])('$name: it’s done once the row shows all of it, and else people are told', async (given) => {
  const row = zone.write(given.before, rowOf(uid, '1', '3', 'ZONE', { proto: '1' }));
  const onDone = vi.fn();
  const home = fakeHome(row);
  const { result } = renderHook(() => useControl(row));
  const order = () => {
    const commands = given.commands(result.current.row);
    act(() => result.current.change(commands.at(-1) ?? [], { after: commands.slice(0, -1), onDone }));
  };
  order();
  home.set(zone.write(given.half, row));
  await pass(69_000);
  expect(zone.read(result.current.row).ZoneType).toBe('const');
  await pass(3000);
  expect([failed(), onDone.mock.calls.length]).toEqual(['ZONE', 0]);

  order();
  home.set(zone.write({ ...given.half, ...given.whole }, row));
  await pass(3000);
  expect([failed(), onDone.mock.calls.length]).toEqual([undefined, 1]);
});

test('two commands for parts of one field are confirmed by what the second leaves there', async () => {
  const system = (permOnOff: readonly boolean[]) => acSystem.write({ permOnOff }, rowOf(uid, '0', '0', 'Aircon'));
  const home = fakeHome(system([true, false]));
  const { result } = renderHook(() => useControl(system([true, false])));
  const { change, row } = result.current;
  const own = acSystem.command('setHalvioCtrlOnOff', row, false);
  act(() => change(acSystem.command('setExtCtrlOnOff', row, true), { after: [own] }));
  expect(acSystem.read(result.current.row).permOnOff).toEqual([false, true]);
  home.set(system([false, true]));
  await pass(3000);
  expect(result.current.loading).toBe(false);
});

test('who changes a part of what still waits sees that, and the rest goes on waiting', async () => {
  const system = (values: Parameters<typeof acSystem.write>[0]) =>
    acSystem.write(values, rowOf(uid, '0', '0', 'Aircon'));
  const home = fakeHome(system({ UnitCapacity: 7, FanCapacity: 500 }));
  const { result } = renderHook(() => useControl(system({ UnitCapacity: 7, FanCapacity: 500 })));
  const { change, row } = result.current;
  const capacity = acSystem.command('setFanUnitCapacity', row, 8);
  act(() => {
    change(acSystem.command('setFanCapacity', row, 540), { after: [capacity], pause: 1500 });
    change(acSystem.command('setFanCapacity', row, 550), { pause: 1500 });
  });
  await pass(1500);
  const sent = home.commands.filter(([name]) => name !== 'localServices').map(([name, , , , , value]) => [name, value]);
  expect([sent[0], sent.at(-1)]).toEqual([
    ['setFanUnitCapacity', '8'],
    ['setFanCapacity', '550'],
  ]);
  home.set(system({ UnitCapacity: 7, FanCapacity: 550 }));
  await pass(3000);
  home.set(system({ UnitCapacity: 7, FanCapacity: 560 })); // by somebody else
  await pass(3000);
  expect(acSystem.read(result.current.row)).toMatchObject({ UnitCapacity: 8, FanCapacity: 560 });
  await pass(70_000);
  expect(failed()).toBe('Aircon');
});

test.each([
  {
    name: 'two lamps go to one room',
    moves: ['1 9101 9103', '2 9102 9103'],
    sent: ['Remove 9101 1', 'Remove 9102 2', 'Add 9103 1', 'Add 9103 2'],
  },
  {
    name: 'one goes on to another room',
    moves: ['1 9101 9103', '1 9103 9104'],
    sent: ['Remove 9101 1', 'Remove 9103 1', 'Add 9104 1'],
  },
  { name: 'one ends in none', moves: ['1 9101 9103', '1 9103'], sent: ['Remove 9101 1', 'Remove 9103 1'] },
])('the account is slow, and $name', async ({ moves, sent }) => {
  const home = fakeHome(light({ roomId: '9101' }), light({ idx: '2', roomId: '9102' }));
  home.reply = () => new Promise((resolve) => setTimeout(resolve, 800, 'OK'));
  for (const move of moves) {
    const [idx = '', from = '', to] = move.split(' ');
    const row = light({ idx, roomId: from });
    const leave = manageRoom.takeOut(from, row);
    const command = to ? manageRoom.putIn(to, row) : leave;
    void changeComponent(row, command, { field: 5, value: to ?? '0', after: to ? [leave] : [] });
    await pass(400);
  }
  await pass(3000);
  expect(home.commands.map(([, , , what, room, , , idx]) => `${what?.split(/To|From/)[0]} ${room} ${idx}`)).toEqual(
    sent,
  );
});

test('changes of several fields wait side by side; a second change of one field takes the place of the first', async () => {
  const home = fakeHome(light({}));
  const { result } = renderHook(() => useControl(light({})));
  const { change, row } = result.current;
  act(() => {
    change(device.command('toggleLightPower', row, true));
    change(device.command('setLightBrightness', row, 80));
    change(device.command('setLightBrightness', row, 90));
  });
  expect(device.read(result.current.row)).toMatchObject({ On: true, Brig: 90 });

  home.set(light({ On: '1', Brig: '80' }));
  await pass(1170);
  expect(result.current.waitsFor(device.at.On)).toBe(false);
  expect(result.current.waitsFor(device.at.Brig)).toBe(true);
  expect(device.read(result.current.row).Brig).toBe(90);

  home.set(light({ On: '1', Brig: '90' }));
  await pass(1170);
  expect(result.current.loading).toBe(false);
});

test('somebody who changes their mind while the hub is busy sees none of the states in between', async () => {
  const home = fakeHome(light({ On: '1' }));
  home.reply = async ([, , , , , power = '']) => {
    await new Promise((resolve) => setTimeout(resolve, 4000));
    home.set(light({ On: power }));
    return 'OK';
  };
  const seen: string[] = [];
  const { result } = renderHook(() => {
    const control = useControl(light({ On: '1' }));
    seen.push(`${device.read(control.row).On} ${control.loading}`);
    return control;
  });
  await pass(0);
  seen.length = 0;
  for (const power of [false, true, false, true]) {
    act(() => result.current.change(device.command('toggleLightPower', result.current.row, power)));
    await pass(200);
  }
  await pass(10_000);
  expect(seen.filter((state, i) => state !== seen[i - 1])).toEqual([
    'false true',
    'true true',
    'false true',
    'true true',
    'true false',
  ]);
});

test('changes of two parts of one field are shown and confirmed together', async () => {
  const diverter = (delays: string) =>
    solarDiverter.write({}, rowOf(uid, '11', '0', 'SOLARDIVERTER', { Delays: delays }));
  const home = fakeHome(diverter('1:2'));
  const { result } = renderHook(() => useControl(diverter('1:2')));
  const { change, row } = result.current;
  act(() => {
    change(solarDiverter.command('setSolarDiverterStartDelay', row, 5));
    change(solarDiverter.command('setSolarDiverterStopDelay', row, 6));
  });
  expect(solarDiverter.read(result.current.row).Delays).toEqual([5, 6]);
  home.set(diverter('5:6'));
  await pass(1170);
  expect(result.current.loading).toBe(false);
  expect(failed()).toBeUndefined();
});

test('a command to another component is confirmed by the field that the caller names', async () => {
  const closed = rowOf(uid, '1', '2', 'ZONE', { proto: '1', Mode: 'Off', resumeMode: 'Open' });
  const home = fakeHome(closed);
  const { result } = renderHook(() => useControl(closed));
  const power = acSystem.command('toggleAirconPower', closed, true);
  act(() => result.current.change(power, { field: zone.at.Mode, operator: '!=', value: 'Off' }));
  expect(power).toEqual(['toggleAirconPower', uid, '0', '0', '1', 'On']);
  expect(zone.read(result.current.row).Mode).toBe('Off');
  await pass(3000);
  expect(result.current.loading).toBe(true);
  home.set(rowOf(uid, '1', '2', 'ZONE', { proto: '1', Mode: 'Open', resumeMode: 'Open' }));
  await pass(1170);
  expect(result.current.loading).toBe(false);
});

test('of two values chosen while the hub is asleep only the last goes out', async () => {
  vi.setSystemTime(Date.now() + 3_600_000); // when it's time to look for hubs again
  const row = rowOf(uid, '1', '2', 'ZONE', { proto: '2', setpoint: '2100', resumeMode: 'Open' });
  const home = fakeHome(row, rowOf(uid, '0', '0', 'Aircon', { proto: '2', filterReminder: '' }));
  let awake = false;
  home.reply = ([name]) =>
    name === 'localServices' ? `HUB_RESPONSE,Mac_${uid}` : name === 'dismissFilterAlert' && !awake ? '' : '{OK}';
  const { result } = renderHook(() => useControl(row));
  await pass(0);

  const choose = (setpoint: number) =>
    act(() => result.current.change(zone.command('setAirconZoneSetpoint', row, setpoint)));
  choose(22);
  await pass(700);
  choose(23.5);
  expect(zone.read(result.current.row).setpoint).toBe(23.5);
  await pass(3000);
  awake = true;
  await pass(5000);
  expect(home.commands.filter(([name]) => name === 'setAirconZoneSetpoint').map((command) => command.at(-1))).toEqual([
    '23.5',
  ]);
});

test('of two kinds chosen one after the other the zone becomes the later one', async () => {
  vi.setSystemTime(Date.now() + 7_200_000);
  const row = rowOf(uid, '1', '2', 'ZONE', {
    proto: '2',
    ZoneType: 'auto',
    Const: '255',
    Bypass: '0',
    resumeMode: 'Open',
  });
  const home = fakeHome(row, rowOf(uid, '0', '0', 'Aircon', { proto: '2', filterReminder: '' }));
  const probes = ['ERR', '{OK}'];
  home.reply = ([name]) =>
    name === 'localServices'
      ? `HUB_RESPONSE,Mac_${uid}`
      : name === 'dismissFilterAlert'
        ? (probes.shift() ?? '')
        : 'OK';
  const { result } = renderHook(() => useControl(row));
  await pass(0);
  act(() => result.current.change(zone.command('setZoneType', row, 255, 'const', 0)));
  await pass(300);
  act(() => result.current.change(zone.command('setZoneType', row, 255, 'opcl', 255)));
  await pass(5000);
  expect(home.commands.filter(([name]) => name === 'setZoneType').map((command) => command.slice(5))).toEqual([
    ['255', '1', '255'],
  ]);
});

const brightness = (percent: number) => device.command('setLightBrightness', light({}), percent);
const steps = (...percents: number[]) => percents.map((percent) => [brightness(percent), 1500] as const);
const off = device.command('toggleLightPower', rowOf('', '4', '1', 'CL5'), false);

test.each([
  { name: 'a run of steps', given: steps(60, 70, 80), sent: ['setLightBrightness 80'], after: 1500 },
  {
    name: 'steps, then the power',
    given: [...steps(60, 70), [off, 0] as const],
    sent: ['setLightBrightness 70', 'toggleLightPower 0'],
    after: 0,
  },
  {
    name: 'a step, then the end',
    given: [...steps(60), [brightness(100), 0] as const],
    sent: ['setLightBrightness 100'],
    after: 0,
  },
])('$name: $sent', async ({ given, sent, after }) => {
  const home = fakeHome(light({ On: '1' }));
  const { result } = renderHook(() => useControl(light({ On: '1' })));
  await pass(0);
  const orders = () =>
    home.commands.filter(([name]) => name !== 'localServices').map(([name, , , , , value]) => `${name} ${value}`);
  for (const [command, pause] of given) {
    act(() => result.current.change([command[0] ?? '', uid, ...command.slice(2)], { pause }));
  }
  if (after > 0) {
    expect(result.current.loading).toBe(false); // people go on tapping
    expect(device.read(result.current.row).Brig).toBe(80);
    await pass(after - 1);
    expect(orders()).toEqual([]);
  }
  await pass(1);
  expect(orders()).toEqual(sent);
  await pass(5000);
  expect(orders()).toEqual(sent);
});

test('who leaves the app has said the last word', async () => {
  const home = fakeHome(light({}));
  const { result } = renderHook(() => useControl(light({})));
  act(() => result.current.change(brightness(80), { pause: 1500 }));
  vi.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');
  document.dispatchEvent(new Event('visibilitychange'));
  expect(home.commands.at(-1)?.slice(0, 1)).toEqual(['setLightBrightness']);
});

test('several hosts share one component’s reads, and a row that stays the same draws nothing', async () => {
  const home = fakeHome(light({}));
  const draw = vi.fn();
  const { unmount } = renderHook(() => {
    draw();
    return [useControl(light({})), useControl(light({})), useControl(light({}))];
  });
  await pass(0);
  draw.mockClear();
  home.queries = [];
  await pass(10 * 2730);
  expect(home.queries).toHaveLength(10);
  expect(draw).not.toHaveBeenCalled();

  unmount();
  await pass(10_000);
  expect(home.queries).toHaveLength(10);
  expect(vi.getTimerCount()).toBe(0);
});

test('polling follows the screen and hurries while something waits', async () => {
  const home = fakeHome(light({}));
  const screen = createScreen();
  const { result } = renderHook(() => useControl(light({})), screen);
  const reads = async (ms: number) => {
    home.queries = [];
    await pass(ms);
    return home.queries.length;
  };
  await pass(0);
  expect(await reads(2730)).toBe(1);
  act(() => result.current.change(device.command('toggleLightPower', result.current.row, true)));
  await pass(1000); // the order has its row read, too
  expect(await reads(3 * 1170)).toBe(3);

  act(() => screen.show(false));
  expect(result.current.loading).toBe(true); // whoever comes back sees what is still under way
  await pass(30_000);
  expect(result.current.loading).toBe(false);
  act(forgetFailures); // until then it may only be late
  expect(await reads(60_000)).toBe(0);
  home.queries = [];
  act(() => screen.show(true));
  expect(home.queries).toHaveLength(1);
});

const garageDoor = (Reed: string) => rowOf(uid, '4', '1', 'CGDO', { On: '0', Reed });

test.each([
  { name: 'is closed', seenFor: 5000, sentAfter: 600 },
  { name: 'is open by now', seenFor: 5000, opensAfter: 0 },
  { name: 'is seen to open as it is pressed', seenFor: 5000, opensAfter: 0, isSeen: true },
  { name: 'has just come into view', seenFor: 0, sentAfter: 4000 },
  { name: 'is open, as its hub tells late', seenFor: 0, opensAfter: 3000 },
  { name: 'is open, as its hub replies late', seenFor: 0, opensAfter: 4500, repliesAfter: 4500 },
  { name: 'is pressed again before anything is sent', seenFor: 0, isPressedAgain: true },
])('a door that was shown as closed is pressed, and $name', async (given) => {
  const { seenFor, opensAfter, isSeen, isPressedAgain, sentAfter, repliesAfter } = given;
  const home = fakeHome(garageDoor('Closed'));
  if (repliesAfter) vi.spyOn(library, 'refreshDevices').mockImplementation(() => sleep(repliesAfter));
  const { result } = renderHook(() => useControl(garageDoor('Closed')));
  await pass(seenFor);
  if (opensAfter !== undefined) setTimeout(() => home.set(garageDoor('Open')), opensAfter);
  while (isSeen && device.read(result.current.row).Reed !== 'Open') await pass(10);
  act(() => garageDoorKind.toggle?.(result.current));
  await pass(100);
  if (isPressedAgain) act(() => garageDoorKind.toggle?.(result.current));
  const sent = () => home.commands.filter(([name]) => name === 'toggleLightPower').length;
  if (sentAfter) {
    await pass(sentAfter - 600);
    expect(sent()).toBe(0);
    await pass(500);
  } else await pass(5000);
  expect(sent()).toBe(sentAfter ? 1 : 0);
});

const putAway = (state: 'hidden' | 'visible') => {
  vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
  act(() => void document.dispatchEvent(new Event('visibilitychange')));
};

test.each([
  { name: 'is looked at', isPressed: false },
  { name: 'is pressed at once', isPressed: true },
])(
  'a door that has shut while the app was away $name: it stays shut, and no failure is told',
  async ({ isPressed }) => {
    const home = fakeHome(garageDoor('Open'));
    const { result } = renderHook(() => useControl(garageDoor('Open')));
    await pass(5000);
    act(() => garageDoorKind.toggle?.(result.current));
    await pass(1000);
    putAway('hidden');
    await pass(100_000);
    putAway('visible');
    setTimeout(() => home.set(garageDoor('Closed')), 3000); // its hub tells late
    if (isPressed) act(() => garageDoorKind.toggle?.(result.current));
    for (let ms = 0; ms < 10_000; ms += 500) {
      await pass(500);
      expect(useFailures.getState()).toEqual([]);
    }
    expect(device.read(result.current.row).Reed).toBe('Closed');
    expect(home.commands.filter(([name]) => name === 'toggleLightPower')).toHaveLength(1);
  },
);

test.each([
  { at: 'the wall, by a hub that only tells orders', target: '0' },
  { at: 'the wall', target: '100' },
  { at: 'the app', target: '0', isSent: true },
])('a blind that is opened at $at goes up, and stands open at once', async ({ target, isSent }) => {
  const blind = (Pos: string, colourTemp = '0') => rowOf(uid, '4', '1', 'CACRB', { colourTemp, Pos });
  const home = fakeHome(blind('0'));
  const { result } = renderHook(() => useControl(blind('0')));
  const states: string[] = [];
  const look = () => {
    const { state } = blindMotion(result.current);
    if (state !== states.at(-1)) states.push(state);
  };
  await pass(3000);
  look();
  if (isSent) act(() => blindKind.toggle?.(result.current));
  for (const position of ['0', '40', '80', '100', '100']) {
    home.set(blind(position, target));
    for (let ms = 0; ms < 3000; ms += 100) {
      await pass(100);
      look();
    }
  }
  expect(states).toEqual(['Closed', 'Opening', 'Open']);
});

test('a blind that was moved while nobody looked stands where it is', async () => {
  const blind = (Pos: string) => rowOf(uid, '4', '1', 'CACRB', { colourTemp: '100', Pos });
  const home = fakeHome(blind('100'));
  const { result } = renderHook(() => useControl(blind('100')));
  await pass(5000);
  putAway('hidden');
  await pass(60_000);
  putAway('visible');
  setTimeout(() => home.set(blind('40')), 4000); // its hub tells late
  await pass(7000);
  expect(blindMotion(result.current).state).toBe('40% open');
});

test('a sensor takes the commands of the zone that it belongs to', async () => {
  const sensor = rowOf(uid, '34', '2', 'ZoneTempCS', { proto: '2', Calib: '0' });
  const home = fakeHome(sensor);
  const { result } = renderHook(() => useControl(sensor));
  act(() => result.current.change(zone.command('setZoneCalib', sensor, 1.5)));
  expect(home.commands.at(-1)).toEqual(['setZoneCalib', uid, '1', '2', '2', '15']);
  expect(zone.read(result.current.row).Calib).toBe(1.5);
  expect(result.current.waitsFor(zone.at.Calib)).toBe(true);
});

test('sensors at one address are told apart by their type', async () => {
  const temperature = rowOf(uid, '34', '0', 'ZoneTempCS', { temperature: '21.5' });
  const humidity = rowOf(uid, '34', '0', 'ZoneRHCRFS', { temperature: '', humidity: '55' });
  fakeHome(temperature, humidity);
  const { result } = renderHook(() => [useControl(temperature), useControl(humidity)]);
  await pass(3000);
  expect(result.current.map((control) => control?.row[6])).toEqual(['ZoneTempCS', 'ZoneRHCRFS']);
});

test('a list polls the cells that it shows, while its screen is in front', async () => {
  const cells = [1, 2, 3].map((idx) => rowOf(uid, '4', String(idx), 'CGPO'));
  const home = fakeHome(...cells);
  const screen = createScreen();
  const { result } = renderHook(() => {
    useControl(cells[0] ?? [], { polls: false });
    return usePolling();
  }, screen);
  const polled = async () => {
    home.queries = [];
    await pass(2730);
    return new Set(home.queries.map((query) => query[3]));
  };
  const onShown = result.current;
  expect(await polled()).toEqual(new Set());
  act(() => onShown([`${uid}_4_1`, `${uid}_4_2`]));
  expect(await polled()).toEqual(new Set(['1', '2']));
  act(() => onShown([`${uid}_4_2`, `${uid}_4_3`]));
  expect(await polled()).toEqual(new Set(['2', '3']));
  act(() => screen.show(false));
  expect(await polled()).toEqual(new Set());
  expect(result.current).toBe(onShown);
});
