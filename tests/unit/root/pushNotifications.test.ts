/*
 * Checks what a push message makes the app do: switch a device, ring for a call, or ask before a
 * recipe runs. Messages go to received as plain data, and the commands meant for the native
 * library are collected in sent. A question becomes a notice, whose data goes to pressed with the
 * answer.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { library } from '../../../src/native';
import { useNotices } from '../../../src/platform/notices';
import { pressed, received } from '../../../src/root/pushNotifications';

const HUB = 'a1b2c3d4e';
const NOW = 1_798_000_000_000;
let sent: string[][];

beforeEach(() => {
  sent = [];
  // The clock stands at a known time, so the age of a call is exact.
  vi.useFakeTimers({ now: NOW });
  vi.spyOn(library, 'sendCommand').mockImplementation(async (command) => {
    sent.push([...command]);
    return 'OK';
  });
});
afterEach(() => {
  vi.restoreAllMocks();
  useNotices.setState([], true);
});

// The id holds the hub and the device's number, parted by an underscore or, for CL5, a hyphen:
// a1b2c3d4e-3 switches device 3. Text after the numbers, a missing number, X for the hub or no id
// at all sends nothing.
test.each([
  ['CACD', `${HUB}_12_0`, ['toggleLightPower', HUB, '4', '12', '5', '1']],
  ['CL5', `${HUB}-3`, ['toggleLightPower', HUB, '4', '3', '5', '1']],
  ['CACRB', `${HUB}_19_6`, ['setRollerBlindPos', HUB, '4', '19', '5', '100']],
  ['CGDO', `${HUB}_21_0`, undefined],
  ['RECIPE', `${HUB}_21_0`, undefined],
  ['CACD', `${HUB}_12_0,X`, undefined],
  ['CACD', `${HUB}_`, undefined],
  ['CACD', 'X_0_0', undefined],
  ['CACD', undefined, undefined],
])('a notification of %s with the id %s sends %j', async (comptyp, id, command) => {
  await received({ comptyp, id });
  expect(sent).toEqual(command ? [command] : []);
});

// The limit itself is too late: 14.9 seconds still ring, 15 don't. The NaN row sends the text
// "NaN" as the time, which must not ring either.
test.each([
  [14.9, 1],
  [15, 0],
  [Number.NaN, 0],
])('a call that began %d s ago rings %i times', async (age, times) => {
  // Call times are seconds written as text, while the clock counts milliseconds.
  const callTime = String(NOW / 1000 - age);
  await received({ callerId: 'DBL1', callerName: 'Front Door', uuid: 'u', callTime });
  expect(sent).toEqual(Array(times).fill(['recvIncomingCall', 'X', 'DBL1', 'Front Door', 'u', callTime]));
});

test('a recipe that asks first runs after a "Yes" only', async () => {
  await received({ title: 'Rain', body: 'Close the blinds?', actionArgs: 'blinds|0' });
  expect(useNotices.getState()).toMatchObject([{ title: 'Rain', actions: ['Yes', 'No'] }]);
  const data = useNotices.getState()[0]?.data ?? {};
  // The data of the notice comes in once more as a message and then with a No. Neither may run the
  // recipe, although the same data with a Yes does.
  await received(data);
  await pressed('No', data);
  expect(sent).toEqual([]);
  await pressed('Yes', data);
  expect(sent).toEqual([['exeAxNotif', 'X', 'blinds|0']]);
});
