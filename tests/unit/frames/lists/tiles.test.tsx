import { act, fireEvent, screen } from '@testing-library/react';
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import type { TileProps } from '../../../../src/frames/lists/tile';
import { IconPendant, IconPlug, IconXmasTree } from '../../../../src/icons/life';
import { CategoryCell } from '../../../../src/looks/CategoryCell';
import { DeviceBtn } from '../../../../src/looks/DeviceBtn';
import { plugIcon } from '../../../../src/looks/plugIcon';
import { gestureOf } from '../../../../src/looks/useBlindGesture';
import type { Row } from '../../../../src/protocol';
import * as part from '../../../../src/simulator/households/parts';
import { initialAppState, useApp } from '../../../../src/state/app';
import { fakeHome } from '../../data/fakeHome';
import { endFading, phone, press, resizeWindow, settle } from '../../widgets/show';
import { device, newHub, only, showComponent, system, zone } from './showComponent';

beforeAll(() => resizeWindow(phone));
afterAll(() => resizeWindow());
afterEach(() => {
  useApp.setState(initialAppState, true);
  vi.restoreAllMocks();
});

const wendex = (values: Parameters<typeof part.acSystem>[1]) => {
  const [uid = '', , ...rest] = system(values);
  return [uid, '32', ...rest.slice(0, 4), 'Wendex', ...rest.slice(5)];
};
const heater = (values: Parameters<typeof part.hotWater>[1]) =>
  only(part.hotWater(newHub(), { name: 'Tank', ...values }));
const door = (values: Parameters<typeof part.vendorDoor>[1]) =>
  only(part.vendorDoor(newHub(), { name: 'Car', ...values }));

const showTile = (data: Row, props: Partial<TileProps> = {}) =>
  showComponent(<DeviceBtn data={data} getRoomName={(id) => (id === '9101' ? 'Study' : '')} {...props} />);
const tile = () => screen.getAllByRole('button')[0] as HTMLElement;

test.each<[what: string, row: Row, text: string, props?: Partial<TileProps>]>([
  ['a light in a room', device({ Type: 'CL5', roomId: '9101' }), 'LampStudy'],
  ['on the page of its room', device({ Type: 'CL5', roomId: '9101' }), 'Lamp', { hideRoomName: true }],
  ['a light that is named like its room', device({ Type: 'CL5', roomId: '9101', name: 'Study' }), 'LightStudy'],
  ['a zone that is named like its room', zone({ roomId: '9101', temperature: 22.5 }), 'Study22.5°C'],
  ['on the page of that room', zone({ roomId: '9101', temperature: 22.5 }), 'AC22.5°C', { hideRoomName: true }],
  ['an open zone', zone({ Mode: 'Open', maxAir: 75 }), 'Study75%'],
  ['a constant zone in use', zone({ Mode: 'Open', ZoneType: 'const', constantActive: true }), 'StudyActive'],
  ['a fireplace that burns', device({ Type: 'CGFPR', On: true, TcSet: 21.5 }), 'Lamp21.5 °C'],
  ['a freezer', device({ Type: 'CGPOTC C', temperature: -18 }), 'Lamp-18.0 °C'],
  ['a heater for the bath', heater({ SetM: false, BSet: 40, KSet: 55 }), 'Tank40°C'],
  ['a power channel', only(part.powerChannel(newHub(), { name: 'Grid', Pwr: 1234 })), 'Grid1.23 kW'],
  ['a type that no tile knows', only(part.face(newHub(), { name: 'Kim' })), 'Kim'],
])('%s', (_, row, text, props) => {
  showTile(row, props);
  expect(tile().textContent).toBe(text);
});

test.each<[what: string, row: Row, commands: string[][], answer?: 'Yes' | 'Cancel']>([
  ['an AC system', system({ power: true }), [['toggleAirconPower', '0', 'Off']]],
  ['an open zone', zone({}), [['setZoneMode', '1', 'Closed']]],
  [
    'a zone whose system is off',
    zone({ Mode: 'Off' }),
    [
      ['toggleAirconPower', '0', 'On'],
      ['setZoneMode', '1', 'Climate'],
    ],
    'Yes',
  ],
  ['a zone that shall stay off', zone({ Mode: 'Off' }), [], 'Cancel'],
  ['the economy function', wendex({ wendex: 'WendexOff' }), [['toggleAirconWendexOnOff', '0', 'WendexOn']]],
  [
    'the economy function, already on, of a system that is off',
    wendex({ wendex: 'WendexOn', power: false }),
    [['toggleAirconPower', '0', 'On']],
    'Yes',
  ],
  ['a heater', heater({ SetM: true }), [['toggleHotWaterHeaterSetpointMode', '39', '0']]],
  ['a heater that is off', heater({ On: false }), [['toggleHotWaterHeaterPower', '39', '1']], 'Yes'],
  ['a locked AC unit', system({ locked: true }), []],
  ['the economy function of a locked AC unit', wendex({ locked: true, wendex: 'WendexOff' }), []],
  ['a disabled sprinkler', only(part.station(newHub(), { name: 'Pots', Mode: 2 })), []],
  [
    'an armed system',
    only(part.securitySystem(newHub(), { name: 'Home', ArmMode: true })),
    [['setArmMode', '20', '0']],
  ],
])('a tap on %s', async (_, row, commands, answer) => {
  const home = fakeHome(row);
  showTile(row);
  fireEvent.click(tile());
  await settle();
  expect(screen.queryByText(/Would you like/) !== null).toBe(!!answer);
  endFading();
  if (answer) press(answer);
  await settle();
  const own = home.commands.filter(([name]) => /^(set|toggle)/.test(name ?? ''));
  expect(own.map(([name = '', , group = '', , , ...values]) => [name, group, ...values])).toEqual(commands);
  endFading();
});

const lock = () => only(part.vendorLock(newHub(), { name: 'Front' }));

test.each([
  ['a light', () => device({ Type: 'CL5', On: true })],
  ['a blind', () => device({ Type: 'CACRB', Pos: 100 })],
  ['a lock', lock],
])('%s whose hub nobody reaches isn’t shown as if it were known how it is', (_, row) => {
  const shown = row();
  const [uid = ''] = shown;
  useApp.setState({ hubs: { [uid]: 'Home' }, lostHubs: [uid] });
  showComponent(
    <>
      <DeviceBtn data={shown} />
      <CategoryCell args={shown} />
    </>,
  );
  const names = screen.getAllByRole('button').slice(0, 2);
  for (const each of names) {
    expect(each.getAttribute('aria-label')).toContain('no contact');
    expect(each.getAttribute('aria-pressed')).toBeNull();
  }
});

test.each([
  ['a relay door', () => device({ Type: 'CGDO', Reed: 'Closed' }), 'Closed', 'Opening', 'Closed'],
  ['a vendor door', () => door({ Reed: 'Open' }), 'Open', 'Closing', 'Open'],
  ['a strike', () => device({ Type: 'CACRDS', pulse: 6, Reed: 'Closed' }), 'Locked', 'Unlocking', 'Locked'],
  ['a lock', lock, 'Privacy Locked', 'Unlocking', 'Privacy Locked'],
] as const)('%s is spoken of as it is, until its hub has done what was asked', async (_, row, rest, asked, refused) => {
  vi.useFakeTimers();
  const shown = row();
  const home = fakeHome(shown);
  home.reply = async () => {
    await new Promise((resolve) => setTimeout(resolve, 4000));
    return 'ERR';
  };
  showComponent(
    <>
      <DeviceBtn data={shown} />
      <CategoryCell args={shown} />
    </>,
  );
  const named = () => screen.getAllByRole('button').slice(0, 2);
  const spoken = () => named().map((each) => each.getAttribute('aria-label')?.split(', ').at(-1));
  await settle();
  expect(spoken()).toEqual([rest, rest]);
  fireEvent.click(tile());
  await settle();
  expect(spoken()).toEqual([asked, asked]);
  await act(() => vi.advanceTimersByTimeAsync(9000));
  expect(spoken()).toEqual([refused, refused]);
});

test('a tap stops a moving door of another maker, and one more opens it', async () => {
  vi.useFakeTimers();
  const row = door({});
  const home = fakeHome(row);
  showTile(row);
  for (const runCode of ['0', '1', '2']) {
    home.set(row.map((text, index) => (index === 22 ? runCode : text)));
    await vi.advanceTimersByTimeAsync(3000);
    fireEvent.click(tile());
    await settle();
  }
  expect(home.commands.map((command) => command.at(-1))).toEqual(['1', '2', '1']);
});

test('a door strike is open for as long as its pulse lasts', async () => {
  vi.useFakeTimers();
  const row = device({ Type: 'CACRDS', pulse: 6 });
  fakeHome(row);
  showTile(row);
  await settle();
  fireEvent.click(tile());
  const states = [];
  for (const ms of [0, 2900, 600]) {
    await vi.advanceTimersByTimeAsync(ms);
    await settle();
    states.push(tile().getAttribute('aria-pressed'));
  }
  expect(states).toEqual(['true', 'true', 'false']);
});

test.each([
  ['Kitchen Lamp 2', IconPendant],
  ['Lampshade', IconPlug],
  ['XMAS2 lights', IconXmasTree],
  ['Fan Lamp', IconPendant],
  ['Fanny', IconPlug],
])('the plug "%s" has a picture of its own', (name, icon) => {
  expect(plugIcon(name)).toBe(icon);
});

test.each([
  [-34, 'up'],
  [-33, undefined],
  [-9, 'tap'],
  [10, undefined],
  [34, 'down'],
])('a finger that moved by %i over a blind of 99', (way, gesture) => {
  expect(gestureOf(way, 99)).toBe(gesture);
});

test('the finger that was first on a blind drives it, whichever leaves last', async () => {
  const row = device({ Type: 'CACRB', Pos: 40 });
  const home = fakeHome(row);
  showTile(row);
  const touchAt = (identifier: number, pageY: number) => ({ identifier, target: tile(), pageX: 50, pageY });
  const driving = touchAt(0, 300);
  const resting = touchAt(1, 0);
  fireEvent.touchStart(tile(), { changedTouches: [touchAt(0, 0)], touches: [touchAt(0, 0)] });
  fireEvent.touchStart(tile(), { changedTouches: [resting], touches: [touchAt(0, 0), resting] });
  fireEvent.touchMove(tile(), { changedTouches: [driving], touches: [driving, resting] });
  fireEvent.touchEnd(tile(), { changedTouches: [driving], touches: [resting] });
  fireEvent.touchEnd(tile(), { changedTouches: [resting], touches: [] });
  await settle();
  const drives = home.commands.filter(([name]) => name === 'setRollerBlindDrv');
  expect(drives.map((command) => command.at(-1))).toEqual(['down']);
});

test('a system that follows a zone shows what that is set to, as a line and as a tile', async () => {
  const row = system({ controlSensor: 'master', masterZone: 1, setpoint: 22 });
  fakeHome(row, zone({ uid: row[0], idx: '1', setpoint: 25 }));
  showTile(row);
  showComponent(<CategoryCell args={row} />);
  await settle();
  expect(screen.getAllByRole('button', { name: /25\.0°C/ })).toHaveLength(2);
});
