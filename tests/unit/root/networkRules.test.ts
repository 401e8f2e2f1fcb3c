/*
 * Checks the rules that turn a network state and the app state into decisions: whether the app
 * works locally only, whether a search for hubs can start, whether two states are the same
 * network, and which steps follow a search. The functions are called directly with values, so no
 * timers or fake home are needed.
 */
import { expect, test } from 'vitest';
import type { NetworkState } from '../../../src/platform/network';
import { afterScan, isNetworkReady, localOnlyAfter, networkIdentity } from '../../../src/root/networkRules';
import { initialAppState } from '../../../src/state/app';

const wifi = (ipAddress: string, internet: boolean | null, subnet = '255.255.255.0'): NetworkState => ({
  type: 'wifi',
  isConnected: true,
  isInternetReachable: internet,
  details: { ipAddress, subnet },
});
const cellular: NetworkState = { type: 'cellular', isConnected: true, isInternetReachable: null, details: null };

test.each([
  [wifi('192.168.1.40', false), undefined, true],
  [wifi('192.168.1.40', null), false, true],
  [wifi('192.168.1.40', false, '255.255.0.0'), undefined, undefined],
  [wifi('10.0.0.8', true), true, false],
  [wifi('10.0.0.8', false), true, true],
])('%o: local only was %s, is %s', (state, before, after) => {
  expect(localOnlyAfter(state, before)).toBe(after);
});

// Wi-Fi is ready as soon as it has an address, even while its internet is unknown. Cellular has to
// wait for that answer, but then a no counts as ready too.
test.each([
  ['with internet', wifi('10.0.0.8', true), true],
  ['without internet', wifi('10.0.0.8', false), true],
  ['internet not known yet', wifi('10.0.0.8', null), true],
  ['no address yet', wifi('0.0.0.0', null), false],
  ['not connected', { ...wifi('10.0.0.8', false), isConnected: false }, false],
  ['away from home, internet not known yet', cellular, false],
  ['away from home', { ...cellular, isInternetReachable: false }, true],
])('ready to look for hubs, %s: %s', (_, state, ready) => {
  expect(isNetworkReady(state)).toBe(ready);
});

test('the same network has the same identity, whatever its internet does', () => {
  expect(networkIdentity(wifi('10.0.0.8', true))).toBe(networkIdentity(wifi('10.0.0.8', false)));
  expect(networkIdentity(wifi('10.0.0.8', true))).not.toBe(networkIdentity(wifi('10.0.0.9', true)));
  // Without an address there is nothing to compare, so the result is undefined rather than an
  // identity that would look like another network.
  expect(networkIdentity(wifi('', null))).toBeUndefined();
  // Cellular details hold no address here, so the carrier's name tells two networks apart.
  const carrier = (name: string) => networkIdentity({ ...cellular, details: { carrier: name } });
  expect(carrier('One')).not.toBe(carrier('Two'));
});

const installer = { installerCode: '204817' };
const cutOff = { nearby: 'noNetwork' as const, cloudAnswers: true, signedIn: false };

// The fields of a case are laid over the initial state, and the steps are compared with their
// order. After an empty search most people get the home opened and another search; with an
// installer code the hubs are asked and a message is shown instead.
test.each([
  ['found', { nearby: 'hubs' as const, cloudAnswers: true }, false, []],
  ['found, no word from the cloud', { nearby: 'hubs' as const }, false, ['openHome']],
  ['forbidden', { nearby: 'notAllowed' as const }, false, ['tellPermission', 'openHome']],
  ['nothing', {}, false, ['openHome', 'searchAgain']],
  ['nothing, installer', installer, false, ['askHubs', 'sayNoDevice', 'searchAgain']],
  [
    'no network, installer',
    { ...installer, nearby: 'noNetwork' as const },
    false,
    ['askHubs', 'sayNoNetwork', 'searchAgain'],
  ],
  ['by hotspot', { cloudAnswers: true, viaHotspot: true }, false, ['reloadSites']],
  ['on the wall', { cloudAnswers: true }, true, ['reloadSites']],
  ['on the wall, cut off', cutOff, true, []],
  ['other theme', { nearby: 'hubs' as const, theme: 'older' as const }, false, ['refreshAll']],
])('after a search: %s', (_, app, wall, steps) => {
  expect(afterScan({ ...initialAppState, ...app }, wall)).toEqual(steps);
});
