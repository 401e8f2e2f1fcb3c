/*
 * Checks how placeHubs finds a location for someone who is signed in but has no hub placed yet.
 * The fake home is given hubs and the locations that exist afterwards; the test then reads the
 * command sent to the native side and the page handed to the stubbed navigation.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { placeHubs } from '../../../src/root/migration';
import { initialAppState, useApp } from '../../../src/state/app';
import { navigation } from '../../../src/state/navigation';
import { fakeHome } from '../data/fakeHome';

const dispatch = vi.fn();
beforeEach(() => {
  vi.useFakeTimers();
  useApp.setState({ ...initialAppState, standing: 'noHub', signedIn: true });
  vi.spyOn(navigation, 'isReady').mockReturnValue(true);
  vi.spyOn(navigation, 'getRootState').mockReturnValue(undefined as never);
  vi.spyOn(navigation, 'dispatch').mockImplementation(dispatch);
});
afterEach(() => {
  vi.restoreAllMocks();
  // This mock is shared by the cases, and the test reads its first call. A call left over from the
  // case before would be taken for the new one.
  dispatch.mockReset();
  useApp.setState(initialAppState, true);
});

const HUB = ['a1b2c3d4e', 'Home', '0'];
/**
 * Stands for having no location: its id is 90, and it names no hub.
 */
const NOWHERE = ['9', '0', '0', '0', 'NoneDeviceLinked', '', '{}'];
const HOME = ['9', '1', '0', '0', 'Home', '', 'a1b2c3d4e'];

test.each([
  { of: 'hubs', hubs: [HUB], makes: [HOME], opens: { siteid: '91' } },
  { of: 'hubs for which none comes', hubs: [HUB], makes: [NOWHERE], opens: undefined },
  { of: 'no hubs', hubs: [], makes: [NOWHERE], opens: 'nothing' },
])('who comes from the older interface with $of finds a location to name: $opens', async ({ hubs, makes, opens }) => {
  const native = fakeHome();
  native.lists = { SiteUsableSys: hubs, Sites: makes };
  // Not awaited, because the work may wait for faked time, which passes only on the next line.
  void placeHubs();
  await vi.advanceTimersByTimeAsync(20_000);
  // The last route is the page in front. The word nothing means that no page was opened, while
  // undefined means a page without params.
  const page = dispatch.mock.calls[0]?.[0].payload.routes.at(-1);
  expect(page ? page.params : 'nothing').toEqual(opens);
  expect(native.commands).toEqual(hubs.map(() => ['manageSite', 'X', 'MigrateV2AutoAdd']));
});
