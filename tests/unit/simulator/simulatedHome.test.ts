/*
 * Runs a SimulatedHome of its own in each test, furnished as a small cottage, and checks replies,
 * the rows shown, events and what is kept in localStorage. Commands and patches go in by the
 * stored rows; results are read back through queries, which add what is worked out. Two times are
 * in play: home.clock moves the home, while the fake timers of vitest let saveChanges write.
 * Storage is emptied after each test, since the next home would otherwise take over the changes.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';

import { acSystem, device, headerSystem, settingsAc, vrfUnit, zone } from '../../../src/protocol';
import type { Household } from '../../../src/simulator/household';
import { saveChanges } from '../../../src/simulator/savedChanges';
import { SimulatedHome } from '../../../src/simulator/simulatedHome';
import { cottage, HUB, indoorUnit } from './cottage';

let heard: string[];
/**
 * The default is evaluated per call, so two homes in one test do not share a household.
 */
const moveIn = (household: Household = cottage()) =>
  new SimulatedHome(household, {
    deliver: (event, payload) => heard.push(`${event} ${payload}`),
  });
/**
 * Reads through a query, so derived fields are included. A component that does not exist gives an
 * empty row instead of undefined. The row also serves to address commands and patches.
 */
const component = (home: SimulatedHome, sub: string, idx = '0') => home.query(['GetCompKV', HUB, sub, idx])[0] ?? [];

beforeEach(() => {
  heard = [];
  vi.useFakeTimers();
});
afterEach(() => localStorage.clear());

// Refused commands must leave the brightness at 40: 'bright' is no number, and group 4 has no
// component 9.
test.each([
  ['OK', ['toggleLightPower', HUB, '4', '0', '5', '1'], { On: true }],
  ['OK', ['setLightBrightness', HUB, '4', '0', '5', '80'], { Brig: 80 }],
  ['ERR', ['setLightBrightness', HUB, '4', '0', '5', 'bright'], { Brig: 40 }],
  ['ERR', ['setLightBrightness', HUB, '4', '9', '5', '80'], { Brig: 40 }],
])('answers %s to %j', async (reply, command, shown) => {
  const home = moveIn();
  expect(await home.execute(command)).toBe(reply);
  expect(device.read(component(home, '4'))).toMatchObject(shown);
});

test('answers the same row until it changes', () => {
  const home = moveIn();
  const bench = component(home, '4');
  const kitchen = component(home, '1');
  // Renaming a neighbour in the same group must not replace the other rows. Rows are compared by
  // identity here, so an equal copy would count as a change.
  home.command(component(home, '4', '1'), 'renameLight', 'Shade');
  expect(component(home, '4')).toBe(bench);
  expect(component(home, '1')).toBe(kitchen);

  home.command(bench, 'toggleLightPower', '1');
  expect(component(home, '4')).not.toBe(bench);
});

test('tells the developer of what it does not know', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const home = moveIn();
  // The reply is compared without await, so an unknown command has to be refused at once and not
  // through a promise.
  expect(home.execute(['makeCoffee', HUB, '4', '0', '5', 'secret'])).toBe('ERR');
  expect(home.execute(['makeTea', 'X', 'secret'])).toBe('ERR');
  expect(home.query(['Weekday'])).toEqual([]);
  // Only the text after ' no ' is compared. It names the command and its group but not the
  // arguments, so 'secret' must not turn up in it.
  expect(warn.mock.calls.flat().map((line) => line.split(' no ')[1])).toEqual([
    'command makeCoffee to group "4"',
    'command makeTea',
    'query Weekday',
  ]);
  warn.mockRestore();
});

test('a blind travels, and turns round when told', async () => {
  const home = moveIn();
  const blind = component(home, '4', '1');
  const position = () => device.read(component(home, '4', '1')).Pos;

  home.command(blind, 'setRollerBlindPos', '100');
  await home.clock.advance(15_000);
  // Halfway, the blind is still moving, so the next command has to replace the journey to 100. The
  // 60 seconds after it are ample, and the blind must stay at 20 instead of going on.
  expect(position()).toBe(50);
  home.command(blind, 'setRollerBlindPos', '20');
  await home.clock.advance(60_000);
  expect(position()).toBe(20);
});

test('tells of an event after the command that caused it was answered', async () => {
  const home = moveIn();
  // The answer goes into the same list as the events, so the list shows which came first.
  const scan = Promise.resolve(home.execute(['scanDevices', 'X'])).then((reply) => heard.push(`answer ${reply}`));
  await scan;
  await home.clock.advance(2001);
  expect(heard).toEqual(['answer OK', `onLocalBridgeUpdated ${HUB}`, `onUsableDevicesReady ${HUB}`]);
});

describe('what is worked out from the rows', () => {
  test('follows them', () => {
    const home = moveIn();
    const garage = component(home, '4', '2');
    const system = component(home, '0');
    const room = () => home.query(['PinnedRooms', '91']).find((row) => row[1] === '1')?.[6];

    // These patches go to the stored rows, past any command. Room '9101' is room '1' of location
    // '91', which is why the garage then appears in that pinned room beside component 4_0.
    home.rows.patch(garage, { Reed: 'Open', On: '1', roomId: '9101' });
    home.rows.patch(system, { hideActTemp: '1', airflowLock: '1', 'Extra.Quiet': '1' });

    expect(component(home, '3')[8]).toBe('Open1x2');
    expect(room()).toBe(`${HUB}_4_0,${HUB}_4_2`);
    // The switch was set on the system, yet it is read from a zone: the zone's row takes it over.
    expect(zone.read(component(home, '1')).hideTemp).toBe(true);
    expect(acSystem.read(component(home, '0')).Extra.Quiet).toBe(true);
    const settings = settingsAc.read(home.query(['Settings'])[0] ?? []);
    // One settings row gathers the flags of the system and counts the zones; ecoLock was not
    // touched and stays false.
    expect(settings).toMatchObject({ hideActTemp: true, airflowLock: true, ecoLock: false, zones: 2 });
  });

  test('lists each system before its members, and the sensors that there are', () => {
    const types = moveIn()
      .query(['CategoryDevices', '91', 'globaldevices'])
      .map((row) => row[6]);
    const sensors = ['RetAirTemp', 'ZoneTempTS'];
    // The order matters: a system's row stands before its zones or devices, and the sensors follow
    // after the last hub.
    expect(types).toEqual([
      ...['Aircon', 'Wendex', 'ZONE', 'ZONE', 'Devices', 'CACD', 'CACRB', 'CGDO', 'Bridge'],
      ...sensors,
    ]);
  });

  test('shows fan-coil unit 0 and its AC system as one', () => {
    const { rows, ...others } = cottage();
    const home = moveIn({ ...others, rows: [...rows, indoorUnit] });
    expect(vrfUnit.read(component(home, '43'))).toMatchObject({ On: true, FCUSetpoint: 23.5 });
    // The unit keeps its setpoint in hundredths, so '2100' is read as 21, and the system must show
    // that value though only the unit was patched.
    home.rows.patch(indoorUnit, { FCUSetpoint: '2100' });
    expect(acSystem.read(component(home, '0')).setpoint).toBe(21);
  });

  test('leaves sites alone, whose ids look like addresses', () => {
    // A site begins with '9' and '1' where a component has its hub and group. Taken for a
    // component, it would get a reach code in field 4, where the site has its name.
    expect(moveIn().query(['Sites'])).toEqual([['9', '1', '', '', 'Cottage', '', 'a1b2c3d4e']]);
  });

  test('says how a hub is reached', () => {
    const home = moveIn();
    const status = () => headerSystem.read(home.query(['HeaderSystems', '91'])[0] ?? []).statusJson;
    expect(status()).toMatchObject({ local: 1, online: 1, modules: ['Halvio', 'Lumbrel'] });
    home.reach(HUB, 'cloud');
    expect(component(home, '4')[4]).toBe('1');
    expect(status()).toMatchObject({ local: 0, online: 1 });
    // Without a second argument the hub goes back to its usual way of being reached, '12' for this
    // one.
    home.reach(HUB);
    expect(component(home, '4')[4]).toBe('12');
  });
});

test('changes outlast a reload, secrets are not kept', () => {
  const before = moveIn();
  // Saving has to be started before the changes are made. The call returns a function that stops
  // it.
  saveChanges('family', before);
  before.command(component(before, '4'), 'renameLight', 'Island');
  before.rows.remove(component(before, '4', '2'));
  before.rows.patch(before.user, { token: 'new-token', firstName: 'Kim' });
  before.rows.patch(component(before, '0'), { lockCode: '4711', airflowLock: '1' });
  before.keys.set('homename', 'Cottage');
  before.keys.set('face_Kim', 'a-picture');
  // Changes are written a while after they happen, so the timers must run before storage is looked
  // at.
  vi.advanceTimersByTime(1000);
  expect(localStorage.getItem('simulatedHome.family')).not.toMatch(/new-token|open-sesame|4711|a-picture/);

  const after = moveIn();
  // Calling saveChanges brings back what was stored; the second pair of brackets stops saving at
  // once, so this home writes nothing itself.
  saveChanges('family', after)();
  expect(device.read(component(after, '4')).name).toBe('Island');
  for (const query of [['GetCompKV', HUB, '4', '0'], ['Settings']])
    expect(after.answer(query)).toEqual(after.query(query));
  expect(component(after, '4', '2')).toEqual([]);
  // The password is there because the cottage is furnished with it, not because it was stored. The
  // new token is gone, while the first name was kept.
  expect(after.user.slice(0, 6)).toEqual(['kim@example.org', 'open-sesame', '', '', '1', 'Kim']);
  expect(after.rows.get(component(after, '0'), 'airflowLock')).toBe('1');
  // The picture key was left out of storage, and phoneaccount comes with the furnishing.
  expect(Object.fromEntries(after.keys)).toEqual({ homename: 'Cottage', phoneaccount: 'yes' });
});

test('of two open pages each keeps what the other has changed, and the later change of the same counts', () => {
  const [one, other] = [moveIn(), moveIn()];
  // Both pages start before either has changed anything, so neither learns of the other's changes
  // by loading them.
  for (const page of [one, other]) saveChanges('family', page);
  const rename = (page: typeof one, idx: string, name: string) => {
    page.command(component(page, '4', idx), 'renameLight', name);
    // Each rename is written before the next one is made, which settles whose change is the later.
    vi.advanceTimersByTime(1000);
  };
  rename(one, '0', 'Island');
  rename(other, '0', 'Counter');
  // This page still has 'Island' for component 0. Saving 'Roof' must not write that back over the
  // 'Counter' stored by the other page.
  rename(one, '1', 'Roof');
  other.keys.set('homename', 'Cottage');
  rename(other, '2', 'Gate');

  const after = moveIn();
  saveChanges('family', after)();
  expect(['0', '1', '2'].map((idx) => component(after, '4', idx)[7])).toEqual(['Counter', 'Roof', 'Gate']);
  expect(after.keys.get('homename')).toBe('Cottage');
});

test.each(['{', '{"layout":"LAYOUT"}', '{"layout":"LAYOUT","rows":{},"settings":{},"keys":null}'])(
  'where %s is stored, the house is as it was furnished',
  (stored) => {
    const home = moveIn();
    const stopSaving = saveChanges('family', home);
    // A real change is saved first, only to learn the layout that this household is stored under.
    home.command(component(home, '4'), 'renameLight', 'Island');
    vi.advanceTimersByTime(1000);
    stopSaving();
    const { layout } = JSON.parse(localStorage.getItem('simulatedHome.family') ?? '');
    // With the right layout filled in, the text is not dismissed as belonging to another house, so
    // its missing or misshapen parts are put to the test.
    localStorage.setItem('simulatedHome.family', stored.replace('LAYOUT', layout));
    const after = moveIn();
    expect(() => saveChanges('family', after)()).not.toThrow();
    expect(device.read(component(after, '4')).name).toBe('Bench');
  },
);

test('whoever has changed something sees what a new build brings', () => {
  const visit = (brightness: string, change = '') => {
    const { rows, ...others } = cottage();
    // The with method of arrays returns a copy, so the bench gets a new brightness without
    // altering the cottage's own row.
    const lit = rows.map((row) => (row[7] === 'Bench' ? row.with(device.at.Brig, brightness) : row));
    const home = moveIn({ ...others, rows: lit });
    const stopSaving = saveChanges('family', home);
    // An empty change stands for a visit that only looks.
    if (change) home.command(component(home, '4'), 'renameLight', change);
    vi.advanceTimersByTime(1000);
    stopSaving();
    return device.read(component(home, '4'));
  };
  visit('40', 'Island');
  // Storage holds the changed field and not the whole row: the name comes from the first visit,
  // the brightness of 70 from the new furnishing.
  expect(visit('70')).toMatchObject({ name: 'Island', Brig: 70 });

  const saved = JSON.parse(localStorage.getItem('simulatedHome.family') ?? '');
  localStorage.setItem('simulatedHome.family', JSON.stringify({ ...saved, layout: 'another' }));
  // Changes stored under another layout are not applied, so the furnished name returns.
  expect(visit('70').name).toBe('Bench');
});
