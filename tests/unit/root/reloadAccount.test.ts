/*
 * Checks how getDefaultUser turns the account record of the native library into the signedIn field
 * of the app state.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { library } from '../../../src/native';
import { getDefaultUser } from '../../../src/root/reloadAccount';
import { appState, initialAppState, useApp } from '../../../src/state/app';

afterEach(() => {
  useApp.setState(initialAppState, true);
  vi.restoreAllMocks();
});

// The record is split at its bars. An empty second field or a 0 in the fifth means signed out, and
// an empty record leaves the question open. A false that is already in the state stands, even
// against a complete record.
test.each([
  { record: 'kim@example.org|token|||1|Kim', signedIn: true },
  { record: 'kim@example.org|token|||0|Kim', signedIn: false },
  { record: 'kim@example.org||||1|Kim', signedIn: false },
  { record: '', signedIn: undefined },
  { record: 'kim@example.org|token|||1|Kim', cloud: false, signedIn: false },
])('of the account "$record" the app takes it that it is signed in: $signedIn', async ({ record, cloud, signedIn }) => {
  useApp.setState({ signedIn: cloud });
  vi.spyOn(library, 'getDefaultUser').mockResolvedValue(record);
  await getDefaultUser();
  expect(appState().signedIn).toBe(signedIn);
});
