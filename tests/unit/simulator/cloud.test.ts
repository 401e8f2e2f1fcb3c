/*
 * Checks the simulated cloud: accounts, the hubs they own or share, and the logs of those hubs.
 * Most tests send a command or a web request to the one simulatedHome, let run move its clock, and
 * then look at the answer, at the events gathered in heard, or at what query returns. Because that
 * home, heard and the listeners are shared, they are set up anew before each test and torn down
 * after it. The two tests about reloading a page build homes of their own, so that a second one
 * can start from what the first has saved.
 */
import { afterEach, beforeEach, describe, expect, test } from 'vitest';

import { defaultUser } from '../../../src/protocol';
import { readEvent } from '../../../src/protocol/events';
import { simulatedAnswer, simulatedLibrary } from '../../../src/simulator';
import { signUp } from '../../../src/simulator/cloud/people';
import { resume } from '../../../src/simulator/effects/resume';
import { households } from '../../../src/simulator/households';
import { saveChanges } from '../../../src/simulator/savedChanges';
import { SimulatedHome } from '../../../src/simulator/simulatedHome';

const HUB = 'a1b2c3d4e';
/**
 * The parts of a profile that signing up needs but the test does not care about; the first name is
 * added where it is used.
 */
const nobody = { lastName: '', address: '', suburb: '', state: '', country: '', isInstaller: false, hubs: [] };
/**
 * Pairs of event and payload. run starts a new list, so this holds what followed the latest call,
 * and heard[0] is the first event after it.
 */
let heard: string[][];
let stopListening: (() => void)[];

/** What the call comes to, and the events that follow it. */
async function run<T>(call: Promise<T>, ms = 5000): Promise<T> {
  // The call was started when the argument was evaluated, so an event sent synchronously by the
  // call itself would be dropped here. What counts is what comes while the clock moves.
  heard = [];
  // The answer may wait for the simulated clock. Awaiting the call before moving the clock could
  // therefore hang.
  await simulatedHome.advance(ms);
  return call;
}
const send = (...command: string[]) => run(simulatedLibrary.sendCommand(command));
/**
 * A path without an answer gives undefined, which turns into an empty text that JSON.parse
 * rejects. The test then fails here and not at a later comparison.
 */
const request = async (path: string, body: unknown) => JSON.parse((await run(simulatedAnswer(path, body))) ?? '');
const signIn = (email: string, password: string) => run(simulatedLibrary.loginUserWithEmailpass(email, password));
/**
 * Both defaults are there for the types: with no event at all the payload is empty and parsing
 * throws.
 */
const profileOf = ([, payload = '']: readonly string[] = []) => JSON.parse(payload).LoginUsr;

/** An open page that hears events would be loaded anew. */
function goTo(scenario: Parameters<typeof simulatedHome.reset>[0]) {
  // From here on nothing fills heard until the next beforeEach, so tests that use goTo judge by
  // answers and queries instead.
  for (const stop of stopListening) stop();
  simulatedHome.reset(scenario);
}

beforeEach(() => {
  simulatedHome.reset('new');
  const events = [
    'onLoginSuccessfully',
    'onInvalidLoginAccount',
    'onIncorrectPassword',
    'onLogout',
    'onRecvSharedDevicesSuccessfully',
    'onRecvVerifiedScanDevices',
    'onLinkDevicesSuccessfully',
  ];
  // The callback looks up heard when an event arrives, so it writes to the list that run made last
  // and not to the one that existed when listening began.
  stopListening = events.map((event) => simulatedLibrary.on(event, (payload) => heard.push([event, payload])));
});
// Storage is cleared last, which also removes whatever stopping and resetting may have written.
afterEach(() => {
  goTo('family');
  localStorage.clear();
});

describe('signing in', () => {
  // A locked account is refused with the same event as an unknown one, and the payload alone tells
  // them apart. The second row differs from the right password just in its capitals, so case
  // matters here, unlike in the e-mail.
  test.each([
    ['nobody@example.org', 'Sunny-Day-7', ['onInvalidLoginAccount', 'InvalidLoginAccount']],
    ['kim@example.org', 'sunny-day-7', ['onIncorrectPassword', '']],
    ['max@example.org', 'Padlock-4', ['onInvalidLoginAccount', 'AccountLocked']],
  ])('%s with %s is refused: %s', async (email, password, refusal) => {
    await signIn(email, password);
    expect(heard).toEqual([refusal]);
    expect(simulatedHome.query(['Sites'])).toEqual([]);
  });

  test('brings the locations and hubs of the account, whatever the case of the e-mail', async () => {
    await signIn('KIM@example.org', 'Sunny-Day-7');
    const { GetUsrProf, GetBrgProf, GetSpaceProf } = profileOf(heard[0]);
    expect(GetUsrProf).toMatchObject({ Status: 1, FirstName: 'Kim' });
    expect(GetBrgProf).toContainEqual({ VorInthDeviceUId: HUB, DeviceName: 'Home', Owner: 1 });
    expect(GetSpaceProf.Me.map((place: { SiteName: string }) => place.SiteName)).toEqual(['Home', 'Beach House']);
    expect(simulatedHome.query(['Sites'])).toHaveLength(2);

    // send begins a new list, so the events of the sign-in are gone and onLogout has to be the
    // single one.
    await send('logoutApp', 'X', '');
    expect(heard).toEqual([['onLogout', '']]);
    expect(simulatedHome.query(['Sites'])).toEqual([]);
  });

  test('leaves no password behind', async () => {
    await signIn('kim@example.org', 'Sunny-Day-7');
    await request('/sso/signup', { Email: 'zoe@example.org', FirstName: 'Zoe', Password: 'My-Own-Secret-1' });
    await signIn('zoe@example.org', 'My-Own-Secret-1');
    // Leaving the page is the moment at which changes are written, so the event makes the stored
    // text complete before it is read.
    globalThis.dispatchEvent(new Event('pagehide'));
    const stored = JSON.stringify({ ...localStorage });
    // Shows that something was saved at all. Without this line the next check would also pass on
    // an empty storage.
    expect(stored).toContain('zoe@example.org');
    expect(stored).not.toMatch(/Sunny-Day-7|My-Own-Secret-1/);
  });
});

test('the session outlives a reload of the page', async () => {
  // Each visit begins with a fresh household under the same storage name, as a page does when it
  // is loaded again. Whatever the second one knows beyond that household comes from storage.
  const visit = () => {
    const home = new SimulatedHome(households.new());
    return { home, stopSaving: saveChanges('visit', home) };
  };
  const first = visit();
  const signedIn = first.home.serve('loginUserWithEmailpass', 'kim@example.org', 'Sunny-Day-7');
  // The sign-in answers on the clock of this home, so it is started, the clock is moved, and the
  // promise is awaited last.
  await first.home.clock.advance(1000);
  await signedIn;
  const { token } = defaultUser.read(first.home.user);
  globalThis.dispatchEvent(new Event('pagehide'));
  // Ends the first visit, so that it cannot write to the same name while the second one is using
  // it.
  first.stopSaving();
  const stored = JSON.stringify({ ...localStorage });
  expect(stored).not.toContain(token);
  expect(stored).not.toContain('Living Lamp'); // comes back with Kim, as the next build has it

  const second = visit();
  // Saving can stop at once, because saveChanges has already restored what was stored by the time
  // it returns. The two locations below prove it.
  second.stopSaving();
  expect(second.home.query(['Sites'])).toHaveLength(2);
});

test('a new account waits for its e-mail to be verified', async () => {
  const person = { Email: 'zoe@example.org', FirstName: 'Zoe' };
  expect(await request('/sso/signup', person)).toMatchObject({ Success: true });
  // A single second is enough to sign in and leaves the account unverified. No password was given
  // on signing up, and an arbitrary one is accepted.
  await run(simulatedLibrary.loginUserWithEmailpass('zoe@example.org', 'anything'), 1000);
  // Status 4 is an account that still waits for its e-mail; after the verification below it is 1.
  expect(profileOf(heard[0]).GetUsrProf.Status).toBe(4);
  expect(simulatedHome.query(['Sites'])[0]?.[4]).toBe('Unverified');

  await send('resendVerifyEmail', 'X', 'token');
  // Gives the person 30 simulated seconds to follow the link. autologin is how the page then finds
  // out.
  await simulatedHome.advance(30_000);
  expect(await request('/sso/signup', person)).toEqual({ Success: false, Message: 'Account already exists' });
  await send('autologin', 'X', '1');
  expect(profileOf(heard[0]).GetUsrProf.Status).toBe(1);
});

test('the link in the e-mail is followed, too, when the page was reloaded meanwhile', async () => {
  // A visit has a clock of its own, so what was scheduled in the first does not run in the second.
  // The wait has to be taken up again from what was saved.
  const visit = () => {
    const home = new SimulatedHome(households.new());
    const stopSaving = saveChanges('visit', home);
    resume(home);
    return { home, stopSaving };
  };
  const first = visit();
  signUp(first.home, 'zoe@example.org', { ...nobody, firstName: 'Zoe' });
  const signedIn = first.home.serve('loginUserWithEmailpass', 'zoe@example.org', 'anything');
  await first.home.clock.advance(1000);
  await signedIn;
  globalThis.dispatchEvent(new Event('pagehide'));
  first.stopSaving();

  const { home, stopSaving } = visit();
  const isWaiting = () => home.query(['Sites'])[0]?.[4] === 'Unverified';
  expect(isWaiting()).toBe(true);
  // Not awaited, since the answer may come with the clock that the next line moves.
  void home.serve('autologin', '1');
  await home.clock.advance(30_000);
  // Stops before the check, so that a failing expectation does not leave this home saving into the
  // tests that follow.
  stopSaving();
  expect(isWaiting()).toBe(false);
});

test('a new account may bring the hubs that nobody owns', async () => {
  // Hides the imported signUp within this test: this one goes through the web request and brings a
  // hub along.
  const signUp = (VorinthDeviceUId: string) =>
    request('/signup', { Email: 'zoe@example.org', Devices: [{ VorinthDeviceUId, DeviceName: 'Cabin' }] });
  // The refusal must not leave an account behind, or the next line, with the same e-mail, would be
  // refused as well.
  expect((await signUp('123456789')).Message).toContain("Device doesn't exist");
  expect((await signUp('e5a7702bc')).Success).toBe(true);
  await signIn('zoe@example.org', 'anything');
  expect(profileOf(heard[0]).GetBrgProf).toEqual([{ VorInthDeviceUId: 'e5a7702bc', DeviceName: 'Cabin', Owner: 1 }]);
});

test('who asks for a hub of others waits for its owner', async () => {
  goTo('family');
  await signIn('rosa@example.org', 'Welcome-5');
  await send('reqDeviceAccess', 'X', HUB);
  const hubs = () => simulatedHome.query(['SiteUsableSys']).map(([uid]) => uid);
  // Five simulated seconds have passed and the owner has not agreed yet; after 20 more the hub is
  // there.
  expect(hubs()).not.toContain(HUB);
  await simulatedHome.advance(20_000);
  expect(hubs()).toContain(HUB);
});

test('somebody who is invited accepts, and leaves again', async () => {
  await signIn('robin@example.org', 'Lantern-6');
  // Owner -1 marks an invitation that is still open, while an owned hub has 1.
  expect(profileOf(heard[0]).GetBrgProf).toEqual([
    { VorInthDeviceUId: 'b7c9d0e1f', DeviceName: 'Granny Flat', Owner: -1 },
  ]);
  const isLinked = () => simulatedHome.query(['SiteUsableSys']).length > 0;
  await send('manageLinkedDevices', 'X', 'Accept', 'b7c9d0e1f');
  expect(isLinked()).toBe(true);
  // View answers with an event and not with the reply, hence the look into heard. The owner is
  // listed beside the guest.
  await send('manageShareAccounts', 'X', 'View', 'b7c9d0e1f', '');
  const { DevShareAcct } = readEvent('onRecvSharedDevicesSuccessfully', heard[0]?.[1] ?? '');
  expect(DevShareAcct.map(({ email }) => email)).toEqual(['kim@example.org', 'robin@example.org']);

  await send('manageShareAccounts', 'X', 'Del', 'b7c9d0e1f', 'robin@example.org');
  expect(isLinked()).toBe(false);
});

test('a deleted account is forgotten, and may sign up again', async () => {
  await signIn('kim@example.org', 'Sunny-Day-7');
  await send('deleteUserAccount', 'X', 'kim@example.org');
  await signIn('kim@example.org', 'Sunny-Day-7');
  expect(heard).toEqual([['onInvalidLoginAccount', 'InvalidLoginAccount']]);
  expect(await request('/sso/signup', { Email: 'kim@example.org', FirstName: 'Kim' })).toMatchObject({ Success: true });
  await signIn('kim@example.org', 'anything');
  // The new account has the old address but none of the old hubs: the field is absent, not an
  // empty list.
  expect(profileOf(heard[0]).GetBrgProf).toBeUndefined();
});

test('a hub found at home can be linked, also after somebody else has signed in', async () => {
  await signIn('rosa@example.org', 'Welcome-5');
  await signIn('kim@example.org', 'Sunny-Day-7');
  // Ids are joined with a bar and answered in the same order: a hub of one's own, a free one and
  // one that does not exist.
  await send('manageLinkedDevices', 'X', 'Check', `${HUB}|e5a7702bc|123456789`);
  const { VeriScanDev } = readEvent('onRecvVerifiedScanDevices', heard[0]?.[1] ?? '');
  expect(VeriScanDev.map(({ status }) => status)).toEqual(['Me', 'OK', 'NotExist']);

  await send('manageLinkedDevices', 'X', 'Link', 'e5a7702bc');
  expect(heard).toEqual([['onLinkDevicesSuccessfully', 'Link Successfully']]);
  expect(simulatedHome.query(['SiteUsableSys']).map(([uid]) => uid)).toContain('e5a7702bc');
});

test('the account knows its hubs by their new names', async () => {
  goTo('family');
  await send('renameLightingSys', HUB, '3', '0', '5', 'Villa');
  // The rename is sent to the hub, yet the list of the account has to show it too, with the
  // location 91 kept.
  expect(simulatedHome.query(['SiteUsableSys'])).toContainEqual([HUB, 'Villa', '91']);
});

test('people are invited to a hub, let in and shut out', async () => {
  await signIn('kim@example.org', 'Sunny-Day-7');
  const shares = async (operation: string, email: string) => {
    await send('manageShareAccounts', 'X', operation, HUB, email);
    // The list is asked for in a second call, which also empties heard, so heard[0] is the list
    // and not an event of the change before.
    await send('manageShareAccounts', 'X', 'View', HUB, '');
    const { DevShareAcct } = readEvent('onRecvSharedDevicesSuccessfully', heard[0]?.[1] ?? '');
    return DevShareAcct.map((entry) => `${entry.email} ${entry.status}`);
  };
  const family = ['kim@example.org 2', 'alex@example.org 2'];
  // An invitation starts with status 1. By the second Add more simulated time has passed and it is
  // 2, and sam is still listed once.
  expect(await shares('Add', 'sam@example.org')).toEqual([...family, 'sam@example.org 1']);
  expect(await shares('Add', 'sam@example.org')).toEqual([...family, 'sam@example.org 2']);
  expect(await shares('Del', 'alex@example.org')).toEqual(['kim@example.org 2', 'sam@example.org 2']);
});

describe('logs', () => {
  // Stands for a sample that is not there. It must be left out of sums, where it would outweigh
  // the real values.
  const MISSING = 65535;
  // Runs after the outer beforeEach, so the listeners set up there are stopped again before these
  // tests begin.
  beforeEach(() => goTo('family'));

  const power = async (PowerLogRequest: object) =>
    (await request('/api/powermonitor/query', { VorInthDeviceUId: HUB, PowerLogRequest })).PowerLogData;
  const system = async (Type: number, No = 0) =>
    (await request('/api/vennic/query', { VorInthDeviceUId: HUB, VennicRequest: { Type, No, No1: 0 } })).VennicData;
  // Samples may be numbers or texts, so they are converted first; otherwise a missing sample given
  // as text would be added in.
  const sum = (samples: readonly (number | string)[]) =>
    samples.map(Number).reduce((total, value) => total + (value === MISSING ? 0 : value), 0);

  test.each([
    [0, 720],
    [1, 24],
    [2, 7],
    [3, 31],
    [4, 12],
  ])('power of type %i has %i samples for each circuit', async (Type, count) => {
    const { Datasets } = await power({ Type, No: 1, No1: 0 });
    expect(Datasets.map((circuits: number[][]) => circuits.map((samples) => samples.length))).toEqual([
      [count, count, count],
      [count, count, count],
    ]);
  });

  test('the hours of a day add up to the day of its week, and the same question has the same answer', async () => {
    const week = await power({ Type: 2, No: 1, No1: 0 });
    // The month counts from 1 in the answer but from 0 in Date, hence the minus one.
    const [year, month, day] = week.Date;
    const sunday = new Date(year, month - 1, day);
    expect(sunday.getDay()).toBe(0);
    // Times are asked for in seconds. One hour past midnight shows that a moment within the day
    // will do and that the answer still names the day itself.
    const hours = await power({ Type: 1, No: sunday.getTime() / 1000 + 3600, No1: 0 });
    expect(hours.Date).toEqual(week.Date);
    // The 24 hours of the second circuit on Sunday must come to the first of its seven days in the
    // week.
    expect(sum(hours.Datasets[0][1])).toBe(Number(week.Datasets[0][1][0]));
    expect(await power({ Type: 2, No: 1, No1: 0 })).toEqual(week);
  });

  test('a range holds its first and its last day', async () => {
    // March of last year: a month that is over on whatever day the test runs.
    const month = new Date(new Date().getFullYear() - 1, 2);
    const range = await power({ Type: 7, No: month.getTime() / 1000, No1: 4, No2: 0, No3: 5 });
    const days = await power({ Type: 3, No: month.getTime() / 1000, No1: 0 });
    // The range from 4 to 5 includes both ends, so it equals the samples at positions 4 and 5, and
    // slice needs 6 as its excluded end. A range comes as one total per dataset, not as a list.
    expect(range.Datasets[0]).toBe(sum(days.Datasets[0][0].slice(4, 6)));
  });

  test('readings are changes from the one before, and all logs of a day name it', async () => {
    const readings = await system(1, 1);
    const temperatures: number[] = readings.Datasets.halvio_zones_0.Temp;
    // A whole day in steps of five minutes makes 288 samples.
    expect(temperatures).toHaveLength(288);
    // Starting from 0 makes the first sample a full reading and the later ones differences. A
    // missing sample leaves the reading as it was.
    let reading = 0;
    for (const change of temperatures) {
      if (change !== MISSING) reading += change;
      expect(reading).toBeGreaterThan(150);
      expect(reading).toBeLessThan(350);
    }
    const others = await Promise.all([system(0, 1), system(2, 1)]);
    expect(others.map(({ Date: date }) => date)).toEqual([readings.Date, readings.Date]);
  });

  test('what has just been done is among the events, sleep timers only then', async () => {
    const eventsOf = async (key: string) => (await system(2)).Datasets[key];
    expect((await eventsOf('halvio_systemsettings_0')).SleepTimer).toBeUndefined();
    const now = new Date();
    await send('toggleAirconSleepTimer', HUB, '0', '0', '2', '2 h');
    await send('toggleLightPower', HUB, '4', '2', '5', '1');
    // Events are logged in seconds since local midnight.
    const seconds = (now.getTime() - new Date(now.getFullYear(), now.getMonth(), now.getDate()).getTime()) / 1000;
    // The key is the length of the timer in minutes, so 2 h is found under 120. A precision of -2
    // allows a difference of up to 50 seconds.
    expect((await eventsOf('halvio_systemsettings_0')).SleepTimer['120'][0]).toBeCloseTo(seconds, -2);
    // The lamp may have been switched on earlier in the day as well, so the last entry is the one
    // to compare.
    expect((await eventsOf('lumbrel_lamps_2')).On['1'].at(-1)).toBeCloseTo(seconds, -2);
  });

  test('usage comes as three months, the next of which may not be there yet', async () => {
    const { Datasets } = await system(43);
    expect(Datasets.map((month: object | null) => month !== null)).toEqual([true, true, false]);
  });
});

test.each([
  ['http://192.168.1.40/', true],
  ['http://192.168.1.99/', false],
  ['/cfgs/unknown', false],
])('%s is answered: %s', async (address, answered) => {
  goTo('family');
  // An address that nobody answers gives undefined and no error, so the answer is compared and not
  // parsed.
  expect((await run(simulatedAnswer(address, null))) !== undefined).toBe(answered);
});
