/*
 * Checks what the app shows and selects when the phone's network goes, comes back or turns into
 * another one. The platform's network module is replaced by one object that the tests steer, and
 * the native side by a fake home. A test calls connect, which changes the network and lets faked
 * time pass, and then reads the app state. The setup leaves the app at home on Wi-Fi with location
 * 92 chosen, so a test sees what its own changes cause.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { useQuestions } from '../../../src/control/questions';
import { library } from '../../../src/native';
import type { NetworkState } from '../../../src/platform/network';
import { followNetwork } from '../../../src/root/followNetwork';
import { onUsableDevices } from '../../../src/root/usableSystems';
import { appState, initialAppState, useApp } from '../../../src/state/app';
import { findHubs, setSelectedSiteId } from '../../../src/state/events';
import { fakeHome } from '../data/fakeHome';

/**
 * Vitest moves vi.mock above the imports, so the object its factory uses has to be hoisted as
 * well. A plain const would not be initialised yet when the mocked module is loaded.
 */
const phone = vi.hoisted(() => ({
  network: undefined as unknown,
  tell: (_state: unknown) => {},
}));
vi.mock('../../../src/platform/network', () => ({
  readWifi: async () => phone.network,
  watchNetwork(listener: typeof phone.tell) {
    // The listener is kept for later changes and told the current network at once, so the follower
    // has a state from the moment it subscribes.
    phone.tell = listener;
    listener(phone.network);
    return () => {};
  },
}));

const wifi = (ipAddress: string, internet = true): NetworkState => ({
  type: 'wifi',
  isConnected: true,
  isInternetReachable: internet,
  details: { ipAddress, subnet: '255.255.255.0' },
});
const none: NetworkState = { type: 'none', isConnected: false, isInternetReachable: false, details: null };

/**
 * The first two fields joined make the id, so digit 1 gives location 91. The fifth field is the
 * name and the last one the hub's uid.
 */
const location = (digit: string) => ['9', digit, '0', '0', `Home ${digit}`, '', 'a1b2c3d4e'];
const names = () => appState().sitelist.map((row) => row[4]);

let native: ReturnType<typeof fakeHome>;
let end = () => {};

/**
 * The network is stored before the listener hears of it, so that readWifi agrees with the event.
 * Five seconds let the reaction settle, while the tests use 150 ms for a short interruption.
 */
async function connect(network: NetworkState, ms = 5000) {
  phone.network = network;
  phone.tell(network);
  await vi.advanceTimersByTimeAsync(ms);
}

beforeEach(async () => {
  vi.useFakeTimers();
  useApp.setState(initialAppState, true);
  native = fakeHome();
  native.lists = { Sites: [location('1'), location('2')] };
  vi.spyOn(library, 'scanDevices').mockResolvedValue('');
  phone.network = wifi('10.0.0.8');
  end = followNetwork();
  useApp.setState({ cloudAnswers: true, standing: 'home', sitelist: native.lists.Sites });
  setSelectedSiteId('92');
  // The first search of the follower has to be over before a test begins, or its results would mix
  // with those of the test.
  await vi.advanceTimersByTimeAsync(5000);
});
afterEach(() => {
  end();
  useApp.setState(initialAppState, true);
  vi.restoreAllMocks();
});

test.each([
  ['the same network', '10.0.0.8', '92'],
  ['another one', '10.0.0.9', '91'],
])('back on %s, the app shows the location %s → %s', async (_, address, selected) => {
  await connect(none);
  expect(appState().standing).toBe('offline');
  await connect(wifi(address));
  expect(appState().standing).toBe('home');
  expect([names(), appState().selectedsiteid]).toEqual([['Home 1', 'Home 2'], selected]);
});

test('a network that is lost for a moment, or has no address yet, moves nobody to another location', async () => {
  const rows = appState().sitelist;
  await connect(none, 150);
  await connect(wifi('10.0.0.8'));
  // toBe compares the array itself: after a gap of 150 ms the list is still the same object, not
  // an equal one that was read again.
  expect(appState().sitelist).toBe(rows);
  await connect(none);
  await connect(wifi('0.0.0.0'), 150);
  await connect(wifi('10.0.0.8'));
  expect([names(), appState().selectedsiteid]).toEqual([['Home 1', 'Home 2'], '92']);
});

test.each([
  ['hubs answer', 'a1b2c3d4e', undefined],
  ['nobody answers', '', 'Cannot connect to Halvio, please check your network.'],
])('without internet the home opens all the same; %s', async (_, found, warning) => {
  // The follower from the setup already had internet, so it is ended and another one starts from a
  // fresh state without it.
  end();
  useApp.setState({ ...initialAppState, signedIn: true }, true);
  vi.spyOn(library, 'scanDevices').mockImplementation(async () => {
    // The scan resolves at once with nothing. What it found follows two seconds later, as an event
    // would bring it.
    setTimeout(() => {
      findHubs(found);
      simulatedHome.emit('onLocalBridgeUpdated', found);
    }, 2000);
    return '';
  });
  phone.network = wifi('10.0.0.8', false);
  end = followNetwork();
  await vi.advanceTimersByTimeAsync(5000);
  expect([names(), appState().selectedsiteid]).toEqual([['Home 1', 'Home 2'], '91']);
  // The home is open after five seconds in both cases, but the warning needs longer, so it is
  // looked for after twenty more.
  await vi.advanceTimersByTimeAsync(20_000);
  expect(useQuestions.getState()[0]?.title).toBe(warning);
  // The next search finds one.
  findHubs('a1b2c3d4e');
  expect(useQuestions.getState()).toEqual([]);
});

test('back online, who isn’t signed in is asked for the sign-in', async () => {
  useApp.setState({ signedIn: false });
  native.lists = { Sites: [] };
  await connect(none);
  await connect(wifi('10.0.0.8'));
  expect(appState()).toMatchObject({ standing: 'signedOut', sitelist: [] });
});

test('an installer goes from one hub’s Wi-Fi to the next and on to one with internet, and stays at work', async () => {
  useApp.setState({ installerCode: '204817' });
  setSelectedSiteId('90');
  const walkTo = async (network: NetworkState, uid: string) => {
    // Commands of the walk before are dropped, so that the tidying and the autologin found below
    // belong to this one.
    native.commands = [];
    await connect(none);
    await connect(network);
    // The scan is a stub that finds nothing, so the test itself reports the hub as usable.
    await onUsableDevices([uid]);
    expect(native.commands).toContainEqual(['tidyInstaller90Site', 'X', uid]);
    expect([names(), appState().selectedsiteid]).toEqual([['Home 1', 'Home 2', 'Installer'], '90']);
    // The result tells whether the app tried to sign in: not on the two networks without internet,
    // but on the third, which has it.
    return native.commands.some(([name]) => name === 'autologin');
  };
  await onUsableDevices(['a1b2c3d4e']);
  expect(await walkTo(wifi('192.168.1.20', false), 'b7c9d0e1f')).toBe(false);
  expect(appState()).toMatchObject({ localOnly: true, appNetwork: { internet: false } });
  expect(await walkTo(wifi('192.168.1.31', false), 'c30fa58b1')).toBe(false);
  expect(await walkTo(wifi('10.0.0.8'), 'a1b2c3d4e')).toBe(true);
  expect(appState().localOnly).toBe(false);
});
