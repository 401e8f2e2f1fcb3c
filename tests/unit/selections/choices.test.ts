/** What the pages offer, and what the hub is sent for it. */
import { afterEach, expect, test, vi } from 'vitest';

import * as climate from '../../../src/climate/choices';
import { controlSensorPlaces, zoneSensorPlaces } from '../../../src/climate/sensorPlaces';
import * as devices from '../../../src/devices/choices';
import { deviceRole, setDeviceRole } from '../../../src/devices/deviceRoles';
import { acSystem, type Call, camera, device, powerChannel, type Row, vrfUnit } from '../../../src/protocol';
import type { DeviceType } from '../../../src/protocol/words/deviceKinds';
import { pinPlace } from '../../../src/scenes/pinPlace';
import * as security from '../../../src/security/choices';
import * as part from '../../../src/simulator/households/parts';
import type { Choice, Options } from '../../../src/state/selection';
import { fakeHome } from '../data/fakeHome';

afterEach(() => vi.restoreAllMocks());

const UID = 'choices01';
/**
 * An empty list gives an empty row instead of undefined, so a part that makes nothing shows up as
 * missing fields and not as a throw while the module loads.
 */
const only = (rows: readonly Row[]): Row => rows[0] ?? [];
const systemOf = (values: Parameters<typeof part.acSystem>[1]) => only(part.acSystem(UID, values));
/**
 * These rows are built once, while the module loads, and shared by the tests below, so a test
 * should read them and leave them as they are.
 */
const system = systemOf({ unitBrand: 'Fennow/Midea' });
const blind = only(part.device(UID, { name: 'Blind', Type: 'CACRB' }));
const lock = only(part.vendorLock(UID, { Name: 'Front Door' }));
const unit = only(part.vrfUnit(UID, { name: 'Study' }));
const channel = only(part.powerChannel(UID, { Name: 'Roof' }));
const doorbell = only(part.camera(UID, { name: 'Door' }));
const outlet = (Type: DeviceType) => only(part.device(UID, { name: 'Outlet', Type }));

/**
 * Remembers the command that was passed to change last and leaves its options aside, so commands
 * that travel along in `after` do not show in the result. The table of outlets further down reads
 * those too.
 */
function roleOf(from: DeviceType, to: DeviceType): Call {
  let sent: Call = [];
  setDeviceRole({ row: outlet(from), change: (command) => (sent = command) }, to);
  return sent;
}

test.each<[DeviceType, DeviceType, string[]]>([
  ['CGPOTC H', 'CGDO', ['setDeviceType CGPO', 'setCGPOGarage 3']],
  ['CGDO', 'CGPOTC C', ['setCGPOGarage 2', 'setDeviceType CGPOTC C']],
  ['CGPOTC H', 'CGPOTC C', ['setDeviceType CGPOTC C']],
])('an outlet that is %s becomes %s by %j', (from, to, expected) => {
  let sent: readonly Call[] = [];
  // The commands in `after` are placed ahead of the main one, which gives the order of the
  // expected list: from CGPOTC H to CGDO, setDeviceType CGPO comes first and setCGPOGarage 3 last.
  setDeviceRole({ row: outlet(from), change: (command, { after = [] } = {}) => (sent = [...after, command]) }, to);
  // The four fields skipped after the name address the row (hub, group, index, protocol); the
  // first value of the command follows at position 5.
  expect(sent.map(([name, , , , , type]) => `${name} ${type}`)).toEqual(expected);
});

/** How many options there are, and what is sent for one of them. */
function leads<Value>({ options }: Choice<Value>, label: string, commandOf: (value: Value) => Call) {
  const option = options.find((each) => each.label === label);
  // With an unknown label commandOf is not called and name stays undefined. Since join writes
  // undefined as nothing, the command comes out as an empty text and the row fails on its
  // comparison instead of throwing.
  const [name, , , , , ...values] = option ? commandOf(option.value) : [];
  return [label, options.length, [name, ...values].join(' ')] as const;
}

/**
 * Taken off its object, command is called without a `this`, so it must not come to depend on one.
 */
const { command } = acSystem;
// The calls to leads run while this table is built, before the first test, so a throw in one of
// them stops the whole file. Booleans arrive as digits: true and false at the end of
// setUniversalCtrlType become 1 and 0. The outlet rows go through roleOf, because a change of role
// may need a different command for each pair: CGPO to a garage door is setCGPOGarage 3, CACR to
// one is setDeviceType CACRGD.
test.each([
  [leads(climate.controlSensor(system), 'Zones', (one) => command('setRASType', system, one)), 4, 'setRASType 3'],
  [leads(climate.fanType, '4-Speed Fan', (one) => command('setFanAutoType', system, one)), 4, 'setFanAutoType 3'],
  [leads(climate.unitBrand, 'Brivis', (one) => command('setACUnitBrandSet', system, one)), 30, 'setACUnitBrandSet 27'],
  [
    leads(climate.staticPressure(system), 'Top', (one) => command('setStaticPressure', system, one)),
    4,
    'setStaticPressure 4',
  ],
  [leads(climate.filterReminder, '12 Months', (one) => command('setFilterWarn', system, one)), 4, 'setFilterWarn 12'],
  [
    leads(climate.universalController, 'Ventilation', (one) =>
      command('setUniversalCtrlType', system, one, 1, 2, 3, 5, true, false),
    ),
    14,
    'setUniversalCtrlType 11 1 2 3 5 1 0',
  ],
  [
    leads(climate.temperzoneFan, 'Fixed speed', (one) => command('setTpzUnitOptions', system, one, 2)),
    2,
    'setTpzUnitOptions 1 2',
  ],
  [
    leads(climate.brivisMode, 'Gas Heater Only', (one) => command('setBrivisConfigMode', system, one)),
    3,
    'setBrivisConfigMode 1',
  ],
  [
    leads(climate.temperzoneValve, 'Dry mode', (one) => command('setTpzUnitOptions', system, 1, one)),
    4,
    'setTpzUnitOptions 1 3',
  ],
  [leads(climate.coolerSensor, 'Remote', (one) => command('setYlmrCtrlSensor', system, one)), 2, 'setYlmrCtrlSensor 1'],
  [
    leads(climate.coolerControl, 'Humidity', (one) => command('setYlmrCtrlParam', system, one)),
    2,
    'setYlmrCtrlParam 1',
  ],
  [
    leads(climate.unitSwing, 'Vertical', (one) => vrfUnit.command('confVrfUnitSwingMode', unit, one)),
    4,
    'confVrfUnitSwingMode 2',
  ],
  [
    leads(climate.unitSensor, 'Wireless Sensor', (one) => vrfUnit.command('setRemoteSensor', unit, one)),
    2,
    'setRemoteSensor 1',
  ],
  [
    leads(devices.powerOnOption, 'Turn on white', (one) => device.command('setWallSwitchPowerOn', blind, one)),
    4,
    'setWallSwitchPowerOn 3',
  ],
  [
    leads(devices.blindAllOn, 'Close', (one) => device.command('setRollerBlindAllOn', blind, one)),
    3,
    'setRollerBlindAllOn 2',
  ],
  [
    leads(devices.powerChannelType, 'Generation', (one) =>
      powerChannel.command('togglePowerChannelGenerate', channel, one),
    ),
    2,
    'togglePowerChannelGenerate 1',
  ],
  [leads(deviceRole(outlet('CGPO')), 'Garage Door Controller', (one) => roleOf('CGPO', one)), 4, 'setCGPOGarage 3'],
  [leads(deviceRole(outlet('CGDO')), 'Smart Plug', (one) => roleOf('CGDO', one)), 4, 'setCGPOGarage 2'],
  [
    leads(deviceRole(outlet('CACR')), 'Garage Door Controller', (one) => roleOf('CACR', one)),
    4,
    'setDeviceType CACRGD',
  ],
  [
    leads(security.cameraButton([blind, lock, system]), 'Blind', (one) =>
      camera.command('setCamExtraDev', doorbell, one),
    ),
    3,
    'setCamExtraDev lumbrel_blinds_0',
  ],
  [
    leads(security.cameraButton([blind, lock, system]), 'Front Door', (one) =>
      camera.command('setCamExtraDev', doorbell, one),
    ),
    3,
    'setCamExtraDev security_locks_0',
  ],
])('%s', ([, found, sent], count, expected) => {
  expect([found, sent]).toEqual([count, expected]);
});

const labels = (options: Options<unknown>) => options.map(({ label, hint }) => (hint ? `${label}: ${hint}` : label));

// The count is of the kinds that are not refused. In the last two rows the controller type stays
// the same and the boards alone make the difference between 4 and 3.
test.each([
  ['1', 'QMVT 4.28 2f5,Q306 3.67 a1', 8],
  ['873', 'QMVT 4.27 2f5,Q306 3.67 a1', 7],
  ['2', 'QMVT 4.28 2f5,Q418 3.67 a1', 4],
  ['2', 'QMVT 4.28 2f5,Q418 3.66 a1,Q306 3.66 a1', 3],
])('a controller of type %s with the boards %s offers %i kinds of zones', async (cpuType, Fmw, count) => {
  // zoneTypeChoice is handed nothing but the system row, so the reply has to be in place on the
  // fake home before load asks for it.
  const home = fakeHome();
  // Its first answer is none: the other part of the hub is asked.
  home.reply = ([, , group]) => (group === '0' ? 'ERR' : JSON.stringify({ Fmw }));
  // load is optional on a choice. Without it options would be undefined, and the length check
  // below would fail.
  const options = await climate.zoneTypeChoice(systemOf({ cpuType })).load?.();
  expect(options?.filter(({ refused }) => !refused)).toHaveLength(count);
});

/**
 * Hall, in the middle, is the bypass. The zones around it keep their own numbers, so Den is
 * offered as Zone 3 and not as Zone 2.
 */
const zones = part.zone(
  UID,
  { name: 'Study' },
  { name: 'Hall', ZoneType: 'const', Bypass: true },
  { name: 'Den', ZoneType: 'opcl' },
);

test('a sensor can be put into every zone but the bypass, and some into the AC unit itself', () => {
  const rows = [system, ...zones, unit];
  expect(labels(zoneSensorPlaces(rows).options)).toEqual([
    'Study: Wired sensor Zone 1',
    'Den: Open/Close Zone 3',
    'Study: Fan Coil Unit 1',
  ]);
  const { options } = controlSensorPlaces(rows);
  expect(labels(options)[0]).toBe(`${UID} RF Control Sensor: AC Unit`);
  // The third field of a value is the index it points to: 14 for the AC unit itself, then 0 and 2
  // for the zones on either side of the bypass, and 0 for the fan coil unit.
  expect(options.map(({ value }) => value[2])).toEqual(['14', '0', '2', '0']);
});

test('a scene is pinned to the home by the id of its location, to a room by that of the room', () => {
  // Room 0 has no name and stands for the location itself, so it becomes Homepage with the plain
  // id 91. Room 3 gets the id of the location followed by its number in two digits, 9103. Nowhere
  // has no row behind it.
  const rooms = ['0', '3'].map((roomNo) => ['91', roomNo, '', '', roomNo === '0' ? '' : 'Kitchen', '', '', '']);
  expect(pinPlace('91', rooms).options).toEqual([
    { value: '0', label: 'Nowhere' },
    { value: '91', label: 'Homepage' },
    { value: '9103', label: 'Kitchen' },
  ]);
});
