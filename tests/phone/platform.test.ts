/** What `src/platform` makes of the answers that phones give. */
import { expect, test } from 'vitest';

import type { NetworkState } from '../../src/platform/network';
import { startPhone } from './phone';

/**
 * `name` repeats the house number, as phones may give it. The expected line has "12" once, so the
 * name must not be put in front of a street that already has its number.
 */
const street = {
  streetNumber: '12',
  street: 'Beach Rd',
  name: '12',
  city: 'Hobart',
  region: 'TAS',
  country: 'Australia',
};

// `toMatch` takes a string as a part to be found and a pattern as it stands. The pattern is tied
// to the start but not to the end, so the postcode after "TAS" may stay or go.
test.each([
  [
    'with the whole address in a line',
    { ...street, formattedAddress: '12 Beach Rd, Hobart TAS 7000' },
    /^12 Beach Rd, Hobart TAS/,
  ],
  ['without it', { ...street, formattedAddress: null }, '12 Beach Rd, Hobart, TAS, Australia'],
  ['that is known by its name only', { name: 'Old Mill', formattedAddress: null }, 'Old Mill'],
])('a place %s', async (_, place, formatted) => {
  // Both directions get an answer: the text leads to a position, and the position to the place of
  // the row.
  const phone = startPhone('android', {
    answers: { geocodeAsync: [{ latitude: -42.9, longitude: 147.3 }], reverseGeocodeAsync: [place] },
  });
  // The type argument is for the compiler alone. The module itself comes from `phone.load`, so it
  // runs with the native answers given to this phone.
  const { findAddress } = phone.load<typeof import('../../src/platform/geocoder')>('./platform/geocoder.ts');
  expect((await findAddress('12 beach'))?.formatted).toMatch(formatted);
});

test('who has refused everything has a home all the same, and is not asked again', async () => {
  const refused = { status: 'denied', granted: false, canAskAgain: false, expires: 'never' };
  const phone = startPhone('android', {
    answers: {
      getPermissionsAsync: refused,
      requestPermissionsAsync: refused,
      getForegroundPermissionsAsync: refused,
      requestForegroundPermissionsAsync: refused,
    },
  });
  // Start-up has to be over before the texts are read, for it is then that a refusal could keep
  // the home from appearing.
  await phone.wait(3000);
  expect(phone.texts()).toContain('Pinned Devices');
  const { findAddress } = phone.load<typeof import('../../src/platform/geocoder')>('./platform/geocoder.ts');
  // The search comes before the look at `calls`, so that the last line covers requests made by the
  // start and by the search alike.
  expect(await findAddress('12 beach')).toBeUndefined();
  expect(phone.calls.map(([name]) => name)).not.toContain('requestForegroundPermissionsAsync');
});

test.each([
  [null, undefined],
  [[{ uri: 'file:///a.heic', width: 4000, height: 3000 }], 'data:image/jpeg;base64,AAAA'],
])('of the pictures %j one is taken', async (assets, picture) => {
  const sizes: object[] = [];
  // `image` is declared a line later, which works because `renderAsync` reads it only when it is
  // called.
  const drawing = { resize: (size: object) => sizes.push(size), renderAsync: async () => image };
  const image = { saveAsync: async () => ({ base64: 'AAAA' }) };
  // One value drives both cases: `null` makes `canceled` true, a list makes it false.
  const answers = { launchImageLibraryAsync: { canceled: !assets, assets }, manipulate: drawing };
  const phone = startPhone('ios', { answers });
  const { pickPhoto } = phone.load<typeof import('../../src/platform/photos')>('./platform/photos.ts');
  expect(await pickPhoto(1000)).toBe(picture);
  // Just the width is asked for, so 4000 x 3000 becomes 1000 wide without a height being named.
  // After a cancel nothing may be resized.
  expect(sizes).toEqual(assets ? [{ width: 1000 }] : []);
});

test('networks come and go as phones tell of them', async () => {
  const phone = startPhone('android');
  const { watchNetwork } = phone.load<typeof import('../../src/platform/network')>('./platform/network.ts');
  let last: NetworkState | undefined;
  watchNetwork((state) => {
    last = state;
  });
  await phone.wait(100);
  // Gives back the latest state heard of, not necessarily a new one: if the listener stayed
  // silent, the state before would come back and the comparison would fail.
  const change = async (state: object) => {
    phone.emit('netInfo.networkStatusDidChange', state);
    await phone.wait(100);
    return last;
  };
  const none = { type: 'none', isConnected: false, isInternetReachable: false, details: null };
  expect(await change(none)).toEqual(none);
  const details = { carrier: 'Telco', ipAddress: null, cellularGeneration: '4g' };
  // Two values change on the way: an unknown reachability (`null`) becomes true, and an address of
  // `null` becomes `undefined`, which `toMatchObject` tells apart.
  expect(await change({ type: 'cellular', isConnected: true, isInternetReachable: null, details })).toMatchObject({
    isInternetReachable: true, // the simulated cloud is always there
    details: { carrier: 'Telco', ipAddress: undefined },
  });
});

test.each([
  ['android', 'shared'],
  ['ios', 'dismissed'],
] as const)('what %s tells of a shared text', async (system, shared) => {
  const { shareText } = startPhone(system).load<typeof import('../../src/platform/share')>('./platform/share.ts');
  expect(await shareText('https://home.example.org')).toBe(shared);
});

test('a second quick press counts only where the first did', async () => {
  const phone = startPhone('ios');
  const { isStray } = phone.load<typeof import('../../src/platform/secondPress')>('./platform/secondPress.ts');
  // The presses share the state of one loaded module, so their order matters. `pageX` stays at
  // 100, which leaves `pageY` as the whole distance between them.
  const press = (currentTarget: string, pageY: number) =>
    isStray({ currentTarget, nativeEvent: { pageX: 100, pageY } } as unknown as Parameters<typeof isStray>[0]);
  expect(press('Lights', 300)).toBe(false);
  expect(press('Lights', 302)).toBe(false);
  // Another target 3 points below the last press, with no time passed: this one is stray. At 302
  // the target was still the same, and at 360 the distance is too large.
  expect(press('a lamp on the page that opens', 305)).toBe(true);
  expect(press('its neighbour', 360)).toBe(false);
  // After half a second, another target at the very same spot counts again.
  await phone.wait(500);
  expect(press('the lamp, once it can be seen', 360)).toBe(false);
});

test('an error that nobody caught is heard of, and the system still gets it', async () => {
  const phone = startPhone('ios');
  const { onUncaughtError } = phone.load<typeof import('../../src/platform/errors')>('./platform/errors.ts');
  const heard: unknown[] = [];
  // Both arguments go into one flat list, so `[error, true]` also proves that the listener was
  // called once.
  onUncaughtError((error, isFatal) => heard.push(error, isFatal));
  const error = new Error('Broken');
  phone.fail(error);
  expect(heard).toEqual([error, true]);
  // `wait` rejects with the error that reached the system. Were the listener to swallow it, this
  // would resolve.
  await expect(phone.wait(0)).rejects.toThrow('Broken');
});
