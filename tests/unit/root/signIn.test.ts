/*
 * Checks where a sign-in leads. readProfile turns the account's JSON into a profile, or into
 * undefined when the text holds none, and afterSignIn picks the destination from that profile, the
 * app state and the wall flag. The table runs both in a row, and many of its cases fulfil several
 * conditions at once to show which one wins.
 */
import { expect, test } from 'vitest';

import { afterSignIn, readProfile } from '../../../src/root/signIn';
import { initialAppState } from '../../../src/state/app';

const HUB = { VorInthDeviceUId: 'a1b2c3d4e', DeviceName: 'Home', Owner: 1 };
/**
 * An owner of -1 marks a hub whose invitation still waits for an answer; with 1, as above, the hub
 * is the person's own.
 */
const INVITED = { VorInthDeviceUId: 'd94b6e2a7', DeviceName: 'Beach House', Owner: -1 };
const INSTALLER = 204817;

/**
 * The user's fields come last and override the defaults. The default ID equals the one in renewed,
 * so a case counts as the same person unless it gives another ID.
 */
const payload = (user: object, hubs?: readonly object[], me?: unknown) =>
  JSON.stringify({
    LoginUsr: { GetUsrProf: { Status: 1, Type: 1, ID: '4711', ...user }, GetBrgProf: hubs, GetSpaceProf: { Me: me } },
  });

interface Case {
  user?: object;
  hubs?: readonly object[];
  me?: unknown;
  app?: Partial<typeof initialAppState>;
  wall?: boolean;
  to: string;
}

/**
 * The state still holds status 4 while the profile brings 1, so the account has just been
 * verified. Without a hub this leads to installHub, where an ordinary sign-in gives homeIfFree.
 */
const verified = { loginStatus: 4 };
const renewed = { signedIn: true, userId: '4711' };

// A locked account wins over an invitation, an invitation over the home, and a waiting call over
// notifications. For a renewed sign-in of the same person an open invitation changes nothing, but
// with the ID 4712 it is shown.
test.each<Case>([
  { user: { Status: 9 }, hubs: [INVITED], to: 'locked' },
  { user: { Status: 5 }, to: 'locked' },
  { user: { Status: 4 }, hubs: [INVITED], to: 'verify' },

  { user: { Type: INSTALLER }, hubs: [INVITED], app: verified, to: 'home' },
  { app: verified, to: 'installHub' },
  { hubs: [HUB], app: verified, to: 'home' },
  { hubs: [HUB, INVITED], app: verified, to: 'invitation' },

  { user: { Type: INSTALLER }, hubs: [HUB, INVITED], to: 'invitation' },
  { to: 'homeIfFree' },
  { hubs: [HUB], me: [{ SiteId: '91' }], to: 'homeIfFree' },
  { hubs: [HUB], to: 'offerLocation' },
  { user: { Type: INSTALLER }, hubs: [HUB], to: 'homeIfFree' },
  { hubs: [HUB], wall: true, to: 'homeIfFree' },

  { app: { callerId: 'cam1', notificationPending: true }, to: 'call' },
  { app: { notificationPending: true }, to: 'notifications' },

  // The app has found its account signed in; later the cloud renews that whenever it likes.
  { app: { signedIn: true }, to: 'nowhere' },
  { hubs: [INVITED], app: { signedIn: true }, to: 'invitation' },
  { hubs: [INVITED], app: renewed, to: 'nowhere' },
  { hubs: [HUB], app: renewed, to: 'nowhere' },
  { user: { ID: '4712' }, hubs: [INVITED], app: renewed, to: 'invitation' },
])('$user $hubs $me $app wall: $wall → $to', ({ user = {}, hubs, me, app, wall = false, to }) => {
  const profile = readProfile(payload(user, hubs, me));
  // An unreadable payload makes the left side undefined and fails the case. toMatchObject looks at
  // the destination alone, so the result may carry more fields.
  expect(profile && afterSignIn(profile, { ...initialAppState, signedIn: false, ...app }, wall)).toMatchObject({ to });
});

test('an invitation names the first hub that waits for an answer', () => {
  expect(readProfile(payload({}, [HUB, INVITED]))?.invitations).toEqual([['d94b6e2a7', 'Beach House']]);
});

// The last three texts are valid JSON of the wrong shape: an array, a null and a number where
// objects belong. They must give undefined and not throw.
test.each(['', 'no JSON', '[]', '{"LoginUsr":null}', '{"LoginUsr":{"GetUsrProf":1}}'])('no profile: %j', (text) => {
  expect(readProfile(text)).toBeUndefined();
});
