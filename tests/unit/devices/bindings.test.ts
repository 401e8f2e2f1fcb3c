/*
 * Exercises the binding of a wall switch's buttons and sensors to what they work on. bindingChoice
 * turns a switch row and the rows of a home into options, bind sends the commands for the option
 * picked, and boundTo with wordsFor puts an existing binding into words. Rows come from the
 * simulator's parts, and a fake home records the commands. Changes to a row are remembered in the
 * data module between calls, which the last test relies on and the cleanup undoes.
 */
import { afterEach, expect, test, vi } from 'vitest';

import { changeComponent, forgetComponents } from '../../../src/data';
import { bind, bindingChoice, boundTo, type Place } from '../../../src/devices/bindings';
import { device, type Row, sensorIn, wallSwitch } from '../../../src/protocol';
import * as part from '../../../src/simulator/households/parts';
import { wordsFor } from '../../../src/state/selection';
import { fakeHome } from '../data/fakeHome';

// The tests share one UID, so a change remembered from one test would otherwise show up in the
// next.
afterEach(() => {
  vi.restoreAllMocks();
  forgetComponents();
});

const UID = 'bindings1';
const button2: Place = { sys: 'But2Sys', no: 'But2No' };
const light: Place = { no: 'LiNo' };
/**
 * The fields stand in the order in which setSwConfig sends them, so the nine numbers that end the
 * expected commands can be read off against this line.
 */
const bound = { LiNo: 9, OccSys: 1, OccNo: 8, But1Sys: 2, But1No: 0, But2Sys: 0, But2No: 255, But3Sys: 3, But3No: 1 };

/**
 * Column 6 holds the type. with() copies the row, so every call starts again from the bindings
 * above, whatever an earlier test changed.
 */
const switchOf = (Type = 'SWITCH'): Row => (part.wallSwitch(UID, { ...bound, NoBut: 3 })[0] ?? []).with(6, Type);
const [desk = []] = part.device(UID, { idx: '7', name: 'Desk', Type: 'CL5' });
/**
 * Each number passed in adds one Pump in that group, with indexes from 20 on. The Shed belongs to
 * another hub and must not turn up among the options.
 */
const house = (...groups: number[]): Row[] => [
  ...part.deviceSystem(UID, { name: 'House' }),
  ...part.acSystem(UID, { name: 'Backyard' }),
  ...part.zone(UID, { name: 'Study' }),
  desk,
  ...part.device(
    UID,
    { idx: '8', name: 'Door', Type: 'CGDO', Group: 3 },
    { idx: '9', name: 'Heater', Type: 'CGPO', Group: 4 },
  ),
  ...groups.flatMap((Group, i) => part.device(UID, { idx: `${20 + i}`, name: 'Pump', Type: 'CGPOTC H', Group })),
  ...part.device('elsewhere', { name: 'Shed', Type: 'CL5' }),
];

test.each([
  ['SWITCH', ['Backyard', 'Zone Study', 'Light Desk', 'Garage Door Door', 'Smart Plug Heater', 'All Off', 'All On']],
  ['Reed', ['Garage Door Door']],
  ['LiWS', ['Light Desk']],
  ['OccWS', ['Light Desk', 'Smart Plug Heater']],
])('a %s can work on %j', (type, names) => {
  const { options } = bindingChoice(switchOf(type), house());
  expect(options.map(({ label, brief }) => brief ?? label)).toEqual(['Not Configured', ...names]);
});

/**
 * Plays a user who picks an option by its label, and returns the commands sent, followed by
 * whatever the user was told. A label that isn't offered ends up as an empty value.
 */
async function choose(place: Place, name: string, site: Row[]) {
  const home = fakeHome();
  // A wall switch answers to the number of its first button here, other devices to their own
  // group.
  const goesBy = (each: Row, no: string) =>
    each[1] === wallSwitch.group ? each[wallSwitch.at.But1No] === no : each[device.at.Group] === no;
  home.lists = { CategoryDevices: site };
  home.answers = { GroupDevs: (uid, _sub, no = '') => site.filter((each) => each[0] === uid && goesBy(each, no)) };
  const row = switchOf();
  const tell = vi.fn();
  const option = bindingChoice(row, site).options.find(({ label }) => label === name);
  await bind({ row, tell, change: (command) => void changeComponent(row, command) }, place, option?.value ?? '');
  // Keeps the name, the index and the values of a command; the address fields between them are the
  // same in each case.
  return [
    ...home.commands.map((command) => [command[0], command[3], ...command.slice(5)].join(' ')),
    ...tell.mock.calls.flat(),
  ];
}

// Desk has index 7 and gets group 7 if that is free. If a pump has 7, it gets 243; if a button
// still points to 7 and a pump has 243, it gets 242. With groups 0 to 250 taken nothing is sent,
// and the user is told instead.
test.each([
  [
    'a light gets a group of its own',
    button2,
    'Desk',
    house(),
    ['setLightGrNo 7 7', 'setSwConfig 0 9 1 8 2 0 1 7 3 1'],
  ],
  [
    'which no old button works on',
    button2,
    'Desk',
    [...house(243), ...part.wallSwitch(UID, { But1Sys: 1, But1No: 7 })],
    ['setLightGrNo 7 242', 'setSwConfig 0 9 1 8 2 0 1 242 3 1'],
  ],
  ['which no other device has', button2, 'Desk', house(7), ['setLightGrNo 7 243', 'setSwConfig 0 9 1 8 2 0 1 243 3 1']],
  ['or none', button2, 'Desk', house(...Array(251).keys()), [expect.stringContaining('no free group')]],
  ['a device keeps its group', button2, 'Heater', house(), ['setSwConfig 0 9 1 8 2 0 1 4 3 1']],
  ['a zone', button2, 'Study', house(), ['setSwConfig 0 9 1 8 2 0 3 0 3 1']],
  ['everything', button2, 'House All On', house(), ['setSwConfig 0 9 1 8 2 0 5 0 3 1']],
  ['nothing', light, 'Not Configured', house(), ['setSwConfig 0 255 1 8 2 0 0 255 3 1']],
])('bound to %s', async (_, place, name, site, sent) => {
  expect(await choose(place, name, site)).toEqual(sent);
});

test.each([
  ['the AC unit', 'SWITCH', { sys: 'But1Sys', no: 'But1No' }, 'Backyard'],
  ['nothing', 'SWITCH', button2, 'Not Configured'],
  ['a zone, which sensors aren’t offered', 'OccWS', { sys: 'But3Sys', no: 'But3No' }, 'Zone Study'],
  ['a group of what can’t be bound', 'SWITCH', { sys: 'OccSys', no: 'OccNo' }, 'Device Pump'],
  ['what is gone, or never joined', 'LiWS', light, 'Not Configured'],
] as const)('bound to %s, a %s says so', (_, type, place, words) => {
  // Button 3 is moved to zone 0, the Study, since the shared bindings point it to zone 1, which
  // the house lacks.
  const row = wallSwitch.write({ But3No: 0 }, switchOf(type));
  expect(wordsFor(bindingChoice(row, house(8)), boundTo(row, place))).toBe(words);
});

test('who binds one sensor of a switch after the other keeps both, however late the hub’s row is', async () => {
  const home = fakeHome();
  home.lists = { CategoryDevices: house() };
  const bindTo = (type: string, place: Place, value: string) => {
    // The row is built afresh, so on the second call it still says LiNo 9, as if the hub hadn't
    // reported the first change yet.
    const row = sensorIn(switchOf(), type);
    return bind({ row, tell: vi.fn(), change: (...order) => void changeComponent(row, ...order) }, place, value);
  };
  await bindTo('LiWS', light, '0 255');
  await bindTo('OccWS', { sys: 'OccSys', no: 'OccNo' }, '1 4');
  // Columns 5 to 7 are LiNo, OccSys and OccNo. The second command must repeat the 255 of the
  // first; a 9 there would undo it.
  const sent = home.commands.filter(([name]) => name === 'setSwConfig').map((command) => command.slice(5, 8).join(' '));
  expect(sent).toEqual(['255 1 8', '255 1 4']);
});
