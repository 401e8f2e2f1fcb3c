/*
 * Exercises the account hook: signing in, reading the stored record, installer rights, registering
 * and linking hubs. A helper replaces the native library calls, renders the hook and collects
 * sign-ins and messages, so a test can tell what was sent from what the user was told. The
 * signed-in flag lives in a store shared by the tests, so whoever changes it has to reset it.
 */
import { act, renderHook } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';

import { useDefaultUser } from '../../../src/account/useDefaultUser';
import { library } from '../../../src/native';
import * as http from '../../../src/native/http';
import { initialAppState, useApp } from '../../../src/state/app';
import { fakeHome } from '../data/fakeHome';

afterEach(() => vi.restoreAllMocks());

/**
 * Fields are separated by bars and found by position: the fourth holds the installer code, empty
 * here, the sixth and seventh the names, and the last the links as flags between colons.
 */
const KIM = 'kim@example.org|token|more||1|Kim|Lee|1 Hill St|Perth|WA|Australia|0:1:0:0:1';

/** The account of a screen, and what it tells. */
async function account(record = '') {
  // The fakes have to be in place before the hook is rendered. Without a record nothing is loaded,
  // so the test starts with an empty account.
  const native = fakeHome();
  const signIns: string[][] = [];
  vi.spyOn(library, 'getDefaultUser').mockResolvedValue(record);
  vi.spyOn(library, 'loginUserWithEmailpass').mockImplementation(async (...given) => {
    signIns.push(given);
    return 'OK';
  });
  const told: string[] = [];
  const { result } = renderHook(() => useDefaultUser((_level, text) => told.push(text)));
  // Gives the library a new record before loading, so a test can change accounts within the same
  // rendered hook. Without an argument the first record is read again.
  const load = (next = record) => {
    vi.spyOn(library, 'getDefaultUser').mockResolvedValue(next);
    return act(() => result.current.loadDefaultUser());
  };
  if (record) await load();
  // A function, because result.current is replaced on each render; a stored copy would keep
  // showing the old state.
  return { native, signIns, told, load, now: () => result.current };
}

// The address is sent in small letters, the password as typed. With both fields empty neither a
// sign-in nor a message follows.
test.each([
  ['Kim@Example.org', 'weak', [['kim@example.org', 'weak']], []],
  ['kim@example', 'weak', [], ['Invalid Email Account\n Please input a valid email.']],
  ['kim@example.org', '', [], ['Invalid Password\n Please input a password.']],
  ['', '', [], []],
])('signing in as %j with %j', async (email, password, sent, messages) => {
  const { signIns, told, now } = await account();
  await now().login(email, password);
  expect(signIns).toEqual(sent);
  expect(told).toEqual(messages);
});

test('who is signed in doesn’t sign in again', async () => {
  useApp.setState({ signedIn: true });
  const { signIns, now } = await account(KIM);
  await now().login('max@example.org', 'word');
  expect(signIns).toEqual([]);
  // Puts the shared store back; otherwise the flag would stay set and sign-ins in later tests
  // would be ignored.
  useApp.setState(initialAppState);
});

test('what a record doesn’t tell stays', async () => {
  const { load, now } = await account(KIM);
  // The first name is empty here and the last name is not, yet both old names stay: a last name
  // alone doesn't replace them. The links are missing and stay too.
  await load('max@example.org|token||204817|1||Other');
  expect(now().user).toMatchObject({ email: 'max@example.org', firstName: 'Kim', lastName: 'Lee' });
  expect(now().user.links).toEqual([false, true, false, false, true]);
});

// The flag goes on with code 204817, off by revoking, on again once the systems are read, and off
// with a record that has 100000, although those systems are still loaded.
test('a new installer code decides alone who is an installer, until the systems are read again', async () => {
  const { native, load, now } = await account('ines@example.org|token||204817|1');
  expect(now().isInstaller).toBe(true);
  await act(() => now().revokeInstallerCode());
  expect(now().isInstaller).toBe(false);
  native.lists = { AccessibleDevices: [['b7c9d0e1f', '1', 'Granny Flat', '{}', '0', '2', '0']] };
  await act(() => now().loadAccessibleDevices());
  expect(now().isInstaller).toBe(true);
  await load('ines@example.org|token||100000|1');
  expect(now().isInstaller).toBe(false);
});

const person = {
  email: 'Kim@example.org',
  password: 'Sunny-Day-7',
  firstName: 'Kim',
  lastName: 'Lee',
  address: '1 Hill St',
  suburb: 'Perth',
  state: 'WA',
  country: 'Australia',
};

// Only a reply with Success true leads to a sign-in. A reply that can't be parsed must end in a
// message and false, not in a rejected promise.
test.each([
  ['{"Success":true,"Message":"Welcome"}', true, 'Verification link is sent to your email'],
  ['{"Success":false,"Message":"Account already exists"}', false, 'Account already exists'],
  ['no JSON', false, 'Unable to registe your account.'],
])('the cloud answers %s to a registration', async (reply, succeeds, message) => {
  const { signIns, told, now } = await account();
  const post = vi.spyOn(http, 'cloudFetch').mockResolvedValue(new Response(reply));
  expect(await now().registerUser(person)).toBe(succeeds);
  expect(signIns).toEqual(succeeds ? [['kim@example.org', 'Sunny-Day-7']] : []);
  expect(told.map((text) => text.split('\n')[0])).toEqual([message]);
  // Compared as a string, so the order of the keys counts as well. The address keeps its capital
  // here, while the sign-in that follows uses small letters.
  expect(post.mock.lastCall?.[1]?.body).toBe(
    '{"Email":"Kim@example.org","DeviceType":"web","FirstName":"Kim","LastName":"Lee","Password":"Sunny-Day-7",' +
      '"Address":"1 Hill St","Suburb":"Perth","State":"WA","Country":"Australia","Brand":"halvio","Devices":[]}',
  );
});

test('hubs are linked only when each id is one', async () => {
  const { native, told, now } = await account();
  // One malformed id stops the whole list, and so does an empty list. Each attempt gives one
  // message and sends no command; valid ids travel together in one command, joined by commas.
  await now().linkDevices(['a1b2c3d4e', 'short', 'b7c9d0e1f']);
  await now().linkDevices([]);
  expect(native.commands).toEqual([]);
  expect(told).toHaveLength(2);
  await now().linkDevices(['a1b2c3d4e', 'b7c9d0e1f']);
  expect(native.commands).toEqual([['manageLinkedDevices', 'X', 'Link', 'a1b2c3d4e,b7c9d0e1f']]);
});
