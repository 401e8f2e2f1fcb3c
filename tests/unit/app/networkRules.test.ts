/*
 * Covers the rules that decide when to look for hubs and what to do after a search. A network
 * state is first turned into one text, and the readiness and local-only rules work on that text
 * instead of on the state. The rules are plain functions of their arguments, so each row is a
 * complete case.
 */
import { expect, test } from 'vitest';

import { afterScan, isNetworkReady, localOnlyAfter, networkIdentity, networkText } from '../../../src/app/networkRules';
import type { NetworkState } from '../../../src/platform/network';
import { initialAppState } from '../../../src/state/app';

const wifi = (ipAddress: string, internet: boolean | null, subnet = '255.255.255.0'): NetworkState => ({
  type: 'wifi',
  isConnected: true,
  isInternetReachable: internet,
  details: { ipAddress, subnet },
});
const cellular: NetworkState = { type: 'cellular', isConnected: true, isInternetReachable: null, details: null };

// Address and mask are joined by a bar; the connection, internet and type flags follow without
// separators. Missing details give 'null', while details without an address give '0|255'.
test.each([
  [wifi('192.168.1.23', null), '192.168.1.23|255.255.255.0truenullwifi'],
  [cellular, 'nulltruenullcellular'],
  [{ ...cellular, isConnected: null, details: {} }, '0|255nullnullcellular'],
])('%o reads %s', (state, text) => {
  expect(networkText(state)).toBe(text);
});

test.each([
  [wifi('192.168.1.40', false), undefined, true],
  [wifi('192.168.1.40', null), false, true],
  [wifi('192.168.1.40', false, '255.255.0.0'), undefined, undefined],
  [wifi('10.0.0.8', true), true, false],
  [wifi('10.0.0.8', false), true, true],
])('%o: local only was %s, is %s', (state, before, after) => {
  expect(localOnlyAfter(networkText(state), before)).toBe(after);
});

const installer = { installerCode: '204817' };

// A running search blocks even a network with internet. Without internet, one of four things opens
// the way: this network was searched before, an installer code, the wall, or the other theme. An
// installer code doesn't help while the state of a cellular network is unknown.
test.each([
  ['with internet', wifi('10.0.0.8', true), {}, false, true],
  ['while it searches', wifi('10.0.0.8', true), { scanning: true }, false, false],
  ['without internet', wifi('10.0.0.8', false), {}, false, false],
  ['without internet, after a search', wifi('10.0.0.8', false), { networkIdentity: 'wifi10.0.0.8' }, false, true],
  ['without internet, installer', wifi('10.0.0.8', false), installer, false, true],
  ['without internet, on the wall', wifi('10.0.0.8', false), {}, true, true],
  ['without internet, other theme', wifi('10.0.0.8', false), { theme: 'modern' as const }, false, true],
  ['not known yet', cellular, {}, false, false],
  ['not known yet, installer', cellular, installer, false, false],
])('ready to look for hubs, %s', (_, state, app, wall, ready) => {
  expect(isNetworkReady(networkText(state), { ...initialAppState, ...app }, wall)).toBe(ready);
});

test('the same network has the same identity, whatever its internet does', () => {
  expect(networkIdentity(wifi('10.0.0.8', true))).toBe(networkIdentity(wifi('10.0.0.8', false)));
  expect(networkIdentity(wifi('10.0.0.8', true))).not.toBe(networkIdentity(wifi('10.0.0.9', true)));
  const carrier = (name: string) => networkIdentity({ ...cellular, details: { carrier: name } });
  expect(carrier('One')).not.toBe(carrier('Two'));
});

const cutOff = { localBridge: 'NoLocalNetwork', remoteBridge: 'NotLoggedIn', signedIn: false };

// toEqual compares the steps in order, so messages come before hubsFound. A signedIn of false
// drops tellNoSignIn; on the wall a held request drops reloadSites.
test.each([
  ['found', { localBridge: 'a1b2c3d4e', remoteBridge: 'a1b2c3d4e' }, false, []],
  ['found, no word from the cloud', { localBridge: 'a1b2c3d4e' }, false, ['tellNoSignIn', 'hubsFound']],
  ['found, nobody signed in', { localBridge: 'a1b2c3d4e', signedIn: false }, false, ['hubsFound']],
  ['forbidden', { localBridge: 'NeedLocalNetwork' }, false, ['tellPermission', 'hubsFound']],
  ['nothing', {}, false, ['tellNoSignIn']],
  ['nothing, installer', installer, false, ['askHubs', 'sayNoDevice']],
  [
    'no network, installer',
    { ...installer, localBridge: 'NoLocalNetwork' },
    false,
    ['askHubs', 'sayNoNetwork', 'networkUnusable'],
  ],
  ['by hotspot', { remoteBridge: 'a1b2c3d4e', viaHotspot: true }, false, ['reloadSites']],
  ['on the wall', { remoteBridge: 'NotLoggedIn' }, true, ['reloadSites']],
  ['on the wall, cut off', cutOff, true, []],
  ['on the wall, for a request', { remoteBridge: 'NotLoggedIn', heldRequest: () => {} }, true, []],
  ['other theme', { localBridge: 'a1b2c3d4e', theme: 'modern' as const }, false, ['hubsFound', 'refreshAll']],
])('after a search: %s', (_, app, wall, steps) => {
  expect(afterScan({ ...initialAppState, ...app }, wall)).toEqual(steps);
});
