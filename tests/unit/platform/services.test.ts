/*
 * Checks the services that the app takes from its platform: opening links, watching the network,
 * working out the next time of a weekly reminder, finding an address and fetching from the cloud.
 * Browser functions are spied on where a call would leave the page, and the spies are removed
 * after each test.
 */
import { afterEach, expect, test, vi } from 'vitest';

import { brand } from '../../../src/brand/brand';
import { cloudFetch } from '../../../src/native/http';
import { findAddress } from '../../../src/platform/geocoder';
import { openLink } from '../../../src/platform/links';
import { type NetworkState, watchNetwork } from '../../../src/platform/network';
import { nextTime } from '../../../src/platform/push.web';

afterEach(() => vi.restoreAllMocks());

test.each([
  ['https://home.example.org/faqs', true],
  ['market://details?id=app', false],
  ['javascript:alert(1)', false],
  ['not an address', false],
])('a page opens %s: %s', async (address, opens) => {
  // The mock returns null, and openLink must still report success for the https address, so its
  // result can't depend on the window that comes back.
  const open = vi.spyOn(window, 'open').mockReturnValue(null);
  expect(await openLink(address)).toBe(opens);
  expect(open).toHaveBeenCalledTimes(opens ? 1 : 0);
});

test('the network goes and comes back until nobody listens', () => {
  const types: string[] = [];
  const stop = watchNetwork(({ type }: NetworkState) => types.push(type));
  window.dispatchEvent(new Event('offline'));
  window.dispatchEvent(new Event('online'));
  stop();
  window.dispatchEvent(new Event('offline'));
  window.dispatchEvent(new Event('online'));
  // The first wifi is told on subscribing, before any event. The two events after stop() add
  // nothing.
  expect(types).toEqual(['wifi', 'none', 'wifi']);
});

// A Wednesday, ten past nine.
const now = new Date(2027, 0, 6, 9, 10);
// Weekday 0 is Sunday. The current minute counts as past: 9:10 on Wednesday the 6th, asked at
// 9:10, gives the 13th, while 9:11 is still today.
test.each([
  ['later today', { weekday: 3, hour: 9, minute: 11 }, new Date(2027, 0, 6, 9, 11)],
  ['past today', { weekday: 3, hour: 9, minute: 10 }, new Date(2027, 0, 13, 9, 10)],
  ['earlier in the week', { weekday: 0, hour: 23, minute: 0 }, new Date(2027, 0, 10, 23)],
  ['later in the week', { weekday: 6, hour: 0, minute: 5 }, new Date(2027, 0, 9, 0, 5)],
])('the next time that is %s', (_, time, expected) => {
  expect(nextTime(time, now)).toEqual(expected);
});

// Without a suburb in the text Perth is filled in, and a bare number is no address at all.
test.each([
  ['12 Beach Rd, Hobart', { street: '12 Beach Rd', suburb: 'Hobart', state: 'TAS' }],
  ['12 Beach Rd', { street: '12 Beach Rd', suburb: 'Perth' }],
  ['12', undefined],
])('finds the address %s', async (text, found) => {
  const address = await findAddress(text);
  if (found) expect(address).toMatchObject(found);
  else expect(address).toBeUndefined();
});

test('requests to the maker and to hubs stay in the simulated home, others go out', async () => {
  // The real fetch is replaced, so each request that leaves the simulated home is counted and none
  // reaches the network.
  const out = vi.spyOn(globalThis, 'fetch').mockResolvedValue(new Response('{}'));
  const versions = await cloudFetch('/cfgs/halvio_latestversions.cfg');
  expect(await versions.json()).toHaveProperty('app');
  expect(await (await cloudFetch(brand.brandTermsAndPrivacyPolicyURL)).text()).toContain('Terms of use');
  // No simulated hub answers at this address. The request has to fail there rather than be passed
  // on to the real fetch.
  await expect(cloudFetch('http://192.168.1.99/')).rejects.toThrow();
  expect(out).not.toHaveBeenCalled();
  await cloudFetch('https://other.example.org/x');
  expect(out).toHaveBeenCalledOnce();
});
