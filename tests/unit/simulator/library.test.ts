/*
 * Calls the simulated library as an app would, while the global simulatedHome sets the conditions:
 * patch changes rows, behave makes a hub slow, deaf or unwilling, and advance moves time on. A
 * call is started first, then time is advanced, then its outcome and the rows are compared. The
 * home is shared by all tests here, so it is reset to the family household before and after each
 * one; later tests rely on that to be rid of behaviour set earlier.
 */
import { afterEach, beforeEach, describe, expect, test } from 'vitest';

import { acSystem, settingsAc } from '../../../src/protocol';
import { simulatedLibrary, simulatedModules } from '../../../src/simulator';

const HUB = 'a1b2c3d4e';
const BEACH_HOUSE = 'd94b6e2a7';
const LIGHT = [HUB, '4', '0', '5'];
const power = (on: boolean) => ['toggleLightPower', ...LIGHT, on ? '1' : '0'];
/**
 * Gives the text '1' or '0' from the row, not a boolean, and undefined if there is no such row.
 */
const isOn = () => simulatedHome.row(HUB, '4', '0')?.[8];

/** What a call has come to after so many milliseconds. */
async function outcomeOf(call: Promise<unknown>, ms = 10_000): Promise<unknown> {
  // Stays as it is if the call has not settled in time, which lets a test tell silence from
  // refusal.
  let outcome: unknown = 'waiting';
  // The handlers are attached before time moves, so a rejection during advance is already handled.
  // Awaiting the call itself would hang on a hub that never answers.
  call.then(
    (reply) => {
      outcome = reply;
    },
    () => {
      outcome = 'rejected';
    },
  );
  await simulatedHome.advance(ms);
  return outcome;
}

beforeEach(() => {
  simulatedHome.reset('family');
  // The light starts switched off, so a command that took effect can be told from one that did
  // not.
  simulatedHome.patch(HUB, '4', '0', { On: '0' });
});
afterEach(() => simulatedHome.reset('family'));

// Each case gives the behaviour, the outcome after 10,000 ms and the light's state by then. With a
// delay of 20,000 ms the call is still waiting and the light still off, so a late command has not
// been carried out early.
test.each([
  ['as usual', {}, 'OK', '1'],
  ['refused', { answer: 'ERR' }, 'ERR', '0'],
  ['rejected', { answer: 'reject' }, 'rejected', '0'],
  ['never answered', { answer: 'silent' }, 'waiting', '0'],
  ['answered late', { delay: 20_000 }, 'waiting', '0'],
  ['out of reach', { reach: 'none' }, 'ERR', '0'],
] as const)('a command is %s', async (_, behaviour, outcome, shown) => {
  simulatedHome.behave(HUB, behaviour);
  expect(await outcomeOf(simulatedLibrary.sendCommand(power(true)))).toBe(outcome);
  expect(isOn()).toBe(shown);
});

describe('a hub of the second generation', () => {
  const FLAT = 'b7c9d0e1f';
  const read = (query: readonly string[]) => outcomeOf(simulatedLibrary.loadDevices(query), 100) as Promise<string[][]>;
  const isLit = async () => (await read(['GetCompKV', FLAT, '4', '0']))[0]?.[8];

  test('tells its rows one to three seconds after it was asked, and a list may be empty once meanwhile', async () => {
    // This changes the home, but the library goes on giving the old row until the hub has told of
    // the new one.
    simulatedHome.patch(FLAT, '4', '0', { On: '1' });
    await outcomeOf(simulatedLibrary.refreshDevices(['DevicesSummaries', FLAT, '0']), 500);
    expect(await isLit()).toBe('0');
    // The reads run one after the other, 100 ms each. With the 500 ms and the 100 ms spent above,
    // the second ends at 800 ms, before the earliest answer at one second. The first list is the
    // empty one, the second has its row again.
    const lists = [await read(['DevicesSummaries', FLAT, '0']), await read(['DevicesSummaries', FLAT, '0'])];
    expect(lists.map((list) => list.length)).toEqual([0, 1]);
    // Brings the time since the request to about 3,800 ms, past the latest answer at three
    // seconds.
    await simulatedHome.advance(3000);
    expect(await isLit()).toBe('1');
  });

  test('fails when it is out of reach, and so do its cameras', async () => {
    simulatedHome.behave(FLAT, { reach: 'none' });
    // A hub of this generation rejects the call, whereas HUB answers the same ping with an empty
    // text when out of reach.
    expect(await outcomeOf(simulatedLibrary.sendCommand(['infoPing', FLAT, '3', '0', '5']))).toBe('rejected');
    expect(await outcomeOf(simulatedModules.securityCameras.pair(FLAT, '0'))).toBe('rejected');
  });

  test('leaves to its settings what stands there, and has a header for each of its systems', async () => {
    const [system = []] = await read(['AirconSys', FLAT, '0']);
    const settings = (await read(['Settings'])).find(([uid, group]) => uid === FLAT && group === acSystem.group) ?? [];
    // The damper timing has to be read from the settings row, as the system row leaves that field
    // empty.
    expect([system[4], system[acSystem.at.DamperTiming] ?? '', settings[settingsAc.at.damperTiming]]).toEqual([
      '',
      '',
      '90',
    ]);
    const headers = await read(['HeaderSystems', '91']);
    expect(headers.filter(([uid]) => uid === FLAT).map(([, group]) => group)).toEqual(['0', '3']);
  });
});

test('one hub may refuse what the app does for all of them', async () => {
  simulatedHome.behave(HUB, { answer: 'ERR' });
  const setClock = (target: string) => ['setSystemTime', target, '3', '0', '5', '27', '1', '12', '2', '9', '0', '0'];
  expect(await outcomeOf(simulatedLibrary.sendCommand(setClock(HUB)))).toBe('ERR');
  // The target 'X' addresses all hubs at once, and the refusal of one must not turn the common
  // answer into ERR.
  expect(await outcomeOf(simulatedLibrary.sendCommand(setClock('X')))).toBe('OK');
});

test('a hub may lose a command, and show late what the next one did', async () => {
  simulatedHome.behave(HUB, { loses: ['toggleLightPower'], lag: 1500 });
  // The lost command is still answered with OK. After 2000 ms the lag of 1500 ms is over, so a
  // light that is still off shows a loss and not a delay.
  expect([await outcomeOf(simulatedLibrary.sendCommand(power(true)), 2000), isOn()]).toEqual(['OK', '0']);
  // The second command gets through, but 1000 ms is less than the lag; another 1000 ms brings it
  // to 2000 and the light shows.
  expect([await outcomeOf(simulatedLibrary.sendCommand(power(true)), 1000), isOn()]).toEqual(['OK', '0']);
  await simulatedHome.advance(1000);
  expect(isOn()).toBe('1');
});

test('commands to a hub arrive in their order', async () => {
  simulatedHome.behave(HUB, { delay: 500 });
  const first = simulatedLibrary.sendCommand(power(true));
  // The second command has no delay of its own. If it overtook the first, the light would end
  // switched on.
  simulatedHome.behave(HUB, { delay: 0 });
  const second = simulatedLibrary.sendCommand(power(false));
  await simulatedHome.advance(1000);
  expect(await Promise.all([first, second])).toEqual(['OK', 'OK']);
  expect(isOn()).toBe('0');
});

test('a hub out of reach is left out of searches and tells listeners', async () => {
  const heard: string[] = [];
  const stop = simulatedLibrary.on('onUsableDevicesReady', (uids) => heard.push(uids));
  simulatedHome.behave(HUB, { reach: 'none' });
  const found = await outcomeOf(simulatedLibrary.sendCommand(['localServices', 'X']));
  stop();
  // Other hubs must still be found, or the absence of this one would prove nothing.
  expect(found).toContain('HUB_RESPONSE,Mac_');
  expect(found).not.toContain(HUB);
  expect(heard).toHaveLength(1);
  expect(heard[0]).not.toContain(HUB);
  expect(await outcomeOf(simulatedLibrary.sendCommand(['infoPing', HUB, '3', '0', '5']))).toBe('');
});

describe('while the cloud is away', () => {
  const heard: string[] = [];
  let stops: (() => void)[] = [];
  beforeEach(() => {
    // Emptied in place, because the listeners push to this same array.
    heard.length = 0;
    stops = ['onLocalBridgeUpdated', 'onRemoteBridgeUpdated', 'onLoginSuccessfully'].map((event) =>
      simulatedLibrary.on(event, () => heard.push(event)),
    );
  });
  afterEach(() => {
    for (const stop of stops) stop();
    globalThis.history.replaceState(null, '', '/');
  });

  test.each(['silent', 'none'])('a page with cloud=%s finds the hubs at home, and signs in later', async (cloud) => {
    globalThis.history.replaceState(null, '', `/?cloud=${cloud}`);
    // The reset comes after the address is changed, so that the home starts anew under the cloud
    // setting in it.
    simulatedHome.reset('family');
    await outcomeOf(simulatedLibrary.sendCommand(['setAppInitialed', 'X']));
    expect(heard).toEqual(['onLocalBridgeUpdated']);
    // Field 4 tells how a hub is reached: '11' at home without the cloud, '0' not at all. The
    // beach house turns to '1' once the cloud is back.
    expect(simulatedHome.row(HUB, '4', '0')?.[4]).toBe('11');
    expect(simulatedHome.row(BEACH_HOUSE, '4', '0')?.[4]).toBe('0');
    expect(await outcomeOf(simulatedLibrary.sendCommand(power(true)))).toBe('OK');

    // The cloud takes its behaviour under this id, and an empty one ends its absence. The sign-in
    // then follows by itself within the 6000 ms.
    simulatedHome.behave('999999999', {});
    await simulatedHome.advance(6000);
    expect(heard.slice(1)).toContain('onLoginSuccessfully');
    expect(simulatedHome.row(BEACH_HOUSE, '4', '0')?.[4]).toBe('1');
  });
});

test('keeps a list of calls without their secrets', async () => {
  const calls = [
    simulatedLibrary.loginUserWithEmailpass('kim@example.org', 'open-sesame'),
    simulatedLibrary.sendCommand(['joinWifi', HUB, '3', '0', '5', 'Cottage', 'wifi-secret', '1', '1']),
    simulatedLibrary.sendCommand(['setPushToken', 'X', 'FCM', 'push-secret']),
    simulatedLibrary.sendCommand(['exeAxNotif', 'X', '999999999_farreach_posts_c2VjcmV0_notification|||0||Hello']),
    simulatedLibrary.loadDevices(['GetCompKV', HUB, '4', '0']),
  ];
  // All calls are started before time moves, and the list keeps the order in which they were made.
  await simulatedHome.advance(5000);
  await Promise.all(calls);
  // Only the secret gives way to the mask: a whole argument in the first three, a piece within one
  // in the notification. The e-mail address, the network name and the plain query stay readable.
  expect(simulatedHome.calls()).toEqual([
    ['loginUserWithEmailpass', 'X', 'kim@example.org', '•••'],
    ['joinWifi', HUB, '3', '0', '5', 'Cottage', '•••', '1', '1'],
    ['setPushToken', 'X', 'FCM', '•••'],
    ['exeAxNotif', 'X', '999999999_farreach_posts_•••_notification|||0||Hello'],
    ['GetCompKV', HUB, '4', '0'],
  ]);
});
