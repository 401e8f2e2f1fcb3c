/*
 * Checks the handlers for events of the native side, from sign-in and sign-out to locations,
 * alarms and calls. raise reads the payload the way the protocol does, calls the handler and lets
 * five seconds pass for what it starts. The outcome shows in the app state, in the commands,
 * queries and refreshes of the fake home, and in open, the pages kept by the stubbed navigation.
 * Events within a test build on each other, so their order matters.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ask } from '../../../src/control/questions';
import { keepRows, reportFailure, useFailures } from '../../../src/data';
import { heldAt } from '../../../src/data/components';
import { securityCameras } from '../../../src/native/cameras';
import { useNotices } from '../../../src/platform/notices';
import { cancelNotices, repeatNotice, showNotice } from '../../../src/platform/push';
import { type EventName, readEvent } from '../../../src/protocol/events';
import { followFront } from '../../../src/root/notifications';
import { rootEvents } from '../../../src/root/rootEvents';
import { appState, initialAppState, UNVERIFIED, useApp } from '../../../src/state/app';
import { openHub } from '../../../src/state/events';
import { navigation } from '../../../src/state/navigation';
import { fakeHome } from '../data/fakeHome';

let native: ReturnType<typeof fakeHome>;
/** What is open. */
let open: { name: string; params?: object }[] = [];

beforeEach(() => {
  vi.useFakeTimers();
  useApp.setState(initialAppState, true);
  native = fakeHome();
  open = [];
  vi.spyOn(securityCameras, 'initCamSDK').mockResolvedValue(undefined);
  vi.spyOn(navigation, 'isReady').mockReturnValue(true);
  vi.spyOn(navigation, 'getRootState').mockReturnValue(undefined as never);
  vi.spyOn(navigation, 'getCurrentRoute').mockImplementation(() => open.at(-1) as never);
  vi.spyOn(navigation, 'dispatch').mockImplementation((action) => {
    const { routes, ...page } = (action as { payload: (typeof open)[number] & { routes?: typeof open } }).payload;
    open = routes ?? [...open, page];
  });
});
afterEach(() => {
  useApp.setState(initialAppState, true);
  vi.restoreAllMocks();
});

async function raise<N extends keyof typeof rootEvents>(name: N, payload = '') {
  // The handler's promise is not awaited, since it may depend on timers that move only on the next
  // line.
  void (rootEvents[name] as (value: unknown) => unknown)(readEvent(name as EventName, payload));
  await vi.advanceTimersByTimeAsync(5000);
}

const LOCATION = ['9', '1', '0', '0', 'Home', '', 'a1b2c3d4e'];
/**
 * The given fields override an ordinary user with status 1 and type 1. Without hubs GetBrgProf is
 * undefined, and JSON.stringify then leaves it out.
 */
const profile = (user: object, hubs?: readonly string[]) =>
  JSON.stringify({
    LoginUsr: {
      GetUsrProf: { Status: 1, Type: 1, ...user },
      GetBrgProf: hubs?.map((uid) => ({ VorInthDeviceUId: uid, DeviceName: '', Owner: 1 })),
    },
  });
const sent = () => native.commands.map(([name]) => name);

// Upper and lower case matter: these two words differ in nothing else and lead to different
// themes.
test.each([
  ['Modern', 'life'],
  ['modern', 'older'],
])('the theme %j is %s', async (word, theme) => {
  await raise('onSwitchingTheme', word);
  expect(appState().theme).toBe(theme);
});

test('back from the old interface, the locations are those of who has signed in there', async () => {
  const names = () => appState().sitelist.map((row) => row[4]);
  native.lists = { Sites: [LOCATION] };
  await raise('onLoginSuccessfully', profile({}));
  await raise('onSwitchingTheme', 'modern');
  await raise('onLogout');
  expect(appState()).toMatchObject({ standing: 'signedOut', sitelist: [] });
  // This sign-in happens while the older theme is still on, and the list is checked after the
  // switch back. The type is a number other than 1 here, and it becomes the installer code as
  // text.
  await raise('onLoginSuccessfully', profile({ Type: 204817 }));
  await raise('onSwitchingTheme', 'life');
  expect(names()).toEqual(['Home']);
  expect(appState().installerCode).toBe('204817');
});

test.each([
  ['UpdtToV3', 'welcome'],
  ['Another', 'home'],
])('the welcome %j shows: %s', async (type, standing) => {
  useApp.setState({ standing: 'home', sitelist: [LOCATION], selectedsiteid: '91' });
  await raise('needShowWelcomeScreen', type);
  expect(appState().standing).toBe(standing);
});

test('a refresh that the native side asks for goes out as one request', async () => {
  await raise('needRefreshComp', 'DeviceX_a1b2c3d4e_3_5');
  expect(native.refreshes).toEqual([['DeviceX', 'a1b2c3d4e', '3', '5']]);
});

test('a changed location is read again only when the word is a number', async () => {
  await raise('onSiteConfigured', 'all');
  expect(native.queries).toEqual([]);
  await raise('onSiteConfigured');
  expect(native.queries).toEqual([['Sites']]);
});

// 92 is in the list and gets selected. 95 is in no row, and a hub's uid is no location id, so both
// leave 91 as it was.
test.each([
  ['92', '92'],
  ['95', '91'],
  ['a1b2c3d4e', '91'],
])('asked to show the location %s, the app shows %s', async (wanted, shown) => {
  native.lists = { Sites: [LOCATION, ['9', '2', '0', '0', 'Beach House', '', 'd94b6e2a7']] };
  useApp.setState({ selectedsiteid: '91' });
  await raise('onSwitchToSite', wanted);
  expect(appState().selectedsiteid).toBe(shown);
});

test('who signs out leaves nothing behind, also when locations are just being read', async () => {
  native.lists = { Sites: [LOCATION], GetMMKV: [] };
  await raise('onLoginSuccessfully', profile({ ID: '4711' }));
  await raise('onRecvMsgNotification');
  await raise('onIncomingCallAnswered', 'cam_1');
  void showNotice({ title: 'Rain', body: 'Close the blinds?', data: {} });
  const answer = ask('Light is Off');
  // One lamp is held as a row and as a reported failure. Its first three fields joined,
  // d94b6e2a7_4_0, are the key under which it is looked up at the end.
  const lamp = ['d94b6e2a7', '4', '0', '5', '12', '0', 'CL5', 'Lamp'];
  keepRows([lamp], performance.now());
  reportFailure(lamp);
  openHub('d94b6e2a7');

  // Started without waiting, so that the sign-out comes while locations are being read. A late
  // answer must not bring Home back into the list.
  void rootEvents.onSiteConfigured('91');
  await raise('onLogout');
  const { loginUsrJSON: _secret, network: _network, ...left } = appState();
  expect(appState()).toMatchObject({ standing: 'signedOut', sitelist: [] });
  // The state is searched as one text, so a trace in whichever field is found: the account's id,
  // the caller, the location's name or the hub. The login JSON is checked separately below, and
  // the network is not part of the search.
  expect(JSON.stringify(left)).not.toMatch(/4711|cam_1|Home|d94b6e2a7/);
  expect(appState()).toMatchObject({ loginUsrJSON: '', notificationPending: false });
  expect(useNotices.getState()).toEqual([]);
  // The open question is settled with undefined; otherwise whoever asked would wait for ever.
  expect(await answer).toBeUndefined();
  expect(heldAt('d94b6e2a7_4_0').row).toBeUndefined();
  expect(useFailures.getState()).toEqual([]);
});

test.each([
  { next: 'the same person', ID: '4711', hubs: ['a1b2c3d4e'], hears: 1 },
  { next: 'somebody whose hub was unlinked meanwhile', ID: '4711', hubs: ['d94b6e2a7'], hears: 0 },
  { next: 'somebody else', ID: '815', hubs: ['a1b2c3d4e'], hears: 0 },
])('an alarm outlasts signing out; with $next signed in it rings $hears times a day', async ({ ID, hubs, hears }) => {
  native.lists = { Sites: [LOCATION], GetMMKV: [['']] };
  await raise('onLoginSuccessfully', profile({ ID: '4711' }, ['d94b6e2a7', 'a1b2c3d4e']));
  // What the app stored about the owner of the alarms is taken from its command and given back as
  // the stored value, so the next sign-in can compare the person with it.
  const kept = native.commands.find(([, , key]) => key === 'AppState_alarms_of')?.at(3) ?? '';
  native.lists = { ...native.lists, GetMMKV: [[kept]] };
  // The id begins with the hub's uid, a1b2c3d4e. The alarm stays for account 4711 with this hub;
  // another account or another hub ends it.
  const notice = { id: 'a1b2c3d4e43_1', title: 'Alarm', body: '7:05', data: {} };
  const inAnHour = new Date(Date.now() + 3_600_000);
  // The alarm is set by weekday, hour and minute. An hour ahead, cut to the full minute, it falls
  // within the hour that is advanced after the second sign-in.
  const time = { weekday: inAnHour.getDay(), hour: inAnHour.getHours(), minute: inAnHour.getMinutes() };
  await repeatNotice(notice, time);
  await raise('onLogout');
  await raise('onLoginSuccessfully', profile({ ID }, hubs));
  await vi.advanceTimersByTimeAsync(3_600_000);
  expect(useNotices.getState()).toHaveLength(hears);
  useNotices.setState([], true);
  await cancelNotices('');
});

test('a locked account is signed out and sees nothing', async () => {
  native.lists = { Sites: [LOCATION] };
  await raise('onLoginSuccessfully', profile({ Status: 5 }));
  expect(sent()).toContain('logoutApp');
  // No location may be asked for, so the status has to be looked at before anything is read.
  expect(native.queries).toEqual([]);
  expect(native.refreshes).toEqual([]);
});

test('an installer without a logo gets the brand’s, and without a location the installer’s own', async () => {
  native.lists = { Sites: [['9', '0', '0', '0', 'NoneDeviceLinked', '', '{}']] };
  await raise('onLoginSuccessfully', profile({ Type: 204817 }));
  // The picture is fetched only now.
  const [, , key, picture] = await vi.waitUntil(() => native.commands.find(([name]) => name === 'setMMKV'), 10_000);
  // The 90 in the key is the id of the row without a location, made of its first two fields.
  expect(key).toBe('SiteInf_90_photo');
  expect(picture).toMatch(/^\/9j/);
  expect(appState().sitelist.map((row) => row[4])).toEqual(['Installer']);
});

// The same profile comes twice, and the second time must not move anybody. A sign-in leads home
// from the account page when the person was signed out before, but leaves the registration page
// and an ordinary page open.
test.each([
  ['LifeCategories', undefined, ['LifeCategories', 'LifeCategories']],
  ['LifeAccount', false, ['LifeHome', 'LifeHome']],
  ['LifeRegister', false, ['LifeRegister', 'LifeRegister']],
])('from %s, signed in before: %s, sign-ins lead to %j', async (name, signedIn, pages) => {
  native.lists = { Sites: [LOCATION] };
  useApp.setState({ signedIn });
  open = [{ name }];
  for (const page of pages) {
    await raise('onLoginSuccessfully', profile({ ID: '4711' }));
    expect(open.map((route) => route.name)).toEqual([page]);
  }
});

test('an opened notification shows at once, or after a sign-in that comes soon; one that arrives leads nobody away', async () => {
  native.lists = { Sites: [LOCATION] };
  const opened = () => open.map(({ name }) => name);
  await vi.advanceTimersByTimeAsync(3_600_000); // nobody has just opened the app
  // No page opens yet, but the message is remembered: the sign-in a few seconds later puts the
  // messages above the home.
  await raise('onRecvMsgNotification');
  expect(opened()).toEqual([]);
  await raise('onLoginSuccessfully', profile({ ID: '4711' }));
  expect(opened()).toEqual(['LifeHome', 'LifeMessages']);
  open = [{ name: 'LifeRecipe' }];
  await raise('onRecvMsgNotification');
  expect(opened()).toEqual(['LifeRecipe']);
  const end = followFront();
  // followFront listens for this event. A message that comes right after the app moved to the
  // front counts as opened by the person, unlike the one before it.
  document.dispatchEvent(new Event('visibilitychange'));
  await raise('onRecvMsgNotification');
  expect(opened()).toEqual(['LifeHome', 'LifeMessages']);
  end();

  await raise('onLogout');
  await raise('onRecvMsgNotification');
  // After an hour the message is too old to be followed, and the sign-in leads to the home alone.
  await vi.advanceTimersByTimeAsync(3_600_000);
  await raise('onLoginSuccessfully', profile({ ID: '4711' }));
  expect(opened()).toEqual(['LifeHome']);
});

/**
 * The last field is the key by which a caller finds its camera.
 */
const camera = (key: string) => ['a1b2c3d4e', '21', '0', '0', '12', '0', 'DBLBOSP', 'Front Door', key];

/** What follows the name in its row is secret, and stays out of the route. */
const talking = { name: 'LifeComponent', params: { args: camera('').slice(0, 8), call: 1 } };

// With one matching camera its page opens and the caller is cleared. Two rows with the same key
// leave it unclear which one is meant, so no page opens and the caller stays in the state.
test.each([
  [[camera('cam_1')], [talking], ''],
  [[camera('cam_1'), camera('cam_1')], [], 'cam_1'],
])('an answered call is shown when it has one camera', async (cameras, pages, callerId) => {
  native.lists = { CamWithSnapshot: cameras };
  useApp.setState({ signedIn: true });
  await raise('onIncomingCallAnswered', 'cam_1');
  expect(open).toEqual(pages);
  expect(appState()).toMatchObject({ callerId });
});

test('who is linking a first hub stays at the step, however often the account tells that it is verified', async () => {
  for (const step of ['HubInstall', 'HubCheck']) {
    // The status is put back before both rounds, so the profile counts as freshly verified each
    // time. The first round leads to HubInstall; the second finds the person at HubCheck and has
    // to leave that step open.
    useApp.setState({ loginStatus: UNVERIFIED });
    await raise('onLoginSuccessfully', profile({}));
    expect(open.at(-1)?.params).toMatchObject({ entrypage: step });
    open = [{ name: 'LifeRegister', params: { entrypage: 'HubCheck' } }];
  }
});

test('a new sign-in interrupts no call, and opens none that is over', async () => {
  native.lists = { CamWithSnapshot: [camera('cam_1')], Sites: [LOCATION] };
  await raise('onLoginSuccessfully', profile({}));
  await raise('onIncomingCallAnswered', 'cam_1');
  // The call is on screen at this point, and the renewed sign-in must leave it there.
  await raise('onLoginSuccessfully', profile({}));
  expect(open.at(-1)).toEqual(talking);

  open = [{ name: 'LifeHome' }];
  await raise('onLoginSuccessfully', profile({}));
  await raise('onReceivingNewIncomingCall', 'cam_1');
  // The second call rings but is not answered. Thirty seconds later it is over, and the sign-in
  // may not open its page.
  await vi.advanceTimersByTimeAsync(30_000);
  await raise('onLoginSuccessfully', profile({}));
  expect(open).toMatchObject([{ name: 'LifeHome' }]);
});

// Nothing tells the app of this call as an event. Once a hub is usable it reads the stored value,
// AnswerDoorbell_cam_1_1, and finds the camera with the key cam_1.
test('a call that was answered before the app ran is shown once', async () => {
  native.lists = { GetMMKV: [['AnswerDoorbell_cam_1_1']], CamWithSnapshot: [camera('cam_1')] };
  useApp.setState({ signedIn: true });
  await raise('onUsableDevicesReady', 'a1b2c3d4e');
  expect(open.at(-1)).toEqual(talking);
  expect(native.commands).toContainEqual(['setAppNext', 'X', '']);
});
