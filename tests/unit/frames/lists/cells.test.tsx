import { fireEvent, screen } from '@testing-library/react';
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import type { CellProps } from '../../../../src/frames/lists/cell';
import { CategoryCell } from '../../../../src/looks/CategoryCell';
import { library } from '../../../../src/native';
import type { Row } from '../../../../src/protocol';
import * as part from '../../../../src/simulator/households/parts';
import { fakeHome } from '../../data/fakeHome';
import { phone, press, resizeWindow, settle } from '../../widgets/show';
import { device, newHub, only, showComponent, system, zone } from './showComponent';

beforeAll(() => resizeWindow(phone));
afterAll(() => resizeWindow());
afterEach(() => vi.restoreAllMocks());

const circuit = (values: Parameters<typeof part.powerChannel>[1]) =>
  only(part.powerChannel(newHub(), { name: 'Oven', ...values }));
/** A sensor's row is its source's under another type. */
const sensor = (Type: string, row: Row, room = '0') => [...row.slice(0, 5), room, Type, ...row.slice(7)];

const textOf = (element: Element | null) => element?.textContent ?? '';
const shown = (args: Row, props: Partial<CellProps> = {}) => {
  const push = showComponent(<CategoryCell args={args} {...props} />);
  const lever = screen.queryByRole('switch');
  return { text: textOf(document.body), lever, isOn: lever?.getAttribute('aria-checked') === 'true', push };
};

test.each<[what: string, row: Row, text: string, lever?: boolean]>([
  ['a zone that keeps its temperature', zone({ setpoint: 22, temperature: 21.4 }), 'Study21.4°C22.0°C', true],
  ['one that is wide open', zone({ Mode: 'Open', maxAir: 80, temperature: 21.4 }), 'Study21.4°C80%', true],
  ['one without a reading and setpoint', zone({ Mode: 'Closed', setpoint: 0, temperature: 0 }), 'Study  -', false],
  ['one that hides its temperature', zone({ setpoint: 22, temperature: 21.4, hideTemp2: true }), 'Study22.0°C', true],
  ['one that opens with the system', zone({ Mode: 'Off', setpoint: 22, temperature: 0 }), 'Study22.0°C', true],
  [
    'one that stays closed with the system',
    zone({ Mode: 'Off', resumeMode: 'Closed', setpoint: 22, temperature: 0 }),
    'Study22.0°C',
    false,
  ],
  ['the bypass', zone({ ZoneType: 'const', Bypass: true, Mode: 'Open', damperPosition: 35 }), 'Study35%'],
  [
    'a split unit out of contact',
    only(part.splitUnit(newHub(), { name: 'Attic', tempValid: false })),
    'Attic23.0°C',
    false,
  ],
  ['a blind half open', device({ Type: 'CACRB', Pos: 35 }), 'Lamp35% open', true],
  [
    'a lock that is jammed',
    only(part.vendorLock(newHub(), { name: 'Door', Status: 'ERROR_JAMMED' })),
    'DoorError Jammed',
    true,
  ],
  ['bad air', sensor('AQTS', system({ voc: 61, eco2: 1401 })), 'Air QualityAirPoor'],
  ['air at the limits, in a room', sensor('AQTS', system({ voc: 60, eco2: 600 }), '9101'), 'Air QualityGreat'],
  ['a humid zone', sensor('ZoneRHCRFS', zone({ humidity: 51 })), 'HumidityStudy51%'],
  ['a sensor without a reading', sensor('ZoneTempCS', zone({ temperature: 0 })), 'TemperatureStudy --'],
  ['a sensor in the cold', sensor('RetAirTemp', system({ returnAirTemp: -2 })), 'AC Return Air TemperatureAir-2.0°C'],
  ['a circuit at work', circuit({ Pwr: 1234 }), 'Oven1.23 kW'],
  ['one at rest', circuit({ Pwr: 0 }), 'Oven--'],
  ["one that isn't measured", circuit({ Pwr: 1234, Enabled: false }), 'OvenOff'],
  ['a hub without a name', only(part.hub('q1w2e3r4t', {})), 'q1w2e3r4t'],
  ['a tablet without a name', only(part.tablet(newHub(), {})), 'PellarMini Controller'],
])('%s', (_, row, text, lever) => {
  const cell = shown(row);
  expect(cell.text).toBe(text);
  expect(cell.lever === null ? undefined : cell.isOn).toBe(lever);
});

test.each<[what: string, row: Row, command: readonly string[]]>([
  ['a closed zone with a sensor', zone({ Mode: 'Closed' }), ['setZoneMode', 'Climate']],
  ['a closed zone without one', zone({ Mode: 'Closed', ZoneType: 'opcl' }), ['setZoneMode', 'Open']],
  [
    'a constant zone that has one',
    zone({ Mode: 'Closed', ZoneType: 'const', ConstClimate: true }),
    ['setZoneMode', 'Climate'],
  ],
  ['a blind below the middle', device({ Type: 'CACRB', Pos: 49 }), ['setRollerBlindPos', '100']],
  ['a blind in the middle', device({ Type: 'CACRB', Pos: 50 }), ['setRollerBlindPos', '0']],
  [
    'an open garage door whose relay is on',
    device({ Type: 'CGDO', Reed: 'Open', On: true }),
    ['toggleLightPower', '0'],
  ],
  ['a closed door of another maker', only(part.vendorDoor(newHub(), { name: 'Car' })), ['setStatus', '1']],
  [
    'one that was stopped on its way',
    only(part.vendorDoor(newHub(), { Reed: 'Open', runCode: '2' })),
    ['setStatus', '1'],
  ],
  ['a lock', only(part.vendorLock(newHub(), {})), ['setStatus', '1']],
  ['a lock that is open', only(part.vendorLock(newHub(), { Status: 'UNLOCKED' })), ['setStatus', '2']],
])('the switch of %s', async (_, row, [name, value]) => {
  const home = fakeHome(row);
  shown(row);
  fireEvent.click(screen.getByRole('switch'));
  // The hub of a door is asked first how it stands, and may take its time.
  const command = await vi.waitUntil(() => home.commands.find(([sent]) => sent === name), { timeout: 8000 });
  expect([command[0], ...command.slice(5)]).toEqual([name, value]);
});

test('a refused press falls back at once', async () => {
  const row = device({ Type: 'CL5' });
  const home = fakeHome(row);
  home.reply = () => 'ERR';
  shown(row);
  const lever = screen.getByRole('switch');
  fireEvent.click(lever);
  expect(lever.getAttribute('aria-checked')).toBe('true');
  await settle();
  expect(lever.getAttribute('aria-checked')).toBe('false');
});

test('a device out of contact can be opened but not switched', async () => {
  const row = device({ Type: 'CL5', link: false });
  const home = fakeHome(row);
  const { push, lever } = shown(row);
  if (lever) fireEvent.click(lever);
  press('Lamp, Light, needs attention');
  await settle();
  expect(home.commands).toEqual([]);
  expect(push).toHaveBeenCalledWith('LifeComponent', { args: row.slice(0, 8) });
});

test('the bypass zone leads to its settings', () => {
  const { push } = shown(zone({ ZoneType: 'const', Bypass: true }));
  press('Study, Zone, 60%');
  expect(push.mock.lastCall?.[0]).toBe('LifeSetting');
});

test.each([
  ['the first thing that it works on', { NoBut: 2, But1Sys: 1, But1No: 255, But2Sys: 3, But2No: 2 }, 'Aircon Study'],
  ['that there is nothing', { NoBut: 1, But1Sys: 4, But1No: 0 }, 'Not Configured'],
  ['that it is gone', { Att: false }, 'Deleted'],
])('a wall switch says %s, also where nobody polls it and its hub is silent', async (_, values, text) => {
  const row = only(part.wallSwitch(newHub(), values));
  const target = zone({ uid: row[0], idx: '2' });
  fakeHome(row, target);
  vi.spyOn(library, 'refreshDevices').mockReturnValue(new Promise(() => {}));
  shown(row);
  await settle();
  expect(textOf(document.body)).toBe(`Wall Switch${text}`);
});

test('a type code without a cell shows nothing', () => {
  expect(shown(device({ Type: 'CACRX' as 'CACR' })).text).toBe('');
});
